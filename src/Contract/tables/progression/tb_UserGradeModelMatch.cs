namespace Brinecast.Contract;

/// <summary>The player's titles, and the watches that go with them, by the grade level that brings each.</summary>
public class tb_UserGradeModelMatch : BaseTable<tb_UserGradeModelMatch>
{
    public int UsergradeLv;
}
