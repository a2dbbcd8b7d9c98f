using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>A square texture that the graphics card draws anew in each frame. Beyond its edges it repeats.</summary>
public sealed class DrawnTexture(int side) : CardCopy
{
    RenderTexture2D _picture;

    /// <summary>Its id is 0 until it is first drawn.</summary>
    internal Texture2D Handle => _picture.Texture;

    internal void Draw(Texture from, Shading look)
    {
        Use();
        if (_picture.Id == 0)
        {
            _picture = Raylib.LoadRenderTexture(side, side);
            Raylib.SetTextureFilter(_picture.Texture, TextureFilter.Bilinear);
            Raylib.SetTextureWrap(_picture.Texture, TextureWrap.Repeat);
        }
        Raylib.BeginTextureMode(_picture);
        Raylib.BeginShaderMode(look.Handle);
        var whole = from.Handle;
        Raylib.DrawTexturePro(whole, new Rectangle(0, 0, whole.Width, whole.Height), new Rectangle(0, 0, side, side), default, 0, Color.White);
        Raylib.EndShaderMode();
        Raylib.EndTextureMode();
    }

    private protected override long Size => side * side * 8;         // four bytes a pixel for the colour, and four for the depth

    private protected override void Free()
    {
        if (_picture.Id != 0) Raylib.UnloadRenderTexture(_picture);
        _picture = default;
    }
}
