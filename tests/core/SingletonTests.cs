/*
 * Tests three helpers that live longer than a single call: singletons that outlast their scene,
 * tasks that hold a routine, and subscriptions grouped by owner. Root is a minimal singleton, used
 * both as the subject of the first test and as a host for routines in the second.
 */
using System.Collections;
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class SingletonTests : GameTest
{
    sealed class Root : CV_Singleton_SceneUnit<Root>
    {
        public string Address = "";
    }

    [Fact]
    public void A_configured_singleton_stays_the_one_through_all_scenes()
    {
        World.Scenes.Register("entry", () => new SceneObject("Root").AddComponent<Root>().Address = "configured");
        World.Scenes.Register("later", () => new SceneObject("Root").AddComponent<Root>().Address = "second copy");
        Load("entry");
        var root = Root.Instance;
        // This scene brings a Root of its own. The first one must win, and the newcomer's object
        // must be gone, so only one "Root" is left.
        Load("later");
        Assert.Same(root, Root.Instance);
        Assert.Equal(("configured", true), (Root.Instance.Address, root.IsAlive()));
        Assert.Single(World.Scenes.Loaded.SelectMany(s => s.Roots), r => r.Name == "Root");

        root.Object.DestroyNow();
        Assert.Equal("Root", Root.Instance.Object.Name);             // a new one is made in place of the destroyed one
        // The replacement was made with an empty address and now counts as the first, so the
        // configured copy from the scene is dropped.
        Load("entry");
        Assert.Equal("", Root.Instance.Address);

        void Load(string scene)
        {
            var load = World.Scenes.Load(scene);
            Assert.True(Host.RunUntil(() => load.IsDone, 1));
            Host.Step();
        }
    }

    [Fact]
    public void A_task_holds_a_routine_until_it_is_finished_and_can_be_used_again()
    {
        var answers = new List<int>();
        var box = new WaitForTask<int>();
        IEnumerator Ask()
        {
            yield return box;
            answers.Add(box.ReturnValue);
        }
        Root.Instance.StartRoutine(Ask());
        // Setting the value doesn't release the routine; only Finish does. That is why answers is
        // still empty after a second.
        box.SetReturnValue(1);
        Host.Run(1);
        Assert.Empty(answers);
        box.Finish();
        Host.Step();
        // Wait arms the box again and clears the old value. No new value is set, so the second
        // answer is 0.
        box.Wait();
        Root.Instance.StartRoutine(Ask());
        box.Finish();
        Host.Step();
        Assert.Equal([1, 0], answers);
    }

    [Fact]
    public void Subscriptions_of_an_owner_end_once()
    {
        int ended = 0;
        DisposableManager.Add(this, new Counting(() => ended++));
        // When disposed, this entry registers another for the same owner. The newcomer must wait
        // for the next Dispose: the first call gives 1, the second adds 10, and nothing that has
        // already ended is run again.
        DisposableManager.Add(this, new Counting(() => DisposableManager.Add(this, new Counting(() => ended += 10))));
        DisposableManager.Dispose(new object());
        DisposableManager.Dispose(this);
        Assert.Equal(1, ended);
        DisposableManager.Dispose(this);
        Assert.Equal(11, ended);
    }

    sealed class Counting(Action action) : IDisposable { public void Dispose() => action(); }
}
