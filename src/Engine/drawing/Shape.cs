using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// Triangles with colours at their corners, in the left-handed world's terms: seen from outside, (b - a) x (c - a) points at the viewer.
/// It is plain data until it is first drawn.
/// </summary>
public sealed class Shape : CardCopy
{
    public Vector3[] Points { get; }
    public Vector3[] Normals { get; }
    public Color[] Colours { get; }
    public Vector2[] Uvs { get; }
    public ushort[] Triangles { get; }
    /// <summary>Ties the corners to bones, for bodies that bend; null for all other shapes.</summary>
    public Skin? Skin { get; }
    /// <summary>A simpler shape that is drawn instead where this one is seen small; null when there is none.</summary>
    public Shape? Coarse { get; set; }
    public Vector3 Centre { get; }
    public float Radius { get; }

    Mesh _mesh;

    /// <summary>A shape without uvs can't wear a texture.</summary>
    public Shape(Vector3[] points, Vector3[] normals, Color[] colours, Vector2[]? uvs, ushort[] triangles, Skin? skin = null)
    {
        Points = points;
        Normals = normals;
        Colours = colours;
        Uvs = uvs ?? [];
        Triangles = triangles;
        Skin = skin;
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
            Use();
            if (_mesh.VertexCount == 0 && Points.Length > 0) Upload();
            return _mesh;
        }
    }

    // Only the graphics card keeps a copy. The library gets pointers to the lists here, and forgets them when the card has its copy.
    unsafe void Upload()
    {
        fixed (Vector3* points = Points, normals = Normals)
        fixed (Vector2* uvs = Uvs)
        fixed (Color* colours = Colours)
        fixed (ushort* triangles = Triangles)
        fixed (byte* bones = Skin?.Corners.SelectMany(static tie => new[] { tie.First, tie.Second, tie.Third, (byte)0 }).ToArray())
        fixed (float* weights = Skin?.Corners
            .SelectMany(static tie => new[] { 1 - tie.OfSecond - tie.OfThird, tie.OfSecond, tie.OfThird, 0 }).ToArray())
        {
            _mesh = new Mesh(Points.Length, Triangles.Length / 3)
            {
                Vertices = (float*)points,
                Normals = (float*)normals,
                TexCoords = (float*)uvs,
                Colors = (byte*)colours,
                Indices = triangles,
                BoneIds = bones,
                BoneWeights = weights,
            };
            Raylib.UploadMesh(ref _mesh, false);
            _mesh.Vertices = _mesh.Normals = _mesh.TexCoords = _mesh.BoneWeights = null;
            _mesh.Colors = _mesh.BoneIds = null;
        }
        // The library frees these two lists with the mesh. Of the first one it only asks whether it is there,
        // and then draws by the triangles that the graphics card has.
        _mesh.Indices = (ushort*)Raylib.MemAlloc(sizeof(ushort));
        if (Skin == null) return;
        _mesh.BoneCount = Skin.Bones.Count;
        _mesh.BoneMatrices = (Matrix4x4*)Raylib.MemAlloc((uint)Skin.Bones.Count * 64);
    }

    /// <summary>The places of the bones for the next drawing.</summary>
    internal unsafe Span<Matrix4x4> BoneMatrices => new(Mesh.BoneMatrices, Mesh.BoneCount);

    // A corner has 36 bytes for its place, normal, uv and colour, and 20 more for its bones and their weights.
    private protected override long Size => Points.Length * (Skin == null ? 36 : 56) + Triangles.Length * sizeof(ushort);

    private protected override void Free()
    {
        if (_mesh.VertexCount > 0) Raylib.UnloadMesh(_mesh);
        _mesh = default;
    }
}
