namespace Brinecast.Contract;

public class tb_Definedvalue : BaseTable<tb_Definedvalue>
{
    public string GlobalVariableName;
    public int Field1, Field2, Field3;
}
