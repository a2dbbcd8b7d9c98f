/*
 * Drives the visible and audible side of a play by switching camera controllers, leaning the boat,
 * placing the fish's wake, fading the page and starting the sea sounds. InitPresentation comes
 * first, since it fetches the boat, water and landing line that other methods use without a check.
 * Timed steps are chained through Invoke: a camera method switches controllers and schedules the
 * one that follows. The wake and the partner's small notice come from CV_PoolManager, and their
 * fields are set to null once they are given up.
 */
using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// How a play is shown: cameras, boat, water, sky and the sounds around it.
partial class LW_InGame_Ui
{
    const int FightingMotor = 15, GroggyMotor = 16;
    const float BoatRollPace = 5;                        // degrees a second

    public SceneObject boat, CameraFightingTarget;
    public SceneObject? fishMoveWaterEffect;             // the wake of the fish
    public float fishGroggyCameraTime = 1.5f, fishGroggyCameraFishRemainHpRate = 10;

    readonly Widget whiteFadeEffect, warningEffect, partnerNoticeSmallParent, reelDistance;
    readonly Label reelDistanceText;
    SceneObject waterRenderer;
    LineRenderer landingLine;
    LW_InGame_PartnerNotice_Small? partnerNoticeSmall;

    /// <summary>
    /// Takes the scene's objects anew for each play and forgets a notice left from the last one.
    /// Both names looked up here must exist in the scene, the second with a LineRenderer.
    /// </summary>
    void InitPresentation(InGame_SceneMain scene)
    {
        (boat, waterRenderer, partnerNoticeSmall) = (scene.boat, scene.waterRenderer, null);
        CameraFightingTarget = scene.Object.Scene.Find("CameraFightingTarget")!;
        landingLine = scene.Object.Scene.Find("LandingLine")!.GetComponent<LineRenderer>()!;
        // Reads waterRenderer, so it must come after the assignment above.
        SetRunAwayWater(false);
    }

    // ---- cameras ----

    public void SetFightingCamera(float transSpeed)
    {
        var camera = CV_Camera.Instance;
        camera.SetCameraControllerOffset(FightingMotor, new(-0.21f, 2.45f, 1.08f));
        camera.SetCameraControllerTargetOffset(FightingMotor, new(0, -2.51f, 0));
        camera.CameraControllerMotos(FightingMotor, true, transSpeed);
    }

    public void InitFightingCameraTargetPosition() => CameraFightingTarget.LocalPosition = new(0, 0, 60);

    /// <summary>
    /// Shows the fish from an anchor on fishParent, then returns to the fighting camera after
    /// fishGroggyCameraTime, 1.5 seconds by default.
    /// </summary>
    public void SetFightingFishGroggyCamera()
    {
        var camera = CV_Camera.Instance;
        camera.SetCameraControllerAnchorOffset(GroggyMotor, new(0, 3, 3));
        camera.SetCameraControllerAnchor(GroggyMotor, fishParent);
        camera.CameraControllerMotos(GroggyMotor, true, 0.2f);
        Invoke(StopFishGroggyCamera, fishGroggyCameraTime);
    }

    void StopFishGroggyCamera() => CV_Camera.Instance.CameraControllerMotos(FightingMotor, true, 0.2f);

    public void CancelInvokeFishGroggyCamera()
    {
        // Cancelled before the early return, or the pending call would switch the camera once more
        // later on.
        CancelInvoke(StopFishGroggyCamera);
        StopFishGroggyCamera();
    }

    public void SetPredationCameraMove()
    {
        CV_Camera.Instance.CameraControllerMotos(11, true, 0.3f);
        Invoke(SetPredationTopViewCamera, 0.2f);
    }

    /// <summary>
    /// Runs 0.2 seconds after SetPredationCameraMove, so fish must still be set by then. The white
    /// flash covers the cut to controller 13 or 12, chosen by the side the fish last moved to.
    /// </summary>
    void SetPredationTopViewCamera()
    {
        ShowWhiteFadeEffect();
        CV_Camera.Instance.CameraControllerMotos(fish!.isBeforeMoveLeft ? 13 : 12, true, 0.1f);
        SetInvoke(eCoroutineType.InvokeCameraPredationMoveComplete, 0.1f);
    }

    /// <summary>
    /// Upper bounds are inclusive: a scale of 1.5 gives 0.4, and 1.6 gives 0.66.
    /// </summary>
    public static float GetCameraOffSetForFish(float fishScale) => fishScale switch { <= 1 => 0.22f, <= 1.5f => 0.4f, <= 2 => 0.66f, _ => 0.7f };
    /// <summary>
    /// Not a steady rise: the distance is greatest, 4, for scales above 1 up to 2, and falls back
    /// to 3 above 3.
    /// </summary>
    public static float GetCameraDistanceForBiteFish(float fishScale) => fishScale switch { <= 1 => 3, <= 2 => 4, <= 3 => 3.5f, _ => 3 };

    // ---- boat ----

    public void InitBoatRotation() => boat.LocalAngles = boat.LocalAngles with { Z = 0 };

    // While the player reels, the boat leans towards a fish that pulls from the side, and slowly comes up again.
    public void SetBoatRotation(float angle)
    {
        var angles = boat.LocalAngles;
        // Brings the angle into -180 to 180, so that 358 counts as -2 and the boat turns back the
        // short way.
        float roll = angles.Z > 180 ? angles.Z - 360 : angles.Z;
        bool isPulled = isReelPress && MathF.Abs(angle) >= 8;
        // The lean is opposite in sign to the pull: an angle of 35 gives -4 degrees, and one of 8
        // about -0.9. Below 8, or with the reel released, the target is level.
        float target = isPulled ? -4 * angle / 35 : 0;
        // For a positive angle the target is negative, so a smaller roll leans further; for a
        // negative angle it is the reverse. The boat thus holds its lean when the pull weakens but
        // stays at 8 or more.
        if (isPulled && angle > 0 == roll < target) return;          // leans further already
        float step = BoatRollPace * Time.Delta;
        // Moves by no more than one step and never past the target. From -4 degrees, coming level
        // takes 0.8 seconds.
        boat.LocalAngles = angles with { Z = roll + Math.Clamp(target - roll, -step, step) };
    }

    // ---- water ----

    public void SetActiveMoveWaterEffect(bool isActive) => fishMoveWaterEffect?.SetActive(isActive);

    // On the surface, however deep the fish is, and large enough to be seen from afar.
    public void SetMoveWaterEffectPos(Vector3 position)
    {
        if (fishMoveWaterEffect == null) return;
        fishMoveWaterEffect.LocalPosition = position with { Y = 0 };
        // A living fish of scale 1 at Z 10 gets (0.7 + 0.3) * (1 + 1) = 2. A dead one gets 0.4 at
        // any distance.
        fishMoveWaterEffect.LocalScale = new(fish!.IsDie() ? 0.4f : (0.7f + 0.3f * fish.GetFishScale()) * (1 + position.Z / 10));
    }

    public void DespawnFishMoveWaterEffect()
    {
        CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Effect, fishMoveWaterEffect);
        // With the field null, the other wake methods do nothing, so they cannot move an object
        // that is back in the pool.
        fishMoveWaterEffect = null;
    }

    // A fish that leaps out of the water.
    void Drip(float seconds) => CV_PoolManager.Instance.SpawnEffect("Water_Drips", seconds, default, System.Numerics.Quaternion.Identity, fishTransform);

    public void ActiveWaterSplashOnCamera() => waterSplashOnCamera.ActiveSplash();

    // Where the fish bolts, the sea rushes.
    void SetRunAwayWater(bool isRunAway) => waterRenderer.GetComponent<SeaFlow>()!.speed = isRunAway ? 9 : 0;

    public void SetActiveSkyAndWater(bool isActive)
    {
        SkyManager.Instance.SetActive(isActive);
        waterRenderer.SetActive(isActive);
    }

    // ---- over the picture ----

    // It fades by itself: nothing else of the play may leave it there, nor slow it down.
    public void ShowWhiteFadeEffect()
    {
        // A fade still running would go on lowering the alpha against the new one.
        Tween.Kill(whiteFadeEffect);
        (whiteFadeEffect.Active, whiteFadeEffect.Alpha) = (true, 1);
        Tween.Fade(whiteFadeEffect, 0, 0.4f, Ease.InQuad).Unscaled().OnDone(HideWhiteFadeEffect);
    }

    public void HideWhiteFadeEffect() => whiteFadeEffect.Active = false;
    public void SetWarningEffect(bool isActive) => warningEffect.Active = isActive;

    // What the reel's counter says, where the reel is seen.
    public void ShowReelDistance(LW_ReelDistanceInfo? counter)
    {
        // Null hides the counter. Otherwise the place is worked out anew on each call, so the text
        // follows the moving reel.
        reelDistance.Active = counter != null;
        if (counter == null) return;
        reelDistance.At = PlaceOnPage(counter.Object.Position);
        reelDistanceText.Text = counter.Text;
    }

    // ---- the line on which the landed fish hangs ----

    public void SetActiveLandingLine(bool isActive) => landingLine.Object.SetActive(isActive);
    public void SetLandingLinePosition(int index, Vector3 position) => landingLine[index] = position;
    /// <summary>
    /// Copies the rod line's top colours, so the landing line matches the equipped line; the rod
    /// must have set its colours before.
    /// </summary>
    public void SetLandingLineColors() => (landingLine.From, landingLine.To) = (rod.rodLine.From.Top, rod.rodLine.To.Top);

    // ---- sounds ----

    static readonly eSound[] Ambience = [eSound.FX_Environ_Sea, eSound.FX_Environ_Gull];

    // Not during the fight, which has its music.
    bool IsSeaHeard => nowStatus is >= eInGameStatus.Fishing_Prepare_Delay and <= eInGameStatus.Biting or >= eInGameStatus.Fish_escape and <= eInGameStatus.Landing;

    public void PlayEffectSeaRipple()
    {
        if (!IsSeaHeard) return;
        // Sounds already playing are left alone, so repeated calls don't layer them.
        foreach (var sound in Ambience)
            if (!CV_Sound.Instance.IsPlaying(sound)) CV_Sound.Instance.PlayEffect(sound);
    }

    public void StopAllSound() => CV_Sound.Instance.StopEverything();

    // ---- a short word of the partner ----

    public void SetFishDieNoti(bool isActive)
    {
        if (isActive)
        {
            OpenSmallNotice().OpenFishDie();
            fishInfo.SetFishInfoObjChangeScale(true);
        }
        else
        {
            if (partnerNoticeSmall is { Active: true }) partnerNoticeSmall.AniPlayPopOff();
            // Forgotten while it pops off, so that a notice opened next doesn't despawn it in
            // mid-animation.
            partnerNoticeSmall = null;
        }
    }

    void ShowAutoSkillNotice() => OpenSmallNotice().OpenAutoSkill();

    LW_InGame_PartnerNotice_Small OpenSmallNotice()
    {
        // Keeps to one notice at a time: one still held goes back before its successor is spawned.
        partnerNoticeSmall?.Despawn();
        var notice = CV_PoolManager.Instance.SpawnUi("PartnerNotice_Small").SetParentLocalReset(partnerNoticeSmallParent.Object);
        return partnerNoticeSmall = notice.GetComponent<LW_InGame_PartnerNotice_Small>()!;
    }
}
