using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// Makes its scene object a rectangle of the interface. The object's local position is the distance from the anchor, its scale and
/// rotation are the widget's, later siblings lie over earlier ones, and an inactive object takes no room. Every public settable
/// property of a widget is an attribute in templates. Lengths are in units of the 720 x 1280 reference, offsets count y up.
/// </summary>
public class Widget : Component
{
    public string Name { get => Object.Name; set => Object.Name = value; }
    public bool Active { get => Object.ActiveSelf; set => Object.SetActive(value); }

    public Anchor Anchor { get; set; } = Anchor.Center;
    /// <summary>The widget's own point that sits on the anchor; the same corner or side as the anchor unless given.</summary>
    public Vector2? Pivot { get; set; }
    /// <summary>0 on an axis means: as large as the content. Where the anchor fills an axis, the size there doesn't count.</summary>
    public Vector2 Size { get; set; }
    /// <summary>Distances kept from the parent's edges that the anchor touches.</summary>
    public Inset Inset { get; set; }
    /// <summary>Keeps a widget whose anchor fills the width from becoming wider than a page: a wide window leaves room on both sides.</summary>
    public bool Narrow { get; set; }
    /// <summary>Share of the free space that this child takes in a Row or Column.</summary>
    public float Grow { get; set; }

    public Vector2 At
    {
        get => new(Object.LocalPosition.X, Object.LocalPosition.Y);
        set => Object.LocalPosition = new(value, Object.LocalPosition.Z);
    }

    /// <summary>Enlarges the widget around its pivot. Neighbours in a Row or Column don't make room for that.</summary>
    public Vector2 Scale
    {
        get => new(Object.LocalScale.X, Object.LocalScale.Y);
        set => Object.LocalScale = new(value, 1);
    }

    /// <summary>Degrees, anticlockwise.</summary>
    public float Turn
    {
        get => Object.LocalAngles.Z;
        set => Object.LocalAngles = new(0, 0, value);
    }

    // These three reach all descendants.
    public float Alpha { get; set; } = 1;
    public bool Interactable { get; set; } = true;
    /// <summary>False lets touches pass through this widget and everything in it.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>Keeps touches from its descendants and from what lies behind it.</summary>
    public bool Frozen
    {
        get => Time.RealNow < _frozenUntil;
        set => _frozenUntil = value ? double.PositiveInfinity : 0;
    }

    /// <summary>Freezes the widget for some seconds of real time. When it is frozen for longer already, nothing changes.</summary>
    public void FreezeFor(float seconds) => _frozenUntil = Math.Max(_frozenUntil, Time.RealNow + seconds);

    /// <summary>
    /// Seconds in which another click in the same place counts as the second half of a double click. It never clicks what the first half has brought
    /// up. Where a button stays but does something else now, freeze it for so long. Any longer would lose the next click of a quick player.
    /// </summary>
    public const float DoubleClickTime = 0.35f;

    double _frozenUntil;                                             // in real time

    /// <summary>Takes the touches that land on it, so that nothing behind it gets them.</summary>
    public bool Solid { get; set; }
    public bool Clip { get; set; }

    public Widget? Parent => Object.Parent?.Widget;
    public ActiveChildren Children => new(Object);
    public bool IsInteractable => Interactable && (Parent?.IsInteractable ?? true);

    protected internal override void OnCreate()
    {
        if (Object.Widget != null) throw new InvalidOperationException($"{Object.Path} is a {Object.Widget.GetType().Name} already");
        Object.Widget = this;
    }

    /// <summary>
    /// Runs once, when the template has given the widget its attributes and children. A view or fragment that another template uses gets the
    /// attributes from there later.
    /// </summary>
    protected internal virtual void OnBuilt() { }

    /// <summary>Makes a new widget on top of the others in this one.</summary>
    public T Add<T>() where T : Widget, new() => new SceneObject(typeof(T).Name, Object).AddComponent<T>();

    // ---- layout ----

    /// <summary>The size that the last layout gave it.</summary>
    public Vector2 Extent { get; private set; }

    /// <summary>From the widget's own units, counted from its upper left corner with y down, to pixels.</summary>
    public Matrix3x2 ToScreen { get; private set; } = Matrix3x2.Identity;

    protected Rectangle Box => new(0, 0, Extent.X, Extent.Y);

    /// <summary>The size that the widget will have when it is shown, as far as that doesn't depend on its content.</summary>
    internal Vector2 PlannedSize => (Anchor.FillsX || Anchor.FillsY) && Parent is { } parent ? Filling(parent.PlannedSize) : Size;

    /// <summary>The widget's size. Where its anchor fills an axis, it is the anchor's part of the room, less the insets.</summary>
    Vector2 Filling(Vector2 room)
    {
        var filled = room * (Anchor.Max - Anchor.Min) - new Vector2(Inset.Width, Inset.Height);
        if (Narrow) filled.X = MathF.Min(filled.X, Stage.PageWidth);
        return new(Anchor.FillsX ? filled.X : Size.X, Anchor.FillsY ? filled.Y : Size.Y);
    }

    (int Pass, Vector2 Given, Vector2 Wanted) _measured = (-1, default, default);

    /// <summary>On each axis the given length, or the length that the widget wants where 0 is given.</summary>
    public Vector2 Measure(Vector2 given)
    {
        // The result is kept for this layout, as nested stacks ask the same again and again.
        int pass = Stage.Pass;
        if (_measured.Pass != pass || _measured.Given != given) _measured = (pass, given, MeasureContent(given));
        return _measured.Wanted;
    }

    protected virtual Vector2 MeasureContent(Vector2 given)
    {
        if (given.X > 0 && given.Y > 0) return given;
        var wanted = Vector2.Zero;
        foreach (var child in Children)
        {
            var size = Vector2.Max(Vector2.Zero, child.Filling(given));
            wanted = Vector2.Max(wanted, child.Measure(size) + new Vector2(child.Inset.Width, child.Inset.Height));
        }
        return new(given.X > 0 ? given.X : wanted.X, given.Y > 0 ? given.Y : wanted.Y);
    }

    /// <summary>Places this widget in a slot, which usually is the whole box of its parent, and then its children.</summary>
    internal void Layout(in Rectangle slot, in Matrix3x2 parent)
    {
        var room = new Vector2(slot.Width, slot.Height);
        var span = Anchor.Max - Anchor.Min;
        var size = Extent = Measure(Filling(room));

        var pivot = Pivot ?? new Vector2(Anchor.FillsX ? 0.5f : Anchor.Min.X, Anchor.FillsY ? 0.5f : Anchor.Min.Y);
        // Where the pivot stands in the slot, counted from its lower left corner with y up.
        var hold = room * (Anchor.Min + span * pivot) + At
            + new Vector2(Inset.Left, Inset.Bottom) * (Vector2.One - pivot) - new Vector2(Inset.Right, Inset.Top) * pivot;

        var own = Matrix3x2.CreateTranslation(-size.X * pivot.X, -size.Y * (1 - pivot.Y));
        if (Object.LocalScale != Vector3.One || !Object.LocalRotation.IsIdentity) own *= Shape();
        own.M31 += slot.X + hold.X;
        own.M32 += slot.Y + slot.Height - hold.Y;
        ToScreen = own * parent;
        Arrange();
    }

    /// <summary>What scale and rotation look like from the front, with y down.</summary>
    Matrix3x2 Shape()
    {
        var x = Vector3.Transform(Vector3.UnitX * Object.LocalScale.X, Object.LocalRotation);
        var y = Vector3.Transform(Vector3.UnitY * Object.LocalScale.Y, Object.LocalRotation);
        return new Matrix3x2(x.X, -x.Y, -y.X, y.Y, 0, 0);
    }

    /// <summary>Gives every child its slot: here the whole box, in stacks, grids and lists a part of it.</summary>
    protected virtual void Arrange()
    {
        foreach (var child in Children) child.Layout(Box, ToScreen);
    }

    // ---- picture ----

    internal void Draw(Canvas canvas)
    {
        if (Alpha <= 0) return;
        float alpha = canvas.Alpha;
        var (tone, offset) = (canvas.Tone, canvas.Offset);
        canvas.Alpha *= Alpha;
        canvas.Place(ToScreen);
        if (Clip) canvas.PushClip(Box);
        if (Enabled) DrawSelf(canvas);
        foreach (var child in Children) child.Draw(canvas);
        if (Clip) canvas.PopClip();
        canvas.Alpha = alpha;
        canvas.Tone = tone;
        canvas.Offset = offset;
    }

    protected virtual void DrawSelf(Canvas canvas) { }

    // ---- touch ----

    /// <summary>The topmost widget at a pixel that takes touches, or null.</summary>
    internal Widget? Hit(Vector2 pixel)
    {
        if (!Touchable || (Clip && !Contains(pixel))) return null;
        if (Frozen) return Contains(pixel) ? this : null;
        for (int i = Object.Children.Count - 1; i >= 0; i--)
            if (Object.Children[i] is { ActiveSelf: true, Widget: { } child } && child is not Overlay && child.Hit(pixel) is { } hit)
                return hit;
        return Solid && Contains(pixel) ? this : null;
    }

    /// <summary>From pixels to the widget's own units, counted from its upper left corner with y down.</summary>
    public Vector2 FromScreen(Vector2 pixel) => Matrix3x2.Invert(ToScreen, out var inverse) ? Vector2.Transform(pixel, inverse) : new Vector2(-1);

    bool Contains(Vector2 pixel)
    {
        var p = FromScreen(pixel);
        return p.X >= 0 && p.Y >= 0 && p.X < Extent.X && p.Y < Extent.Y;
    }

    // All points below are in the widget's own units.
    protected internal virtual void OnPressed(Vector2 point) { }
    protected internal virtual void OnDragged(Vector2 point, Vector2 by) { }
    protected internal virtual void OnReleased(bool inside) { }
    /// <summary>True when this widget takes over a drag that began on a child, as lists do. Gets how far the finger went, in pixels.</summary>
    protected internal virtual bool TakesDrag(Vector2 by) => false;

    /// <summary>Walks the children that are active widgets, without overlays. This happens many times in a frame, so it allocates nothing.</summary>
    public struct ActiveChildren(SceneObject parent)
    {
        int _next;
        public Widget Current { get; private set; } = null!;
        public readonly ActiveChildren GetEnumerator() => this;

        public bool MoveNext()
        {
            while (_next < parent.Children.Count)
                if (parent.Children[_next++] is { ActiveSelf: true, Widget: { } widget } && widget is not Overlay)
                {
                    Current = widget;
                    return true;
                }
            return false;
        }
    }
}
