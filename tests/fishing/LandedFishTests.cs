using System.Numerics;
using Brinecast.Client;
using Brinecast.Engine;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Tests;

public sealed class LandedFishTests : FishingTest
{
    [Fact]
    public void The_landed_fish_struggles_when_it_is_touched_but_not_while_it_does()
    {
        Land();
        var ani = _page.fish!.GetComponent<LW_FishAni>()!;
        Tap();
        Assert.Equal("Landing_Struggle", ani.GetAnimatorStateInfo());
        WaitFor("its rest", () => ani.GetAnimatorStateInfo() == "landing_idle");
        Tap();
        Assert.Equal("Struggle", ani.GetAnimatorStateInfo());

        void Tap()
        {
            World.Input.MoveTo(CV_Camera.Instance.MainCamera.ToScreen(_page.fish!.Object.Position));
            Click(Time.Step * 2, Time.Step * 2);
        }
    }

    [Fact]
    public void The_landed_fish_swings_on_its_line_until_it_hangs_still()
    {
        Land();
        var (place, farthest) = (_page.fish!.Object.Position, 0f);
        for (int step = 0; step < 90; step++)
        {
            Host.Step();
            farthest = MathF.Max(farthest, Away());
        }
        Assert.InRange(farthest, 0.1f, 0.4f);
        Host.Run(4);
        Assert.InRange(Away(), 0, 0.02f);

        float Away() => Vector3.Distance(place, _page.fish!.Object.Position);
    }

    [Fact]
    public void The_horizon_behind_the_landed_fish_is_level()
    {
        World.Get<Screen>().Resize(1600, 900);           // there the fish hangs far aside, and the camera looks down
        Land();
        Host.Step();
        Assert.Equal(0, CV_Camera.Instance.Object.Right.Y, 0.01);
    }

    void Land()
    {
        Open();
        _page.uiButtons_Ready.Active = false;            // as after a cast: the swinging fish may come below it
        _page.SetStatus(Bite_ready);
        WaitFor("the bite", () => _page.nowStatus == Biting);
        _page.SetStatus(Fish_catch);
        WaitFor("the landing", () => _page.nowStatus == Landing);
    }
}
