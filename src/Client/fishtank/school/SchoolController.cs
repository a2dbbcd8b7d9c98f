using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// Fishes that swim about in a box of water, those of the same kind together. They keep away from its sides and from each other, and
// flee from a touch.
public sealed class SchoolController : Component
{
    // Half the size of the box.
    public Vector3 Room { get; set; } = new(2, 2, 2);
    // The X of the middle of the box. The fishes follow when it moves.
    public float Middle { get; set; }

    // Called when the player touches a fish. To be set before fishes are added; without it they can't be touched.
    public Action<SchoolChild>? Touched { get; set; }

    public readonly List<SchoolChild> _roamers = [];

    // Adds a fish. Its scene object is named after the slot. Models are 1 unit long, so the scale is also the length of the fish.
    public void FHAddFish(int slotIndex, int fishIndex, Vector3 scale)
    {
        var child = new SceneObject(slotIndex.ToString(), Object).AddComponent<SchoolChild>();
        _roamers.Add(child);
        child.Enter(this, fishIndex, scale);
    }

    public void FHAllRemoveFish()
    {
        foreach (var child in _roamers) child.Leave();
        _roamers.Clear();
    }

    protected override void OnDestroy() => _roamers.Clear();

    // Frightens the fishes near a place. They dart away, the nearest one the fastest.
    public void Startle(Vector3 place, float reach = 1.6f)
    {
        var local = Object.ToLocal(place);
        foreach (var fish in _roamers) fish.Flee(local, reach);
    }
}
