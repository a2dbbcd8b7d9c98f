namespace Brinecast.Contract;

/// <summary>By how much each Perfect in a row hits harder: 0.2 is a fifth. Nothing uses FinalPinResetTime.</summary>
public class tb_FinalPinCombo : BaseTable<tb_FinalPinCombo>
{
    public int ComboCount;
    public float FinalPinDamageInc;
    public int FinalPinResetTime;
}
