using System.Collections;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Client;

// The phase that the play is in. Only SetStatus changes it, and tells the partner, the rod and auto play.
partial class LW_InGame_Ui
{
    public eInGameStatus nowStatus { get; private set; } = None;
    public int retryCount;                               // how often the player has tried for this fish again
    public bool isFromResult;                            // this cast follows the result of another one
    bool isFromResultFail;                               // the fish of that other cast was lost
    public float totalFishDamage, fightingTime;          // of this fight; the time in seconds

    SceneObject? sunGlasses;

    public void SetStatus(eInGameStatus status)
    {
        nowStatus = status;
        reel.TakeAway();
        switch (status)
        {
            case Fishing_Prepare_Delay: EnterIntro(); break;
            case Fishing_Sunglasses_Give:
                CV_Sound.Instance.PlayEffect($"VC_Give_{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}");
                Then(1.2f, Fishing_Sunglasses);
                break;
            case Fishing_Sunglasses: Then(1, Fishing_Sunglasses_Info); break;
            case Fishing_Sunglasses_Info:
                uiPartnerInfo.Active = uiStartInfo.Active = true;
                Then(1.3f, Fishing_Hifive);
                break;
            case Fishing_Hifive:
                GiveSunGlassesBack();
                Then(0.8f, Fishing_Hifive_1);
                break;
            case Fishing_Hifive_1:
                uiPartnerInfo.Active = false;
                MoveCamera(PlayView.BesideBoat, 0.5f, Fishing_Hifive_2);
                break;
            case Fishing_Hifive_2: MoveCamera(PlayView.AboveBoat, 1.5f, Fishing_Hifive_3); break;
            case Fishing_Hifive_3: MoveCamera(PlayView.BehindPlayer, 0.8f, Fishing_Hifive_end); break;
            case Fishing_Hifive_end:
                cameraMoods.SetReadyCamera(0.8f);
                fxReadyButtons.SetActive(true);
                break;
            case Cast_ready: EnterCastReady(); break;
            case Cast_pinMove: EnterCastPinMove(); break;
            case Casting:
                CV_Sound.Instance.StopEffect(eSound.FX_UI_Pin_Cast);
                partnerTalk.DespawnInGamePartnerNotice();
                break;
            case Bite_ready: EnterBiteReady(); break;
            case Bite_action: EnterBiteAction(); break;
            case Biting: EnterBiting(); break;
            case Fighting: EnterFighting(); break;
            case Fish_catch: EnterFishCatch(); break;
            case Fish_escape: EnterFishEscape(); break;
            case Fail:
                boat.InitBoatRotation();
                fish!.SetStatus(Fail);
                fishingResult.SetResult(false);
                break;
            case Landing: EnterLanding(); break;
            case Predation: EnterPredation(); break;
        }
        npc.SetStatus(nowStatus);
        rod.SetStatus(nowStatus);
        autoPlayer.Follow();

        void MoveCamera(int view, float seconds, eInGameStatus next)
        {
            CV_Camera.Instance.Ride(view, seconds);
            Then(seconds, next);
        }
    }

    // ---- what follows by itself after some seconds of game time; with 0 seconds, in the next step of the world ----

    public void Then(float seconds, eInGameStatus next) => Then(seconds, () => SetStatus(next));
    public void Then(float seconds, eFightingEvent next) => Then(seconds, () => SetFightingEvent(next));
    void Then(float seconds, Action step) => StartRoutine(SetCoroutine(seconds, step));

    // Does nothing when the fish has been caught or has got away meanwhile. Otherwise only the end of the play cancels it.
    IEnumerator SetCoroutine(float seconds, Action step)
    {
        yield return seconds > 0 ? Wait.Seconds(seconds) : null;
        if (nowStatus is not (Fish_catch or Fish_escape or Fail or Landing)) step();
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
        SetStatus(status);
        SetFightingEvent(eFightingEvent.None);
    }

    public void StartCastReady()
    {
        isFromResult = isFromResultFail = false;
        cameraMoods.SetReadyCamera(0);
        Init(Cast_ready);
        if (!Data.isFromInGamePopupMenu) return;
        Data.isFromInGamePopupMenu = false;
        OnBtnMenu();
    }

    public void Restart(eInGameStatus status, bool fromFail)
    {
        cameraMoods.SetReadyCamera(fromFail ? 0.5f : 0);
        isFromResult = true;
        isFromResultFail = fromFail;
        Init(status);
    }

    /// <summary>Leaves for the harbour, or begins a new play in the same waters.</summary>
    public void StopGame(bool isGoLobby) => FlowNavigationHelper.ChangeScene(isGoLobby ? eScene.Lobby : eScene.InGame);

    // Called however a play ends: what it has borrowed, planned, covered up or slowed down
    // must not reach into the next play, nor into another scene.
    void AllDeSpawn()
    {
        StopRoutines();
        foreach (Component planner in new Component[] { this, autoPlayer, cameraMoods, rod, rod.rodLine, npc }) planner.CancelInvoke();
        Time.Scale = 1;
        reel.TakeAway();
        sea.GiveBackAll();
        LurePlop = null;
        hooked.GiveBack();
        GiveSunGlassesBack();

        foreach (var parent in new[] { fishDamageParent.Object, fishInfo.fishRecoveryParent, fishInfo.fishStatusDamageParent })
            foreach (var number in parent.Children.ToArray())
                CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Effect, number);

        partnerSkills.PutAway();
        SetRunAwayWater(false);
        foreach (var cover in new[] { whiteFadeEffect, runAwayEffectCanvasGroup, castingDistanceInfo }) cover.Active = false;
        HideBars();
        partnerTalk.Silence();
        _partnerViewController.Close();
    }

    void GiveSunGlassesBack()
    {
        CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.PlayerAccessories, sunGlasses);
        sunGlasses = null;
    }
}
