namespace Brinecast.Engine;

/// <summary>
/// The one clock of the game and of the server inside it. It only moves when the host moves it, so that changes of the machine's clock
/// don't reach the game and a test can let hours pass in a moment. Timers fire while it moves, on the game's thread.
/// </summary>
public sealed class GameClock(DateTimeOffset start, TimeZoneInfo? zone = null) : TimeProvider
{
    readonly List<Timer> _timers = [];
    long _ticks = start.UtcTicks;                                    // read by the server's threads, too

    public override TimeZoneInfo LocalTimeZone => zone ?? base.LocalTimeZone;
    public override DateTimeOffset GetUtcNow() => new(Volatile.Read(ref _ticks), TimeSpan.Zero);
    public override long GetTimestamp() => Volatile.Read(ref _ticks);
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public void Advance(TimeSpan by)
    {
        long end = _ticks + by.Ticks;
        while (NextDue(end) is { } timer)
        {
            Volatile.Write(ref _ticks, Math.Max(_ticks, timer.Due));
            timer.Fire();
        }
        Volatile.Write(ref _ticks, end);
    }

    Timer? NextDue(long end)
    {
        lock (_timers)
        {
            Timer? next = null;
            foreach (var timer in _timers)
                if (timer.Due <= end && (next == null || timer.Due < next.Due)) next = timer;
            return next;
        }
    }

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(this, callback, state);
        timer.Change(dueTime, period);
        return timer;
    }

    sealed class Timer(GameClock clock, TimerCallback callback, object? state) : ITimer
    {
        public long Due;
        long _period;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (clock._timers)
            {
                clock._timers.Remove(this);
                _period = period > TimeSpan.Zero ? period.Ticks : 0;
                if (dueTime < TimeSpan.Zero) return true;
                Due = clock.GetTimestamp() + dueTime.Ticks;
                clock._timers.Add(this);
            }
            return true;
        }

        public void Fire()
        {
            lock (clock._timers)
                if (_period > 0) Due += _period;
                else clock._timers.Remove(this);
            try { callback(state); }
            catch (Exception e) { Log.Error("A timer failed", e); }
        }

        public void Dispose() { lock (clock._timers) clock._timers.Remove(this); }
        public ValueTask DisposeAsync() { Dispose(); return default; }
    }
}
