/*
 * Models a lighthouse's lamp room at night: Build lays floor, rug and backdrop with the helpers of
 * Rooms, then its private methods add sky, windows, lamp, hammock and knitting to the same
 * Scenery. Rooms.Build runs it when the partner's room is first needed and keeps the finished
 * result for later visits. The room has its own curved wall in place of Rooms.Walls, and what
 * touches that wall takes its position from Round, with Around where the whole length is meant.
 * The viewer looks from -z, so a smaller z is nearer.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>The top of the lighthouse at bedtime. Tamsin sleeps under the lamp; it has never woken her.</summary>
static class LampRoom
{
    const int White = 0xf6f4ff, Red = 0xf0646a, Brass = 0xf0b84a, Night = 0x2c3a86, Wool = 0x74ccfa, Pink = 0xff9cc0;

    public static void Build(Scenery s)
    {
        Rooms.Boards(s, 0x7a8cc8, 0x6c7ebc, 0x8698d2);
        Rooms.Rug(s, 1.15f, 0xffe08a, 0x4a5cae, 0xf6f4ff, 0x9a8ae0);
        Rooms.Outside(s, 0x1e2a72, 0xe08ac0, 0x2c4a9c, 0x9a7ac8);
        Sky(s);
        Windows(s);
        Lamp(s);
        Rooms.Stand(s, White, 0x5c9cf0);
        Bed(s);
        Knitting(s);
    }

    static void Sky(Scenery s)
    {
        // The backdrop stands at z = 3.7 (Rooms.Back + 1.6), so stars at 3.6 lie just in front of
        // it; further back they would vanish behind it.
        for (int i = 0; i < 130; i++)
        {
            float x = 14 * Hash(i, 1) - 7, y = 2.2f + 2.4f * Hash(i, 2), r = 0.009f + 0.014f * Hash(i, 3);
            s.Lights.Ball(x, y, 3.6f, r, r, 0.005f, 0xfff8dc, 6);
        }
        // The crescent is a pale disc partly covered by a smaller, night-coloured one, which sits
        // 0.08 to the right, 0.05 higher and 0.02 nearer to the viewer.
        s.Lights.Ball(1.05f, 3.15f, 3.6f, 0.2f, 0.2f, 0.01f, 0xfff4c0, 18).Ball(1.13f, 3.2f, 3.58f, 0.17f, 0.17f, 0.01f, 0x3a3f8c, 18);
        s.Shine(1.0f, 3.15f, 3.56f, 0.6f, 0xffe8b0, 0.6f);
        Rooms.Cloud(s, -1.2f, 2.35f, 0.9f, 0xc890d0);
        Rooms.Cloud(s, 1.5f, 2.2f, 0.7f, 0xd898c8);
    }

    /// <summary>A low wall in stripes, and above it glass all round.</summary>
    static void Windows(Scenery s)
    {
        s.Ground.Patchwork(3, 102, (u, v) => Round(Around(v), 0.92f * u), (row, _) => row == 1 ? Red : White, V(0, 0.5f, 0), sheet: true);
        var c = s.Things;
        c.Tube((Rgb)White, 0.06f, 0.06f, [.. Enumerable.Range(0, 97).Select(i => Round(Around(i / 96f), 0.95f))])
            .Tube((Rgb)Red, 0.08f, 0.08f, [.. Enumerable.Range(0, 97).Select(i => Round(Around(i / 96f), 3.05f))]);
        // Posts run from v = -1.18 to 2.18, just within Around's range. Bed ties its hammock to
        // posts 4 and 6 (v = 0.5 and 0.74), so a new spacing here must be carried over there.
        for (int i = -10; i < 19; i++)
        {
            float v = 0.02f + i * 0.12f;
            c.Tube((Rgb)White, 0.03f, 0.03f, Round(v, 0.95f), Round(v, 3.05f));
            // The last post has no neighbour to reach. The point halfway lets the bar bend with
            // the wall.
            if (i < 18) c.Tube((Rgb)White, 0.018f, 0.018f, Round(v, 2.1f), Round(v + 0.06f, 2.1f), Round(v + 0.12f, 2.1f));
        }
        // small knitted jumpers on a line
        for (int i = 0; i < 7; i++)
        {
            // The sine makes the row sag from 2.86 at its ends to 2.70 at i = 3. The line below
            // hangs at 2.79 there, which meets the top of a jumper 0.17 tall.
            var p = Round(0.26f + 0.08f * i, 2.86f - 0.16f * MathF.Sin(i * MathF.PI / 6)) + V(0, 0, -0.12f);
            Rgb colour = new[] { Wool, Pink, 0xffe08a, 0x8fe0a8 }[i % 4];
            c.At(p.X, p.Y, p.Z,
                j => j.Box(0, 0, 0, 0.15f, 0.17f, 0.04f, 0.02f, colour)
                    .Tube(colour, 0.028f, 0.024f, V(-0.07f, 0.05f), V(-0.13f, -0.04f))
                    .Tube(colour, 0.028f, 0.024f, V(0.07f, 0.05f), V(0.13f, -0.04f))
                    .Box(0, -0.03f, -0.01f, 0.152f, 0.03f, 0.04f, 0.01f, White));
        }
        c.Tube((Rgb)White, 0.006f, 0.006f,
            [.. Enumerable.Range(0, 13).Select(i => Round(0.22f + 0.56f * i / 12f, 2.95f - 0.16f * MathF.Sin(i * MathF.PI / 12)) + V(0, 0, -0.1f))]);
    }

    /// <summary>
    /// A place on the room's wall at height y. For v from 0.08 at the left to 0.92 at the right it lies on the half circle behind the partner;
    /// beyond that the wall runs straight on towards the viewer.
    /// </summary>
    static Vector3 Round(float v, float y)
    {
        // At v = 0.5 turn is half of pi, the middle of the back at z = 2.1. past is above 0 only
        // where turn leaves the range from 0 to pi. There the clamp holds x at 2.15 or -2.15 while
        // z falls: v = 2.2 gives past = 4.84 and z = -9, where the floor ends too.
        float turn = MathF.PI * (1.1f - 1.2f * v), past = MathF.Max(turn - MathF.PI, -turn);
        var (sin, cos) = MathF.SinCos(Math.Clamp(turn, 0, MathF.PI));
        return V(2.15f * cos, y, 0.2f + 1.9f * (past > 0 ? -past : sin));
    }

    /// <summary>The v for a part of the whole wall, from 0 at its left end to 1 at its right end.</summary>
    static float Around(float share) => float.Lerp(-1.2f, 2.2f, share);

    static void Lamp(Scenery s)
    {
        const float x = -0.62f, z = 1.25f;
        s.Things.At(x, 0, z, l =>
        {
            l.Turned(Night, (0.46f, 0), (0.44f, 0.1f), (0.3f, 0.16f), (0.26f, 1.05f), (0.42f, 1.12f), (0.44f, 1.2f), (0, 1.2f))
                .Turned(Brass, (0.31f, 0.5f), (0.32f, 0.56f), (0.29f, 0.6f));
            l.Turned(Brass, (0, 2.32f), (0.42f, 2.32f), (0.44f, 2.4f), (0.3f, 2.55f), (0.08f, 2.68f), (0, 2.68f))
                .Tube(Brass, 0.02f, 0.02f, V(0, 2.65f), V(0, 3.2f));
        });
        s.Shadow(x, z, 0.7f, 0.5f);
        s.Lights.At(x, 1.75f, z, l => l.Ball(0, 0, 0, 0.17f, 0.24f, 0.17f, 0xfffbe0, 16));
        // the rings of glass around the lamp, which turn
        s.Moving("Lens", V(x, 1.75f, z), l =>
        {
            for (int k = 0; k < 6; k++)
            {
                float turn = k * MathF.Tau / 6;
                var (sin, cos) = MathF.SinCos(turn);
                l.Tube(Brass, 0.02f, 0.02f, V(0.4f * cos, -0.55f, 0.4f * sin), V(0.44f * cos, 0, 0.44f * sin), V(0.4f * cos, 0.57f, 0.4f * sin));
                // Each set of rings faces out midway between two bars, hence the 30 degrees. At
                // distance 0.4 a face is about 0.23 wide to either side, so the widest ring, 0.19,
                // still fits.
                foreach (float r in new[] { 0.08f, 0.14f, 0.19f })
                    l.At(0, 0, 0,
                        g => g.Tube(Rgb.Mix(0xffd060, 0x8fd0f0, r * 4), 0.014f, 0.014f,
                            [.. Circle(0, 0, 0.4f, r, 18).Select(p => V(p.X, p.Y * 1.8f, p.Z))]), turnY: 30 + k * 60);
            }
        }, (thing, time) => thing.LocalAngles = V(0, time * 14 % 360));
        s.Shine(x, 1.75f, z - 0.3f, 1.3f, 0xffd880, 0.6f);
        s.Shine(x, 1.75f, z - 0.45f, 0.5f, 0xffe8a0, 0.4f);
    }

    static void Bed(Scenery s)
    {
        // a hammock between two posts of the window, with a pillow, and a blanket over its edge
        var c = s.Things;
        // u runs along the hammock, v across it. At u = 0.5 the middle hangs at 1.36 and the edges
        // at 1.56; at the ends all meet at 1.86. Max keeps the ends from shrinking to a point, and
        // keeps the root from a negative number, as the sine of pi comes out slightly below 0 in
        // floats.
        Vector3 At(float u, float v) => V(0.35f + 1.15f * u,
            1.86f - 0.5f * MathF.Sin(u * MathF.PI) + 0.2f * MathF.Pow(MathF.Abs(v * 2 - 1), 2) * MathF.Sin(u * MathF.PI),
            1.55f + (v - 0.5f) * 0.6f * MathF.Sqrt(MathF.Max(0.02f, MathF.Sin(u * MathF.PI))));
        c.Patchwork(18, 6, At, (row, _) => row % 4 < 2 ? Wool : White, V(0.9f, 9, 1.55f), sheet: true);
        c.Tube((Rgb)Brass, 0.014f, 0.014f, Round(0.5f, 2.06f), At(0, 0.5f)).Tube((Rgb)Brass, 0.014f, 0.014f, Round(0.74f, 2.06f), At(1, 0.5f));
        // The blanket starts from the hammock's near edge (v = 0) and drops 0.2 from there, so it
        // follows any change to At.
        c.At(1.13f, 1.62f, 1.55f, p => p.Cushion(0xffe08a, 0.16f, a => Clay.Oval(a, 0.2f, 0.11f, 4), 0.7f, 40), turnZ: 36)
            .Surface(4, 6, (u, v) => At(0.2f + 0.36f * v, 0) + V(0, 0.01f - 0.2f * u, -0.02f), (_, _) => Pink, sheet: true);
    }

    static void Knitting(Scenery s)
    {
        var c = s.Things;
        c.At(-1.32f, 0, 0.6f, b =>
        {
            b.Lathe(t => (int)(t * 8) % 2 == 0 ? 0xd8a468 : 0xc08a50, 8, (0.22f, 0), (0.3f, 0.18f), (0.27f, 0.33f));
            foreach (var (x, z, colour) in new[] { (-0.1f, -0.07f, Pink), (0.1f, -0.06f, Wool), (0, 0.1f, 0xffe08a) })
                b.Ball(x, 0.36f, z, 0.13f, 0.13f, 0.13f, colour, 16);
            b.Tube(White, 0.011f, 0.008f, V(-0.05f, 0.35f), V(-0.24f, 0.68f)).Tube(White, 0.011f, 0.008f, V(0.02f, 0.35f), V(0.2f, 0.7f))
                .Ball(-0.24f, 0.69f, 0, 0.025f, 0.025f, 0.025f, Red, 8).Ball(0.2f, 0.71f, 0, 0.025f, 0.025f, 0.025f, Red, 8);
        });
        // Shadows are placed apart from their things, so this one must be moved along with the
        // basket.
        s.Shadow(-1.32f, 0.6f, 0.42f, 0.32f);
        // a buoy in a jumper
        c.At(1.2f, 0, 0.85f, b => b.Turned(Red, (0.12f, 0), (0.26f, 0.1f), (0.28f, 0.2f)).Turned(0x5c9cf0, (0.29f, 0.18f), (0.31f, 0.27f))
            .Turned(0xffe08a, (0.31f, 0.27f), (0.3f, 0.35f))
            .Turned(0x5c9cf0, (0.3f, 0.35f), (0.26f, 0.44f))
            .Turned(0xffe08a, (0.26f, 0.44f), (0.21f, 0.52f))
            .Turned(0x5c9cf0, (0.21f, 0.52f), (0.15f, 0.6f)).Turned(White, (0.17f, 0.57f), (0.17f, 0.63f), (0.11f, 0.64f))
            .Turned(Red, (0.11f, 0.62f), (0.06f, 0.84f), (0, 0.85f)).Ball(0, 0.9f, 0, 0.06f, 0.06f, 0.06f, 0xffe08a, 10)
            .Tube(0xffe08a, 0.06f, 0.05f, V(-0.26f, 0.42f), V(-0.4f, 0.24f)).Tube(0xffe08a, 0.06f, 0.05f, V(0.26f, 0.42f), V(0.4f, 0.26f)), turnZ: 4);
        s.Shadow(1.2f, 0.85f, 0.42f, 0.32f);
    }
}
