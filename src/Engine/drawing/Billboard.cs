/*
 * Draws a textured quad along the view's right and up directions, so the object's rotation doesn't
 * turn it.
 */
using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>A picture that always faces the camera.</summary>
public sealed class Billboard : Renderer
{
    public Texture? Texture { get; set; }
    public Vector2 Size { get; set; } = Vector2.One;
    public Color Tint { get; set; } = Color.White;
    public Blend Blend { get; set; } = Blend.Alpha;

    protected internal override void OnCreate() => Pass = Pass.Clear;
    internal override (Vector3 Centre, float Radius) Bounds => (Vector3.Zero, Size.Length() / 2);

    internal override void Draw(SceneView view)
    {
        if (Texture == null) return;
        view.Use(Blend, twoSided: true);
        // The first row's length is the scale along x, used for both sides: size 2 by 1 at scale 3
        // gives 3 by 1.5.
        var scale = Size * new Vector3(Place.M11, Place.M12, Place.M13).Length() / 2;
        Quads.Begin(Texture);
        Quads.Add(Place.Translation, view.Right * scale.X, view.Up * scale.Y, Tint);
        Quads.End();
    }
}
