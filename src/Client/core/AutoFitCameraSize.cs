using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Scales its object, one unit wide and high, so that it just fills a camera's picture where it stands, whatever shape the window has.</summary>
public sealed class AutoFitCameraSize : Component
{
    public Camera? Target { get; set; }

    /// <summary>The backdrop of a place, if it has one, fills what the place itself leaves open.</summary>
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
