namespace Brinecast.Contract;

public class tb_UserGradeExpList : BaseTable<tb_UserGradeExpList>
{
    public string Description, Action;
    public int Count, Exp;
}
