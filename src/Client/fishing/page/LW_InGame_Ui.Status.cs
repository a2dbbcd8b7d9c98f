using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;
using static Brinecast.Client.eCoroutineType;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Client;

// What the play is at. SetStatus alone changes it, and tells all who follow.
partial class LW_InGame_Ui
{
    public eInGameStatus nowStatus = None;
    public int retryCount;                               // how often the player has tried for this fish again
    public bool isFromResult, isFromResultFail;          // the play follows another one, which was lost
    public bool isRetrySameFish;
    public float totalFishDamage, fightingTime;
    public SceneObject? LurePlop;                        // where the lure fell in

    SceneObject? sunGlasses;
    int fishId;
    List<ItemInfo> equipItemList = [];

    public eInGameStatus GetStatus() => nowStatus;
    public bool IsGameStatus(eInGameStatus status) => nowStatus == status;

    public void SetStatus(eInGameStatus status)
    {
        nowStatus = status;
        switch (status)
        {
            case Fishing_Prepare_Delay: EnterIntro(); break;
            case Fishing_Sunglasses_Give:
                CV_Sound.Instance.PlayEffect($"VC_Give_{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}");
                SetInvoke(InvokeFishing_Sunglasses_Give, 1.2f);
                break;
            case Fishing_Sunglasses: SetInvoke(InvokeFishing_Sunglasses, 1); break;
            case Fishing_Sunglasses_Info:
                uiPartnerInfo.Active = uiStartInfo.Active = true;
                SetInvoke(InvokeFishing_Sunglasses_Info, 1.3f);
                break;
            case Fishing_Hifive:
                CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.PlayerAccessories, sunGlasses);
                SetInvoke(InvokeFishingHiFive_1, 0.8f);
                break;
            case Fishing_Hifive_1:
                uiPartnerInfo.Active = false;
                MoveCamera(1, 0.5f, InvokeFishingHiFive_2);
                break;
            case Fishing_Hifive_2: MoveCamera(2, 1.5f, InvokeFishingHiFive_3); break;
            case Fishing_Hifive_3: MoveCamera(3, 0.8f, InvokeFishingHiFive_end); break;
            case Fishing_Hifive_end:
                CV_Camera.Instance.CameraControllerMotos(4, true, 0.8f);
                fxReadyButtons.SetActive(true);
                break;
            case Cast_ready: EnterCastReady(); break;
            case Cast_pinMove: EnterCastPinMove(); break;
            case Casting:
                CV_Sound.Instance.StopEffect(eSound.FX_UI_Pin_Cast);
                DespawnInGamePartnerNotice();
                break;
            case Bite_ready: EnterBiteReady(); break;
            case Bite_action: EnterBiteAction(); break;
            case Biting: EnterBiting(); break;
            case Fighting: EnterFighting(); break;
            case Fish_catch: EnterFishCatch(); break;
            case Fish_escape: EnterFishEscape(); break;
            case Fail:
                InitBoatRotation();
                fish!.SetStatus(Fail);
                fishingResult.SetResult(false);
                SetWarningEffect(false);
                break;
            case Landing: EnterLanding(); break;
            case Predation: EnterPredation(); break;
        }
        npc.SetStatus(nowStatus);
        rod.SetStatus(nowStatus);
        AutoPlayControlReelPress();
        SetReelPress(false);

        void MoveCamera(int motor, float seconds, eCoroutineType next)
        {
            CV_Camera.Instance.CameraControllerMotos(motor, true, seconds);
            SetInvoke(next, seconds);
        }
    }

    // ---- before the cast ----

    void EnterIntro()
    {
        PlayEffectSeaRipple();
        CV_Sound.Instance.PlayBgm(eSound.BGM_Enter);
        CV_UiManager.Instance.topInfo.SetActive(false);
        uiButtons_Ready.Active = false;
        fxReadyButtons.Init(this);
        fxReadyButtons.SetActive(false);
        _partnerViewController.Active = btnReel.Active = false;
        SetViewActiveFishingButtons(false);
        HideBars();
        SetActiveLandingLine(false);

        sunGlasses = CV_PoolManager.Instance.Spawn(CV_PoolManager.ePoolMgrCategory.PlayerAccessories, "SunGlasses");
        sunGlasses.SetParentLocalReset(rod.Object.Find("R_Hand_Dummy"));
        SetInvoke(InvokeFishingPrepareDelay, 1);
    }

    void HideBars()
    {
        castBar.SetActive(false);
        BiteTimeBar.SetActive(false);
        brakeBar.SetActive(false);
        tensionBar.SetActive(false, true);
        SetWarningEffect(false);
    }

    void EnterCastReady()
    {
        SetActiveLandingLine(false);
        InitAutoPlayControl();
        PlayEffectSeaRipple();
        uiPlaceInfo.Active = Data.IsStagePlay;
        retryCount = Data.IsStagePlay ? Data.playerData.GetRetryCount(tbStage.Index) : 0;
        equipItemList = [.. GameIoc.InventoryViewModel.GetEquipItemList()];
        SetAllEquipItemInfo();

        uiStartInfo.Active = false;
        InitBoatRotation();
        SetActiveMoveWaterEffect(false);
        shakePlusDistanceTime = 0;
        CV_Camera.Instance.InitFightingFov();
        CV_Camera.Instance.SetInitCamera();
        InitFightingCameraTargetPosition();
        SetViewActiveFishingButtons(false);
        SetWarningEffect(false);
        SetFishDieNoti(false);
        highComboEffect.SetActive(false, true);
        CV_UiManager.Instance.topInfo.SetActive(true);

        if (isFromResult && isFromResultFail) Invoke(SetActiveReadyButtons, 1);
        else SetActiveReadyButtons();
        fxReadyButtons.SetActive(false);
        Labels["Text_needHookCount"].Text = $"{HookCost}";
        uiNeedHookInfo.Active = tbStage.CostHook > 0;
        _partnerViewController.Active = false;
        btnReel.Active = true;

        RemoveFish(ref fish, ref fishTransform);
        RemoveFish(ref predatorFish, ref predatorFishTransform);
        fishParent = originFishParent;
        fishParent.LocalRotation = System.Numerics.Quaternion.Identity;

        SetPartnerSkillInfo();
        SetBtnStageMissionInfo();
        SetPredatorRadar();
        DespawnInGamePartnerNotice();
        if (Data.IsStagePlay) Buttons["Button_radarSetting"].Active = retryCount == 0;
        if (retryCount > 0) SetPartnerNotice(partnerRadarNoticeParent, PartnerText("InGame_PartnerNotice_Retry_Check_"), 0, 0);

        if (Data.unlockContentsType < 1) CheckReady();
        else FlowNavigationHelper.PushPopup(ePopupUi.Popup_ContentsOpenGuide, new() { ["did_ok"] = (Action)CheckReady });
    }

    static void RemoveFish(ref LW_Fish? fish, ref SceneObject? model)
    {
        if (fish.IsAlive())
        {
            fish.SetDestroyTouchComponents();
            fish.Object.Remove(fish);
        }
        CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Fish, model);
        (fish, model) = (null, null);
    }

    // What waits for the ready screen: a lesson, or a story.
    void CheckReady()
    {
        if (Data.inGameType == eInGameType.Tutorial) TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_Ready, 1);
        else if (Data.IsStagePlay) MissionStageStoryManager.Instance.CheckStageMissionStory(SetBtnStageMissionInfo);
    }

    // ---- from the cast to the strike ----

    void EnterCastPinMove()
    {
        CancelInvoke(SetActiveReadyButtons);
        DespawnInGamePartnerNotice();
        CV_Sound.Instance.StopBgm(eSound.BGM_Enter);
        CV_Sound.Instance.PlayEffect(eSound.FX_UI_Pin_Cast);
        CV_UiManager.Instance.topInfo.SetActive(false);
        uiPlaceInfo.Active = uiButtons_Ready.Active = false;
        SetViewActiveFishingButtons(true);
        Buttons["Button_StopAuto"].Active = Data.CheckAutoPlay();
        partnerInfo.SetReadyPartnerActiveSkill(false, true);
        TellHowToCast();
    }

    void EnterBiteReady()
    {
        if (isDeviceCheat)
        {
            isDeviceCheat = false;
            StartBiteTimeBar();
            return;
        }
        if (CV_App.Instance.IsConnectServer())
        {
            if (TutorialManager.Instance.isTutorial)
            {
                (Data.fishData.serverBait_FishIndex, Data.fishData.IsReservePredator) = (tbStage.FishIndex[0], false);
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
        var pools = CV_PoolManager.Instance;
        pools.DeSpawn(CV_PoolManager.ePoolMgrCategory.Effect, LurePlop);
        SetViewActiveFishingButtons(false);
        fishMoveWaterEffect = pools.Spawn(CV_PoolManager.ePoolMgrCategory.Effect, "Water_Move");
        fishMoveWaterEffect.SetParent(null);
        SetActiveMoveWaterEffect(true);

        if (CV_App.Instance.IsConnectServer()) fishId = Data.fishData.serverBait_FishIndex;
        Data.fishData.SetTbFish(fishId);
        (fishTransform, fish) = SpawnFish(isPredator: false);
        fish.SetStatus(Bite_action);
        Drip(3);
        tensionBar.InitFever();
    }

    (SceneObject, LW_Fish) SpawnFish(bool isPredator)
    {
        var model = CV_PoolManager.Instance.SpawnFish(fishId);
        model.SetParentLocalReset(null);
        var spawned = model.GetOrAddComponent<LW_Fish>();
        spawned.Init(this, isPredator);
        return (model, spawned);
    }

    void EnterBiting()
    {
        CV_Sound.Instance.PlayEffect(Data.fishData.GetTbFish().IsBoss() ? eSound.Jingle_Bite_Boss : eSound.Jingle_Bite);
        LookAtFish(7, 0.5f);
        Tween.Turn(fishParent, new(0, 0, 7), 0.5f);
        SetInvoke(InvokeCameraStrikeMoveComplete, 0.5f);
        InitPartnerAutoSkill();
        InitTotalPlayerAbility();
        fish!.SetStatus(Biting);
        TellToHold();
    }

    // The larger the fish, the further the camera keeps away.
    void LookAtFish(int motor, float seconds)
    {
        var (camera, scale) = (CV_Camera.Instance, fish!.GetFishScale());
        camera.SetCameraControllerAnchorOffset(motor, new(GetCameraOffSetForFish(scale), 0, 0));
        camera.SetCameraControllerAnchor(motor, fishParent);
        camera.SetDistanceFromAnchor(motor, GetCameraDistanceForBiteFish(scale));
        camera.CameraControllerMotos(motor, true, seconds);
    }

    // ---- the fight and its ends ----

    void EnterFighting()
    {
        SetViewActiveFishingButtons(true);
        partnerInfo.SetReadyPartnerActiveSkill(true, true);
        Buttons["Button_StopAuto"].Active = Data.CheckAutoPlay();
        CV_Camera.Instance.SetActiveZoom(true);
        CV_Camera.Instance.SetIsActiveFightingFov(true);
        CV_Sound.Instance.StopEffect(eSound.FX_Environ_Sea);
        CV_Sound.Instance.StopEffect(eSound.FX_Environ_Gull);
        CV_Sound.Instance.PlayBgm(Data.fishData.GetTbFish().Rarity >= 5 ? eSound.BGM_Fighting_Boss : eSound.BGM_Fighting);
        tensionBar.SetActive(true, false);
        (totalFishDamage, fightingTime) = (0, 0);
        masterCupInfo.SetStartFighting();
        fish!.SetStatus(Fighting);
        SetFightingCamera(0.2f);
        Invoke(TellWhenToLetGo, 3);
    }

    void EnterFishCatch()
    {
        InitBoatRotation();
        masterCupInfo.SetActive(false);
        CV_Camera.Instance.InitFightingFov();
        CV_Vibration.Success();
        StopAllSound();
        waterSplashOnCamera.ActiveSplash();
        HideFightingInfo();
        castBar.SetActive(false);
        brakeBar.SetActive(false);
        SetWarningEffect(false);
        DespawnFishMoveWaterEffect();
        fish!.SetStatus(Fish_catch);
        Drip(6);

        if (CV_App.Instance.isNewFishCatchCamera)
        {
            LookAtFish(10, 1.1f);
            return;
        }
        SetFightingCamera(0);
        CV_Camera.Instance.SetCameraControllerTargetOffset(9, new(GetCameraOffSetForFish(fish.GetFishScale()), 0, 0));
        CV_Camera.Instance.SetCameraControllerTarget(9, fishParent);
        CV_Camera.Instance.CameraControllerMotos(9, true, 0);
    }

    void HideFightingInfo()
    {
        SetViewActiveFishingButtons(false);
        partnerInfo.SetReadyPartnerActiveSkill(false, true);
        btnReel.Active = false;
        tensionBar.SetActive(false, true);
        feverActiveInfo.SetActive(false);
        noticeFeverTime.SetActive(false);
        noticeFeverResult.SetActive(false);
        SetFishDieNoti(false);
        highComboEffect.SetActive(false, true);
    }

    void EnterFishEscape()
    {
        InitBoatRotation();
        masterCupInfo.SetActive(false);
        CV_Camera.Instance.SetIsUpFightingFov(false);
        CV_Vibration.Fail();
        StopAllSound();
        CV_Sound.Instance.PlayEffect(eSound.FX_Rod_Cut);
        PlayEffectSeaRipple();
        CancelInvoke();
        HideFightingInfo();
        fish!.SetStatus(Fish_escape);
        SetFightingCamera(0);
    }

    void EnterLanding()
    {
        PlayEffectSeaRipple();
        CancelInvoke();
        Time.Scale = 1;
        ShowWhiteFadeEffect();
        SetActiveLandingLine(true);
        SetLandingLineColors();
        fish!.SetStatus(Landing);
        DespawnFishMoveWaterEffect();
        CV_Camera.Instance.CameraControllerMotos(14, false, 0);
        CV_Camera.Instance.SetForLandingCamera(fish.GetFishScale());
        fishingResult.SetResult(true);
    }

    void EnterPredation()
    {
        CV_Sound.Instance.StopBgm(eSound.BGM_Fighting);
        SetReelPress(false);
        tensionBar.SetActive(false, false);
        SetViewActiveFishingButtons(false);
        partnerInfo.SetReadyPartnerActiveSkill(false, true);
        Data.fishData.IsReservePredator = false;
        if (CV_App.Instance.IsConnectServer()) fishId = Data.fishData.serverBitingFishIndex;
        Data.fishData.SetPredatorFish(fishId);
        (predatorFishTransform, predatorFish) = SpawnFish(isPredator: true);
        predatorFish.SetStatus(Predation);
    }

    // ---- begin, begin again, leave ----

    public void Init(eInGameStatus status)
    {
        HideWhiteFadeEffect();
        castingDistanceInfo.SetActive(false);
        fishingResult.Init(this);
        castBar.Init(this);
        tensionBar.Init(this);
        feverActiveInfo.Init(this);
        SetStatus(status);
        SetFightingEvent(eFightingEvent.None);
        noticeCastResult.Init();
        noticeBrakeResult.Init(this);
        noticeStrike.Init(this);
        noticePredator.Init(this);
        noticeFeverTime.Init(this);
        noticeFeverResult.Init(this);
        fishInfo.Init(this);
        Data.fishEventData.Init(this);
        Data.fishStatusData.Init(this);
        SetReelPress(false);
        if (status == Fishing_Prepare_Delay) isRetrySameFish = false;
    }

    public void StartCastReady()
    {
        isFromResult = false;
        CV_Camera.Instance.CameraControllerMotos(4, false, 0);
        HideBars();
        Init(Cast_ready);
        if (Data.isFromInGamePopupMenu)
        {
            Data.isFromInGamePopupMenu = false;
            CallBackPopupMenu();
        }
        partnerViewStatus = eInGamePartnerViewStatus.Cast_Ready;
    }

    public void Restart(eInGameStatus status, bool fromFail, bool isRetrySameFish)
    {
        CV_Camera.Instance.CameraControllerMotos(4, fromFail, fromFail ? 0.5f : 0);
        (isFromResult, isFromResultFail, this.isRetrySameFish) = (true, fromFail, isRetrySameFish);
        Init(status);
    }

    // To the lobby, or to a new play in the same waters.
    public void StopGame(bool isGoLobby)
    {
        CancelInvoke();
        rod.CancelInvoke();
        rod.rodLine?.CancelInvoke();
        npc.CancelInvoke();
        fish?.CancelInvoke();
        AllDeSpawn();
        StopAllSound();
        FlowNavigationHelper.ChangeScene(isGoLobby ? eScene.Lobby : eScene.InGame);
    }

    public void AllDeSpawn()
    {
        if (nowStatus is Casting or Bite_ready) castingDistanceInfo.SetActive(false);
    }
}
