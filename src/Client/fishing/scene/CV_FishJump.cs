using Brinecast.Engine;

namespace Brinecast.Client;

// Lets a fish leap out of the water along the way it looks, and fall back in.
public sealed class CV_FishJump : Component
{
    public enum eFishJumpType { SmallFishJumpEase, MiddleFishJumpEase, BigFishJumpEase }

    // In units and seconds; how far it turns over from looking up to looking down, in degrees; and the number of its splashes.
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

    // One that is in the air already finishes that first.
    public void Jump()
    {
        if (IsPlaying) return;
        var (from, along, heading) = (Object.LocalPosition, Object.Forward, Object.LocalAngles.Y);
        FishAni = Tween.Value(Object, 0, 1, Leap.Seconds, t =>
        {
            Object.LocalPosition = from + along * (Leap.Length * t) + new System.Numerics.Vector3(0, 4 * Leap.Height * t * (1 - t), 0);
            Object.LocalAngles = new(Leap.Turn * (2 * t - 1), heading, 0);
        }, Ease.Linear);
        FishAni.OnDone(() => Object.LocalAngles = new(0, heading, 0));
    }
}
