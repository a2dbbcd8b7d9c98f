/*
 * Models the things at sea and on the seabed out of tubes, balls, boxes and surfaces. The methods
 * that take a Clay add their shapes to it in their own coordinates and leave the placing to the
 * caller; Island is such a caller too, as it sets down three Palms with At. BuildGull works on a
 * scene object instead: it hangs a head under the body and gives both their shapes through
 * Clay.Once. Irregular forms come from Hash, Noise and sines of fixed numbers, not from a running
 * random generator.
 */
using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Things that float and stand in the sea, in metres.</summary>
static class Harbour
{
    const int White = 0xffffff, Cream = 0xfff3dc, Red = 0xff5f5a, Yellow = 0xffd04a, Wood = 0xd79a5c, Dark = 0x8a5430, Green = 0x6cc763,
        Leaf = 0x36ab5e, Navy = 0x2b3f6b;

    public static void Palm(Clay c)
    {
        c.Tube(t => Rgb.Mix(0x9c6a3c, 0xc98f58, t), t => 0.14f - 0.06f * t, V(0, 0), V(0.08f, 0.6f), V(0.2f, 1.15f), V(0.38f, 1.7f), V(0.6f, 2.1f));
        for (int i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.9f);
            // u runs along the leaf and v across it. The middle line rises by about 0.04 near u =
            // 0.2 and then droops to 0.5 below its start, while the edges hang 0.07 lower than the
            // middle.
            c.Surface(5, 2, (u, v) => V(0.6f, 2.12f) + V(cos, 0, sin) * (1.25f * u)
                + V(-sin, 0, cos) * ((v - 0.5f) * 0.62f * MathF.Sin(MathF.PI * (0.12f + 0.8f * u)))
                + V(0, 0.35f * u - 0.85f * u * u - 0.14f * MathF.Abs(v - 0.5f)),
                (u, _) => Rgb.Mix(i % 2 == 0 ? Leaf : 0x56c46a, 0x9fe27e, u * u * 0.6f), sheet: true);
        }
        foreach (var (x, z) in new[] { (0.5f, 0.12f), (0.7f, 0.06f), (0.58f, -0.12f) }) c.Ball(x, 1.98f, z, 0.11f, 0.12f, 0.11f, Dark, 8);
    }

    /// <summary>An island of green hills with a beach.</summary>
    public static void Island(Clay c)
    {
        c.Ball(0, -0.25f, 0, 9, 0.75f, 5, 0xffe7ae)
            .Ball(0, -0.1f, 0, 6.6f, 3.2f, 3.4f, Grass(Green))
            .Ball(3.6f, -0.1f, 0.3f, 4, 2.1f, 3, Grass(0x84d672))
            .Ball(-4.2f, -0.1f, -0.4f, 3.2f, 1.7f, 2.6f, Grass(0x58b95c));
        foreach (var (x, z) in new[] { (-7f, -1.5f), (-5.6f, -2.6f), (6.6f, -1.6f) }) c.At(x, 0.2f, z, Palm, scale: 1.4f);
    }

    /// <summary>
    /// n.Y is squared, so flat tops turn light and steep sides stay dark; the sine breaks this up
    /// into streaks.
    /// </summary>
    static Func<Vector3, Rgb> Grass(Rgb colour) => n =>
        Rgb.Mix(colour * 0.82f, Rgb.Mix(colour, 0xe4ff9a, 0.35f), n.Y * n.Y + 0.12f * MathF.Sin(n.X * 17 + n.Z * 9));

    /// <summary>The harbour's lighthouse, which looks like a kettle. Its lamp shines nearly 5 metres above the ground.</summary>
    public static void Lighthouse(Clay c)
    {
        // A ring's upper radius is the next one's lower radius, so the wall has no steps: it
        // narrows from 0.86 at the ground to 0.41 at 4.25, where the gallery starts.
        for (int i = 0; i < 5; i++) c.Turned(i % 2 == 0 ? White : Red, (0.86f - i * 0.09f, i * 0.85f), (0.77f - i * 0.09f, (i + 1) * 0.85f));
        c.Turned(Navy, (0.4f, 4.25f), (0.66f, 4.3f), (0.66f, 4.42f), (0.3f, 4.42f))
            .Turned(0xfff2a0, (0.32f, 4.42f), (0.32f, 5))
            .Turned(Red, (0.5f, 5), (0, 5.5f))
            .Ball(0, 5.55f, 0, 0.09f, 0.09f, 0.09f, Yellow, 8);
        c.Tube(Red, 0.15f, 0.08f, V(0.28f, 4.52f), V(0.58f, 4.62f), V(0.74f, 4.95f), V(0.9f, 5.08f))
            .Tube(Navy, 0.045f, 0.045f,
                [.. Enumerable.Range(0, 9).Select(i => i / 8f * MathF.PI).Select(a => V(-0.52f * MathF.Cos(a), 5 + 0.85f * MathF.Sin(a)))]);
        // The windows follow the slope of the wall, which loses 0.09 in 0.85 metres, about 0.106
        // per metre. If the tower's taper changes, this has to change with it.
        foreach (float y in new[] { 1.3f, 2.9f }) c.Ball(0, y, -0.84f + 0.105f * y, 0.13f, 0.19f, 0.06f, 0x6fc8f4, 8);
        c.Box(0, 0.4f, -0.84f, 0.46f, 0.84f, 0.12f, 0.05f, Dark);
    }

    /// <summary>
    /// The player's boat, the Second Helping, as it is seen from outside, with its bow at +z. The hull is made of bands, from the keel up over the
    /// edge and down to the floor.
    /// </summary>
    public static void Boat(Clay c)
    {
        (float Width, float Y, int Colour)[] ribs =
        [
            (0.30f, -0.42f, 0xff6f5e), (0.62f, -0.30f, 0xff6f5e), (0.86f, -0.04f, 0xff6f5e), (0.90f, 0.02f, White), (0.96f, 0.18f, White),
            (0.98f, 0.22f, 0x38b0e8), (1.00f, 0.34f, 0x38b0e8), (1.02f, 0.38f, White), (1.04f, 0.46f, Yellow), (1.08f, 0.53f, Yellow),
            (1.02f, 0.60f, Yellow), (0.93f, 0.55f, Cream), (0.88f, 0.14f, Cream),
        ];
        // Half the boat's width at t, which runs from stern to bow: 0.69 at t = 0, 0.78 at a
        // third, 0 at t = 1. Max keeps rounding from making the base negative, for which Pow would
        // return NaN.
        static float Width(float t) => 0.8f * MathF.Pow(MathF.Max(0, 1 - MathF.Pow(t, 3)), 0.6f) * (0.86f + 0.14f * MathF.Min(1, t * 3));
        foreach (int s in new[] { -1, 1 })
            for (int k = 0; k + 1 < ribs.Length; k++)
            {
                Func<float, Vector3> Rib((float Width, float Y, int Colour) rib) => u =>
                {
                    // Moves the points closer together towards the bow, where the outline closes
                    // fastest: u = 0.5 already gives t = 0.75.
                    float t = 1 - (1 - u) * (1 - u);
                    // Higher ribs climb and reach further at the bow: the edge at 0.60 rises by
                    // 0.28 and ends at z = 2.03, while the keel stays level and ends at 1.26.
                    // Cream also marks the inner ribs, which stop 0.16 earlier to give the bow its
                    // thickness, so recolouring one changes the shape.
                    return V(s * Width(t) * rib.Width,
                        rib.Y + 0.4f * t * t * Math.Clamp(rib.Y + 0.2f, 0, 0.7f),
                        t * 3.0f - 1.5f + 0.75f * t * t * t * (rib.Y + 0.1f) - (rib.Colour == Cream ? 0.16f * t * t : 0));
                };
                // A band takes the colour of its first rib, so 13 ribs make 12 bands on each side,
                // and the last rib's colour paints nothing.
                c.Band(ribs[k].Colour, 18, Rib(ribs[k]), Rib(ribs[k + 1]));
            }
        for (int i = 0; i < 15; i++)
        {
            float t = (i + 0.5f) / 16;
            c.Box(0, 0.12f + 0.2f * t * t, t * 3 - 1.5f, 2 * Width(t) * 0.84f, 0.08f, 0.18f, 0.02f, i % 2 == 0 ? Wood : 0xe2ac6e);
        }
        c.Surface(1, 8, (u, v) =>
        {
            float a = v * MathF.PI;
            return V(-0.69f * MathF.Cos(a) * 1.0f, 0.54f * (1 - u) + u * (0.5f - 0.92f * MathF.Sin(a)), -1.5f);
        }, (u, _) => White, V(0, 0, 0), sheet: true);
        c.Box(0, 0.55f, -1.47f, 1.5f, 0.12f, 0.16f, 0.05f, Yellow);
        c.Box(0, 0.40f, 0.35f, 1.16f, 0.09f, 0.34f, 0.04f, Dark).Box(0, 0.38f, -0.85f, 1.24f, 0.09f, 0.34f, 0.04f, Dark);
        foreach (int s in new[] { -1, 1 })                          // foam along the hull
            c.Band(White, 24, u => V(s * Width(u) * 0.93f, 0.055f, u * 3.02f - 1.52f),
                u => V(s * (Width(u) * 0.93f + 0.07f + 0.035f * MathF.Sin(u * 23)), 0.04f, u * 3.1f - 1.54f));
        c.Turned(0x4f9be0, (0.2f, 0.16f), (0.25f, 0.5f), (0.21f, 0.5f), (0, 0.46f));
    }

    /// <summary>An outboard motor for the stern.</summary>
    public static void Motor(Clay c) => c.Box(0, 0.62f, 0, 0.34f, 0.36f, 0.34f, 0.12f, Red).Box(0, 0.47f, 0, 0.3f, 0.07f, 0.32f, 0.03f, White)
        .Tube(Navy, 0.055f, 0.05f, V(0, 0.42f, 0.02f), V(0, -0.42f, 0.02f)).Ball(0, -0.45f, 0, 0.08f, 0.07f, 0.17f, Navy, 9);

    public static void Buoy(Clay c) =>
        c.Turned(Red, (0.1f, -0.4f), (0.42f, -0.1f), (0.5f, 0.12f), (0.3f, 0.5f)).Turned(White, (0.3f, 0.5f), (0.22f, 0.75f))
        .Turned(Red, (0.22f, 0.75f), (0.1f, 1.1f)).Ball(0, 1.16f, 0, 0.14f, 0.14f, 0.14f, Yellow);

    /// <summary>A keg, high enough to sit on.</summary>
    public static void Keg(Clay c) =>
        c.Lathe(t => t is > 0.16f and < 0.26f or > 0.74f and < 0.84f ? 0x2b3f6b : 0xb5713a, 12, (0.2f, 0), (0.24f, 0.1f), (0.26f, 0.2f),
            (0.24f, 0.3f), (0.2f, 0.4f))
        .Turned(0xd79a5c, (0.2f, 0.4f), (0, 0.4f));

    /// <summary>The gull Receipt, who takes anglers' lunch. He looks along +z.</summary>
    public static void BuildGull(SceneObject gull)
    {
        gull.AddComponent<MeshRenderer>().Shape = Clay.Once("gull", Gull, 0.8f);
        var head = new SceneObject("Head", gull) { LocalPosition = V(0, 0.4f, 0.09f) };
        head.AddComponent<MeshRenderer>().Shape = Clay.Once("gull's head", GullHead, 0.8f);
        head.AddComponent<LookingAbout>();
    }

    static void Gull(Clay c)
    {
        c.Ball(0, 0.2f, 0, 0.13f, 0.13f, 0.21f, White, 12).Tube(0xb8c6da, 0.05f, 0.02f, V(0, 0.23f, -0.15f), V(0, 0.25f, -0.33f));
        foreach (int s in new[] { -1, 1 })
            c.Ball(s * 0.115f, 0.22f, -0.03f, 0.045f, 0.1f, 0.2f, 0xb8c6da, 10)
                .Tube(0xffb02e, 0.014f, 0.014f, V(s * 0.05f, 0.09f, 0), V(s * 0.05f, 0, 0.01f));
    }

    static void GullHead(Clay c)
    {
        c.Ball(0, 0, 0.03f, 0.1f, 0.1f, 0.1f, White, 12).Tube(0xffb02e, 0.035f, 0.012f, V(0, -0.015f, 0.11f), V(0, -0.03f, 0.24f));
        foreach (int s in new[] { -1, 1 }) c.Ball(s * 0.072f, 0.03f, 0.09f, 0.022f, 0.028f, 0.018f, 0x1f2a44, 7);
    }

    // Birds hold their heads still, and then turn them at once.
    sealed class LookingAbout : Component
    {
        const float Look = 1.1f;                                     // seconds until the next turn

        protected override void OnUpdate()
        {
            int look = (int)(Time.Now / Look);
            // The target depends only on the number of the current period, so it holds still for
            // 1.1 seconds. The second angle uses look / 2 and holds for two periods: at 5 seconds
            // look is 4, at 5.6 it is 5, and both give 2.
            var turn = Pose.FromAngles(20 * Hash(look, 1) - 8, 130 * Hash(look / 2, 2) - 65, 40 * Hash(look, 3) - 20);
            // An update covers 35% of the way that is left, so about 12% remains after five.
            Object.LocalRotation = Quaternion.Slerp(Object.LocalRotation, turn, 0.35f);
        }
    }

    // ---- under water ----

    public static void Seabed(Clay c)
    {
        const float wide = 26;                                       // to the sides, enough for the widest window
        // This works out to 0.5 + x / 28 whatever `wide` is, so a wider bed goes on at the sides
        // without stretching its bumps and colours.
        static float Along(float v) => 0.5f + (v - 0.5f) * wide / 14;
        c.Surface(10, 48, (u, v) => V((v * 2 - 1) * wide, 0.35f * Noise(Along(v) * 9, u * 5) + 0.25f * u * u - 0.2f, -4 + 16 * u * u + 3 * u),
            (u, v) => Rgb.Mix(0xfff2cc, 0xf2d59c, Noise(Along(v) * 22, u * 14)), V(0, -50));
        for (int i = 0; i < 9; i++)
        {
            float x = (Hash(i, 1) * 2 - 1) * 6, z = -1.5f + 7 * Hash(i, 2), r = 0.3f + 0.6f * Hash(i, 3);
            c.Ball(x, 0, z, r * 1.2f, r * 0.75f, r, n => Rgb.Mix(0x8a8fc0, 0xc4cdf0, n.Y), 20);
        }
    }

    public static void Coral(Clay c, int colour)
    {
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // The colour also seeds the heights, so corals of one colour have the same shape.
            float tall = 0.55f + 0.5f * Hash(i, colour), far = 0.12f + 0.3f * Hash(i, 5);
            Vector3 fork = V(cos * far * 0.6f, tall * 0.5f, sin * far * 0.6f), tip = V(cos * far * 1.3f, tall, sin * far * 1.3f);
            Func<float, Rgb> paint = t => Rgb.Mix((Rgb)colour * 0.92f, Rgb.Mix(colour, Rgb.White, 0.45f), t);
            c.Tube(paint, t => 0.09f - 0.03f * t, V(cos * 0.05f, 0, sin * 0.05f), fork, tip)
                .Tube(t => paint(0.4f + 0.6f * t), t => 0.065f - 0.02f * t, fork,
                    fork + V(-sin * 0.2f + cos * 0.1f, 0.24f + 0.1f * Hash(i, 8), cos * 0.2f));
        }
    }

    public static void Fan(Clay c, int colour)
    {
        // The tips sink with the square of i: they are at 0.75 in the middle and at 0.3 for the
        // outermost ribs, which thus curl down from 0.4.
        for (int i = -3; i <= 3; i++) c.Tube((Rgb)colour, 0.05f, 0.03f, V(0, 0), V(i * 0.1f, 0.4f), V(i * 0.2f, 0.75f - 0.05f * i * i));
        c.Ball(0, 0.42f, 0, 0.52f, 0.4f, 0.03f, Rgb.Mix(colour, Rgb.White, 0.25f), 12);
    }

    public static void Starfish(Clay c) => c.At(0, 0.05f, 0, s => s.Cushion(0xff8a5c, 0.07f, Clay.Star(0.3f, 0.13f), 0.6f, 40), turnX: 82);

    /// <summary>Ribbons that sway with the current.</summary>
    public static void Weed(Clay c, int seed)
    {
        for (int i = 0; i < 5; i++)
        {
            // This uses the numbers from seed to seed + 3, so weeds whose seeds are less than 4
            // apart share some of them.
            float x = 0.5f * (Hash(i, seed) - 0.5f), z = 0.4f * (Hash(i, seed + 1) - 0.5f), tall = 0.9f + 1.3f * Hash(i, seed + 2),
                turn = Hash(i, seed + 3) * 3;
            c.Net(10, 3, (row, j) =>
            {
                // 9 is the number of rows less one, so t goes from 0 at the root to 1 at the tip;
                // j - 1 gives one edge, the middle and the other edge.
                float t = row / 9f, side = (j - 1) * 0.085f * MathF.Sin(MathF.PI * (0.1f + 0.88f * t));
                return new Clay.Corner(V(x + side * MathF.Cos(turn) + 0.1f * MathF.Sin(t * 5 + i), t * tall, z + side * MathF.Sin(turn)),
                    V(MathF.Sin(turn), 0.5f, -MathF.Cos(turn)), Rgb.Mix(0x1f8f6a, 0x8fe07a, t), default, t);
            }, sheet: true);
        }
    }
}
