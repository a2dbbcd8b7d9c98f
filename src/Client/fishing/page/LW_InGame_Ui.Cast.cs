/*
 * Leads a play from the intro over the ready screen, the cast and the wait for a fish to the
 * strike. The Enter methods prepare the bars, buttons, sounds and camera of one phase each, and
 * many of them plan the next step with Then. The ready screen waits for OnBtnStartFishing, and the
 * wait for a fish ends through StartBiteTimeBar, either directly or after the server's answer.
 * From Bite_action on, the steps follow by time alone: 0.3 seconds to Biting, then 0.5 to the slow
 * motion of the strike.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Client;

// The phases of a play from the intro to the strike.
partial class LW_InGame_Ui
{
    void EnterIntro()
    {
        PlayEffectSeaRipple();
        CV_Sound.Instance.PlayBgm(eSound.BGM_Enter);
        CV_UiManager.Instance.topInfo.SetActive(false);
        uiButtons_Ready.Active = false;
        fxReadyButtons.Init(this);
        fxReadyButtons.SetActive(false);
        btnReel.Active = false;
        SetViewActiveFishingButtons(false);
        SetActiveLandingLine(false);

        sunGlasses = CV_PoolManager.Instance.Spawn(CV_PoolManager.ePoolMgrCategory.PlayerAccessories, "SunGlasses");
        sunGlasses.SetParentLocalReset(rod.Object.Find("R_Hand_Dummy"));
        Then(1, Fishing_Sunglasses_Give);
    }

    void HideBars()
    {
        castBar.SetActive(false);
        BiteTimeBar.SetActive(false);
        brakeBar.SetActive(false);
        tensionBar.SetActive(false, true);
    }

    void EnterCastReady()
    {
        SetActiveLandingLine(false);
        PlayEffectSeaRipple();
        uiPlaceInfo.Active = Data.IsStagePlay;
        // Retries are counted per stage, so outside stage play the count is 0 and no retry notice
        // appears below.
        retryCount = Data.IsStagePlay ? Data.playerData.GetRetryCount(tbStage.Index) : 0;

        uiStartInfo.Active = false;
        boat.InitBoatRotation();
        SetViewActiveFishingButtons(false);
        CV_UiManager.Instance.topInfo.SetActive(true);

        // After a lost fish the buttons come one second later. EnterCastPinMove cancels this
        // delayed call, or the buttons could open over a cast that has begun in the meantime.
        if (isFromResultFail) Invoke(uiButtons_Ready.Open, 1);
        else uiButtons_Ready.Open();
        fxReadyButtons.SetActive(false);
        uiButtons_Ready.Refresh();
        btnReel.Active = true;

        hooked.Reset();

        SetPartnerSkillInfo();
        if (retryCount > 0) partnerTalk.SetRetryNotice();

        // When new content is to be announced, CheckReady is handed to the guide as its did_ok
        // action, so that a lesson or story does not start underneath the popup.
        if (Data.unlockContentsType < 1) CheckReady();
        else FlowNavigationHelper.PushPopup(ePopupUi.Popup_ContentsOpenGuide, new() { ["did_ok"] = (Action)CheckReady });
    }

    // Goes on with what has waited for the ready screen: a lesson, or a mission's story.
    void CheckReady()
    {
        if (Data.IsLesson) TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_Ready, 1);
        else CheckStory();
    }

    void CheckStory()
    {
        if (Data.IsStagePlay) MissionStageStoryManager.Instance.CheckStageMissionStory(uiButtons_Ready.SetBtnStageMissionInfo);
    }

    // ---- from the cast to the strike ----

    public void OnBtnStartFishing()
    {
        // Only the ready phase accepts a start. As the status changes further down, a second press
        // is ignored, while a failed check of the cast's needs leaves the status as it is and the
        // player can press again.
        if (nowStatus != eInGameStatus.Cast_ready) return;
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Start);
        TutorialManager.Instance.OnClickTutorialObject();
        if (!CastNeeds.CheckStartFishing(uiButtons_Ready.OpenPopupInventory)) return;
        SetStatus(eInGameStatus.Cast_pinMove);
        castBar.SetActive(true);
        FreezeFor(DoubleClickTime);                                  // or a double click would stop the pins anywhere
    }

    /// <summary>Starts auto play, which goes on until the player stops it or something is missing for the next cast.</summary>
    public void OnBtnAuto()
    {
        if (nowStatus != eInGameStatus.Cast_ready) return;
        // Switched on before the cast starts, because EnterCastPinMove asks CheckAutoPlay whether
        // to show the stop button.
        Data.SetAutoPlay(true);
        OnBtnStartFishing();
    }

    void EnterCastPinMove()
    {
        CancelInvoke(uiButtons_Ready.Open);
        partnerTalk.DespawnInGamePartnerNotice();
        CV_Sound.Instance.StopBgm(eSound.BGM_Enter);
        CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_Cast);
        CV_UiManager.Instance.topInfo.SetActive(false);
        uiPlaceInfo.Active = uiButtons_Ready.Active = false;
        SetViewActiveFishingButtons(true);
        btnStopAuto.Active = Data.CheckAutoPlay();
        partnerInfo.SetReadyPartnerActiveSkill(false, true);
    }

    void EnterBiteReady()
    {
        // The developer's fish has been stored by CallBackServerBiteFishInfo already, so no
        // request is sent and only the timer is missing. Clearing the flag limits the choice to
        // one cast; the next one asks the server again.
        if (isDeviceCheat)
        {
            isDeviceCheat = false;
            StartBiteTimeBar();
            return;
        }
        if (CV_App.Instance.IsConnectServer())
        {
            // A lesson needs no server request: it takes the first fish of the stage at its
            // greatest length and rules out a predator, so that each run of the lesson meets the
            // same fish.
            if (Data.IsLesson)
            {
                var fish = TableData.Instance.GetFish(tbStage.FishIndex[0])!;
                Data.fishData.serverBait_FishIndex = fish.Index;
                Data.fishData.serverBitingFishSize = fish.MaxLength;
                Data.fishData.IsReservePredator = false;
                StartBiteTimeBar();
            }
            else StartRoutine(RequestBite());
        }
        TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_CompleteCasting, 1);
    }

    void EnterBiteAction()
    {
        CV_Camera.Instance.SetImpactShake(0.6f);
        BiteTimeBar.SetActive(false);
        CV_Vibration.Biting();
        castingDistanceInfo.SetActive(false);
        sea.GiveBack(ref LurePlop);
        SetViewActiveFishingButtons(false);
        hooked.Bite().SetStatus(Bite_action);
        Drip(3);
        tensionBar.InitFever();
        Then(0.3f, Biting);
    }

    void EnterBiting()
    {
        CV_Sound.Instance.PlayEffect(Data.fishData.tbFish.IsBoss() ? eSound.Jingle_Bite_Boss : eSound.Jingle_Bite);
        cameraMoods.SetStrikeCamera(fishParent, fish!.GetFishScale(), fish.tbFish.IsWhale());
        Tween.Turn(fishParent, new(0, 0, 7), 0.5f);
        // The delay equals the 0.5 seconds of the turn above, so the strike is shown when the fish
        // has finished turning. Change both together.
        Then(0.5f, InvokeCameraStrikeMoveComplete);
        partnerSkills.Init();
        Data.fight.Power.ReadPlayer();
        fish.SetStatus(Biting);
    }

    // Shows the strike in slow motion. When its notice disappears, the fight begins at full speed.
    void InvokeCameraStrikeMoveComplete()
    {
        Time.Scale = 0.1f;
        noticeStrike.SetActive(true);
        CV_Camera.Instance.SetCameraControllerAnchor(PlayView.Strike, null);
    }
}
