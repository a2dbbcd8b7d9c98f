/*
 * Builds a night scene into a given Scenery: dark wall and ground first, then a sleeping moon, a
 * stone arch, crystals, hanging stars and pearls. What glows goes into Lights, mostly with a Shine
 * of its own beside it. Build holds the places in small tables and calls a helper for each entry.
 * The irregular shapes come from Hash of an index and a fixed number, and no state is kept.
 */
using static Brinecast.Art.Maths;
using static Brinecast.Art.TankRooms;

namespace Brinecast.Art;

/// <summary>A pool in which the moon rests during the day. It is always night here, and never dark.</summary>
static class MoonPool
{
    const int Pale = 0xdce4ff, Stone = 0x8f9ad8, Deep = 0x3a4a9c, Glow = 0x58dcff, Violet = 0xb070ff, Moon = 0xfff4cc, Dream = 0x7a6098;

    public static void Build(Scenery s)
    {
        Wall(s.Ground, 9, 6, 26, (row, column) => Rgb.Mix(0x20286c, 0x4450a8, row / 7f + 0.25f * Hash(row, column)));
        Ground(s.Ground, 0x7a84d0, 0xc8d0fa, 0.8f);
        Sky(s, 0xa8c8ff, 0x24368c, 0.05f);

        TheMoon(s, 0.9f, 1.2f, 6.6f, 1.9f);
        Arch(s.Ground, -1.2f, 4.2f);
        // The last number seeds the Hash calls of a cluster; two clusters with the same seed would
        // have the same proportions and leanings.
        foreach (var (x, z, tall, colour, seed) in new[] { (2.1f, 2.2f, 1.7f, Glow, 1), (-2.0f, 1.6f, 1.1f, Violet, 2), (2.9f, 4.4f, 2.8f, Violet, 3),
            (-3.4f, 5.4f, 2.6f, Glow, 4), (0.4f, 4.9f, 0.9f, Glow, 5) }) Crystals(s, x, z, tall, colour, seed);
        foreach (var (x, y, z, tilt) in new[] { (-2.3f, 2.7f, 3.6f, 8f), (-1.1f, 3.6f, 5, -6), (2.3f, 3.3f, 3.4f, -10), (-2.9f, 1.7f, 5, 5) })
            Star(s, x, y, z, tilt);
        foreach (var (x, z, r) in new[] { (-0.9f, 1.9f, 0.42f), (1.5f, 3.0f, 0.5f), (-1.9f, 0.4f, 0.25f), (1.2f, 0.3f, 0.22f) })
        {
            // The pearl's centre is at height r and the top of the ball at 0.1 + 0.7 r, so the
            // pearl is partly sunk in it at all four sizes.
            s.Ground.Ball(x, Floor + 0.1f, z, r * 1.5f, r * 0.7f, r * 1.2f, n => Rgb.Mix(Deep, Pale, 0.3f + 0.6f * n.Y), 14);
            s.Lights.Ball(x + 0.1f, Floor + r, z - 0.1f, r * 0.36f, r * 0.36f, r * 0.36f, 0xf4fcff, 10);        // pearls
            s.Shine(x + 0.1f, Floor + r, z - 0.5f, r * 1.7f, Glow, 0.6f);
        }
    }

    /// <summary>
    /// Only the disc and the glow behind it follow r. Eyes, cheeks and mouth have fixed distances
    /// that fit a radius of 1.9, and lie about 0.5 before the centre because the ball is 0.5 deep
    /// there.
    /// </summary>
    static void TheMoon(Scenery s, float x, float y, float z, float r)
    {
        s.Lights.At(x, y, z, m => m.Ball(0, 0, 0, r, r, 0.5f, n =>
        {
            float dark = 0;
            // Craters are measured in n, not in scene units, so they grow with the moon. The edges
            // of Smooth run from large to small: a crater of 0.24 is fully dark up to 0.144 and
            // gone at 0.24.
            foreach (var (cx, cy, size) in new[]
            {
                (-0.35f, 0.3f, 0.24f), (0.3f, 0.1f, 0.16f), (0.05f, -0.42f, 0.28f), (-0.5f, -0.2f, 0.12f), (0.45f, 0.52f, 0.12f),
            })
                dark = MathF.Max(dark, Smooth(size, size * 0.6f, MathF.Sqrt((n.X - cx) * (n.X - cx) + (n.Y - cy) * (n.Y - cy))));
            // Craters give up to 0.6 and the lower side up to 0.2, so the mix never passes 0.8.
            return Rgb.Mix(Moon, 0xf0cf94, 0.6f * dark + 0.2f * (1 - n.Y) / 2);
        }, 40));
        // It sleeps.
        foreach (int side in new[] { -1, 1 })
            s.Lights.Tube(Dream, 0.06f, 0.06f, Smile(x + side * 0.62f, y + 0.1f, z - 0.52f, 0.26f, 0.13f))
                .Ball(x + side * 1.02f, y - 0.26f, z - 0.4f, 0.24f, 0.14f, 0.06f, 0xffb49c, 11);
        s.Lights.Tube(Dream, 0.06f, 0.06f, Smile(x, y - 0.42f, z - 0.55f, 0.2f, 0.12f));
        // The light lies behind the moon, which would be plain white otherwise.
        s.Shine(x, y, z + 0.3f, r * 3, 0x8fa8ff, 1);
        for (int i = 0; i < 4; i++)
            s.Ray(V(x + (i - 1.5f) * 0.6f, y, z - 0.8f), V(x + (i - 1.5f) * 2.6f, Floor, -0.5f), 0.25f, 0.95f, 0x9fc0ff, 0.22f);
    }

    /// <summary>Old stones that lean together.</summary>
    static void Arch(Clay c, float x, float z)
    {
        for (int i = 0; i < 11; i++)
        {
            // The half step keeps the outermost stones 8 degrees above the arch's base line. Stone
            // 5 is at 90 degrees and so gets no tilt but the random one, of up to 4 degrees.
            float a = MathF.PI * (i + 0.5f) / 11, r = 1.5f;
            c.At(x + r * MathF.Cos(a), Floor + 0.9f + 1.7f * r * MathF.Sin(a) * 0.72f, z,
                stone => stone.Box(0, 0, 0, 0.78f, 0.66f, 0.9f, 0.14f, Rgb.Mix(Stone, Pale, 0.2f + 0.5f * Hash(i, 5))),
                turnZ: a / Degree - 90 + 8 * (Hash(i, 6) - 0.5f));
        }
        foreach (int side in new[] { -1, 1 }) c.Box(x + side * 1.5f, Floor + 0.4f, z, 0.95f, 1.2f, 1, 0.16f, Stone);
    }

    static void Crystals(Scenery s, float x, float z, float tall, int colour, int seed)
    {
        for (int i = 0; i < 6; i++)
        {
            // Each property adds another number to the seed, so that height, lean, place and width
            // vary independently. All but the lean, at most 31 degrees either way, scale with
            // tall.
            float height = tall * (0.45f + 0.55f * Hash(i, seed)), lean = (Hash(i, seed + 9) - 0.5f) * 62,
                at = (Hash(i, seed + 4) - 0.5f) * 0.9f * tall * 0.6f,
                wide = 0.13f * tall * (0.7f + 0.5f * Hash(i, seed + 2));
            // Seven columns make six sides: the last repeats the first to close the ring, and as 0
            // and 6 are both even, their colours match too.
            s.Lights.At(x + at, Floor, z + 0.3f * (Hash(i, seed + 1) - 0.5f), c => c.Net(4, 7, (row, j) =>
            {
                var (sin, cos) = MathF.SinCos(j * MathF.Tau / 6);
                // From row to row: a narrower foot 0.1 below the floor, full width at 0.1, full
                // width up to 78 % of the height, then the tip.
                float r = row switch { 0 => 0.75f, 1 or 2 => 1, _ => 0 } * wide,
                    y = row switch { 0 => -0.1f, 1 => 0.1f, 2 => height * 0.78f, _ => height };
                return new Clay.Corner(V(r * cos, y, r * sin), V(cos, 0.3f, sin),
                    Rgb.Mix((Rgb)colour * (0.78f + 0.22f * cos), Rgb.White, 0.1f * row + (j % 2 == 0 ? 0.22f : 0)));
            }), turnZ: lean);
        }
        s.Shine(x, Floor + tall * 0.45f, z - 0.6f, tall * 1.25f, colour, 0.5f);
    }

    static void Star(Scenery s, float x, float y, float z, float tilt)
    {
        // The thread ends 0.3 above the star's centre, within its outer radius of 0.36, so that
        // the two touch.
        s.Things.Tube(Pale, 0.02f, 0.02f, V(x, 6, z), V(x, y + 0.3f, z));
        s.Lights.At(x, y, z, c => c.Cushion(0xffe890, 0.12f, Clay.Star(0.36f, 0.18f), 0.5f, 40), turnZ: tilt);
        s.Shine(x, y, z - 0.4f, 1.1f, 0xffe080, 0.6f);
    }
}
