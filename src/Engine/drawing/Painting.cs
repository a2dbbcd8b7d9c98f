namespace Brinecast.Engine;

/// <summary>
/// Paints textures on a few of the processor's threads. The others are for drawing, which needs them where there is no graphics card.
/// </summary>
public static class Painting
{
    static readonly int Few = Math.Max(1, Environment.ProcessorCount / 4);
    static readonly TaskScheduler InTurn = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Few).ConcurrentScheduler;
    // Null lets the rows of a texture share the few threads on which textures are painted. Otherwise each texture would take as many again.
    static readonly ParallelOptions Together = new() { MaxDegreeOfParallelism = Few, TaskScheduler = null };

    internal static Task<T> Begin<T>(Func<T> paint) => Task.Factory.StartNew(paint, default, TaskCreationOptions.DenyChildAttach, InTurn);

    /// <summary>Paints the rows of a texture, several at once.</summary>
    public static void Rows(int count, Action<int> paint) => Parallel.For(0, count, Together, paint);
}
