using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>Shows a model, or whatever its camera sees, on a clear ground between the widgets below and above.</summary>
public class Viewport : Widget
{
    const float Fineness = 1.5f;                                     // smooths the edges

    static int _studios;
    RenderTexture2D _picture;
    SceneObject? _studio;

    /// <summary>It should be disabled, or it draws into the scene as well.</summary>
    public Camera? Camera { get; set; }

    /// <summary>
    /// Takes the model to a place of its own and looks at it from so many degrees to the right and up, so that a ball of the radius fills the
    /// height. The model lives as long as this widget unless it is taken back.
    /// </summary>
    public void Show(SceneObject model, float radius = 1, float right = 0, float up = 9)
    {
        const float distance = 9;
        if (!_studio.IsAlive())
        {
            _studio = new SceneObject("Studio") { LocalPosition = new(0, 2000, 50 * _studios++) };         // out of sight of the scene and of other studios
            Object.World.Scenes.KeepOnLoad(_studio);
            Camera = new SceneObject("Camera", _studio).AddComponent<Camera>();
            (Camera.Enabled, Camera.Far) = (false, 2 * distance);
        }
        model.SetParent(_studio);
        model.LocalPosition = Vector3.Zero;
        var turn = Pose.FromAngles(up, -right, 0);
        Camera!.Object.LocalPosition = Vector3.Transform(new(0, 0, -distance), turn);
        Camera.Object.LocalRotation = turn;
        Camera.FieldOfView = 2 * MathF.Atan(radius / distance) * 180 / MathF.PI;
    }

    protected internal override void OnDestroy() => _studio?.Destroy();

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
