/*
 * Each frame reads the four stick axes, turns the boat, moves it along its new heading and shows
 * the values. The camera hangs on a separate object whose constraint targets a helm on the boat.
 * Typing H logs the joystick check.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Steers a boat with the stick on the screen.</summary>
public sealed class JoystickInput_Sample : View
{
    const float Speed = 6, Rudder = 70, Reach = 26;      // units and degrees a second; how far out the boat may go

    readonly Label _axes;

    SceneObject? _boat, _eye;

    public override void ShowSample()
    {
        var world = DemoScene.Build(504);
        _boat = Model.Put("Object/Boat", world, turn: 20);
        _eye = new SceneObject("Eye", world);
        DemoScene.AddCamera(_eye, new(0, 3.8f, -6.5f), new(20, 0, 0));
        _eye.AddComponent<ConstraintTransform>().m_target = new SceneObject("Helm", _boat);
    }

    protected override void OnUpdate()
    {
        if (_boat == null) return;
        var stick = CV_Input.Instance;
        float up = stick.GetAxisUp(), down = stick.GetAxisDown(), right = stick.GetAxisRight(), left = stick.GetAxisLeft();
        // Down counts half: at -1 with up at 0, the boat goes astern at 3 units a second instead
        // of 6.
        float ahead = up + down * 0.5f, aside = right + left;
        _boat.LocalAngles += new System.Numerics.Vector3(0, aside * Rudder * Time.Delta, 0);
        var place = _boat.LocalPosition + _boat.Forward * (ahead * Speed * Time.Delta);
        // A step that would end 26 units or more from the parent's origin is dropped whole, but
        // the turn above still counts, so the boat can steer back.
        if (place.Length() < Reach) _boat.LocalPosition = place;
        _axes.Text = FormattableString.Invariant($"Up {up:0.00}   Down {down:0.00}\nRight {right:0.00}   Left {left:0.00}");
        if (Input.Current.Text.Contains('h', StringComparison.OrdinalIgnoreCase)) GameLog.Verbose($"JoyStick Check : {stick.isJoyStick()}");
        (string Name, float Value)[] ways = [("Up", up), ("Down", down), ("Right", right), ("Left", left)];
        // With no axis in use the default tuple has Value 0 and nothing is logged; otherwise only
        // the first in this order is.
        if (ways.FirstOrDefault(way => way.Value != 0) is { Value: not 0 } first)
            GameLog.Verbose(FormattableString.Invariant($"{first.Name} : {first.Value}"));
    }
}
