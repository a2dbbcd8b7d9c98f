namespace Brinecast.Engine;

/// <summary>Calls that wait for game time. Unlike routines they go on while their object is inactive.</summary>
sealed class DelayedCalls(World world)
{
    readonly record struct Call(Component Owner, Action Method, double Due);

    readonly List<Call> _calls = [];
    readonly List<Call> _due = [];

    public void Add(Component owner, Action method, float seconds) => _calls.Add(new(owner, method, world.GameTime + seconds));

    public void Cancel(Component owner, Action? method)
    {
        for (int i = _calls.Count - 1; i >= 0; i--)
            if (_calls[i].Owner == owner && (method == null || _calls[i].Method == method)) _calls.RemoveAt(i);
    }

    public bool Has(Component owner, Action method)
    {
        foreach (var call in _calls)
            if (call.Owner == owner && call.Method == method) return true;
        return false;
    }

    public void Step()
    {
        // Time is a sum of steps: without the margin, rounding would sometimes cost one more step.
        foreach (var call in _calls)
            if (call.Due <= world.GameTime + 1e-6) _due.Add(call);
        if (_due.Count == 0) return;
        _due.Sort(static (a, b) => a.Due.CompareTo(b.Due));
        foreach (var call in _due)
            if (_calls.Remove(call))                                 // false when an earlier call has cancelled this one
                world.Try(call, static c => c.Owner + "'s delayed call", static c => c.Method());
        _due.Clear();
    }
}
