/*
 * Fills a Scenery with knitted things in shallow water: balls of wool, a waving mitten, tufted
 * islets with sheep and a washing line. Build sets the colours, then calls a method for each kind
 * of thing. Their places depend on each other: the mitten and the sheep stand on islets that the
 * table of shoals puts below them. The mitten alone is added with Moving, as it must stay an
 * object of its own to swing.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Shallows of woolly green weed. The weed is knitted, mostly by Tamsin.</summary>
static class MittenShoals
{
    const int Red = 0xf0605a, Cream = 0xfff4e0, Wool = 0x7fd08a, Blue = 0x5aa6e0, Wood = 0xe0b070;

    public static void Build(Scenery s)
    {
        s.Haze = 0xe4f8ea;
        s.HazeShare = 0.5f;
        s.Water = 0x2a9aa4;
        s.Shallows = 0x74e0b4;
        s.WaterShare = 0.85f;
        s.Ground.Ridge(-50, 70, 165, Land.Rolling(3, 13, 6, 9), 0x8fd0a0);
        s.Ground.Ridge(70, 175, 150, Land.Rolling(6, 17, 2), 0x7fc89a);
        s.Ground.Ridge(175, 310, 180, Land.Rolling(3, 12, 5, 9), 0x9fd8b0);

        Yarn(s, -9, 63, 7.5f, Blue, 0.5f);
        Yarn(s, 17, 70, 9, 0xffc04a, 2.1f);
        Yarn(s, 24, 52, 4.5f, 0xc78ae8, 3.4f);
        Mitten(s, 4.5f, 55);

        int shoal = 0;
        foreach (var (x, z, r) in new[]
        {
            (4.5f, 55f, 6.5f), (-6f, 44f, 4.2f), (12f, 43f, 3.8f), (1f, 43f, 2.5f), (-1f, 72f, 5f), (28f, 66f, 6f), (-20f, 50f, 6f),
            (17f, 45f, 2.6f), (34f, 8f, 5f), (42f, -14f, 7f), (30f, -32f, 4f),
        })
        {
            Woolly(s.Ground, x, z, r, ++shoal);
            s.Shore(x, z, r * 1.12f, r * 0.75f);
        }
        // The heights are set by hand to the wool under the feet, as Sheep ends its legs at 0. A
        // sheep must be moved along with its islet.
        foreach (var (x, y, z, turn) in new[]
        {
            (-6.8f, 1.6f, 43.4f, 200f), (-4.6f, 1.5f, 44, 150f), (12.6f, 1.45f, 42.6f, 230f), (1.2f, 1f, 42.8f, 160f), (35f, 1.9f, 8f, 90f),
            (43f, 2.6f, -14f, 60f),
        })
            s.Things.At(x, y, z, Sheep, turnY: turn, scale: 1.15f);
        Line(s);
    }

    /// <summary>A woolly islet of tufts, each a little lighter on top.</summary>
    static void Woolly(Clay c, float x, float z, float r, int seed)
    {
        int tufts = 5 + (int)r * 2;
        for (int i = 0; i < tufts; i++)
        {
            // Steps of 2.4 radians, close to the golden angle, with the root of the index as
            // distance spread the tufts evenly. With r = 6.5 they go from 0.7 to 5.2 metres out,
            // and the height falls with the distance.
            float a = i * 2.4f, far = r * 0.82f * MathF.Sqrt((i + 0.3f) / tufts), size = r * (0.34f + 0.1f * Hash(i, seed));
            c.Ball(x + far * MathF.Cos(a), 0.1f, z + far * MathF.Sin(a) * 0.7f, size, size * 0.55f + 0.3f * (r - far), size * 0.8f,
                n => Rgb.Mix(0x3f9f68, Rgb.Mix(Wool, 0xd8f8a0, 0.5f + 0.5f * MathF.Sin(n.X * 16) * MathF.Sin(n.Y * 14)), 0.4f + 0.6f * n.Y), 11);
        }
    }

    /// <summary>A ball of wool with two needles in it.</summary>
    static void Yarn(Scenery s, float x, float z, float r, Rgb colour, float turn)
    {
        s.Shore(x, z, r * 0.95f, r * 0.95f, r * 1.4f, colour);
        s.Things.At(x, r * 0.62f, z, y =>
        {
            // The two belts are tilted against the first winding, and each lies on a slightly
            // larger radius, so that it covers the threads below it instead of sharing their
            // surface.
            Wound(y, colour, r, 13, -1, 1);
            y.At(0, 0, 0, w => Wound(w, Rgb.Mix(colour, Rgb.White, 0.16f), r * 1.03f, 13, -0.28f, 0.34f), turnZ: 58, turnX: 20)
                .At(0, 0, 0, w => Wound(w, Rgb.Mix(colour, Rgb.White, 0.3f), r * 1.055f, 13, -0.1f, 0.32f), turnZ: -52, turnX: -24);
            foreach (int side in new[] { -1, 1 })
                y.Tube(Wood, 0.3f, 0.22f, V(-side * r * 0.4f, r * 0.2f, -r * 0.3f), V(side * r * 0.85f, r * 1.65f, 0))
                .Ball(side * r * 0.87f, r * 1.7f, 0, 0.62f, 0.62f, 0.62f, Red, 10);
        }, turnY: turn * 20);
        // the thread's end lies in the water
        s.Things.Tube(colour, 0.2f, 0.2f,
            [.. Enumerable.Range(0, 14).Select(i => V(x + r * 0.7f + i * 0.55f, 0.12f, z - r * 0.75f - 1.2f * MathF.Sin(i * 0.7f) - i * 0.2f))]);
    }

    /// <summary>Threads side by side around the y axis, on a ball of the radius r. They lie between two heights on it, from -1 to 1.</summary>
    static void Wound(Clay c, Rgb colour, float r, int threads, float from, float to)
    {
        for (int i = 0; i < threads; i++)
        {
            // The ball is cut into slices of equal height, one for each thread, and a slice is
            // kept if its middle lies in the range: of 13 threads, -0.28 to 0.34 keeps four, with
            // middles from -0.154 to 0.308. Both edges sink to 0.965 of the radius, which makes
            // the grooves. Max guards the root against a height that rounding puts just above 1.
            float low = i * 2f / threads - 1, high = low + 2f / threads, mid = (low + high) / 2;
            if (mid < from || mid > to) continue;
            (float, float) At(float y, float far) => (far * r * MathF.Sqrt(MathF.Max(0, 1 - y * y)), far * r * y);
            c.Turned(colour * 0.8f, At(low, 0.965f), At(mid - 0.3f / threads, 1))
                .Turned(colour, At(mid - 0.3f / threads, 1), At(mid + 0.4f / threads, 1))
                .Turned(Rgb.Mix(colour, Rgb.White, 0.2f), At(mid + 0.4f / threads, 1), At(high, 0.965f));
        }
    }

    // The mitten's pattern, from the cuff up. It is repeated all around.
    static readonly string[] Pattern =
    [
        "oooooooo",
        "........",
        "o.o.o.o.",
        ".o.o.o.o",
        "........",
        "...oo...",
        "..oooo..",
        ".oooooo.",
        ".oo..oo.",
        "........",
        "oooooooo",
        "........",
        "........",
        "........",
        "........",
    ];

    /// <summary>A large mitten that waves.</summary>
    static void Mitten(Scenery s, float x, float z)
    {
        // The rows of Pattern need 8 characters each, and the columns a multiple of 8 if the
        // pattern is to close: 32 give four repeats. The shift by 4 puts the middle of a motif,
        // characters 3 and 4, on columns 23 and 24, which meet at v = 0.75 and so face -z, towards
        // the boat. The thumb is plain and may have 10.
        static Clay Knit(Clay c, float x, float y, float rx, float ry, float rz, int columns, bool plain = false) =>
            c.Patchwork(Pattern.Length, columns, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(v * MathF.Tau);
            float up = -0.75f + 1.75f * u, wide = MathF.Pow(MathF.Max(0, 1 - up * up), 0.42f);
            return V(x + rx * wide * cos, y + ry * up, rz * wide * sin);
        }, (row, column) => !plain && Pattern[row][(column + 4) % 8] == 'o' ? Cream : (row + column) % 2 == 0 ? Red : 0xe8564f, V(x, y, 0));

        // The angle is set anew from the time, not added to, so the swing of 5 to either side
        // can't drift.
        s.Moving("Mitten", V(x, 1, z), m =>
        {
            Knit(m, 0, 6.4f, 2.7f, 4.5f, 1.6f, 32).At(2.3f, 5.2f, 0, t => Knit(t, 0, 1.1f, 1.05f, 2.1f, 1.1f, 10, plain: true), turnZ: -34);
            for (int i = 0; i < 12; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
                m.Tube(i % 2 == 0 ? Cream : 0xf0dcc0, 0.62f, 0.62f, V(2.1f * cos, 0.2f, 1.3f * sin), V(2.3f * cos, 3, 1.4f * sin));
            }
        }, (thing, time) => thing.LocalAngles = new(0, -6, 5 * MathF.Sin(time * 1.1f)));
    }

    static void Sheep(Clay c)
    {
        c.Ball(0, 0.55f, 0, 0.5f, 0.42f, 0.66f, Rgb.White, 10)
            .Ball(0, 0.72f, 0.62f, 0.2f, 0.24f, 0.26f, 0x4a4458, 9)
            .Ball(0, 0.94f, 0.52f, 0.24f, 0.16f, 0.2f, Rgb.White, 8);
        for (int i = 0; i < 7; i++)
            c.Ball(0.36f * MathF.Cos(i * 2.4f), 0.72f + 0.1f * Hash(i), 0.5f * MathF.Sin(i * 2.4f), 0.24f, 0.22f, 0.24f, Rgb.White, 7);
        foreach (var (x, z) in new[] { (-0.22f, -0.35f), (0.22f, -0.35f), (-0.22f, 0.35f), (0.22f, 0.35f) })
            c.Tube(0x4a4458, 0.07f, 0.07f, V(x, 0.3f, z), V(x, 0, z));
    }

    /// <summary>A washing line.</summary>
    static void Line(Scenery s)
    {
        var c = s.Things;
        Vector3 from = V(-6.6f, 4.4f, 45), to = V(-0.4f, 4.6f, 49);
        foreach (var end in new[] { from, to }) c.Tube(Wood, 0.13f, 0.1f, end with { Y = 0 }, end);
        // The sag is 0 at both posts and deepest in the middle, 1.5 * 0.5 * 0.5 = 0.375. The
        // washing uses the same curve, so it hangs on the rope.
        Vector3 At(float t) => Vector3.Lerp(from, to, t) - V(0, 1.5f * t * (1 - t));
        c.Tube(Cream, 0.05f, 0.05f, [.. Enumerable.Range(0, 9).Select(i => At(i / 8f))]);
        for (int i = 0; i < 5; i++)
        {
            var p = At(0.14f + i * 0.18f);
            Rgb colour = new[] { Red, 0xffc04a, Blue, 0xc78ae8, 0x5fc890 }[i];
            c.Ball(p.X, p.Y - 0.62f, p.Z, 0.34f, 0.46f, 0.16f, colour, 9)
                .Ball(p.X + 0.33f, p.Y - 0.52f, p.Z, 0.13f, 0.2f, 0.12f, colour, 6)
                .Brick(p.X, p.Y - 0.12f, p.Z, 0.5f, 0.24f, 0.26f, Cream);
        }
    }
}
