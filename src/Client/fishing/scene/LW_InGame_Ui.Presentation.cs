using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// How a play is shown: cameras, boat, water, sky and the sounds around it.
partial class LW_InGame_Ui
{
    public SceneObject boat, CameraFightingTarget;
    public SceneObject? fishMoveWaterEffect;             // the wake of the fish
    public float fishGroggyCameraTime = 1.5f, fishGroggyCameraFishRemainHpRate = 10;

    void InitPresentation(InGame_SceneMain scene) { }
    public void SetFightingCamera(float transSpeed) { }
    public void InitFightingCameraTargetPosition() { }
    public void SetFightingFishGroggyCamera() { }
    public void CancelInvokeFishGroggyCamera() { }
    public void SetPredationCameraMove() { }
    public static float GetCameraOffSetForFish(float fishScale) => 0;
    public static float GetCameraDistanceForBiteFish(float fishScale) => 0;
    public void InitBoatRotation() { }
    public void SetBoatRotation(float angle) { }
    public void SetActiveMoveWaterEffect(bool isActive) { }
    public void SetMoveWaterEffectPos(Vector3 position) { }
    public void DespawnFishMoveWaterEffect() { }
    public void ActiveWaterSplashOnCamera() { }
    public void ShowWhiteFadeEffect() { }
    public void HideWhiteFadeEffect() { }
    public void SetLandingLineColors() { }
    public void SetActiveLandingLine(bool isActive) { }
    public void SetLandingLinePosition(int index, Vector3 position) { }
    public void PlayEffectSeaRipple() { }
    public void StopAllSound() => CV_Sound.Instance.StopEverything();
    public void SetActiveSkyAndWater(bool isActive) { }
    public void SetWarningEffect(bool isActive) { }
    public void SetFishDieNoti(bool isActive) { }
}
