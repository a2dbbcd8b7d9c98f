using System.Collections;

namespace Brinecast.Engine;

/// <summary>Something that a routine can wait for, by yielding it. It is asked at once, and then in each step, whether to wait on.</summary>
public abstract class Waiting
{
    public abstract bool KeepWaiting { get; }
}

/// <summary>
/// What a routine can yield: null to go on in the next step, one of these waits, a Task, another routine, or an IEnumerator, whose
/// steps then come first.
/// </summary>
public static class Wait
{
    public static Waiting Seconds(float seconds) => new UntilGameTime(Time.Now + seconds);
    public static Waiting RealSeconds(float seconds) => new UntilRealTime(Time.RealNow + seconds);
    /// <summary>Slow motion doesn't make this wait longer, but it doesn't end while the game is held at time scale 0.</summary>
    public static Waiting UnslowedSeconds(float seconds) => new UntilUnslowedTime(Time.UnslowedNow + seconds);
    public static Waiting Until(Func<bool> condition) => new UntilCondition(condition);

    // Time is a sum of steps: without the margin, rounding would sometimes cost one more step.
    const double Margin = 1e-6;
    sealed class UntilGameTime(double end) : Waiting { public override bool KeepWaiting => Time.Now < end - Margin; }
    sealed class UntilRealTime(double end) : Waiting { public override bool KeepWaiting => Time.RealNow < end - Margin; }
    sealed class UntilUnslowedTime(double end) : Waiting { public override bool KeepWaiting => Time.UnslowedNow < end - Margin; }
    sealed class UntilCondition(Func<bool> condition) : Waiting { public override bool KeepWaiting => !condition(); }
}

/// <summary>A method that goes on over many steps. It ends when its object is deactivated or destroyed.</summary>
public sealed class Routine : Waiting
{
    readonly Stack<IEnumerator> _steps = [];                         // the innermost on top
    object? _waiting;                                                // what was yielded last, until that is over
    int _restedAt;                                                   // the step in which it began to wait for the next one
    Routine? _waiter;                                                // the routine that waits for this one
    bool _isRunning;

    internal Component Owner { get; }
    public bool IsDone { get; private set; }
    public override bool KeepWaiting => !IsDone;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        _steps.Push(steps);
    }

    public void Stop()
    {
        if (IsDone) return;
        IsDone = true;
        if (!_isRunning) End();                                      // a routine that stops itself finishes its step first
    }

    void End()
    {
        while (_steps.TryPop(out var steps))
            try { (steps as IDisposable)?.Dispose(); }               // runs the finally blocks
            catch (Exception e) { Log.Error($"A routine of {Owner} failed at its end", e); }
    }

    /// <summary>Runs the routine until it really has to wait for something.</summary>
    internal void Advance()
    {
        while (!IsDone)
        {
            // Null while the routine waits, false when the innermost steps have come to their end.
            bool? more = null;
            _isRunning = true;
            try { more = IsHeld() || IsDone ? null : _steps.Peek().MoveNext(); }
            catch (Exception e)
            {
                Log.Error($"A routine of {Owner} failed", e);
                IsDone = true;
            }
            _isRunning = false;
            if (IsDone)
            {
                End();
                return;
            }
            if (more == null) return;
            if (more == false)
            {
                (_steps.Pop() as IDisposable)?.Dispose();
                if (_steps.Count > 0) continue;
                IsDone = true;
                _waiter?.Advance();                                  // the waiting routine goes on in the same step
                return;
            }
            switch (_steps.Peek().Current)
            {
                case null:
                    _waiting = NextStep;
                    _restedAt = Time.Frame;
                    return;
                case IEnumerator nested:
                    _steps.Push(nested);
                    break;
                case Routine other:
                    _waiting = other;
                    other._waiter = this;
                    break;
                case var wait:
                    _waiting = wait;
                    break;
            }
        }
    }

    static readonly object NextStep = new();

    bool IsHeld()
    {
        bool held = _waiting switch
        {
            null => false,
            Waiting w => w.KeepWaiting,
            Task t => !t.IsCompleted,
            var other when other == NextStep => _restedAt == Time.Frame,
            var other => throw new InvalidOperationException($"A routine of {Owner} can't wait for {other}")
        };
        if (!held) _waiting = null;
        return held;
    }
}

/// <summary>All routines of a world.</summary>
sealed class RoutineList
{
    readonly List<Routine> _routines = [];

    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.Object.IsActive || owner.IsDestroyed)
        {
            Log.Warning($"{owner} is inactive and can't run a routine");
            routine.Stop();
            return routine;
        }
        _routines.Add(routine);                                      // before its first step, which may deactivate its object
        routine.Advance();
        return routine;
    }

    public void Step()
    {
        int count = _routines.Count;                                 // routines that start now run their first part at once
        for (int i = 0; i < count; i++) _routines[i].Advance();
        _routines.RemoveAll(static r => r.IsDone);
    }

    /// <summary>Stops the owner's routines. They stay on the list until the next step, as this may be called while Step walks it.</summary>
    public void StopAll(Component owner)
    {
        for (int i = 0; i < _routines.Count; i++)
            if (_routines[i].Owner == owner) _routines[i].Stop();
    }
}
