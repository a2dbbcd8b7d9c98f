/*
 * Tests two state machines and a component that follows another object. Gull is a component whose
 * states the host runs frame by frame, while MicroFsm moves only when the test calls Update. In
 * both, a state is a routine found by its name, and a log shows which parts of it have run.
 */
using System.Collections;
using System.Numerics;
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class StateTests : GameTest
{
    /// <summary>
    /// The state goes by the name of its method. "off" is logged on entry, and "down" only after
    /// ChangeState has made IsExecuteState false, so a state can finish its work before the next
    /// one takes over.
    /// </summary>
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
        // Gull registers only Fly, so Idle comes from the base class and is where the component
        // starts.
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
    public void A_small_machine_runs_one_state_and_only_when_it_is_stepped()
    {
        var (machine, log) = (new MicroFsm(), new List<string>());
        machine.RegisterState("rest", () => Count("rest"));
        machine.RegisterState("row", () => Count("row"));
        // No state has been chosen yet, so this update must pass without a log entry.
        machine.Update();
        foreach (string state in new[] { "rest", "row", "rest" })
        {
            machine.ChangeState(state);
            // Four updates are more than the routine needs, and the surplus ones must not repeat
            // it. Going back to "rest" starts its routine from the beginning.
            for (int i = 0; i < 4; i++) machine.Update();
        }
        Assert.Equal(["rest 0", "rest 1", "row 0", "row 1", "rest 0", "rest 1"], log);

        IEnumerator Count(string name)
        {
            // The entry is written when the routine resumes after its yield. By then i has been
            // raised, so i - 1 is the number of the round just finished.
            for (int i = 0; i < 2; i++, log.Add($"{name} {i - 1}")) yield return null;
        }
    }

    [Fact]
    public void An_object_follows_another()
    {
        var boat = new SceneObject("boat") { LocalPosition = new(1, 0, 0), LocalScale = new(2) };
        var follower = new SceneObject("lamp").AddComponent<ConstraintTransform>();
        follower.m_target = new SceneObject("mast", boat) { LocalPosition = new(0, 3, 0) };
        follower.scaleMode = ConstraintTransform.ScaleMode.HierarchyScale;
        Host.Step();
        // The boat's scale of 2 stretches the mast's offset of 3 to 6 and is added to x = 1. The
        // lamp also takes the scale that the mast inherits from the boat.
        Assert.Equal((new Vector3(1, 6, 0), new Vector3(2)), (follower.Object.Position, follower.Object.LocalScale));
    }
}
