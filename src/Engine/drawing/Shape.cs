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
    public Vector3 Centre { get; }
    public float Radius { get; }

    Mesh _mesh;

    /// <summary>Without uvs all corners use the texture's middle.</summary>
    public Shape(Vector3[] points, Vector3[] normals, Color[] colours, Vector2[]? uvs, ushort[] triangles)
    {
        (Points, Normals, Colours, Uvs, Triangles) = (points, normals, colours, uvs ?? [], triangles);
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
        Raylib.UploadMesh(ref _mesh, false);
    }

    /// <summary>Frees the graphics card's copy; the next drawing makes a new one.</summary>
    public void Unload()
    {
        if (_mesh.VertexCount > 0) Raylib.UnloadMesh(_mesh);
        _mesh = default;
    }
}
