using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Client.PlayView;

namespace Brinecast.Client;

/// <summary>
/// Chooses what the camera looks at before a cast, at the strike, in the fight and at its end. Other views, such as those of the intro and of the
/// predator, are chosen elsewhere. A new view cancels what the last one had planned.
/// </summary>
public sealed class CameraMoods : Component
{
    public const float LeapAngle = -4;                   // degrees: the camera looks up a little at a fish in the air

    public float fishGroggyCameraTime = 1.5f;            // seconds for which a weak fish is seen from near

    CV_Camera Camera => field ??= GetComponent<CV_Camera>()!;

    void GoTo(int view, float seconds)
    {
        CancelInvoke();
        Camera.CameraControllerMotos(view, seconds > 0, seconds);
    }

    public void SetReadyCamera(float seconds)
    {
        GoTo(Ready, seconds);
        Camera.InitFightingFov();
        Camera.SetInitCamera();
        Camera.cameraFightingTargetObj.LocalPosition = new(0, 0, 60);
    }

    // ---- the fight ----

    public void SetFightingCamera(float seconds)
    {
        Camera.SetCameraControllerOffset(Fighting, new(-0.21f, 2.45f, 1.08f));
        Camera.SetCameraControllerTargetOffset(Fighting, new(0, -2.51f, 0));
        GoTo(Fighting, seconds);
    }

    /// <summary>Moves the view sideways, to follow a fish that leaves the picture.</summary>
    public void Pan(float way) => Camera.cameraFightingTargetObj.LocalPosition += new Vector3(way, 0, 0);

    /// <summary>Shows for a moment from near how weak the fish is.</summary>
    public void SetFightingFishGroggyCamera(SceneObject fish)
    {
        Camera.SetCameraControllerAnchorOffset(WeakFish, new(0, 3, 3));
        Camera.SetCameraControllerAnchor(WeakFish, fish);
        Camera.SetCameraControllerTarget(WeakFish, fish);
        GoTo(WeakFish, 0.2f);
        Invoke(LeaveWeakFish, fishGroggyCameraTime);
    }

    public void LeaveWeakFish() => GoTo(Fighting, 0.2f);

    protected override void OnFixedUpdate()
    {
        if (Camera.IsActiveCameraControllerMotos(WeakFish)) Camera.CameraControllerShake(0.1f, 0.1f);
    }

    // ---- fishes in the air, and the landed fish ----

    public void SetStrikeCamera(SceneObject fish, float scale, bool isWhale)
    {
        // A leaping whale turns its belly to the boat. From above one sees its face.
        Camera.motors[Strike].Angles = new(isWhale ? 27 : LeapAngle, 0, 0);
        LookAtFish(Strike, fish, scale, 0.5f);
    }

    public void SetCatchCamera(SceneObject fish, float scale)
    {
        Camera.InitFightingFov();
        if (CV_App.Instance.isNewFishCatchCamera)
        {
            LookAtFish(Catch, fish, scale, 1.1f);
            return;
        }
        SetFightingCamera(0);                            // or the next fight would begin with the view from the end of this one
        Camera.SetCameraControllerTargetOffset(CatchFromBoat, new(SideOffset(scale), 0, 0));
        Camera.SetCameraControllerTarget(CatchFromBoat, fish);
        GoTo(CatchFromBoat, 0);
    }

    void LookAtFish(int view, SceneObject fish, float scale, float seconds)
    {
        Camera.SetCameraControllerAnchorOffset(view, new(SideOffset(scale), 0, 0));
        Camera.SetCameraControllerAnchor(view, fish);
        Camera.SetDistanceFromAnchor(view, scale switch { <= 1 => 3, <= 2 => 4, <= 3 => 3.5f, _ => 3 });
        GoTo(view, seconds);
    }

    static float SideOffset(float scale) => scale switch { <= 1 => 0.22f, <= 1.5f => 0.4f, <= 2 => 0.66f, _ => 0.7f };

    public void SetLandingCamera(float scale)
    {
        GoTo(Landing, 0);
        Camera.SetForLandingCamera(scale);
    }
}
