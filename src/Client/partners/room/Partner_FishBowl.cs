using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The fishes in a partner's bowl. The fuller the bowl, the more fishes swim in it.</summary>
public sealed class Partner_FishBowl : Component
{
    const float Scale = 0.1f;                            // the size compared with an aquarium

    static readonly int[] FishList = [50301, 50102, 50504, 50201, 50304, 50403];
    static readonly Vector3 Water = new(1.45f, 0.95f, 1.2f), FishScale = new(1.5f);

    SchoolController _school = null!;

    protected override void OnCreate()
    {
        _school = new SceneObject("School", Object) { LocalPosition = new(0, 0.27f, 0), LocalScale = new(Scale) }.AddComponent<SchoolController>();
        _school.Room = Water;
    }

    /// <summary>
    /// How many of the six fishes swim in the bowl: none without points, three up to a third of the points, four up to two thirds, and then all.
    /// </summary>
    public static int CountAt(float points) => points <= 0 ? 0 : FishList.Length * (points <= 0.33f ? 2 : points <= 0.66f ? 3 : 4) / 4;

    public void Init(float points)
    {
        var fishes = FishList.Take(CountAt(points)).Where(fish => TableData.Instance.GetFish(fish) != null).ToList();
        if (_school._roamers.Count == fishes.Count) return;
        _school.FHAllRemoveFish();
        for (int slot = 0; slot < fishes.Count; slot++) _school.FHAddFish(slot, fishes[slot], FishScale);
    }
}
