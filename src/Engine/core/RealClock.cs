using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Brinecast.Engine;

/// <summary>Real time that no change of the machine's clock moves, and that goes on while a laptop sleeps.</summary>
public static partial class RealClock
{
    const int LinuxBootTime = 7, MacMonotonic = 6;

    [StructLayout(LayoutKind.Sequential)]
    struct TimeSpec { public nint Seconds, Nanoseconds; }

    [LibraryImport("libc")] private static partial int clock_gettime(int clock, out TimeSpec time);

    public static TimeSpan Now
    {
        get
        {
            if (OperatingSystem.IsWindows()) return Stopwatch.GetElapsedTime(0);
            clock_gettime(OperatingSystem.IsMacOS() ? MacMonotonic : LinuxBootTime, out var time);
            return new TimeSpan(time.Seconds * TimeSpan.TicksPerSecond + time.Nanoseconds / TimeSpan.NanosecondsPerTick);
        }
    }
}
