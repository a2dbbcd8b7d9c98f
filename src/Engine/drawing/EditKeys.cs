using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// Tells which keys were pressed. The graphics library also tells keys that a Korean, Japanese or Chinese player's input method has used
/// itself: the Backspace that corrects a syllable, the Enter that ends a word, the Escape that closes its list. So on Linux, while the
/// player types into a text field, this class listens for these three keys behind the input method, and only hears what that leaves over.
/// </summary>
static unsafe partial class EditKeys
{
    const int KeyPress = 2, MouseHeld = 0x100, Backspace = 0xFF08, Enter = 0xFF0D, KeypadEnter = 0xFF8D, Escape = 0xFF1B;  // Xlib's numbers
    const int LongestWait = 100;                                     // milliseconds

    // Xlib's XKeyEvent, with room for Xlib's longest event.
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    struct KeyEvent
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display, Window, Root, Child, Time;
        public int X, Y, RootX, RootY, State, Key, IsSameScreen;
    }

    [LibraryImport("libX11.so.6")] private static partial int XGetInputFocus(nint display, out nint window, out int next);
    [LibraryImport("libX11.so.6")] private static partial int XFilterEvent(KeyEvent* press, nint window);
    [LibraryImport("libX11.so.6")] private static partial nint XLookupKeysym(KeyEvent* press, int index);
    [LibraryImport("libX11.so.6")] private static partial byte XKeysymToKeycode(nint display, nint symbol);

    // Xlib has these two for the input methods inside it. It asks only the filter that was registered last.
    [LibraryImport("libX11.so.6")]
    private static partial void _XRegisterFilterByType(
        nint display, nint window, int first, int last, delegate* unmanaged<nint, nint, KeyEvent*, nint, int> filter, nint data);
    [LibraryImport("libX11.so.6")]
    private static partial void _XUnregisterFilter(
        nint display, nint window, delegate* unmanaged<nint, nint, KeyEvent*, nint, int> filter, nint data);

    static readonly Queue<KeyboardKey> _left = [];                   // keys that the input method left to the game
    static nint _display;
    static nint _window;                                             // 0 while the player doesn't type
    static long _waitsUntil;                                         // for the input method's answer to Finish; 0 when it wasn't asked

    /// <summary>True while the three keys are heard here, also when they repeat. Otherwise the graphics library tells them.</summary>
    public static bool IsHeard { get; private set; }

    /// <summary>To be called when the window has just opened.</summary>
    public static void Open()
    {
        _display = Display.OfWindow;
        _window = 0;
        IsHeard = false;
        if (_display == 0) return;
        try
        {
            StandFirst();
            StandBack();
        }
        catch (EntryPointNotFoundException) { _display = 0; }        // this Xlib doesn't have the two functions
    }

    // As the filter that was registered last, this class is asked before the input method.
    static void StandFirst() => _XRegisterFilterByType(_display, _window, KeyPress, KeyPress, &OnPress, 0);
    static void StandBack() => _XUnregisterFilter(_display, _window, &OnPress, 0);

    /// <summary>To be called in each round of the window's loop: otherwise an input method that has started meanwhile would be asked first.</summary>
    public static void Follow(bool isTyping)
    {
        if (_window != 0) StandBack();
        if (!isTyping)
        {
            _window = 0;
            _waitsUntil = 0;
            IsHeard = false;
        }
        else if (_window == 0 && _display != 0) XGetInputFocus(_display, out _window, out _);
        if (_window != 0) StandFirst();
    }

    [UnmanagedCallersOnly]
    static int OnPress(nint display, nint window, KeyEvent* press, nint data)
    {
        // The input method gets the key first. It may keep it, or give it back later.
        StandBack();
        int isTaken = XFilterEvent(press, 0);
        StandFirst();
        IsHeard = true;
        if (isTaken != 0) return isTaken;
        if (_waitsUntil != 0) _waitsUntil = 1;                       // the input method has answered: the wait is over
        if ((press->State & MouseHeld) == 0)
            switch (XLookupKeysym(press, 0))
            {
                case Backspace: _left.Enqueue(KeyboardKey.Backspace); break;
                case Enter or KeypadEnter: _left.Enqueue(KeyboardKey.Enter); break;
                case Escape: _left.Enqueue(KeyboardKey.Escape); break;
            }
        return 0;
    }

    /// <summary>The next key that was pressed, or none.</summary>
    public static KeyboardKey Next()
    {
        if (_left.TryDequeue(out var left)) return left;
        KeyboardKey key;
        do key = (KeyboardKey)Raylib.GetKeyPressed();
        while (IsHeard && key is KeyboardKey.Backspace or KeyboardKey.Enter or KeyboardKey.KpEnter or KeyboardKey.Escape);
        return key;
    }

    /// <summary>
    /// Makes the input method hand over the word that the player hasn't finished, by sending it an Enter. That one says that the mouse is held,
    /// and so counts for nobody else. False until the input method has answered or the longest wait is over.
    /// </summary>
    public static bool Finish()
    {
        if (!IsHeard) return true;
        if (_waitsUntil == 0)
        {
            _waitsUntil = Environment.TickCount64 + LongestWait;
            var press = new KeyEvent
            {
                Type = KeyPress, Display = _display, Window = _window, State = MouseHeld, Key = XKeysymToKeycode(_display, Enter)
            };
            XFilterEvent(&press, 0);
        }
        if (Environment.TickCount64 < _waitsUntil) return false;
        _waitsUntil = 0;
        return true;
    }
}
