namespace Brinecast.Engine;

/// <summary>A tree of objects that is loaded and unloaded as one.</summary>
public sealed class Scene(string name)
{
    internal readonly List<SceneObject> RootList = [];

    public string Name { get; } = name;
    public IReadOnlyList<SceneObject> Roots => RootList;
    public bool IsLoaded { get; internal set; } = true;

    /// <summary>The first object of that name, depth first, inactive ones too.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var root in RootList)
            if (root.Name == name) return root;
            else if (root.Find(name) is { } found) return found;
        return null;
    }
}

/// <summary>The progress of loading a scene; a routine can wait for it.</summary>
public sealed class SceneLoad(string name) : Waiting
{
    /// <summary>The progress at which the load only waits until it may be activated.</summary>
    public const float Ready = 0.9f;

    public string Name { get; } = name;
    public float Progress { get; internal set; }
    /// <summary>While false, the load stops at <see cref="Ready"/> and the old scene goes on.</summary>
    public bool AllowActivation { get; set; } = true;
    public bool IsDone { get; internal set; }
    public Scene? Scene { get; internal set; }
    public override bool KeepWaiting => !IsDone;

    internal bool IsAdditive { get; init; }
}

/// <summary>The scenes of a world. Each name has a builder.</summary>
public sealed class Scenes
{
    readonly Dictionary<string, Action> _builders = [];
    readonly List<Scene> _loaded = [];
    readonly List<SceneLoad> _loads = [];

    /// <summary>Holds what survives a change of scene.</summary>
    public Scene Persistent { get; } = new("Persistent");
    /// <summary>Where new objects without a parent go.</summary>
    public Scene Active { get; private set; }
    public IReadOnlyList<Scene> Loaded => _loaded;

    internal Scenes()
    {
        _loaded.Add(Persistent);
        _loaded.Add(Active = new Scene(""));
    }

    public void Register(string name, Action build) => _builders[name] = build;

    /// <summary>Loads a scene in the next steps. It replaces all others but the persistent one, unless it is additive.</summary>
    public SceneLoad Load(string name, bool additive = false)
    {
        if (!_builders.ContainsKey(name)) throw new ArgumentException($"no scene '{name}'");
        var load = new SceneLoad(name) { IsAdditive = additive };
        _loads.Add(load);
        return load;
    }

    public void Unload(Scene scene)
    {
        if (!scene.IsLoaded || scene == Persistent) return;
        foreach (var root in scene.RootList.ToArray()) root.DestroyNow();
        scene.IsLoaded = false;
        _loaded.Remove(scene);
        if (Active == scene) Active = _loaded[^1];
    }

    /// <summary>Lets an object survive changes of scene, with the whole tree that it belongs to.</summary>
    public void KeepOnLoad(SceneObject thing)
    {
        var root = thing.Root;
        if (root.Scene == Persistent) return;
        root.Scene.RootList.Remove(root);
        root.MoveTo(Persistent);
        Persistent.RootList.Add(root);
    }

    internal void Step()
    {
        for (int i = 0; i < _loads.Count; i++) Advance(_loads[i]);
        if (_loads.Count > 0) _loads.RemoveAll(static l => l.IsDone);
    }

    void Advance(SceneLoad load)
    {
        if (load.Progress < SceneLoad.Ready)
        {
            load.Progress = SceneLoad.Ready;
            return;
        }
        if (!load.AllowActivation) return;

        if (!load.IsAdditive)
            foreach (var old in _loaded.ToArray()) Unload(old);
        var before = Active;
        var scene = new Scene(load.Name);
        _loaded.Add(scene);
        Active = scene;
        try { _builders[load.Name](); }
        catch (Exception e) { Log.Error($"Building the scene {load.Name} failed", e); }
        if (load.IsAdditive) Active = before;
        load.Scene = scene;
        load.Progress = 1;
        load.IsDone = true;
    }
}
