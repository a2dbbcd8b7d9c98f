using System.Runtime.InteropServices;

namespace Brinecast.Engine;

/// <summary>
/// Hears each press and release of the left mouse button on the window's own connection to the display. The graphics library only tells whether the
/// button is down now, and a touchpad's tap is over before anybody asks.
/// </summary>
static unsafe partial class Clicks
{
    const int ButtonPress = 4, ButtonRelease = 5, LeftButton = 1;

    [LibraryImport("libGL.so.1")] private static partial nint glXGetCurrentDisplay();
    [LibraryImport("libX11.so.6")] private static partial delegate* unmanaged<nint, nint, byte*, int> XESetWireToEvent(nint display, int type, delegate* unmanaged<nint, nint, byte*, int> read);

    static readonly Queue<bool> _changes = [];
    static delegate* unmanaged<nint, nint, byte*, int> _readPress, _readRelease;

    /// <summary>For the window that has just opened, until it closes. Where that can't be had, nothing is ever heard.</summary>
    public static void Listen()
    {
        try
        {
            if (!OperatingSystem.IsLinux() || glXGetCurrentDisplay() is not (not 0 and var display)) return;
            _readPress = XESetWireToEvent(display, ButtonPress, &OnPress);
            _readRelease = XESetWireToEvent(display, ButtonRelease, &OnRelease);
        }
        catch (DllNotFoundException) { }
    }

    /// <summary>Tells the finger what was heard since the last time; false when that was nothing.</summary>
    public static bool Tell(Key finger)
    {
        if (_changes.Count == 0) return false;
        while (_changes.TryDequeue(out bool isDown)) finger.Set(isDown);
        return true;
    }

    // An event's second byte is its button. Whoever read these events before still does.
    [UnmanagedCallersOnly]
    static int OnPress(nint display, nint target, byte* wire)
    {
        if (wire[1] == LeftButton) _changes.Enqueue(true);
        return _readPress(display, target, wire);
    }

    [UnmanagedCallersOnly]
    static int OnRelease(nint display, nint target, byte* wire)
    {
        if (wire[1] == LeftButton) _changes.Enqueue(false);
        return _readRelease(display, target, wire);
    }
}
