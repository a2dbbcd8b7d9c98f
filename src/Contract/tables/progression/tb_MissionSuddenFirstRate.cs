namespace Brinecast.Contract;

public class tb_MissionSuddenFirstRate : BaseTable<tb_MissionSuddenFirstRate>
{
    public int StageIndex, DefaultRate;
    public double[] ChangeRate;
}
