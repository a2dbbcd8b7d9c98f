namespace Brinecast.Engine;

/// <summary>Turns the time that has really passed into steps of the world. A window calls it in each round of its loop.</summary>
public sealed class Pace(World world)
{
    /// <summary>So many steps are caught up at most. After a longer halt the game goes on from where it was.</summary>
    const int MostSteps = 4;
    static readonly TimeSpan StepTime = TimeSpan.FromSeconds(Time.Step);
    /// <summary>After a longer gap the computer must have slept.</summary>
    static readonly TimeSpan LongestHalt = TimeSpan.FromSeconds(5);

    /// <summary>Time that has passed and isn't played yet. The first step is due at once.</summary>
    TimeSpan _due = StepTime;

    public TimeSpan UntilStep => StepTime - _due;

    /// <summary>Runs the steps that are due after so much time. False when none was.</summary>
    public bool Follow(TimeSpan passed)
    {
        // No event tells that the computer slept, so the game is paused afterwards, and goes on once the clock knows how long that was.
        if (passed > LongestHalt) world.SetPaused(true);
        world.Clock.Advance(passed);
        world.SetPaused(false);
        _due += passed;
        if (_due < StepTime) return false;
        if (_due > MostSteps * StepTime) _due = MostSteps * StepTime;
        for (; _due >= StepTime; _due -= StepTime) world.Step();
        return true;
    }
}
