using System.Collections;
using System.Numerics;
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class StateTests : GameTest
{
    sealed class Gull : CoroutineFsmBase
    {
        public readonly List<string> Log = [];

        protected override void ProcessCachedStates() => RegisterState(Fly);

        IEnumerator Fly()
        {
            Log.Add("off");
            while (IsExecuteState) yield return null;
            Log.Add("down");
        }
    }

    [Fact]
    public void A_component_goes_from_state_to_state()
    {
        var gull = new SceneObject("gull").AddComponent<Gull>();
        Host.Run(1);
        Assert.Equal("Idle", gull.GetCurrentState);
        gull.ChangeState("Fly");
        Host.Run(1);
        gull.ChangeState("Idle");
        Host.Run(1);
        Assert.Equal("Idle", gull.GetCurrentState);
        Assert.Equal(["off", "down"], gull.Log);
        Assert.Throws<ArgumentException>(() => gull.ChangeState("Dive"));
    }

    [Fact]
    public void An_object_follows_another()
    {
        var boat = new SceneObject("boat") { LocalPosition = new(1, 0, 0), LocalScale = new(2) };
        var follower = new SceneObject("lamp").AddComponent<ConstraintTransform>();
        (follower.m_target, follower.scaleMode) = (new SceneObject("mast", boat) { LocalPosition = new(0, 3, 0) }, ConstraintTransform.ScaleMode.HierarchyScale);
        Host.Step();
        Assert.Equal((new Vector3(1, 6, 0), new Vector3(2)), (follower.Object.Position, follower.Object.LocalScale));
    }

    [Fact]
    public void An_object_fills_the_cameras_picture()
    {
        var picture = new SceneObject("picture") { LocalPosition = new(0, 0, 10) }.AddComponent<AutoFitCameraSize>();
        picture._target = new SceneObject("camera").AddComponent<Camera>();
        (picture._target.FieldOfView, picture._target.Aspect) = (60, 1.5f);
        Host.Step();
        Assert.True(Vector3.Distance(new(17.32f, 11.55f, 1), picture.Object.LocalScale) < 0.01f);
    }

    [Fact]
    public void Pools_can_be_loaded_from_a_list()
    {
        Blueprints.Register("Test/Named/Buoy", _ => { });
        var pools = NamedPoolManager.Instance;
        Assert.Equal([1, 2], pools.LoadAsync([new("Sea", "Test/Named/", "Buoy", 1), new("Sea", "Test/Named/", "Mine")]));
        var buoy = pools.Spawn("Sea", "Buoy")!;
        pools.Despawn(buoy);
        Assert.Same(buoy, pools.Spawn("Sea", "Buoy"));
        Assert.Throws<ArgumentException>(() => pools.Spawn("Sea", "Mine"));
    }
}
