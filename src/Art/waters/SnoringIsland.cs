/*
 * Lays out a scene around a hill-shaped sleeper. Build sets haze and water, places the still
 * parts, and gives the belly and the snores to Scenery.Moving, each with a function of the time.
 * Those functions keep no state: pose and size follow from the time alone. Worlds runs Build when
 * the stage is first asked for and reuses the finished scene afterwards.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>An island that sleeps under a quilt of fields, in a nightcap, and snores.</summary>
static class SnoringIsland
{
    const int Skin = 0xa8dc84, Cap = 0x7a8af0, White = 0xffffff, Moss = 0x3f8f58;

    public static void Build(Scenery s)
    {
        s.Haze = 0xe8e8ff;
        s.HazeShare = 0.45f;
        s.Water = 0x2478c0;
        s.Shallows = 0x50c8dc;
        s.WaterShare = 0.7f;
        s.Ground.Ridge(-60, 50, 170, Land.Rolling(3, 12, 7), 0x9ab8d8, 0xc0e4c0);
        s.Ground.Ridge(50, 175, 145, Land.Rolling(6, 17, 3), 0x8fb8c8, 0xb8e0b0);
        s.Ground.Ridge(175, 300, 180, Land.Rolling(3, 12, 4), 0x9ab8d8, 0xc0e4c0);

        // The sleeper is placed relative to this depth. A smaller z is nearer to the viewer, so
        // what must show in front of the head takes z minus something.
        const float z = 64;
        s.Ground.Hill(6, z, 27, 1.6f, 12, (h, _) => Rgb.Mix(Land.Sand, 0xfff4d0, h), 2, 0.1f, 0.5f, 9);
        s.Shore(6, z, 26, 11, 9, 0x6fba70);

        // he sleeps on his side, so that one sees his face
        s.Things.Ball(-8, 2, z + 1, 9.5f, 2.6f, 5, 0xfff4f8, 20).Ball(-14.6f, 2.8f, z, 2.4f, 1.6f, 3.6f, 0xffe4ee, 12);
        // The normal's Y runs from -1 to 1, which makes the lighter colour's share 0 underneath
        // and 1 on top. Without the cast, Skin * 0.88f would be a plain number instead of a
        // colour.
        s.Ground.Ball(-4.6f, 6, z, 6, 5.6f, 4.6f, n => Rgb.Mix((Rgb)Skin * 0.88f, Rgb.Mix(Skin, 0xf4ffb0, 0.3f), 0.5f + 0.5f * n.Y), 34);
        s.Ground.Ball(-4.4f, 5.3f, z - 4.8f, 1.35f, 1.2f, 1.3f, 0xc4ea94, 18);
        foreach (int side in new[] { -1, 1 })
        {
            s.Things.Tube(Moss, 0.24f, 0.24f, [.. Enumerable.Range(0, 7).Select(i => i / 6f)
                .Select(t =>
                    V(-4.4f + side * 2.8f - 1.1f + 2.2f * t, 6.9f - 0.65f * MathF.Sin(t * MathF.PI), z - 4.35f + 0.25f * MathF.Abs(t - 0.5f)))]);
            s.Things.Ball(-4.4f + side * 3.5f, 4.9f, z - 3.7f, 0.95f, 0.6f, 0.4f, 0xffb0a0, 10);
        }
        s.Things.Ball(-4.1f, 3.2f, z - 4.1f, 0.75f, 0.85f, 0.4f, 0x8a4a5c, 12);
        for (int i = 0; i < 12; i++)
            s.Ground.Tree(-11.2f + i * 1.2f, 0.6f, z - 5.2f - 0.9f * MathF.Sin(i * 0.28f), 1.5f + 0.7f * Hash(i, 5), i % 2 == 0 ? 0x5fb860 : 0x4fa85c,
                i);
        Nightcap(s, z);

        // The quilt's edge lies at height 0 of the belly's own origin, so it stays in place while
        // the top rises and sinks by 8.5 percent.
        s.Moving("Belly", V(13.5f, 0.6f, z), Quilt, (thing, time) => thing.LocalScale = new(1, 1 + 0.085f * Breath(time), 1 + 0.02f * Breath(time)));
        s.Ground.Hill(48, -8, 11, 6, 9, Land.Green(0x84d672), 4);
        s.Shore(48, -8, 10, 8);
        foreach (var (tx, tz) in new[] { (45f, -6f), (49f, -9f), (47f, -13f) }) s.Ground.Tree(tx, 4.6f, tz, 3.2f, 0x5fb860, (int)tx);
        for (int i = 0; i < 3; i++) Snore(s, V(-2.5f, 5, z - 5), i / 3f);
        s.Things.Cottage(8.5f, 1.2f, z - 10.6f, 1.5f, 0xfff3dc, 0xff8a5c, -14);
        s.Lights.Brick(8.1f, 2, z - 11.5f, 0.4f, 0.4f, 0.06f, 0xffe9a0);
        s.Shine(8.1f, 2.2f, z - 12, 2, 0xffa040, 0.8f);
    }

    static float Breath(float time) => MathF.Sin(time * 1.15f);

    /// <summary>The quilt: fields with different crops, sewn together.</summary>
    static void Quilt(Clay c)
    {
        Rgb[] cloth = [0xffd870, 0x9fe07c, 0xff9f8a, 0x7fc8f0, 0xd8b0f8, 0xfff0c0, 0x6fc88a];
        Vector3 At(float x, float y)                                 // bends a place on a square, from -1 to 1, over the round hill
        {
            (x, y) = (x * MathF.Sqrt(1 - y * y / 2), y * MathF.Sqrt(1 - x * x / 2));
            // The line above brings the square's edge onto the unit circle: (1, 1) becomes (0.71,
            // 0.71), so r is 1. It is one tuple assignment because both results need the old x and
            // y.
            float r = x * x + y * y;
            // Rounding can push r just over 1, and a negative base with the power 0.68 gives NaN,
            // hence the Max.
            return V(15.5f * x, 8.6f * MathF.Pow(MathF.Max(0, 1 - r), 0.68f) * (1 + 0.1f * x), 9 * y);
        }
        // These must stay const, as the hem test uses them in patterns.
        const int rows = 12, columns = 16;                           // of fields, which get smaller towards the edge
        for (int i = 0; i < rows; i++)
            for (int j = 0; j < columns; j++)
            {
                int row = i, column = j;
                bool isHem = i is 0 or rows - 1 || j is 0 or columns - 1;
                // Steps of 3 and 5 modulo 7 colours keep touching fields different, even
                // diagonally (8 % 7 = 1). With 8 colours, diagonal neighbours would match.
                var patch = isHem ? White : cloth[(i * 3 + j * 5) % cloth.Length];
                c.Surface(2, 2, (u, v) => At(-MathF.Cos((column + v) / columns * MathF.PI), -MathF.Cos((row + u) / rows * MathF.PI)),
                    (_, _) => patch, V(0, -20, 0));
            }
        for (int i = 0; i < 9; i++)
        {
            // Repeats the height from At for z = -3.6, where (3.6 / 9)² = 0.16. Change both
            // together, or the trees float or sink.
            float x = -11 + i * 2.7f, t = x / 15.5f, top = 8.6f * MathF.Pow(MathF.Max(0, 1 - t * t - 0.16f), 0.68f) * (1 + 0.1f * t);
            if (i % 3 != 1) c.Tree(x, top - 0.2f, -3.6f, 1.3f + 0.6f * Hash(i, 7), 0x5fb860, i);
        }
    }

    static void Nightcap(Scenery s, float z)
    {
        Vector3 top = V(-5.6f, 8.8f, z), bend = V(-10.5f, 15.5f, z), tip = V(-15.5f, 8.6f, z - 1.5f);
        Vector3 Spine(float t) => (1 - t) * (1 - t) * top + 2 * t * (1 - t) * bend + t * t * tip;
        s.Things.Patchwork(14, 14, (u, v) =>
        {
            // The difference around u gives the spine's direction. At the ends it reads slightly
            // outside 0 to 1, where the curve is still defined.
            var along = Vector3.Normalize(Spine(u + 0.02f) - Spine(u - 0.02f));
            var side = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitZ));
            return Spine(u) + (side * MathF.Cos(v * MathF.Tau) + Vector3.UnitZ * MathF.Sin(v * MathF.Tau)) * (5.1f * MathF.Pow(1 - u, 0.8f) + 0.35f);
        }, (row, _) => row / 2 % 2 == 0 ? Cap : 0xc4ccff, sheet: true).Ball(tip.X, tip.Y - 1, tip.Z, 1.7f, 1.7f, 1.7f, White, 14);
        for (int i = 0; i < 15; i++)
        {
            float a = i * MathF.Tau / 15;
            s.Things.Ball(-5.6f + 5.5f * MathF.Cos(a), 9 + 1.6f * MathF.Cos(a), z + 4.6f * MathF.Sin(a), 1.25f, 1.25f, 1.25f, White, 11);
        }
    }

    static void Snore(Scenery s, Vector3 mouth, float phase) =>
        s.Moving("Snore", mouth, c =>
            c.Tube(White, 0.26f, 0.26f, V(-0.9f, 1), V(0.9f, 1), V(0.9f, 0.96f), V(-0.9f, -0.96f), V(-0.9f, -1), V(0.9f, -1)), (thing, time) =>
    {
        // Runs from 0 to 1 in about 7.7 seconds, then starts again at the mouth. The size grows
        // from 0.35 to 1.23 at t = 0.8 and is back near 0.35 at the jump.
        float t = (time * 0.13f + phase) % 1;
        thing.LocalPosition = mouth + V(1.5f * MathF.Sin(t * 7) + 6 * t, 9 * t);
        thing.LocalScale = new(0.35f + 1.1f * t * MathF.Min(1, (1 - t) * 5));
        thing.LocalAngles = new(0, 0, 12 * MathF.Sin(t * 9));
    });
}
