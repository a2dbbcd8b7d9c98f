namespace Brinecast.Engine;

/// <summary>
/// Something of which the graphics card gets a copy when it is first drawn, such as a shape or a texture. Copies that aren't drawn any
/// more stay in case the player returns, the latest ones first, as long as there is room. The others are freed, and made anew when they
/// are drawn again.
/// </summary>
public abstract class CardCopy
{
    const long Room = 32 << 20;                                      // bytes for what isn't drawn
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);     // what was drawn within this time counts as being drawn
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

    /// <summary>Call this when a new scene has been drawn: what only the old one needed can then be freed without delay.</summary>
    public static void LeaveOldScene() => _isSceneNew = true;

    /// <summary>
    /// Frees the copies for which there is no room; to be called once a frame. Textures of things in the scene count as drawn even while no
    /// camera sees these things, as textures take long to paint.
    /// </summary>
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
