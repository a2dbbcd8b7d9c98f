namespace Brinecast.Contract;

public class tb_FishScale : BaseTable<tb_FishScale>
{
    public int Length; // hundredths of a centimetre
    public float FightingScale, ResultScale;
    public int WaterParticleIndex;
}
