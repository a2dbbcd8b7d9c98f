using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

// What the player meets on arriving in the harbour, one thing after the other.
public sealed partial class LobbyViewController
{
    Routine? _arrival;
    bool _hasArrived;

    // Before the first lesson there is only one way to go.
    public void CheckLobbyPopupContents()
    {
        _hasArrived = false;
        GoOnArriving();
        bool isOpen = TutorialManager.Instance.lastChapterIndex > 1;
        MenuObj.ForEach(menu => menu.Active = isOpen);
        partnerSelectedMark.Active &= isOpen;
    }

    // A page that opens above ends the routine. It begins again when the player is back.
    void GoOnArriving()
    {
        if (!_hasArrived && _arrival is not { IsDone: false }) _arrival = StartRoutine(CoShowChainPopups());
    }

    IEnumerator CoShowChainPopups()
    {
        yield return null;                                           // a page may be about to open at once
        yield return Wait.Until(IsInFront);
        if (TutorialManager.Instance.CheckLobby())
        {
            sceneMain.npc[0].InitNpcAniPlay();                       // looks up
            yield break;                                             // what follows begins when the lesson has closed
        }
        if (!TryContentsGuide()) yield return TryAttandancePopup();
        _hasArrived = true;
    }

    // Once a day. That it can't be asked for is no reason to stop here.
    IEnumerator TryAttandancePopup()
    {
        var attendance = GameIoc.AttendanceViewModel;
        var info = attendance.RequestAttendanceInfo();
        yield return info;
        if (info.IsError || attendance.IsFirstAttendance) yield break;
        yield return Wait.Until(IsInFront);
        yield return FlowNavigationHelper.PushPopup<AttendanceViewController>(ePopupUi.Popup_Attendance).WaitForRun;
    }

    // The guide forgets what has opened when it ends. It is enough for one visit.
    bool TryContentsGuide()
    {
        if (CV_DataManager.Instance.unlockContentsType < 1) return false;
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_LobbyContentsOpen);
        return true;
    }

    // Nothing lies above the harbour, and nothing is on its way.
    bool IsInFront() => FlowNavigationHelper.InReach == this;
}
