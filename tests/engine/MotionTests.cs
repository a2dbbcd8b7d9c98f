/*
 * Checks tweens, sequences and the animator by running them on the test world's clock and
 * comparing the outcome with values worked out by hand. The tests move _fish and note callbacks in
 * _log, both new for each test, so order and times can be compared in one go. The animator tests
 * read the states in Rod or make their own, and the last test measures that running motion takes
 * no new memory.
 */
using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class MotionTests : GameTest
{
    readonly SceneObject _fish;
    readonly List<string> _log = [];

    public MotionTests() => _fish = new("fish");

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"expected {expected}, was {actual}");

    [Fact]
    public void Each_kind_of_tween_arrives()
    {
        var boat = new SceneObject("boat") { LocalPosition = new(10, 0, 0) };
        _fish.SetParent(boat);
        Tween.Move(_fish, new(12, 3, 4), 1, Ease.OutBack);
        Host.Run(1);
        // Move aims at a place in the world; the boat stands at x 10, so 12 there is 2 for its
        // child.
        Near(new(2, 3, 4), _fish.LocalPosition);
        Tween.LocalX(_fish, 5, 1);
        Tween.LocalY(_fish, 6, 1);                                    // two axes at once don't disturb each other
        Tween.Turn(_fish, new(0, 0, 7), 1);
        Tween.Scale(_fish, 2, 1, Ease.OutElastic);
        Host.Run(1);
        Near(new(5, 6, 4), _fish.LocalPosition);
        Near(new(0, 0, 7), _fish.LocalAngles);
        Near(new(2), _fish.LocalScale);
        Tween.Jump(_fish, new(0, 0, 0), 10, 2);
        Host.Run(1);
        // The jump goes from (15, 6, 4) in the world to the origin. Halfway is (7.5, 3, 2), and
        // the full height of 10 comes on top of y.
        Near(new(7.5f, 13, 2), _fish.Position);
        Host.Run(1);
        Near(default, _fish.Position);
        Tween.Spin(_fish, new(0, 360, 0), 4).Loop();
        // At 4 seconds a turn, 41 seconds make ten turns and a quarter, so forward ends where the
        // tilted x axis points.
        Host.Run(41);
        Near(Vector3.Transform(Vector3.UnitX, Pose.FromAngles(0, 0, 7)), _fish.Forward);   // it turned about its own axis, which is tilted
    }

    [Fact]
    public void Overlapping_shakes_and_punches_leave_everything_in_its_place()
    {
        Tween.Shake(_fish, 1.5f, 0.3f, vibrato: 30);
        Host.Run(0.1f);
        Assert.NotEqual(default, _fish.LocalPosition);
        // This shake begins while the first has moved the fish. If it took that place for home,
        // the fish would end up beside its own.
        Tween.Shake(_fish, 1.5f, 0.3f, vibrato: 30);
        Tween.Punch(_fish, new(0.1f, 0.1f, 0), 0.2f, 1);
        Host.Run(0.5f);
        Near(default, _fish.LocalPosition);
        Near(Vector3.One, _fish.LocalScale);

        // Also when they end early, as when their view closes.
        Tween.Shake(_fish, 1.5f, 1);
        Tween.Sequence(_fish).Append(Tween.Punch(_fish, new(0.1f, 0.1f, 0), 1));
        Host.Run(0.1f);
        Assert.NotEqual((default, Vector3.One), (_fish.LocalPosition, _fish.LocalScale));
        // Killing by target must also reach the punch inside the sequence, and put back what both
        // had moved.
        Tween.Kill(_fish);
        Near(default, _fish.LocalPosition);
        Near(Vector3.One, _fish.LocalScale);
    }

    [Fact]
    public void A_sequence_runs_its_parts_at_their_times_and_again()
    {
        // The invariant format keeps the point in the number whatever the machine's language.
        void Note(string what) => _log.Add(FormattableString.Invariant($"{what} {World.RealTime:0.0}"));
        // One round takes 2.4 seconds: the wait until 0.4, the way out until 1.4 and the way back.
        // Insert counts from the start of the round, not from the last part, so its note comes at
        // 1.0.
        var sequence = Tween.Sequence().Wait(0.4f).Append(Tween.LocalX(_fish, 10, 1).OnStart(() => Note("out")))
            .Append(() => Note("there")).Append(Tween.LocalX(_fish, 0, 1, Ease.InQuad)).Insert(1, () => Note("midway"));
        // Loop(2) means two rounds in all. The second starts at 2.4, so its notes come 2.4 seconds
        // later than the first ones, and done comes once, at 4.8.
        sequence.Loop(2).OnDone(() => Note("done"));
        Host.Run(1.4f);
        Near(new(10, 0, 0), _fish.LocalPosition);
        Host.Run(10);
        Assert.Equal(["out 0.4", "midway 1.0", "there 1.4", "out 2.8", "midway 3.4", "there 3.8", "done 4.8"], _log);
        Near(default, _fish.LocalPosition);
    }

    [Fact]
    public void Tweens_follow_the_time_scale_unless_unscaled_and_can_be_held_or_ended_by_target()
    {
        Time.Scale = 0;
        bool shown = false;
        Tween.LocalX(_fish, 1, 1);
        Tween.LocalY(_fish, 1, 1).Unscaled().OnDone(() => shown = true);
        Host.Run(1);
        // With the time scale at 0 the x tween hasn't moved, while the unscaled one on y has
        // arrived.
        Near(new(0, 1, 0), _fish.LocalPosition);
        Assert.True(shown);

        Time.Scale = 1;
        Host.Run(0.5f);
        // Ending a plain tween leaves the fish where it is, here partway, instead of taking it
        // back or on to the end.
        Tween.Kill(_fish);
        float x = _fish.LocalPosition.X;
        Host.Run(1);
        Assert.InRange(x, 0.1f, 0.9f);
        Assert.Equal(x, _fish.LocalPosition.X);

        Tween.LocalX(_fish, 5, 1).OnDone(() => _log.Add("arrived without a body"));
        // The tween must end with its target, without calling OnDone.
        _fish.DestroyNow();
        Host.Run(2);
        Assert.Empty(_log);
    }

    [Fact]
    public void A_failing_callback_keeps_the_rest_going()
    {
        // The failed OnStart must not cost the tween its run: OnDone still comes.
        Tween.LocalX(_fish, 1, 0.5f).OnStart(() => throw new InvalidOperationException("hiccup")).OnDone(() => _log.Add("done"));
        Tween.Value(null, 0, 1, 0.5f, _ => throw new InvalidOperationException("broken setter"));
        Host.Run(1);
        Assert.Equal(["done"], _log);
        ExpectError("hiccup");
        ExpectError("broken setter");
    }

    /// <summary>
    /// The names are those of the clips below, so asking for casting by number plays the clip of
    /// that name.
    /// </summary>
    enum RodAction { None = -1, standby, casting, casting_loop, tug, tug_loop }

    /// <summary>
    /// Casting writes its own time into x, so a test can read from the position how far the clip
    /// has come. Next names the clip that follows when one ends.
    /// </summary>
    static readonly AnimatorStates Rod = new AnimatorStates(
        new Clip("standby", 1, Loop: true),
        new Clip("casting", 0.5f, Next: "casting_loop")
        {
            Events = [(0.2f, "throw"), (0.5f, "out")],
            Pose = static (o, t) => o.LocalPosition = new(t, 0, 0),
        },
        new Clip("casting_loop", 0.4f, Loop: true) { Events = [(0.4f, "swing")] },
        new Clip("tug", 0.3f, Next: "tug_loop"), new Clip("tug_loop", 1, Loop: true)).With<RodAction>("Rod_Action", idle: 0);

    [Fact]
    public void An_animator_goes_through_its_states_and_its_events_fire()
    {
        var rod = _fish.AddComponent<Animator>();
        rod.States = Rod;
        rod.Event += _log.Add;
        rod.Ended += name => _log.Add(name + " ended");
        rod.SetInteger("Rod_Action", (int)RodAction.casting);
        Host.Run(0.4f);
        rod.SetInteger("Rod_Action", 0);                             // 0 asks for no state, though a state has that number
        rod.Play("somersault");
        Assert.Equal("casting", rod.State);
        // An x near 0.4 shows that the two requests neither stopped the clip nor began it again.
        Assert.InRange(_fish.LocalPosition.X, 0.35f, 0.45f);
        Host.Run(0.95f);
        Assert.Equal("casting_loop", rod.State);
        // After 1.35 seconds casting has ended at 0.5 and its loop has swung at 0.9 and 1.3. The
        // event at the very end of casting still comes before the note of its end.
        Assert.Equal(["throw", "out", "casting ended", "swing", "swing"], _log);

        // A state that is asked for in every frame still goes on into the one that follows it.
        for (int i = 0; i < 45; i++)
        {
            // Going through -1 makes each request look like a change. If that restarted the clip,
            // it would never get to its end at 0.3 seconds.
            rod.SetInteger("Rod_Action", -1);
            rod.SetInteger("Rod_Action", (int)RodAction.tug);
            Host.Step();
        }
        Assert.Equal("tug_loop", rod.State);
        _fish.SetActive(false);
        _fish.SetActive(true);
        // Switched off and on again, the animator starts over with its first state.
        Assert.Equal("standby", rod.State);
    }

    [Fact]
    public void A_state_can_be_left_from_its_own_end()
    {
        var banner = _fish.AddComponent<Animator>();
        banner.States = new(new Clip("on", 0.5f), new Clip("off", 0.5f));
        // The handler changes the animator while that is still telling of an end: first it plays
        // another state, then it switches the object off. Each end must still be told just once.
        banner.Ended += name =>
        {
            _log.Add(name);
            if (name == "on") banner.Play("off");
            else _fish.SetActive(false);
        };
        Host.Run(3);
        Assert.Equal(["on", "off"], _log);
        Assert.False(_fish.IsActive);
    }

    [Fact]
    public void Running_motion_allocates_nothing()
    {
        _fish.AddComponent<Animator>().States = Rod;
        Tween.Spin(_fish, new(0, 360, 0), 1).Loop();
        Tween.Shake(_fish, 1, 100);
        Tween.Sequence().Append(Tween.ScaleY(_fish, 2, 1)).Append(Tween.ScaleY(_fish, 1, 1)).Loop();
        // The first seconds may allocate while things are set up. The loops and the long shake
        // still run afterwards, so the measured steps have real work to do.
        Host.Run(5);
        long before = GC.GetAllocatedBytesForCurrentThread();
        // The world is stepped directly, so work of the host around it isn't counted.
        for (int i = 0; i < 200; i++) World.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
