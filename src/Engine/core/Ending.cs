namespace Brinecast.Engine;

/// <summary>Does something once when it is disposed.</summary>
public sealed class Ending(Action action) : IDisposable
{
    Action? _action = action;
    public void Dispose() => Interlocked.Exchange(ref _action, null)?.Invoke();
}
