using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>Draws a shape.</summary>
public sealed class MeshRenderer : Renderer
{
    public Shape? Shape { get; set; }
    public Material Material { get; set; } = Material.Plain;
    public Color Tint { get; set; } = Color.White;
    /// <summary>Four numbers for a shader that bends the shape, such as how a fish swims.</summary>
    public Vector4 Motion { get; set; }
    /// <summary>How far the shader may push corners out of the shape.</summary>
    public float Slack { get; set; }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Texture?.Begin();
    }

    // Once more, as whoever adds the component can only set its material after OnEnable.
    protected internal override void OnStart() => Texture?.Begin();

    internal override (Vector3 Centre, float Radius) Bounds => Shape == null ? default : (Shape.Centre, Shape.Radius + Slack);

    internal override Texture? Texture => Material.Texture;

    internal override void Draw(SceneView view)
    {
        if (Shape == null || Tint.A == 0) return;
        view.Use(Material, fades: Tint.A < 255);
        Material.Shading.Set("motion", Motion);
        var shape = Shape.Coarse != null && view.IsSmall(this) ? Shape.Coarse : Shape;
        Raylib.DrawMesh(shape.Mesh, Material.Prepare(Tint, view.Cookie), Matrix4x4.Transpose(Place));
    }
}
