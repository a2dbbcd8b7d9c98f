using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Brinecast.Engine;

/// <summary>
/// Opens the window and runs the world in it in real time: as many steps as are due, then one picture, the 3D scene first and the
/// <see cref="Stage"/> over it. There can be one window at a time, on the thread that steps the world.
/// </summary>
public sealed class WindowHost : IDisposable
{
    const int MostTries = 200;                                       // frames to wait for a picture that is complete
    const string NoWindow = "The window didn't open. Is there a driver for OpenGL 3.3?";

    readonly World _world;
    readonly Screen _screen;
    readonly Speaker? _speaker;
    readonly ScenePicture _scene = new();
    IDisposable? _awake;                                             // keeps the screen from going dark while this window is in front

    /// <summary>Without a size the window is as high as the monitor comfortably allows, with sides of 9 to 16. A silent one plays no sound.</summary>
    public unsafe WindowHost(World world, string title, (int Width, int Height)? size = null, bool isSilent = false)
    {
        _world = world;
        _screen = world.Get<Screen>();
        using var display = Display.Check();
        SetTraceLogLevel(TraceLogLevel.Warning);
        // Without "always run" the library itself would wait while the window is minimised, and the game wouldn't learn of the pause.
        SetConfigFlags(ConfigFlags.AlwaysRunWindow | ConfigFlags.ResizableWindow | (size == null ? ConfigFlags.HiddenWindow : 0));
        SetTraceLogCallback(&OnWarning);
        InitWindow(size?.Width ?? 720, size?.Height ?? 1280, title);
        SetTraceLogCallback(null);
        if (!IsWindowReady()) throw new InvalidOperationException(NoWindow);
        SetExitKey(KeyboardKey.Null);                                // Escape is the back key
        Clicks.Listen();
        EditKeys.Open();
        if (size is not var (width, height)) FitMonitor();
        else if (OperatingSystem.IsWindows())
        {
            SetWindowMaxSize(short.MaxValue, short.MaxValue);        // otherwise Windows makes no window larger than the screen
            SetWindowSize(width, height);
        }
        _screen.Resize(GetScreenWidth(), GetScreenHeight());
        int monitor = GetCurrentMonitor(), millimetres = GetMonitorPhysicalWidth(monitor);
        // Some monitors tell a wrong size, so the result is kept within what is usual.
        if (millimetres > 0) _screen.Density = Math.Clamp(GetMonitorWidth(monitor) * 25.4f / millimetres, 72, 400);
        if (!isSilent) _speaker = new(world);
        _awake = Display.KeepAwake();
    }

    // Without OpenGL the library warns and then crashes: this is the last moment to tell the player why.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static unsafe void OnWarning(int level, sbyte* text, sbyte* values)
    {
        string warning = Logging.GetLogMessage((nint)text, (nint)values);
        if (!warning.Split("Description: ")[^1].Contains("GL"))      // as in "GLX: …", "WGL: …", "Requested OpenGL version …"
        {
            Log.Warning(warning);
            return;
        }
        Display.Explain(NoWindow);
        Environment.Exit(1);
    }

    // Leaves room for the window's title and for a task bar below.
    static void FitMonitor()
    {
        float scale = GetWindowScaleDPI().Y;
        int monitor = GetCurrentMonitor(), title = (int)(32 * scale), taskBar = (int)(48 * scale);
        int unit = (GetMonitorHeight(monitor) - title - taskBar) / 16;
        SetWindowSize(unit * 9, unit * 16);
        var corner = GetMonitorPosition(monitor);
        SetWindowPosition((int)corner.X + (GetMonitorWidth(monitor) - unit * 9) / 2, (int)corner.Y + title);
        ClearWindowState(ConfigFlags.HiddenWindow);
    }

    public unsafe void SetIcon(Pixels icon)
    {
        fixed (byte* data = icon.Data) SetWindowIcon(Pixels.ImageAt(data, icon.Width, icon.Height));
    }

    /// <summary>Plays until the window is closed, the world quits or the condition holds.</summary>
    public void Run(Func<bool>? until = null)
    {
        var last = RealClock.Now;
        var pace = new Pace(_world);
        while (!_world.IsQuitting && until?.Invoke() != true)
        {
            if (IsWindowMinimized()) WaitWhileMinimised();
            if (WindowShouldClose()) _world.Quit();                  // asked before the input is read, which forgets the player's wish to close
            if (_world.IsQuitting) break;                            // otherwise a minimised game would go on for a step, and be heard

            var now = RealClock.Now;
            bool isStepped = pace.Follow(now - last);
            last = now;
            if (!isStepped)
            {
                ReadInput();                                         // often, as a quick click may be missed where Clicks hears nothing
                Thread.Sleep(TimeSpan.FromMilliseconds(Math.Clamp(pace.UntilStep.TotalMilliseconds, 0, 4)));
                continue;
            }
            Draw();
            Read();                                                  // drawing has asked the system for new input already
        }
    }

    void WaitWhileMinimised()
    {
        _world.SetPaused(true);
        while (IsWindowMinimized() && !WindowShouldClose() && !_world.IsQuitting)
        {
            Thread.Sleep(100);                                       // waiting for the window's next event instead would miss a Quit
            PollInputEvents();
            SeeWhetherInFront();
        }
    }

    // Whoever works in another window and then leaves the computer wants the screen to go dark and lock itself as usual.
    void SeeWhetherInFront()
    {
        bool isInFront = IsWindowFocused();
        if (isInFront == _screen.IsInFront) return;
        _screen.IsInFront = isInFront;
        _awake?.Dispose();
        _awake = isInFront ? Display.KeepAwake() : null;
    }

    // ---- input ----

    void ReadInput()
    {
        PollInputEvents();
        Read();
    }

    void Read()
    {
        SeeWhetherInFront();
        var input = _world.Input;
        // A click may end the typing, so it waits until the input method has handed over an unfinished word.
        if (!Clicks.AreWaiting || EditKeys.Finish())
        {
            bool isHeard = Clicks.Tell(input);
            input.MoveTo(GetMousePosition());
            if (!isHeard) input.Finger.Set(IsMouseButtonDown(MouseButton.Left));
        }
        input.Scroll(Clicks.TakeTurns() ?? GetMouseWheelMoveV());
        string edits = "";                                           // typed after the letters of this round, which mostly came first
        for (var key = EditKeys.Next(); key != KeyboardKey.Null; key = EditKeys.Next())
            switch (key)
            {
                case KeyboardKey.Escape: input.Back.Press(); break;
                case KeyboardKey.Space: input.Reel.Press(); break;
                case KeyboardKey.Backspace: edits += '\b'; break;
                case KeyboardKey.Enter or KeyboardKey.KpEnter: edits += '\n'; break;
            }
        if (!IsKeyDown(KeyboardKey.Escape)) input.Back.Release();
        input.Reel.Set(IsKeyDown(KeyboardKey.Space));
        for (int code = GetCharPressed(); code != 0; code = GetCharPressed())
            if (Rune.IsValid(code)) input.Type(new Rune(code));
        if (!EditKeys.IsHeard && IsKeyPressedRepeat(KeyboardKey.Backspace)) edits += '\b';
        if (edits != "") input.Type(edits);
        EditKeys.Follow(isTyping: _screen.IsInFront && _world.Find<Stage>()?.Focus != null);
    }

    // ---- pictures ----

    public void Draw()
    {
        if (_screen.PictureWanted is { } taken)
        {
            _screen.PictureWanted = null;
            taken(TakePicture());
        }
        CardCopy.Tidy(_world.Get<SceneView>());
        bool isKept = _screen.KeepScene;
        long start = Stopwatch.GetTimestamp();
        BeginPicture();
        if (_screen.CopyWanted is { } copied)
        {
            _screen.CopyWanted = null;
            copied(ReadWindow());
        }
        EndDrawing();
        // The time only tells about the scene when it was drawn, and when no new pictures were painted for the interface.
        if (!isKept && IsComplete) _scene.Adapt(Stopwatch.GetElapsedTime(start));
    }

    /// <summary>How finely the 3D scene is drawn now: 1 is as many pixels as the window has.</summary>
    public float SceneScale => _scene.Scale;

    Stage? Interface => _world.Find<Stage>();
    bool IsComplete => Interface?.IsComplete ?? true;

    void BeginPicture()
    {
        int width = GetScreenWidth(), height = GetScreenHeight();
        if (width != _screen.Width || height != _screen.Height) _screen.Resize(width, height);
        Interface?.PaintPictures();
        BeginDrawing();
        if (!_screen.KeepScene) _world.Get<SceneView>().DrawCookies();
        _scene.Show(_world.Get<SceneView>(), _screen.Width, _screen.Height, _screen.KeepScene);
        Interface?.Draw();
        Rlgl.DrawRenderBatchActive();
    }

    /// <summary>Draws the window once more, as finely as on a good graphics card, and returns what it shows.</summary>
    public Pixels TakePicture()
    {
        using var best = _scene.UseBest();
        for (int tries = 0; tries < MostTries && (tries == 0 || !IsComplete); tries++)
        {
            BeginPicture();
            EndDrawing();
        }
        BeginPicture();
        var picture = ReadWindow();
        EndDrawing();
        return picture;
    }

    /// <summary>Saves such a picture to a file.</summary>
    public void SavePicture(string path) => TakePicture().Save(path);

    // LoadImageFromScreen would read more than the window where the desktop is scaled. These are the window's own pixels, also on macOS, where a
    // scaled desktop gives it more of them.
    static unsafe Pixels ReadWindow()
    {
        var picture = new Pixels(GetRenderWidth(), GetRenderHeight());
        byte* data = Rlgl.ReadScreenPixels(picture.Width, picture.Height);
        new ReadOnlySpan<byte>(data, picture.Data.Length).CopyTo(picture.Data);
        MemFree(data);
        return picture;
    }

    public void Dispose()
    {
        _awake?.Dispose();
        _speaker?.Dispose();
        CloseWindow();
    }
}
