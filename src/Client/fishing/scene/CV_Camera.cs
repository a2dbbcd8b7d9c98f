using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Films the play. Each view is a motor that is called by its number, and the camera goes over from one to the next. The lens hangs below it, so
// that it can shake.
public sealed class CV_Camera : Component
{
    const int FightingMotor = 15, LandingMotor = 14;
    const float MostZoom = 20;                           // degrees
    const float FovPace = 9;                             // how fast the lens follows its target, in parts of the way a second

    public SceneObject cameraFightingTargetObj;
    public LW_InGame_PartnerActiveSkillCam PartnerActiveSkillCam;
    public readonly CameraMotor[] motors = [.. Enumerable.Range(0, 20).Select(_ => new CameraMotor())];

    int _active;
    float _time, _duration;                              // of the way from the last view
    CameraPose _from;
    Quaternion _turn = Quaternion.Identity;
    float _targetFov = CV_Define.INIT_CAMERA_FOV, _fov = CV_Define.INIT_CAMERA_FOV, _zoom;
    bool _isZoomActive;

    bool isActiveFightingFov, isUpFightingFov;
    float fightingFov;
    Vector3 fightingOffset, fightingTargetOffset;

    float _shakeTime, _shakeDuration;
    Vector2 _shake;

    public static CV_Camera Instance => World.Current.Find<CV_Camera>()!;

    public Camera MainCamera => field ??= Object.GetComponentInChildren<Camera>()!;

    protected override void OnEnable() => World.Current.Set(this);

    // ---- views ----

    public void CameraControllerMotos(int _index, bool _smouth, float _transSpeed)
    {
        _from = new(Object.Position, Object.Rotation, MainCamera.FieldOfView);
        (_active, _time, _duration) = (_index, 0, _smouth ? _transSpeed : 0);
    }

    public bool IsActiveCameraControllerMotos(int _index) => _active == _index;

    public void SetCameraControllerAnchor(int _index, SceneObject? _anchor) => motors[_index].Anchor = _anchor;
    public void SetCameraControllerAnchorOffset(int _index, Vector3 offset) => motors[_index].AnchorOffset = offset;
    public void SetCameraControllerOffset(int _index, Vector3 offset) => motors[_index].Offset = offset;
    public void SetCameraControllerTarget(int _index, SceneObject? _target) => motors[_index].Target = _target;
    public void SetCameraControllerTargetOffset(int _index, Vector3 offset) => motors[_index].TargetOffset = offset;
    public void SetDistanceFromAnchor(int _index, float _distance) => motors[_index].Distance = _distance;

    // ---- lens ----

    public void SetTargetFOV(float _fov) => _targetFov = _fov;

    // Lets the player look closer with the wheel.
    public void SetActiveZoom(bool _enable) => _isZoomActive = _enable;

    // A quick push towards what is seen.
    public void SetInstanceZoom(float _posZ)
    {
        var lens = MainCamera.Object;
        lens.LocalPosition = new(0, 0, _posZ);
        Tween.LocalZ(lens, 0, 0.2f);
    }

    public void CameraControllerShake(float _range, float _duration) => CameraControllerShake(_range, 1, 1, _duration);

    public void CameraControllerShake(float _range, float _strengthX, float _strengthY, float _duration)
    {
        bool isHeld = Time.Scale == 0;
        (_shakeTime, _shakeDuration, _shake) = (0, isHeld ? 0 : _duration, new Vector2(_strengthX, _strengthY) * _range);
    }

    public void SetImpactShake(float _during) => Tween.Shake(cameraFightingTargetObj, 1.5f, _during, 30);
    public void SetPartnerActiveSkillCam() => PartnerActiveSkillCam.SetPartnerActiveSkillCam();

    // ---- the fight: the view widens while the player reels ----

    public void InitFightingFov()
    {
        isActiveFightingFov = isUpFightingFov = false;
        _targetFov = fightingFov = CV_Define.INIT_CAMERA_FOV;
        (fightingOffset, fightingTargetOffset) = (motors[FightingMotor].Offset, motors[FightingMotor].TargetOffset);
    }

    public void SetIsActiveFightingFov(bool on) => isActiveFightingFov = on;
    public void SetIsUpFightingFov(bool up) => isUpFightingFov = up;

    void UpdateFightingFov(float dt)
    {
        if (isUpFightingFov)
        {
            fightingFov = fightingFov >= CV_Define.MAX_FIGHTING_CAMERA_FOV ? CV_Define.MAX_FIGHTING_CAMERA_FOV : fightingFov + 20 * dt;
            fightingOffset.Z = fightingOffset.Z <= 0.75f ? 0.75f : fightingOffset.Z - dt;
            fightingTargetOffset.Y = fightingTargetOffset.Y >= 1.25f ? 1.25f : fightingTargetOffset.Y + 4 * dt;
        }
        else
        {
            fightingFov = fightingFov <= CV_Define.INIT_CAMERA_FOV ? CV_Define.INIT_CAMERA_FOV : fightingFov - 15 * dt;
            fightingOffset.Z = fightingOffset.Z >= 1.08f ? 1.08f : fightingOffset.Z + dt;
            fightingTargetOffset.Y = fightingTargetOffset.Y <= -2.51f ? -2.51f : fightingTargetOffset.Y - 4 * dt;
        }
        _targetFov = fightingFov;
        (motors[FightingMotor].Offset, motors[FightingMotor].TargetOffset) = (fightingOffset, fightingTargetOffset);
    }

    public void SetForRunAwayCamera(float _fov)
    {
        isActiveFightingFov = false;
        _targetFov = _fov;
    }

    // The larger the fish, the more the view turns along its side.
    public void SetForLandingCamera(float _fishScale)
    {
        (isActiveFightingFov, _isZoomActive, _zoom) = (false, false, 0);
        _targetFov = _fov = CV_Define.LANDING_CAMERA_FOV;
        var (pitch, yaw) = _fishScale switch { <= 1 => (5f, 126f), <= 2 => (3f, 117f), <= 3 => (2.2f, 108f), <= 4 => (0f, 102f), _ => (-5f, 93.5f) };
        _turn = Pose.FromAngles(pitch, yaw, 0);
        var motor = motors[LandingMotor];
        (motor.Distance, motor.Size, motor.Fill) = (Math.Clamp(3.4f * _fishScale, 3, 12), _fishScale, 0.34f + 0.11f * _fishScale);
    }

    public void SetInitCamera()
    {
        _targetFov = CV_Define.INIT_CAMERA_FOV;
        _turn = Quaternion.Identity;
        (_isZoomActive, _zoom) = (false, 0);
    }

    protected override void OnLateUpdate()
    {
        float dt = Time.Delta;
        if (isActiveFightingFov) UpdateFightingFov(dt);
        if (_isZoomActive) _zoom = Math.Clamp(_zoom + 3 * Input.Current.Wheel, 0, MostZoom);
        _fov += (_targetFov - _zoom - _fov) * MathF.Min(1, FovPace * Time.Step);

        _time += dt;
        var pose = motors[_active].Find(_turn, _fov, MainCamera.Aspect);
        if (_time < _duration) pose = CameraPose.Between(_from, pose, Ease.InOutQuad.At(_time / _duration));
        (Object.Position, Object.Rotation, MainCamera.FieldOfView) = pose;
        Shake(dt);
    }

    void Shake(float dt)
    {
        if (_shakeDuration <= 0) return;
        _shakeTime += dt;
        float left = MathF.Max(0, 1 - _shakeTime / _shakeDuration);
        if (left == 0) _shakeDuration = 0;
        var lens = MainCamera.Object;
        lens.LocalPosition = new(_shake.X * left * CV_Util.RandomRange(-1f, 1f), _shake.Y * left * CV_Util.RandomRange(-1f, 1f), lens.LocalPosition.Z);
    }
}
