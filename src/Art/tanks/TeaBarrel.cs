/*
 * Models the inside of a barrel into the Scenery that TankRooms.Build hands over. Build takes
 * wall, ground and water surface from TankRooms and then adds what belongs to this tank: the
 * window with its view, rays, a cup, sugar and a swinging tea bag. Solid things go to Ground and
 * Things, while the view through the window goes to Lights. Positions are in the tank's own space,
 * where a smaller z is nearer to the viewer.
 */
using System.Numerics;
using static Brinecast.Art.Maths;
using static Brinecast.Art.TankRooms;

namespace Brinecast.Art;

/// <summary>A barrel that held tea, and still does a little. Through its window one sees the harbour's lighthouse.</summary>
static class TeaBarrel
{
    const int Gold = 0xffc24a, Cream = 0xfff6e4, Coral = 0xff6f5e;

    public static void Build(Scenery s)
    {
        // The 26 columns are the staves. The row is ignored, so a stave keeps one colour from
        // bottom to top, and odd ones are darker to show the joints.
        Wall(s.Ground, 8, 4, 26, (_, column) => Rgb.Mix(0x8a4c34, 0xc07a48, Hash(column, 3)) * (column % 2 == 0 ? 1 : 0.86f));
        // The hoops' radii, 9.75 and 7.8, stay just inside the wall, which measures 8 * 1.25 = 10
        // across and 8 in depth around the same centre.
        foreach (float y in new[] { -1.9f, 3.6f })
            s.Things.Tube(Gold, 0.2f, 0.2f, Arc(0, y, -1, 9.75f, 190, -10, 24, 7.8f));
        Ground(s.Ground, 0xb8743c, 0xf4c88a);
        // The shift of -0.06 moves the brightest spot to x = -0.06 * 24 = -1.44, close above the
        // window at -1.1.
        Sky(s, 0xfff2c0, 0xf0a850, -0.06f);

        Window(s, -1.1f, 1.4f, 6.1f, 1.6f);
        // The light begins at the window's lower edge, or it would hide the lighthouse.
        for (int i = 0; i < 3; i++) s.Ray(V(-1.1f + 0.5f * (i - 1), 0, 6.2f), V(0.6f + 1.7f * (i - 1), -3.4f, 0.5f), 0.35f, 1.0f, 0xffd890, 0.42f);
        Cup(s.Things);
        Sugar(s.Things);
        // a teaspoon that stands in the sand
        s.Things.At(-3.5f, Floor, 4.6f,
            p => p.Tube(0xe8eef8, 0.13f, 0.1f, V(0, 0), V(0.1f, 2), V(0, 3.4f)).Ball(0, 4, 0, 0.55f, 0.8f, 0.16f, 0xdfe8f6, 14), turnZ: 9);
        // The thread starts at the shape's origin, which hangs at the surface, y = 5, so the bag
        // swings from there. The three rates differ, so the swings drift apart instead of
        // repeating together.
        s.Moving("TeaBag", V(2.0f, 5, 3.4f), bag => bag.Tube(Cream, 0.025f, 0.025f, V(0, 0), V(0, -2.5f))
            .Box(0, -3.1f, 0, 1, 1.15f, 0.3f, 0.13f, 0xf4dfb4)
            .Ball(0, -3.3f, -0.1f, 0.38f, 0.3f, 0.1f, 0xb87a44, 12)
            .Box(0, -2.56f, 0, 0.28f, 0.14f, 0.34f, 0.04f, Coral), (bag, time) =>
            bag.LocalAngles = new(3 * MathF.Sin(time * 0.7f), 20 * MathF.Sin(time * 0.31f), 5 * MathF.Sin(time * 0.53f)));
        foreach (var (x, z, r) in new[] { (-0.4f, 2.6f, 0.32f), (0.5f, 4.6f, 0.45f), (-2.4f, 0.2f, 0.24f), (1.2f, 0.4f, 0.2f) })
            s.Ground.Ball(x, Floor + 0.2f, z, r * 1.3f, r * 0.8f, r, n => Rgb.Mix(0x8a5c6a, 0xd8a894, n.Y), 14);
    }

    static void Window(Scenery s, float x, float y, float z, float r)
    {
        s.Things.Tube(Gold, 0.28f, 0.28f, Circle(x, y, z, r))
            .Tube(Gold, 0.08f, 0.08f, V(x - r, y, z), V(x + r, y, z))
            .Tube(Gold, 0.08f, 0.08f, V(x, y - r, z), V(x, y + r, z));
        for (int i = 0; i < 8; i++)
        {
            // The half step puts the rivets at 22.5, 67.5 degrees and so on, between the ends of
            // the crossbars.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
            s.Things.Ball(x + r * cos, y + r * sin, z - 0.26f, 0.11f, 0.11f, 0.08f, Cream, 8);
        }
        s.Lights.At(x, y, z + 0.2f, w =>
        {
            w.Net(12, 25, (i, j) =>
            {
                // Column 24 falls on column 0 and closes the disc. Heights below -0.55 are sea,
                // the rest is sky.
                var (sin, cos) = MathF.SinCos(j * MathF.Tau / 24);
                float d = r * i / 11f;
                return new Clay.Corner(V(d * cos, d * sin), -Vector3.UnitZ,
                    d * sin < -0.55f ? Rgb.Mix(0x6fd4e8, 0x3f9fd8, -d * sin / r) : Rgb.Mix(0xffe0a8, 0x5fb4f4, 0.5f + d * sin / r / 2));
            }, sheet: true);
            // the lighthouse, seen through the window
            for (int i = 0; i < 4; i++)
                w.Net(2, 2,
                    (a, b) => new Clay.Corner(V(0.75f + (b * 2 - 1) * (0.24f - 0.03f * (i + a)), -0.55f + 0.32f * (i + a), -0.03f), -Vector3.UnitZ,
                        i % 2 == 0 ? 0xffffff : Coral), sheet: true);
            // The lighthouse's cap. The tower ends at -0.55 + 4 * 0.32 = 0.73, just under the
            // cap's base at 0.75. Each layer lies 0.01 or more nearer than the one behind, so they
            // do not flicker into each other.
            w.Net(2, 9, (a, b) =>
            {
                var (sin, cos) = MathF.SinCos(b * MathF.PI / 8);
                return new Clay.Corner(V(0.75f + 0.2f * a * cos, 0.75f + 0.2f * a * sin, -0.04f), -Vector3.UnitZ, Coral);
            }, sheet: true);
        });
        s.Shine(x, y, z - 0.6f, 4.4f, 0xff9a40, 0.26f);
    }

    /// <summary>A cup that lies on its side, like a cave.</summary>
    static void Cup(Clay c) => c.At(2.1f, Floor + 0.8f, 3.3f, cup => cup
        .Lathe(t => t is > 0.42f and < 0.58f ? Coral : Cream, 40, true, (0.35f, -0.85f), (0.75f, -0.7f), (0.95f, -0.1f), (1, 0.5f), (1.06f, 0.85f))
        .Tube(Gold, 0.05f, 0.05f, Circle(0, 0.85f, 0, 1.06f, 28, 1.06f))
        .Tube(Cream, 0.11f, 0.11f, V(0.9f, 0.45f), V(1.4f, 0.5f), V(1.55f, 0.05f), V(1.3f, -0.35f), V(0.82f, -0.3f)), turnX: -52, turnY: 24,
        turnZ: 62, scale: 0.95f);

    static void Sugar(Clay c)
    {
        (float X, float Y, float Z, float Turn)[] cubes =
        [
            (-2.5f, 0, 2.2f, 12), (-1.75f, 0, 2.5f, -20), (-2.2f, 0, 3.1f, 30), (-2.2f, 0.72f, 2.5f, 38), (-3.2f, 0, 2.9f, -8),
            (-2.75f, 0.7f, 3.0f, 14), (-2.4f, 1.42f, 2.75f, 5),
        ];
        // The layers are about one edge, 0.72, apart, so a new cube needs a height near 0, 0.72 or
        // 1.42. Its turn also picks its tint.
        foreach (var (x, y, z, turn) in cubes)
            c.At(x + 0.45f, Floor + 0.4f + y, z, cube => cube.Box(0, 0, 0, 0.72f, 0.72f, 0.72f, 0.09f, Rgb.Mix(0xffffff, 0xf4e4d0, Hash((int)turn))),
                turnY: turn);
    }
}
