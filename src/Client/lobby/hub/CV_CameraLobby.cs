using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Films the harbour from the player's seat on the boat.</summary>
public sealed class CV_CameraLobby : CameraRig
{
    const int Seat = 0;                                  // the index of the camera motor for this view
    const float RestFov = 44, WidestFov = 50;            // degrees
    const float WidenPace = 5, NarrowPace = 10;          // degrees a second
    static readonly Vector3 Eyes = new(0, 2.45f, -5.4f);

    bool isActiveFightingFov, isUpFightingFov;
    float fightingFov = RestFov;

    /// <summary>How strong a shake is at each moment of its time. Both go from 0 to 1.</summary>
    public Func<float, float> ShakeStrength { get; set; } = static time => 1 - MathF.Abs(2 * time - 1);

    public static CV_CameraLobby Instance => World.Current.Find<CV_CameraLobby>()!;

    protected override void OnEnable() => World.Current.Set(this);

    public void Place(SceneObject boat)
    {
        InitFightingFov();
        Fov = RestFov;
        var motor = motors[Seat];
        motor.Anchor = new SceneObject("Seat", boat) { LocalPosition = Eyes };
        motor.Angles = new(9, 0, 0);
        motor.Sway = 0.4f;
    }

    public void SetTargetShake(float _range, float _strengthX, float _strengthY, float _duration) =>
        CameraControllerShake(_range, _strengthX, _strengthY, _duration);

    protected override float ShakeAt(float time) => ShakeStrength(time);

    // ---- the view can widen, and narrow again ----

    public void InitFightingFov()
    {
        isActiveFightingFov = isUpFightingFov = false;
        TargetFov = fightingFov = RestFov;
    }

    public void SetIsActiveFightingFov(bool on) => isActiveFightingFov = on;
    public void SetIsUpFightingFov(bool up) => isUpFightingFov = up;

    protected override void Prepare(float dt)
    {
        if (!isActiveFightingFov) return;
        float pace = isUpFightingFov ? WidenPace : -NarrowPace;
        fightingFov = Math.Clamp(fightingFov + pace * dt, RestFov, WidestFov);
        TargetFov = fightingFov;
    }
}
