using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Lets a fish leap out of the water in the direction in which it looks, and fall back in.</summary>
public sealed class CV_FishJump : Component
{
    public enum eFishJumpType { SmallFishJumpEase, MiddleFishJumpEase, BigFishJumpEase }

    /// <summary>
    /// Height and Length are in units. Turn tells by how many degrees the fish looks up at first, and down at last.
    /// Splash is the number in the names of its splash effects: the higher, the larger.
    /// </summary>
    public sealed record Preset(float Height, float Length, float Seconds, float Turn, int Splash);

    static readonly Dictionary<eFishJumpType, Preset> Presets = new()
    {
        [eFishJumpType.SmallFishJumpEase] = new(1.5f, 2.6f, 0.85f, 62, 1),
        [eFishJumpType.MiddleFishJumpEase] = new(2.3f, 4.2f, 1.15f, 54, 2),
        [eFishJumpType.BigFishJumpEase] = new(2.9f, 6, 1.7f, 40, 3),
    };

    public eFishJumpType easeID;
    Tween? FishAni;

    public Preset Leap => Presets[easeID];
    public bool IsPlaying => FishAni is { IsDone: false };

    /// <summary>Does nothing while the fish is still in the air.</summary>
    public void Jump()
    {
        if (IsPlaying) return;
        var from = Object.LocalPosition;
        var along = Object.Forward;
        float heading = Object.LocalAngles.Y;
        FishAni = Tween.Value(Object, 0, 1, Leap.Seconds, t =>
        {
            Object.LocalPosition = from + along * (Leap.Length * t) + new System.Numerics.Vector3(0, 4 * Leap.Height * t * (1 - t), 0);
            Object.LocalAngles = new(Leap.Turn * (2 * t - 1), heading, 0);
        }, Ease.Linear);
        FishAni.OnDone(() => Object.LocalAngles = new(0, heading, 0));
    }
}
