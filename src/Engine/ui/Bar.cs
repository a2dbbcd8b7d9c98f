using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// A frame with a second one inside, which fills from the left as the value goes from 0 to 1. It can have several colours in a row.
/// </summary>
public class Bar : Panel
{
    public virtual float Value { get; set; }
    public string FillFrame { get; set; } = "";
    public Paint[] FillColours { get; set; } = [Paint.White];
    public Inset Padding { get; set; }

    protected override void DrawSelf(Canvas canvas)
    {
        base.DrawSelf(canvas);
        if (Value <= 0 || FillFrame == "") return;
        var inner = new Rectangle(Padding.Left, Padding.Top, Extent.X - Padding.Width, Extent.Y - Padding.Height);
        const float strip = 6;                                       // several colours are drawn as narrow strips of one colour each
        int count = FillColours.Length == 1 ? 1 : (int)(inner.Width / strip);
        for (int i = 0; i < count; i++)
        {
            float from = i / (float)count, to = MathF.Min((i + 1f) / count, Math.Clamp(Value, 0, 1));
            if (to <= from) break;
            canvas.PushClip(new Rectangle(inner.X + from * inner.Width, inner.Y, (to - from) * inner.Width, inner.Height));
            canvas.Frame(FillFrame, inner, ColourAt((i + 0.5f) / count));
            canvas.PopClip();
        }
    }

    Paint ColourAt(float t)
    {
        if (FillColours.Length == 1) return FillColours[0];
        float at = t * (FillColours.Length - 1);
        int i = Math.Min((int)at, FillColours.Length - 2);
        var c = Raylib.ColorLerp(FillColours[i].Top, FillColours[i + 1].Top, at - i);
        return new Paint(c, c);
    }
}

/// <summary>A round frame shown as a slice that grows clockwise from the top.</summary>
public class Ring : Panel
{
    public float Value { get; set; } = 1;
    protected override void DrawSelf(Canvas canvas) => canvas.Slice(Frame, Box, Tint, Math.Clamp(Value, 0, 1));
}

/// <summary>A bar whose value the player sets by touching or dragging it. A knob marks the value.</summary>
public class Slider : Bar
{
    public string KnobFrame { get; set; } = "";
    public float KnobSize { get; set; } = 44;
    /// <summary>Gets every new value, whether it comes from the player or from code.</summary>
    public Action<float>? Change { get; set; }

    public Slider() => Solid = true;

    public override float Value
    {
        get => base.Value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == base.Value) return;
            base.Value = value;
            Change?.Invoke(value);
        }
    }

    protected internal override void OnPressed(Vector2 point)
    {
        if (IsInteractable) Value = point.X / Extent.X;
    }

    protected internal override void OnDragged(Vector2 point, Vector2 by) => OnPressed(point);

    protected override void DrawSelf(Canvas canvas)
    {
        base.DrawSelf(canvas);
        canvas.Frame(KnobFrame, new Rectangle(Extent.X * Value - KnobSize / 2, (Extent.Y - KnobSize) / 2, KnobSize, KnobSize), Paint.White);
    }
}
