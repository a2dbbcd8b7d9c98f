/*
 * Moves the clock on by a day and enters the lobby with the map page on top, so that the
 * attendance popup has to hold back until the back key uncovers the harbour.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// What the player is shown on arriving in the harbour.
public class ArrivalTests : LobbyTest
{
    [Fact]
    public void The_roll_call_waits_until_nothing_lies_above_the_harbour()
    {
        World.Clock.Advance(TimeSpan.FromDays(1));
        CV_App.Instance.Parsing_server_time(WireTime.Write(World.Clock.GetUtcNow().DateTime));
        FlowNavigationHelper.ChangeScene(eScene.Lobby, new() { ["sub_page"] = ePageUi.SelectMap_Ui });
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.SelectMap_Ui)));
        Host.Run(3);
        // Three seconds have passed with the map open, long enough for a hasty popup to show.
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup_Attendance));
        FlowNavigationHelper.BackKey();
        WaitFor<AttendanceViewController>(ePopupUi.Popup_Attendance);
    }
}
