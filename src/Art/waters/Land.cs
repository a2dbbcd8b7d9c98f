using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// What coasts are made of: hills, rocks, trees, houses. All of it is added to a <see cref="Clay"/>, at x and z on the water's surface, in metres.
/// </summary>
static class Land
{
    public const int Sand = 0xffe7ae;

    /// <summary>
    /// A hill, `tall` high and with the radii rx and rz. `colour` gets how high a place lies, from 0 to 1, and how steep it is. `lumps` makes it
    /// uneven, and the smaller `flat` is, the flatter its top.
    /// </summary>
    public static void Hill(this Clay c, float x, float z, float rx, float tall, float rz, Func<float, float, Rgb> colour,
        int seed = 1, float lumps = 0.22f, float flat = 0.75f, int detail = 13)
    {
        float Height(float u, float a)
        {
            float rough = Noise(3.1f * u * MathF.Cos(a) + seed * 7.3f + 20, 3.1f * u * MathF.Sin(a) + seed * 3.7f + 20) - 0.5f;
            return tall * MathF.Pow(MathF.Max(0, 1 - u * u), flat) * (1 + 2 * lumps * rough);
        }
        c.Surface(detail, detail * 2 + 4, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(v * MathF.Tau);
            return V(x + rx * u * cos, Height(u, v * MathF.Tau) - 0.3f * u, z + rz * u * sin);
        }, (u, v) =>
        {
            float h = Height(u, v * MathF.Tau);
            return colour(Math.Clamp(h / tall, 0, 1), MathF.Abs(Height(MathF.Min(1, u + 0.05f), v * MathF.Tau) - h) / (0.05f * MathF.Min(rx, rz)));
        }, V(x, -tall * 2, z));
    }

    /// <summary>The colours of a green hill: grass that is lighter above, with a beach below.</summary>
    public static Func<float, float, Rgb> Green(Rgb grass, float beach = 0.07f) => (high, _) =>
        Rgb.Mix(Sand, Rgb.Mix(grass * 0.86f, Rgb.Mix(grass, 0xf0ffa0, 0.42f), high), Smooth(beach, beach + 0.05f, high));

    /// <summary>
    /// A steep, uneven rock of the radius r. `colour` gets 0 for its bottom to 1 for its top; `foot` and `head` are factors of the radius there,
    /// and `lean` moves the top to the side.
    /// </summary>
    public static void Rock(this Clay c, float x, float z, float r, float tall, Func<float, Rgb> colour,
        int seed = 1, float foot = 1.25f, float head = 0.8f, float rough = 0.3f, float lean = 0)
    {
        // No `inner` point: where the foot spreads out, it would turn parts of the surface inwards, and one would see holes.
        c.Surface(11, 18, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(v * MathF.Tau);
            float round = 1, y = u;
            if (u > 0.82f)                                           // the top is a dome
            {
                float up = (u - 0.82f) / 0.18f;
                round = MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(up, 2)));
                y = 0.82f + 0.18f * MathF.Sin(up * MathF.PI / 2);
            }
            float wide = r * float.Lerp(foot, head, MathF.Min(1, u * 1.2f)) * round
                * (1 + rough * (Noise(2 * cos + seed * 5 + 9, 2 * sin + 9 + y * 2.6f) - 0.5f) * 2 + 0.06f * MathF.Sin(y * 26 + seed));
            return V(x + wide * cos + lean * y * y, y * tall - 0.4f, z + wide * sin);
        }, (u, _) => colour(u));
    }

    /// <summary>The colours of a rock in layers, with a cap of grass or snow if one is given.</summary>
    public static Func<float, Rgb> Layers(Rgb one, Rgb other, Rgb? cap = null, int count = 5) => t => cap is { } top && t > 0.84f ? top
        : Rgb.Mix(one, other, Smooth(0.25f, 0.75f, 0.5f + 0.5f * MathF.Sin(t * count * MathF.Tau)));

    public static void Tree(this Clay c, float x, float y, float z, float size, Rgb leaves, int seed = 0)
    {
        c.Tube(0x9a6a44, 0.1f * size, 0.07f * size, V(x, y - 0.2f * size, z), V(x, y + 0.55f * size, z));
        for (int i = 0; i < 3; i++)
        {
            float a = i * 2.1f + seed, r = size * (0.42f - 0.07f * i);
            c.Ball(x + 0.2f * size * MathF.Cos(a), y + size * (0.72f + 0.24f * i), z + 0.16f * size * MathF.Sin(a), r, r * 0.9f, r,
                n => Rgb.Mix(leaves * 0.84f, Rgb.Mix(leaves, 0xf4ffa8, 0.4f), 0.5f + 0.6f * n.Y), 11);
        }
    }

    /// <summary>
    /// A coast along the horizon, `far` metres away. It reaches from one direction to another, in degrees: 0 is ahead, 90 to the right. `tall`
    /// gives its height for places from 0 to 1 along it.
    /// </summary>
    public static void Ridge(this Clay c, float from, float to, float far, Func<float, float> tall, Rgb colour, Rgb? top = null)
    {
        const int Steps = 36;
        c.Net(3, Steps + 1, (i, j) =>
        {
            float t = j / (float)Steps;
            var (sin, cos) = MathF.SinCos(float.Lerp(from, to, t) * Degree);
            float edge = MathF.Min(1, 8 * MathF.Min(t, 1 - t)), y = i == 0 ? -1 : tall(t) * edge * (i == 1 ? 0.55f : 1);
            return new Clay.Corner(V(sin * (far + 3 * i), y, cos * (far + 3 * i)),
                Vector3.Normalize(V(-sin, 0.5f * i, -cos)),
                i == 2 ? top ?? Rgb.Mix(colour, Rgb.White, 0.2f) : colour);
        });
    }

    /// <summary>Heights for a <see cref="Ridge"/> of rolling hills, between `low` and `high`. They are always the same for a seed.</summary>
    public static Func<float, float> Rolling(float low, float high, int seed, float waves = 6) =>
        t => low + (high - low) * Noise(t * waves + seed * 11.3f, seed);

    public static void Flag(this Clay c, float x, float y, float z, float tall, Rgb colour) =>
        c.Tube(0xf4ead8, 0.05f * tall, 0.03f * tall, V(x, y, z), V(x, y + tall, z))
        .Surface(4, 1, (u, v) => V(x - 0.62f * tall * u, y + tall * (0.98f - 0.42f * v * (1 - 0.55f * u)) + 0.05f * tall * MathF.Sin(u * 6),
        z + 0.08f * tall * MathF.Sin(u * 5)), (_, _) => colour, sheet: true);

    /// <summary>A box with sharp edges and without a bottom: cheaper than <see cref="Clay.Box"/>, for what is small or far away.</summary>
    public static Clay Brick(this Clay c, float x, float y, float z, float width, float height, float depth, Rgb colour)
    {
        foreach (var (n, u, v) in new[] { (-Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY), (Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY),
            (Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY), (-Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY),
            (Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ) })
            c.Net(2, 2, (i, j) => new Clay.Corner(V(x, y, z) + V(width, height, depth) / 2 * (n + u * (j * 2 - 1) + v * (i * 2 - 1)), n, colour));
        return c;
    }

    /// <summary>As <see cref="Clay.Surface"/>, but of patches with sharp edges. `colour` gets a patch's row and column.</summary>
    public static Clay Patchwork(this Clay c, int rows, int columns, Func<float, float, Vector3> point, Func<int, int, Rgb> colour,
        Vector3? inner = null, bool sheet = false)
    {
        for (int i = 0; i < rows; i++)
            for (int j = 0; j < columns; j++)
            {
                int row = i, column = j;
                var patch = colour(i, j);
                c.Surface(1, 1, (u, v) => point((row + u) / rows, (column + v) / columns), (_, _) => patch, inner, sheet);
            }
        return c;
    }

    /// <summary>An open sunshade, whose top is at 0.</summary>
    public static Clay Sunshade(this Clay c, float radius, Rgb one, Rgb other) => c.Patchwork(2, 12, (u, v) =>
    {
        var (sin, cos) = MathF.SinCos(v * MathF.Tau);
        return V(radius * u * cos, -0.4f * radius * u * u, radius * u * sin);
    }, (_, column) => column % 2 == 0 ? one : other, V(0, -3 * radius), sheet: true);

    /// <summary>A small house that looks towards -z.</summary>
    public static void Cottage(this Clay c, float x, float y, float z, float size, Rgb wall, Rgb roof, float turn = 0) => c.At(x, y, z, h =>
    {
        h.Brick(0, 0.45f, 0, 1.3f, 1.1f, 1.1f, wall).Brick(0.26f, 0.3f, -0.56f, 0.3f, 0.6f, 0.04f, 0x8a5430)
            .Brick(-0.28f, 0.55f, -0.56f, 0.34f, 0.34f, 0.04f, Rgb.White).Brick(0.36f, 1.5f, 0.1f, 0.2f, 0.7f, 0.2f, 0xc9705a);
        h.Net(3, 2, (i, j) => new Clay.Corner(V(j * 1.6f - 0.8f, i == 1 ? 1.66f : 0.9f, (i - 1) * 0.74f), V(0, 0.6f, i == 1 ? -0.4f : (i - 1) * 0.8f),
            i == 1 ? Rgb.Mix(roof, Rgb.White, 0.22f) : roof), sheet: true);
        foreach (int s in new[] { -1, 1 })
            h.Net(2, 2, (i, j) => new Clay.Corner(V(s * 0.65f, 1 + 0.6f * i, i == 1 ? 0 : j * 1.1f - 0.55f), V(s, 0), wall));
    }, turnY: turn, scale: size);
}
