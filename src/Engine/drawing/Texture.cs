using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>A picture to lay on shapes. It is plain data until it is first drawn.</summary>
public sealed class Texture(Color[] pixels, int width, int height, bool repeat = false)
{
    Texture2D _texture;

    public Color[] Pixels { get; } = pixels;
    public int Width { get; } = width;
    public int Height { get; } = height;

    internal unsafe Texture2D Handle
    {
        get
        {
            if (_texture.Id != 0) return _texture;
            fixed (Color* data = Pixels)
                _texture = Raylib.LoadTextureFromImage(new Image { Data = data, Width = Width, Height = Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 });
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
