/*
 * Builds a still trench with a tea table on a small mound, a great tail behind it and two lamps at
 * its sides. Build places the rocks and then calls one helper for each group; the tail alone gets
 * a function of the time. Table works around its own origin and is set down by Tea, while smoke
 * and lights are placed in the scene's coordinates, so they don't follow when the table is moved
 * within Tea.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>A deep and quiet water, in which a table is laid for two. Behind it the tail of somebody very large waves.</summary>
static class ThursdayTrench
{
    const int Slate = 0x4c5a94, Pale = 0x8fa0dc, Cream = 0xfff4e0, Red = 0xf0605a, Wood = 0x9a6a4c, Whale = 0x5068b8;

    public static void Build(Scenery s)
    {
        s.Haze = 0xc8d0f8;
        s.HazeShare = 0.65f;
        s.Water = 0x1c3f94;
        s.Shallows = 0x2f7cc4;
        s.WaterShare = 0.85f;
        s.Ground.Ridge(-60, 50, 175, Land.Rolling(4, 15, 7), 0x8090d0, 0xb0bcf0);
        s.Ground.Ridge(50, 175, 145, Land.Rolling(10, 32, 3, 11), 0x7080c8, 0xa8b4ec);
        s.Ground.Ridge(175, 300, 170, Land.Rolling(8, 28, 4, 11), 0x7080c8, 0xa8b4ec);

        // the rocks draw aside like curtains
        var layers = Land.Layers(Slate, 0x6a7abc, null, 4);
        foreach (var (x, z, r, tall, lean, seed) in new[]
        {
            (-16f, 48f, 5.5f, 25f, 5f, 1), (-12f, 62f, 5f, 20f, 4f, 2), (-8.5f, 74f, 4f, 13f, 2.5f, 3), (21f, 54f, 5.5f, 26f, -5f, 4),
            (20f, 70f, 5f, 19f, -3f, 5), (42f, 24f, 6f, 24f, -6f, 6), (48f, -14f, 7f, 30f, 7f, 7), (40f, -34f, 6f, 20f, -4f, 8),
            (-44f, 16f, 7f, 26f, 5f, 9),
        })
        {
            // Squaring t keeps the pale colour near the top: halfway up its share is only a
            // quarter, at t = 1 it covers the layers fully.
            s.Ground.Rock(x, z, r, tall, t => Rgb.Mix(layers(t), Pale, t * t), seed, foot: 1.3f, head: 0.3f, rough: 0.2f, lean: lean);
            s.Shore(x, z, r * 1.25f, r * 1.25f, tall, Slate);
        }
        Tail(s, 10.5f, 78);
        Tea(s, 1.8f, 47);
        foreach (var (x, z, turn) in new[] { (11.5f, 46f, -10f), (-6.5f, 44f, 9f) }) Lamp(s, x, z, turn);
    }

    /// <summary>The tail of Old Thursday, which waves.</summary>
    static void Tail(Scenery s, float x, float z)
    {
        s.Shore(x, z, 5, 4, 12, Whale);
        // The points below are relative to this origin at height -1, which is also the pivot, so
        // the foot hardly moves while the flukes swing. The two sines differ in speed, and the
        // same movement returns only after about 42 seconds.
        s.Moving("Tail", V(x, -1, z), t =>
        {
            // The trunk thins from 3.6 to 1.3. Each fluke then spans a lower and an upper edge:
            // the halves meet at x = 0 on the upper edge, and at u = 1 the edges nearly close, at
            // heights 16.2 and 15.75.
            t.Tube(u => Rgb.Mix(Whale, 0x7a90dc, u), u => 3.6f - 2.3f * u, V(0, -1, 3), V(0, 5, 1), V(0, 10, 0), V(0, 12.6f, -0.4f));
            foreach (int side in new[] { -1, 1 })
                t.Surface(10, 4, (u, v) => Vector3.Lerp(V(side * (0.6f + 9.4f * u), 9.6f + 6.6f * MathF.Pow(u, 1.7f)),
                    V(side * 10 * u, 14.2f + 2.6f * MathF.Sin(u * 2.3f) * (1 - 0.2f * u)), v)
                    + V(0, 0, -0.9f - 1.1f * u * u - 0.8f * MathF.Sin(v * MathF.PI) * (1 - u)), (_, v) =>
                        Rgb.Mix(0xa8b8f4, Whale, v * 1.4f), sheet: true);
        }, (thing, time) => thing.LocalAngles = new(4 * MathF.Sin(time * 0.6f), 0, 5 * MathF.Sin(time * 0.45f)));
    }

    static void Tea(Scenery s, float x, float z)
    {
        s.Ground.Hill(x, z, 5, 1.5f, 3.4f, (h, _) => Rgb.Mix(Slate, Pale, 0.25f + h), 4, 0.12f, 0.4f, 9);
        s.Shore(x, z, 5, 3.4f, 4, Slate);
        s.Things.At(x, 1.35f, z, Table);
        // This is the tip of the teapot's spout: the table stands at 1.35 and the spout ends 2.15
        // above that, which makes 3.5.
        s.Smoke(x + 0.9f, 3.5f, z, 2.4f, 0.6f, 0xffffff, 4, 0.7f);
        s.Lights.Ball(x, 5.1f, z - 0.2f, 0.24f, 0.3f, 0.24f, 0xfff0a8, 8);
        s.Shine(x, 4.4f, z - 1, 5.5f, 0xffc060, 0.9f);
    }

    /// <summary>A table that is laid for two, with the chairs 2.5 to the left and right.</summary>
    public static void Table(Clay t)
    {
        // Each pair is a radius and a height. The red band is about 0.01 wider than the cloth at
        // the same height, so that it shows outside it.
        t.Turned(Wood, (0.14f, 0), (0.14f, 1.2f)).Turned(Cream, (1.5f, 0.75f), (1.35f, 1.3f), (0, 1.34f)).Turned(Red, (1.52f, 0.72f), (1.48f, 0.86f));
        for (int i = 0; i < 2; i++)
            t.At(i * 1.7f - 0.85f, 1.34f, -0.5f,
                c => c.Turned(Cream, (0.14f, 0), (0.27f, 0.14f), (0.3f, 0.34f))
                    .Turned(Wood, (0.28f, 0.28f), (0, 0.28f))
                    .Turned(Red, (0.31f, 0.28f), (0.31f, 0.36f)));
        // The pot's lowest point, 1.29, is a little below the table top at 1.34, so no gap shows
        // under its round belly.
        t.Ball(0, 1.75f, 0, 0.52f, 0.46f, 0.5f, Red, 13).Ball(0, 2.25f, 0, 0.1f, 0.1f, 0.1f, Cream, 6)
            .Tube(Red, 0.13f, 0.07f, V(0.4f, 1.7f), V(0.72f, 1.85f), V(0.85f, 2.15f))
            .Tube(Red, 0.07f, 0.07f, V(-0.44f, 2), V(-0.85f, 1.95f), V(-0.82f, 1.6f), V(-0.45f, 1.55f));
        foreach (int side in new[] { -1, 1 })
            t.At(side * 2.5f, 0, 0.2f, c =>
            {
                c.Brick(0, 0.75f, 0, 1, 0.14f, 1, Wood)
                    .Brick(side * 0.46f, 1.5f, 0, 0.12f, 1.5f, 1, Wood)
                    .Box(0, 0.9f, 0, 0.9f, 0.2f, 0.9f, 0.09f, side < 0 ? 0xffc04a : 0x5fc8b8);
                // The legs reach from 0.75 down to -0.45, below the table's own foot, because the
                // mound falls away towards the chairs.
                foreach (var (px, pz) in new[] { (-0.4f, -0.4f), (0.4f, -0.4f), (-0.4f, 0.4f), (0.4f, 0.4f) })
                    c.Brick(px, 0.15f, pz, 0.12f, 1.2f, 0.12f, Wood);
            });
        t.Tube(Cream, 0.07f, 0.07f, V(0, 1.3f, 0.6f), V(0, 5.4f, 0.6f)).At(0, 5.5f, 0.6f, u => u.Sunshade(3, Red, Cream));
    }

    static void Lamp(Scenery s, float x, float z, float turn)
    {
        s.Things.At(x, 0, z, Harbour.Buoy, turnZ: turn, scale: 1.25f);
        // The buoy leans around its foot, so its lamp shifts sideways. At height 1.5 that is about
        // 0.026 for each degree: a turn of -10 moves the light 0.25 to the right. Another height
        // needs another factor.
        s.Lights.Ball(x - 0.025f * turn, 1.5f, z, 0.25f, 0.25f, 0.25f, 0xfff0a8, 8);
        s.Shine(x - 0.025f * turn, 1.5f, z - 0.4f, 2.6f, 0xffc060);
    }
}
