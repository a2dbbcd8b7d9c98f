namespace Brinecast.Contract;

public class tb_UserGradeLevel : BaseTable<tb_UserGradeLevel>
{
    public int UsergradeLevel, UsergradeNumber;
    public int Exp; // from this level to the next
    public int TotalExp; // up to this level
}

public static class tb_UserGradeLevelManager
{
    public static tb_UserGradeLevel? GetItemByGradeLevel(this TableIndex<tb_UserGradeLevel> table, int level) =>
        table.Only($"UsergradeLevel {level}", row => row.UsergradeLevel == level);
}
