using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

// What the player meets on arriving in the harbour, one thing after the other.
public sealed partial class LobbyViewController
{
    Routine? _arrival;
    bool _hasArrived;

    // A lesson comes before everything else, and its end calls this again.
    public void CheckLobbyPopupContents()
    {
        var tutorial = TutorialManager.Instance;
        _hasArrived = tutorial.isTutorialPrologue || tutorial.lastChapterIndex <= 1;
        if (!_hasArrived) GoOnArriving();
        else if (!tutorial.isTutorialPrologue) tutorial.CheckTutorialChapter(tutorial.lastChapterIndex);

        bool isOpen = !tutorial.isTutorial || tutorial.isTutorialPrologue;
        CV_UiManager.Instance.topInfo.SetActive(isOpen);
        MenuObj.ForEach(menu => menu.Active = isOpen);
        partnerSelectedMark.Active &= isOpen;
        if (tutorial.isTutorial) sceneMain.npc[0].InitNpcAniPlay();
    }

    // A page that opens above ends the routine. It begins again when the player is back.
    void GoOnArriving()
    {
        if (!_hasArrived && _arrival is not { IsDone: false }) _arrival = StartRoutine(CoShowChainPopups());
    }

    IEnumerator CoShowChainPopups()
    {
        yield return null;                                           // a page may be about to open at once
        yield return TryNamePopup();
        if (!TryContentsGuide()) yield return TryAttandancePopup();
        _hasArrived = true;
    }

    // Once for each start of the game: who doesn't want a name is not pressed.
    IEnumerator TryNamePopup()
    {
        var profile = GameIoc.MyProfileViewModel;
        if (profile.IsNameAsked || CV_App.Instance.Build.IsOBT || CV_DataManager.Instance.playerData.GetPlayerNameCheck()) yield break;
        profile.IsNameAsked = true;
        yield return profile.PopupEditName().WaitForRun;
        yield return Wait.Until(IsInFront);                          // the answer to the name, too
    }

    // Once a day. That it can't be asked for is no reason to stop here.
    IEnumerator TryAttandancePopup()
    {
        var attendance = GameIoc.AttendanceViewModel;
        if (attendance.IsCounted) yield break;
        yield return attendance.RequestAttendanceInfo().OnError(_ => { });
        if (attendance.IsCounted || attendance.Boards.Count == 0) yield break;
        yield return Wait.Until(IsInFront);
        yield return FlowNavigationHelper.PushPopup<AttendanceViewController>(ePopupUi.Popup_Attendance).WaitForRun;
    }

    // The guide forgets what has opened when it ends. It is enough for one visit.
    static bool TryContentsGuide()
    {
        var data = CV_DataManager.Instance;
        if (data.unlockContentsType < 1) return false;
        if (Templates.Current.Has(nameof(ePopupUi.Popup_LobbyContentsOpen)))
        {
            FlowNavigationHelper.PushPopup(ePopupUi.Popup_LobbyContentsOpen);
            return true;
        }
        data.unlockContentsType = 0;
        return false;
    }

    // Nothing lies above the harbour, and nothing is on its way.
    bool IsInFront() => !Stage.Current.IsBlocked && FlowNavigation.Instance.History[^1].uiEntity == this;
}
