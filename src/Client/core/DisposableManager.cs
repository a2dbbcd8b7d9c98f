using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Keeps the subscriptions of an object, so that it can end all of them at once.</summary>
public static class DisposableManager
{
    sealed class Owners() : Dictionary<object, List<IDisposable>>(ReferenceEqualityComparer.Instance);

    static Owners Current => World.Current.Get<Owners>();

    public static void Add(object owner, IDisposable disposable)
    {
        if (!Current.TryGetValue(owner, out var list)) Current[owner] = list = [];
        list.Add(disposable);
    }

    public static void Dispose(object owner)
    {
        if (!Current.Remove(owner, out var list)) return;
        foreach (var disposable in list) disposable.Dispose();       // one of these may add a new subscription, which then gets a new list
    }
}
