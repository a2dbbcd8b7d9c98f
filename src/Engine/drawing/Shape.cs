using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// Triangles with colours at their corners, in the left-handed world's terms: seen from outside, (b - a) x (c - a) points at the viewer.
/// It is plain data until it is first drawn.
/// </summary>
public sealed class Shape
{
    public Vector3[] Points { get; }
    public Vector3[] Normals { get; }
    public Color[] Colours { get; }
    public Vector2[] Uvs { get; }
    public ushort[] Triangles { get; }
    /// <summary>For bodies that bend.</summary>
    public Skin? Skin { get; }
    public Vector3 Centre { get; }
    public float Radius { get; }

    Mesh _mesh;

    /// <summary>Without uvs all corners use the texture's middle.</summary>
    public Shape(Vector3[] points, Vector3[] normals, Color[] colours, Vector2[]? uvs, ushort[] triangles, Skin? skin = null)
    {
        (Points, Normals, Colours, Uvs, Triangles, Skin) = (points, normals, colours, uvs ?? [], triangles, skin);
        if (points.Length > ushort.MaxValue) throw new ArgumentException($"a shape has at most {ushort.MaxValue} corners, not {points.Length}");
        if (points.Length == 0) return;
        var (low, high) = (points[0], points[0]);
        foreach (var p in points) (low, high) = (Vector3.Min(low, p), Vector3.Max(high, p));
        Centre = (low + high) / 2;
        foreach (var p in points) Radius = MathF.Max(Radius, Vector3.Distance(p, Centre));
    }

    internal Mesh Mesh
    {
        get
        {
            if (_mesh.VertexCount == 0 && Points.Length > 0) Upload();
            return _mesh;
        }
    }

    void Upload()
    {
        _mesh = new Mesh(Points.Length, Triangles.Length / 3);
        _mesh.AllocVertices(); _mesh.AllocNormals(); _mesh.AllocColors(); _mesh.AllocIndices();
        Points.CopyTo(_mesh.VerticesAs<Vector3>());
        Normals.CopyTo(_mesh.NormalsAs<Vector3>());
        Colours.CopyTo(_mesh.ColorsAs<Color>());
        Triangles.CopyTo(_mesh.IndicesAs<ushort>());
        if (Uvs.Length > 0)
        {
            _mesh.AllocTexCoords();
            Uvs.CopyTo(_mesh.TexCoordsAs<Vector2>());
        }
        if (Skin != null) UploadSkin(Skin);
        Raylib.UploadMesh(ref _mesh, false);
    }

    unsafe void UploadSkin(Skin skin)
    {
        _mesh.BoneCount = skin.Bones.Count;
        _mesh.BoneIds = (byte*)Raylib.MemAlloc((uint)Points.Length * 4);         // raylib frees all three with the mesh
        _mesh.BoneWeights = (float*)Raylib.MemAlloc((uint)Points.Length * 16);
        _mesh.BoneMatrices = (Matrix4x4*)Raylib.MemAlloc((uint)skin.Bones.Count * 64);
        for (int i = 0; i < Points.Length; i++)
        {
            var tie = skin.Corners[i];
            new Span<byte>([tie.First, tie.Second, tie.Third, 0]).CopyTo(new(_mesh.BoneIds + i * 4, 4));
            new Span<float>([1 - tie.OfSecond - tie.OfThird, tie.OfSecond, tie.OfThird, 0]).CopyTo(new(_mesh.BoneWeights + i * 4, 4));
        }
    }

    /// <summary>The places of the bones for the next drawing.</summary>
    internal unsafe Span<Matrix4x4> BoneMatrices => new(Mesh.BoneMatrices, Mesh.BoneCount);

    /// <summary>Frees the graphics card's copy; the next drawing makes a new one.</summary>
    public void Unload()
    {
        if (_mesh.VertexCount > 0) Raylib.UnloadMesh(_mesh);
        _mesh = default;
    }
}
