using Brinecast.Engine;

namespace Brinecast.Client;

// Looks into the tank. While the player only watches, a drag leads along the glass.
public sealed class FishTankCamMove : Component
{
    public const float Distance = 9;                     // from the camera to the middle of the tank
    const float Scenery = 6;                             // how far the tank reaches to each side
    const float ForHundred = 1.7f;                       // how far it goes when the finger goes 100 units of the screen

    public Camera Camera { get; private set; } = null!;
    // Where a chosen fish comes to be looked at.
    public SceneObject Stand { get; private set; } = null!;
    public bool IsEnjoyMode { get; set; }
    float _goal;

    // Of what is seen in the middle of the tank.
    public float HalfWidth => MathF.Tan(Camera.FieldOfView * MathF.PI / 360) * Distance * Camera.Aspect;

    protected override void OnCreate()
    {
        Camera = Object.AddComponent<Camera>();
        Camera.FieldOfView = 44;
        Stand = new SceneObject("Stand", Object) { LocalPosition = new(0, 0.4f, 4), LocalScale = new(1.05f) };
    }

    protected override void OnUpdate()
    {
        if (IsEnjoyMode && InputHelper.GetPress())
        {
            float most = MathF.Max(0, Scenery - HalfWidth);
            _goal = Math.Clamp(_goal - InputHelper.GetAxis().X / Stage.Current.Scale * ForHundred, -most, most);
        }
        var place = Object.LocalPosition;
        Object.LocalPosition = place with { X = place.X + (_goal - place.X) * 0.12f };
    }
}
