/*
 * Walks the attendance popup through a new day, a page turn and a restart, and checks the stamps,
 * button and seen flags at each point.
 */
using Brinecast.Client;

namespace Brinecast.Tests;

public sealed class AttendanceTests : LobbyTest
{
    [Fact]
    public void The_roll_call_can_be_started_again_on_its_first_day_and_each_page_is_asked_for_anew()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Attendance);
        var popup = WaitFor<AttendanceViewController>(ePopupUi.Popup_Attendance);
        Assert.True(popup.Buttons().Contains("Start again"));
        Assert.Equal(new(2026, 5, 2), GameIoc.AttendanceViewModel.EndTime);

        // The day changes while the popup is open, so turning the page has to bring the second
        // stamp.
        World.Clock.Advance(TimeSpan.FromDays(1));
        Press(popup, "ButtonPageNext");
        Assert.Equal([2, 2], GameIoc.AttendanceViewModel.Boards.Select(board => board.Count));
        Assert.False(popup.Buttons().Contains("Start again"));
        // Only the new stamp on this page was seen, not that on the other.
        Assert.Equal((false, true), (CV_PlayerPrefs.GetBool("Basic", true), CV_PlayerPrefs.GetBool("Event_07")));

        Press(popup, "ButtonPagePrev");
        Press(popup, "Start again");
        Press(ePopupUi.Popup, "OK");
        // Only the page shown falls back to 0.
        Assert.Equal([0, 2], GameIoc.AttendanceViewModel.Boards.Select(board => board.Count));
    }
}
