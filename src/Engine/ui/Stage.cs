using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>Shows all overlays in the window and hands the player's finger to their widgets.</summary>
public sealed class Stage : IDisposable
{
    /// <summary>The window's size in units for which all screens are designed.</summary>
    public static readonly Vector2 Reference = new(720, 1280);
    /// <summary>The greatest width of widgets that are <see cref="Widget.Narrow"/>, in units.</summary>
    public const float PageWidth = 960;

    public static Stage Current => World.Current.Get<Stage>();

    /// <summary>Counts the layouts: what a widget measured holds for one of them.</summary>
    internal static int Pass { get; private set; }
    /// <summary>False when the overlays have to be put in order before the next layout.</summary>
    internal bool IsSorted { get; set; }
    /// <summary>The veils of the last layout from the lowest to the highest.</summary>
    internal List<Dimmer> Veils { get; } = [];

    readonly World _world = World.Current;
    readonly Screen _screen = Screen.Current;
    readonly List<Overlay> _overlays = [];
    readonly QuickClicks _quickClicks = new(Screen.Current);
    Canvas? _canvas;
    Widget? _held;                                                   // the widget that gets the present touch
    InputField? _typedInto;                                          // the field that had the focus when the touch began
    Vector2 _start, _last;                                           // where the touch began, and where it was in the last step
    bool _dragging;
    int _blocks;                                                     // how many callers of Block haven't let go yet
    int _laidOut = -1;                                               // the step of the last layout

    public Stage() => _world.InputRead += Touch;

    internal void Add(Overlay overlay)
    {
        _overlays.Add(overlay);
        IsSorted = false;
    }

    internal void Remove(Overlay overlay) => _overlays.Remove(overlay);

    /// <summary>Pixels in a unit. The whole reference size always fits; a longer or wider window has more units, not larger ones.</summary>
    public float Scale => MathF.Min(_screen.Width / Reference.X, _screen.Height / Reference.Y);

    /// <summary>The window's size in units.</summary>
    public Vector2 Size => new Vector2(_screen.Width, _screen.Height) / Scale;

    public void Layout()
    {
        Pass++;
        Veils.Clear();
        _laidOut = _world.Frame;
        if (!IsSorted)
        {
            // Unlike List.Sort, sorting by insertion keeps overlays of the same order as they were.
            for (int i = 1; i < _overlays.Count; i++)
                for (int j = i; j > 0 && _overlays[j].Order < _overlays[j - 1].Order; j--)
                    (_overlays[j], _overlays[j - 1]) = (_overlays[j - 1], _overlays[j]);
            IsSorted = true;
        }
        var box = new Rectangle(0, 0, Size.X, Size.Y);
        var place = Matrix3x2.CreateTranslation(Vibrator.Current.Tremble) * Matrix3x2.CreateScale(Scale);
        for (int i = 0; i < _overlays.Count; i++)
            _world.Try((Overlay: _overlays[i], box, place), static o => o.Overlay.ToString(), static o => o.Overlay.Layout(o.box, o.place));
    }

    // All veils together darken the scene as much as one does, also while one comes and another goes. So each adds what those above lack.
    void ShareVeils()
    {
        float shown = 0;
        for (int i = Veils.Count - 1; i >= 0; i--)
        {
            float veil = Veils[i].Colour.Top.A / 255f;               // the part of the light that a whole veil takes away
            float opacity = Veils[i].Opacity, all = MathF.Min(1, shown + opacity);
            Veils[i].Strength = opacity > 0 ? (all - shown) / opacity / (1 - veil * shown) : 0;
            shown = all;
        }
    }

    internal void PaintPictures() => _canvas?.PaintPictures();

    internal void Draw()
    {
        Layout();
        ShareVeils();
        _canvas ??= new Canvas();
        _canvas.Begin(Scale, _screen.Width, _screen.Height);
        for (int i = 0; i < _overlays.Count; i++)
            _world.Try((Overlay: _overlays[i], Canvas: _canvas), static o => o.Overlay.ToString(), static o => o.Overlay.Draw(o.Canvas));
        _canvas.End();
        _screen.KeepScene = _canvas.HidesScene;
    }

    /// <summary>False while pictures that are shown or expected are still to be painted.</summary>
    public bool IsComplete => _canvas?.IsComplete ?? true;

    /// <summary>
    /// Paints all pictures in a widget before they are shown, also those that are inactive. It takes several frames that may stutter, so do
    /// it while a curtain hides the screen.
    /// </summary>
    public void Expect(Widget all)
    {
        foreach (var picture in all.Object.GetComponentsInChildren<Picture>())
            if (picture.Source != "") Expect(picture.Source, picture);
    }

    /// <summary>Does the same for a picture that the widget will show later.</summary>
    public void Expect(string source, Picture widget) => _canvas?.Expect(source, widget.PlannedSize);

    /// <summary>Has all pictures painted anew, because there may be others of the same names now.</summary>
    public void ForgetPictures() => _canvas?.ForgetPictures();

    // ---- touch ----

    /// <summary>Until the returned object is disposed, the player can't touch anything and the back key does nothing.</summary>
    public IDisposable Block()
    {
        _blocks++;
        return new Ending(() => _blocks--);
    }

    public bool IsBlocked => _blocks > 0;

    /// <summary>The topmost widget at a pixel that takes touches, or null.</summary>
    public Widget? Hit(Vector2 pixel)
    {
        for (int i = _overlays.Count - 1; i >= 0; i--)
            if (_overlays[i].Hit(pixel) is { } hit) return hit;
        return null;
    }

    void Touch()
    {
        var finger = _world.Input.Finger;
        var at = _world.Input.Position;
        if (_held != null && (IsBlocked || !_held.IsRunning)) LetGo(inside: false);
        if (IsBlocked) return;
        if (_laidOut < _world.Frame - 1) Layout();                   // drawing does this, but without a window nobody draws
        if (_world.Input.Wheel != default)
            for (var w = Hit(at); w != null; w = w.Parent)
                if (w is Scroller scroller)
                {
                    scroller.TurnWheel(_world.Input.Wheel);
                    break;
                }
        // A touch takes the focus from a text field when it ends and not when it begins: an input method may still hand over the last letter.
        if (finger.Ended && Focus == _typedInto) Focus = null;
        if (finger.Began)
        {
            _held = Hit(at);
            // A finger that stops a rolling list presses nothing in it.
            for (var w = _held; w != null; w = w.Parent)
                if (w is Scroller scroller && scroller.Halt()) _held = scroller;
            _quickClicks.Press(_held, at);
            _start = at;
            _last = at;
            _dragging = false;
            // A touch that is ignored doesn't end the typing either.
            _typedInto = _quickClicks.IsIgnored || _held is { Frozen: true } ? null : Focus;
            if (_held != null)
                _world.Try((Widget: _held, At: at), static t => t.Widget.ToString(), static t => t.Widget.OnPressed(t.Widget.FromScreen(t.At)));
        }
        else if (_held != null && finger.Held) Drag(at);
        else if (_held != null)
        {
            if (finger.Ended) _last = at;
            bool isClick = Hit(_last) == _held && !_quickClicks.IsIgnored;
            if (isClick && !_held.Frozen) _quickClicks.Click(_held);                 // what is frozen ignores the click
            LetGo(isClick);
        }
        _quickClicks.Step(finger.Held);
    }

    void Drag(Vector2 at)
    {
        if (!_dragging && Vector2.Distance(at, _start) > _screen.DragThreshold)
        {
            // The first ancestor that wants the drag, such as a list, takes it over.
            _dragging = true;
            for (var w = _held!.Parent; w != null; w = w.Parent)
                if (w.TakesDrag(at - _start))
                {
                    LetGo(inside: false);
                    (_held = w).OnPressed(w.FromScreen(at));
                    break;
                }
        }
        if (at == _last) return;
        if (_held is Button button) button.IsTouched = Hit(at) == button;
        var (before, now) = (_held!.FromScreen(_last), _held.FromScreen(at));
        _last = at;
        _world.Try((Widget: _held, Now: now, By: now - before), static t => t.Widget.ToString(), static t => t.Widget.OnDragged(t.Now, t.By));
    }

    void LetGo(bool inside)
    {
        var held = _held!;
        _held = null;                                                // before the click, which may open something else
        _world.Try((held, inside), static t => t.held.ToString(), static t => t.held.OnReleased(t.inside));
    }

    /// <summary>The field that gets what is typed.</summary>
    public InputField? Focus
    {
        get => field.IsAlive() && field.IsRunning ? field : null;
        set
        {
            if (field == value) return;
            var before = field;
            field = value;
            if (before.IsAlive()) _world.Try(before, static f => ((InputField)f).OnBlur());
        }
    }

    public void Dispose() => _canvas?.Dispose();
}
