namespace Brinecast.Contract;

/// <summary>Prices and other numbers that have no table of their own. GlobalVariableName tells what a row is.</summary>
public class tb_Definedvalue : BaseTable<tb_Definedvalue>
{
    public string GlobalVariableName;
    public int Field1, Field2, Field3;
}
