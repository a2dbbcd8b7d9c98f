namespace Brinecast.Contract;

public class tb_PartnerStatus : BaseTable<tb_PartnerStatusEx>
{
    public int PartnerIdx, PartnerLevel;
    public int Exp; // from this level to the next
    public int TotalExp; // up to this level
    public int Atk, Str, CritRate, CritDmg, AddDmg, FeverDmg, FeverCritRate, FeverCritDmg, RareRate, BigFishRate, LineLength, Elasticity;
    public int AddExpIncrease, AddCoinIncrease, GrowthTimeDec, AccuracyRate;
    public int BleedingRateDecResit, StunRateDecResit, SlowRateDecResit, WeakRateDecResit;
    public int BleedingTimeDecResit, StunTimeDecResit, SlowTimeDecResit, WeakTimeDecResit;
    public int FeverPointDecResit, ResurrectionRateDec, ResitenerativePowerDec, NormalFeverPointIncrease, HighFeverPointIncrease;
    public int DamageIncrease, FishDragLength, FinalPinDmgIncrease;
    public double PartnerGetSp;
    /// <summary>What the partner's own trips gain, in percent. Type 1: more coins, 2: more experience, 3: a shorter trip.</summary>
    public int PartnerFishingEffect1Type, PartnerFishingEffect1Per, PartnerFishingEffect2Type, PartnerFishingEffect2Per;
    public int ItemType, ItemIndex, ItemCount; // a supply box for reaching the level
}

public class tb_PartnerStatusEx : tb_PartnerStatus
{
    /// <summary>The abilities that the short and the full list of a partner show.</summary>
    public static readonly IReadOnlyList<CV_Enum.eAbilityType> DefaultStatus =
    [
        CV_Enum.eAbilityType.Atk, CV_Enum.eAbilityType.Str, CV_Enum.eAbilityType.CriRate, CV_Enum.eAbilityType.AddDamage,
        CV_Enum.eAbilityType.RareRate, CV_Enum.eAbilityType.BigFishRate, CV_Enum.eAbilityType.LineLength, CV_Enum.eAbilityType.Elasticity,
        CV_Enum.eAbilityType.AccuracyRate, CV_Enum.eAbilityType.DragLength,
    ];
    public static readonly IReadOnlyList<CV_Enum.eAbilityType> AllStatus =
        [.. Enum.GetValues<CV_Enum.eAbilityType>().Where(kind => kind is > CV_Enum.eAbilityType.None and < CV_Enum.eAbilityType.Max)];

    public float[] Ability;

    public override void PostProcess(string[] cells) => Ability = ReadPlayerAbility(cells, 5);
}

public static class tb_PartnerStatusManager
{
    public static tb_PartnerStatusEx? GetItem(this TableIndex<tb_PartnerStatusEx> table, int partnerIndex, int level) =>
        table.FirstOrDefault(row => row.PartnerIdx == partnerIndex && row.PartnerLevel == level);

    /// <summary>0 for a partner without rows.</summary>
    public static int GetMaxLevel(this TableIndex<tb_PartnerStatusEx> table, int partnerIndex) =>
        table.Where(row => row.PartnerIdx == partnerIndex).Select(row => row.PartnerLevel).DefaultIfEmpty().Max();
}
