using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>One day of a roll call, which is grey once it is over. A touch changes between the two.</summary>
public sealed class AttendanceItem_Sample : View
{
    readonly Panel attendanceBg;
    readonly Picture attendanceIcon;
    readonly Label attendanceName;

    int _state;

    public void Init(int state, string name, string icon)
    {
        _state = state;
        attendanceName.Text = name;
        attendanceIcon.Source = icon;
        if (state is 0 or 1) attendanceBg.Tint = attendanceIcon.Tint = attendanceName.Colour = state == 1 ? "#8a8a8a" : "white";
    }

    void OnTap() => Init(1 - _state, attendanceName.Text, attendanceIcon.Source);

    public override void ShowSample() => Init(0, "7", "chest");
}
