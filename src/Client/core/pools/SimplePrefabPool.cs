using Brinecast.Engine;

namespace Brinecast.Client;

// The cells of one list. Idle ones wait below the default parent.
public sealed class SimplePrefabPool
{
    readonly SpawnPool _pool;
    readonly Blueprint _prefab;

    public bool IsSmartName { get; set; } // numbers what it gives out: "Item 1"

    public SimplePrefabPool(SceneObject defaultParent, Blueprint prefab, int capacity = 4)
    {
        _prefab = prefab;
        _pool = new(defaultParent);
        _pool.Add(prefab, capacity);
    }

    public SceneObject Spawn(SceneObject parent)
    {
        var thing = _pool.Spawn(_prefab.Name)!.SetParentLocalReset(parent);
        if (IsSmartName) thing.Name = $"Item {_pool.CountUsed(_prefab.Name)}";
        thing.SiblingIndex = int.MaxValue;
        return thing;
    }

    public void Despawn(SceneObject instance) => _pool.Despawn(instance);
    public void ForceDespawnAll() => _pool.DespawnAll();
}
