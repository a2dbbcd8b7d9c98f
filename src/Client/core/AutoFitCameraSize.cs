using Brinecast.Engine;

namespace Brinecast.Client;

// Scales its object so that one unit of it fills the camera's picture at any distance.
public sealed class AutoFitCameraSize : Component
{
    public Camera? _target;

    protected override void OnStart() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        if (!_target.IsAlive()) return;
        float height = 2 * (_target.Object.Position - Object.Position).Length() * MathF.Tan(_target.FieldOfView * MathF.PI / 360);
        Object.LocalScale = new(height * _target.Aspect, height, 1);
    }
}
