using System.Runtime.InteropServices;

namespace Brinecast.Engine;

/// <summary>Gives memory that the game has freed back to the operating system.</summary>
public static partial class Memory
{
    const int TrimThreshold = -1, MmapThreshold = -3, ArenaMax = -8;             // the C library's numbers for its options
    const int LargeBlock = 1 << 20;                                              // bytes

    /// <summary>
    /// Call this first of all: the C library only heeds it before there are many threads. By default it soon begins to keep the memory
    /// of freed pictures for later ones, some 100 MB. After this call it returns large blocks at once, and only keeps as much as drawing
    /// needs anew in each frame. All threads share two pools of memory, as few of them draw or paint at the same time.
    /// </summary>
    public static void ReturnLargeBlocks() =>
        Ask(static () => mallopt(MmapThreshold, LargeBlock) + mallopt(TrimThreshold, 16 * LargeBlock) + mallopt(ArenaMax, 2));

    /// <summary>Frees all that the game doesn't use any more. It takes a moment, so call it while a change of scene hides that.</summary>
    public static void Collect()
    {
        // Only the aggressive mode returns free memory instead of keeping it for later.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        Trim();
    }

    /// <summary>Returns the free memory that lies between blocks in use. Takes some 10 ms.</summary>
    internal static void Trim() => Ask(static () => malloc_trim(0));

    // Only the GNU C library has these functions.
    static void Ask(Func<int> call)
    {
        if (!OperatingSystem.IsLinux()) return;
        try { call(); }
        catch (EntryPointNotFoundException) { }
    }

    [LibraryImport("libc")] private static partial int mallopt(int parameter, int value);
    [LibraryImport("libc")] private static partial int malloc_trim(nint pad);
}
