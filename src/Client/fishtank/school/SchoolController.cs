using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// Fishes that swim about in a room of water, those of one kind together. They keep off its sides, of each other, and of whoever knocks at the glass.
public sealed class SchoolController : Component
{
    // How far the water reaches from the middle to each side.
    public Vector3 Room { get; set; } = new(2, 2, 2);
    // Where that middle is, from side to side. The fishes go along when it moves.
    public float Middle { get; set; }

    // With it, the player can touch the fishes.
    public Action<SchoolChild>? Touched { get; set; }

    public readonly List<SchoolChild> _roamers = [];

    // The slot names the fish. Its model is as long as the scale says.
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

    // All that are near dart away, the nearest the fastest.
    public void Startle(Vector3 place, float reach = 1.6f)
    {
        var local = Object.ToLocal(place);
        foreach (var fish in _roamers) fish.Flee(local, reach);
    }
}
