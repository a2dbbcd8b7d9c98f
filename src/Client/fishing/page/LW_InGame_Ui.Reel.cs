using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The fight, as far as the page runs it: the reel button, the order of each step and the end of the slow motion.
partial class LW_InGame_Ui
{
    public readonly Widget fishDamageParent;             // where the numbers of hits pop up

    public bool IsReeling => nowStatus == eInGameStatus.Fighting && nowFightingEvent is eFightingEvent.None or eFightingEvent.RunAway_warning;
    public bool isReelPress => Data.fight.IsReelHeld;

    // ---- the button ----

    void OnReelPress()
    {
        // Auto play leaves the taps of a fever to the player.
        bool isPlayers = !Data.CheckAutoPlay() || nowFightingEvent == eFightingEvent.Fever_start;
        if (isPlayers && !(IsReeling && isReelPress)) PressReel();
    }

    void OnReelRelease()
    {
        if (Data.CheckAutoPlay() || !IsReeling || !isReelPress) return;
        reel.LetGo();
        tensionBar.CheckFinalPin();
    }

    // The button was hidden while it was held. The player isn't judged for that.
    void OnReelLost()
    {
        reelFace.LetUp();
        reel.TakeAway();
    }

    /// <summary>What the button does, whoever presses it.</summary>
    public void PressReel()
    {
        if (IsReeling) reel.Hold();
        else if (nowStatus == eInGameStatus.Fighting && nowFightingEvent == eFightingEvent.RunAway_pinMove) StopMovePinForRunAway();
        else if (nowStatus == eInGameStatus.Fighting && nowFightingEvent == eFightingEvent.Fever_start) feverActiveInfo.AddDamage(fish!.HitInFever());
        else if (nowStatus == eInGameStatus.Cast_pinMove)
        {
            CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_Stop);
            castBar.StopMovePin();
        }
    }

    public void OnBtnStopAuto()
    {
        Data.SetAutoPlay(false);
        btnStopAuto.Active = false;
        if (isReelPress) OnReelRelease();
    }

    // ---- each step of the game; there are none while it stands still ----

    protected override void OnFixedUpdate()
    {
        if (hooked == null) return;                      // the page is shown as a sample, without a scene
        tensionBar.Step();
        hooked.Step();
        if (nowStatus == eInGameStatus.Fighting) UpdateFighting();
        PauseUnattended();
    }

    void UpdateFighting()
    {
        if (nowFightingEvent == eFightingEvent.None && Data.IsCupPlay)
        {
            fightingTime += Time.Delta;
            masterCupInfo.SetTime(fightingTime);
        }
        if (IsReeling)
        {
            reel.Step();
            partnerSkills.Step();
        }
        UpdateRunAway();
        if (nowFightingEvent != eFightingEvent.None || Data.IsLesson) return;
        Data.fishEventData.UpdateFishEvent();
        Data.fishStatusData.UpdateFishStatus();
    }

    // ---- the strike's slow motion is over ----

    public void SetFightingStatus()
    {
        Time.Scale = 1;
        SetStatus(eInGameStatus.Fighting);
    }
}
