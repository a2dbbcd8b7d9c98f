using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;
using static Brinecast.Client.eCoroutineType;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Client;

// What the play is at. SetStatus alone changes it, and tells all who follow.
partial class LW_InGame_Ui
{
    public eInGameStatus nowStatus { get; private set; } = None;
    public int retryCount;                               // how often the player has tried for this fish again
    public bool isFromResult;                            // the play follows another one
    bool isFromResultFail;                               // which was lost
    public float totalFishDamage, fightingTime;

    SceneObject? sunGlasses;
    int fishId;

    public void SetStatus(eInGameStatus status)
    {
        nowStatus = status;
        reel.TakeAway();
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
                GiveSunGlassesBack();
                SetInvoke(InvokeFishingHiFive_1, 0.8f);
                break;
            case Fishing_Hifive_1:
                uiPartnerInfo.Active = false;
                MoveCamera(1, 0.5f, InvokeFishingHiFive_2);
                break;
            case Fishing_Hifive_2: MoveCamera(2, 1.5f, InvokeFishingHiFive_3); break;
            case Fishing_Hifive_3: MoveCamera(3, 0.8f, InvokeFishingHiFive_end); break;
            case Fishing_Hifive_end:
                cameraMoods.SetReadyCamera(0.8f);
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
        autoPlayer.Follow();

        void MoveCamera(int motor, float seconds, eCoroutineType next)
        {
            CV_Camera.Instance.CameraControllerMotos(motor, true, seconds);
            SetInvoke(next, seconds);
        }
    }

    // ---- begin, begin again, leave ----

    public void Init(eInGameStatus status)
    {
        AllDeSpawn();
        fishingResult.Init(this);
        castBar.Init(this);
        tensionBar.Init(this);
        feverActiveInfo.Init(this);
        noticeCastResult.Init();
        noticeBrakeResult.Init(this);
        noticeStrike.Init(this);
        noticePredator.Init(this);
        noticeFeverTime.Init(this);
        noticeFeverResult.Init(this);
        fishInfo.Init(this);
        Data.fishEventData.Init(this);
        Data.fishStatusData.Init(this);
        partnerViewStatus = eInGamePartnerViewStatus.Cast_Ready;
        SetStatus(status);
        SetFightingEvent(eFightingEvent.None);
    }

    public void StartCastReady()
    {
        isFromResult = isFromResultFail = false;
        cameraMoods.SetReadyCamera(0);
        Init(Cast_ready);
    }

    public void Restart(eInGameStatus status, bool fromFail)
    {
        cameraMoods.SetReadyCamera(fromFail ? 0.5f : 0);
        (isFromResult, isFromResultFail) = (true, fromFail);
        Init(status);
    }

    // To the lobby, or to a new play in the same waters.
    public void StopGame(bool isGoLobby) => FlowNavigationHelper.ChangeScene(isGoLobby ? eScene.Lobby : eScene.InGame);

    // However a play ends: what it has borrowed, planned, covered up or slowed down doesn't reach into the next one, nor into another scene.
    public void AllDeSpawn()
    {
        foreach (Component planner in new Component[] { this, autoPlayer, cameraMoods, rod, rod.rodLine, npc }) planner.CancelInvoke();
        Time.Scale = 1;
        reel.TakeAway();
        sea.GiveBackAll();
        (LurePlop, fishMoveWaterEffect) = (null, null);
        GiveSunGlassesBack();
        RemoveFish(ref fish, ref fishTransform);
        RemoveFish(ref predatorFish, ref predatorFishTransform);

        SetActiveBrakeArrow(false);
        SetRunAwayWater(false);
        foreach (var cover in new[] { whiteFadeEffect, warningEffect, runAwayEffectCanvasGroup, castingDistanceInfo }) cover.Active = false;
        HideBars();
        DespawnInGamePartnerNotice();
        partnerNoticeSmall.Despawn();
        highComboEffect.SetActive(false, true);
    }

    void GiveSunGlassesBack()
    {
        CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.PlayerAccessories, sunGlasses);
        sunGlasses = null;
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
}
