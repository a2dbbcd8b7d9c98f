namespace Brinecast.Contract;

public class tb_FishEventGroup : BaseTable<tb_FishEventGroup>
{
    public int[] FishEventIndex; // 0 for no event
    public int[] FishEventRate; // how likely each is, compared with the others
    public float[] MinTime, MaxTime; // seconds
}
