/*
 * Tests four kinds of pool: the pool manager filled from the "Pool" table, pools loaded from a
 * list, a plain object pool and a small prefab pool. The constructor registers blueprints and
 * publishes the table first, because spawning depends on both. The test class is itself the
 * loading stepper: Load hands it to Init and runs the host until loading is done, while progress
 * gathers in _steps.
 */
using System.Numerics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Client.CV_PoolManager;

namespace Brinecast.Tests;

public class PoolManagerTests : GameTest, ILoadingStepper
{
    /// <summary>
    /// The frame is kept beside the progress, so a test can see that loading handles one table row
    /// per frame and not all at once. Rounding to four digits makes the fractions comparable.
    /// </summary>
    readonly List<(float Progress, int Frame)> _steps = [];

    void ILoadingStepper.StartLoading() { }
    void ILoadingStepper.SetLoadingStep(float progress) => _steps.Add((MathF.Round(progress, 4), World.Frame));
    void ILoadingStepper.FinishLoading() { }

    public PoolManagerTests()
    {
        int built = 0;
        Blueprints.Register("Prefabs/0_Pool/Effect/Splash", _ => { });
        Blueprints.Register("Prefabs/0_Pool/Effect/Bubble", _ => { });
        // The counter names the child of each container in the order of building, so a test can
        // tell a reused object from a newly built one.
        Blueprints.Register("Prefabs/0_Pool/Object/RodContainer", thing => new SceneObject($"{++built}", thing));
        // "Forgotten" and "Welcome" have rows but no blueprint, while "RodContainer" has a
        // blueprint but no row.
        TableSet.Published = TableReaderTests.Read(("Pool", "header\n" +
            "1\tEffect\tPrefabs\\0_Pool\\Effect\\\tSplash\t2\t0\t0\t0\t\n" +
            "2\tUi\tPrefabs\\0_Pool\\Ui\\\tWelcome\t0\t0\t0\t0\t\n" +
            "3\tEffect\tPrefabs\\0_Pool\\Effect\\\tForgotten\t1\t0\t0\t0\t\n" +
            "4\tEffect\tPrefabs\\0_Pool\\Effect\\\tBubble\t0\t0\t0\t0\t"));
    }

    CV_PoolManager Load()
    {
        var pools = CV_PoolManager.Instance;
        pools.Init(this, 0.2f, 0.8f);
        Assert.True(Host.RunUntil(() => pools.bLoaded, 1));
        return pools;
    }

    [Fact]
    public void Effects_are_made_while_loading_and_each_row_moves_the_bar()
    {
        var pools = Load();
        // Three of the four rows are effects, so the span from 0.2 to 0.8 is cut in three: 0.2 +
        // 0.6 / 3 = 0.4, then 0.6 and 0.8.
        Assert.Equal([(0.4f, 0), (0.6f, 1), (0.8f, 2)], _steps);
        // A second Init after loading must report no further steps, so the count stays at three.
        pools.Init(this, 0.2f, 0.8f);
        Host.Run(1);
        Assert.Equal(3, _steps.Count);
        // A row without a blueprint doesn't stop the loading; the error comes only when the effect
        // is spawned.
        Assert.Throws<ArgumentException>(() => pools.Spawn(ePoolMgrCategory.Effect, "Forgotten"));

        var boat = new SceneObject("boat") { LocalPosition = new(10, 0, 0) };
        // The offset is relative to the boat at x = 10, which gives (10, 2, 0). The effect lasts 1
        // second, so after 1.1 it is inactive and the next spawn hands out the same object.
        var bubble = pools.SpawnEffect("Bubble", 1, new(0, 2, 0), Quaternion.Identity, boat);
        Assert.Equal(new Vector3(10, 2, 0), bubble.Position);
        Host.Run(1.1f);
        Assert.False(bubble.IsActive);
        Assert.Same(bubble, pools.Spawn(ePoolMgrCategory.Effect, "Bubble"));
    }

    [Fact]
    public void All_else_is_made_when_first_asked_for()
    {
        // Init isn't called here: the pool must come into being through Spawn alone.
        var pools = CV_PoolManager.Instance;
        var rod = pools.Spawn(ePoolMgrCategory.Object, "RodContainer");
        pools.DeSpawn(ePoolMgrCategory.Ui, rod);                     // the rod belongs to another pool, so this does nothing
        Assert.True(rod.IsActive);
        pools.DeSpawn(ePoolMgrCategory.Object, rod);
        Assert.Same(rod, pools.Spawn(ePoolMgrCategory.Object, "RodContainer"));
        // The first rod is still out, so another is built. Its child is named "2", which shows
        // that the earlier respawn built nothing.
        Assert.Equal("2", pools.Spawn(ePoolMgrCategory.Object, "RodContainer").Children[0].Name);
        Interface.Load();
        Assert.True(pools.SpawnUi("Popup").GetComponent<View>()!.Object.IsActive);
        Assert.Throws<ArgumentException>(() => pools.SpawnUi("Cellar"));
        Assert.Throws<ArgumentException>(() => pools.Spawn(ePoolMgrCategory.Object, "Submarine"));
        Assert.Throws<ArgumentException>(() => pools.SpawnFish(1));
    }

    [Fact]
    public void A_pool_of_objects_does_not_grow_by_what_others_made()
    {
        var pool = new ObjectPool<object>();
        object own = pool.Get();
        pool.Release(own);
        // The foreign object is not taken in: the next Get returns the pool's own one, and the Get
        // after that has to make a second, which brings countAll to 2.
        pool.Release(new());
        Assert.Same(own, pool.Get());
        Assert.NotSame(pool.Get(), own);
        Assert.Equal(2, pool.countAll);
    }

    [Fact]
    public void Pools_can_be_loaded_from_a_list()
    {
        Blueprints.Register("Test/Named/Buoy", _ => { });
        var pools = NamedPoolManager.Instance;
        // The load reports a running count and passes over "Mine", which has no blueprint; that
        // entry throws only when it is spawned.
        Assert.Equal([1, 2], pools.LoadAsync([new("Sea", "Test/Named/", "Buoy", 1), new("Sea", "Test/Named/", "Mine")]));
        var buoy = pools.Spawn("Sea", "Buoy")!;
        pools.Despawn(buoy);
        Assert.Same(buoy, pools.Spawn("Sea", "Buoy"));
        Assert.Throws<ArgumentException>(() => pools.Spawn("Sea", "Mine"));
    }

    [Fact]
    public void A_small_pool_makes_only_what_is_missing()
    {
        var (idle, list) = (new SceneObject("idle", active: false), new SceneObject("list"));
        var pool = new SimplePrefabPool(idle, new("Cell", _ => { })) { IsSmartName = true };
        // The pool fills the idle parent with four cells at once. Five spawns therefore move those
        // four and make one more.
        Assert.Equal(4, idle.Children.Count);
        for (int i = 0; i < 5; i++) pool.Spawn(list);
        Assert.Equal(["Item 1", "Item 2", "Item 3", "Item 4", "Item 5"], list.Children.Select(c => c.Name));
        pool.ForceDespawnAll();
        Assert.Equal((0, 5), (list.Children.Count, idle.Children.Count));
        // All five cells are idle again by now, so this spawn takes one of them and the total
        // stays at five: one in the list, four idle.
        pool.Spawn(list);
        Assert.Equal((1, 4), (list.Children.Count, idle.Children.Count));
    }
}
