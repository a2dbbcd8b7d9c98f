/*
 * Makes the world's clock and this provider R3's defaults, then moves each registered item once
 * per world step until it ends; disposal restores the earlier defaults.
 */
using R3;

namespace Brinecast.Engine;

/// <summary>Lets observable streams run on the world's steps and clock, as long as the world lives.</summary>
sealed class WorldFrames : FrameProvider, IDisposable
{
    readonly World _world;
    readonly List<IFrameRunnerWorkItem> _items = [];
    /// <summary>
    /// Field initialisers run before the constructor's body, so this captures the defaults before
    /// they are replaced.
    /// </summary>
    readonly (TimeProvider Time, FrameProvider Frames) _before = (ObservableSystem.DefaultTimeProvider, ObservableSystem.DefaultFrameProvider);

    public WorldFrames(World world)
    {
        _world = world;
        ObservableSystem.DefaultTimeProvider = world.Clock;
        ObservableSystem.DefaultFrameProvider = this;
        ObservableSystem.RegisterUnhandledExceptionHandler(static e => Log.Error("An observer failed", e));
        world.Stepped += Step;
    }

    public override long GetFrameCount() => _world.Frame;
    public override void Register(IFrameRunnerWorkItem item) => _items.Add(item);

    void Step()
    {
        // Items registered during the loop lie beyond this count and first move in the next step.
        int count = _items.Count, kept = 0;
        for (int i = 0; i < count; i++)
        {
            var item = _items[i];
            // Stays false when MoveNext throws, so a failing item is dropped.
            bool goesOn = false;
            try { goesOn = item.MoveNext(_world.Frame); }
            catch (Exception e) { Log.Error("A stream of frames failed", e); }
            if (goesOn) _items[kept++] = item;
        }
        // If the second of three items ends, kept is 2 and only index 2 goes.
        _items.RemoveRange(kept, count - kept);
    }

    public void Dispose() => (ObservableSystem.DefaultTimeProvider, ObservableSystem.DefaultFrameProvider) = _before;
}
