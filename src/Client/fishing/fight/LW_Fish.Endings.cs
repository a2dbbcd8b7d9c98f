using System.Collections;
using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

partial class LW_Fish
{
    const float SlowMotion = 0.1f, CatchViewTime = 2;
    const float BeforeBow = 4;                           // a fish that is caught nearer to the boat than this would leap through it
    const float LargestPrey = 0.45f;                     // of the predator's length, or one wouldn't see its face
    const string BodyMiddle = "Bone004";                 // the part of a fish's model at which a predator bites
    static readonly Vector3 LandingPosition = new(0.634f, 2.914f, 2.626f), LandingAngles = new(-90, 0, 25);
    float _swing, _swingSpeed;                           // of a landed fish on its line: degrees, and degrees a second

    // ---- reeled in: a leap with slow motion at its top, then it hangs on the line above the deck ----

    void SetFishCatch()
    {
        CV_Sound.Instance.PlayEffect(eSound.Jingle_Landing);
        BreakOffJump();
        Tween.Kill(Object);                              // right after a leap, the fish still rises to the surface
        fishParent.Position = fishParent.Position with { Y = SwimLift, Z = MathF.Max(BeforeBow, fishParent.Position.Z) };
        Object.LocalPosition = Vector3.Zero;             // the model has to be where its parent is, as the camera looks at that
        StartJump(eJumpType.Catch);
        HideFishInfo();
    }

    void CatchJump()
    {
        fishParent.LocalRotation = Quaternion.Identity;
        Object.LocalAngles = isWhale ? new(-30, -90, 60) : new(-45, -90, 0);
        var jump = Tween.Sequence(Object)
            .Append(Tween.Move(fishParent, fishParent.Position with { Y = CV_Util.RandomRange(5f, 5.5f) }, 1, Ease.OutCirc));
        if (isWhale) jump.Insert(0, Tween.Turn(Object, new(-30, -90, 20), 1));
        jump.OnDone(() =>
        {
            Time.Scale = SlowMotion;
            if (isWhale) Tween.Turn(Object, new(0, -90, 0), 2);
            StartRoutine(ViewCatch());
        });
    }

    IEnumerator ViewCatch()
    {
        yield return Wait.UnslowedSeconds(CatchViewTime);
        inGame.SetStatus(eInGameStatus.Landing);
    }

    void SetLanding()
    {
        Tween.Kill(Object);
        jumpType = eJumpType.None;
        fishParent.Position = Vector3.Zero;
        fishParent.Rotation = Quaternion.Identity;
        Object.Position = LandingPosition;
        Object.LocalRotation = Pose.FromAngles(LandingAngles) * Quaternion.Inverse(GetFishMouthObj()?.LocalRotation ?? Quaternion.Identity);
        SetFishScale(CV_App.Instance.IsConnectServer() ? Data.fishData.serverBitingFishSize : tbFish.MinLength, false);
        _swing = _swingSpeed = 0;
        var touch = Object.GetOrAddComponent<TouchBox>();
        touch.Tapped = PlayLandingStruggleFromTouch;
        touch.Dragged = PlayLandingFishSwipe;
        PlayLandingStruggle(false);
    }

    public void PlayLandingStruggle(bool _isPlayerTouch)
    {
        CV_Vibration.Struggle();
        CV_Sound.Instance.PlayEffect(tbFish.IsWhale() ? eSound.FX_Fish_Whale_Struggle
            : tbFish.IsShark() ? eSound.FX_Fish_Shark_Struggle
            : IsLarge ? eSound.FX_Fish_Struggle_Big
            : eSound.FX_Fish_Struggle);
        fishAni.PlayAni(_isPlayerTouch ? LW_FishAni.eFishAni.Struggle : LW_FishAni.eFishAni.Landing_Struggle);
        _swingSpeed += 16;
    }

    // Lets the landed fish swing across the picture on its line, like a pendulum that comes to rest after some seconds.
    void Swing()
    {
        _swingSpeed -= (17 * _swing + 1.6f * _swingSpeed) * Time.Delta;
        _swing += _swingSpeed * Time.Delta;
        var top = inGame.LandingLineTop;
        fishParent.Rotation = Quaternion.CreateFromAxisAngle(CV_Camera.Instance.Object.Forward, float.DegreesToRadians(_swing));
        fishParent.Position = top - Vector3.Transform(top, fishParent.Rotation);
    }

    void PlayLandingStruggleFromTouch()
    {
        if (fishAni.GetAnimatorStateInfo() != nameof(LW_FishAni.eFishAni.landing_idle)) return;          // the last struggle isn't over
        inGame.ActiveWaterSplashOnCamera();
        PlayLandingStruggle(true);
        inGame.npc.SetNpcAniValueFromeFishTouch();
    }

    void PlayLandingFishSwipe(Vector2 by) => Object.LocalAngles -= new Vector3(0, by.X / 3, 0);

    public void SetDestroyTouchComponents()
    {
        if (GetComponent<TouchBox>() is { } touch) Object.Remove(touch);
    }

    // ---- got away: a last leap, then it is gone ----

    void SetFishEscape()
    {
        if (Data.IsStagePlay) Data.fishData.remainFishHp = (int)nowHp;
        BreakOffJump();
        enableMove = false;
        StartJump(eJumpType.Escape);
        HideFishInfo();
    }

    void EscapeJump()
    {
        if (!isWhale)
        {
            fishParent.LocalRotation = Quaternion.Identity;
            Object.LocalAngles = new(-45, -90, 0);
        }
        Tween.Sequence(Object)
            .Append(Tween.MoveY(fishParent, 2, 0.5f, Ease.OutCirc))
            .Append(Tween.MoveY(fishParent, isWhale ? -1.1f : -0.5f, 0.5f, Ease.InCirc))
            .Insert(0, Tween.Turn(Object, isWhale ? new(-15, 0, -120) : new(45, -90, 0), 1))
            .OnDone(CompleteJumpDown);
    }

    // ---- taken by a predator, with which the fight goes on ----

    // Lets the predator come as soon as the fish is weak enough. True while a predator lurks: the fish then doesn't leap for other reasons.
    bool CheckPredation()
    {
        if (status != eInGameStatus.Fighting || inGame.nowFightingEvent != eFightingEvent.None || IsDie() || !Fight.IsPrey) return false;
        int stage = inGame.tbStage.Index;
        if (Data.playerData.GetPredatorRadar(stage) is not { } radar
            || TableData.Instance.GetPredationInfo(stage, (int)radar.radarType) is not { } predation)
        {
            return false;
        }
        if (nowHp > predation.HpCondition / 100f * maxHp) return true;

        Data.fishEventData.InitFishEvent();
        jumpType = eJumpType.Predation_prey;
        HideFishInfo();
        inGame.SetStatus(eInGameStatus.Predation);
        StartJump(eJumpType.Predation_prey);
        return true;
    }

    void SetPredation()
    {
        var row = Data.fishData.tbPredatorFish;
        Fight.BeginWithPredator();
        var prey = inGame.fishParent.Find(BodyMiddle)?.Position ?? inGame.fishParent.Position;
        PutIntoWater(row, inGame.hooked.PredatorParent, new(prey.X, INIT_FISH_POS_Y - 2, prey.Z + 0.1f));
        SetFishScale(CV_App.Instance.IsConnectServer() ? Data.fishData.serverBitingFishSize : row.MinLength, true);
        StartJump(eJumpType.Predation_predator);
        inGame.fishInfo.SetFishStatus();
    }

    void PredatorJump() => Tween.Sequence(Object)
        .Append(Tween.MoveY(fishParent, bitePredatorJumpHeight, 0.5f, Ease.OutCirc))
        .After(0.5f)
        .OnStart(() => Object.LocalAngles = new(-40, -180, 0))
        .OnUpdate(CheckPreyPosition)
        .OnDone(OnCompletePredatorJumpBite);

    // The predator bites when its leap has brought it up to the prey. From then on one end of the prey sticks in its mouth.
    void CheckPreyPosition()
    {
        if (inGame.fish?.Object is not { } prey || GetFishRootObj() is not { } root || prey.Parent == root) return;
        if (inGame.fishParent.Find(BodyMiddle) is not { Position.Y: > 1 } middle || root.Position.Y < middle.Position.Y) return;
        prey.Position = prey.Position with { Y = Object.Position.Y };
        BitePredatorFish(prey, root);
    }

    void BitePredatorFish(SceneObject prey, SceneObject root)
    {
        CV_Vibration.BitePredator();
        float size = MathF.Min(inGame.fish!.GetFishScale() / GetFishScale(), LargestPrey);
        prey.SetParent(root, keepWorldPose: true);
        prey.LocalScale = new(size);
        prey.LocalAngles = inGame.fish.isBeforeMoveLeft ? new(0, 0, 100) : new(0, 180, -100);
        if (GetFishMouthObj() is { } mouth && prey.Find(BodyMiddle) is { } middle)
        {
            float preyLength = size * GetFishScale();
            prey.Position += mouth.Position + Object.Forward * 0.3f * preyLength - middle.Position;
        }
        inGame.fish.fishAni.PlayAni(LW_FishAni.eFishAni.f_bitten);
        fishAni.PlayAni(LW_FishAni.eFishAni.f_bitten);
        CV_Camera.Instance.SetCameraControllerAnchor(PlayView.Predator, inGame.hooked.PredatorParent);
    }

    void OnCompletePredatorJumpBite()
    {
        CV_Sound.Instance.PlayEffect(eSound.Jingle_Bite_Predator);
        inGame.SetPredationCameraMove();
        Tween.Sequence(Object).Append(Tween.MoveY(fishParent, 2, 5, Ease.OutCirc));
    }

    // The fight goes on, and the predator falls back into the water.
    void CompleteBitePredatorJumpTop()
    {
        Tween.Kill(Object);
        Tween.Sequence(Object).Append(Tween.Move(fishParent, initFishPos, 0.5f)).OnDone(CompleteJumpDown);
    }
}
