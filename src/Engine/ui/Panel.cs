namespace Brinecast.Engine;

/// <summary>A frame from the styles file, drawn to its size.</summary>
public class Panel : Widget
{
    public string Frame { get; set; } = "";
    public Paint Tint { get; set; } = Paint.White;

    protected override void DrawSelf(Canvas canvas)
    {
        if (Frame != "") canvas.Frame(Frame, Box, Tint);
    }
}

/// <summary>One plain rectangle of colour, such as the dimmer behind a popup.</summary>
public class Fill : Widget
{
    public Paint Colour { get; set; } = Paint.White;
    protected override void DrawSelf(Canvas canvas) => canvas.Fill(Box, Colour);
}
