/*
 * Holds the steps of the reinforcement tracks: what each costs, the coupons for it and how far it
 * raises the abilities. PostProcess turns the ability columns into one array, and
 * GetItemReinforceList collects the steps of one track.
 */
namespace Brinecast.Contract;

public class tb_ItemReinforce : BaseTable<tb_ItemReinforceEx>
{
    public int ReinforceType, ReinforceLv, ReinforceRateTextkey, CostPearl, CostCoin, CostItemType, CostItemIndex, CostItemCount, CostCoral;
    public int[] CouponIndex, CouponEffect;
    public int Atk, Str, CritRate, CritDmg, AddDmg, FeverDmg, FeverCritRate, FeverCritDmg, RareRate, BigFishRate, LineLength, Elasticity,
        AddExpIncrease, AddCoinIncrease, GrowthTimeDec, AccuracyRate, BleedingRateDecResit, StunRateDecResit, SlowRateDecResit, WeakRateDecResit,
        BleedingTimeDecResit, StunTimeDecResit, SlowTimeDecResit, WeakTimeDecResit, FeverPointDecResit, LandingDecResit, ResitenerativePowerDec,
        NormalFeverPointIncrease, HighFeverPointIncrease, DamageIncrease, FishDragLength, FinalPinDmgIncrease;
}

public class tb_ItemReinforceEx : tb_ItemReinforce
{
    public float[] ReinforceAbility; // by eAbilityType; all are rates of growth, so all are divided

    /// <summary>
    /// Cell 12 is Atk, with CouponIndex and CouponEffect taking one cell each. The last argument
    /// says which abilities are whole numbers and stay undivided; here it is false for all of them.
    /// </summary>
    public override void PostProcess(string[] cells) =>
        ReinforceAbility = ReadAbility(cells, 12, (int)CV_Enum.eAbilityType.Max, CV_Define.ABILITY_DIVISION_VALUE, _ => false);
}

/// <summary>
/// Rows are filtered, not sorted by ReinforceLv, so the table must list a track's steps in rising
/// order and without gaps. An unknown track gives an empty array.
/// </summary>
public static class tb_ItemReinforceManager
{
    /// <summary>The steps of a track in order: element i leads to level i + 1.</summary>
    public static tb_ItemReinforceEx[] GetItemReinforceList(this TableIndex<tb_ItemReinforceEx> table, int reinforceType) =>
        [.. table.Where(row => row.ReinforceType == reinforceType)];
}
