using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>A line through any number of points of the world, such as a fishing line. It keeps its width on the screen.</summary>
public sealed class LineRenderer : Renderer
{
    static readonly Texture White = new(1, 1, () => [Color.White]);

    Vector3[] _points = [];

    public Color From { get; set; } = Color.White;
    public Color To { get; set; } = Color.White;
    /// <summary>Its width on the screen, in 1280ths of the window's height.</summary>
    public float Width { get; set; } = 2;

    public int Count { get; private set; }
    public Vector3 this[int index] { get => _points[index]; set => _points[index] = value; }

    public void SetCount(int count)
    {
        if (_points.Length < count) Array.Resize(ref _points, count);
        Count = count;
    }

    protected internal override void OnCreate() => Pass = Pass.Clear;

    internal override Matrix4x4 FindPlace() => Matrix4x4.Identity;

    internal override (Vector3 Centre, float Radius) Bounds
    {
        get
        {
            if (Count == 0) return default;
            var (low, high) = (_points[0], _points[0]);
            for (int i = 1; i < Count; i++) (low, high) = (Vector3.Min(low, _points[i]), Vector3.Max(high, _points[i]));
            return ((low + high) / 2, Vector3.Distance(low, high) / 2);
        }
    }

    internal override void Draw(SceneView view)
    {
        view.Use(Blend.Alpha, twoSided: true);
        Quads.Begin(White);
        for (int i = 0; i + 1 < Count; i++)
        {
            Vector3 a = Side(view, i), b = Side(view, i + 1);
            Tone(i);
            Quads.Corner(_points[i] + a, 0, 0);
            Quads.Corner(_points[i] - a, 0, 1);
            Tone(i + 1);
            Quads.Corner(_points[i + 1] - b, 1, 1);
            Quads.Corner(_points[i + 1] + b, 1, 0);
        }
        Quads.End();
    }

    void Tone(int i)
    {
        var c = Quads.Mix(From, To, i / (Count - 1f));
        Rlgl.Color4ub(c.R, c.G, c.B, c.A);
    }

    /// <summary>The way from a point to the line's edge, across the line as the camera sees it.</summary>
    Vector3 Side(SceneView view, int i)
    {
        var along = _points[Math.Min(i + 1, Count - 1)] - _points[Math.Max(i - 1, 0)];
        var look = _points[i] - view.Eye;
        var side = Vector3.Cross(along, look);
        return side.LengthSquared() < 1e-12f ? default : Vector3.Normalize(side) * (Width / 2 * view.UnitAt(look.Length()));
    }
}
