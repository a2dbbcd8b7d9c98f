using System.Numerics;

namespace Brinecast.Engine;

/// <summary>
/// Something that can be held down: a key, the mouse button or a finger. When a press and a release come between two steps, each gets a
/// step of its own, so that a quick click is never lost. Each counts at the place where it happened, wherever the finger is by then.
/// </summary>
public sealed class Key
{
    readonly Queue<(bool Down, Vector2 Place)> _changes = [];
    // The place and the state after all changes, also after those that still wait in the queue for their step.
    Vector2 _latestPlace;
    bool _isDown;

    public bool Began { get; private set; }
    public bool Held { get; private set; }
    public bool Ended { get; private set; }
    internal Vector2 Place { get; private set; }

    internal void MoveTo(Vector2 place) => _latestPlace = place;

    public void Set(bool down)
    {
        if (down == _isDown) return;
        _isDown = down;
        _changes.Enqueue((down, _latestPlace));
    }

    public void Press() => Set(true);
    public void Release() => Set(false);

    internal void Step()
    {
        bool changed = _changes.TryDequeue(out var change);
        if (changed) Held = change.Down;
        Place = changed ? change.Place : _latestPlace;
        (Began, Ended) = (changed && Held, changed && !Held);
    }
}
