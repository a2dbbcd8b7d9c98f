using Brinecast.Engine;

namespace Brinecast.Client;

// A leap on the spot, as high as suits the fish.
public sealed class CV_FishJump : Component
{
    public enum eFishJumpType { SmallFishJumpEase, MiddleFishJumpEase, BigFishJumpEase }

    static readonly (float Height, float Seconds)[] Presets = [(0.6f, 0.6f), (1.2f, 0.9f), (2, 1.3f)];

    public eFishJumpType easeID;

    Tween? FishAni;

    // A leap under way goes on.
    public void Jump()
    {
        if (FishAni is { IsDone: false }) return;
        var (height, seconds) = Presets[(int)easeID];
        float rest = Object.LocalPosition.Y;
        FishAni = Tween.Sequence(Object).Append(Tween.LocalY(Object, rest + height, seconds / 2)).Append(Tween.LocalY(Object, rest, seconds / 2, Ease.InQuad));
    }
}
