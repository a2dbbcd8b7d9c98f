/*
 * Stands in for the player's finger while auto play is on, choosing from the page's status and
 * event whether to press at once, press after a delay or start a cast. Delayed presses go through
 * PressReel, which looks at the status again when it fires.
 */
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Plays by itself: casts, holds the reel between two tensions and stops the brake.
partial class LW_InGame_Ui
{
    public void InitAutoPlayControl() => (Data.eAutoPlayTensionCheck, Data.autoPlayCheckTensionValue) = (eAutoPlayTensionCheck.None, tensionBar.GetAutoPlayCheckTensionValue(true));

    public void AutoPlayControlReelPress()
    {
        if (!Data.CheckAutoPlay()) return;
        if (IsReeling)
        {
            PressReel();
            InitAutoPlayControl();
        }
        else if (nowStatus == eInGameStatus.Fighting && nowFightingEvent == eFightingEvent.RunAway_pinMove) Invoke(PressReel, CV_Util.RandomRange(1f, 2f));
        else if (nowStatus == eInGameStatus.Cast_pinMove && Data.autoPlayCastResult == eCastResult.None) Invoke(PressReel, CV_App.Instance.GetGlobal(eGlobal.AUTO_CASTING_TIME));
        else if (nowStatus == eInGameStatus.Cast_ready) Invoke(OnBtnStartFishing, 0.1f);
    }

    // Unlike the player's, it isn't judged.
    public void AutoPlayControlReelRelease()
    {
        // OnReelRelease returns at once in auto play, so ReleaseReel is called directly.
        if (Data.CheckAutoPlay() && IsReeling) ReleaseReel();
    }

    void OnBtnStopAuto()
    {
        // Has to come before OnReelRelease, which ignores releases while auto play is on.
        Data.SetAutoPlay(false);
        Buttons["Button_StopAuto"].Active = false;
        CancelInvoke(PressReel);
        if (isReelPress) OnReelRelease();
    }
}
