/*
 * Holds the fish: their size, rewards, events and fighting abilities. PostProcess copies the
 * ability columns into the Ability array of tb_FishEx, straight from the row's cells.
 */
namespace Brinecast.Contract;

public class tb_Fish : BaseTable<tb_FishEx>
{
    public int FishLevel;
    public string FishName;
    public int Rarity, Boss, FishType, Predator;
    public int MinLength, MaxLength; // hundredths of a centimetre
    public int Exp, Coin, MaxGrowthCoin, BookX, BookY, BookSize, BookPopX, BookPopY, BookPopSize;
    public string Code;
    public int Viewhp, Viewstr, Viewdex, RankPoint, RetryType, LandingRewardRate, LandingRewardType, LandingRewardCount, GroupEventType,
        ResurrectionCount, PartnerFightingPoint, PartnerFishbowlPoint;
    /// <summary>
    /// ReadFishAbility reads these by position, for tb_StatusEffectDef too, so both tables keep the
    /// same order from Dp to FinalPinDmgDec.
    /// </summary>
    public int Dp, DpPer, Str, Dex, Hp, CriRateDec, CriDmgDec, AddDmgDec, FeverDmgDec, FeverCriRateDec, FeverCriDmgDec, ElasticityDec, EvasionRate,
        BleedingRateDec, StunRateDec, SlowRateDec, WeakRateDec, BleedingTimeDec, StunTimeDec, SlowTimeDec, WeakTimeDec, FeverGaugeDec,
        ResurrectionRate, HpRecovery, NormalFeverDec, HighFeverDec, DamageDec, MoveSpeed, FinalPinDmgDec;
    public int AngryCount;
    public int[] ConditionEventGroup, MissionIndex, MissionItemDropRate, MinMissionItemDropCount, MaxMissionItemDropCount;
    public int PartnerFishingTime, SkipCost, MaxGrowthType, MaxGrowthNumber, MaxGrowthTime, PresentAffection;
    public int[] EventRateChange;
}

public class tb_FishEx : tb_Fish
{
    public float[] Ability; // by eFishAbilityType

    /// <summary>
    /// Cell 31 is Dp, counted from 0 with one cell ahead of FishLevel. A new column before Dp
    /// shifts it and would fill Ability with the wrong numbers.
    /// </summary>
    public override void PostProcess(string[] cells) => Ability = ReadFishAbility(cells, 31);
}
