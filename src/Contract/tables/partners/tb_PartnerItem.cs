/*
 * Holds the items for partners, such as clothes, accessories and gifts, with their prices and
 * abilities. PostProcess gathers the ability columns into one array.
 */
namespace Brinecast.Contract;

public class tb_PartnerItem : BaseTable<tb_PartnerItemEx>
{
    public int ItemSalesPossible;
    public PartnerItemType ItemType;
    public PartnerPartsType ItemPartsType;
    public int ItemIcon, ResourceId, Rarity, BuyCoinIndex, BuyCost, SalesCostIndex, SalesCost;
    public int ItemStack, PartnerMatch, GetExp, RemainTime;
    /// <summary>
    /// From here to FinalPinDmgIncrease the order is that of the abilities in tb_Item, as
    /// ReadPlayerAbility reads both by position.
    /// </summary>
    public int Atk, Str, CritRate, CritDmg, AddDmg, FeverDmg, FeverCritRate, FeverCritDmg, RareRate, BigFishRate, LineLength, Elasticity;
    public int AddExpIncrease, AddCoinIncrease, GrowthTimeDec, AccuracyRate;
    public int BleedingRateDecResit, StunRateDecResit, SlowRateDecResit, WeakRateDecResit;
    public int BleedingTimeDecResit, StunTimeDecResit, SlowTimeDecResit, WeakTimeDecResit;
    public int FeverPointDecResit, ResurrectionRateDec, ResitenerativePowerDec, NormalFeverPointIncrease, HighFeverPointIncrease;
    public int DamageIncrease, FishDragLength, FinalPinDmgIncrease;
    public int ViewOnOff; // 1: shown in the costume lists
    public string EventName;
}

public class tb_PartnerItemEx : tb_PartnerItem
{
    /// <summary>
    /// By eAbilityType, as in tb_ItemEx.
    /// </summary>
    public float[] Ability;

    /// <summary>
    /// Cell 15 is Atk, counted from 0 with one cell ahead of ItemSalesPossible.
    /// </summary>
    public override void PostProcess(string[] cells) => Ability = ReadPlayerAbility(cells, 15);
}
