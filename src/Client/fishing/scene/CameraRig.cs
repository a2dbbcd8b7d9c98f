using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Films a scene. Each view is a motor with a number, and the camera moves from one view to the next.
/// The lens is a child of this object, so that it can shake while the camera moves.
/// </summary>
public abstract class CameraRig : Component
{
    const float MostZoom = 20;                           // degrees
    const float FovPace = 9;                             // the larger, the faster the lens follows its target
    const float Trail = 0.12f;                           // seconds by which the camera trails behind its way while it rides

    public readonly CameraMotor[] motors = [.. Enumerable.Range(0, 20).Select(_ => new CameraMotor())];

    protected Quaternion Turned = Quaternion.Identity;
    protected float TargetFov = CV_Define.INIT_CAMERA_FOV, Fov = CV_Define.INIT_CAMERA_FOV;

    int _active;
    float _time, _duration;                              // seconds of the way from the last view: so far, and in all
    CameraPose _from, _way;                              // where that way began, and how far it has led
    bool _isRiding;
    float _zoom;
    bool _isZoomActive;
    float _shakeTime, _shakeDuration;
    Vector2 _shake;

    public Camera MainCamera => field ??= Object.GetComponentInChildren<Camera>()!;

    // ---- views ----

    /// <summary>Turns to the view of this number: smoothly within so many seconds, or at once.</summary>
    public void CameraControllerMotos(int _index, bool _smouth, float _transSpeed)
    {
        if (!_smouth) _isRiding = false;
        _from = _way;
        _active = _index;
        _time = 0;
        _duration = _smouth ? _transSpeed : 0;
    }

    /// <summary>
    /// Turns to the view, but doesn't stop there if the next one follows at once: the camera trails a little behind its way until it has arrived at
    /// the last view.
    /// </summary>
    public void Ride(int view, float seconds)
    {
        CameraControllerMotos(view, true, seconds);
        _isRiding = true;
    }

    public bool IsActiveCameraControllerMotos(int _index) => _active == _index;

    public void SetCameraControllerAnchor(int _index, SceneObject? _anchor) => motors[_index].Anchor = _anchor;
    public void SetCameraControllerAnchorOffset(int _index, Vector3 offset) => motors[_index].AnchorOffset = offset;
    public void SetCameraControllerOffset(int _index, Vector3 offset) => motors[_index].Offset = offset;
    public void SetCameraControllerTarget(int _index, SceneObject? _target) => motors[_index].Target = _target;
    public void SetCameraControllerTargetOffset(int _index, Vector3 offset) => motors[_index].TargetOffset = offset;
    public void SetDistanceFromAnchor(int _index, float _distance) => motors[_index].Distance = _distance;

    // ---- lens ----

    public void SetTargetFOV(float _fov) => TargetFov = _fov;

    /// <summary>Lets the player look closer with the wheel.</summary>
    public void SetActiveZoom(bool _enable)
    {
        _isZoomActive = _enable;
        if (!_enable) _zoom = 0;
    }

    /// <summary>A quick push towards what is seen.</summary>
    public void SetInstanceZoom(float _posZ)
    {
        var lens = MainCamera.Object;
        lens.LocalPosition = new(0, 0, _posZ);
        Tween.LocalZ(lens, 0, 0.2f);
    }

    public void CameraControllerShake(float _range, float _duration) => CameraControllerShake(_range, 1, 1, _duration);

    public virtual void CameraControllerShake(float _range, float _strengthX, float _strengthY, float _duration)
    {
        _shakeTime = 0;
        _shakeDuration = _duration;
        _shake = new Vector2(_strengthX, _strengthY) * _range;
    }

    /// <summary>How strong a shake still is after that part of its time. Both are between 0 and 1.</summary>
    protected virtual float ShakeAt(float time) => 1 - time;

    // ---- every step ----

    /// <summary>Called before the camera is placed.</summary>
    protected virtual void Prepare(float dt) { }

    protected override void OnLateUpdate()
    {
        float dt = Time.Delta;
        Prepare(dt);
        if (_isZoomActive) _zoom = Math.Clamp(_zoom + 3 * Input.Current.Wheel.Y, 0, MostZoom);
        Fov += (TargetFov - _zoom - Fov) * MathF.Min(1, FovPace * Time.Step);

        _time += dt;
        var pose = motors[_active].Find(Turned, Fov, MainCamera.Aspect);
        if (_time < _duration) pose = CameraPose.Between(_from, pose, (_isRiding ? Ease.Linear : Ease.InOutQuad).At(_time / _duration));
        else if (_time > _duration + 4 * Trail) _isRiding = false;   // it has caught up
        _way = pose;
        if (_isRiding)
        {
            var shown = new CameraPose(Object.Position, Object.Rotation, MainCamera.FieldOfView);
            pose = CameraPose.Between(shown, pose, 1 - MathF.Exp(-dt / Trail));
        }
        (Object.Position, Object.Rotation, MainCamera.FieldOfView) = pose;
        Shake(dt);
    }

    void Shake(float dt)
    {
        if (_shakeDuration <= 0 || dt == 0) return;                  // while the game is held, the picture stands still
        _shakeTime += dt;
        float strength = ShakeAt(MathF.Min(1, _shakeTime / _shakeDuration));
        if (_shakeTime >= _shakeDuration)
        {
            _shakeDuration = 0;
            strength = 0;
        }
        var lens = MainCamera.Object;
        lens.LocalPosition = new(
            _shake.X * strength * CV_Util.RandomRange(-1f, 1f),
            _shake.Y * strength * CV_Util.RandomRange(-1f, 1f),
            lens.LocalPosition.Z);
    }
}
