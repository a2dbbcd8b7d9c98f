using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>Shows what its camera sees, among the other widgets. Around the things that it sees, the widgets below shine through.</summary>
public class Viewport : Widget
{
    RenderTexture2D _picture;

    /// <summary>Pixels that it draws for each pixel of the window, across as well as down. More than 1 make the edges smooth.</summary>
    public float Fineness { get; set; } = 1.5f;

    /// <summary>The camera should be disabled, or it draws into the scene as well.</summary>
    public Camera? Camera { get; set; }

    protected override void DrawSelf(Canvas canvas)
    {
        if (!Camera.IsAlive()) return;
        var size = Extent * Stage.Current.Scale * Fineness;
        var (width, height) = ((int)size.X, (int)size.Y);
        if (width < 1 || height < 1) return;
        if (_picture.Texture.Width != width || _picture.Texture.Height != height)
        {
            Unload();
            _picture = Raylib.LoadRenderTexture(width, height);
            Raylib.SetTextureFilter(_picture.Texture, TextureFilter.Bilinear);
        }
        Camera.Aspect = Extent.X / Extent.Y;
        Canvas.Pause();
        Raylib.BeginTextureMode(_picture);
        Raylib.ClearBackground(Color.Blank);
        SceneView.Current.Draw(Camera, width, height);
        Raylib.EndTextureMode();
        Canvas.Resume();
        canvas.Texture(_picture.Texture, Box);
    }

    void Unload()
    {
        if (_picture.Id != 0 && Raylib.IsWindowReady()) Raylib.UnloadRenderTexture(_picture);
        _picture = default;
    }

    protected internal override void OnDisable() => Unload();
}
