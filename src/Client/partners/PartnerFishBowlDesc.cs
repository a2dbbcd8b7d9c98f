using Brinecast.Contract;
using R3;

namespace Brinecast.Client;

// A partner's fish bowl. Its row depends on the player's level, so a new level makes new objects.
public class PartnerFishBowlDesc(tb_PartnerFishBowl item)
{
    public readonly tb_PartnerFishBowl Item = item;
    public readonly int FishBowlId = item.FishBowlId;
    public readonly int MaxPoint = item.CondFishPoint;   // what one reward takes
    public int PartnerIndex, Point;
    public readonly ReactiveProperty<float> PointNormalize = new();      // 1 and more: its whole part is how many rewards wait
    public readonly ReactiveProperty<bool> Selected = new();

    // The share of the bowl that fills now, and how many full ones came before it. A full bowl looks full.
    public static (float Fill, int Full) Gauge(float points)
    {
        int full = Math.Max(0, (int)MathF.Ceiling(points) - 1);
        return (points - full, full);
    }

    public void Set(int point, bool selected)
    {
        Point = point;
        PointNormalize.Value = MaxPoint > 0 ? (float)point / MaxPoint : 0;
        Selected.Value = selected;
    }
}
