using System.Collections;
using System.Reflection;

namespace Brinecast.Engine;

/// <summary>
/// A piece of behaviour on a scene object. Override the callbacks that you need. An exception in one of them ends only that callback:
/// it is logged with the object's path, and the game goes on.
/// </summary>
public abstract class Component
{
    [Flags]
    internal enum Calls { None, Update = 1, LateUpdate = 2, FixedUpdate = 4, Animate = 8 }

    static readonly Dictionary<Type, Calls> Overridden = [];

    /// <summary>The callbacks that the component's class overrides. The others are never called.</summary>
    internal readonly Calls Wanted;
    /// <summary>The callbacks for which the component stands on a list of the world.</summary>
    internal Calls Listed;
    internal bool IsStarted, IsRunning;
    bool _enabled = true;

    protected Component()
    {
        var type = GetType();
        if (!Overridden.TryGetValue(type, out Wanted))
            Overridden[type] = Wanted =
                Overrides(type, nameof(OnUpdate), Calls.Update)
                | Overrides(type, nameof(OnLateUpdate), Calls.LateUpdate)
                | Overrides(type, nameof(OnFixedUpdate), Calls.FixedUpdate)
                | Overrides(type, nameof(OnAnimate), Calls.Animate);
    }

    static Calls Overrides(Type type, string name, Calls call) =>
        type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType == typeof(Component) ? Calls.None : call;

    /// <summary>Set before <see cref="OnCreate"/> runs.</summary>
    public SceneObject Object { get; internal set; } = null!;
    public bool IsDestroyed { get; internal set; }

    /// <summary>The component's own switch. It runs only while its object is active, too.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled != value)
            {
                _enabled = value;
                Object?.World.Refresh(this);
            }
        }
    }

    /// <summary>Runs inside AddComponent, also on an inactive object.</summary>
    protected internal virtual void OnCreate() { }
    protected internal virtual void OnEnable() { }
    /// <summary>Runs once, at the start of a step and before the component's first update.</summary>
    protected internal virtual void OnStart() { }
    /// <summary>Runs each step, but not while the time scale is 0.</summary>
    protected internal virtual void OnFixedUpdate() { }
    protected internal virtual void OnUpdate() { }
    /// <summary>Runs between all updates and all late updates, for components that pose objects: late updates see the finished poses.</summary>
    protected internal virtual void OnAnimate() { }
    /// <summary>Runs after all updates and tweens of a step.</summary>
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnDisable() { }
    protected internal virtual void OnDestroy() { }
    /// <summary>The game was paused (true) or goes on (false). Only a minimised window, or a computer that slept, pauses it.</summary>
    protected internal virtual void OnPause(bool paused) { }

    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();

    // ---- later ----

    /// <summary>Runs the routine up to its first wait at once, and on from there step by step while the object is active.</summary>
    public Routine StartRoutine(IEnumerator steps) => Object.World.Routines.Start(this, steps);
    public void StopRoutines() => Object.World.Routines.StopAll(this);

    /// <summary>
    /// Calls the method after so many seconds of game time, even if the object is inactive by then. Destroying the object cancels it.
    /// </summary>
    public void Invoke(Action method, float seconds) => Object.World.DelayedCalls.Add(this, method, seconds);
    public void CancelInvoke(Action method) => Object.World.DelayedCalls.Cancel(this, method);
    public void CancelInvoke() => Object.World.DelayedCalls.Cancel(this, null);
    public bool IsInvoking(Action method) => Object.World.DelayedCalls.Has(this, method);

    public override string ToString() => $"{GetType().Name} of {Object?.Path ?? "nothing"}";
}
