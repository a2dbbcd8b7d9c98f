using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Brinecast.Engine;

/// <summary>Real time since some moment in the past. Setting the machine's clock doesn't change it, and it goes on while a laptop sleeps.</summary>
public static partial class RealClock
{
    const int LinuxBootTime = 7, MacMonotonic = 6;                   // the systems' numbers for such clocks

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
