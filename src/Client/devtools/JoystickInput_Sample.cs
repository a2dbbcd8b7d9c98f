using Brinecast.Engine;

namespace Brinecast.Client;

// Shows what the game hears of a joystick and of taps.
public sealed class JoystickInput_Sample : View
{
    readonly Label _axes, _taps;
    int _count;

    protected override void OnUpdate()
    {
        var stick = CV_Input.Instance;
        _axes.Text = FormattableString.Invariant($"Up {stick.GetAxisUp():0.00}   Down {stick.GetAxisDown():0.00}\nRight {stick.GetAxisRight():0.00}   Left {stick.GetAxisLeft():0.00}");
    }

    void OnTap() => _taps.Text = $"{++_count}";
}
