using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>A picture to lay on shapes, painted when it is first drawn.</summary>
public sealed class Texture(int width, int height, Func<Color[]> paint, bool repeat = false)
{
    Texture2D _texture;

    internal unsafe Texture2D Handle
    {
        get
        {
            if (_texture.Id != 0) return _texture;
            fixed (Color* data = paint())
                _texture = Raylib.LoadTextureFromImage(new Image { Data = data, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 });
            Raylib.GenTextureMipmaps(ref _texture);
            Raylib.SetTextureFilter(_texture, TextureFilter.Bilinear);
            Raylib.SetTextureWrap(_texture, repeat ? TextureWrap.Repeat : TextureWrap.Clamp);
            return _texture;
        }
    }

    public void Unload()
    {
        if (_texture.Id != 0) Raylib.UnloadTexture(_texture);
        _texture = default;
    }
}
