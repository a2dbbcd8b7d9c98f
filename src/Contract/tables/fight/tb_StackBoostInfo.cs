namespace Brinecast.Contract;

/// <summary>By how many percent a Perfect hits harder after so many damage lines. Nothing uses StackCountMin.</summary>
public class tb_StackBoostInfo : BaseTable<tb_StackBoostInfoEx>
{
    public int StackCountMin, StackCountMax, DamageRatio;
}

public class tb_StackBoostInfoEx : tb_StackBoostInfo
{
    public float DamageRatio_Normalized;

    public override void PostProcess(string[] cells) => DamageRatio_Normalized = DamageRatio / 100f;
}
