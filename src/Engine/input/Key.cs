namespace Brinecast.Engine;

/// <summary>
/// Something that can be held down. A press and a release that come between two steps are told one after the other, a step each,
/// so that a quick click is never lost.
/// </summary>
public sealed class Key
{
    readonly Queue<bool> _changes = [];
    bool _last;

    public bool Began { get; private set; }
    public bool Held { get; private set; }
    public bool Ended { get; private set; }

    public void Set(bool down)
    {
        if (down == _last) return;
        _last = down;
        _changes.Enqueue(down);
    }

    public void Press() => Set(true);
    public void Release() => Set(false);

    internal void Step()
    {
        bool changed = _changes.TryDequeue(out bool down);
        if (changed) Held = down;
        (Began, Ended) = (changed && Held, changed && !Held);
    }
}
