namespace Brinecast.Contract;

public class tb_FishEventGroup : BaseTable<tb_FishEventGroup>
{
    public int[] FishEventIndex, FishEventRate;
    public float[] MinTime, MaxTime; // seconds
}
