namespace Brinecast.Engine;

/// <summary>Turns the time that has really passed into steps of the world. A window asks it once a round.</summary>
public sealed class Pace(World world)
{
    const int MostSteps = 4;                                         // after a longer halt the game goes on from where it was
    static readonly TimeSpan StepTime = TimeSpan.FromSeconds(Time.Step), LongestHalt = TimeSpan.FromSeconds(5);

    TimeSpan _due = StepTime;                                        // the first picture doesn't wait

    public TimeSpan UntilStep => StepTime - _due;

    /// <summary>False while no step is due. Nobody tells of a computer that slept: only the clock shows it.</summary>
    public bool Follow(TimeSpan passed)
    {
        if (passed > LongestHalt) world.SetPaused(true);
        world.Clock.Advance(passed);
        world.SetPaused(false);                                      // once the clock knows how long the game was away
        _due += passed;
        if (_due < StepTime) return false;
        if (_due > MostSteps * StepTime) _due = MostSteps * StepTime;
        for (; _due >= StepTime; _due -= StepTime) world.Step();
        return true;
    }
}
