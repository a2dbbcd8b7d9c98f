using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The joysticks on the screen. Without one, nothing is held and all axes rest.</summary>
public sealed class CV_Input : CV_Singleton_SceneUnit<CV_Input>
{
    Joystick[] _joysticks = [];

    // Searches the scenes again while no joystick was found, and when one of those that were found is gone.
    Joystick[] Joysticks
    {
        get
        {
            if (_joysticks.Length == 0 || !_joysticks.All(known => known.IsAlive()))
            {
                _joysticks =
                [
                    .. World.Current.Scenes.Loaded
                        .SelectMany(scene => scene.Roots)
                        .SelectMany(root => root.GetComponentsInChildren<Joystick>())
                ];
            }
            return _joysticks;
        }
    }

    public int GetJoyStickCount() => Joysticks.Length;
    public string GetJoyStickName(int index = 0) => At(index)?.Name ?? "";

    public bool isJoyStick(int index = 0) => At(index)?.IsHeld ?? false;
    public bool isJoyStick(string name) => Joysticks.Any(joystick => joystick.Name == name && joystick.IsHeld);

    public float GetAxisUp(int index = 0) => MathF.Max(0, Vertical(index));
    public float GetAxisDown(int index = 0) => MathF.Min(0, Vertical(index));
    public float GetAxisRight(int index = 0) => MathF.Max(0, Horizontal(index));
    public float GetAxisLeft(int index = 0) => MathF.Min(0, Horizontal(index));

    /// <summary>For an axis that is given by its name, up and right are the part above 0, and down and left the part below it.</summary>
    public float GetAxisUp(string axis) => MathF.Max(0, Axis(axis));
    public float GetAxisDown(string axis) => MathF.Min(0, Axis(axis));
    public float GetAxisRight(string axis) => MathF.Max(0, Axis(axis));
    public float GetAxisLeft(string axis) => MathF.Min(0, Axis(axis));

    Joystick? At(int index) => index >= 0 && index < Joysticks.Length ? _joysticks[index] : null;
    float Vertical(int index) => At(index)?.Axes.Y ?? 0;
    float Horizontal(int index) => At(index)?.Axes.X ?? 0;

    float Axis(string name)
    {
        foreach (var joystick in Joysticks)
            if (joystick.VerticalName == name) return joystick.Axes.Y;
            else if (joystick.HorizontalName == name) return joystick.Axes.X;
        return 0;
    }
}
