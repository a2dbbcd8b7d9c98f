/*
 * Checks that a pool hands out used objects as if they were new, keeps to its limit, and that
 * blueprints are found by path. The pool tests share the Bubbles blueprint, whose component counts
 * calls, so a delayed call left over from an earlier use would show.
 */
using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class PoolTests : GameTest
{
    sealed class Bubble : Component
    {
        public int Pops;
        public void Pop() => Pops++;
    }

    static readonly Blueprint Bubbles = new("Bubble", thing =>
    {
        // A scale other than the usual 1 shows that a reused object gets back the blueprint's
        // scale.
        thing.LocalScale = new(2);
        thing.AddComponent<Bubble>();
    });

    [Fact]
    public void What_comes_out_again_is_as_new_and_safe_from_its_last_use()
    {
        var pool = new SpawnPool("Effect");
        pool.Add(Bubbles, preload: 1);
        var first = pool.Spawn("Bubble")!;
        // The parent, the tweens, the delayed call and the delayed despawn are all left open, and
        // none may reach the object's next use.
        first.SetParent(new SceneObject("boat") { LocalPosition = new(5, 5, 5) });
        var shine = new SceneObject("shine", first);
        Tween.Scale(first, 9, 2);
        Tween.Scale(shine, 9, 2);
        first.GetComponent<Bubble>()!.Invoke(first.GetComponent<Bubble>()!.Pop, 1);
        pool.Despawn(first, 1);
        Host.Run(0.5f);
        pool.Despawn(first);
        pool.Despawn(first);                                         // giving it back twice does no harm
        Assert.False(first.IsActive);
        Assert.Same(pool.Group, first.Parent);

        Assert.Same(first, pool.Spawn("Bubble"));
        // Only one was made in advance and it is out, so this has to be another.
        Assert.NotSame(first, pool.Spawn("Bubble"));
        // Three seconds go past the end of both tweens, the call and the first despawn.
        Host.Run(3);
        Assert.NotEqual(9, shine.LocalScale.X);
        Assert.True(first.IsActive);                          // the delayed despawn of its first use no longer counts
        Assert.Equal((Vector3.Zero, new Vector3(2), 0), (first.Position, first.LocalScale, first.GetComponent<Bubble>()!.Pops));

        pool.Despawn(first, 1);
        Host.Run(1.1f);
        Assert.False(first.IsActive);
        // The object is destroyed while it lies in the pool, so the next spawn must pass over it.
        first.DestroyNow();                                          // as happens when a scene is closed
        Assert.True(pool.Spawn("Bubble").IsAlive());
        Assert.Throws<ArgumentException>(() => pool.Spawn("Anchor"));
        new SpawnPool("Other").Despawn(first);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_limit_holds(bool recyclesOldest)
    {
        var pool = new SpawnPool("Effect");
        pool.Add(Bubbles, limit: 2, recyclesOldest: recyclesOldest);
        var oldest = pool.Spawn("Bubble");
        pool.Spawn("Bubble");
        // With both places taken, the pool either hands out the oldest although it is in use, or
        // gives null.
        Assert.Same(recyclesOldest ? oldest : null, pool.Spawn("Bubble"));
    }

    [Fact]
    public void Blueprints_are_found_by_path()
    {
        Blueprints.Register("Test/Object/Rod", thing => thing.AddComponent<Bubble>());
        // The function gets the name without the folder, and null from it means that there is no
        // such blueprint.
        Blueprints.RegisterFolder("Test/Fish/", name => name.StartsWith("f_") ? new(name, thing => thing.AddComponent<Bubble>()) : null);
        Assert.Equal("Rod", Blueprints.Find(@"Test\Object\Rod")!.Make().Name);
        Assert.Equal("f_clown", Blueprints.Find("Test/Fish/f_clown")!.Make().Name);
        Assert.Null(Blueprints.Find("Test/Fish/boot"));
        Assert.Null(Blueprints.Find("Rod"));
    }
}
