using System.Collections.Concurrent;
using System.Reflection;

namespace Brinecast.Engine;

/// <summary>
/// One running game: its scenes, its time and everything that lives as long as it does. Nothing outlives its world, so that a new
/// one starts clean. All of it runs on the thread that steps it; other threads reach it through <see cref="Post"/>.
/// </summary>
public sealed class World : IDisposable
{
    static World? _current;
    public static World Current => _current ?? throw new InvalidOperationException("No world is running");

    readonly Dictionary<Type, object> _services = [];
    readonly List<Component> _starting = [], _fixed = [], _updated = [], _animated = [], _lateUpdated = [];
    readonly List<SceneObject> _ending = [];
    readonly BlockingCollection<Action> _posted = [];
    readonly SynchronizationContext? _outerContext = SynchronizationContext.Current;
    readonly WorldFrames _frames;
    int _timeHolds;                                                  // how many callers of HoldTime haven't let go yet

    internal RoutineList Routines { get; } = new();
    internal DelayedCalls DelayedCalls { get; }
    public Scenes Scenes { get; }
    public GameClock Clock { get; }
    public Input Input { get; } = new();
    /// <summary>The game's random numbers come from here, so that a test can repeat them. The server has its own.</summary>
    public Random Random { get; init; } = new();

    public float TimeScale { get => Standstills > 0 ? 0 : field; set; } = 1;
    internal int Standstills { get; set; }
    public double GameTime { get; private set; }
    public double RealTime { get; private set; }
    public double UnslowedTime { get; private set; }
    /// <summary>The number of steps since the world began.</summary>
    public int Frame { get; private set; }
    public bool IsPaused { get; private set; }
    /// <summary>Set by <see cref="Quit"/>; the host then ends the loop.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>Raised in each step between updates and late updates, for parts of the engine that aren't components: tweens and streams.</summary>
    public event Action? Stepped;

    /// <summary>Raised in each step when the input is known and before any component runs, so that all of them see what a touch did.</summary>
    public event Action? InputRead;

    public World(GameClock? clock = null)
    {
        _current?.Dispose();
        _current = this;
        Clock = clock ?? new GameClock(DateTimeOffset.UtcNow);
        DelayedCalls = new(this);
        Scenes = new();
        _frames = new(this);
        SynchronizationContext.SetSynchronizationContext(new QueueContext(this));
    }

    /// <summary>The world's one object of a type, made on first use and disposed with the world.</summary>
    public T Get<T>() where T : class, new()
    {
        if (!_services.TryGetValue(typeof(T), out object? service))
            // Unlike new T(), this lets an exception of the constructor through as it is.
            _services[typeof(T)] = service = Activator.CreateInstance(typeof(T), BindingFlags.DoNotWrapExceptions, null, null, null)!;
        return (T)service;
    }

    /// <summary>The world's object of a type, or null when there is none yet.</summary>
    public T? Find<T>() where T : class => _services.GetValueOrDefault(typeof(T)) as T;

    public void Set<T>(T? service) where T : class
    {
        if (service == null) _services.Remove(typeof(T));
        else _services[typeof(T)] = service;
    }

    /// <summary>The first active component of a type in the loaded scenes.</summary>
    public T? FindComponent<T>() where T : class
    {
        foreach (var scene in Scenes.Loaded)
            foreach (var root in scene.Roots)
                if (root.GetComponentInChildren<T>(includeInactive: false) is { } found) return found;
        return null;
    }

    // ---- the step ----

    /// <summary>Moves the game on by <see cref="Time.Step"/>.</summary>
    public void Step()
    {
        RunPosted();
        if (IsPaused) return;
        Frame++;
        RealTime += Time.Step;
        GameTime += Time.Delta;
        if (TimeScale > 0) UnslowedTime += Time.Step;
        Input.Step();
        Try(this, static _ => "Touching or pressing", static world => world.InputRead?.Invoke());
        Scenes.Step();
        while (_starting.Count > 0) StartNew();
        DelayedCalls.Step();
        if (TimeScale > 0) Run(_fixed, Component.Calls.FixedUpdate, static c => c.OnFixedUpdate());
        Routines.Step();
        Run(_updated, Component.Calls.Update, static c => c.OnUpdate());
        Run(_animated, Component.Calls.Animate, static c => c.OnAnimate());
        Stepped?.Invoke();
        Run(_lateUpdated, Component.Calls.LateUpdate, static c => c.OnLateUpdate());
        for (int i = 0; i < _ending.Count; i++) _ending[i].DestroyNow();
        _ending.Clear();
    }

    void StartNew()
    {
        var starting = _starting.ToArray();
        _starting.Clear();
        foreach (var component in starting)
        {
            if (component.IsStarted || !component.IsRunning) continue;
            component.IsStarted = true;
            Try(component, static c => c.OnStart());
        }
    }

    /// <summary>
    /// Calls the action for each component on the list that has started. Components that no longer run are taken off the list here, and
    /// not at the moment when they stop, so that none is skipped while a list is walked.
    /// </summary>
    void Run(List<Component> list, Component.Calls call, Action<Component> action)
    {
        int count = list.Count, kept = 0;
        for (int i = 0; i < count; i++)
        {
            var component = list[i];
            if (!component.IsRunning)
            {
                component.Listed &= ~call;
                continue;
            }
            list[kept++] = component;
            if (component.IsStarted) Try(component, action);
        }
        if (kept < count) list.RemoveRange(kept, count - kept);
    }

    /// <summary>Starts or stops a component's callbacks, which it only gets while it is enabled and its object is active.</summary>
    internal void Refresh(Component component)
    {
        bool runs = component.Enabled && component.Object.IsActive && !component.IsDestroyed;
        if (!component.Object.IsActive) Routines.StopAll(component);
        if (runs == component.IsRunning) return;
        component.IsRunning = runs;
        if (!runs)
        {
            Try(component, static c => c.OnDisable());
            return;
        }
        if (!component.IsStarted) _starting.Add(component);
        List(_fixed, Component.Calls.FixedUpdate);
        List(_updated, Component.Calls.Update);
        List(_animated, Component.Calls.Animate);
        List(_lateUpdated, Component.Calls.LateUpdate);
        Try(component, static c => c.OnEnable());

        void List(List<Component> list, Component.Calls call)
        {
            if ((component.Wanted & ~component.Listed & call) == 0) return;
            component.Listed |= call;
            list.Add(component);
        }
    }

    internal void DestroyLater(SceneObject thing) => _ending.Add(thing);

    /// <summary>Runs a callback. When it fails that is logged, and the game goes on.</summary>
    internal void Try(Component component, Action<Component> action)
    {
        try { action(component); }
        catch (Exception e) { Log.Error($"{component} failed", e); }
    }

    internal void Try<T>(T subject, Func<T, string> name, Action<T> action)
    {
        try { action(subject); }
        catch (Exception e) { Log.Error($"{name(subject)} failed", e); }
    }

    // ---- other threads ----

    /// <summary>
    /// Runs the action on the game's thread at the start of the next step. Any thread may call this. After the world's end nothing happens.
    /// </summary>
    public void Post(Action action) => _posted.Add(action);

    /// <summary>
    /// Tells that the game waits for something outside, such as the server's reply, until the returned object is disposed. Meanwhile
    /// <see cref="HeadlessHost"/> lets no game time pass; a window goes on.
    /// </summary>
    public IDisposable HoldTime()
    {
        Interlocked.Increment(ref _timeHolds);
        return new Ending(() => Interlocked.Decrement(ref _timeHolds));
    }

    public bool IsTimeHeld => Volatile.Read(ref _timeHolds) > 0;

    /// <summary>Runs the actions that were posted. When there are none yet, it waits for the first one, but no longer than that time.</summary>
    public void RunPosted(TimeSpan wait = default)
    {
        // What these actions post themselves waits for the next step.
        int count = Math.Max(_posted.Count, 1);
        while (count-- > 0 && _posted.TryTake(out var action, wait))
        {
            wait = default;
            Try(action, static _ => "A posted action", static a => a());
        }
    }

    sealed class QueueContext(World world) : SynchronizationContext
    {
        public override void Post(SendOrPostCallback callback, object? state) => world.Post(() => callback(state));
        public override SynchronizationContext CreateCopy() => this;
    }

    // ---- pause and end ----

    public void SetPaused(bool paused)
    {
        if (IsPaused == paused) return;
        IsPaused = paused;
        foreach (var scene in Scenes.Loaded.ToArray())
            foreach (var root in scene.Roots.ToArray())
                foreach (var component in root.GetComponentsInChildren<Component>(includeInactive: false)) Try(component, c => c.OnPause(paused));
    }

    public void Quit() => IsQuitting = true;

    public void Dispose()
    {
        if (_current != this) return;
        foreach (var scene in Scenes.Loaded.ToArray())
            foreach (var root in scene.Roots.ToArray()) root.DestroyNow();
        foreach (object service in _services.Values.ToArray()) (service as IDisposable)?.Dispose();
        _frames.Dispose();
        SynchronizationContext.SetSynchronizationContext(_outerContext);
        _current = null;
    }
}
