namespace Brinecast.Engine;

/// <summary>A layer of widgets that is as large as the window, wherever its object stands. Overlays of a higher order cover the others.</summary>
public class Overlay : Widget
{
    public int Order
    {
        get;
        set
        {
            field = value;
            Stage.Current.IsSorted = false;
        }
    }

    public Overlay() => Anchor = Anchor.Fill;

    protected internal override void OnEnable() => Stage.Current.Add(this);
    protected internal override void OnDisable() => Stage.Current.Remove(this);
    protected override void DrawSelf(Canvas canvas) => canvas.BeginLayer();
}
