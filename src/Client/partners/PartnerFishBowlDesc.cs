using Brinecast.Contract;
using R3;

namespace Brinecast.Client;

/// <summary>A partner's fish bowl. Its table row depends on the player's level, so each new level replaces the objects of all bowls.</summary>
public class PartnerFishBowlDesc(tb_PartnerFishBowl item)
{
    public readonly tb_PartnerFishBowl Item = item;
    public readonly int FishBowlId = item.FishBowlId;
    public readonly int MaxPoint = item.CondFishPoint;   // how many points one reward costs
    public int PartnerIndex, Point;
    // Point / MaxPoint. From 1 on, the whole part is the number of rewards that wait.
    public readonly ReactiveProperty<float> PointNormalize = new();
    public readonly ReactiveProperty<bool> Selected = new();

    /// <summary>
    /// Splits a value of PointNormalize into how full the gauge looks and how many full bowls came before. A bowl that has just become full
    /// still has a full gauge: 2 gives (1, 1).
    /// </summary>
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
