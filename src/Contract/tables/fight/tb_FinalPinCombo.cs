namespace Brinecast.Contract;

public class tb_FinalPinCombo : BaseTable<tb_FinalPinCombo>
{
    public int ComboCount;
    public float FinalPinDamageInc;
    public int FinalPinResetTime;
}
