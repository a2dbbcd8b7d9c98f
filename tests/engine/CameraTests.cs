/*
 * Checks how the camera maps points between world and screen, and how pointer input that arrives
 * between two steps is handed out step by step.
 */
using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class CameraTests : GameTest
{
    [Fact]
    public void Points_are_seen_where_the_left_handed_world_has_them_and_found_again_from_there()
    {
        Screen.Current.Resize(720, 1280);
        var camera = new SceneObject("Camera") { LocalPosition = new(0, 0, -10) }.AddComponent<Camera>();
        Assert.Equal(new Vector2(360, 640), camera.ToScreen(Vector3.Zero));
        var rightAbove = camera.ToScreen(new(1, 1, 0));
        // Screen y grows downwards, so a point higher up has the smaller y.
        Assert.True(rightAbove is { X: > 360, Y: < 640 });

        camera.Object.LocalAngles = new(12, 30, 0);
        var (from, along) = camera.RayAt(camera.ToScreen(new(1, 1, 0)));
        // Going along the ray by the point's distance must end at the point, which also needs a
        // direction of length one.
        Assert.True(Vector3.Distance(from + along * Vector3.Distance(from, new(1, 1, 0)), new(1, 1, 0)) < 0.001f);
        Assert.True(camera.ToViewport(camera.Object.Position - camera.Object.Forward).Z < 0);
    }

    [Fact]
    public void A_click_within_one_step_is_told_over_two_each_where_it_happened()
    {
        var (input, finger) = (World.Input, World.Input.Finger);
        input.MoveTo(new(10, 20));
        finger.Press();
        input.MoveTo(new(13, 20));
        finger.Release();
        input.MoveTo(new(300, 400));
        // Press and release came before one step, yet the first step tells only the press, the
        // second the release three pixels on, and the third the last move.
        Host.Step();
        Assert.True(finger is { Began: true, Held: true, Ended: false });
        Assert.Equal(new(10, 20), input.Position);
        Host.Step();
        Assert.True(finger is { Began: false, Held: false, Ended: true });
        Assert.Equal((new(13, 20), new(3, 0)), (input.Position, input.Movement));
        Host.Step();
        Assert.Equal(new(300, 400), input.Position);
    }
}
