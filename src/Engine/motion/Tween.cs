using System.Numerics;

namespace Brinecast.Engine;

/// <summary>
/// A change over time. It runs from its creation on and follows the time scale unless it is unscaled. It goes on while its target is
/// inactive, and ends silently when the target is destroyed. A routine can wait for it.
/// </summary>
public class Tween : Waiting
{
    /// <summary>Time is a sum of steps: without the margin, rounding would sometimes cost one more step.</summary>
    internal const double Margin = 1e-6;

    readonly Action? _noteStart;                                     // remembers the value from which the change starts
    readonly Action? _settle;                                        // takes back what was only for a moment, such as a shake
    readonly Action<float> _show;
    readonly Ease _ease;
    Action? _started, _updated, _done;
    double _delay, _position;
    int _passes = 1, _pass;
    bool _isNoted, _isStarted;

    internal int Born { get; } = Time.Frame;
    internal double Seconds { get; private protected set; }
    internal double Length => _delay + Seconds * _passes;            // practically without end when it loops for ever
    internal bool IsInSequence { get; set; }

    /// <summary>The scene object or component that it changes.</summary>
    public object? Target { get; private protected set; }
    public bool IsDone { get; private set; }
    public bool IsUnscaled { get; private set; }
    public override bool KeepWaiting => !IsDone && !IsOrphan;

    private protected Tween(object? target, double seconds, Ease ease, Action<float> show, Action? noteStart = null, Action? settle = null)
    {
        Target = target;
        Seconds = Math.Max(0, seconds);
        _ease = ease;
        _show = show;
        _noteStart = noteStart;
        _settle = settle;
        World.Current.Get<Tweens>().Add(this);
    }

    // ---- what can be changed ----

    public static Tween Move(SceneObject thing, Vector3 to, float seconds, Ease ease = Ease.OutQuad) =>
        Between(thing, () => thing.Position, v => thing.Position = v, to, Vector3.Lerp, seconds, ease);

    public static Tween MoveY(SceneObject thing, float to, float seconds, Ease ease = Ease.OutQuad) =>
        Between(thing, () => thing.Position.Y, v => thing.Position = thing.Position with { Y = v }, to, float.Lerp, seconds, ease);

    public static Tween LocalMove(SceneObject thing, Vector3 to, float seconds, Ease ease = Ease.OutQuad) =>
        Between(thing, () => thing.LocalPosition, v => thing.LocalPosition = v, to, Vector3.Lerp, seconds, ease);

    public static Tween LocalX(SceneObject thing, float to, float seconds, Ease ease = Ease.OutQuad) =>
        Between(thing, () => thing.LocalPosition.X, v => thing.LocalPosition = thing.LocalPosition with { X = v }, to, float.Lerp, seconds, ease);

    public static Tween LocalY(SceneObject thing, float to, float seconds, Ease ease = Ease.OutQuad) =>
        Between(thing, () => thing.LocalPosition.Y, v => thing.LocalPosition = thing.LocalPosition with { Y = v }, to, float.Lerp, seconds, ease);

    public static Tween LocalZ(SceneObject thing, float to, float seconds, Ease ease = Ease.OutQuad) =>
        Between(thing, () => thing.LocalPosition.Z, v => thing.LocalPosition = thing.LocalPosition with { Z = v }, to, float.Lerp, seconds, ease);

    /// <summary>Turns to these local angles, in degrees, the short way round.</summary>
    public static Tween Turn(SceneObject thing, Vector3 to, float seconds, Ease ease = Ease.OutQuad) =>
        Between(thing, () => thing.LocalRotation, v => thing.LocalRotation = v, Pose.FromAngles(to), Quaternion.Slerp, seconds, ease);

    /// <summary>Turns on by so many degrees, also by whole turns.</summary>
    public static Tween Spin(SceneObject thing, Vector3 by, float seconds, Ease ease = Ease.Linear) =>
        Between(thing, () => thing.LocalRotation, v => thing.LocalRotation = v, default,
            (from, _, t) => from * Pose.FromAngles(by * t), seconds, ease);

    public static Tween Scale(SceneObject thing, Vector3 to, float seconds, Ease ease = Ease.OutQuad) =>
        Between(thing, () => thing.LocalScale, v => thing.LocalScale = v, to, Vector3.Lerp, seconds, ease);

    public static Tween Scale(SceneObject thing, float to, float seconds, Ease ease = Ease.OutQuad) => Scale(thing, new Vector3(to), seconds, ease);

    public static Tween ScaleY(SceneObject thing, float to, float seconds, Ease ease = Ease.OutQuad) =>
        Between(thing, () => thing.LocalScale.Y, v => thing.LocalScale = thing.LocalScale with { Y = v }, to, float.Lerp, seconds, ease);

    /// <summary>Fades a widget with all that is in it.</summary>
    public static Tween Fade(Widget target, float to, float seconds, Ease ease = Ease.OutQuad) =>
        Between(target, () => target.Alpha, v => target.Alpha = v, to, float.Lerp, seconds, ease);

    public static Tween Value(object? target, float from, float to, float seconds, Action<float> set, Ease ease = Ease.OutQuad) =>
        new(target, seconds, ease, t => set(float.Lerp(from, to, t)));

    /// <summary>Moves in an arc, which rises above the straight way by the given height.</summary>
    public static Tween Jump(SceneObject thing, Vector3 to, float height, float seconds, Ease ease = Ease.Linear) =>
        Between(thing, () => thing.Position, v => thing.Position = v, to,
            (from, to, t) => Vector3.Lerp(from, to, t) + new Vector3(0, 4 * height * t * (1 - t), 0), seconds, ease);

    /// <summary>Jerks the local position about, ever more weakly. Vibrato is the number of jerks a second.</summary>
    public static Tween Shake(SceneObject thing, float strength, float seconds, int vibrato = 10)
    {
        var random = World.Current.Random;
        var jerks = new Vector3[Math.Max(2, (int)(vibrato * seconds)) + 1];      // the first and the last stay at rest
        float angle = random.NextSingle() * 360;
        for (int i = 1; i < jerks.Length - 1; i++)
        {
            angle += 180 + (random.NextSingle() * 2 - 1) * 90;         // back, but up to 90 degrees beside the way it came
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            jerks[i] = new Vector3(cos, sin, 0) * strength * (1 - (i - 1f) / (jerks.Length - 1));
        }
        return Offset(thing, seconds, t =>
        {
            float at = t * (jerks.Length - 1);
            int index = Math.Min((int)at, jerks.Length - 2);
            return Vector3.Lerp(jerks[index], jerks[index + 1], at - index);
        }, (o, by) => o.LocalPosition += by);
    }

    /// <summary>Swells the scale and lets it swing back to where it was.</summary>
    public static Tween Punch(SceneObject thing, Vector3 strength, float seconds, int swings = 3) =>
        Offset(thing, seconds, t => strength * MathF.Sin(t * swings * MathF.PI) * (1 - t), (o, by) => o.LocalScale += by);

    public static Sequence Sequence(object? target = null) => new(target);

    static Tween Between<T>(object target, Func<T> get, Action<T> set, T to, Func<T, T, float, T> mix, float seconds, Ease ease)
    {
        T from = to;
        return new(target, seconds, ease, t => set(mix(from, to, t)), () => from = get());
    }

    // Adds only what has changed since the last step. So several shakes may overlap, and something else may move the thing meanwhile:
    // it still comes to rest in its place.
    static Tween Offset(SceneObject thing, float seconds, Func<float, Vector3> at, Action<SceneObject, Vector3> add)
    {
        var last = Vector3.Zero;
        return new(thing, seconds, Ease.Linear, t => Put(t >= 1 ? Vector3.Zero : at(t)), settle: () => Put(Vector3.Zero));

        void Put(Vector3 offset)
        {
            add(thing, offset - last);
            last = offset;
        }
    }

    // ---- how it runs ----

    public Tween After(float seconds) { _delay = seconds; return this; }
    /// <summary>Starts over from the beginning each time; without a number, for ever.</summary>
    public Tween Loop(int times = int.MaxValue) { _passes = Math.Max(1, times); return this; }
    public Tween Unscaled() { IsUnscaled = true; return this; }
    public Tween OnStart(Action action) { _started += action; return this; }
    public Tween OnUpdate(Action action) { _updated += action; return this; }
    public Tween OnDone(Action action) { _done += action; return this; }

    /// <summary>
    /// Ends the change where it stands, without calling what <see cref="OnDone"/> was given. A thing that was shaken or punched comes to rest.
    /// </summary>
    public void Kill()
    {
        if (IsDone) return;
        IsDone = true;
        if (!IsOrphan) Settle();
    }

    public static void Kill(object target) => KillAll(t => t.Target == target);

    /// <summary>Ends the tweens of an object, its components and all its descendants.</summary>
    public static void KillBelow(SceneObject root) => KillAll(t => t.Owner?.IsWithin(root) == true);

    static void KillAll(Func<Tween, bool> isMeant) => World.Current.Get<Tweens>().KillAll(isMeant);

    SceneObject? Owner => Target as SceneObject ?? (Target as Component)?.Object;
    internal bool IsOrphan => Owner is { IsDestroyed: true } || Target is Component { IsDestroyed: true };

    internal void Advance(double by) => MoveTo(_position += by);

    /// <summary>
    /// Shows the change as it is so many seconds after the tween's creation, or after its place in a sequence. That time must not go back
    /// unless the tween was reset.
    /// </summary>
    internal void MoveTo(double position)
    {
        double time = position - _delay;
        if (IsDone || time < -Margin) return;
        if (IsOrphan)
        {
            Kill();
            return;
        }
        if (!_isNoted)
        {
            _isNoted = true;
            _noteStart?.Invoke();
        }
        if (!_isStarted)
        {
            _isStarted = true;
            Call(_started);
        }

        bool ends = time >= Seconds * _passes - Margin || Seconds == 0;
        int pass = ends ? _passes - 1 : (int)((time + Margin) / Seconds);
        // Passes that have ended since the last step are shown to their end.
        for (; _pass < pass && !IsDone && Seconds > 0; _pass++)
        {
            Show(Seconds);
            Rewind();
        }
        if (IsDone) return;
        Show(ends ? Seconds : Math.Max(0, time - pass * Seconds));
        if (!IsDone) Call(_updated);
        if (!ends || IsDone) return;
        IsDone = true;
        Call(_done);
    }

    private protected virtual void Show(double time) => _show(_ease.At(Seconds > 0 ? (float)(time / Seconds) : 1));

    private protected virtual void Rewind() { }

    private protected virtual void Settle() => _settle?.Invoke();

    /// <summary>Lets the tween run once more when its sequence starts over. It begins with the same values again.</summary>
    internal void Reset()
    {
        IsDone = false;
        _isStarted = false;
        _pass = 0;
        Rewind();
    }

    void Call(Action? action)
    {
        if (action == null) return;
        try { action(); }
        catch (Exception e) { Log.Error($"A callback of a tween of {Target ?? "nothing"} failed", e); }
    }
}

/// <summary>Tweens and calls one after another or at set times. A tween that is put in runs only as a part of the sequence from then on.</summary>
public sealed class Sequence : Tween
{
    readonly List<(double At, Tween Part)> _parts = [];

    internal Sequence(object? target) : base(target, 0, Ease.Linear, static _ => { }) { }

    public Sequence Append(Tween part) => Insert((float)Seconds, part);
    public Sequence Append(Action call) => Insert((float)Seconds, call);
    public Sequence Wait(float seconds) { Seconds += seconds; return this; }

    public Sequence Insert(float at, Tween part)
    {
        part.IsInSequence = true;
        Target ??= part.Target;                                      // so that the sequence ends with the thing that it moves
        int index = _parts.FindLastIndex(p => p.At <= at) + 1;
        _parts.Insert(index, (at, part));
        Seconds = Math.Max(Seconds, at + part.Length);
        return this;
    }

    public Sequence Insert(float at, Action call) => Insert(at, Value(null, 0, 0, 0, static _ => { }).OnDone(call));

    private protected override void Show(double time)
    {
        for (int i = 0; i < _parts.Count && !IsDone; i++)
            if (_parts[i].At <= time + Margin) _parts[i].Part.MoveTo(time - _parts[i].At);
    }

    private protected override void Rewind()
    {
        foreach (var (_, part) in _parts) part.Reset();
    }

    private protected override void Settle()
    {
        foreach (var (_, part) in _parts) part.Kill();
    }
}

/// <summary>All tweens of a world.</summary>
sealed class Tweens
{
    readonly List<Tween> _running = [];

    public Tweens() => World.Current.Stepped += Step;

    public void Add(Tween tween) => _running.Add(tween);

    public void KillAll(Func<Tween, bool> isMeant)
    {
        foreach (var tween in _running)
            if (!tween.IsInSequence && isMeant(tween)) tween.Kill();
    }

    void Step()
    {
        int count = _running.Count;                                  // tweens that callbacks start begin with the next step
        for (int i = 0; i < count; i++)
        {
            var tween = _running[i];
            if (tween.IsInSequence) continue;
            // In the step in which it was made, a tween only shows where it starts from.
            try { tween.Advance(tween.Born == Time.Frame ? 0 : tween.IsUnscaled ? Time.Step : Time.Delta); }
            catch (Exception e)
            {
                Log.Error($"A tween of {tween.Target ?? "nothing"} failed", e);
                tween.Kill();
            }
        }
        _running.RemoveAll(static t => t.IsDone || t.IsInSequence || t.IsOrphan);
    }
}
