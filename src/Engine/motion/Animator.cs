namespace Brinecast.Engine;

/// <summary>What an actor does in one state, and which state follows. A clip that neither loops nor has a next state holds its last pose.</summary>
public sealed record Clip(string Name, float Seconds, bool Loop = false, string? Next = null)
{
    /// <summary>Poses the animator's object. Gets the seconds since the clip began.</summary>
    public Action<SceneObject, float>? Pose { get; init; }

    /// <summary>
    /// Named events at seconds from the clip's start, in the order of time. One at the very end comes before the next state begins.
    /// </summary>
    public IReadOnlyList<(float At, string Key)> Events { get; init; } = [];
}

/// <summary>The states that a kind of actor knows, 2D or 3D. It begins in the first one. All actors of the kind share this object.</summary>
public sealed class AnimatorStates
{
    readonly Dictionary<string, Clip> _clips = [];
    internal readonly Dictionary<string, (int Idle, Func<int, string?> StateOf)> Parameters = [];

    public Clip? First { get; private set; }
    public Clip? Find(string state) => _clips.GetValueOrDefault(state);

    public AnimatorStates(params IEnumerable<Clip> clips)
    {
        foreach (var clip in clips)
        {
            if (!(clip.Seconds > 0)) throw new ArgumentException($"the clip {clip.Name} has no length");
            _clips.Add(clip.Name, clip);
            First ??= clip;
        }
    }

    /// <summary>
    /// Lets <see cref="Animator.SetInteger"/> ask for states by number: a value starts the state that is named like its member of the
    /// enumeration. The idle value starts nothing.
    /// </summary>
    public AnimatorStates With<TValue>(string parameter, int idle) where TValue : struct, Enum
    {
        Parameters[parameter] = (idle, static value => Enum.GetName(typeof(TValue), value));
        return this;
    }
}

/// <summary>Plays the states of an actor.</summary>
public sealed class Animator : Component
{
    readonly Dictionary<string, int> _asked = [], _askedBefore = [];
    AnimatorStates? _states;
    Clip? _clip;
    double _time;
    int _nextEvent;
    int _played;                                                     // counts the states, to notice when a listener starts another one

    /// <summary>The name of the state that is playing, or "".</summary>
    public string State => _clip?.Name ?? "";

    /// <summary>Gets the name of each event of the clips.</summary>
    public event Action<string>? Event;
    /// <summary>Gets the state's name when a clip that doesn't loop comes to its end, before the next state begins.</summary>
    public event Action<string>? Ended;

    public AnimatorStates? States
    {
        get => _states;
        set
        {
            if (_states != value)
            {
                _states = value;
                Enter(value?.First);
            }
        }
    }

    /// <summary>Starts a state from its beginning. A name that the actor doesn't know changes nothing.</summary>
    public void Play(string state)
    {
        if (_states?.Find(state) is { } clip) Enter(clip);
    }

    /// <summary>
    /// Asks for a state by number, in this step only. When step after step asks for the same state, it starts once and then goes on
    /// into its next states. Of several values within a step the last one counts.
    /// </summary>
    public void SetInteger(string parameter, int value) => _asked[parameter] = value;

    void Enter(Clip? clip)
    {
        _clip = clip;
        _time = 0;
        _nextEvent = 0;
        _played++;
        if (IsRunning) clip?.Pose?.Invoke(Object, 0);
    }

    /// <summary>An actor that was hidden, or given back to a pool, begins in its first state when it returns.</summary>
    protected internal override void OnDisable()
    {
        _asked.Clear();
        _askedBefore.Clear();
        Enter(_states?.First);
    }

    protected internal override void OnAnimate()
    {
        if (_states == null) return;
        foreach (var (name, parameter) in _states.Parameters)
        {
            int asked = _asked.GetValueOrDefault(name, parameter.Idle);
            if (asked != parameter.Idle
                && asked != _askedBefore.GetValueOrDefault(name, parameter.Idle)
                && parameter.StateOf(asked) is { } state) Play(state);
            _askedBefore[name] = asked;
        }
        _asked.Clear();
        Advance(Time.Delta);
    }

    void Advance(double by)
    {
        while (_clip is { } clip)
        {
            double before = _time, end = _time + by;
            _time = Math.Min(end, clip.Seconds);
            int played = _played;
            while (_nextEvent < clip.Events.Count && clip.Events[_nextEvent].At <= _time + Tween.Margin)
            {
                Tell(Event, clip.Events[_nextEvent++].Key);
                if (played != _played) return;                       // a listener has started another state
            }
            if (end < clip.Seconds - Tween.Margin) break;

            if (clip.Loop)
            {
                _time = 0;
                _nextEvent = 0;
            }
            else if (before < clip.Seconds)
            {
                _time = clip.Seconds;
                Tell(Ended, clip.Name);
                if (played != _played) return;
                if (clip.Next != null && _states?.Find(clip.Next) is { } next) Enter(next);
            }
            if (!clip.Loop && played == _played) break;              // no state follows: the last pose is held
            by = Math.Max(0, end - clip.Seconds);
        }
        _clip?.Pose?.Invoke(Object, (float)_time);
    }

    void Tell(Action<string>? listeners, string what)
    {
        try { listeners?.Invoke(what); }
        catch (Exception e) { Log.Error($"A listener to '{what}' of {this} failed", e); }
    }
}
