/*
 * Fills a Scenery with branching coral and a tilted wreck, both hung with lamps. Build sets the
 * colours of haze and water, then places the ship, the trees and some round corals from tables of
 * positions. Tree grows its branches first and then picks some of their tips for Lamp, while Ship
 * gives it fixed hooks. Nothing is drawn or kept here: the methods add shapes to the Scenery,
 * whose Finish makes objects of them.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Coral that grew over the lamps of lost ships, which still burn.</summary>
static class LanternReef
{
    const int Pink = 0xff7fa6, Orange = 0xff9a4a, Violet = 0xa97bff, Teal = 0x4fd0c0, Plank = 0x9a6a44, Navy = 0x3a3f6b, Gold = 0xffc050;

    public static void Build(Scenery s)
    {
        s.Haze = 0xf0d4f4;
        s.HazeShare = 0.55f;
        s.Water = 0x3a62c8;
        s.Shallows = 0x44b4dc;
        s.WaterShare = 0.75f;
        s.Ground.Ridge(-70, 50, 165, Land.Rolling(4, 16, 4, 11), 0xc89ad8, 0xf4c8e0);
        s.Ground.Ridge(50, 180, 145, Land.Rolling(6, 19, 8, 8), 0xb08ad0, 0xf0c0dc);
        s.Ground.Ridge(180, 290, 175, Land.Rolling(4, 14, 3, 9), 0xc89ad8, 0xf4c8e0);

        Ship(s, 3.5f, 57);
        // The seed counts from 1 in the order of the table and decides how a tree's branches turn
        // and which tips get lamps, so a row put in the middle reshapes the trees after it.
        int seed = 0;
        foreach (var (x, z, size, colour) in new[]
        {
            (-9f, 55f, 8.5f, Pink), (-5.2f, 48f, 4.6f, Orange), (13f, 56f, 7f, Violet), (17.5f, 62f, 9f, Pink), (9.5f, 47f, 3.4f, Teal),
            (-15f, 62f, 10f, Violet), (25f, 54f, 7f, Orange), (38f, 6f, 8f, Pink), (46f, -12f, 11f, Violet), (34f, -30f, 7f, Orange),
            (-40f, 30f, 9f, Teal),
        })
        {
            Tree(s, x, z, size, colour, ++seed);
            s.Shore(x, z, size * 0.42f, size * 0.36f, size, colour);
        }
        foreach (var (x, z, r, colour) in new[]
        {
            (-1.5f, 46f, 1.7f, Teal), (7f, 44f, 1.3f, Pink), (-8f, 43f, 2f, Violet), (12.6f, 46f, 2.1f, Orange),
        })
        {
            s.Ground.Ball(x, 0, z, r, r * 0.8f, r, n => Rgb.Mix((Rgb)colour * 0.75f, Rgb.Mix(colour, Rgb.White, 0.3f),
                0.5f + 0.5f * MathF.Sin(n.X * 15 + 3 * MathF.Sin(n.Z * 9)) * MathF.Sin(n.Y * 11 + n.Z * 6)), 20);
            s.Shore(x, z, r, r);
        }
    }

    /// <summary>A tree of coral: branches that fork twice, with two or three lamps at their ends.</summary>
    static void Tree(Scenery s, float x, float z, float size, Rgb colour, int seed)
    {
        var lamps = new List<Vector3>();
        Grow(V(x, -0.4f, z), V(0, 1), size * 0.42f, size * 0.1f, 0, seed);
        // Grow has left 4 * 3 = 12 tips in the list. A seed with remainder 0 takes the tips 0, 5
        // and 10, remainder 1 takes 1, 6 and 11, and remainder 2 only 2 and 7.
        foreach (var tip in lamps.Where((_, i) => i % 5 == seed % 3).Take(3)) Lamp(s, tip, 0.5f + size * 0.045f);

        void Grow(Vector3 from, Vector3 way, float length, float thick, int times, int branch)
        {
            var to = from + way * length;
            Rgb At(float t) => Rgb.Mix(colour * 0.8f, Rgb.Mix(colour, 0xfff0d8, 0.55f), (times + t) / 3.4f);
            s.Ground.Tube(At, t => thick * (1 - 0.3f * t), from, Vector3.Lerp(from, to, 0.5f) + V(0.05f * length * MathF.Sin(branch), 0), to);
            if (times == 2)
            {
                lamps.Add(to);
                return;
            }
            int forks = times == 0 ? 4 : 3;
            for (int k = 0; k < forks; k++)
            {
                // Forks stand evenly around the parent, each starting a little lower than the one
                // before. They begin with 0.66 of its thickness, which fits inside its end,
                // narrowed to 0.7.
                float a = k * MathF.Tau / forks + branch * 1.3f;
                Grow(to - way * (length * 0.12f * k), Vector3.Normalize(way * 0.85f + V(MathF.Cos(a), 0.15f, MathF.Sin(a) * 0.6f) * 0.75f),
                    length * 0.68f, thick * 0.66f, times + 1, branch * 3 + k);
            }
        }
    }

    static void Lamp(Scenery s, Vector3 hook, float size)
    {
        // The body's foot is 1.9 sizes below the hook and its top 1.34 above that, so the cord,
        // 0.7 long, ends inside the cap.
        s.Things.Tube(Navy, 0.05f * size, 0.05f * size, hook, hook - V(0, 0.7f * size))
            .At(hook.X, hook.Y - 1.9f * size, hook.Z, l => l.Turned(Navy, (0.3f, -0.1f), (0.55f, 0), (0.5f, 0.14f))
            .Turned(Navy, (0.62f, 0.95f), (0.2f, 1.3f), (0, 1.34f)), scale: size);
        s.Lights.At(hook.X, hook.Y - 1.9f * size, hook.Z,
            l => l.Lathe(t => Rgb.Mix(0xffc24a, 0xfff8cc, MathF.Sin(t * MathF.PI)), 6, (0.4f, 0.1f), (0.52f, 0.5f), (0.42f, 0.98f)), scale: size);
        s.Shine(hook.X, hook.Y - 1.35f * size, hook.Z - 0.6f * size, 3.2f * size, 0xff8a20, 0.75f);
    }

    /// <summary>A wreck that looks out of the water.</summary>
    static void Ship(Scenery s, float x, float z)
    {
        s.Shore(x, z, 5.4f, 3, 9, Plank);
        s.Things.At(x, -1, z, h =>
        {
            for (int i = 0; i < 6; i++)
            {
                // Each row starts on the edge of the one below: row 2 ends at 1.56 with the width
                // factor 0.88, as row 3 begins. Max keeps a rounding error near the bow from
                // giving Pow a negative base, and so NaN.
                float y = i * 0.72f - 0.6f;
                foreach (int side in new[] { -1, 1 })
                    h.Band(i == 4 ? Gold : i % 2 == 0 ? Plank : 0xb07e54, 10,
                        u => V(-5 + 10.5f * u, y + 2.4f * u * u,
                            side * 2.4f * MathF.Pow(MathF.Max(0, 1 - u * u * u), 0.6f) * (0.7f + 0.06f * i)),
                        u => V(-5 + 10.5f * u, y + 0.72f + 2.4f * u * u,
                            side * 2.4f * MathF.Pow(MathF.Max(0, 1 - u * u * u), 0.6f) * (0.76f + 0.06f * i)));
            }
            // The lamps' hooks further down are in the water's coordinates, not the ship's, and
            // fit these spars after the tilt and turn. They don't follow when the ship moves.
            h.Tube(Plank, 0.3f, 0.12f, V(5, 5, 0), V(9, 7.6f, 0))
                .Tube(Plank, 0.42f, 0.22f, V(-0.4f, 0, 0), V(-0.4f, 14, 0))
                .Tube(Plank, 0.2f, 0.2f, V(-4, 10, -0.3f), V(3.4f, 10, -0.3f));
            h.At(-0.4f, 12, 0, n => n.Turned(0xb07e54, (0, 0), (0.8f, 0), (1.15f, 1.2f)).Turned(Gold, (1.15f, 1.2f), (1.25f, 1.4f), (1, 1.4f)));
            h.Patchwork(5, 7, (u, v) => V(-3.8f + 7 * v, 9.9f - (4.4f + 0.8f * MathF.Sin(v * 9)) * u,
                -0.4f - 1.1f * MathF.Sin(u * MathF.PI) * (0.6f + 0.4f * MathF.Sin(v * 3))), (_, column) =>
                    column % 2 == 0 ? 0xfff4e4 : 0xff8a8a, sheet: true);
            h.Flag(-0.4f, 13.6f, 0, 2.6f, 0xff7f6a);
        }, turnZ: -11, turnY: 14);
        // lamps at both ends of the yard, and at the tip of the bowsprit
        foreach (var hook in new[] { V(1.3f, 9.5f, 56), V(8.6f, 8, 55), V(13.4f, 4.6f, 54.4f) }) Lamp(s, hook, 0.95f);
    }
}
