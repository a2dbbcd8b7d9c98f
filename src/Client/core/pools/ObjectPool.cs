namespace Brinecast.Client;

/// <summary>Keeps plain objects for reuse. For scene objects there is SpawnPool.</summary>
public class ObjectPool<T>(Action<T>? actionOnGet = null, Action<T>? actionOnRelease = null) where T : class, new()
{
    readonly Stack<T> _idle = [];

    public int countAll { get; private set; }

    public T Get()
    {
        if (!_idle.TryPop(out var element))
        {
            element = new T();
            countAll++;
        }
        actionOnGet?.Invoke(element);
        return element;
    }

    public void Release(T element)
    {
        foreach (var idle in _idle)
            if (ReferenceEquals(idle, element))
            {
                GameLog.Error("Internal error. Trying to destroy object that is already released to pool.");
                return;
            }
        actionOnRelease?.Invoke(element);

        // An object that was made elsewhere is only kept in place of a missing one, or the pool would grow for ever.
        if (_idle.Count < countAll) _idle.Push(element);
    }
}
