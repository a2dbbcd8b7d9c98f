/*
 * Holds the items with their costs, options and abilities. PostProcess fills the derived fields of
 * tb_ItemEx: the options as fractions, taken from the columns already read, and the abilities as
 * one array, taken from the raw cells.
 */
namespace Brinecast.Contract;

public class tb_Item : BaseTable<tb_ItemEx>
{
    public string ItemName;
    public int ItemType, ItemSetType, MeshType, PartsType;
    public string[] LineColor;
    public int ItemLevel, Durability, ItemStack, BuyCoinCost, BuyCoralCost, DurabilityRepair, DurabilitySales, SalesCost;
    public int[] CostCoin, CostPearl;
    public int MainOption1;
    public int[] MainOption2;
    public double[] SubOption1;
    public int Rarity;
    public int Atk, Str, CriRate, CriDmg, AddDmg, FeverDmg, FeverCriRate, FeverCriDmg, RareRate, BigFishRate, LineLength, Elasticity, AddExpIncrease,
        AddCoinIncrease, GrowthTimeDec, AccuracyRate, BleedingRateDecResit, StunRateDecResit, SlowRateDecResit, WeakRateDecResit, BleedingTimeDecResit,
        StunTimeDecResit, SlowTimeDecResit, WeakTimeDecResit, FeverGaugeDecResit, ResurrectionRateDec, HpRecoveryDec, NormalFeverIncrease,
        HighFeverIncrease, DamageIncrease, DragLength, FinalPinDmgIncrease;
    public int ReinforceType, TierMatch;
}

public class tb_ItemEx : tb_Item
{
    public float MainOption1_Percent;
    public float[] MainOption2_Percent, SubOption1_Percent;
    public float[] Ability; // by eAbilityType

    public override void PostProcess(string[] cells)
    {
        // The f keeps the fraction: 25 / 100 in whole numbers would be 0, not 0.25.
        MainOption1_Percent = MainOption1 / 100f;
        // Keeps length and order, so element i still belongs to element i of MainOption2; an empty
        // array stays empty, but null would throw.
        MainOption2_Percent = Array.ConvertAll(MainOption2, percent => percent / 100f);
        SubOption1_Percent = Array.ConvertAll(SubOption1, percent => (float)percent / 100);
        // Cell 21 is Atk, counted from 0 with one cell ahead of ItemName. A list column such as
        // LineColor or CostCoin counts as a single cell, however many elements it has.
        Ability = ReadPlayerAbility(cells, 21);
    }
}
