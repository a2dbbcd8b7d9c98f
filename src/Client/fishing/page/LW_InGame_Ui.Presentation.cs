using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// How a play is shown: cameras, water, sky and the sounds around it.
partial class LW_InGame_Ui
{
    const float AboveTensionBar = 430;                   // units from the page's lower edge

    public LeaningBoat boat = null!;
    public SceneObject? LurePlop;                        // the rings where the lure fell into the water
    public float fishGroggyCameraFishRemainHpRate = 10;  // percent of its hit points, below which a weak fish is seen from near

    readonly Widget whiteFadeEffect, warningEffect, reelDistance;
    readonly Label reelDistanceText;
    SceneObject waterRenderer = null!;
    LineRenderer landingLine = null!;

    void InitPresentation(InGame_SceneMain scene)
    {
        boat = scene.boat;
        waterRenderer = scene.waterRenderer;
        sea = scene.sea;
        cameraMoods = scene.cameraMoods;
        landingLine = scene.Object.Scene.Find("LandingLine")!.GetComponent<LineRenderer>()!;
    }

    // ---- cameras ----

    public void SetFightingCamera(float transSpeed) => cameraMoods.SetFightingCamera(transSpeed);
    public void SetFightingFishGroggyCamera() => cameraMoods.SetFightingFishGroggyCamera(fishParent);

    public void SetPredationCameraMove()
    {
        CV_Camera.Instance.CameraControllerMotos(PlayView.Predator, true, 0.3f);
        Invoke(SetPredationTopViewCamera, 0.2f);
    }

    void SetPredationTopViewCamera()
    {
        ShowWhiteFadeEffect();
        CV_Camera.Instance.CameraControllerMotos(fish!.isBeforeMoveLeft ? PlayView.PredatorFromLeft : PlayView.PredatorFromRight, true, 0.1f);
        Then(0.1f, InvokeCameraPredationMoveComplete);
    }

    void InvokeCameraPredationMoveComplete()
    {
        Time.Scale = 0.1f;
        noticePredator.SetActive(true);
        CV_Sound.Instance.StopEffect(eSound.FX_Rod_Spool);
        CV_Sound.Instance.StopEffect(eSound.FX_Rod_Unwind);
        bool isFromLeft = CV_Camera.Instance.IsActiveCameraControllerMotos(PlayView.PredatorFromLeft);
        CV_Camera.Instance.CameraControllerMotos(isFromLeft ? PlayView.PredatorFromRight : PlayView.PredatorFromLeft, true, 0.5f);
    }

    // ---- water ----

    // Lets water drip from a fish that has leapt out of the sea.
    void Drip(float seconds) => sea.Spawn("Water_Drips", default, seconds, fish?.Object);

    public void ActiveWaterSplashOnCamera() => waterSplashOnCamera.ActiveSplash(fish?.Object);

    // Lets the water rush towards the boat while the fish bolts.
    void SetRunAwayWater(bool isRunAway) => waterRenderer.GetComponent<SeaFlow>()!.speed = isRunAway ? 9 : 0;

    /// <summary>Hides sky and water while the partners' room is seen instead.</summary>
    internal void SetActiveSkyAndWater(bool isActive)
    {
        SkyManager.Instance.SetActive(isActive);
        waterRenderer.SetActive(isActive);
    }

    // ---- over the picture ----

    /// <summary>Makes the picture flash white. The white fades by itself, in slow motion, too, whatever the play does meanwhile.</summary>
    public void ShowWhiteFadeEffect()
    {
        Tween.Kill(whiteFadeEffect);
        whiteFadeEffect.Active = true;
        whiteFadeEffect.Alpha = 1;
        Tween.Fade(whiteFadeEffect, 0, 0.4f, Ease.InQuad).Unscaled().OnDone(HideWhiteFadeEffect);
    }

    void HideWhiteFadeEffect() => whiteFadeEffect.Active = false;
    public void SetWarningEffect(bool isActive) => warningEffect.Active = isActive;

    /// <summary>Writes what the reel's counter says beside the reel, unless the camera looks elsewhere.</summary>
    public void ShowReelDistance(LW_ReelDistanceInfo? counter)
    {
        reelDistance.Active = counter != null && CV_Camera.Instance.MainCamera.ToViewport(counter.Object.Position) is { X: > 0 and < 1, Z: > 0 };
        if (!reelDistance.Active) return;
        var place = PlaceWithin(counter!.Object.Position, reelDistance.Extent.X);
        if (tensionBar.Active) place.Y = MathF.Max(place.Y, AboveTensionBar - Extent.Y / 2);
        reelDistance.At = place;
        reelDistanceText.Text = counter.Text;
    }

    // ---- the line on which the landed fish hangs ----

    void SetActiveLandingLine(bool isActive) => landingLine.Object.SetActive(isActive);
    public Vector3 LandingLineTop => landingLine[0];
    public void SetLandingLinePosition(int index, Vector3 position) => landingLine[index] = position;
    void SetLandingLineColors() => (landingLine.From, landingLine.To) = (rod.rodLine.From.Top, rod.rodLine.To.Top);

    // ---- sounds ----

    static readonly eSound[] Ambience = [eSound.FX_Environ_Sea, eSound.FX_Environ_Gull];

    // False during the fight, which has music of its own.
    bool IsSeaHeard => nowStatus
        is >= eInGameStatus.Fishing_Prepare_Delay and <= eInGameStatus.Biting
        or >= eInGameStatus.Fish_escape and <= eInGameStatus.Landing;

    public void PlayEffectSeaRipple()
    {
        if (!IsSeaHeard) return;
        foreach (var sound in Ambience)
            if (!CV_Sound.Instance.IsPlaying(sound)) CV_Sound.Instance.PlayEffect(sound);
    }

    public void StopAllSound() => CV_Sound.Instance.StopEverything();
}
