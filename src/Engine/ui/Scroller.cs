using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// A window onto content that is longer than itself: dragged, flung and turned by the wheel. Its own children are laid out one below the
/// other (or side by side), each as long as it wants.
/// </summary>
public class Scroller : Panel
{
    const float Friction = 4, Spring = 12;                           // how fast a fling slows down, and content beyond its ends comes back
    const float WheelStep = 90;                                      // units for each notch of the wheel
    const float Slow = 60;                                           // units a second at which the player hardly sees it roll any more
    const int Rest = 6;                                              // a finger that rested for so many steps before it let go flings nothing

    public bool Horizontal { get; set; }
    public Inset Padding { get; set; }
    /// <summary>How far the content has moved on, in units; 0 shows its beginning. Setting it also stops content that still rolls.</summary>
    public float Scroll
    {
        get => _scroll;
        set
        {
            _scroll = value;
            _speed = 0;
        }
    }

    /// <summary>Length of the content with its padding, as of the last layout.</summary>
    protected float Length { get; set; }

    float _scroll;
    float _speed;                                                    // units a second
    int _draggedAt;                                                  // the step of the last drag
    bool _held;

    public Scroller()
    {
        Solid = true;
        Clip = true;
    }

    protected float Along(Vector2 v) => Horizontal ? v.X : v.Y;
    protected float End => MathF.Max(0, Length - Along(Extent));     // the furthest scroll
    float Beyond => _scroll - Math.Clamp(_scroll, 0, End);           // how far the content has moved beyond one of its ends

    /// <summary>Lays out a piece of the content, moved by the current scroll.</summary>
    protected void LayoutAt(Widget child, Rectangle slot)
    {
        if (Horizontal) slot.X -= Scroll;
        else slot.Y -= Scroll;
        child.Layout(slot, ToScreen);
    }

    protected override void Arrange()
    {
        float at = Horizontal ? Padding.Left : Padding.Top;
        foreach (var child in Children)
        {
            if (Horizontal)
            {
                float width = child.Measure(child.Size with { Y = Extent.Y - Padding.Height }).X;
                LayoutAt(child, new Rectangle(at, Padding.Top, width, Extent.Y - Padding.Height));
                at += width;
            }
            else
            {
                float height = child.Measure(child.Size with { X = Extent.X - Padding.Width }).Y;
                LayoutAt(child, new Rectangle(Padding.Left, at, Extent.X - Padding.Width, height));
                at += height;
            }
        }
        Length = at + (Horizontal ? Padding.Right : Padding.Bottom);
    }

    protected internal override bool TakesDrag(Vector2 by) => MathF.Abs(by.Y) > MathF.Abs(by.X) != Horizontal;

    protected internal override void OnPressed(Vector2 point) => _held = true;

    protected internal override void OnDisable()
    {
        _held = false;
        _speed = 0;
    }

    protected internal override void OnReleased(bool inside)
    {
        _held = false;
        if (Time.Frame > _draggedAt + Rest) _speed = 0;
    }

    protected internal override void OnDragged(Vector2 point, Vector2 by)
    {
        float step = Along(by);
        Scroll -= Beyond != 0 ? step / 2 : step;                     // beyond its ends the content resists
        _speed = -step / Time.Step;
        _draggedAt = Time.Frame;
    }

    /// <summary>Stops content that still rolls, because a finger was put on it. False when the player hardly saw it roll.</summary>
    internal bool Halt()
    {
        bool wasRolling = MathF.Abs(_speed - Beyond * Spring) > Slow;
        _speed = 0;
        return wasRolling;
    }

    internal void TurnWheel(Vector2 wheel)
    {
        // Most wheels turn only up and down: that scrolls horizontal content, too.
        float turns = Horizontal && MathF.Abs(wheel.X) > MathF.Abs(wheel.Y) ? wheel.X : wheel.Y;
        Scroll = Math.Clamp(Scroll - turns * WheelStep, 0, End);
    }

    protected internal override void OnUpdate()
    {
        if (_held) return;
        _scroll += _speed * Time.Step;
        _speed *= MathF.Exp(-Friction * Time.Step);
        _scroll -= Beyond * MathF.Min(1, Spring * Time.Step);
        if (MathF.Abs(_speed) < 1) _speed = 0;
    }
}
