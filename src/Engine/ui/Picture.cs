namespace Brinecast.Engine;

/// <summary>A picture by name, fitted into the box without distortion.</summary>
public class Picture : Widget
{
    public string Source { get; set; } = "";
    public Paint Tint { get; set; } = Paint.White;

    protected override void DrawSelf(Canvas canvas)
    {
        if (Source != "") canvas.Picture(Source, Box, Tint);
    }
}
