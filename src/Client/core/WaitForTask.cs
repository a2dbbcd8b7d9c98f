using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The answer that a screen or a message box will give. A routine can wait for it. After Wait() it can be answered once more.</summary>
public class WaitForTask<T> : Waiting
{
    bool _keepWaiting;

    public override bool KeepWaiting => _keepWaiting;
    public T? ReturnValue { get; private set; }

    public WaitForTask(bool wait = true)
    {
        if (wait) Wait();
    }

    public void Wait()
    {
        ReturnValue = default;
        _keepWaiting = true;
    }

    public void SetReturnValue(T value) => ReturnValue = value;      // whoever waits goes on waiting until Finish
    public void Finish() => _keepWaiting = false;

    public void Finish(T value)
    {
        ReturnValue = value;
        _keepWaiting = false;
    }
}
