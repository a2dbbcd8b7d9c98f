namespace Brinecast.Engine;

/// <summary>
/// Something of which the graphics card gets a copy when it is first drawn. Copies that nobody draws any more stay for the player's return, as many of
/// the latest as there is room for. The others are made again for whoever draws them then.
/// </summary>
public abstract class CardCopy
{
    const long Room = 32 << 20;                                      // bytes for what isn't drawn
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);
    static readonly List<CardCopy> Kept = [];
    static TimeSpan _now, _tidiedAt;
    static bool _isSceneNew;

    TimeSpan _usedAt;
    bool _isKept;

    internal void Use()
    {
        _usedAt = _now;
        if (_isKept) return;
        _isKept = true;
        Kept.Add(this);
    }

    private protected abstract long Size { get; }                    // bytes
    private protected abstract void Free();

    /// <summary>Call it when a new scene has been drawn: what only the old one drew needn't wait to be let go.</summary>
    public static void LeaveOldScene() => _isSceneNew = true;

    /// <summary>Once a frame. What the scene's things wear counts as drawn, though nobody may see them just now: textures take long to paint.</summary>
    internal static void Tidy(SceneView scene)
    {
        var lastFrame = _now;
        _now = RealClock.Now;
        if (!_isSceneNew && _now - _tidiedAt < Patience) return;
        _tidiedAt = _now;
        var drawnSince = _isSceneNew ? lastFrame : _now - Patience;
        _isSceneNew = false;
        foreach (var renderer in scene.Renderers) renderer.Texture?.Use();
        Kept.Sort(static (a, b) => b._usedAt.CompareTo(a._usedAt));
        long room = Room;
        int freed = Kept.RemoveAll(copy =>
        {
            if (copy._usedAt >= drawnSince || (room -= copy.Size) >= 0) return false;
            copy.Free();
            copy._isKept = false;
            return true;
        });
        if (freed > 0) Memory.Trim();
    }
}
