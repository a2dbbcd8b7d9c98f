using System.Numerics;

namespace Brinecast.Engine;

/// <summary>
/// Keeps scene objects for reuse. An object comes out as if it were new: active, at the origin, in its first size, without tweens and
/// delayed calls of its last use.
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

    /// <summary>Marks an object that belongs to a pool.</summary>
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

    /// <summary>
    /// Makes the pool ready to give out objects of this kind. The limit is the most that may be in use at once, or 0 for any number. Beyond
    /// it the pool takes back the object that has been in use for the longest time, or gives out none.
    /// </summary>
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
        pooled.Pool = this;
        pooled.Kind = kind;
        pooled.Scale = thing.LocalScale;
        return pooled;
    }

    /// <summary>Gives out an object; null when the limit is reached and nothing is taken back. A name that was never added is an error.</summary>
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
        thing.Position = Vector3.Zero;
        thing.Rotation = Quaternion.Identity;
        thing.LocalScale = pooled.Scale;
        thing.SetActive(true);
        return thing;
    }

    Pooled? Find(SceneObject? thing) =>
        thing.IsAlive() && thing.GetComponent<Pooled>() is { IsUsed: true } pooled && pooled.Pool == this ? pooled : null;

    /// <summary>Takes back an object that this pool gave out, after a delay in seconds of game time. Any other object is left alone.</summary>
    public void Despawn(SceneObject? thing, float delay = 0)
    {
        if (Find(thing) is not { } pooled) return;
        if (delay > 0) pooled.Invoke(pooled.Return, delay);          // cancelled when the object comes back earlier, like all its delayed calls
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
