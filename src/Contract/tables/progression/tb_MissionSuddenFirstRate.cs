namespace Brinecast.Contract;

/// <summary>After how many percent of the catches in a water somebody calls with a sudden mission. Nothing uses ChangeRate.</summary>
public class tb_MissionSuddenFirstRate : BaseTable<tb_MissionSuddenFirstRate>
{
    public int StageIndex, DefaultRate;
    public double[] ChangeRate;
}
