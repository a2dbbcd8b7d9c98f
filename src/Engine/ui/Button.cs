using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>A panel that can be pressed: it sinks while held, and pales when not interactable.</summary>
public class Button : Panel
{
    const float Depth = 4;                                           // units by which a held button sinks

    public Action? Click { get; set; }
    public Action? Press { get; set; }
    /// <summary>Called when the player lets go, on the button or beside it.</summary>
    public Action? Release { get; set; }
    /// <summary>Called instead of <see cref="Release"/> when the button disappears while it is held.</summary>
    public Action? Lost { get; set; }
    /// <summary>True when a click spends or gives away something. Whoever clicks on and on in one place has to pause before clicking that.</summary>
    public bool Costly { get; set; }
    public string DisabledFrame { get; set; } = "";
    // These two colour the button with everything in it.
    public Paint HeldTint { get; set; } = Paint.White;
    public Paint DisabledTint { get; set; } = Paint.White;
    /// <summary>How opaque the button is with everything in it while it can't be pressed.</summary>
    public float DisabledAlpha { get; set; } = 0.75f;
    public bool IsHeld { get; private set; }
    /// <summary>False once the pointer has been dragged off the held button. Then it rises again, as letting go won't click it.</summary>
    internal bool IsTouched { get; set; }

    public Button() => Solid = true;

    // ---- for code, as if the player did it ----

    public void HoldDown()
    {
        if (IsHeld || !IsInteractable || !Object.IsActive) return;
        IsHeld = IsTouched = true;
        Press?.Invoke();
    }

    public void LetGo(bool click = true)
    {
        if (!IsHeld) return;
        IsHeld = false;
        Release?.Invoke();
        if (click && IsInteractable) Clicked();                      // that may have changed while it was held
    }

    public void Tap()
    {
        HoldDown();
        LetGo();
    }

    protected internal override void OnPressed(Vector2 point) => HoldDown();
    protected internal override void OnReleased(bool inside) => LetGo(inside);
    protected internal override void OnDisable()
    {
        if (!IsHeld) return;
        IsHeld = false;
        Lost?.Invoke();
    }

    protected virtual void Clicked() => Click?.Invoke();

    protected override void DrawSelf(Canvas canvas)
    {
        bool live = IsInteractable, isDown = IsHeld && IsTouched;
        string frame = !live && DisabledFrame != "" ? DisabledFrame : CurrentFrame;
        if (!live) canvas.Alpha *= DisabledAlpha;
        if (!live || isDown) canvas.Shade(live ? HeldTint : DisabledTint);
        if (isDown) canvas.Shift(new(0, Depth), ToScreen);           // only the picture: nothing may move away from under the finger
        if (frame != "") canvas.Frame(frame, Box, Tint, flat: isDown, radius: _radius);
    }

    protected virtual string CurrentFrame => Frame;
}

/// <summary>A button with two states.</summary>
public class Toggle : Button
{
    public string OnFrame { get; set; } = "";
    /// <summary>A knob that stands left when off and right when on, for switches.</summary>
    public string KnobFrame { get; set; } = "";
    /// <summary>Turning on an exclusive toggle turns off its exclusive siblings. A tap doesn't turn it off again.</summary>
    public bool Exclusive { get; set; }
    /// <summary>Gets the new state after every change, whether by the player or by code.</summary>
    public Action<bool>? Change { get; set; }

    public bool On
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value && Exclusive && Object.Parent is { } parent)
                for (int i = 0; i < parent.Children.Count; i++)
                    if (parent.Children[i].Widget is Toggle { Exclusive: true } other && other != this) other.On = false;
            Change?.Invoke(value);
            if (value) (Parent as Tabs)?.Follow(this);
        }
    }

    protected override void Clicked()
    {
        if (!Exclusive || !On) On = !On;
        base.Clicked();
    }

    protected override string CurrentFrame => On && OnFrame != "" ? OnFrame : Frame;

    protected override void DrawSelf(Canvas canvas)
    {
        base.DrawSelf(canvas);
        if (KnobFrame != "") canvas.Frame(KnobFrame, new Rectangle(On ? Extent.X - Extent.Y : 0, 0, Extent.Y, Extent.Y), Paint.White);
    }
}

/// <summary>A row of toggles, of which one is on, or none.</summary>
public class Tabs : Row
{
    int _selected;

    /// <summary>Gets the index after every change, whether by the player or by code.</summary>
    public Action<int>? Change { get; set; }

    /// <summary>The index of the tab that is on, or -1. Setting an index that no tab has turns all off.</summary>
    public int Selected
    {
        get => _selected;
        set
        {
            if (Object.Children.Count == 0) _selected = value;       // a template sets this before it adds the tabs
            else if (value >= 0 && value < Object.Children.Count) Tab(value).On = true;
            else if (_selected >= 0)
            {
                Tab(_selected).On = false;
                _selected = -1;
                Change?.Invoke(-1);
            }
        }
    }

    public Toggle Tab(int index) => (Toggle)Object.Children[index].Widget!;

    protected internal override void OnBuilt()
    {
        for (int i = 0; i < Object.Children.Count; i++) Tab(i).Exclusive = true;
        if (Object.Children.Count > 0 && _selected >= 0) Tab(_selected).On = true;
    }

    /// <summary>A tab tells the row that it was turned on.</summary>
    internal void Follow(Toggle tab)
    {
        int index = tab.Object.SiblingIndex;
        if (index == _selected) return;
        _selected = index;
        Change?.Invoke(index);
    }
}
