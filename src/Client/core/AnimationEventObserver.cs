using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Calls handlers by the names of the events that the model's animations raise.</summary>
public sealed class AnimationEventObserver : Component
{
    readonly Dictionary<string, Action> _eventHandlerDic = [];
    Animator? _animator;

    /// <summary>A key keeps its first handler until it is unregistered; later ones are ignored.</summary>
    public void Register(string key, Action handler)
    {
        _eventHandlerDic.TryAdd(key, handler);
        Listen();
    }

    // The model may be loaded later than this component, and be replaced by another one.
    protected override void OnUpdate() => Listen();

    void Listen()
    {
        if (_animator.IsAlive()) return;
        _animator = Object.GetComponentInChildren<Animator>();
        if (_animator != null) _animator.Event += OnAnimationEvent;
    }

    public void Unregister(string key) => _eventHandlerDic.Remove(key);
    public void OnAnimationEvent(string key) => _eventHandlerDic.GetValueOrDefault(key)?.Invoke();
}
