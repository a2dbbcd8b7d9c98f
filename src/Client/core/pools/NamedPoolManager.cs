using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>One kind of object in a named pool.</summary>
public record struct tbl_pool(
    string category,
    string path,
    string prefabName,
    int preloadAmount = 0,
    bool bLimiInstances = false,
    int limitAmount = 0,
    bool bLimitFIFO = false);

/// <summary>Pools that come from a list instead of the pool table.</summary>
public sealed class NamedPoolManager : CV_Singleton_SceneUnit<NamedPoolManager>
{
    readonly Dictionary<string, SpawnPool> _pools = [];

    /// <summary>Loads one kind of object at a time, and yields how many are loaded.</summary>
    public IEnumerable<int> LoadAsync(tbl_pool[] pools)
    {
        for (int i = 0; i < pools.Length; i++)
        {
            LoadPool(pools[i]);
            yield return i + 1;
        }
    }

    public void LoadPool(tbl_pool row)
    {
        var pool = GetAndCreateSpawnPool(row.category);
        if (!pool.Has(row.prefabName) && Blueprints.Find(row.path + row.prefabName) is { } blueprint)
            pool.Add(blueprint, row.preloadAmount, row.bLimiInstances ? row.limitAmount : 0, row.bLimitFIFO);
    }

    public SpawnPool GetAndCreateSpawnPool(string name)
    {
        if (!_pools.TryGetValue(name, out var pool)) _pools[name] = pool = new(name, Object);
        return pool;
    }

    public SceneObject? Spawn(string pool, string name, SceneObject? parent = null)
    {
        var thing = GetAndCreateSpawnPool(pool).Spawn(name);
        if (parent != null) thing?.SetParent(parent);
        return thing;
    }

    public void Despawn(SceneObject instance, float delay = 0)
    {
        foreach (var pool in _pools.Values) pool.Despawn(instance, delay);
    }
}
