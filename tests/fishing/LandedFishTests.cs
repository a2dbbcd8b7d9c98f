using Brinecast.Client;
using Brinecast.Engine;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Tests;

public sealed class LandedFishTests : FishingTest
{
    [Fact]
    public void The_landed_fish_struggles_when_it_is_touched_but_not_while_it_does()
    {
        Open();
        _page.SetStatus(Bite_ready);
        WaitFor("the bite", () => _page.nowStatus == Biting);
        _page.SetStatus(Fish_catch);
        WaitFor("the landing", () => _page.nowStatus == Landing);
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
}
