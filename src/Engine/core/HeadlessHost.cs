using System.Diagnostics;

namespace Brinecast.Engine;

/// <summary>
/// Runs the game without a window and without waiting for the clock. While the game waits for something outside, such as the
/// server, no game time passes, so that the same game runs the same way each time.
/// </summary>
public sealed class HeadlessHost(World world)
{
    static readonly TimeSpan StepTime = TimeSpan.FromSeconds(Time.Step), LongestAnswer = TimeSpan.FromSeconds(30);

    public void Step()
    {
        var waited = Stopwatch.StartNew();
        while (world.IsTimeHeld)
        {
            world.RunPosted(TimeSpan.FromMilliseconds(20));
            if (waited.Elapsed > LongestAnswer && !Debugger.IsAttached) throw new TimeoutException("Nothing answered");
        }
        world.Clock.Advance(StepTime);
        world.Step();
    }

    public void Run(float seconds)
    {
        for (int steps = (int)MathF.Ceiling(seconds / Time.Step - 0.001f); steps > 0 && !world.IsQuitting; steps--) Step();
    }

    /// <summary>Runs until the condition holds. False when so many seconds passed in the game without that, or it quits.</summary>
    public bool RunUntil(Func<bool> condition, float limit = 60)
    {
        double end = world.RealTime + limit;
        while (!condition())
        {
            if (world.RealTime >= end || world.IsQuitting) return false;
            Step();
        }
        return true;
    }
}
