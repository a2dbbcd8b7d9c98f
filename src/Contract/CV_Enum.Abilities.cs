/*
 * Numbers the kinds of ability in four separate lists, each running from None at 0 to Max, which
 * is one above the last kind. A number means something only together with its list: Str is 2 in
 * eAbilityType but 3 in eFishAbilityType.
 */
namespace Brinecast.Contract;

public static partial class CV_Enum
{
    /// <summary>
    /// ItemRules.Ability takes the number as the position in the Ability and ReinforceAbility
    /// arrays, so an entry put in the middle makes later kinds read a neighbour's value.
    /// </summary>
    public enum eAbilityType
    {
        None, Atk, Str, CriRate, CriDamage, AddDamage, FeverDamage, FeverCriRate, FeverCriDamage, RareRate, BigFishRate, LineLength, Elasticity,
        AddExpRate, AddCoinRate, GrowthTimeDec, AccuracyRate, BleedingRateDecResit, StunRateDecResit, SlowRateDecResit, WeakRateDecResit,
        BleedingTimeDecResit, StunTimeDecResit, SlowTimeDecResit, WeakTimeDecResit, FeverGaugeDecResit, ResurrectionRateDec, HpRecoveryDec,
        NormalFeverInc, HighFeverInc, DamageInc, DragLength, FinalPinDamageInc, Max
    }

    public enum eFishAbilityType
    {
        None, Dp, DpPer, Str, Dex, Hp, CriRateDec, CriDamageDec, AddDamageDec, FeverDamageDec, FeverCriRateDec, FeverCriDamageDec, ElasticityDec,
        EvasionRate, BleedingRateDec, StunRateDec, SlowRateDec, WeakRateDec, BleedingTimeDec, StunTimeDec, SlowTimeDec, WeakTimeDec, FeverGaugeDec,
        ResurrectionRate, HpRecovery, NormalFeverDec, HighFeverDec, DamageDec, MoveSpeed, FinalPinDamageDec, Max
    }

    public enum eAutoBuffAbilityType
    {
        None, min_time_de, max_time_de, damage_inc_per, statuseffect_damage_inc, statuseffect_damage_ratio_inc, statuseffect_damage_time_inc,
        statuseffect_add_id, activebuffskill_effect_inc, Max
    }

    /// <summary>
    /// The shared names stand two lower than in eAutoBuffAbilityType: damage_inc_per is 1 here and
    /// 3 there.
    /// </summary>
    public enum eActiveBuffAbilityType
    {
        None, damage_inc_per, statuseffect_damage_inc, statuseffect_damage_ratio_inc, statuseffect_damage_time_inc, statuseffect_add_id,
        activebuffskill_effect_inc, Max
    }
}
