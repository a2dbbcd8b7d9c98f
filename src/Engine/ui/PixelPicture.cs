/*
 * Uploads the pixels to a texture only in the first draw after they were exchanged, and frees that
 * texture at the next exchange or when the widget is disabled.
 */
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>Fills its box with a picture that has no name, such as one from the net.</summary>
public class PixelPicture : Widget
{
    Texture2D _texture;
    Pixels? _loaded;

    public Pixels? Pixels { get; set; }

    protected override unsafe void DrawSelf(Canvas canvas)
    {
        if (Pixels != _loaded)
        {
            Unload();
            _loaded = Pixels;
            if (Pixels == null) return;
            Canvas.Pause();
            fixed (byte* data = Pixels.Data)
                _texture = Raylib.LoadTextureFromImage(Engine.Pixels.ImageAt(data, Pixels.Width, Pixels.Height));
            Raylib.SetTextureFilter(_texture, TextureFilter.Bilinear);
            Canvas.Resume();
        }
        if (_loaded != null) canvas.Texture(_texture, Box, upright: true);
    }

    void Unload()
    {
        // Without a window there is no graphics context left in which to free the texture.
        if (_texture.Id != 0 && Raylib.IsWindowReady()) Raylib.UnloadTexture(_texture);
        _texture = default;
        // Forgetting the pixels makes the next draw after a disable upload them again.
        _loaded = null;
    }

    protected internal override void OnDisable() => Unload();
}
