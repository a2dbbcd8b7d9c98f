using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>Draws a shape that bends with the bones of a body.</summary>
public sealed class SkinRenderer : Renderer
{
    static readonly Material Plain = new(Toon.Bending);

    SceneObject[] _bones = [];

    public Shape? Shape { get; set; }
    public Material Material { get; set; } = Plain;

    /// <summary>Lets the shape follow the bones of a body, which are found by their names. The body itself stands in for a missing one.</summary>
    public void Bind(SceneObject body) => _bones = Shape?.Skin is { } skin ? [.. skin.Bones.Select(bone => body.Find(bone.Name) ?? body)] : [];

    // Larger than the shape at rest, as limbs can reach out.
    internal override (Vector3 Centre, float Radius) Bounds => Shape == null || _bones.Length == 0 ? default : (Shape.Centre, Shape.Radius * 1.5f);
    internal override Matrix4x4 FindPlace() => _bones.Length == 0
        ? Object.ToWorld
        : Matrix4x4.CreateTranslation(-Shape!.Skin!.Bones[0].Joint) * _bones[0].ToWorld;

    internal override Texture? Texture => Material.Texture;

    internal override void Draw(SceneView view)
    {
        if (Shape == null || _bones.Length == 0) return;
        view.Use(Material);
        var skin = Shape.Skin!;
        var matrices = Shape.BoneMatrices;
        for (int i = 0; i < _bones.Length; i++)
            matrices[i] = Matrix4x4.Transpose(Matrix4x4.CreateTranslation(-skin.Bones[i].Joint) * _bones[i].ToWorld);
        Raylib.DrawMesh(Shape.Mesh, Material.Prepare(Color.White, view.Cookie), Matrix4x4.Identity);
    }
}
