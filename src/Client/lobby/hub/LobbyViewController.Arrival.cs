using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

// This part shows what waits for the player on arrival in the harbour: first a lesson, if there is one, and then the guide to something new or the
// daily gift.
public sealed partial class LobbyViewController
{
    Routine? _arrival;
    bool _hasArrived;

    /// <summary>Begins the arrival. Until the first lesson is done, most buttons are hidden, as only the lesson matters then.</summary>
    public void CheckLobbyPopupContents()
    {
        _hasArrived = false;
        GoOnArriving();
        bool isOpen = TutorialManager.Instance.lastChapterIndex > 1;
        MenuObj.ForEach(menu => menu.Active = isOpen);
        partnerSelectedMark.Active &= isOpen;
    }

    // A page that opens above the harbour ends the routine, so it is started again whenever the player comes back.
    void GoOnArriving()
    {
        if (!_hasArrived && _arrival is not { IsDone: false }) _arrival = StartRoutine(CoShowChainPopups());
    }

    IEnumerator CoShowChainPopups()
    {
        yield return null;                                           // the scene may open another page in this very step
        // Sent along with the harbour's other requests, so that the player waits only once until the buttons work.
        var attendance = GameIoc.AttendanceViewModel.RequestAttendanceInfo();
        yield return Wait.Until(IsInFront);
        if (TutorialManager.Instance.CheckLobby())
        {
            sceneMain.npc[0].InitNpcAniPlay();                       // the first partner waves to the player
            yield break;                                             // the arrival goes on when the lesson has closed
        }
        if (!TryContentsGuide()) yield return TryAttandancePopup(attendance);
        _hasArrived = true;
    }

    // Shows the gift of the day, unless it was given already. When the server can't be asked about it, the arrival goes on without it.
    IEnumerator TryAttandancePopup(WaitForResponse attendance)
    {
        yield return attendance;
        if (attendance.IsError || GameIoc.AttendanceViewModel.IsFirstAttendance) yield break;
        yield return Wait.Until(IsInFront);
        yield return FlowNavigationHelper.PushPopup<AttendanceViewController>(ePopupUi.Popup_Attendance).WaitForRun;
    }

    // Opens the guide to what the last level has unlocked, and returns whether there was any. At its end the guide clears unlockContentsType.
    bool TryContentsGuide()
    {
        if (CV_DataManager.Instance.unlockContentsType < 1) return false;
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_LobbyContentsOpen);
        return true;
    }

    // True when nothing lies above the harbour, and nothing is about to open.
    bool IsInFront() => FlowNavigationHelper.InReach == this;
}
