/*
 * Holds the experience, coins, hooks and ability values of a player level. PostProcess in
 * tb_CharacterInfoEx also gathers the abilities from the row's raw cells into one array, so they
 * can be looked up by number.
 */
namespace Brinecast.Contract;

public class tb_CharacterInfo : BaseTable<tb_CharacterInfoEx>
{
    public int Level, Exp, TotalExp, GetCoin, MaxFishingHook;
    public int Atk, Str, CriRate, CriDmg, AddDmg, FeverDmg, FeverCriRate, FeverCriDmg, RareRate, BigFishRate, LineLength, Elasticity, AddExpIncrease,
        AddCoinIncrease, GrowthTimeDec, AccuracyRate, BleedingRateDecResit, StunRateDecResit, SlowRateDecResit, WeakRateDecResit,
        BleedingTimeDecResit, StunTimeDecResit, SlowTimeDecResit, WeakTimeDecResit, FeverGaugeDecResit, ResurrectionRateDec, HpRecoveryDec,
        NormalFeverIncrease, HighFeverIncrease, DamageIncrease, DragLength, FinalPinDmgIncrease;
}

public class tb_CharacterInfoEx : tb_CharacterInfo
{
    /// <summary>
    /// Filled by PostProcess, so it must not be read before that has run.
    /// </summary>
    public float[] Ability; // by eAbilityType

    public override void PostProcess(string[] cells) => Ability = ReadPlayerAbility(cells, 6);
}
