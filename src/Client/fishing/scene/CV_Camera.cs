using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Films the play. Its numbered views are listed in PlayView.</summary>
public sealed class CV_Camera : CameraRig
{
    public SceneObject cameraFightingTargetObj = null!;
    public LW_InGame_PartnerActiveSkillCam PartnerActiveSkillCam = null!;

    bool isActiveFightingFov, isUpFightingFov;           // the view follows the reeling; the player is reeling
    float fightingFov;
    Vector3 fightingOffset, fightingTargetOffset;

    public static CV_Camera Instance => World.Current.Find<CV_Camera>()!;

    protected override void OnEnable() => World.Current.Set(this);

    // Nothing begins to shake while the game is paused.
    public override void CameraControllerShake(float _range, float _strengthX, float _strengthY, float _duration) =>
        base.CameraControllerShake(_range, _strengthX, _strengthY, Time.Scale == 0 ? 0 : _duration);

    public void SetImpactShake(float _during) => Tween.Shake(cameraFightingTargetObj, 1.5f, _during, 30);
    public void SetPartnerActiveSkillCam() => PartnerActiveSkillCam.SetPartnerActiveSkillCam();

    // ---- the fight: the view widens while the player reels ----

    public void InitFightingFov()
    {
        isActiveFightingFov = isUpFightingFov = false;
        TargetFov = fightingFov = CV_Define.INIT_CAMERA_FOV;
        fightingOffset = motors[PlayView.Fighting].Offset;
        fightingTargetOffset = motors[PlayView.Fighting].TargetOffset;
    }

    public void SetIsActiveFightingFov(bool on) => isActiveFightingFov = on;
    public void SetIsUpFightingFov(bool up) => isUpFightingFov = up;

    protected override void Prepare(float dt)
    {
        if (!isActiveFightingFov) return;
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
        TargetFov = fightingFov;
        motors[PlayView.Fighting].Offset = fightingOffset;
        motors[PlayView.Fighting].TargetOffset = fightingTargetOffset;
    }

    public void SetForRunAwayCamera(float _fov)
    {
        isActiveFightingFov = false;
        TargetFov = _fov;
    }

    /// <summary>The larger the fish, the more the camera looks across the boat instead of back at it.</summary>
    public void SetForLandingCamera(float _fishScale)
    {
        isActiveFightingFov = false;
        SetActiveZoom(false);
        TargetFov = Fov = CV_Define.LANDING_CAMERA_FOV;
        var (pitch, yaw) = _fishScale switch
        {
            <= 1 => (5f, 126f),
            <= 2 => (3f, 117f),
            <= 3 => (2.2f, 108f),
            <= 4 => (0f, 102f),
            _ => (-5f, 93.5f),
        };
        Turned = Pose.FromAngles(pitch, yaw, 0);
        var motor = motors[PlayView.Landing];
        float seen = MathF.Max(_fishScale, 0.6f);        // a smaller fish would bring the camera so near that the partner has no room
        motor.Distance = Math.Clamp(3.4f * seen, 3, 12);
        motor.Size = seen;
        // The partner's face has to be seen above the result's card, in a wide window, too. In an upright one, a high fin needs room at the edge
        // while the fish turns.
        bool isLarge = _fishScale > 1.2f;
        motor.Fill = (isLarge ? 0.34f : 0.3f) + 0.11f * seen;
        motor.Frame = new(-0.46f, isLarge ? 0.27f : 0.44f);
        motor.Tall = isLarge ? 0.38f : 0.21f;
    }

    public void SetInitCamera()
    {
        TargetFov = CV_Define.INIT_CAMERA_FOV;
        Turned = Quaternion.Identity;
        SetActiveZoom(false);
    }
}
