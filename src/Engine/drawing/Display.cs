using System.Runtime.InteropServices;

namespace Brinecast.Engine;

static partial class Display
{
    [LibraryImport("libX11.so.6")] private static partial nint XOpenDisplay(nint name);
    [LibraryImport("libX11.so.6")] private static partial int XCloseDisplay(nint display);

    /// <summary>
    /// Opening a window without a display would crash the process, so this is asked first. Dispose the answer when the window is open: a
    /// virtual display restarts, and refuses everybody, when its last guest leaves.
    /// </summary>
    public static IDisposable? Check()
    {
        if (!OperatingSystem.IsLinux()) return null;
        nint display;
        try { display = XOpenDisplay(0); }
        catch (DllNotFoundException) { throw new InvalidOperationException("The system library libX11 is missing: install the package libx11-6."); }
        if (display == 0) throw new InvalidOperationException("There is no display to open a window on. Start the game in a desktop session, or under xvfb-run.");
        return new Ending(() => XCloseDisplay(display));
    }
}
