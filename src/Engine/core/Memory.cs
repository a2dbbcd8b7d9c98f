using System.Runtime.InteropServices;

namespace Brinecast.Engine;

/// <summary>Sees to it that the machine gets back what the game has let go.</summary>
public static partial class Memory
{
    const int TrimThreshold = -1, MmapThreshold = -3, ArenaMax = -8, LargeBlock = 1 << 20;

    /// <summary>
    /// By default the C library soon begins to keep the room of pictures for later ones, some 100 MB of it. What drawing needs anew in each frame
    /// it shall keep. Few threads draw or paint at once, so they can share that room; the library heeds this only before there are many threads, so call it
    /// first of all.
    /// </summary>
    public static void ReturnLargeBlocks() => Ask(static () => mallopt(MmapThreshold, LargeBlock) + mallopt(TrimThreshold, 16 * LargeBlock) + mallopt(ArenaMax, 2));

    /// <summary>Takes a moment, which a change of scene hides.</summary>
    public static void Collect()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);   // the others keep free room for later
        Trim();
    }

    /// <summary>Gives back what lies free between blocks in use, in some 10 ms.</summary>
    internal static void Trim() => Ask(static () => malloc_trim(0));

    // Other C libraries don't know these.
    static void Ask(Func<int> call)
    {
        if (!OperatingSystem.IsLinux()) return;
        try { call(); }
        catch (EntryPointNotFoundException) { }
    }

    [LibraryImport("libc")] private static partial int mallopt(int parameter, int value);
    [LibraryImport("libc")] private static partial int malloc_trim(nint pad);
}
