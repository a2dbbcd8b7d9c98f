namespace Brinecast.Engine;

/// <summary>A frame from the styles file, drawn to its size.</summary>
public class Panel : Widget
{
    private protected float? _radius;

    public string Frame { get; set; } = "";
    public Paint Tint { get; set; } = Paint.White;
    /// <summary>The radius of the corners: the frame's own unless it is set.</summary>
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

/// <summary>The veil behind a popup. Where several lie over one another, the lower ones fade, so that the screen gets no darker.</summary>
public class Dimmer : Fill
{
    /// <summary>
    /// From this opacity on the scene behind stands still, which nobody notices while a popup comes. While one goes, the scene moves: it may
    /// have changed meanwhile.
    /// </summary>
    const float Enough = 0.4f;

    /// <summary>How much of its opacity it shows, so that all veils together darken no more than one.</summary>
    internal float Strength = 1;

    /// <summary>How opaque it is at this moment, together with all widgets around it.</summary>
    internal float Opacity
    {
        get
        {
            float opacity = Object.IsActive ? 1 : 0;
            for (Widget? widget = this; widget != null; widget = widget.Parent) opacity *= widget.Alpha;
            return opacity;
        }
    }

    float _last;                                                     // its opacity in the previous picture

    public Dimmer()
    {
        Anchor = Anchor.Fill;
        Colour = "dim";
        Solid = true;
    }

    protected override void Arrange()
    {
        Stage.Current.Veils.Add(this);
        base.Arrange();
    }

    protected override void DrawSelf(Canvas canvas)
    {
        canvas.BeginLayer();
        float alpha = canvas.Alpha;
        bool isGoing = alpha < _last;
        canvas.HidesScene |= alpha > Enough && !isGoing;
        _last = alpha;
        canvas.Alpha *= Strength;
        base.DrawSelf(canvas);
        canvas.Alpha = alpha;
    }
}
