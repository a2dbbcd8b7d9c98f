/*
 * Measures how high a fish of each jump type leaps, and checks that each type, in the order of the
 * enum, beats the one before.
 */
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

public sealed class FishJumpTests : GameTest
{
    [Fact]
    public void A_bigger_fish_leaps_higher_and_a_second_call_does_not_disturb_its_leap()
    {
        float last = 0;
        foreach (var size in Enum.GetValues<CV_FishJump.eFishJumpType>())
        {
            var fish = new SceneObject("Fish") { LocalPosition = new(0, -1, 0) }.AddComponent<CV_FishJump>();
            fish.easeID = size;
            float top = -1;
            fish.Jump();
            Assert.True(Host.RunUntil(() =>
            {
                float height = fish.Object.LocalPosition.Y;
                top = MathF.Max(top, height);
                // Asking again in mid-air must not restart the leap, or the fish would not be back
                // at -1 within the 3 seconds.
                if (height > -1) fish.Jump();
                return top > -1 && height <= -1;
            }, 3));
            Assert.True(top + 1 > last, $"{size} leaps {top + 1}, the smaller one {last}");
            last = top + 1;
        }
    }
}
