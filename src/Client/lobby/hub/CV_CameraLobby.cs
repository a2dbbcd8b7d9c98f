using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// Films the harbour from the player's seat on the boat, and leans over to whom she talks to.
public sealed class CV_CameraLobby : CameraRig
{
    const int Seat = 0;                                  // the motors after it look at a partner each
    const float RestFov = 44, WidestFov = 50, WidenPace = 5, NarrowPace = 10;         // degrees, and degrees a second
    const float Lean = 0.2f, LeanTime = 0.6f;            // of the way to her, seconds
    static readonly Vector3 Eyes = new(0, 2.45f, -5.4f), Face = new(0, 1.2f, 0);

    bool isActiveFightingFov, isUpFightingFov;
    float fightingFov = RestFov;

    // How a shake swells and fades over its time, both from 0 to 1.
    public Func<float, float> ShakeStrength { get; set; } = static time => 1 - MathF.Abs(2 * time - 1);

    public static CV_CameraLobby Instance => World.Current.Find<CV_CameraLobby>()!;

    protected override void OnEnable() => World.Current.Set(this);

    public void Place(SceneObject boat, IEnumerable<Vector3> partners)
    {
        InitFightingFov();
        (Fov, isActiveFightingFov) = (RestFov, true);
        (motors[Seat].Anchor, motors[Seat].Angles, motors[Seat].Sway) = (new SceneObject("Seat", boat) { LocalPosition = Eyes }, new(9, 0, 0), 1);
        int motor = Seat;
        foreach (var place in partners)
        {
            var view = motors[++motor];
            view.Anchor = new SceneObject("Lean", boat) { LocalPosition = Vector3.Lerp(Eyes, place + Face, Lean) };
            view.Target = new SceneObject("Face", boat) { LocalPosition = place + Face };
        }
    }

    // By the partners' order; below 0 back to the seat.
    public void LookAt(int partner)
    {
        if (!IsActiveCameraControllerMotos(Seat + 1 + partner)) CameraControllerMotos(Seat + 1 + partner, true, LeanTime);
    }

    // A small start of joy.
    public void Cheer()
    {
        SetInstanceZoom(0.25f);
        SetTargetShake(0.05f, 1, 1, 0.4f);
    }

    public void SetTargetShake(float _range, float _strengthX, float _strengthY, float _duration) => CameraControllerShake(_range, _strengthX, _strengthY, _duration);
    protected override float ShakeAt(float time) => ShakeStrength(time);

    // ---- the view widens while the player is elsewhere, and settles when she is back ----

    public void InitFightingFov()
    {
        isActiveFightingFov = isUpFightingFov = false;
        TargetFov = fightingFov = RestFov;
    }

    public void SetIsActiveFightingFov(bool on) => isActiveFightingFov = on;
    public void SetIsUpFightingFov(bool up) => isUpFightingFov = up;

    protected override void Prepare(float dt)
    {
        if (isActiveFightingFov) TargetFov = fightingFov = Math.Clamp(fightingFov + (isUpFightingFov ? WidenPace : -NarrowPace) * dt, RestFov, WidestFov);
    }
}
