using System.Runtime.InteropServices;

namespace Brinecast.Engine;

/// <summary>What the game asks and tells the desktop where the graphics library has no function for it.</summary>
public static partial class Display
{
    [LibraryImport("libX11.so.6")] private static partial nint XOpenDisplay(nint name);
    [LibraryImport("libX11.so.6")] private static partial int XCloseDisplay(nint display);
    [LibraryImport("libX11.so.6")] private static partial int XFlush(nint display);
    [LibraryImport("libGL.so.1")] private static partial nint glXGetCurrentDisplay();
    [LibraryImport("libXss.so.1")] private static partial int XScreenSaverQueryExtension(nint display, out int firstEvent, out int firstError);
    [LibraryImport("libXss.so.1")] private static partial void XScreenSaverSuspend(nint display, int isSuspended);
    [LibraryImport("kernel32")] private static partial uint SetThreadExecutionState(uint wanted);
    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint kind);

    const uint UntilTold = 0x80000000, ScreenOn = 2;                 // what SetThreadExecutionState can be told

    /// <summary>Tells the player why the game can't begin. A published game on Windows has no console, so there a message box shows it.</summary>
    public static void Explain(string lack)
    {
        Console.Error.WriteLine(lack);
        if (OperatingSystem.IsWindows() && Console.OpenStandardError() == Stream.Null) MessageBoxW(0, lack, "Brinecast", 0);
    }

    /// <summary>
    /// Makes sure that there is a display, as opening a window without one would crash the process. Dispose the returned object only when the
    /// window is open: a virtual display restarts when its last connection ends, and refuses new ones meanwhile.
    /// </summary>
    internal static IDisposable? Check()
    {
        if (!OperatingSystem.IsLinux()) return null;
        nint display;
        try { display = XOpenDisplay(0); }
        catch (DllNotFoundException) { throw new InvalidOperationException("The system library libX11 is missing: install the package libx11-6."); }
        if (display == 0)
            throw new InvalidOperationException("There is no display to open a window on. Start the game in a desktop session, or under xvfb-run.");
        return new Ending(() => XCloseDisplay(display));
    }

    /// <summary>The open window's own connection to the display on Linux, or 0 where that can't be had.</summary>
    internal static nint OfWindow
    {
        get
        {
            try { return OperatingSystem.IsLinux() ? glXGetCurrentDisplay() : 0; }
            catch (DllNotFoundException) { return 0; }
        }
    }

    /// <summary>
    /// Keeps the screen from going dark until the returned object is disposed, as a game that plays by itself needs no input for minutes. Null
    /// where the system can't do that.
    /// </summary>
    internal static IDisposable? KeepAwake()
    {
        if (OperatingSystem.IsWindows())
        {
            SetThreadExecutionState(UntilTold | ScreenOn);
            return new Ending(static () => SetThreadExecutionState(UntilTold));
        }
        if (!OperatingSystem.IsLinux() || XOpenDisplay(0) is not (not 0 and var display)) return null;
        try
        {
            if (XScreenSaverQueryExtension(display, out _, out _) != 0)
            {
                XScreenSaverSuspend(display, 1);                     // holds as long as this connection lasts
                XFlush(display);
                return new Ending(() => XCloseDisplay(display));
            }
        }
        catch (DllNotFoundException) { }
        XCloseDisplay(display);
        return null;
    }
}
