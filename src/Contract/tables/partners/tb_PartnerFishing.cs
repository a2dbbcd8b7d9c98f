namespace Brinecast.Contract;

/// <summary>What partners catch alone in a water, and by how much they may multiply its hooks and their gain. Nothing uses RatioAdd.</summary>
public class tb_PartnerFishing : BaseTable<tb_PartnerFishing>
{
    public int StageIndex;
    public int[] FishId;
    public int MaxHookMultiple, RatioAdd;
}

public static class tb_PartnerFishingManager
{
    public static int GetHookMaxMultiple(this TableIndex<tb_PartnerFishing> table, int stageIndex)
    {
        if (table.LastOrDefault(row => row.StageIndex == stageIndex) is { } last) return last.MaxHookMultiple;
        TableSet.Warn($"tb_PartnerFishing : Invalid StageIndex : {stageIndex}");
        return 1;
    }
}
