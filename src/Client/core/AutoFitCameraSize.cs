using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Scales its object so that one unit in it is as wide and as high as the camera's picture at the object's distance, whatever the window's shape.
/// </summary>
public sealed class AutoFitCameraSize : Component
{
    public Camera? Target { get; set; }

    /// <summary>Lets the "Backdrop" of a place, if it has one, always fill the camera's picture behind the place.</summary>
    public static void FitBackdrop(SceneObject place, Camera camera)
    {
        if (place.Find("Backdrop") is { } backdrop) backdrop.GetOrAddComponent<AutoFitCameraSize>().Target = camera;
    }

    protected override void OnStart() => Resize();
    protected override void OnLateUpdate() => Resize();

    void Resize()
    {
        if (!Target.IsAlive()) return;
        float height = 2 * Vector3.Distance(Target.Object.Position, Object.Position) * MathF.Tan(Target.FieldOfView * MathF.PI / 360);
        Object.LocalScale = new(height * Target.Aspect, height, 1);
    }
}
