using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// The player's boat, the Second Helping, as it is seen by those who stand on it; the bow is at +z. It is wider than the model that is seen from
/// outside (<see cref="Harbour.Boat"/>), as partners and fish need room. Lengths are in metres: the floor is at the height 0.33, and one can stand
/// on the benches along the sides and on the bow at 0.52.
/// </summary>
static class Deck
{
    const int White = 0xffffff, Coral = 0xff6f5e, Blue = 0x38b0e8, Yellow = 0xffd04a, Cream = 0xfff3dc, Plank = 0xd79a5c, Light = 0xe8b67a,
        Navy = 0x2b3f6b, Dark = 0x8a5430;

    const float Beam = 2.45f, Shoulder = -0.5f, Bow = 3.1f, Stern = -5.5f, Aft = Stern + 0.15f, Floor = 0.33f, Bench = 0.52f, Foredeck = 0.86f,
        BenchWidth = 1.02f;

    // Where the things stand, and so where their shadows lie.
    static readonly Vector3 Lamp = V(0, Bench, 2.62f), Rope = V(-0.92f, Bench, 1.5f),
        Bucket = V(-1.7f, Bench, 0.35f), Tackle = V(-0.95f, Floor, 0.1f);

    /// <summary>How far it is from the middle to the side at z, inside a wall of that thickness.</summary>
    static float Width(float z, float wall) =>
        z < Shoulder ? Beam - wall : (Beam - wall) * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow((z - Shoulder) / (Bow - wall - Shoulder), 2)));

    /// <summary>The outline of the hull at height y: s goes from 0 at the stern along the right side, round the bow and back to 1.</summary>
    static Vector3 Outline(float s, float wall, float y)
    {
        float side = s < 0.5f ? 1 : -1, t = 1 - MathF.Abs(s * 2 - 1);                // 0 at the stern, 1 at the bow
        if (t < 0.4f) return V(side * (Beam - wall), y, float.Lerp(Stern + wall, Shoulder, t / 0.4f));
        var (sin, cos) = MathF.SinCos((t - 0.4f) / 0.6f * MathF.PI / 2);
        return V(side * (Beam - wall) * cos, y + 0.16f * sin * sin * Math.Clamp(y, 0, 1), Shoulder + (Bow - wall - Shoulder) * sin);
    }

    /// <summary>A place on a deck that reaches from side to side: v goes from 0 at the left to 1 at the right.</summary>
    static Vector3 Across(float v, float z, float y) => V((v * 2 - 1) * Width(z, 0.2f), y, z);

    /// <summary>The outline of the stern: s goes from 0 at the left to 1 at the right.</summary>
    static Vector3 AcrossStern(float s, float wall, float y) => V((s * 2 - 1) * (Beam - wall), y, Stern + wall);

    public static void Build(Clay c)
    {
        (float Wall, float Y, int Colour)[] ribs = [(0.5f, -0.5f, Coral), (0.12f, -0.05f, Coral), (0.06f, 0.1f, White), (0.03f, 0.22f, White),
            (0.02f, 0.26f, Blue), (0, 0.46f, Blue), (0, 0.5f, White), (-0.02f, 0.6f, Yellow), (-0.03f, 0.72f, Yellow), (0.04f, 0.79f, Yellow),
            (0.14f, 0.79f, Yellow), (0.2f, 0.72f, Cream), (0.21f, Floor, Cream)];
        for (int k = 0; k + 1 < ribs.Length; k++)
        {
            var (from, to) = (ribs[k], ribs[k + 1]);
            Vector3? inner = from.Wall >= 0.04f && from.Y > 0.6f ? null : V(0, 0.3f, -1);
            Strake(44, Outline);
            Strake(1, AcrossStern);

            void Strake(int columns, Func<float, float, float, Vector3> along) =>
                c.Surface(1, columns, (u, v) => along(v, float.Lerp(from.Wall, to.Wall, u), float.Lerp(from.Y, to.Y, u)),
                    (_, _) => from.Colour, inner, sheet: true);
        }
        // seen between the planks
        c.Surface(10, 1, (u, v) => V((v * 2 - 1) * Width(float.Lerp(Aft, Bow - 0.3f, u), 0.1f), Floor - 0.07f, float.Lerp(Aft, Bow - 0.3f, u)),
            (_, _) => Dark, V(0, -9));
        for (int i = 0; i < 10; i++)                                 // floor
            c.Box(-1.28f + i * 0.285f, Floor - 0.05f, (Aft + Foredeck) / 2, 0.27f, 0.1f, Foredeck - Aft, 0.02f, i % 2 == 0 ? Plank : Light);
        c.Box(0, (Floor + Bench) / 2 - 0.02f, Foredeck, 2.9f, Bench - Floor, 0.08f, 0.02f, Cream);
        // the bow, whose planks end along the hull, and what is seen between them
        c.Surface(10, 1, (u, v) => Across(v, float.Lerp(Foredeck, Bow - 0.2f, u), Bench - 0.06f), (_, _) => Dark, V(0, -9));
        float[] rows = [0, 0.02f, 0.09f, 0.17f, 0.24f, 0.26f];       // the first and the last one are the rounded edges
        for (int i = 0; i < 8; i++)
        {
            float begin = Foredeck - 0.01f + i * 0.275f;
            int colour = i % 2 == 0 ? Plank : Light;
            c.Net(rows.Length, 2, (row, side) =>
            {
                int edge = row == 0 ? -1 : row == rows.Length - 1 ? 1 : 0;
                return new Clay.Corner(Across(side, begin + rows[row], Bench - 0.02f * MathF.Abs(edge)), V(0, 1, edge), colour);
            });
        }
        foreach (int s in new[] { -1, 1 })                           // benches
        {
            for (int i = 0; i < 3; i++)
                c.Box(s * (Beam - 0.36f - i * 0.29f), Bench - 0.05f, (Aft + Foredeck) / 2, 0.275f, 0.1f, Foredeck - Aft, 0.02f,
                    i % 2 == 0 ? Light : Plank);
            c.Box(s * (Beam - BenchWidth - 0.02f), (Floor + Bench) / 2 - 0.03f, (Aft + Foredeck) / 2, 0.06f, Bench - Floor, Foredeck - Aft, 0.02f,
                Cream);
        }
        Things(c);
    }

    static void Things(Clay c)
    {
        // a lamp on the bow, a rope, a bucket and somebody's tackle
        c.Tube(Dark, 0.05f, 0.045f, Lamp, V(0, 1.12f, 2.66f))
            .At(0, 1.12f, 2.66f,
                l => l.Turned(Navy, (0.13f, 0), (0.15f, 0.04f), (0.1f, 0.06f))
                    .Turned(0xfff0a8, (0.1f, 0.06f), (0.115f, 0.14f), (0.1f, 0.24f))
                    .Turned(Coral, (0.16f, 0.24f), (0, 0.36f))
                    .Ball(0, 0.38f, 0, 0.035f, 0.035f, 0.035f, Yellow, 8));
        for (int i = 0; i < 4; i++)
        {
            float radius = 0.27f - 0.02f * i;
            c.At(Rope.X, Rope.Y + 0.03f + i * 0.055f, Rope.Z,
                r => r.Tube(0xf0dcae, 0.045f, 0.045f, Circle(0, 0, 0, radius, 16, radius)), turnY: i * 40);
        }
        c.At(Bucket.X, Bucket.Y, Bucket.Z,
            b => b.Turned(Blue, (0.17f, 0), (0.22f, 0.34f))
                .Turned(White, (0.235f, 0.31f), (0.235f, 0.37f), (0.2f, 0.37f))
                .Turned(0x1f7fc4, (0.2f, 0.36f), (0, 0.3f)));
        c.At(Tackle.X, Tackle.Y, Tackle.Z, t => t.Box(0, 0.13f, 0, 0.62f, 0.26f, 0.36f, 0.05f, 0x57c98a)
            .Box(0, 0.27f, 0, 0.66f, 0.06f, 0.4f, 0.03f, White)
            .Box(0, 0.33f, 0.02f, 0.56f, 0.08f, 0.3f, 0.03f, 0x7fe0a8)
            .Tube(White, 0.022f, 0.022f, V(-0.16f, 0.36f), V(-0.12f, 0.46f), V(0.12f, 0.46f), V(0.16f, 0.36f)), turnY: 20);
        foreach (int s in new[] { -1, 1 })
            c.At(s * 1.75f, 0.86f, 1.86f, k => k.Tube(Navy, 0.035f, 0.035f, V(-0.13f, 0.06f), V(0.13f, 0.06f))
                .Tube(Navy, 0.035f, 0.035f, V(-0.05f, -0.02f), V(-0.05f, 0.06f)).Tube(Navy, 0.035f, 0.035f, V(0.05f, -0.02f), V(0.05f, 0.06f)),
                turnY: s * 60);
    }

    /// <summary>The shadows of the things that stand on the deck.</summary>
    public static void Shadows(Clay c)
    {
        foreach (var (at, wide, deep) in new[] { (Lamp, 0.16f, 0.16f), (Rope, 0.42f, 0.42f), (Bucket, 0.34f, 0.34f), (Tackle, 0.56f, 0.42f) })
            c.Shadow(at.X, at.Y, at.Z, wide, deep);
    }

    /// <summary>The light around the lamp on the bow.</summary>
    public static void Shine(Clay c) => Scenery.Shine(c, Lamp + V(0, 0.77f), 0.9f, 0xffa848, 0.9f);
}
