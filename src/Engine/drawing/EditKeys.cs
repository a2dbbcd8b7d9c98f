using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// Tells which keys were pressed. The graphics library also tells those that a Korean, Japanese or Chinese player's input method has used itself:
/// the Backspace that corrects a syllable, the Enter that ends a word, the Escape that closes its list. So on Linux, while the player types into
/// a text field, these three are heard behind the input method, from what it leaves to the game.
/// </summary>
static unsafe partial class EditKeys
{
    const int KeyPress = 2, MouseHeld = 0x100, Backspace = 0xFF08, Enter = 0xFF0D, KeypadEnter = 0xFF8D, Escape = 0xFF1B;
    const int LongestWait = 100;

    // Xlib's XKeyEvent, as long as its longest event.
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
    // These two are Xlib's own, for the input methods inside it. It asks only the filter that came last.
    [LibraryImport("libX11.so.6")] private static partial void _XRegisterFilterByType(nint display, nint window, int first, int last, delegate* unmanaged<nint, nint, KeyEvent*, nint, int> filter, nint data);
    [LibraryImport("libX11.so.6")] private static partial void _XUnregisterFilter(nint display, nint window, delegate* unmanaged<nint, nint, KeyEvent*, nint, int> filter, nint data);

    static readonly Queue<KeyboardKey> _left = [];
    static nint _display, _window;
    static long _waitsUntil;                                         // for the input method's answer; 0 when it wasn't asked

    /// <summary>Whether the three keys, repeated ones too, are heard here now. If not, the graphics library's word holds.</summary>
    public static bool IsHeard { get; private set; }

    /// <summary>For the window that has just opened.</summary>
    public static void Open()
    {
        (_display, _window, IsHeard) = (Display.OfWindow, 0, false);
        if (_display == 0) return;
        try
        {
            StandFirst();
            StandBack();
        }
        catch (EntryPointNotFoundException) { _display = 0; }        // an Xlib without them
    }

    static void StandFirst() => _XRegisterFilterByType(_display, _window, KeyPress, KeyPress, &OnPress, 0);
    static void StandBack() => _XUnregisterFilter(_display, _window, &OnPress, 0);

    /// <summary>To be told all the time: an input method that starts anew gets ahead.</summary>
    public static void Follow(bool isTyping)
    {
        if (_window != 0) StandBack();
        if (!isTyping) (_window, _waitsUntil, IsHeard) = (0, 0, false);
        else if (_window == 0 && _display != 0) XGetInputFocus(_display, out _window, out _);
        if (_window != 0) StandFirst();
    }

    [UnmanagedCallersOnly]
    static int OnPress(nint display, nint window, KeyEvent* press, nint data)
    {
        StandBack();
        int isTaken = XFilterEvent(press, 0);                        // by the input method, which may also give it back later
        StandFirst();
        IsHeard = true;
        if (isTaken != 0) return isTaken;
        if (_waitsUntil != 0) _waitsUntil = 1;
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
    /// Has the input method hand over the word that it still holds: it gets an Enter, which counts for nobody else as the mouse is held with it.
    /// False until it has answered.
    /// </summary>
    public static bool Finish()
    {
        if (!IsHeard) return true;
        if (_waitsUntil == 0)
        {
            _waitsUntil = Environment.TickCount64 + LongestWait;
            var press = new KeyEvent { Type = KeyPress, Display = _display, Window = _window, State = MouseHeld, Key = XKeysymToKeycode(_display, Enter) };
            XFilterEvent(&press, 0);
        }
        if (Environment.TickCount64 < _waitsUntil) return false;
        _waitsUntil = 0;
        return true;
    }
}
