/*
 * Holds the passive skills of partners, one row for each level. PostProcess turns the raw cells
 * into abilities and materials and sums up the row as a PartnerStep. Through IPartnerLesson,
 * PartnerLessonTables.GetItem then finds a row by partner, skill and level.
 */
namespace Brinecast.Contract;

public class tb_PartnerSkillPassive : BaseTable<tb_PartnerSkillPassiveEx>
{
    public int SkillId, SkillLv, PartnerIdx;
    public int SkillCondLvl; // the partner level needed to learn it
    public int Icon;
    public int SkillCostType, SkillCostCount; // what the step to this level costs
    /// <summary>
    /// Five slots of type, id and count in cells 8 to 22; ReadMaterials relies on that order.
    /// </summary>
    public int SkillMaterial1Type, SkillMaterial1Id, SkillMaterial1Count;
    public int SkillMaterial2Type, SkillMaterial2Id, SkillMaterial2Count;
    public int SkillMaterial3Type, SkillMaterial3Id, SkillMaterial3Count;
    public int SkillMaterial4Type, SkillMaterial4Id, SkillMaterial4Count;
    public int SkillMaterial5Type, SkillMaterial5Id, SkillMaterial5Count;
    public int Atk, Str, CritRate, CritDmg, AddDmg, FeverDmg, FeverCritRate, FeverCritDmg, RareRate, BigFishRate, LineLength, Elasticity;
    public int AddExpIncrease, AddCoinIncrease, GrowthTimeDec, AccuracyRate;
    public int BleedingRateDecResit, StunRateDecResit, SlowRateDecResit, WeakRateDecResit;
    public int BleedingTimeDecResit, StunTimeDecResit, SlowTimeDecResit, WeakTimeDecResit;
    public int FeverPointDecResit, ResurrectionRateDec, ResitenerativePowerDec, NormalFeverPointIncrease, HighFeverPointIncrease;
    public int DamageIncrease, FishDragLength, FinalPinDmgIncrease;
    public string EventName;
}

public class tb_PartnerSkillPassiveEx : tb_PartnerSkillPassive, IPartnerLesson
{
    public float[] Ability;
    public int[] MaterialTypes, MaterialIds, MaterialCounts;
    /// <summary>
    /// Null until PostProcess has run, and the lookup in PartnerLessonTables reads it on the rows
    /// it passes, so no search may come earlier.
    /// </summary>
    public PartnerStep Step { get; private set; }

    public override void PostProcess(string[] cells)
    {
        // Cell 23 is Atk, one further than in tb_PartnerCheer.
        Ability = ReadPlayerAbility(cells, 23);
        (MaterialTypes, MaterialIds, MaterialCounts) = PartnerStep.ReadMaterials(cells, 8);
        // Needs the arrays from the line above. With types 5, 5, 0, 0, 0 the step lists two
        // materials, while the arrays keep all five slots.
        Step = new(PartnerIdx, SkillId, SkillLv, SkillCondLvl, SkillCostType, SkillCostCount,
            PartnerStep.Used(MaterialTypes, MaterialIds, MaterialCounts));
    }
}
