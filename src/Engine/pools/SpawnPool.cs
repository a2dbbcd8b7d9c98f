using System.Numerics;

namespace Brinecast.Engine;

/// <summary>
/// Keeps scene objects for reuse. What comes out is as new: active, at the origin, in its first size, without tweens and delayed calls of
/// its last use.
/// </summary>
public sealed class SpawnPool
{
    sealed class Kind(Blueprint blueprint, int limit, bool recyclesOldest)
    {
        public readonly Blueprint Blueprint = blueprint;
        public readonly int Limit = limit;
        public readonly bool RecyclesOldest = recyclesOldest;
        public readonly Stack<Pooled> Idle = [];
        public readonly List<Pooled> Used = [];
    }

    /// <summary>Marks an object as one of a pool's.</summary>
    sealed class Pooled : Component
    {
        public SpawnPool? Pool;
        public Kind? Kind;
        public Vector3 Scale;
        public bool IsUsed;

        public void Return() => Pool!.Take(this);
        protected internal override void OnDestroy() => Kind?.Used.Remove(this);
    }

    readonly Dictionary<string, Kind> _kinds = [];

    /// <summary>Holds the idle objects, and the used ones that nobody placed elsewhere.</summary>
    public SceneObject Group { get; }

    public SpawnPool(SceneObject group) => Group = group;
    public SpawnPool(string name, SceneObject? parent = null) : this(new SceneObject(name, parent)) { }

    public bool Has(string name) => _kinds.ContainsKey(name);

    /// <summary>At the limit, 0 for none, the oldest in use is taken back, or no more are given out.</summary>
    public void Add(Blueprint blueprint, int preload = 0, int limit = 0, bool recyclesOldest = false)
    {
        var kind = new Kind(blueprint, limit, recyclesOldest);
        if (!_kinds.TryAdd(blueprint.Name, kind)) return;
        for (int i = 0; i < preload; i++)
        {
            var made = Make(kind);
            made.Object.SetActive(false);
            kind.Idle.Push(made);
        }
    }

    Pooled Make(Kind kind)
    {
        var thing = kind.Blueprint.Make(Group);
        var pooled = thing.AddComponent<Pooled>();
        (pooled.Pool, pooled.Kind, pooled.Scale) = (this, kind, thing.LocalScale);
        return pooled;
    }

    /// <summary>Null when all that may exist are in use. A name that was never added is an error.</summary>
    public SceneObject? Spawn(string name)
    {
        if (!_kinds.TryGetValue(name, out var kind)) throw new ArgumentException($"{Group.Name} has no '{name}'");
        if (kind.Limit > 0 && kind.Used.Count >= kind.Limit)
        {
            if (!kind.RecyclesOldest) return null;
            Take(kind.Used[0]);
        }
        Pooled? pooled = null;
        while (pooled == null && kind.Idle.TryPop(out var idle))
            if (idle.IsAlive()) pooled = idle;
        pooled ??= Make(kind);
        kind.Used.Add(pooled);
        pooled.IsUsed = true;
        var thing = pooled.Object;
        (thing.Position, thing.Rotation, thing.LocalScale) = (Vector3.Zero, Quaternion.Identity, pooled.Scale);
        thing.SetActive(true);
        return thing;
    }

    Pooled? Find(SceneObject? thing) => thing.IsAlive() && thing.GetComponent<Pooled>() is { IsUsed: true } pooled && pooled.Pool == this ? pooled : null;

    /// <summary>Takes back what this pool gave out, after so much game time. Anything else it leaves alone.</summary>
    public void Despawn(SceneObject? thing, float delay = 0)
    {
        if (Find(thing) is not { } pooled) return;
        if (delay > 0) pooled.Invoke(pooled.Return, delay);          // forgotten when it comes back earlier, like all delayed calls
        else Take(pooled);
    }

    void Take(Pooled pooled)
    {
        pooled.IsUsed = false;
        pooled.Kind!.Used.Remove(pooled);
        pooled.Object.SetActive(false);
        pooled.Object.SetParent(Group);
        foreach (var component in pooled.Object.GetComponentsInChildren<Component>()) component.CancelInvoke();
        Tween.KillBelow(pooled.Object);
        pooled.Kind.Idle.Push(pooled);
    }
}
