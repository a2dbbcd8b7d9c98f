/*
 * Checks the world's core: component callbacks, scene loading, routines, delayed calls, time,
 * services, streams and poses. The tests build small scenes, advance them with Host.Step or
 * Host.Run and compare what was noted, mostly by frame or as one line of text. Diary serves as the
 * component that writes down its callbacks and as the owner of routines and delayed calls. Its
 * list is static, so the constructor empties it before each test.
 */
using System.Collections;
using System.Numerics;
using Brinecast.Engine;
using R3;

namespace Brinecast.Tests;

public class WorldTests : GameTest
{
    sealed class Diary : Component
    {
        /// <summary>
        /// One list for all diaries shows the order across objects. It can be shared because xUnit
        /// runs the tests of one class one after another.
        /// </summary>
        public static readonly List<string> Lines = [];
        public bool Fails;
        void Write(string what) => Lines.Add($"{Object.Name} {what}");

        protected override void OnCreate() => Write("created");
        protected override void OnEnable() => Write("enabled");
        protected override void OnStart() => Write("started");
        protected override void OnUpdate()
        {
            Write("updated");
            // It throws only after writing, so a failed update is still in the list.
            if (Fails) throw new InvalidOperationException("on purpose");
        }
        protected override void OnDisable() => Write("disabled");
        protected override void OnDestroy() => Write("destroyed");
    }

    public WorldTests() => Diary.Lines.Clear();

    /// <summary>
    /// Emptying the list means each check sees only what came since the one before.
    /// </summary>
    static string Read()
    {
        string text = string.Join(", ", Diary.Lines);
        Diary.Lines.Clear();
        return text;
    }

    [Fact]
    public void Callbacks_come_in_order_and_a_failing_one_harms_nobody()
    {
        var boat = new SceneObject("boat");
        var fish = new SceneObject("fish", boat);
        boat.AddComponent<Diary>().Fails = true;
        fish.AddComponent<Diary>();
        // Created and enabled come at once while the component is added; started waits for the
        // next step, where all starts come before the first update.
        Assert.Equal("boat created, boat enabled, fish created, fish enabled", Read());
        Host.Step();
        Assert.Equal("boat started, fish started, boat updated, fish updated", Read());
        // The told error must name the object whose callback failed.
        ExpectError("boat");

        boat.SetActive(false);
        Host.Step();
        Assert.Equal("boat disabled, fish disabled", Read());
        boat.SetActive(true);
        fish.Destroy();
        // Destroying waits for the step, so the fish still gets one more update before it is
        // disabled and destroyed.
        Assert.False(fish.IsDestroyed);
        Host.Step();
        ExpectError("boat");
        // Nothing is started again here: that callback comes once, not each time the object is
        // switched on.
        Assert.Equal("boat enabled, fish enabled, boat updated, fish updated, fish disabled, fish destroyed", Read());
        Assert.True(fish.IsDestroyed);
        Assert.Empty(boat.Children);
    }

    [Fact]
    public void A_scene_change_spares_what_is_persistent_and_waits_at_its_gate()
    {
        World.Scenes.Register("harbour", () => new SceneObject("lighthouse").AddComponent<Diary>());
        new SceneObject("old");
        var kept = new SceneObject("root").AddComponent<Diary>();
        // Only the leaf is named, but its root must be spared with it, as checked by kept below.
        World.Scenes.KeepOnLoad(new SceneObject("leaf", kept.Object));

        var load = World.Scenes.Load("harbour");
        // A closed gate holds the load at Ready, with the old scene still in place until it opens.
        load.AllowActivation = false;
        Host.Run(1);
        Assert.Equal(SceneLoad.Ready, load.Progress);
        Assert.NotNull(World.FindObject("old"));
        load.AllowActivation = true;
        Assert.True(Host.RunUntil(() => load.IsDone, 1));
        Assert.Null(World.FindObject("old"));
        Assert.NotNull(World.FindObject("lighthouse"));
        Assert.True(kept.IsAlive());

        World.Scenes.Load("harbour", additive: true);
        Host.Run(1);
        // The additive load puts a second scene of the same name beside the first.
        Assert.Equal(2, World.Scenes.Loaded.Count(s => s.Name == "harbour"));
    }

    [Fact]
    public void A_routine_waits_for_each_kind_and_ends_with_its_object()
    {
        var log = new List<string>();
        var owner = new SceneObject("owner").AddComponent<Diary>();
        var task = new TaskCompletionSource();
        bool open = false;
        // The frame number shows in which step each part went on.
        void Note(string what) => log.Add($"{what} {World.Frame}");

        IEnumerator Nested()
        {
            Note("nested");
            yield return null;
            Note("nested done");
        }
        IEnumerator Steps()
        {
            Note("begun");
            yield return Nested();
            yield return Wait.Seconds(Time.Step * 3);
            Note("seconds");
            yield return Wait.Until(() => open);
            Note("condition");
            yield return task.Task;
            Note("task");
            yield return owner.StartRoutine(Nested());
            Note("routine");
            yield return Wait.Seconds(1000);
            Note("never");
        }

        var routine = owner.StartRoutine(Steps());
        Host.Run(Time.Step * 6);
        open = true;
        Host.Step();
        task.SetResult();
        Host.Run(Time.Step * 3);
        // A routine runs at once up to its first wait, so begun and nested share frame 0. When the
        // nested one ends in frame 1 its parent goes on in the same frame, and three steps of
        // waiting lead to 4. The condition opens after frame 6 and is seen in 7, the task in 8,
        // and the routine started there ends in 9.
        Assert.Equal(["begun 0", "nested 0", "nested done 1", "seconds 4", "condition 7", "task 8", "nested 8", "nested done 9", "routine 9"], log);

        owner.Object.SetActive(false);
        // Switching the owner off ends the routine during its long wait, so the last note isn't
        // reached.
        Assert.True(routine.IsDone);

        IEnumerator Broken()
        {
            yield return null;
            throw new InvalidOperationException("torn net");
        }
        owner.Object.SetActive(true);
        routine = owner.StartRoutine(Broken());
        Host.Run(Time.Step * 2);
        Assert.True(routine.IsDone);
        ExpectError("torn net");

        static IEnumerator Unsure() { yield return Wait.Until(() => throw new InvalidOperationException("no wind")); }
        // The condition is asked for the first time while the routine starts, so it has already
        // failed and ended when StartRoutine returns.
        Assert.True(owner.StartRoutine(Unsure()).IsDone);
        ExpectError("no wind");
    }

    /// <summary>
    /// Without a rest the routine ends itself inside StartRoutine, with one in a later step. The
    /// order must be the same for both.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_routine_that_ends_itself_tidies_up_once_and_after_that_step(bool rests)
    {
        var owner = new SceneObject("owner").AddComponent<Diary>();
        string order = "";
        IEnumerator Outer()
        {
            try { yield return Inner(); }
            finally { order += " outer"; }
        }
        IEnumerator Inner()
        {
            try
            {
                if (rests) yield return null;
                // The routine's own code is still running here, so its finally blocks must wait
                // for the next yield. They then run once, the inner before the outer, and what
                // follows the yield isn't reached.
                owner.Object.SetActive(false);
                order += "step";
                yield return null;
                order += " and on";
            }
            finally { order += " inner"; }
        }
        owner.StartRoutine(Outer());
        Host.Run(1);
        Assert.Equal("step inner outer", order);
    }

    [Fact]
    public void An_unslowed_wait_ignores_slow_motion_but_stands_still_in_a_held_game()
    {
        var owner = new SceneObject("owner").AddComponent<Diary>();
        static IEnumerator Steps() { yield return Wait.UnslowedSeconds(2); }
        var routine = owner.StartRoutine(Steps());
        Time.Scale = 0.1f;
        Host.Run(1);
        Time.Scale = 0;
        Host.Run(30);
        Time.Scale = 0.1f;
        // The second at a tenth of the speed counts in full and the 30 held ones not at all. This
        // brings the wait to 1.9 of its 2 seconds, and the next run to 2.1.
        Host.Run(0.9f);
        Assert.False(routine.IsDone);
        Host.Run(0.2f);
        Assert.True(routine.IsDone);
    }

    [Fact]
    public void Delayed_calls_go_on_while_inactive_and_follow_the_time_scale()
    {
        int calls = 0;
        var owner = new SceneObject("owner").AddComponent<Diary>();
        void Call() => calls++;
        owner.Invoke(Call, 1);
        owner.Invoke(Call, 2);
        owner.Object.SetActive(false);
        Time.Scale = 0;
        Host.Run(5);
        // The sum of many steps isn't exact, so it is rounded. Real time went on though game time
        // stood still.
        Assert.Equal((0, 5d), (calls, Math.Round(World.RealTime, 3)));
        Time.Scale = 0.5f;
        // At half speed 2.1 seconds are 1.05 of game time: enough for the first call, not for the
        // second.
        Host.Run(2.1f);
        Assert.Equal(1, calls);
        Assert.True(owner.IsInvoking(Call));
        owner.CancelInvoke(Call);
        // These 5 seconds are 2.5 of game time, so the second call would have come if it hadn't
        // been cancelled.
        Host.Run(5);
        Assert.Equal(1, calls);
        owner.Invoke(Call, 1);
        owner.Object.Destroy();
        Host.Run(3);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void No_game_time_passes_while_an_answer_is_awaited()
    {
        // Until this is disposed, a step has to wait before it counts a frame.
        var held = World.HoldTime();
        string answer = "";
        async void Ask()
        {
            await Task.Delay(50);
            answer = $"at {World.Frame} on {Environment.CurrentManagedThreadId}";
            held.Dispose();
        }
        Ask();
        Host.Step();
        // The step can't return before the answer is in. The code after the delay must come back
        // to the thread that steps the world, while the frame is still 0.
        Assert.Equal($"at 0 on {Environment.CurrentManagedThreadId}", answer);
    }

    sealed class Unkept
    {
        public Unkept() => throw new IOException("No room.");
    }

    /// <summary>
    /// The exception must arrive as its constructor threw it, not wrapped in another.
    /// </summary>
    [Fact]
    public void A_service_that_can_not_begin_says_why() => Assert.Throws<IOException>(World.Get<Unkept>);

    [Fact]
    public void Observable_streams_run_on_the_worlds_clock_and_steps()
    {
        int seconds = 0, frames = 0;
        Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ => seconds++);
        Observable.EveryUpdate().Subscribe(_ => frames++);
        // The hundredth on top keeps rounding from pushing the tenth second past the end.
        Host.Run(10.01f);
        Assert.Equal((10, World.Frame), (seconds, frames));
        var hooks = new ReactiveProperty<int>(3);
        // A reactive property hands its present value to a new observer at once, so this fails
        // without a step.
        hooks.Subscribe(_ => throw new InvalidOperationException("bad observer"));
        ExpectError("bad observer");
    }

    [Fact]
    public void Poses_are_left_handed_and_turn_about_z_then_x_then_y()
    {
        var boat = new SceneObject("boat") { LocalPosition = new(10, 0, 0), LocalAngles = new(0, 90, 0) };
        var bow = new SceneObject("bow", boat) { LocalPosition = new(0, 1, 2) };
        // The boat looks along +x, so the bow's 2 ahead add to x: 10 + 2 = 12, while its 1 up
        // stays.
        Near(new(12, 1, 0), bow.Position);                            // a turn to the right takes what is ahead to +x
        Near(new(1, 0, 0), bow.Forward);
        Near(new(0, 1, 2), boat.ToLocal(bow.Position));
        bow.SetParent(null, keepWorldPose: true);
        // Without a parent the local position is the one in the world, which had to stay the same.
        Near(new(12, 1, 0), bow.LocalPosition);
        // Angles made into a pose and back must be the same, with a wider tolerance for the
        // rounding on the way.
        Near(new(20, 40, 70), Pose.FromAngles(20, 40, 70).ToAngles(), 0.01f);
        // The turn about z comes first: it points x up; then the turn about x tilts that backwards.
        Near(new(0, 0, -1), Vector3.Transform(Vector3.UnitX, Pose.FromAngles(-90, 0, 90)));
        var eye = new SceneObject("eye") { LocalPosition = new(0, 5, 0) };
        eye.LookAt(new(0, 5, -3));
        Near(new(0, 0, -1), eye.Forward);

        static void Near(Vector3 expected, Vector3 actual, float by = 0.0001f) =>
            Assert.True(Vector3.Distance(expected, actual) < by, $"expected {expected}, was {actual}");
    }

    [Fact]
    public void A_press_that_fails_is_told_and_what_it_says_gives_a_terminal_no_orders()
    {
        // Escape, bell and the control character 0x9b are turned into question marks. The last
        // lies above the ASCII range, so a check for codes below 0x20 alone would let it through.
        World.InputRead += static () => throw new InvalidOperationException("\u001b]0;Hronk\u0007 \u009b31m");
        Host.Step();
        ExpectError("?]0;Hronk? ?31m");
    }

    [Fact]
    public void An_idle_scene_allocates_nothing()
    {
        for (int i = 0; i < 100; i++) new SceneObject("quiet").AddComponent<Quiet>();
        // Lets starts and other first-time work allocate before measuring begins.
        Host.Run(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) World.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Moves its object in each step, so the measured steps include both the callback and a change
    /// of pose.
    /// </summary>
    sealed class Quiet : Component { protected override void OnUpdate() => Object.LocalPosition += Vector3.One * Time.Delta; }
}
