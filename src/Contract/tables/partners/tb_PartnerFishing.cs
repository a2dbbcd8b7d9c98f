namespace Brinecast.Contract;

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
