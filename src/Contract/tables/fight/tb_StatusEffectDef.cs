/*
 * Holds the status effects, each with its type, ratio, time and damage and the changes it makes to
 * a fish's abilities. PostProcess gathers those changes into one array.
 */
namespace Brinecast.Contract;

public class tb_StatusEffectDef : BaseTable<tb_StatusEffectDefEx>
{
    public string StatusEffectId;
    public int StatusEffectType, Ratio;
    public float Time; // seconds
    public int Damage;
    public int Dp, DpPer, Str, Dex, Hp, CritRateDec, CritDmgDec, AddDmgDec, FeverDmgDec, FeverCritRateDec, FeverCritDmgDec, ElasticityDec,
        EvasionRate, BleedingRateDec, StunRateDec, SlowRateDec, WeakRateDec, BleedingTimeDec, StunTimeDec, SlowTimeDec, WeakTimeDec, FeverPointDec,
        LandingDec, ResitenerativePower, NomalFeverPointDec, HighFeverPointDec, DamageDec, FishMoveSpeed, FinalPinDmgDec;
}

public class tb_StatusEffectDefEx : tb_StatusEffectDef
{
    public float[] Ability; // by eFishAbilityType

    /// <summary>
    /// Cell 6 is Dp, counted from 0 with one cell ahead of StatusEffectId, so a column put in
    /// before Dp means raising it.
    /// </summary>
    public override void PostProcess(string[] cells) => Ability = ReadFishAbility(cells, 6);
}
