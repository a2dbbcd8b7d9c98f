/*
 * Checks how a caught fish hangs, swings, turns and answers a touch, and how the camera shows it.
 * Each test calls `Land` first, which takes the play from the bite straight to the landing without
 * a fight. The tests then step the game and compare the fish's place, rotation or animation with
 * what the player should see.
 */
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
        // Right after the landing the fish still plays `Landing_Struggle`, and this tap must not
        // replace it. The tap after its rest starts another state, `Struggle`, so the two cases
        // can be told apart.
        Tap();
        Assert.Equal("Landing_Struggle", ani.GetAnimatorStateInfo());
        WaitFor("its rest", () => ani.GetAnimatorStateInfo() == "landing_idle");
        Tap();
        Assert.Equal("Struggle", ani.GetAnimatorStateInfo());

        void Tap()
        {
            // The fish swings, so its place on the screen is worked out anew for each tap.
            World.Input.MoveTo(CV_Camera.Instance.MainCamera.ToScreen(_page.fish!.Object.Position));
            Click(Time.Step * 2, Time.Step * 2);
        }
    }

    [Fact]
    public void The_landed_fish_swings_on_its_line_until_it_hangs_still()
    {
        Land();
        // The place at the landing is also the place of rest: the fish must move at least 0.1 away
        // from it, and be back within 0.02 after four more seconds.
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

    [Theory]
    [InlineData(50101, 0, 1)]                            // an anchovy hangs by its snout
    [InlineData(50704, 1, 0)]                            // an octopus holds its head up
    public void The_landed_fish_hangs_with_its_head_up_while_it_turns(int fish, int up, int ahead)
    {
        Land(fish);
        for (int second = 0; second < 6; second++)
        {
            // The direction has length 1, so its height after the rotation is 1 only if the head
            // points straight up. A turn about the upright axis doesn't change it.
            Assert.Equal(1, Vector3.Transform(new(0, up, ahead), _page.fish!.Object.Rotation).Y, 0.1);
            Host.Run(1);
        }
    }

    [Theory]
    [InlineData(50704, 0, 1)]                            // an octopus has its face in front
    [InlineData(50406, 1, 0)]                            // a ray has its eyes above
    public void The_landed_fish_shows_its_face_first(int fish, int up, int ahead)
    {
        Land(fish);
        for (int second = 0; second < 3; second++)
        {
            Host.Run(1);
            var body = _page.fish!.GetFishMouthObj()!.Parent!;
            var toPlayer = CV_Camera.Instance.Object.Position - body.Position;
            // A positive product means that the face points less than 90 degrees away from the
            // camera.
            Assert.True(Vector3.Dot(Vector3.Transform(new(0, up, ahead), body.Rotation), toPlayer) > 0, $"it looks away after {second + 1} s");
        }
    }

    [Fact]
    public void The_horizon_behind_the_landed_fish_is_level()
    {
        World.Get<Screen>().Resize(1600, 900);           // there the fish hangs far aside, and the camera looks down
        Land();
        Host.Step();
        // The camera may look down, but its right-hand side must not rise or sink, as that would
        // tilt the horizon.
        Assert.Equal(0, CV_Camera.Instance.Object.Right.Y, 0.01);
    }

    [Theory]
    [InlineData(50504, 7500)]                            // a dory's fin stands out as far as its tail hangs down
    [InlineData(50904, 4400)]                            // a crab holds out its claws
    public void The_edge_of_an_upright_window_never_cuts_the_landed_fish(int fish, int length)
    {
        Land(fish, length);
        for (int second = 0; second < 10; second++)
        {
            Host.Run(1);
            foreach (var mesh in _page.fish!.Object.GetComponentsInChildren<MeshRenderer>())
                foreach (var point in mesh.Shape!.Points)
                    Assert.InRange(CV_Camera.Instance.MainCamera.ToScreen(mesh.Object.ToWorldPoint(point)).X, 0, World.Get<Screen>().Width);
        }
    }

    void Land(int? fish = null, int? length = null)
    {
        Open();
        _page.uiButtons_Ready.Active = false;            // as after a cast: the swinging fish may come below it
        _page.SetStatus(Bite_ready);
        WaitFor("the bite", () => _page.nowStatus == Biting);
        if (fish is { } kind)
        {
            // The server's bite is overwritten with the wanted kind, and `Bite_action` is entered
            // again to take it up. Without a length the fish keeps the size that the server gave.
            var bite = CV_DataManager.Instance.fishData;
            bite.serverBait_FishIndex = kind;
            bite.serverBitingFishSize = length ?? bite.serverBitingFishSize;
            _page.SetStatus(Bite_action);
        }
        _page.SetStatus(Fish_catch);
        WaitFor("the landing", () => _page.nowStatus == Landing);
    }
}
