using System.Numerics;

namespace Brinecast.Engine;

/// <summary>
/// Something that can be held down: a key, the mouse button or a finger. When a press and a release come between two steps, each gets a
/// step of its own, so that a quick click is never lost. Each counts at the place where it happened, wherever the finger is by then.
/// </summary>
public sealed class Key
{
    readonly Queue<(bool Down, Vector2 Place)> _changes = [];
    Vector2 _next;
    bool _last;

    public bool Began { get; private set; }
    public bool Held { get; private set; }
    public bool Ended { get; private set; }
    internal Vector2 Place { get; private set; }

    internal void MoveTo(Vector2 place) => _next = place;

    public void Set(bool down)
    {
        if (down == _last) return;
        _last = down;
        _changes.Enqueue((down, _next));
    }

    public void Press() => Set(true);
    public void Release() => Set(false);

    internal void Step()
    {
        bool changed = _changes.TryDequeue(out var change);
        if (changed) Held = change.Down;
        Place = changed ? change.Place : _next;
        (Began, Ended) = (changed && Held, changed && !Held);
    }
}
