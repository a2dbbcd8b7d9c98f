using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Client;

// What happens to a play while its window is hidden or behind another one, and to its sounds during a pause.
partial class LW_InGame_Ui
{
    DateTime suspendTime;
    bool hasPausedUnattended;                            // true once the play was paused because another window is in front

    protected override void OnPause(bool _bPause)
    {
        if (_bPause)
        {
            suspendTime = CV_Time.GetNowUtc();
            return;
        }
        if (nowStatus >= Cast_pinMove) PauseIfOffered();

        if (suspendTime >= CV_Time.GetNowUtc().AddMinutes(-CV_App.Instance.GetGlobal(eGlobal.APP_RESTART_TIME_FOR_BACKGROUND))) return;
        bool isBusy = nowStatus is Bite_action or Biting or Fighting
            || nowStatus == Landing && FlowNavigationHelper.HasPopup(ePopupUi.Popup_LandingFishHandleResult);
        if (isBusy || CV_App.Instance.isAppRestart) return;
        StopAllSound();
        CV_App.Instance.AskForRestart();
    }

    // Pauses the fight when another window comes to the front. It does so only once each time:
    // without a window manager, this window may never count as being in front again.
    void PauseUnattended()
    {
        if (Screen.Current.IsInFront) hasPausedUnattended = false;
        else if (nowStatus == Fighting && !Data.CheckAutoPlay() && !hasPausedUnattended) hasPausedUnattended = PauseIfOffered();
    }

    // False when the play can't be paused now.
    bool PauseIfOffered()
    {
        if (!uiButtons_Fishing.Active || !btnPause.Active || FlowNavigationHelper.HasPopup(ePopupUi.InGame_PopupPause)) return false;
        OnBtnPause();
        return true;
    }

    /// <summary>Silences the play for a pause, or lets its sounds go on after it.</summary>
    public void CheckPauseInGameSound(bool _isPause)
    {
        var sound = CV_Sound.Instance;
        if (IsSeaHeard)
            foreach (var ambience in Ambience)
                if (_isPause) sound.StopEffect(ambience);
                else sound.PlayEffect(ambience);

        if (nowStatus == Fighting)
        {
            if (_isPause) reel.TakeAway();               // auto play may have grasped it while the popup opened
            if (_isPause) sound.PauseNowBgm();
            else sound.PlayNowBgm();
            if (!_isPause && IsReeling) reel.Unwind();
        }
        if (nowStatus == Cast_pinMove) PauseOrGoOn(eSound.FX_UI_Pin_Cast);
        if (nowFightingEvent is >= eFightingEvent.RunAway_start and <= eFightingEvent.RunAway_brake_arrow) PauseOrGoOn(eSound.FX_Water_Divide);
        if (nowFightingEvent == eFightingEvent.RunAway_pinMove) PauseOrGoOn(eSound.FX_UI_Skill_Target);

        void PauseOrGoOn(eSound effect)
        {
            if (_isPause) sound.PauseEffect(effect);
            else sound.PlayEffect(effect);
        }
    }
}
