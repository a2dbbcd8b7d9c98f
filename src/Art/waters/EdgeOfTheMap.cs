/*
 * Models a paper sea, with a biscuit, a pencil, a compass and boats, into the Scenery it is given.
 * Build sets haze and water, lets Edge ring the sea, and calls one method for each thing, which
 * also lays its Shore where it has one. Compass and the boats go through Moving, which takes a
 * shape and a function of time; the rest is fixed. Cookie works out its outline in Rim and uses it
 * for both layers, so that the bites go through the whole biscuit.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>The sea ends in paper here. Someone drew a biscuit, and someone else took a bite.</summary>
static class EdgeOfTheMap
{
    const int Paper = 0xf8e4b4, Light = 0xfff4d4, Fold = 0xdcbc84, Ink = 0x6a5a8c, Biscuit = 0xe4ac62, Baked = 0xc8864a, Chip = 0x7a4a34,
        Red = 0xf0605a, Yellow = 0xffcc3e;

    public static void Build(Scenery s)
    {
        s.Haze = 0xfff0cc;
        s.HazeShare = 0.7f;
        s.Water = 0x3f94c4;
        s.Shallows = 0x84dcd4;
        s.WaterShare = 0.8f;
        Edge(s);
        Cookie(s, 4.5f, 66);
        Pencil(s, -8.2f, 55, 5);
        Compass(s, 17.5f, 68);
        Boat(s, 13, 45, -30);
        Boat(s, -2.6f, 44, 20);
        Boat(s, 38, 0, 80);
        // the way to this place, drawn in dashes
        for (int i = 0; i < 9; i++)
        {
            // The dashes run from (-5, 27) to about (3.1, 53), near the cross at (6.8, 55.5). The
            // path sways with a sine and the turn uses the cosine of the same angle, so the dashes
            // point roughly along the way.
            float t = i / 8f, x = -5 + 11 * t + 3 * MathF.Sin(t * 5), z = 27 + 26 * t;
            s.Things.At(x, 0.1f, z, d => d.Box(0, 0, 0, 0.55f, 0.12f, 1.5f, 0.06f, Red), turnY: 22 + 40 * MathF.Cos(t * 5));
        }
        foreach (int side in new[] { -1, 1 }) s.Things.At(6.8f, 0.15f, 55.5f, d => d.Box(0, 0, 0, 0.7f, 0.16f, 3.4f, 0.08f, Red), turnY: 45 * side);
    }

    /// <summary>The edge of the paper all around, rolled up a little.</summary>
    static void Edge(Scenery s) => s.Ground.Surface(9, 70, (u, v) =>
    {
        // The waves use whole multiples of the angle, so the ring closes. The distance stays
        // between 95 and 121, and t goes to 4.6 radians, past half a turn, so that the paper curls
        // back over itself.
        float a = v * MathF.Tau, far = 108 + 9 * MathF.Sin(a * 3 + 1) + 4 * MathF.Sin(a * 7), roll = 5.5f + 2 * MathF.Sin(a * 5 + 2), t = u * 4.6f;
        // At t = 0 this is the flat edge at -0.5. The factor falls from 1 to 0.54 and tightens the
        // roll into a spiral: with a roll of 5.5 the paper's end is about 3 inside the edge, 5.3
        // high.
        float r = far + roll * MathF.Sin(t) * (1 - 0.1f * t), y = roll * (1 - MathF.Cos(t) * (1 - 0.1f * t)) - 0.5f;
        return V(r * MathF.Sin(a), y, r * MathF.Cos(a));
    }, (u, v) =>
        u < 0.08f
            ? Fold
            : Rgb.Mix(Rgb.Mix(Paper, Light, MathF.Sin(u * 5)), Fold, u > 0.7f ? 0.5f : (int)(v * 140) % 7 == 0 && u is > 0.2f and < 0.5f ? 0.4f : 0),
        sheet: true);

    static void Cookie(Scenery s, float x, float z)
    {
        s.Shore(x, z, 10, 3, 12, Biscuit);
        const float r = 10.5f;
        // the outline of the biscuit: wavy, and bitten three times
        static float Rim(float a)
        {
            // Distance from the centre to the edge in direction a, with 22 small waves around it.
            float radius = r + 0.42f * MathF.Cos(a * 22);
            var p = new Vector2(MathF.Cos(a), MathF.Sin(a));
            foreach (var (bx, by, br) in new[] { (8.6f, 7.6f, 3.4f), (5.2f, 10.6f, 2.7f), (10.9f, 3.6f, 2.6f) })
            {
                // Each bite is a circle around b. `along` is how far the ray has gone when it is
                // nearest to b, and `off` the square of the gap left there. If the ray goes
                // forward through the circle, the edge moves in to the first crossing. For the
                // bite at (10.9, 3.6), met head-on, that is 11.48 - 2.6 = 8.88. The test on `off`
                // also keeps the root from a negative number, and Min keeps the deepest cut where
                // bites overlap.
                var b = new Vector2(bx, by);
                float along = Vector2.Dot(p, b), off = b.LengthSquared() - along * along;
                if (off < br * br && along > 0) radius = MathF.Min(radius, along - MathF.Sqrt(br * br - off));
            }
            return radius;
        }
        s.Things.At(x, 6.6f, z, b =>
        {
            // The front layer is drawn in by 0.75 all round, which leaves a darker baked border,
            // along the bites too.
            b.Cushion(Baked, 1.7f, Rim, 0.2f, 150).At(0, 0, -0.6f, f => f.Cushion(Biscuit, 1.4f, a => Rim(a) - 0.75f, 0.2f, 150));
            // Chips are placed by hand and do not ask Rim, so they have to keep clear of the bites
            // at the upper right.
            foreach (var (cx, cy, size) in new[]
            {
                (-4.8f, 4.4f, 1f), (0.5f, 6.4f, 0.85f), (-7.2f, -0.6f, 0.9f), (-2.2f, 0.6f, 1.15f), (3.6f, 1.4f, 0.95f), (7.6f, -1.8f, 0.9f),
                (1.2f, -3.4f, 1), (-5, -4.2f, 0.85f), (5, -4.6f, 0.8f),
            })
                b.Ball(cx, cy, -1.95f, size, size * 0.86f, 0.45f, Chip, 12)
                .Ball(cx - 0.25f * size, cy + 0.3f * size, -2.3f, size * 0.24f, size * 0.16f, 0.1f, 0xb88868, 6);
        }, turnZ: 8, turnX: 4);
        foreach (var (cx, cz, size) in new[] { (13.4f, 56f, 1.1f), (15.6f, 59f, 0.7f), (11.2f, 52f, 0.55f), (17f, 53f, 0.5f) })
        {
            // The turn is just x times 30, so that the crumbs lie differently: 13.4 gives 402
            // degrees, which is 42.
            s.Things.At(cx, 0.2f * size, cz, c => c.Box(0, 0, 0, 1.9f, 1.4f, 1.5f, 0.45f, Biscuit).Ball(0.3f, 0.6f, -0.3f, 0.4f, 0.3f, 0.4f, Chip, 7),
                turnY: cx * 30, turnZ: 14, scale: size);
            s.Shore(cx, cz, size, size);
        }
    }

    static void Pencil(Scenery s, float x, float z, float lean)
    {
        s.Shore(x, z, 1.9f, 1.9f, 14, Yellow);
        s.Things.At(x, 0, z, p =>
        {
            for (int i = 0; i < 6; i++)
            {
                // One flat side between two corners. Its corners share the direction of the
                // middle, which keeps the pencil's edges sharp instead of rounding them.
                float a = i * MathF.Tau / 6, b = (i + 1) * MathF.Tau / 6, mid = (a + b) / 2;
                p.Net(2, 2, (u, v) => new Clay.Corner(V(1.5f * MathF.Cos(v == 0 ? a : b), u == 0 ? -1 : 12.5f, 1.5f * MathF.Sin(v == 0 ? a : b)),
                    V(MathF.Cos(mid), 0, MathF.Sin(mid)), i % 2 == 0 ? Yellow : 0xffb82e));
            }
            // Wood and lead go on from the top of the sides at 12.5. The metal band has radius
            // 1.62 and so lies outside the sides' 1.5.
            p.Turned(0xf4d8a8, (1.5f, 12.5f), (0.5f, 15.6f)).Turned(Ink, (0.5f, 15.6f), (0, 17.1f)).Turned(0xd0dcec, (1.62f, 0.6f), (1.62f, 1.8f));
        }, turnZ: lean);
        // the line that the pencil has drawn last
        s.Things.Tube(Ink, 0.16f, 0.16f,
            [.. Enumerable.Range(0, 22).Select(i => i / 21f).Select(t => V(x + 2.5f + 6.5f * t, 0.14f, z - 6 + 1.3f * MathF.Sin(t * 19) - 2 * t))]);
    }

    static void Compass(Scenery s, float x, float z)
    {
        s.Shore(x, z, 4.6f, 3, 9, Paper);
        s.Moving("Compass", V(x, 7.4f, z), c =>
        {
            for (int i = 0; i < 8; i++)
            {
                // Even points are long, odd ones short, and i = 0 is the one that points up.
                float a = i * MathF.Tau / 8, far = i % 2 == 0 ? 5.6f : 3.4f;
                Vector3 tip = V(far * MathF.Sin(a), far * MathF.Cos(a));
                foreach (int side in new[] { -1, 1 })
                {
                    // 0.39 is nearly an eighth of half a turn, so neighbouring points meet in the
                    // notch between them.
                    var edge = V(1.15f * MathF.Sin(a + side * 0.39f), 1.15f * MathF.Cos(a + side * 0.39f));
                    // Both corners of the first row are the raised centre, so each net is a
                    // triangle of centre, tip and notch. The two halves differ in colour, which
                    // makes the point look folded.
                    c.Net(2, 2,
                        (u, v) =>
                            new Clay.Corner(u == 0 ? V(0, 0, -0.55f) : v == 0 ? tip : edge, -Vector3.UnitZ, side > 0 ? i == 0 ? Red : Ink : Light),
                        sheet: true);
                }
            }
            c.Ball(0, 0, -0.4f, 0.55f, 0.55f, 0.4f, Yellow, 10).Tube(Ink, 0.16f, 0.16f, Circle(0, 0, 0, 4.2f));
        }, (thing, time) => thing.LocalAngles = new(0, 0, 9 * MathF.Sin(time * 0.8f) + 4 * MathF.Sin(time * 2.3f)));
        // The post is not part of the moving shape, or it would swing with the needle by up to 13
        // degrees.
        s.Things.Tube(Fold, 0.34f, 0.34f, V(x, -1, z + 0.7f), V(x, 7.4f, z + 0.7f));
    }

    /// <summary>A paper boat.</summary>
    static void Boat(Scenery s, float x, float z, float turn) => s.Moving("Boat", V(x, 0, z), b =>
    {
        foreach (int side in new[] { -1, 1 })
        {
            b.Net(2, 2,
                (i, j) => new Clay.Corner(i == 0 ? V(j * 2.4f - 1.2f, -0.1f, side * 0.3f) : V(j * 4 - 2, 1.1f, side * 0.75f), V(0, 0.2f, side),
                    side > 0 ? Light : 0xfffaf0), sheet: true);
            // The upper row is one point for both corners, so the sail is a triangle.
            b.Net(2, 2,
                (i, j) => new Clay.Corner(i == 0 ? V(j * 2 - 1, 0.5f, side * 0.5f) : V(0, 2.3f, 0), V(0, 0.4f, side), side > 0 ? 0xfffaf0 : Light),
                sheet: true);
        }
        b.Tube(Red, 0.05f, 0.05f, V(-1.6f, 0.75f, -0.72f), V(1.6f, 0.75f, -0.72f));
    }, (thing, time) =>
    {
        // Position and angles are set whole on each call, so x, z and turn have to be given again.
        // Adding x to the time keeps the boats from rocking in step.
        thing.LocalPosition = V(x, 0.12f * MathF.Sin(time + x), z);
        thing.LocalAngles = new(0, turn, 7 * MathF.Sin(time * 1.2f + x));
    });
}
