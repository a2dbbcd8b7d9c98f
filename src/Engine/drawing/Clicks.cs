using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// Hears from the system each press and release of the left mouse button, with its place, and each turn of the wheel. The graphics library
/// can only be asked for the present state of the button and the last turn. That isn't enough: a touchpad's tap is over before anybody
/// asks, and a swipe is many turns at once.
/// </summary>
static unsafe partial class Clicks
{
    static readonly Queue<(bool IsDown, Vector2 Place)> _changes = [];
    static Vector2 _turns;

    /// <summary>Begins to listen; to be called when the window has just opened. On systems where this can't be done, nothing is ever heard.</summary>
    public static void Listen()
    {
        if (OperatingSystem.IsLinux()) ListenToDisplay();
        else if (OperatingSystem.IsWindows()) ListenToMessages();
    }

    public static bool AreWaiting => _changes.Count > 0;

    /// <summary>Passes on the presses and releases since the last call. False when there were none.</summary>
    public static bool Tell(Input input)
    {
        if (_changes.Count == 0) return false;
        while (_changes.TryDequeue(out var change))
        {
            input.MoveTo(change.Place);
            input.Finger.Set(change.IsDown);
        }
        return true;
    }

    /// <summary>The notches by which the wheel was turned since the last time, or null where that isn't heard.</summary>
    public static Vector2? TakeTurns()
    {
        if (_readPress == null && _previous == 0) return null;
        var turns = _turns;
        _turns = default;
        return turns;
    }

    // ---- Linux: events on the window's own connection to the display. Whoever read them before still does ----

    const int ButtonPress = 4, ButtonRelease = 5, LeftButton = 1;    // Xlib's numbers

    [LibraryImport("libX11.so.6")]
    private static partial delegate* unmanaged<nint, nint, byte*, int> XESetWireToEvent(
        nint display, int type, delegate* unmanaged<nint, nint, byte*, int> read);

    static delegate* unmanaged<nint, nint, byte*, int> _readPress, _readRelease;             // who read these events before

    static void ListenToDisplay()
    {
        if (Display.OfWindow is not (not 0 and var display)) return;
        _readPress = XESetWireToEvent(display, ButtonPress, &OnPress);
        _readRelease = XESetWireToEvent(display, ButtonRelease, &OnRelease);
    }

    [UnmanagedCallersOnly]
    static int OnPress(nint display, nint target, byte* wire)
    {
        Hear(wire, true);
        return _readPress(display, target, wire);
    }

    [UnmanagedCallersOnly]
    static int OnRelease(nint display, nint target, byte* wire)
    {
        Hear(wire, false);
        return _readRelease(display, target, wire);
    }

    // An event's second byte is its button, and the place in the window follows at byte 24. Buttons 4 to 7 are turns of the wheel.
    static void Hear(byte* wire, bool isDown)
    {
        if (wire[1] == LeftButton) _changes.Enqueue((isDown, new(*(short*)(wire + 24), *(short*)(wire + 26))));
        else if (isDown) _turns += wire[1] switch { 4 => Vector2.UnitY, 5 => -Vector2.UnitY, 6 => Vector2.UnitX, 7 => -Vector2.UnitX, _ => default };
    }

    // ---- Windows: messages to the window, which all go on to the graphics library ----

    const int MessageHandler = -4;                                   // what SetWindowLongPtrW is to replace
    const int LeftButtonDown = 0x201, LeftButtonUp = 0x202, Wheel = 0x20A, SideWheel = 0x20E;            // messages
    const int Turn = 120;                                            // what Windows adds up for one notch of the wheel
    const int AskTouch = 0x2CC, TellAtOnce = 1;                      // a message, and the answer to it

    [LibraryImport("user32")] private static partial nint SetWindowLongPtrW(nint window, int what, nint value);
    [LibraryImport("user32")] private static partial nint CallWindowProcW(nint handler, nint window, uint message, nint w, nint l);

    static nint _previous;                                           // the graphics library's own handler

    static void ListenToMessages()
    {
        delegate* unmanaged<nint, uint, nint, nint, nint> handler = &OnMessage;
        _previous = SetWindowLongPtrW((nint)Raylib.GetWindowHandle(), MessageHandler, (nint)handler);
    }

    [UnmanagedCallersOnly]
    static nint OnMessage(nint window, uint message, nint w, nint l)
    {
        // Otherwise Windows tells of a finger that is held still, as on the reel, only when it is lifted.
        if (message == AskTouch) return TellAtOnce;
        if (message is LeftButtonDown or LeftButtonUp) _changes.Enqueue((message == LeftButtonDown, new((short)l, (short)(l >> 16))));
        if (message == Wheel) _turns.Y += (float)(short)(w >> 16) / Turn;
        if (message == SideWheel) _turns.X -= (float)(short)(w >> 16) / Turn;
        return CallWindowProcW(_previous, window, message, w, l);
    }
}
