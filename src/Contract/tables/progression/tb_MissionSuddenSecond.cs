namespace Brinecast.Contract;

public class tb_MissionSuddenSecond : BaseTable<tb_MissionSuddenSecond>
{
    public int StageIndex, EndCheck, SuddenListRate;
    public int[] MissionIndex, MissionRate;
}
