using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

/// <summary>
/// Carries messages between screens that don't know each other. A listener gets the messages of exactly the type that it registered for, before Send
/// returns.
/// </summary>
public sealed class GameMessenger : CV_Singleton<GameMessenger>
{
    readonly Dictionary<Type, object> _subjects = [];
    readonly Dictionary<object, List<IDisposable>> _recipients = new(ReferenceEqualityComparer.Instance);

    Subject<T> SubjectOf<T>()
    {
        if (!_subjects.TryGetValue(typeof(T), out object? subject)) _subjects[typeof(T)] = subject = new Subject<T>();
        return (Subject<T>)subject;
    }

    public void Send<T>(T message) => SubjectOf<T>().OnNext(message);

    /// <summary>Listens until the recipient is unregistered or destroyed.</summary>
    public void Register<T>(object recipient, Action<T> handler)
    {
        if (!_recipients.TryGetValue(recipient, out var list)) _recipients[recipient] = list = [];
        list.Add(SubjectOf<T>().Subscribe(message =>
        {
            if (recipient is Component { IsDestroyed: true }) Unregister(recipient);
            else handler(message);
        }));
    }

    public void Unregister(object recipient)
    {
        if (!_recipients.Remove(recipient, out var list)) return;
        foreach (var subscription in list) subscription.Dispose();
    }
}
