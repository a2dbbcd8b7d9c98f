using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The player's hands with rod and reel. What they do follows the play; during the fight it follows the reel button and the fish.</summary>
public sealed class LW_Rod : Component
{
    const float lureLineGap = -0.2f;                     // from the rod's tip down to the hanging lure
    const float FovResetPace = 30;                       // degrees a second
    static readonly float[] startTensionShakeTime = [2, 4];  // seconds into the fight until which the tension bar shakes hard, and then a little

    public LW_Lure lure { get; private set; } = null!;
    public InGame_LineRender rodLine { get; private set; } = null!;
    public LW_ReelDistanceInfo? reelDistanceInfo { get; private set; }

    LW_InGame_Ui inGame = null!;
    PlayerCharacterSystem _playerCharacterSystem = null!;
    eInGameStatus nowStatus;
    eFightingEvent nowFightingEvent;
    bool _isSeen;                                        // true while the player's hands and the rod are shown
    float startTensionShakeFlowTime;                     // seconds since the fight began, counted until its first shaking is over
    float tensionEffectTime;                             // seconds since the shaking tension bar last turned back
    float runawayCameraFOV;                              // degrees
    bool isTensionShakeLeft;
    Vector3 tensionOriginPos;                            // where the tension bar stands when nothing shakes it
    float tensionPosX;                                   // how far it is shaken aside from there

    public void Init(LW_InGame_Ui page)
    {
        inGame = page;
        if (_playerCharacterSystem == null)
        {
            _playerCharacterSystem = Object.AddComponent<PlayerCharacterSystem>();
            _playerCharacterSystem.Load(CV_Define.PLAYER_BASE_PARTS_INDEX);
            lure = new SceneObject("Lure").AddComponent<LW_Lure>();
            rodLine = new SceneObject("RodLine").AddComponent<InGame_LineRender>();
        }
        lure.Init(this, page);
        _playerCharacterSystem.WearWatch();
        RefreshAll();
        tensionOriginPos = page.tensionBar.Object.LocalPosition;
        rodLine.SetEndPosition(lure.Ring);
    }

    /// <summary>Takes the rod, reel, line and lure that the player has equipped.</summary>
    public void RefreshAll()
    {
        var gear = GameIoc.InventoryViewModel;
        _playerCharacterSystem.RefreshRodAndReel();
        rodLine.Init(this);
        rodLine.SetColors(gear.GetEquipItemByType((int)eItemType.Line)?.itemIndex ?? 0);
        lure.SetModel(gear.GetEquipItemByType((int)eItemType.Lure)?.itemIndex ?? CV_Define.DEFAULT_LURE_ITEM_INDEX);
        reelDistanceInfo = Object.Find("Canvas")?.GetOrAddComponent<LW_ReelDistanceInfo>();
        reelDistanceInfo?.Init(gear.GetEquipItemMeshType((int)eItemType.Reel) == (int)eItemMeshType.View_Distance_Type);
    }

    public void SetStatus(eInGameStatus status)
    {
        nowStatus = status;
        switch (status)
        {
            case eInGameStatus.Fishing_Prepare_Delay: SetActive(false); break;
            case eInGameStatus.Fishing_Sunglasses:
                SetActive(true);
                rodLine.Object.SetActive(false);         // until the hands hold the rod again
                RodAniPlay(eRodAniValue.h_sunglasses);
                break;
            case eInGameStatus.Fishing_Hifive:
                lure.SetActive(true);
                rodLine.Object.SetActive(true);
                RodAniPlay(eRodAniValue.h_enter_hifive);
                break;
            case eInGameStatus.Fishing_Hifive_1: SetActiveSkinnedMeshRenderers(false); break;  // from outside, one would see hands without a body
            case eInGameStatus.Fishing_Hifive_end:
                RodAniPlay(eRodAniValue.h_standby_loop);
                Invoke(ComeBack, 0.7f);
                break;
            case eInGameStatus.Cast_ready:
                SetActive(true);
                lure.SetActive(true);
                rodLine.InitLineInfo();
                rodLine.ResetLinePositionCount();
                PlaceTensionBar(0);
                Object.LocalRotation = Quaternion.Identity;
                RodAniPlay(inGame.isFromResult ? eRodAniValue.h_failed_standby : eRodAniValue.h_standby_loop);
                reelDistanceInfo?.SetDistance(0);
                SetActiveSkinnedMeshRenderers(true);
                break;
            case eInGameStatus.Casting:
                SetActiveSkinnedMeshRenderers(true);
                RodAniPlay(eRodAniValue.h_casting);
                lure.SetCasting();
                Invoke(InvokePlayCastingSound, 0.45f);
                Invoke(SetCastingCamera, 1);
                break;
            case eInGameStatus.Bite_ready:
                rodLine.ResetLinePositionCount();
                rodLine.isFallDownWater = false;
                rodLine.SetEndPosition(lure.Ring);
                RodAniPlay(eRodAniValue.h_casting_loop);
                break;
            case eInGameStatus.Bite_action:
                lure.SetActive(false);
                RodAniPlay(eRodAniValue.h_bite);
                break;
            case eInGameStatus.Fighting: startTensionShakeFlowTime = 0; break;
            case eInGameStatus.Fish_catch:
                RodAniPlay(eRodAniValue.h_landing);
                // A whale is seen from so far away that the line would run across its face. It leaps by itself.
                if (inGame.fish!.tbFish.IsWhale()) rodLine.Object.SetActive(false);
                break;
            case eInGameStatus.Fish_escape:
                RodAniPlay(eRodAniValue.h_failed);
                reelDistanceInfo?.SetDistance(0);
                break;
            case eInGameStatus.Landing:
                RodAniPlay(eRodAniValue.h_standby_loop);
                SetActiveSkinnedMeshRenderers(false);
                break;
        }
    }

    public void SetFightingEvent(eFightingEvent fightingEvent)
    {
        nowFightingEvent = fightingEvent;
        switch (fightingEvent)
        {
            case eFightingEvent.RunAway_end: CV_Camera.Instance.SetInitCamera(); break;
            case eFightingEvent.RunAway_pinMove:
                runawayCameraFOV = CV_Define.RUNAWAY_PINMOVE_CAMERA_FOV;
                CV_Camera.Instance.SetForRunAwayCamera(runawayCameraFOV);
                RodAniPlay(eRodAniValue.h_drag);
                break;
            case eFightingEvent.Fever_start: RodAniPlay(eRodAniValue.h_tug_fever_loop); break;
        }
    }

    void SetActive(bool isActive)
    {
        Object.SetActive(isActive);
        rodLine.Object.SetActive(isActive);
        if (!isActive) lure.SetActive(false);
    }

    // Lets the hands rise into the picture, as they would appear from nowhere otherwise.
    void ComeBack()
    {
        SetActiveSkinnedMeshRenderers(true);
        var place = Object.LocalPosition;
        Object.LocalPosition = place with { Y = place.Y - 2 };
        Tween.LocalY(Object, place.Y, 0.45f, Ease.OutCubic);
    }

    /// <summary>Shows or hides the player's hands, the rod and the line. Hidden, they go on moving.</summary>
    public void SetActiveSkinnedMeshRenderers(bool isActive)
    {
        foreach (var renderer in Object.GetComponentsInChildren<MeshRenderer>()) renderer.Enabled = isActive;
        rodLine.Object.SetActive(isActive);
        if (nowStatus < eInGameStatus.Casting) lure.SetActive(isActive);
        _isSeen = isActive;
    }

    void RodAniPlay(eRodAniValue _aniName) => _playerCharacterSystem.Animator.Play(_aniName.ToString());

    // ---- the cast ----

    void InvokePlayCastingSound()
    {
        CV_Sound.Instance.PlayEffect(eSound.FX_Rod_Throw);
        CV_Vibration.Casting();
        inGame.castingDistanceInfo.Init(inGame);
    }

    // Lets the camera follow the flying lure, and look ahead again a second later.
    void SetCastingCamera()
    {
        CV_Camera.Instance.SetCameraControllerTarget(PlayView.Lure, lure.Object);
        CV_Camera.Instance.CameraControllerMotos(PlayView.Lure, true, 0.5f);
        Invoke(SetBiteReadyCamera, 1);
    }

    void SetBiteReadyCamera() => CV_Camera.Instance.CameraControllerMotos(PlayView.Ready, true, 1);

    public void InvokeBiteReady(float _delayTime) => inGame.Then(_delayTime, eInGameStatus.Bite_ready);

    // ---- every step ----

    protected override void OnUpdate()
    {
        if (inGame == null) return;
        if (nowStatus == eInGameStatus.Fish_escape) ResetCameraFov();
        if (nowStatus == eInGameStatus.Fighting) Fight();
    }

    void Fight()
    {
        if (nowFightingEvent is eFightingEvent.None or eFightingEvent.RunAway_warning) Reel();
        else if (nowFightingEvent == eFightingEvent.RunAway_brake) ResetCameraFov();

        if (startTensionShakeFlowTime <= startTensionShakeTime[1])
        {
            startTensionShakeFlowTime += Time.Delta;
            ShakeTension();
        }
        if (inGame.fish is not { } fish) return;
        var seen = Object.ToLocal(inGame.fishParent.Position);
        float angle = MathF.Atan2(seen.X, seen.Z) * 180 / MathF.PI * 1.5f;
        Object.LocalAngles = Object.LocalAngles with { Z = angle };
        inGame.boat.SetBoatRotation(angle, inGame.isReelPress);
        reelDistanceInfo?.SetDistance(fish.nowDistance);
    }

    void Reel()
    {
        var ani = eRodAniValue.h_unwind;
        if (inGame.isReelPress)
        {
            bool isHard = inGame.reel.IsLong || CV_DataManager.Instance.fishEventData.Look.ShakesRod;
            ani = isHard ? eRodAniValue.h_tug_shake : eRodAniValue.h_tug;
            if (isHard) ShakeTension();
        }
        else PlaceTensionBar(0);
        _playerCharacterSystem.Animator.SetInteger(CV_Define.ROD_ACTION, (int)ani);
    }

    void ShakeTension()
    {
        var (speed, interval) = startTensionShakeFlowTime <= startTensionShakeTime[0] ? (120, 0.04f) : (60, 0.07f);
        tensionEffectTime += Time.Delta;
        if (tensionEffectTime > interval)
        {
            tensionEffectTime = 0;
            tensionPosX = 0;
            isTensionShakeLeft = !isTensionShakeLeft;
        }
        PlaceTensionBar(tensionPosX + (isTensionShakeLeft ? -speed : speed) * Time.Delta);
    }

    void PlaceTensionBar(float x)
    {
        tensionPosX = x;
        inGame.tensionBar.Object.LocalPosition = tensionOriginPos + new Vector3(x, 0, 0);
    }

    // Puts the tension bar back. The page keeps it for the next play, which would begin with a bar that is off its place.
    protected override void OnDestroy()
    {
        if (inGame.IsAlive()) PlaceTensionBar(0);
    }

    // Narrows the view again, which was widened when the fish bolted.
    void ResetCameraFov()
    {
        if (runawayCameraFOV <= CV_Define.INIT_CAMERA_FOV) return;
        runawayCameraFOV = MathF.Max(CV_Define.INIT_CAMERA_FOV, runawayCameraFOV - FovResetPace * Time.Delta);
        CV_Camera.Instance.SetTargetFOV(runawayCameraFOV);
    }

    // ---- the line ----

    // Draws the line in a late update, after the animator has moved the rod.
    protected override void OnLateUpdate()
    {
        if (inGame == null) return;
        bool isReelRead = _isSeen && nowStatus != eInGameStatus.Fail;
        inGame.ShowReelDistance(isReelRead && reelDistanceInfo is { Object.IsActive: true } ? reelDistanceInfo : null);
        if (nowStatus == eInGameStatus.Casting)
        {
            if (!lure.isThrown) lure.SetPosition(HangingPoint);
            rodLine.UpdateLine(lure.Ring.Position);
            return;
        }
        rodLine.SetUpdateGuidePosition();
        if (nowStatus is >= eInGameStatus.Fishing_Hifive and <= eInGameStatus.Cast_pinMove or eInGameStatus.Fish_escape or eInGameStatus.Fail)
        {
            lure.SetPosition(HangingPoint);
            rodLine.SetEndPosition(HangingPoint);
        }
    }

    Vector3 HangingPoint => rodLine.Tip + new Vector3(0, lureLineGap, 0);

    /// <summary>Chooses what hangs on the line.</summary>
    public void SetLineTarget(SceneObject _pos) => rodLine.SetEndPosition(_pos);
}
