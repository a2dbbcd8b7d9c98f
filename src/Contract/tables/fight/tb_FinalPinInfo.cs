namespace Brinecast.Contract;

/// <summary>How the tension is judged when the player lets go of the reel. Each water names one group of these rows.</summary>
public class tb_FinalPinInfo : BaseTable<tb_FinalPinInfoEx>
{
    public int GroupType, Result;
    public float MinRange, MaxRange, PinDamageMultiple, TensionDecRate;
    public float CoolTime; // seconds
}

public class tb_FinalPinInfoEx : tb_FinalPinInfo
{
    /// <summary>The file has percent, the fight works with fractions.</summary>
    public override void PostProcess(string[] cells)
    {
        MinRange /= 100;
        MaxRange /= 100;
        TensionDecRate /= 100;
    }
}
