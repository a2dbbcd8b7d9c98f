/*
 * Fills a Scenery with a nave of kelp: Build sets the colours, then places five arches, a round
 * window behind them with rays of light, and stalks and lilies around. Arch and Stalk each have a
 * local function that gives a point on the stem for t from 0 at the foot to 1 at the top; stem and
 * leaves both use it, so the leaves stay attached when the curve is changed. Blade makes those
 * leaves for both. Window puts its glass into the Lights and its frame into the Ground.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Kelp that grew into a nave, with a window at its end. One lowers one's voice here.</summary>
static class KelpCathedral
{
    const int Deep = 0x2a7a5c, Leaf = 0x5cb878, Light = 0xc8ec8a;

    public static void Build(Scenery s)
    {
        s.Haze = 0xd4f4cc;
        s.HazeShare = 0.8f;
        s.Water = 0x0f8478;
        s.Shallows = 0x3cc49c;
        s.WaterShare = 0.9f;
        // The two coasts leave the directions from -35 to 40 degrees open, so no hills stand
        // behind the window.
        s.Ground.Ridge(40, 175, 140, Land.Rolling(12, 34, 5, 14), 0x5fa888, 0xa8dc9c);
        s.Ground.Ridge(175, 325, 160, Land.Rolling(10, 30, 8, 14), 0x5fa888, 0xa8dc9c);

        for (int i = 4; i >= 0; i--)
        {
            // The arches grow and drift to the right with distance: the nearest is at z = 41 with
            // its middle at 2.1, the farthest at z = 89 with 4.3. The same line reaches about 5.1
            // at z = 106, close to the window's 5.2.
            float z = 41 + i * 12, x = 0.3f + z * 0.045f, half = 11 + i * 1.1f, tall = 21.5f + i * 2.2f;
            Arch(s, x, z, half, tall, i);
        }
        Window(s, 5.2f, 15, 106);
        // rays of coloured light from the window
        for (int i = 0; i < 4; i++)
            s.Ray(V(5.2f, 15, 104), V(-7 + i * 8, 0.5f, 52 + 3 * (i % 2)), 1, 3.4f, new[] { 0xffe890, 0xa8ffc8, 0xffc8a0, 0xb8e8ff }[i], 0.42f);
        foreach (var (x, z) in new[]
        {
            (-17f, 46f), (20f, 48f), (-16f, 60f), (21f, 62f), (36f, 12f), (42f, -6f), (38f, -24f), (52f, -14f), (-36f, 10f), (-20f, -40f),
            (12f, -46f),
        })
            Stalk(s, x, z, 17 + 8 * Hash((int)x, 3), (int)x);
        foreach (var (x, z, r) in new[] { (-2.5f, 47f, 1.5f), (6f, 44f, 1.3f), (1.2f, 60f, 1.7f), (9f, 57f, 1.6f) }) Lily(s, x, z, r);
    }

    /// <summary>An arch of two stems of kelp that lean together, with leaves outside and beads inside.</summary>
    static void Arch(Scenery s, float x, float z, float half, float tall, int seed)
    {
        foreach (int side in new[] { -1, 1 })
        {
            // At t = 0 a stem stands `half` away from the middle, at 0.5 still about 84% of that,
            // and at 1 nothing, so both stems meet at the top. Max keeps a negative number out of
            // Pow, which would give NaN.
            Vector3 At(float t) => V(x + side * half * MathF.Pow(MathF.Max(0, 1 - t * t), 0.62f), tall * t - 0.6f, z);
            s.Ground.Tube(t => Rgb.Mix(Deep, Rgb.Mix(Leaf, Light, t), 0.25f + 0.75f * t), t => 1.05f - 0.55f * t,
                [.. Enumerable.Range(0, 12).Select(i => At(i / 11f))]);
            // A thinner stem winds round the first, about 2.4 turns in 15 radians, and closer to
            // it towards the top.
            s.Ground.Tube(Leaf, 0.42f, 0.25f, [.. Enumerable.Range(0, 15).Select(i => i / 14f)
                .Select(t => At(t * 0.97f) + V(0.95f * MathF.Cos(t * 15), 0, 0.95f * MathF.Sin(t * 15)) * (1 - 0.4f * t))]);
            for (int i = 0; i < 8; i++)
            {
                // The leaves sit from t = 0.14 to about 0.9. Higher ones are shorter and point
                // more upwards than outwards.
                var p = At(0.14f + i * 0.108f);
                Blade(s.Ground, p, V(side * (1 - 0.08f * i), 0.55f + 0.1f * i, -0.15f), 3.4f - 0.2f * i, i + seed);
            }
            for (int i = 0; i < 4; i++)
            {
                var p = At(0.5f + i * 0.12f);
                s.Things.Ball(p.X - side * 0.9f, p.Y - 0.9f, z - 0.5f, 0.36f, 0.46f, 0.36f, 0xe8d070, 8);
            }
            s.Shore(x + side * half, z, 1.3f, 1.3f, 9, Deep);
        }
        // a lamp hangs from the top of each arch
        s.Things.Tube(Deep, 0.07f, 0.07f, V(x, tall - 0.6f, z), V(x, tall - 3.4f, z)).Ball(x, tall - 3.8f, z, 0.5f, 0.6f, 0.5f, 0xffe08a, 9);
        // The glow has the height of the lamp's ball, whose cord starts at tall - 0.6, just where
        // the stems meet. Change these together.
        s.Shine(x, tall - 3.8f, z - 0.6f, 2.6f, 0xffe080, 0.8f);
    }

    static void Blade(Clay c, Vector3 from, Vector3 way, float length, int seed)
    {
        way = Vector3.Normalize(way);
        // `way` must not be zero or run along z: the cross product would be zero, and normalizing
        // it gives NaN. Both callers pass a direction with parts in x and y.
        var side = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitZ));
        // The leaf is narrow at the root, 1.1 wide at most and narrow again at the tip. The cube
        // of u bends mainly the outer end down, and the seed varies the curl along z.
        c.Surface(4, 2, (u, v) => from + way * (length * u) + side * ((v - 0.5f) * 1.1f * MathF.Sin(MathF.PI * (0.1f + 0.86f * u)))
            + V(0, -0.9f * u * u * u, -0.5f * MathF.Sin(u * 2 + seed)), (u, _) =>
                Rgb.Mix(Leaf, Light, u * (0.6f + 0.4f * Hash(seed, 4))), sheet: true);
    }

    static void Stalk(Scenery s, float x, float z, float tall, int seed)
    {
        Vector3 At(float t) => V(x + 1.6f * MathF.Sin(t * 4 + seed), tall * t - 0.5f, z);
        s.Ground.Tube(t => Rgb.Mix(Deep, Light, t), t => 0.75f * (1 - 0.8f * t), [.. Enumerable.Range(0, 9).Select(i => At(i / 8f))]);
        for (int i = 0; i < 9; i++) Blade(s.Ground, At(0.12f + i * 0.095f), V(i % 2 == 0 ? 1 : -1, 0.7f), 3.6f, i + seed);
        s.Shore(x, z, 1, 1, 7, Deep);
    }

    static void Window(Scenery s, float x, float y, float z)
    {
        (Rgb Glass, float Radius)[] rings = [(0xffe890, 2.2f), (0xff9a7a, 5.2f), (0x7ad8c8, 8.2f)];
        s.Lights.At(x, y, z, w =>
        {
            for (int k = 0; k < rings.Length; k++)
            {
                // Each ring starts where the one before ends. The first starts at 0, so its panes
                // shrink to points in the centre.
                float from = k == 0 ? 0 : rings[k - 1].Radius, to = rings[k].Radius;
                int petals = k == 0 ? 6 : 12;
                for (int i = 0; i < petals; i++)
                {
                    var colour = Rgb.Mix(rings[k].Glass, i % 2 == 0 ? 0xfff8d0 : k == 2 ? 0x8fb8ff : 0xffc870, 0.45f);
                    w.Net(2, 4, (a, b) =>
                    {
                        // Four points with b from 0 to 3 span one pane: with 12 petals that is 30
                        // degrees in steps of 10. The last lies on the next pane's first, so the
                        // glass has no gaps.
                        var (sin, cos) = MathF.SinCos((i + b / 3f) * MathF.Tau / petals);
                        float r = a == 0 ? from : to;
                        return new Clay.Corner(V(r * cos, r * sin), -Vector3.UnitZ, colour);
                    }, sheet: true);
                }
            }
        });
        s.Ground.At(x, y, z - 0.4f, w =>
        {
            foreach (var (_, radius) in rings)
                w.Tube(Deep, 0.34f, 0.34f, Circle(0, 0, 0, radius, 24));
            // The bars come every 30 degrees, on the edges between the panes of the two outer
            // rings. They start at 2.2, so the middle stays free of them.
            for (int i = 0; i < 12; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
                w.Tube(Deep, 0.26f, 0.26f, V(2.2f * cos, 2.2f * sin), V(8.2f * cos, 8.2f * sin));
            }
        });
        // Two stems frame the window and meet at 27, above the glass, whose top is at 15 + 8.2 =
        // 23.2.
        foreach (int side in new[] { -1, 1 })
            s.Ground.Tube(t => Rgb.Mix(Deep, Leaf, t), t => 1.6f - 0.5f * t, V(x + side * 10, -1, z), V(x + side * 9.8f, 13, z),
                V(x + side * 6, 22, z), V(x, 27, z));
        s.Shine(x, y, z - 2, 17, 0xfff0a0, 0.8f);
    }

    /// <summary>
    /// The pad's rim rises from -0.05 to 0.12 and its top sinks to 0.08 in the middle, a shallow
    /// dish. With the origin at 0.12, even its lowest edge stays 0.07 above the water.
    /// </summary>
    static void Lily(Scenery s, float x, float z, float r) => s.Things.At(x, 0.12f, z, l =>
    {
        l.Turned(0x4faf6c, (r * 0.9f, -0.05f), (r, 0.12f)).Turned(0x7fd07a, (r, 0.12f), (0, 0.08f));
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            l.Ball(0.3f * cos, 0.32f, 0.3f * sin, 0.2f, 0.32f, 0.2f, i % 2 == 0 ? 0xffd8e8 : 0xffffff, 7);
        }
        l.Ball(0, 0.36f, 0, 0.2f, 0.2f, 0.2f, 0xffd04a, 7);
    });
}
