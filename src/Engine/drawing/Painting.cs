namespace Brinecast.Engine;

/// <summary>Paints textures with a few threads. The others draw meanwhile, which without a graphics card takes all that are left.</summary>
public static class Painting
{
    static readonly int Few = Math.Max(1, Environment.ProcessorCount / 4);
    static readonly TaskScheduler InTurn = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Few).ConcurrentScheduler;
    static readonly ParallelOptions Together = new() { MaxDegreeOfParallelism = Few };

    internal static Task<T> Begin<T>(Func<T> paint) => Task.Factory.StartNew(paint, default, TaskCreationOptions.DenyChildAttach, InTurn);

    public static void Rows(int count, Action<int> paint) => Parallel.For(0, count, Together, paint);
}
