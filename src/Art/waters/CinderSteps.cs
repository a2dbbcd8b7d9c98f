/*
 * Models a smoking mountain and a stair of pools into the Scenery it is given. Build makes the
 * mountain first, with lava that reuses the formula of its slope, and then calls Pool for each
 * step, giving it place, radius, height and a seed. Duck, bather and bath house are set down
 * afterwards at heights that match certain pools. Glowing parts go to Lights, rock to Ground, and
 * water and figures to Things.
 */
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Black terraces with warm pools, like a row of bath tubs below a mountain that heats them.</summary>
static class CinderSteps
{
    const int Black = 0x4a4260, Grey = 0x6f6488, Rim = 0xa89cc0, Bath = 0x7ff0e0, White = 0xffffff;

    public static void Build(Scenery s)
    {
        s.Haze = 0xffe0d8;
        s.HazeShare = 0.55f;
        s.Water = 0x2f86a8;
        s.Shallows = 0x74dccc;
        s.WaterShare = 0.85f;
        // The ridges meet at 50 and 175, and 300 is -60 again, which closes the round.
        s.Ground.Ridge(-60, 50, 170, Land.Rolling(4, 14, 7), 0x8f7fa8, 0xc8a8b8);
        s.Ground.Ridge(50, 175, 145, Land.Rolling(7, 24, 3, 9), 0x7f7098, 0xb8a0b8);
        s.Ground.Ridge(175, 300, 180, Land.Rolling(4, 16, 4), 0x8f7fa8, 0xc8a8b8);

        // the mountain, with its fire
        const float x = 3, z = 82;
        // From the mouth, radius about 5 at height 20.5, to the foot, radius about 26 just under
        // water. The power 1.7 makes it steep above and flat below: halfway down the radius is
        // about 11.5. The noise is read at the cosine and sine, so it agrees where the surface
        // closes.
        s.Ground.Surface(12, 30, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(v * MathF.Tau);
            float r = 5 + 21 * MathF.Pow(u, 1.7f) + 1.3f * (Noise(cos * 2.5f + 9, sin * 2.5f + 9) - 0.5f);
            return V(x + r * cos, 21 * (1 - u) - 0.5f, z + r * sin * 0.8f);
        }, (u, v) => Rgb.Mix(Black, Grey, 0.5f + 0.5f * MathF.Sin(v * 44 + 3 * MathF.Sin(u * 7))), V(x, 0, z));
        // The radius of 4.9 fits inside the mouth, and 20.2 is a little below its edge.
        s.Lights.At(x, 20.2f, z, l => l.Turned(0xffc04a, (4.9f, 0), (0, 0.5f)));
        // The angles have a negative sine, which puts the streams on the near slope. The length is
        // a share of the slope: 0.75 stops at about height 5.
        foreach (var (from, bend, length) in new[] { (-1.9f, 2.2f, 0.75f), (-1.25f, -1.6f, 0.5f), (-2.6f, 1, 0.35f) })
            s.Lights.Tube(t => Rgb.Mix(0xffd04a, 0xff5a2e, t), t => 0.75f - 0.3f * t,
                [.. Enumerable.Range(0, 9).Select(i => i / 8f * length).Select(u =>
                {
                    // The slope's own formula, set 0.5 further out and 0.3 higher so that the lava
                    // lies on the rock and is not buried. Change the mountain's shape and this has
                    // to change too.
                    float a = from + 0.1f * MathF.Sin(u * 9) * bend, r = 5.5f + 21 * MathF.Pow(u, 1.7f);
                    return V(x + r * MathF.Cos(a), 21 * (1 - u) - 0.2f, z + r * MathF.Sin(a) * 0.8f);
                })]);
        s.Shine(x, 21, z - 4, 12, 0xff7030);
        s.Smoke(x, 21.5f, z, 15, 7, 0xf0e4f4, 9, 0.95f);

        // The last three numbers are radius, height and seed. In the bay, the nearer pools are
        // mostly lower, so the farther ones show above them.
        Pool(s, 11.5f, 61, 6.5f, 6.2f, 1);
        Pool(s, -7.5f, 62, 6.8f, 7.6f, 2);
        Pool(s, 3.2f, 57, 6.4f, 4.2f, 3);
        Pool(s, -5.4f, 50, 4.9f, 2.7f, 4);
        Pool(s, 10.6f, 50, 4.6f, 2.5f, 5);
        Pool(s, 3, 45, 3.8f, 1.2f, 6);
        s.Shore(3, 54, 14, 9, 6, Black);
        Pool(s, 42, 2, 8, 5, 7);
        Pool(s, 46, -16, 9, 8, 8);
        s.Shore(43, -6, 10, 15);

        // Stands on the pool at (-5.4, 50), which is 2.7 high. The bather belongs to the one at
        // (10.6, 50) and the house to the one at (11.5, 61), so they have to move with these
        // pools.
        s.Things.At(-5.6f, 2.75f, 49.4f, Duck, turnY: 205, scale: 1.7f);
        // somebody in a tub, with a towel on the head, and a bath house
        s.Things.At(10.6f, 2.6f, 50, t => t.Turned(0xe8b878, (1.15f, 0), (1.35f, 1)).Turned(0xff6f5e, (1.3f, 0.3f), (1.34f, 0.5f))
            .Ball(0, 1.1f, 0, 0.7f, 0.85f, 0.7f, 0xffd8c0, 10).Ball(0, 1.9f, 0, 0.55f, 0.2f, 0.5f, White, 9));
        s.Things.At(13.2f, 6.2f, 61, h =>
        {
            h.Brick(0, 1.3f, 0, 4.4f, 2.6f, 3, 0xf8e8cc).Brick(0, 0.9f, -1.55f, 1.9f, 1.8f, 0.1f, 0x5c4a6c);
            for (int i = 0; i < 3; i++) h.Brick(-0.64f + i * 0.64f, 1.5f, -1.65f, 0.58f, 0.9f, 0.06f, 0x4f7fd8);
            // The roof has three rows: eaves at 2.4 in front and behind, and the ridge at 4
            // between them.
            h.Net(3, 2,
                (i, j) => new Clay.Corner(V(j * 5.6f - 2.8f, i == 1 ? 4 : 2.4f, (i - 1) * 2.2f), V(0, 0.7f, i == 1 ? -0.4f : (i - 1) * 0.8f),
                    i == 1 ? 0x7a6a98 : 0x54486c), sheet: true);
        }, turnY: -10);
    }

    /// <summary>A step of black columns that holds a bath.</summary>
    static void Pool(Scenery s, float x, float z, float r, float tall, int seed)
    {
        // More columns for a wider pool, cut to a whole number: a radius of 6.5 gives 32, one of
        // 3.8 gives 19.
        int columns = (int)(r * 5);
        for (int i = 0; i < columns; i++)
        {
            float a = i * MathF.Tau / columns, high = tall + 0.35f * Hash(i, seed);
            if (MathF.Sin(a) > 0.5f) continue;                       // no columns at the back, which is hardly seen
            s.Ground.At(x + r * MathF.Cos(a), 0, z + r * 0.7f * MathF.Sin(a),
                p => p.Turned(i % 3 == 0 ? Grey : Black, (0.72f, -0.6f), (0.66f, high)).Turned(Rim, (0.66f, high), (0, high + 0.12f)));
        }
        // The water lies 0.08 below the columns' base height. Its depth is 0.7 of its width, like
        // the ring of columns.
        s.Things.At(x, tall - 0.08f, z,
            w => w.Surface(1, 20, (u, v) => V(r * u * MathF.Cos(v * MathF.Tau), 0, r * 0.7f * u * MathF.Sin(v * MathF.Tau)),
                (u, _) => u < 0.5f ? 0xd0fff4 : Bath, V(0, -9, 0)));
        // the water that runs over the edge
        float fall = -MathF.PI / 2 + 0.5f * MathF.Sin(seed * 2.1f),
            fx = x + (r + 0.55f) * MathF.Cos(fall),
            fz = z + (r * 0.7f + 0.55f) * MathF.Sin(fall);
        // The fall leaves the near side, up to 0.5 radians off the middle depending on the seed.
        // It widens from 1.1 to 1.6 while 1 - u * u bends it down to the sea at 0.
        s.Things.Surface(4, 4, (u, v) => V(fx + (v - 0.5f) * (1.1f + 0.5f * u), (tall + 0.15f) * (1 - u * u), fz - 0.4f * u - 0.1f),
            (u, v) => Rgb.Mix(Bath, White, 0.5f + 0.5f * MathF.Sin(v * 19)), sheet: true);
        s.Smoke(x + 0.4f * r, tall + 0.2f, z, 4.5f, 2.2f, White, 4, 0.5f);
        s.Smoke(x - 0.5f * r, tall + 0.2f, z, 3.8f, 1.9f, White, 3, 0.5f);
    }

    static void Duck(Clay c)
    {
        // The beak points to positive z, away from the viewer, so Build turns the duck by 205
        // degrees to show its face.
        c.Ball(0, 0.5f, 0, 0.75f, 0.55f, 1, 0xffd83e, 16).Ball(0, 1.35f, 0.5f, 0.55f, 0.55f, 0.55f, 0xffd83e, 14)
            .Ball(0, 1.25f, 1.1f, 0.26f, 0.1f, 0.3f, 0xff8a2e, 9).Ball(0, 0.85f, -0.9f, 0.25f, 0.25f, 0.35f, 0xffd83e, 8);
        foreach (int s in new[] { -1, 1 })
            c.Ball(s * 0.32f, 1.5f, 0.9f, 0.09f, 0.13f, 0.08f, 0x2b2340, 7).Ball(s * 0.68f, 0.6f, -0.1f, 0.16f, 0.32f, 0.6f, 0xffc420, 9);
    }
}
