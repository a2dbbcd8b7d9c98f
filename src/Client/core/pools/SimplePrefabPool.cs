using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Objects of one kind that come and go. Idle ones wait below the default parent.</summary>
public sealed class SimplePrefabPool
{
    readonly SpawnPool _pool;
    readonly Blueprint _prefab;
    readonly List<SceneObject> _used = [];

    public bool IsSmartName { get; set; }                            // names the objects that it gives out "Item 1", "Item 2" and so on

    public SimplePrefabPool(SceneObject defaultParent, Blueprint prefab, int capacity = 4)
    {
        _prefab = prefab;
        _pool = new(defaultParent);
        _pool.Add(prefab, capacity);
    }

    public SceneObject Spawn(SceneObject parent)
    {
        var thing = _pool.Spawn(_prefab.Name)!.SetParentLocalReset(parent);
        _used.Add(thing);
        if (IsSmartName) thing.Name = $"Item {_used.Count}";
        return thing;
    }

    public void Despawn(SceneObject instance)
    {
        if (_used.Remove(instance)) _pool.Despawn(instance);
    }

    public void ForceDespawnAll()
    {
        while (_used.Count > 0) Despawn(_used[^1]);
    }
}
