namespace Brinecast.Contract;

public static class PartnerRules
{
    /// <summary>Whether all items of this kind are kept as one stack. Others are kept one by one.</summary>
    public static bool IsStackItem(tb_PartnerItem row) => row.ItemStack >= 2;

    public static bool IsCostume(PartnerItemType type) => type is
        PartnerItemType.Clothes or PartnerItemType.Hair
        or PartnerItemType.AccArm or PartnerItemType.AccFace or PartnerItemType.AccHead or PartnerItemType.AccUpperBody;

    /// <summary>What a bowl asks and gives depends on the player's level. The last row is also for the levels beyond it.</summary>
    public static tb_PartnerFishBowl? FishBowl(TableSet tables, int bowlId, int playerLevel)
    {
        var rows = tables.PartnerFishBowl.Where(row => row.FishBowlId == bowlId).ToList();
        return rows.Find(row => row.LvMin <= playerLevel && playerLevel <= row.LvMax) ?? rows.LastOrDefault();
    }
}
