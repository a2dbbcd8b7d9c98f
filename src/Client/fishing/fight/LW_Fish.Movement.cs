using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

partial class LW_Fish
{
    const float LimitCheckTime = 0.3f, WaterEffectTime = 3;          // seconds
    public const float SwimLift = 0.92f;                 // how far above its parent the model swims, with its back out of the water
    // Width to height of the picture in which the fish's place is measured, whatever shape the window has.
    const float ScreenShape = CV_Define.DEFAULT_RESOLUTION_WIDTH / CV_Define.DEFAULT_RESOLUTION_HEIGHT;

    /// <summary>Runs in each step of the game.</summary>
    public void Step()
    {
        if (!enableMove || status is eInGameStatus.Fish_escape or eInGameStatus.Fail or eInGameStatus.Predation) return;
        if (status == eInGameStatus.Landing)
        {
            Swing();
            if (fishMouthObj.IsAlive()) inGame.SetLandingLinePosition(1, fishMouthObj.Position);
            return;
        }
        if (moveDirect == eFishMoveDirect.Jump)
        {
            if (jumpType == eJumpType.Normal)
            {
                fishPos = fishParent.Position + fishParent.Forward * moveSpeed * 0.5f * Time.Delta;
                fishParent.Position = fishPos;
            }
        }
        else Swim();

        // The wake moves on even while it is hidden during a leap, as the fish info follows it.
        inGame.hooked.SetWakePos(Object.Position);
        if (fishMouthObj.IsAlive()) inGame.rod.SetLineTarget(fishMouthObj);
        inGame.fishInfo.UpdateInfo();
        if (status == eInGameStatus.Fighting) FollowWithCamera();    // the fight may have ended in this very step
    }

    void Swim()
    {
        if (fightingEvent == eFightingEvent.RunAway_start) SwimToMiddle();
        else
        {
            fishPos += fishParent.Forward * moveSpeed * Time.Delta;
            CheckLimits();
            if (fightingEvent == eFightingEvent.RunAway_pinMove) SwimToMiddle();
            if (inGame.tensionBar.PassDamageLine() is { } line) Hit(line);
            UpdateDistance();
        }
        fishParent.Position = fishPos with { Y = INIT_FISH_POS_Y };
        ShowMood();
        if (isActiveFishInfo)
        {
            isActiveFishInfo = false;
            inGame.fishInfo.SetActive(true);
        }
        if (Fight.IsCaught)
        {
            inGame.SetStatus(eInGameStatus.Fish_catch);
            return;
        }
        if (jumpType == eJumpType.None && !CheckPredation()) CheckEventJump();
    }

    void UpdateDistance()
    {
        bool isFever = fightingEvent is eFightingEvent.Fever_notice or eFightingEvent.Fever_start or eFightingEvent.Fever_result;
        if (!isRunAway && !isFever) Fight.ChangeDistance();

        // Near the boat, the reel also pulls the fish straight ahead of it.
        if (inGame.isReelPress && nowDistance <= CV_Define.POINT_CASTING)
            fishPos.X = float.Lerp(fishPos.X, CV_Camera.Instance.Object.Position.X, MathF.Min(1, 2 * Time.Delta));
        fishPos.Z = Fight.PlaceInScene;

        if (nowDistance > 0
            && fishPos.Z <= CV_Define.POINT_CAMERA_FIGHTING
            && !Data.IsLesson
            && CV_Camera.Instance.IsActiveCameraControllerMotos(PlayView.WeakFish))
        {
            inGame.cameraMoods.LeaveWeakFish();
        }
    }

    void SwimToMiddle() => fishPos.X -= MathF.CopySign(MathF.Min(MathF.Abs(fishPos.X), moveSpeed * Time.Delta), fishPos.X);

    // Turns a fish back that swims out of the picture.
    void CheckLimits()
    {
        limitFishMoveLRCheckTime += Time.Delta;
        if (limitFishMoveLRCheckTime < LimitCheckTime || isCheckLimitX || IsDie()) return;
        limitFishMoveLRCheckTime = 0;
        int side = inGame.fishMoveDatumPoint.CheckLimitPos(fishPos);
        if (side == 0) return;
        isCheckLimitX = true;
        moveDirect = side < 0 ? eFishMoveDirect.Right : eFishMoveDirect.Left;
        ChangeDirect();
    }

    void CheckEventJump()
    {
        var fishEvent = Data.fishEventData;
        if (!fishEvent.TakeJump()) return;
        maxEventTime = fishEvent.maxEventTime;
        StartJump(eJumpType.Normal);
    }

    public void SetMoveSpeed(float _speed) => moveSpeed = isWhale ? _speed / 2 : _speed;

    // Turns the fish to where it is to swim, and to the other side some seconds later.
    void ChangeDirect()
    {
        CancelInvoke(ChangeDirect);
        if (moveDirect == eFishMoveDirect.Jump)
        {
            Jump();
            return;
        }
        float before = fishParent.LocalAngles.Y;
        float angle = moveDirect switch
        {
            eFishMoveDirect.Right => 90,
            eFishMoveDirect.Left => -90,
            eFishMoveDirect.None => 180,                             // an exhausted fish turns to the boat
            _ => 0
        };
        fishParent.LocalAngles = new(0, angle, 0);
        _lag = MathF.IEEERemainder(_lag + before - fishParent.LocalAngles.Y, 360);
        if (moveDirect != eFishMoveDirect.None) isBeforeMoveLeft = moveDirect == eFishMoveDirect.Left;
        if (isRunAway || IsDie()) return;
        Invoke(ChangeDirect, CV_Util.RandomRange(2, 5));
        if (isCheckLimitX) isCheckLimitX = false;                    // after turning back at the edge, it swims on that way twice as long
        else moveDirect = moveDirect == eFishMoveDirect.Right ? eFishMoveDirect.Left : eFishMoveDirect.Right;
    }

    // The camera turns to a fish that nears the edge of the picture. The fish's place is measured as if every window had the same shape, so that the
    // fight doesn't depend on the window.
    void FollowWithCamera()
    {
        if (CV_Camera.Instance.GetComponent<Camera>() is not { } camera) return;
        float place = 0.5f + (camera.ToViewport(fishParent.Position).X - 0.5f) * camera.Aspect / ScreenShape;
        int way = place < 0.3f ? -1 : place > 0.6f ? 1 : 0;
        inGame.cameraMoods.Pan(way * CameraSpeed() * Time.Delta);
    }

    float CameraSpeed() => moveSpeed * nowDistance switch
    {
        <= CV_Define.POINT_ZERO => 12,
        <= CV_Define.POINT_CASTING * 0.5f => 10,
        <= CV_Define.POINT_CASTING => 8,
        <= CV_Define.POINT_FIRST_LIMIT => 4,
        <= CV_Define.POINT_LAST_LIMIT => 2,
        _ => 1
    };

    // ---- jumps: the parent rises and falls, the model turns ----

    void StartJump(eJumpType type)
    {
        jumpType = type;
        moveDirect = eFishMoveDirect.Jump;
        ChangeDirect();
    }

    void Jump()
    {
        _lag = 0;
        if (jumpType == eJumpType.Predation_predator)
        {
            CV_Sound.Instance.PlayEffect(eSound.FX_Water_Jump_Large);
            fishAni.PlayAni(LW_FishAni.eFishAni.landing_idle);
        }
        else
        {
            if (status != eInGameStatus.Fish_catch)
            {
                CV_Sound.Instance.PlayEffect(IsLarge ? eSound.FX_Water_Jump_Large : eSound.FX_Water_Jump);
                if (isWhale) CV_Sound.Instance.PlayEffect(eSound.FX_Fish_Whale);
            }
            fishAni.PlayAni(isWhale ? LW_FishAni.eFishAni.landing_idle : LW_FishAni.eFishAni.Struggle);
        }
        inGame.hooked.SetActiveWake(false);
        SpawnWaterEffect("Water_Jumping_");
        Tween.LocalY(Object, 0, 0.1f);
        switch (jumpType)
        {
            case eJumpType.Bite: BiteJump(); break;
            case eJumpType.Normal: EventJump(); break;
            case eJumpType.Catch: CatchJump(); break;
            case eJumpType.Escape: EscapeJump(); break;
            case eJumpType.Predation_prey: Tween.Sequence(Object).Append(Tween.MoveY(fishParent, 1.5f, 0.5f, Ease.OutCirc)); break;
            case eJumpType.Predation_predator: PredatorJump(); break;
        }
    }

    void SpawnWaterEffect(string kind) => inGame.sea.Spawn(kind + waterParticleIndex, Object.Position with { Y = 0 }, WaterEffectTime);

    // The fish that has bitten leaps into the air, and hangs there until the fight begins.
    void BiteJump()
    {
        Object.LocalAngles = new(isWhale ? -30 : -45, -90, 0);
        var jump = Tween.Sequence(Object).Append(Tween.Move(fishParent, fishParent.Position with { Y = biteJumpHeight }, 0.5f));
        if (isWhale) jump.Insert(0, Tween.Turn(Object, new(-30, -90, -60), 0.5f));
        jump.OnDone(() =>
        {
            if (!isWhale) Tween.Turn(Object, new(-30, -90, 0), 0.5f);
            Tween.Sequence(Object).Append(Tween.Move(fishParent, initFishPos with { X = initFishPos.X - 0.1f, Y = 2.9f }, 0.5f));
        });
    }

    // The fight begins, and the fish falls back into the water.
    void CompleteBiteJumpTop()
    {
        Tween.Kill(Object);
        if (!isWhale) Tween.Turn(Object, new(45, -90, 0), 0.3f);
        Tween.Sequence(Object).Append(Tween.Move(fishParent, initFishPos, 0.3f)).OnDone(CompleteJumpDown);
    }

    void EventJump()
    {
        CV_Camera.Instance.SetInstanceZoom(0.1f);
        float half = maxEventTime * 0.5f;
        Tween.Sequence(Object)
            .Append(Tween.MoveY(fishParent, 2, half, Ease.OutCirc))
            .Append(Tween.MoveY(fishParent, -2.5f, half, Ease.InCirc))
            .Insert(0, Tween.Turn(Object, isWhale ? new(-15, 0, -120) : new(15, 0, 0), 1))
            .OnDone(CompleteJumpDown);
    }

    // Puts a leaping fish back into the water at once.
    void BreakOffJump()
    {
        if (moveDirect != eFishMoveDirect.Jump) return;
        Tween.Kill(Object);
        jumpType = eJumpType.None;
        Object.LocalRotation = Quaternion.Identity;
        Object.LocalPosition = Object.LocalPosition with { Y = SwimLift };
        fishAni.PlayAni(LW_FishAni.eFishAni.f_swim);
        inGame.hooked.SetActiveWake(true);
    }

    void CompleteJumpDown()
    {
        var jump = jumpType;
        float scale = GetFishScale();
        jumpType = eJumpType.None;
        CV_Sound.Instance.PlayEffect(IsLarge ? eSound.FX_Water_Splash_Large : eSound.FX_Water_Splash);
        Object.LocalRotation = Quaternion.Identity;
        fishAni.PlayAni(LW_FishAni.eFishAni.f_swim);
        SpawnWaterEffect("Water_Splash_");
        if (scale >= 2) CV_Camera.Instance.CameraControllerShake(scale < 3 ? 0.1f : 0.2f, 0, 0.5f, 0.1f);
        if (jump == eJumpType.Escape)
        {
            Object.LocalPosition = Object.LocalPosition with { Y = -5 };
            inGame.SetStatus(eInGameStatus.Fail);
            return;
        }
        Tween.LocalY(Object, SwimLift, 0.5f);
        if (jump == eJumpType.Bite) TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.InGame_CompleteBiting, 1);
        if (jump == eJumpType.Predation_predator) fishParent.LocalRotation = Quaternion.Identity;
        if (jump != eJumpType.Normal) isActiveFishInfo = true;
        inGame.hooked.SetActiveWake(true);
        bool goesLeft = jump == eJumpType.Bite ? CV_Util.RandomRange(0, 100) % 2 == 0 : isBeforeMoveLeft;
        moveDirect = IsDie() ? eFishMoveDirect.None : goesLeft ? eFishMoveDirect.Left : eFishMoveDirect.Right;
        ChangeDirect();
    }
}
