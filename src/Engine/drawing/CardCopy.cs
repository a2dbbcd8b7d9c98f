namespace Brinecast.Engine;

/// <summary>
/// Something of which the graphics card gets a copy when it is first drawn. The copy goes when it wasn't drawn for some seconds, and is made again for
/// whoever draws it then.
/// </summary>
public abstract class CardCopy
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);
    static readonly List<CardCopy> Kept = [];
    static TimeSpan _now, _tidiedAt;

    TimeSpan _usedAt;
    bool _isKept;

    internal void Use()
    {
        _usedAt = _now;
        if (_isKept) return;
        _isKept = true;
        Kept.Add(this);
    }

    private protected abstract void Free();

    /// <summary>Once a frame. What the scene's things wear stays, though nobody may see them just now: textures take long to paint.</summary>
    internal static void Tidy(SceneView scene)
    {
        _now = RealClock.Now;
        if (_now - _tidiedAt < Patience) return;
        _tidiedAt = _now;
        foreach (var renderer in scene.Renderers) renderer.Texture?.Use();
        Kept.RemoveAll(static copy =>
        {
            if (_now - copy._usedAt < Patience) return false;
            copy.Free();
            return !(copy._isKept = false);
        });
    }
}
