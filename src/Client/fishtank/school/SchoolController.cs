using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Fishes that swim about in a box of water, those of the same kind together. They keep away from its sides and from each other, and
/// flee from a touch.
/// </summary>
public sealed class SchoolController : Component
{
    /// <summary>Half the size of the box.</summary>
    public Vector3 Room { get; set; } = new(2, 2, 2);
    /// <summary>The X of the middle of the box. The fishes follow when it moves.</summary>
    public float Middle { get; set; }

    /// <summary>Called when the player touches a fish. To be set before fishes are added; without it they can't be touched.</summary>
    public Action<SchoolChild>? Touched { get; set; }

    public readonly List<SchoolChild> _roamers = [];

    /// <summary>
    /// Adds a fish. Its scene object is named after the slot. Models are 1 unit long, so the scale is also the length of the fish.
    /// </summary>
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

    /// <summary>Frightens the fishes near a place. They dart away, the nearest one the fastest.</summary>
    public void Startle(Vector3 place, float reach = 1.6f)
    {
        var local = Object.ToLocal(place);
        foreach (var fish in _roamers) fish.Flee(local, reach);
    }
}
