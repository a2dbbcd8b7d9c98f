using System.Numerics;
using Brinecast.Engine;
using Raylib_cs;

namespace Brinecast.Art;

/// <summary>
/// The language in which all models are written. Each call adds a shape and gives the clay back, so that a model reads as one chain:
/// <code>
/// clay.Ball(0, 1, 0, .5f, .4f, .5f, 0xffd440)                 a yellow ball around (0, 1, 0), with its radius along x, y and z
///     .Tube(0x8a5430, .1f, .05f, V(0, 0), V(0, .6f))          a brown stick that gets thinner from the first point to the last
///     .At(0, 2, 0, hat => hat.Ball(…), turnZ: 20)             whatever is added inside is moved, turned and scaled together
/// </code>
/// x points to the model's right, y up and z ahead; lengths are in the model's own unit, angles in degrees. `detail` is 1 for all corners; below
/// that, round shapes get fewer, and small ones the fewest, as each corner costs time on a computer without a graphics card. `unit` is the length in
/// metres that one unit of the model will have in the game: by it the clay knows what is small.
/// </summary>
public sealed class Clay(float detail = 1, float unit = 1)
{
    static readonly Dictionary<string, Shape> Made = [];

    readonly List<Vector3> _points = [], _normals = [];
    readonly List<Color> _colours = [];
    readonly List<Vector2> _uvs = [];
    readonly List<ushort> _triangles = [];
    readonly List<Tie> _ties = [];
    Matrix4x4 _place = Matrix4x4.Identity;
    Func<Vector3, Tie>? _tie;
    Func<Vector3, float>? _loose;

    /// <summary>True when the model will only be seen small, so that it can leave out its fine parts.</summary>
    public bool IsCoarse => detail < 0.6f;

    /// <summary>Gives all that was added as one shape. With bones, by name and place, it bends where <see cref="Tied"/> said.</summary>
    public Shape Build(IReadOnlyList<(string, Vector3)>? bones = null) =>
        new([.. _points], [.. _normals], [.. _colours],
            _uvs.TrueForAll(static uv => uv == default) ? null : [.. _uvs], [.. _triangles],
            bones == null ? null : new Skin(bones, [.. _ties]));

    /// <summary>Gives the shape of this name, which is made when it is first asked for, and then kept.</summary>
    public static Shape Once(string name, Action<Clay> model, float detail = 1, float unit = 1)
    {
        if (Made.TryGetValue(name, out var shape)) return shape;
        var clay = new Clay(detail, unit);
        model(clay);
        return Made[name] = clay.Build();
    }

    /// <summary>Takes everything away, to begin another model with the same clay: quicker than a new one, as its memory is used again.</summary>
    public Clay Clear()
    {
        _points.Clear();
        _normals.Clear();
        _colours.Clear();
        _uvs.Clear();
        _triangles.Clear();
        _ties.Clear();
        _loose = null;
        return this;
    }

    /// <summary>How many corners a round shape gets that would have `count` of them at full detail; `size` is its radius.</summary>
    int Steps(int count, float size)
    {
        if (detail >= 1) return count;
        float real = unit * size * new Vector3(_place.M11, _place.M12, _place.M13).Length();
        return Math.Max(5, (int)(count * detail * Math.Clamp(1.5f * MathF.Sqrt(real), 0.3f, 1)));
    }

    /// <summary>Adds a part of the model that is described around its own 0: scaled, then turned by degrees, then moved to x, y, z.</summary>
    public Clay At(float x, float y, float z, Action<Clay> part, float turnX = 0, float turnY = 0, float turnZ = 0, float scale = 1)
    {
        var before = _place;
        _place = Matrix4x4.CreateScale(scale)
            * Matrix4x4.CreateFromQuaternion(Pose.FromAngles(turnX, turnY, turnZ))
            * Matrix4x4.CreateTranslation(x, y, z)
            * before;
        part(this);
        _place = before;
        return this;
    }

    /// <summary>
    /// Ties what is added inside to bones, with which it then moves. `tie` is asked for each corner, by its place in the whole model.
    /// </summary>
    public Clay Tied(Func<Vector3, Tie> tie, Action<Clay> part)
    {
        var before = _tie;
        _tie = tie;
        part(this);
        _tie = before;
        return this;
    }

    /// <summary>
    /// Tells how freely each corner of the shapes that follow hangs, by its place in the whole model: 0 is firm, and 1 swings most, in a material
    /// that moves (<see cref="Toon.Moving"/>).
    /// </summary>
    public Clay Loosen(Func<Vector3, float> loose)
    {
        _loose = loose;
        return this;
    }

    /// <summary>
    /// Turns the shapes that follow towards a viewer in front, at -z, though they are described as looking along +z. Left and right stay as they are
    /// described, so that a sign can still be read.
    /// </summary>
    public Clay FacingViewer()
    {
        _place = Matrix4x4.CreateScale(1, 1, -1) * _place;
        return this;
    }

    // ---- the net that all shapes are ----

    /// <summary>
    /// A point of a surface, the direction in which the surface looks there, its colour, its place in a texture, and how freely it hangs.
    /// </summary>
    public readonly record struct Corner(Vector3 Point, Vector3 Normal, Rgb Colour, Vector2 Uv = default, float Loose = 0);

    /// <summary>
    /// A surface with rows and columns of corners, each joined with its neighbours. It is seen from the side to which the normals look, and as a
    /// sheet from both.
    /// </summary>
    public Clay Net(int rows, int columns, Func<int, int, Corner> corner, bool sheet = false)
    {
        int first = _points.Count;
        for (int i = 0; i < rows; i++)
            for (int j = 0; j < columns; j++)
            {
                var c = corner(i, j);
                _points.Add(Vector3.Transform(c.Point, _place));
                if (_tie != null) _ties.Add(_tie(_points[^1]));
                _normals.Add(Vector3.Normalize(Vector3.TransformNormal(c.Normal, _place)));
                _colours.Add(c.Colour.ToColor(_loose?.Invoke(_points[^1]) ?? c.Loose));
                _uvs.Add(c.Uv);
            }
        for (int i = 0; i + 1 < rows; i++)
            for (int j = 0; j + 1 < columns; j++)
            {
                int a = first + i * columns + j, b = a + 1, c = a + columns, d = c + 1;
                Triangle(a, c, d, sheet);
                Triangle(a, d, b, sheet);
            }
        return this;
    }

    void Triangle(int a, int b, int c, bool sheet)
    {
        var across = Vector3.Cross(_points[b] - _points[a], _points[c] - _points[a]);
        if (across.LengthSquared() < 1e-16f) return;                 // at a ball's pole a whole row of corners is one point
        bool outwards = Vector3.Dot(across, _normals[a] + _normals[b] + _normals[c]) > 0;
        if (outwards || sheet) Add(a, b, c);
        if (!outwards || sheet) Add(a, c, b);

        void Add(int x, int y, int z)
        {
            // A shape with more corners than a ushort can count ends in an error here.
            _triangles.Add(checked((ushort)x));
            _triangles.Add(checked((ushort)y));
            _triangles.Add(checked((ushort)z));
        }
    }

    /// <summary>
    /// A surface that a function describes: `point` gives its places for two numbers from 0 to 1, along the rows and along the columns. `inner` is
    /// a point inside the body, which tells which side is the outer one.
    /// </summary>
    public Clay Surface(int rows, int columns, Func<float, float, Vector3> point, Func<float, float, Rgb> colour,
        Vector3? inner = null, bool sheet = false, Func<float, float, Vector2>? uv = null)
    {
        const float e = 0.004f;
        return Net(rows + 1, columns + 1, (i, j) =>
        {
            float u = i / (float)rows, v = j / (float)columns;
            var p = point(u, v);
            var along = point(MathF.Min(1, u + e), v) - point(MathF.Max(0, u - e), v);
            var across = point(u, MathF.Min(1, v + e)) - point(u, MathF.Max(0, v - e));
            var n = Vector3.Cross(along, across);
            if (n.LengthSquared() < 1e-13f) n = inner is { } centre ? p - centre : Vector3.UnitY;
            else if (inner is { } within && Vector3.Dot(n, p - within) < 0) n = -n;
            return new Corner(p, n, colour(u, v), uv?.Invoke(u, v) ?? default);
        }, sheet);
    }

    // ---- shapes ----

    /// <summary>A ball around x, y, z. With different radii along the three axes it is an egg or a disc.</summary>
    public Clay Ball(float x, float y, float z, float rx, float ry, float rz, Rgb colour, int steps = 22) =>
        Ball(x, y, z, rx, ry, rz, _ => colour, steps);

    /// <summary>A ball with several colours: the function gets each point as if the ball had radius 1 and its middle at 0.</summary>
    public Clay Ball(float x, float y, float z, float rx, float ry, float rz, Func<Vector3, Rgb> colour, int steps = 22)
    {
        var (centre, radius) = (new Vector3(x, y, z), new Vector3(rx, ry, rz));
        int rows = Steps(steps, MathF.Max(rx, MathF.Max(ry, rz))), around = rows * 3 / 2 + 1;
        return Net(rows, around + 1, (i, j) =>
        {
            var (sinA, cosA) = MathF.SinCos(i * MathF.PI / (rows - 1));
            var (sinB, cosB) = MathF.SinCos(j * MathF.Tau / around);
            var n = new Vector3(sinA * cosB, cosA, sinA * sinB);
            return new Corner(centre + n * radius, n / radius, colour(n));
        });
    }

    /// <summary>A box around x, y, z, whose edges are rounded with the radius `round`: a ball whose eight parts are pushed apart.</summary>
    public Clay Box(float x, float y, float z, float width, float height, float depth, float round, Rgb colour)
    {
        int steps = detail < 1 ? 2 : 5;
        var centre = new Vector3(x, y, z);
        var core = Vector3.Max(new Vector3(width, height, depth) / 2 - new Vector3(round), Vector3.Zero);
        Net(2 * steps, 4 * steps + 1, (i, j) =>
        {
            int half = i / steps, quarter = j / steps % 4;
            var (sinA, cosA) = MathF.SinCos((half + i % steps / (steps - 1f)) * MathF.PI / 2);
            var (sinB, cosB) = MathF.SinCos((quarter + (j == 4 * steps ? 0 : j % steps / (steps - 1f))) * MathF.PI / 2);
            var n = new Vector3(sinA * cosB, cosA, sinA * sinB);
            var sign = new Vector3(quarter is 0 or 3 ? 1 : -1, half == 0 ? 1 : -1, quarter < 2 ? 1 : -1);
            return new Corner(centre + core * sign + n * round, n, colour);
        });
        foreach (int s in new[] { -1, 1 })                           // the flat top and bottom, which the ball's poles leave open
            Net(2, 2, (i, j) => new Corner(centre + new Vector3((i * 2 - 1) * core.X, s * (core.Y + round), (j * 2 - 1) * core.Z),
                Vector3.UnitY * s, colour));
        return this;
    }

    /// <summary>A rod with round ends along a path; its radius grows or shrinks evenly from the first point to the last.</summary>
    public Clay Tube(Rgb colour, float from, float to, params Vector3[] path) => Tube(_ => colour, t => from + (to - from) * t, path);

    /// <summary>A rod whose colour and radius change: both functions get 0 for the first point of the path to 1 for the last.</summary>
    public Clay Tube(Func<float, Rgb> colour, Func<float, float> radius, params Vector3[] path)
    {
        int around = Steps(14, MathF.Max(radius(0), radius(0.5f)) * 1.5f), caps = detail < 1 ? 2 : 4, last = path.Length - 1;
        var sides = new (Vector3 Side, Vector3 Other, Vector3 Along)[path.Length];
        for (int i = 0; i <= last; i++)
        {
            var along = Vector3.Normalize(path[Math.Min(i + 1, last)] - path[Math.Max(i - 1, 0)]);
            var side = i == 0 ? Vector3.Cross(along, MathF.Abs(along.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY) : sides[i - 1].Side;
            side = Vector3.Normalize(side - along * Vector3.Dot(side, along));       // turned no further than the path, so that the rod isn't twisted
            sides[i] = (side, Vector3.Cross(along, side), along);
        }
        return Net(path.Length + 2 * caps, around + 1, (i, j) =>
        {
            int k = Math.Clamp(i - caps, 0, last);
            float tilt = i < caps ? (i - caps) * MathF.PI / 2 / caps
                : i > caps + last ? (i - caps - last) * MathF.PI / 2 / caps : 0,
                t = k / (float)last;
            var (side, other, along) = sides[k];
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / around);
            var n = (side * cos + other * sin) * MathF.Cos(tilt) + along * MathF.Sin(tilt);
            return new Corner(path[k] + n * radius(t), n, colour(t));
        });
    }

    /// <summary>
    /// A shape as from a potter's wheel, around the y axis: pairs of radius and height, joined by straight lines. An outer wall goes from bottom to
    /// top, and a lid from its edge to its middle: a line that runs the other way is only seen from within.
    /// </summary>
    public Clay Turned(Rgb colour, params (float Radius, float Y)[] profile)
    {
        int around = Steps(36, profile.Max(p => p.Radius));
        for (int k = 0; k + 1 < profile.Length; k++)
        {
            var (a, b) = (profile[k], profile[k + 1]);
            var slope = Vector2.Normalize(new Vector2(b.Y - a.Y, a.Radius - b.Radius));
            Net(2, around + 1, (r, j) =>
            {
                var (sin, cos) = MathF.SinCos(j * MathF.Tau / around);
                var p = r == 0 ? a : b;
                return new Corner(new Vector3(p.Radius * cos, p.Y, p.Radius * sin), new Vector3(slope.X * cos, slope.Y, slope.X * sin), colour);
            });
        }
        return this;
    }

    /// <summary>
    /// As <see cref="Turned"/>, but with a smooth curve through the pairs. The colour's function gets 0 for the bottom to 1 for the top.
    /// </summary>
    public Clay Lathe(Func<float, Rgb> colour, int rows, params (float Radius, float Y)[] profile) => Lathe(colour, rows, false, profile);

    /// <summary>The same smooth shape, which as a `sheet` is also seen from inside, as the brim of a hat is.</summary>
    public Clay Lathe(Func<float, Rgb> colour, int rows, bool sheet, params (float Radius, float Y)[] profile)
    {
        float[] radii = [.. profile.Select(p => p.Radius)], heights = [.. profile.Select(p => p.Y)];
        var inner = new Vector3(0, heights.Average(), 0);
        return Surface(Steps(rows, 1), Steps(36, radii.Max()), (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(v * MathF.Tau);
            float r = MathF.Max(0, Maths.Curve(radii, u));
            return new Vector3(r * cos, Maths.Curve(heights, u), r * sin);
        }, (u, _) => colour(u), inner, sheet);
    }

    /// <summary>A strip of cloth or paper between two curves, which are described by functions of 0 to 1.</summary>
    public Clay Band(Rgb colour, int steps, Func<float, Vector3> from, Func<float, Vector3> to) =>
        Surface(steps, 1, (u, v) => Vector3.Lerp(from(u), to(u), v), (_, _) => colour, sheet: true);

    /// <summary>
    /// An outline in the xy plane, blown up like a cushion to `depth` in front and behind. `radiusAt` gives the outline's distance from the middle
    /// for an angle in radians. With `flat` 0.25 it is like a coin with soft edges, with 1 like a ball.
    /// </summary>
    public Clay Cushion(Rgb colour, float depth, Func<float, float> radiusAt, float flat = 0.4f, int around = 120)
    {
        static float Power(float v, float e) => MathF.Sign(v) * MathF.Pow(MathF.Abs(v), e);
        return Surface(Steps(30, 1), Steps(around, 1), (u, v) =>
        {
            float a = u * MathF.PI, b = v * MathF.Tau, r = radiusAt(b) * Power(MathF.Sin(a), flat);
            return new Vector3(r * MathF.Cos(b), r * MathF.Sin(b), -depth * Power(MathF.Cos(a), flat));
        }, (_, _) => colour, Vector3.Zero);
    }

    // ---- outlines for cushions: the distance from the middle for an angle in radians ----

    /// <summary>
    /// A star, one of whose points looks up. The points reach as far as `outer`, less their blunt tips, and the notches between them as far in as
    /// `inner`.
    /// </summary>
    public static Func<float, float> Star(float outer, float inner, int points = 5) => a =>
    {
        float t = MathF.Abs(((a - MathF.PI / 2) / MathF.Tau * points % 1 + 1) % 1 * 2 - 1);     // 1 at a point, 0 between
        float half = MathF.PI / points, x = t * half;                                            // angle from the notch
        Vector2 notch = new(inner, 0), point = new(outer * MathF.Cos(half), outer * MathF.Sin(half)), along = point - notch;
        float r = (notch.X * along.Y - notch.Y * along.X) / (MathF.Cos(x) * along.Y - MathF.Sin(x) * along.X);
        return r * (1 - 0.06f * MathF.Pow(t, 12));
    };

    public static Func<float, float> Round(float radius) => _ => radius;

    /// <summary>A drop: a circle around the middle, and a tip above it, `tip` away from the middle.</summary>
    public static Func<float, float> Drop(float radius, float tip) => a =>
    {
        float side = MathF.Acos(radius / tip), fromTip = MathF.Abs(MathF.IEEERemainder(a - MathF.PI / 2, MathF.Tau));
        return fromTip < side ? radius / MathF.Cos(side - fromTip) : radius;
    };

    /// <summary>
    /// The outline of an oval with these half measures. `corners` 2 is an ellipse; the larger it is, the closer the outline comes to a box.
    /// </summary>
    public static float Oval(float angle, float width, float height, float corners)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return MathF.Pow(MathF.Pow(MathF.Abs(cos) / width, corners) + MathF.Pow(MathF.Abs(sin) / height, corners), -1 / corners);
    }

    /// <summary>A shield: flat above, and pointed below.</summary>
    public static Func<float, float> Crest(float size) => a => size * (MathF.Sin(a) > 0
        ? MathF.Min(0.84f / MathF.Max(0.01f, MathF.Abs(MathF.Cos(a))), 0.86f / MathF.Max(0.01f, MathF.Sin(a)))
        : 0.84f + 0.18f * MathF.Pow(-MathF.Sin(a), 6));

    /// <summary>A cogwheel.</summary>
    public static Func<float, float> Gear(float outer, float inner, int teeth) => a =>
        inner + (outer - inner) * Math.Clamp(0.5f + 1.6f * MathF.Cos(a * teeth), 0, 1);
}
