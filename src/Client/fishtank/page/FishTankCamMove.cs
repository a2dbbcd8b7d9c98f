using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The camera in front of the tank. In enjoy mode, when the page is hidden, the player drags it sideways along the glass.</summary>
public sealed class FishTankCamMove : Component
{
    public const float Distance = 9;                     // from the camera to the middle of the tank
    const float Scenery = 6;                             // how far to each side of the tank's middle the player can look
    const float DragStep = 1.7f;                         // how far the camera moves for a drag over 100 units of the screen

    public Camera Camera { get; private set; } = null!;
    // The place to which the chosen fish comes, so that the player sees it from near.
    public SceneObject Stand { get; private set; } = null!;
    public bool IsEnjoyMode { get; set; }
    float _goal;

    /// <summary>Half the width that the camera sees in the middle of the tank.</summary>
    public float HalfWidth => MathF.Tan(Camera.FieldOfView * MathF.PI / 360) * Distance * Camera.Aspect;

    protected override void OnCreate()
    {
        Camera = Object.AddComponent<Camera>();
        Camera.FieldOfView = 44;
        Stand = new SceneObject("Stand", Object) { LocalPosition = new(0, 0.4f, 4), LocalScale = new(1.05f) };
    }

    protected override void OnUpdate()
    {
        if (IsEnjoyMode && InputHelper.GetPress()) _goal -= InputHelper.GetAxis().X / Stage.Current.Scale * DragStep;
        float most = MathF.Max(0, Scenery - HalfWidth);
        _goal = Math.Clamp(_goal, -most, most);
        var place = Object.LocalPosition;
        Object.LocalPosition = place with { X = place.X + (_goal - place.X) * 0.12f };
    }
}
