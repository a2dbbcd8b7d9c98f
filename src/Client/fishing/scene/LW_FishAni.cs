using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Plays the movements of a fish. They differ in how fast and how far its body beats.</summary>
public sealed class LW_FishAni : Component
{
    public enum eFishAni { none, f_swim, Struggle, Landing_Struggle, landing_idle, f_aqua_touch, f_bitten }

    const float FlatfishTilt = 75;                       // degrees

    // Numbered by the table's FishType: fishes, whales, sharks. Whales and sharks beat more slowly.
    static readonly AnimatorStates[] fishAniList = [States(1), States(0.45f), States(0.7f)];

    Animator fishAni => field ??= Object.GetOrAddComponent<Animator>();

    static AnimatorStates States(float pace)
    {
        return new(
            Beat(eFishAni.f_swim, 1, 1.6f, 0.45f),
            Beat(eFishAni.Struggle, 1.4f, 4.5f, 0.95f, eFishAni.landing_idle),
            Beat(eFishAni.Landing_Struggle, 1.1f, 3.6f, 0.8f, eFishAni.landing_idle),
            Beat(eFishAni.landing_idle, 1, 0.5f, 0.16f),
            Beat(eFishAni.f_aqua_touch, 0.8f, 3.2f, 0.6f, eFishAni.f_swim),
            Beat(eFishAni.f_bitten, 1, 3, 0.5f));

        Clip Beat(eFishAni state, float seconds, float beats, float width, eFishAni next = eFishAni.none) =>
            new(state.ToString(), seconds, Loop: next == eFishAni.none, next == eFishAni.none ? null : next.ToString())
            {
                Pose = (fish, _) =>
                {
                    Swim(fish, beats * pace, width);
                    Tilt(fish, state is eFishAni.Struggle or eFishAni.Landing_Struggle or eFishAni.landing_idle ? FlatfishTilt : 0);
                },
            };
    }

    static void Swim(SceneObject fish, float beats, float width)
    {
        if (fish.GetComponent<BodyWave>() is not { } body) return;
        body.Pace = beats;
        body.Sideways += (width - body.Sideways) * 0.2f;             // over some steps, as the fish would jerk otherwise
        body.Flap = 0.02f + 0.06f * width;
    }

    // A flatfish that leaps or hangs on the line shows the player its upper side. One would see no more than its edge otherwise.
    static void Tilt(SceneObject fish, float degrees)
    {
        if (fish.Find("Flat_body") is { } body)
            body.LocalRotation = Quaternion.Slerp(body.LocalRotation, Pose.FromAngles(0, 0, degrees), 0.2f);
    }

    protected override void OnCreate() => SetFishAni(0);

    public void SetFishAni(int fishType) => fishAni.States = fishAniList[Math.Clamp(fishType, 0, fishAniList.Length - 1)];
    public void PlayAni(eFishAni ani) => fishAni.Play(ani.ToString());
    public string GetAnimatorStateInfo() => fishAni.State;
}
