using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// Children one after another. Each gets a slot as long as itself and as wide as the stack, and its own anchor places
/// it across that slot.
/// </summary>
public abstract class Stack(bool vertical) : Panel
{
    public float Gap { get; set; }
    public Inset Padding { get; set; }
    /// <summary>Where the children stand when they don't fill the stack: 0 start, 0.5 middle, 1 end.</summary>
    public float Pack { get; set; }

    // "Along" is the direction in which the children follow one another, "across" the other one.
    float Along(Vector2 v) => vertical ? v.Y : v.X;
    float Across(Vector2 v) => vertical ? v.X : v.Y;
    Vector2 Make(float along, float across) => vertical ? new(across, along) : new(along, across);

    Vector2 SizeOf(Widget child, float across)
    {
        bool fills = vertical ? child.Anchor.FillsX : child.Anchor.FillsY;
        float kept = vertical ? child.Inset.Width : child.Inset.Height;
        return child.Measure(fills && across > 0 ? Make(Along(child.Size), across - kept) : child.Size);
    }

    protected override Vector2 MeasureContent(Vector2 given)
    {
        if (given.X > 0 && given.Y > 0) return given;
        var padding = new Vector2(Padding.Width, Padding.Height);
        float along = -Gap, across = 0;
        foreach (var child in Children)
        {
            var size = SizeOf(child, Across(given) - Across(padding));
            along += Along(size) + Gap;
            across = MathF.Max(across, Across(size));
        }
        var wanted = Make(MathF.Max(0, along), across) + padding;
        return new(given.X > 0 ? given.X : wanted.X, given.Y > 0 ? given.Y : wanted.Y);
    }

    protected override void Arrange()
    {
        var inner = Extent - new Vector2(Padding.Width, Padding.Height);
        float free = Along(inner) + Gap, grow = 0;
        foreach (var child in Children)
        {
            free -= Along(SizeOf(child, Across(inner))) + Gap;
            grow += child.Grow;
        }

        float at = (vertical ? Padding.Top : Padding.Left) + (grow > 0 ? 0 : free * Pack);
        foreach (var child in Children)
        {
            float length = Along(SizeOf(child, Across(inner))) + (grow > 0 ? free * child.Grow / grow : 0);
            var slot = vertical ? new Rectangle(Padding.Left, at, inner.X, length) : new Rectangle(at, Padding.Top, length, inner.Y);
            child.Layout(slot, ToScreen);
            at += length + Gap;
        }
    }
}

public class Row() : Stack(vertical: false);
public class Column() : Stack(vertical: true);

/// <summary>Children in slots of equal size, row after row.</summary>
public class Grid : Panel
{
    public int Columns { get; set; } = 2;
    public Vector2 Gap { get; set; }
    public float RowHeight { get; set; } = 100;

    protected override Vector2 MeasureContent(Vector2 given)
    {
        if (given.Y > 0) return given;
        int count = 0;
        foreach (var _ in Children) count++;
        return given with { Y = (count + Columns - 1) / Columns * (RowHeight + Gap.Y) - Gap.Y };
    }

    protected override void Arrange()
    {
        float width = (Extent.X + Gap.X) / Columns - Gap.X;
        int i = 0;
        foreach (var child in Children)
        {
            var (row, column) = Math.DivRem(i++, Columns);
            child.Layout(new Rectangle(column * (width + Gap.X), row * (RowHeight + Gap.Y), width, RowHeight), ToScreen);
        }
    }
}
