using System.Numerics;

namespace Brinecast.Engine;

/// <summary>A round plate whose knob follows the finger and springs back. Its two axes run from -1 to 1; right and up are positive.</summary>
public sealed class Joystick : Panel
{
    // The names by which the game asks for the two axes.
    public string HorizontalName { get; set; } = "Horizontal";
    public string VerticalName { get; set; } = "Vertical";
    public string KnobFrame { get; set; } = "";
    public float KnobSize { get; set; } = 80;

    public bool IsHeld { get; private set; }
    public Vector2 Axes { get; private set; }

    public Joystick() => Solid = true;

    protected internal override void OnPressed(Vector2 point)
    {
        if (!IsInteractable) return;
        IsHeld = true;
        var pull = (point * 2 / Extent - Vector2.One) * new Vector2(1, -1);
        Axes = pull.LengthSquared() > 1 ? Vector2.Normalize(pull) : pull;
    }

    protected internal override void OnDragged(Vector2 point, Vector2 by) => OnPressed(point);

    protected internal override void OnReleased(bool inside)
    {
        IsHeld = false;
        Axes = default;
    }

    protected override void DrawSelf(Canvas canvas)
    {
        base.DrawSelf(canvas);
        var centre = (Extent + Axes * new Vector2(1, -1) * Extent) / 2 - new Vector2(KnobSize / 2);
        canvas.Frame(KnobFrame, new(centre.X, centre.Y, KnobSize, KnobSize), Paint.White);
    }
}
