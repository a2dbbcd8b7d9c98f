/*
 * Runs the two interruptions of a fight, fever and the partner's active skill, as a chain of
 * fighting events. SetFightingEvent is the way into each step: it stores the event, changes the
 * page, then tells the fish, the rod and the partner. The skill runs through a warning of 3
 * seconds, the bolt, the sweeping pin, its stop, a close view of the partner, the shot and a
 * fading effect. Timers, UpdateRunAway and the shot's callback move it on, and both chains end in
 * None, which is the undisturbed fight.
 */
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// What interrupts the fight: the fever, or the partner's active skill. For the skill the fish bolts, and a pin sweeps over the brake bar. The nearer
// to the middle the player stops the pin, the harder the partner's shot hits.
partial class LW_InGame_Ui
{
    readonly Widget runAwayEffectCanvasGroup;
    readonly LW_InGameFeverActiveInfo feverActiveInfo;

    public eFightingEvent nowFightingEvent { get; private set; }

    /// <summary>
    /// Builds the sound's name from kind and partner: "Cool" and partner 70001 give VC_Cool_70001.
    /// A partner without such a sound yields None instead of an exception.
    /// </summary>
    static eSound VoiceOf(string kind) =>
        Enum.TryParse<eSound>($"VC_{kind}_{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}", out var sound) ? sound : eSound.None;

    public void SetFightingEvent(eFightingEvent fightingEvent)
    {
        nowFightingEvent = fightingEvent;
        EnterFightingEvent(fightingEvent);
        fish?.SetFightingEvent(fightingEvent);
        rod.SetFightingEvent(fightingEvent);
        npc.SetFightingEvent(fightingEvent);
        // The two end events only pass through. The fish, rod and partner have heard of the end by
        // now, and the nested call tells them of None; it returns here itself, as None is no end.
        // When the outer call returns, nowFightingEvent is therefore None and the active skill's
        // display is back.
        if (fightingEvent is not (eFightingEvent.Fever_end or eFightingEvent.RunAway_end)) return;
        CV_Camera.Instance.SetIsActiveFightingFov(true);
        SetFightingEvent(eFightingEvent.None);
        partnerInfo.SetReadyPartnerActiveSkill(true, true);
    }

    void EnterFightingEvent(eFightingEvent fightingEvent)
    {
        var sound = CV_Sound.Instance;
        switch (fightingEvent)
        {
            case eFightingEvent.None:
                // An interruption can also end after the fight is over, and auto play must not
                // take hold of the reel then.
                if (nowStatus == eInGameStatus.Fighting) autoPlayer.Follow();
                break;

            case eFightingEvent.Fever_notice:
                // Fever and bolt both take the reel away, and their end events give it back with
                // Unwind. A new way out of either chain has to do the same, or the player cannot
                // reel any more.
                reel.TakeAway();
                tensionBar.SetActive(false, true);
                partnerInfo.SetReadyPartnerActiveSkill(false, true);
                partnerTalk.SetPartnerNotice(CV_Localization.GetText("InGame_PartnerNotice_FeverTouchScreen", eTextCategory.InGame), 0, 0);
                noticeFeverTime.SetActive(true);
                break;
            case eFightingEvent.Fever_start:
                partnerTalk.DespawnInGamePartnerNotice();
                boat.InitBoatRotation();
                ShowWhiteFadeEffect();
                feverActiveInfo.SetActive(true);
                break;
            case eFightingEvent.Fever_result:
                feverActiveInfo.SetActive(false);
                // Read after the fever's view has been hidden, so hiding it must not clear
                // TotalDamage.
                noticeFeverResult.totalDamage.Text = Numbers.Write($"{feverActiveInfo.TotalDamage}");
                noticeFeverResult.SetActive(true);
                sound.PlayEffect(eSound.FX_UI_Mark);
                break;
            case eFightingEvent.Fever_end:
                CV_Camera.Instance.SetInitCamera();
                CV_Camera.Instance.InitFightingFov();
                ShowWhiteFadeEffect();
                tensionBar.SetActive(true, true);
                reel.Unwind();
                break;

            case eFightingEvent.RunAway_warning:
                partnerTalk.SetPartnerNotice(CV_Localization.GetText("InGame_PartnerNotice_RunAwayWarning", eTextCategory.InGame), 0, 2);
                Then(3, InvokeCompleteRunAwayWarning);
                break;
            case eFightingEvent.RunAway_start:
                sound.PlayEffect(eSound.FX_Water_Divide);
                masterCupInfo.SetActive(false);
                SetViewActiveFishingButtons(false);
                partnerInfo.SetReadyPartnerActiveSkill(false, true);
                boat.InitBoatRotation();
                reel.TakeAway();
                ShowWhiteFadeEffect();
                tensionBar.SetActive(false, false);
                SetRunAwayWater(true);
                runAwayEffectCanvasGroup.Active = true;
                runAwayEffectCanvasGroup.Alpha = 1;
                Then(0, eFightingEvent.RunAway_pinMove);
                break;
            case eFightingEvent.RunAway_pinMove:
                SetViewActiveFishingButtons(true);
                partnerInfo.SetReadyPartnerActiveSkill(false, true);
                btnStopAuto.Active = Data.CheckAutoPlay();
                brakeBar.SetActive(true);
                autoPlayer.Follow();
                break;
            case eFightingEvent.RunAway_pinStop:
                // Pause stays hidden from here until RunAway_end, so the timed steps in between
                // are not interrupted by that button.
                btnPause.Active = false;
                Then(0.3f, eFightingEvent.RunAway_brake_npcAni);
                break;
            case eFightingEvent.RunAway_brake_npcAni:
                rod.SetActiveSkinnedMeshRenderers(false);
                brakeBar.SetActive(false);
                runAwayEffectCanvasGroup.Alpha = 0;      // it would lie over the partner's face, which is seen from near now
                Then(LW_InGame_PartnerActiveSkillCam.Duration, eFightingEvent.RunAway_brake_arrow);
                break;
            case eFightingEvent.RunAway_brake_arrow:
                rod.SetActiveSkinnedMeshRenderers(true);
                runAwayEffectCanvasGroup.Alpha = 1;
                SetFightingCamera(0);
                // No timer is set for the next step: it comes when Shoot calls back, so the chain
                // stands still if that call never arrives.
                partnerSkills.Shoot(OnCompleteRunAwayBrakeArrow);
                sound.PlayEffect(eSound.FX_Skill_Shot);
                break;
            case eFightingEvent.RunAway_brake:
                SetRunAwayWater(false);
                break;
            // If the fish was lost meanwhile, the tension bar, the buttons and the reel stay away,
            // as the fight is over. SetFightingEvent still goes on to None in that case.
            case eFightingEvent.RunAway_end when nowStatus is not (eInGameStatus.Fish_escape or eInGameStatus.Fail):
                ShowWhiteFadeEffect();
                runAwayEffectCanvasGroup.Active = false;
                tensionBar.SetActive(true, false);
                if (Data.inGameType != eInGameType.MasterCup) btnPause.Active = true;
                else if (Data.masterCupType != eMasterCupType.BIG_FISH) masterCupInfo.SetActive(true);
                reel.Unwind();
                break;
        }
    }

    // ---- the brake ----

    void InvokeCompleteRunAwayWarning()
    {
        // The fish may have been exhausted, or another event begun, during the 3 seconds of
        // warning. A missing fish makes the comparison false as well, so the bolt does not start
        // without one.
        if (nowFightingEvent == eFightingEvent.RunAway_warning && fish?.IsDie() == false) SetFightingEvent(eFightingEvent.RunAway_start);
    }

    void UpdateRunAway()
    {
        if (nowFightingEvent == eFightingEvent.RunAway_brake)
        {
            // Fades from 1 by the seconds passed, so the effect is gone and the fight resumes
            // after about one second, whatever the frame rate.
            runAwayEffectCanvasGroup.Alpha -= Time.Delta;
            if (runAwayEffectCanvasGroup.Alpha <= 0) SetFightingEvent(eFightingEvent.RunAway_end);
        }
        // Stops the pin for a player who has let the time run out. The event changes at once, so
        // CountDown is not asked again.
        if (nowFightingEvent == eFightingEvent.RunAway_pinMove && brakeBar.CountDown()) StopMovePinForRunAway();
    }

    void StopMovePinForRunAway()
    {
        brakeBar.StopMovePin();
        SetFightingEvent(eFightingEvent.RunAway_pinStop);
    }

    void OnCompleteRunAwayBrakeArrow()
    {
        // The fight may have ended while the shot was in the air; then it neither hits nor moves
        // the chain on.
        if (nowStatus != eInGameStatus.Fighting) return;
        // Holds where the pin stood when it was stopped, so the bar must keep this value after it
        // is hidden. It decides the voice, the notice, the hit and the vibration alike.
        var result = brakeBar.areaResult;
        CV_Camera.Instance.SetImpactShake(0.3f);
        CV_Sound.Instance.StopEffect(eSound.FX_Water_Divide);
        if (result == eBrakeResult.Perfect) CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_Stop);
        CV_Sound.Instance.PlayEffect(VoiceOf(result switch { eBrakeResult.Perfect => "Cool", eBrakeResult.Good => "Nice", _ => "Oops" }));
        noticeBrakeResult.SetActive(true, result);
        partnerSkills.HitWithActiveSkill(result);
        CV_Vibration.RunAway_Brake(result);
        SetFightingEvent(eFightingEvent.RunAway_brake);
    }
}
