using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// A picture to lay on shapes. It is painted as soon as an active object wears it, or else when it is first drawn. The painter may run on any
/// thread.
/// </summary>
public sealed class Texture(int width, int height, Func<Color[]> paint, bool repeat = false) : CardCopy
{
    Texture2D _texture;
    Task<Color[]>? _painting;

    /// <summary>Begins to paint on another thread, so that the first drawing needn't wait for it. False while it is still being painted.</summary>
    internal bool Begin()
    {
        if (_texture.Id != 0 || !Raylib.IsWindowReady()) return true;
        _painting ??= Painting.Begin(paint);
        Use();
        return _painting.IsCompleted;
    }

    internal unsafe Texture2D Handle
    {
        get
        {
            Use();
            if (_texture.Id != 0) return _texture;
            fixed (Color* data = _painting?.GetAwaiter().GetResult() ?? paint())
                _texture = Raylib.LoadTextureFromImage(Pixels.ImageAt(data, width, height));
            _painting = null;
            Raylib.GenTextureMipmaps(ref _texture);
            Raylib.SetTextureFilter(_texture, TextureFilter.Bilinear);
            Raylib.SetTextureWrap(_texture, repeat ? TextureWrap.Repeat : TextureWrap.Clamp);
            return _texture;
        }
    }

    private protected override long Size => width * height * 4 * 4 / 3;          // a third more, for the smaller copies that serve in the distance

    private protected override void Free()
    {
        if (_texture.Id != 0) Raylib.UnloadTexture(_texture);
        _texture = default;
        _painting = null;
    }
}
