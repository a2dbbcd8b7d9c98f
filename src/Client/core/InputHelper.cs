using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The finger on the screen, in pixels, with y counted from the bottom.</summary>
public static class InputHelper
{
    static readonly Vector2 FlipY = new(1, -1);

    static Input Input => Input.Current;
    static bool IsTouched => Input.Finger.Held || Input.Finger.Ended;

    public static bool GetDown() => Input.Finger.Began;
    public static bool GetUp() => Input.Finger.Ended;
    public static bool GetPress() => IsTouched;
    public static Vector2 GetPosition() => IsTouched ? new(Input.Position.X, Screen.Current.Height - Input.Position.Y) : default;

    /// <summary>The finger's movement since the last step, in hundreds of pixels. It is zero in the step in which the finger is set down.</summary>
    public static Vector2 GetAxis() => IsTouched && !GetDown() ? Input.Movement * FlipY * 0.01f : default;
}
