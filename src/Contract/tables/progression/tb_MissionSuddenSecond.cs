namespace Brinecast.Contract;

/// <summary>Nothing uses this table yet.</summary>
public class tb_MissionSuddenSecond : BaseTable<tb_MissionSuddenSecond>
{
    public int StageIndex, EndCheck, SuddenListRate;
    public int[] MissionIndex, MissionRate;
}
