namespace Brinecast.Contract;

/// <summary>A place where the player fishes. Comments and texts often call it a water.</summary>
public class tb_Stage : BaseTable<tb_Stage>
{
    public string MapName, StageName;
    public int MapId, CheckStageEnd, StageId, StageType;
    public string Flag;
    public int[] FishIndex;
    public int CostHook;
    public double[] MapPointPosition;
    public int TierMatch, FinalFinGroupMatch, RewardType, RewardIndex, RewardCount;
    public string EventName;
    public int UpdateType;
}
