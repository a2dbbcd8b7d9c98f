namespace Brinecast.Engine;

/// <summary>The current world's time, in seconds.</summary>
public static class Time
{
    /// <summary>The world always moves on by this much real time, at any frame rate.</summary>
    public const float Step = 1 / 45f;

    /// <summary>Game time of this step: 0 while the scale is 0.</summary>
    public static float Delta => Step * Scale;

    /// <summary>How fast game time passes: 1, 0.1 in slow motion, 0 to hold the game while its popups go on.</summary>
    public static float Scale { get => World.Current.TimeScale; set => World.Current.TimeScale = value; }

    /// <summary>
    /// Keeps the scale at 0 until the returned object is disposed. Several callers may do so at once: when the last one lets go, time
    /// passes as fast as before.
    /// </summary>
    public static IDisposable StandStill()
    {
        var world = World.Current;
        world.Standstills++;
        return new Ending(() => world.Standstills--);
    }

    /// <summary>Game time since the world began.</summary>
    public static double Now => World.Current.GameTime;

    /// <summary>Time since the world began that no scale slows. It stands still only while the world itself is paused.</summary>
    public static double RealNow => World.Current.RealTime;

    /// <summary>Time since the world began without what passed at time scale 0: slow motion doesn't slow it, a held game holds it.</summary>
    public static double UnslowedNow => World.Current.UnslowedTime;

    /// <summary>The number of steps since the world began.</summary>
    public static int Frame => World.Current.Frame;
}
