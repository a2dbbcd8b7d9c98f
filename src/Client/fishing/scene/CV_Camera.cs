using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// Films the play: each view is a motor that is called by its number.
public sealed class CV_Camera : Component
{
    public static CV_Camera Instance => World.Current.FindComponent<CV_Camera>()!;
    public Camera MainCamera => Object.GetComponentInChildren<Camera>()!;

    public void CameraControllerMotos(int _index, bool _smouth, float _transSpeed) { }
    public bool IsActiveCameraControllerMotos(int _index) => false;
    public void CameraControllerShake(float _range, float _duration) { }
    public void CameraControllerShake(float _range, float _strengthX, float _strengthY, float _duration) { }
    public void SetImpactShake(float _during) { }
    public void SetPartnerActiveSkillCam() { }
    public void SetCameraControllerAnchor(int _index, SceneObject? _anchor) { }
    public void SetCameraControllerAnchorOffset(int _index, Vector3 offset) { }
    public void SetCameraControllerOffset(int _index, Vector3 offset) { }
    public void SetCameraControllerTarget(int _index, SceneObject? _target) { }
    public void SetCameraControllerTargetOffset(int _index, Vector3 offset) { }
    public void SetDistanceFromAnchor(int _index, float _distance) { }
    public void SetActiveZoom(bool _enable) { }
    public void SetInstanceZoom(float _posZ) { }
    public void InitFightingFov() { }
    public void SetIsActiveFightingFov(bool on) { }
    public void SetIsUpFightingFov(bool up) { }
    public void SetForLandingCamera(float _fishScale) { }
    public void SetForRunAwayCamera(float _fov) { }
    public void SetInitCamera() { }
    public void SetTargetFOV(float _fov) { }
}
