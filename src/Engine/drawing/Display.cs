using System.Runtime.InteropServices;

namespace Brinecast.Engine;

static partial class Display
{
    [LibraryImport("libX11.so.6")] private static partial nint XOpenDisplay(nint name);
    [LibraryImport("libX11.so.6")] private static partial int XCloseDisplay(nint display);

    /// <summary>Opening a window without a display would crash the process, so this is asked first.</summary>
    public static void Check()
    {
        if (!OperatingSystem.IsLinux()) return;
        nint display;
        try { display = XOpenDisplay(0); }
        catch (DllNotFoundException) { throw new InvalidOperationException("The system library libX11 is missing: install the package libx11-6."); }
        if (display == 0) throw new InvalidOperationException("There is no display to open a window on. Start the game in a desktop session, or under xvfb-run.");
        XCloseDisplay(display);
    }
}
