/*
 * Keeps idle services in one stack per type, so that Spawn hands out the last one returned before
 * making a new one.
 */
namespace Brinecast.Contract;

public static class ProtocolServicePool
{
    static readonly Dictionary<Type, Stack<ProtocolServiceBase>> _pools = [];

    /// <summary>
    /// A reused service still has its old Context values, so set every request field after this.
    /// </summary>
    public static T Spawn<T>() where T : ProtocolServiceBase, new() =>
        _pools.TryGetValue(typeof(T), out var idle) && idle.TryPop(out var service) ? (T)service : new T();

    /// <summary>
    /// Files the service under its runtime type, the same key that Spawn looks up. The caller must
    /// not use it afterwards, as the next Spawn may hand it to someone else.
    /// </summary>
    public static void Despawn(ProtocolServiceBase service)
    {
        if (!_pools.TryGetValue(service.GetType(), out var idle)) _pools[service.GetType()] = idle = new();
        idle.Push(service);
    }

    public static void Clear() => _pools.Clear();
}

public static class ProtocolServiceExtension
{
    // Lets callers write BitingFishService.Spawn().
    extension<T>(T) where T : ProtocolServiceBase, new()
    {
        public static T Spawn() => ProtocolServicePool.Spawn<T>();
    }
}
