using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

public sealed class AttendanceTests : LobbyTest
{
    [Fact]
    public void The_roll_call_can_be_started_again_on_its_first_day_and_each_page_is_asked_for_anew()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Attendance);
        var popup = WaitFor<AttendanceViewController>(ePopupUi.Popup_Attendance);
        Button? Shown(string click) => popup.Object.GetComponentsInChildren<Button>(includeInactive: false).Find(button => button.Click?.Method.Name == click);
        Assert.NotNull(Shown("ButtonBasicReset"));

        World.Clock.Advance(TimeSpan.FromDays(1));
        Shown("ButtonPageNext")!.Tap();
        Host.Run(1);
        Assert.Equal([2, 2], GameIoc.AttendanceViewModel.Boards.Select(board => board.Count));
        Assert.Null(Shown("ButtonBasicReset"));
        Assert.Equal((false, true), (CV_PlayerPrefs.GetBool("Basic", true), CV_PlayerPrefs.GetBool("Event_07")));        // only this board's new stamp was seen
    }
}
