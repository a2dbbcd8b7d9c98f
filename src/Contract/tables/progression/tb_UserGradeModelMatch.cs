namespace Brinecast.Contract;

public class tb_UserGradeModelMatch : BaseTable<tb_UserGradeModelMatch>
{
    public int UsergradeLv;
}
