using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Dims the screen around one widget of the game, or all of the screen when no widget is lit. Touches end here, except on a widget that the
/// player has to press.
/// </summary>
public sealed class Spotlight : View
{
    // How far the light reaches beyond the widget, in units. The dark parts take the touches there, so the view has the same number.
    const float Margin = 10;

    readonly List<Widget> _dark = [];                    // above, below, left and right of the light
    readonly Panel _corners, _frame;
    readonly Widget _pane, _arrow;
    string? _name;
    Widget? _target;

    public Action? Tapped { get; set; }

    public bool IsLit => _target.IsAlive() && _target.Object.IsActive;
    public bool WantsPress => IsLit && !_pane.Active && _target!.IsInteractable;             // a locked button isn't waited for

    /// <summary>The corners of the part that isn't dimmed, in this view's units, with y growing downwards.</summary>
    public (Vector2 Min, Vector2 Max) Light { get; private set; }

    /// <summary>Lights the widget of that name, or nothing without one. `isPressed` means that the player has to press it.</summary>
    public void PointAt(string? name, bool isPressed, string ani = "0")
    {
        _name = name;
        _target = null;
        _pane.Active = !isPressed;
        Follow();
        if (_target.IsAlive()) PlayAni(_target.Object, ani);
    }

    // Moves the lit widget once, so that the player notices it. "0" means no movement.
    static void PlayAni(SceneObject thing, string ani)
    {
        if (ani == "hop") Tween.Punch(thing, new(0.12f, 0.12f, 0), 0.6f).Unscaled();
        else if (ani == "shake") Tween.Shake(thing, 8, 0.5f).Unscaled();
    }

    // Searches only what is active, as a view that was used before may still lie in its pool.
    static Widget? Find(string name)
    {
        foreach (var scene in World.Current.Scenes.Loaded)
            foreach (var root in scene.Roots)
                foreach (var widget in root.GetComponentsInChildren<Widget>(includeInactive: false))
                    if (widget.Name == name) return widget;
        return null;
    }

    /// <summary>Shows once more where to tap.</summary>
    public void Hint()
    {
        Tween.Kill(_frame.Object);
        Tween.Punch(_frame.Object, new(0.12f, 0.12f, 0), 0.4f).Unscaled();
    }

    protected override void OnLateUpdate() => Follow();

    // Keeps the light on the widget while it moves. A widget that isn't there yet is searched for in each step: its page may still be opening.
    void Follow()
    {
        if (_name != null && !IsLit) _target = Find(_name);
        _corners.Active = _frame.Active = IsLit;
        _arrow.Active = WantsPress;
        if (IsLit)
        {
            var extent = _target!.Extent;
            var one = FromScreen(Vector2.Transform(Vector2.Zero, _target.ToScreen));
            var other = FromScreen(Vector2.Transform(extent, _target.ToScreen));
            Light = (
                Vector2.Max(Vector2.Zero, OnPixel(Vector2.Min(one, other) - new Vector2(Margin))),
                Vector2.Min(Extent, OnPixel(Vector2.Max(one, other) + new Vector2(Margin))));
            _corners.Radius = _frame.Radius = Margin + (_target.Object.GetComponentInChildren<Panel>()?.Radius ?? 0);
        }
        else Light = (new(0, Extent.Y), Extent with { X = 0 });
        var (min, max) = Light;
        Put(_dark[0], Vector2.Zero, new(Extent.X, min.Y));
        Put(_dark[1], new(0, max.Y), Extent);
        Put(_dark[2], new(0, min.Y), new(min.X, max.Y));
        Put(_dark[3], new(max.X, min.Y), new(Extent.X, max.Y));
        Put(_corners, min, max);
        Put(_frame, min, max);

        // The arrow swings above the light, or below it when there is no room above.
        bool isHigh = min.Y < 160;
        float swing = 10 * MathF.Abs(MathF.Sin((float)Time.RealNow * 4));
        _arrow.At = new((min.X + max.X) / 2, isHigh ? -max.Y - 44 - swing : -min.Y + 44 + swing);
        _arrow.Turn = isHigh ? -90 : 90;
    }

    // Moves a corner to the nearest whole pixel, or a seam shows where the dark parts meet.
    Vector2 OnPixel(Vector2 place) => FromScreen(Vector2.Round(Vector2.Transform(place, ToScreen)));

    static void Put(Widget widget, Vector2 min, Vector2 max)
    {
        widget.At = new((min.X + max.X) / 2, -(min.Y + max.Y) / 2);
        widget.Size = Vector2.Max(max - min, new(0.01f));
    }

    void OnTap() => Tapped?.Invoke();

    public override void ShowSample() { }
}
