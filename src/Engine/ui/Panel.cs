namespace Brinecast.Engine;

/// <summary>A frame from the styles file, drawn to its size.</summary>
public class Panel : Widget
{
    private protected float? _radius;

    public string Frame { get; set; } = "";
    public Paint Tint { get; set; } = Paint.White;
    /// <summary>Of its corners: the frame's own, unless given.</summary>
    public float Radius { get => _radius ?? Styles.Current.Frames[Frame].Radius; set => _radius = value; }

    protected override void DrawSelf(Canvas canvas)
    {
        if (Frame != "") canvas.Frame(Frame, Box, Tint, radius: _radius);
    }
}

/// <summary>One plain rectangle of colour.</summary>
public class Fill : Widget
{
    public Paint Colour { get; set; } = Paint.White;
    protected override void DrawSelf(Canvas canvas) => canvas.Fill(Box, Colour);
}

/// <summary>The veil behind a popup. Where several lie over one another, the lower ones make way, so that the screen gets no darker.</summary>
public class Dimmer : Fill
{
    const float Enough = 0.4f;

    internal float Strength = 1;
    float _last;

    public Dimmer() => (Anchor, Colour, Solid) = (Anchor.Fill, "dim", true);

    protected override void DrawSelf(Canvas canvas)
    {
        canvas.BeginLayer();
        canvas.Dimmers.Add((this, canvas.Alpha));
        float alpha = canvas.Alpha;
        bool isGoing = alpha < _last;
        canvas.HidesScene |= alpha > Enough && !isGoing;             // nobody sees behind a popup that comes whether anything moves; behind one that goes, something else may be
        _last = alpha;
        canvas.Alpha *= Strength;
        base.DrawSelf(canvas);
        canvas.Alpha = alpha;
    }
}
