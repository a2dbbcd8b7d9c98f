/*
 * Fills a Scenery with a warm lagoon: Build sets the colours of haze and water, adds coasts, sand
 * islands, palms, a swinging hammock and a sunshade, and calls Hut and Turtle for the two larger
 * pieces. Positions are plain numbers that have to agree with one another: palms stand inside the
 * ellipses of the islands, the hammock hangs between two palms, and the turtle's eye and mouth lie
 * on the front of its head. Whoever moves one must move what rests on it.
 */
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Palms, a hammock and an island that is in no hurry: it is a turtle, and it sleeps.</summary>
static class HammockLagoon
{
    const int Straw = 0xf0cc80, Coral = 0xff7f6a, White = 0xffffff, Wood = 0xb07e54;

    public static void Build(Scenery s)
    {
        s.Haze = 0xfff4dc;
        s.HazeShare = 0.4f;
        s.Water = 0x12a4cc;
        s.Shallows = 0x66f0d8;
        s.WaterShare = 0.9f;
        // The three spans go once round the horizon, from -60 to 300 degrees. Ridge lets its
        // height fall to 0 towards both ends of a span, so the coast dips at 30, 175 and 300
        // degrees, where the distance changes.
        s.Ground.Ridge(-60, 30, 170, Land.Rolling(2, 9, 2, 9), 0x8fd8a8);
        s.Ground.Ridge(50, 175, 150, Land.Rolling(4, 13, 6, 7), 0x7fd0a0);
        s.Ground.Ridge(175, 300, 180, Land.Rolling(2, 9, 3, 9), 0x8fd8a8);

        foreach (var (x, z, rx, rz) in new[]
        {
            (-3.5f, 47f, 7.5f, 4.4f), (20f, 54f, 5f, 3.4f), (-19f, 58f, 8f, 5f), (38f, 4f, 8f, 6f), (40f, -22f, 9f, 6f),
        })
        {
            s.Ground.Hill(x, z, rx, 1.5f, rz, (h, _) => Rgb.Mix(0xffe9b8, 0xfff8dc, h), (int)x, 0.1f, 0.6f, 8);
            s.Shore(x, z, rx, rz);
        }
        foreach (var (x, z, size, turn) in new[]
        {
            (-8.2f, 47f, 2.9f, 20f), (0.6f, 47.6f, 3.1f, 196f), (1.8f, 49f, 2.5f, 60f), (-6f, 49.4f, 2.4f, 120f), (21.6f, 54f, 3f, 30f),
            (-18f, 58f, 3.4f, 0f), (-21f, 58f, 2.8f, 170f), (37f, 4f, 3.6f, 90f), (41f, 2f, 3f, 250f), (39f, -22f, 4f, 60f),
        })
            s.Ground.At(x, 1.1f, z, Harbour.Palm, turnY: turn, scale: size);

        // a hammock with somebody in it
        s.Moving("Hammock", V(-3.8f, 5.3f, 47), h =>
        {
            h.Patchwork(9, 5, (u, v) =>
            {
                // The cloth is 1.9 wide in the middle and still about 0.47 at its ends, because
                // the sine starts at 0.08 of a half turn and stops at 0.92. Squaring `side` lifts
                // both edges, by about 0.5 in the middle.
                float side = (v - 0.5f) * 1.9f * MathF.Sin(MathF.PI * (0.08f + 0.84f * u));
                return V(-3 + 6 * u, -2.3f * MathF.Sin(MathF.PI * u) + side * side * 0.55f, side);
            }, (_, column) => column % 2 == 0 ? Coral : White, sheet: true);
            h.Ball(-0.7f, -1.8f, 0, 1.1f, 0.42f, 0.42f, 0x5aa8e8, 12).Tube(0x2b3f6b, 0.2f, 0.17f, V(0.3f, -1.8f, 0.1f), V(1.5f, -1.45f, 0.2f))
                .Tube(0x2b3f6b, 0.2f, 0.17f, V(0.3f, -1.8f, -0.2f), V(1.5f, -1.3f, -0.3f));
            h.At(-2, -1.3f, -0.1f, f => f.Turned(Straw, (0, -0.05f), (0.95f, -0.05f), (0.95f, 0.05f), (0.45f, 0.12f))
                .Turned(Coral, (0.48f, 0.1f), (0.46f, 0.24f))
                .Turned(Straw, (0.45f, 0.22f), (0.3f, 0.48f), (0, 0.52f)), turnZ: 52);
        }, (thing, time) => thing.LocalAngles = new(9 * MathF.Sin(time * 0.8f), 0, 0));

        Hut(s, 18, 48);
        s.Things.At(-1.2f, 1.2f, 44.6f, p =>
        {
            p.Tube(White, 0.07f, 0.07f, V(0, 0), V(0.5f, 3.2f));
            // The pole leans 0.5 over a height of 3.2, which is about 9 degrees, so the shade is
            // tipped by as much to sit square on it.
            p.At(0.5f, 3.3f, 0, u => u.Sunshade(1.9f, 0xffd04a, White), turnZ: -9);
        });
        Turtle(s, 4.4f, 70);
    }

    static void Hut(Scenery s, float x, float z)
    {
        s.Shore(x, z, 2.6f, 1.8f, 5, Wood);
        s.Things.At(x, 0, z, h =>
        {
            foreach (var (px, pz) in new[] { (-1.7f, -1.2f), (1.7f, -1.2f), (-1.7f, 1.2f), (1.7f, 1.2f) })
                h.Tube(Wood, 0.14f, 0.14f, V(px, -1, pz), V(px, 1.9f, pz));
            // Brick takes the middle of a box: the deck ends at 2.02 and the walls begin at 1.95,
            // so no gap shows. Door and window stand 0.07 out from the front wall at z = -0.9.
            h.Brick(0, 1.9f, 0, 4.6f, 0.24f, 3.6f, 0xd09c64)
                .Brick(0, 3, 0.2f, 3, 2.1f, 2.2f, 0xf4dca8)
                .Brick(0.5f, 2.8f, -0.93f, 0.8f, 1.5f, 0.08f, Wood)
                .Brick(-0.8f, 3.1f, -0.93f, 0.7f, 0.7f, 0.08f, 0x7fd8f0);
            for (int i = 0; i < 3; i++)
                h.Turned(i % 2 == 0 ? Straw : 0xe0b868,
                    (0, 3.7f + i * 0.62f), (2.9f - i * 0.85f, 3.7f + i * 0.62f), (1.7f - i * 0.75f, 4.75f + i * 0.6f));
            h.Tube(Wood, 0.07f, 0.07f, V(-2.2f, 1.9f, -1.7f), V(-2.7f, 0, -2.2f)).Tube(Wood, 0.07f, 0.07f, V(-1.6f, 1.9f, -1.7f), V(-2.1f, 0, -2.2f));
        }, turnY: -14, scale: 1.15f);
    }

    static void Turtle(Scenery s, float x, float z)
    {
        s.Shore(x, z, 10.5f, 7, 9, 0x4fb070);
        // the turtle's shell: a meadow in plates
        s.Ground.Patchwork(6, 18, (u, v) =>
        {
            // Turns some rings of corners by 1/36 of a circle, half of one of the 18 plates. At u
            // = 2/6 the product is 1.997, cut to 1, so that ring turns; at 3/6 it is cut to 2 and
            // does not. The shift depends on u alone, so plates that share an edge still meet.
            var (sin, cos) = MathF.SinCos((v + (int)(u * 5.99f) % 2 / 36f) * MathF.Tau);
            float r = MathF.Sin(u * MathF.PI / 2), bulge = 1 + 0.04f * MathF.Abs(MathF.Sin(u * 6 * MathF.PI));
            return V(x + 9.4f * r * cos * bulge, 7.4f * MathF.Cos(u * MathF.PI / 2) * bulge - 0.2f, z + 7 * r * sin * bulge);
        }, (row, column) => row == 5 ? Land.Sand : (column + row) % 3 == 0 ? 0x86d470 : (column + row) % 3 == 1 ? 0x6cc468 : 0xa4e080, V(x, -1, z));
        s.Things.Ball(x + 11, 2.9f, z - 3.5f, 3.2f, 2.8f, 2.7f, 0x9ad87a, 20)
            .Tube(0x9ad87a, 1.9f, 1.7f, V(x + 7, 0.6f, z - 2), V(x + 10, 1.8f, z - 3))
            .Ball(x - 5, 0.2f, z - 6, 2.6f, 1, 2, 0x9ad87a, 12).Ball(x + 5.4f, 0.2f, z - 6, 2.8f, 1, 2, 0x9ad87a, 12);
        s.Things.Tube(0x2f5f4a, 0.19f, 0.19f, [.. Enumerable.Range(0, 7).Select(i => i / 6f)
            .Select(t => V(x + 10.6f + 1.7f * t, 3.7f - 0.5f * MathF.Sin(t * MathF.PI), z - 6.2f + 0.3f * t * t))])
            .Tube(0x2f5f4a, 0.14f, 0.14f, V(x + 11.4f, 1.7f, z - 6), V(x + 12.4f, 1.5f, z - 5.7f), V(x + 13.2f, 2, z - 5.2f))
            .Ball(x + 10.4f, 2.4f, z - 6, 0.5f, 0.34f, 0.2f, 0xffb0a0, 8);
        // The feet lie a little inside the shell: at (3.8, -1) its curve is about 6.5 high and the
        // tree starts at 6.1, so no trunk hangs in the air.
        foreach (var (dx, y, dz, size) in new[] { (-2.4f, 6.5f, -1f, 2.6f), (1f, 7f, 0f, 3.2f), (3.8f, 6.1f, -1f, 2.2f) })
            s.Ground.Tree(x + dx, y, z + dz, size, 0x4fb46a, (int)dx);
        s.Smoke(x + 13.6f, 3.6f, z - 5, 5, 1.2f, 0xffffff, 3, 0.7f);
    }
}
