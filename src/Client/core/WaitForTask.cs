using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>What a screen or a message box will answer. A routine can wait for it, and it can be waited for again.</summary>
public class WaitForTask<T> : Waiting
{
    bool _keepWaiting;

    public override bool KeepWaiting => _keepWaiting;
    public T? ReturnValue { get; private set; }

    public WaitForTask(bool wait = true)
    {
        if (wait) Wait();
    }

    public void Wait() => (ReturnValue, _keepWaiting) = (default, true);
    public void SetReturnValue(T value) => ReturnValue = value;      // goes on waiting
    public void Finish() => _keepWaiting = false;
    public void Finish(T value) => (ReturnValue, _keepWaiting) = (value, false);
}
