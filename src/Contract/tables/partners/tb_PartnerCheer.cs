/*
 * Holds the cheers of partners, one row for each level. PostProcess turns the raw cells into the
 * ability array and the material arrays, and from those and the cost builds the PartnerStep that
 * describes the step to this level. GetItem finds the row of a cheer and level.
 */
namespace Brinecast.Contract;

public class tb_PartnerCheer : BaseTable<tb_PartnerCheerEx>
{
    public int CheerId, CheerIcon, PartnerIdx;
    public int CheerLv; // 0 while it is locked
    public int CheerCostType, CheerCostCount; // what the step to this level costs
    /// <summary>
    /// ReadMaterials counts on this layout: five slots of type, id and count, side by side in cells
    /// 7 to 21.
    /// </summary>
    public int CheerMaterial1Type, CheerMaterial1Id, CheerMaterial1Count;
    public int CheerMaterial2Type, CheerMaterial2Id, CheerMaterial2Count;
    public int CheerMaterial3Type, CheerMaterial3Id, CheerMaterial3Count;
    public int CheerMaterial4Type, CheerMaterial4Id, CheerMaterial4Count;
    public int CheerMaterial5Type, CheerMaterial5Id, CheerMaterial5Count;
    public int Atk, Str, CritRate, CritDmg, AddDmg, FeverDmg, FeverCritRate, FeverCritDmg, RareRate, BigFishRate, LineLength, Elasticity;
    public int AddExpIncrease, AddCoinIncrease, GrowthTimeDec, AccuracyRate;
    public int BleedingRateDecResit, StunRateDecResit, SlowRateDecResit, WeakRateDecResit;
    public int BleedingTimeDecResit, StunTimeDecResit, SlowTimeDecResit, WeakTimeDecResit;
    public int FeverPointDecResit, LandingDecResit, ResitenerativePowerDec, NormalFeverPointIncrease, HighFeverPointIncrease;
    public int DamageIncrease, FishDragLength;
    public double FinalPinDmgIncrease;
    public string CheerAnimation; // an eNpcAniValue
    public string EventName;
}

public class tb_PartnerCheerEx : tb_PartnerCheer
{
    public float[] Ability;
    /// <summary>
    /// All five slots, unused ones too; Step.Materials has only those in use.
    /// </summary>
    public int[] MaterialTypes, MaterialIds, MaterialCounts;
    public PartnerStep Step;

    public override void PostProcess(string[] cells)
    {
        // Cell 22 is Atk, right after the 15 material cells.
        Ability = ReadPlayerAbility(cells, 22);
        (MaterialTypes, MaterialIds, MaterialCounts) = PartnerStep.ReadMaterials(cells, 7);
        // Comes after the material arrays, which it reads. The 0 is the partner level needed, for
        // which this table has no column.
        Step = new(PartnerIdx, CheerId, CheerLv, 0, CheerCostType, CheerCostCount, PartnerStep.Used(MaterialTypes, MaterialIds, MaterialCounts));
    }
}

public static class tb_PartnerCheerManager
{
    /// <summary>
    /// The partner isn't compared, so a cheer's id and level must pick out the row by themselves.
    /// Null when there is none.
    /// </summary>
    public static tb_PartnerCheerEx? GetItem(this TableIndex<tb_PartnerCheerEx> table, int cheerId, int cheerLv) =>
        table.FirstOrDefault(row => row.CheerId == cheerId && row.CheerLv == cheerLv);
}
