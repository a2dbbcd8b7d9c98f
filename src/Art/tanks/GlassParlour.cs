/*
 * Builds a furnished room into a given Scenery, from the back wall at z = 7 towards the viewer at
 * lower z. Build lays wallpaper, panelling, floor and rug first, then calls one helper for each
 * piece of furniture. Helpers that need glow or light rays take the whole Scenery, while chair and
 * table need only a Clay. Nothing is stored between calls. Flat things are layered by small steps
 * in z or height, so these small numbers decide what covers what.
 */
using System.Numerics;
using static Brinecast.Art.Maths;
using static Brinecast.Art.TankRooms;

namespace Brinecast.Art;

/// <summary>A living room under water, with its furniture, its pictures and a lamp that is still on.</summary>
static class GlassParlour
{
    const int Violet = 0x8f6ad8, Lilac = 0xb89af0, White = 0xfff8f4, Gold = 0xffc24a, Rose = 0xff7f9c, Wood = 0x9a5f4a;

    public static void Build(Scenery s)
    {
        // One row of 60 stripes, each 0.6 wide. It begins at 1.4 above the floor, just under the
        // upper edge of the panelling at 1.45, so that no gap shows between them.
        s.Ground.Patchwork(1, 60, (u, v) => V((v * 2 - 1) * 18, float.Lerp(Floor + 1.4f, Surface + 2, u), 7),
            (_, column) => column % 2 == 0 ? Violet : Lilac, V(0, 0, 99), sheet: true);
        s.Ground.Brick(0, Floor + 0.6f, 6.95f, 36, 1.7f, 0.3f, White).Brick(0, Floor + 1.5f, 6.8f, 36, 0.16f, 0.3f, Gold);
        // 17 raised panels, 1.5 wide and 2.1 apart. Their front at z = 6.7 lies 0.1 before the
        // white boards, and so they stand out.
        for (int i = -8; i <= 8; i++) s.Ground.Brick(i * 2.1f, Floor + 0.65f, 6.75f, 1.5f, 1, 0.1f, 0xe8dcf4);
        // 12 rows over a depth of 12 and 34 columns over a width of 37 make the tiles nearly
        // square. The last row ends at z = 7, where the wallpaper stands.
        s.Ground.Patchwork(12, 34, (u, v) => V((v * 2 - 1) * 18.5f, Floor, -5 + 12 * u),
            (row, column) => (row + column) % 2 == 0 ? 0xf8f0ff : 0x7a5cc0, V(0, -50), sheet: true);
        // The ring and the middle lie 0.02 above the rose disc, as surfaces at the same height
        // would flicker. These two can share a height because they don't overlap: the ring ends at
        // 2.5, the middle at 1.3.
        s.Ground.Turned(Rose, (3.1f, Floor + 0.04f), (0, Floor + 0.04f))
            .Turned(Gold, (2.7f, Floor + 0.06f), (2.5f, Floor + 0.06f))
            .Turned(0xffa8c0, (1.3f, Floor + 0.06f), (0, Floor + 0.06f));
        s.Backdrop(V(0, 1, 7.6f), 24, 14, (-1, Violet), (1, Lilac));            // seen beside the room when the game's window is very wide
        Sky(s, 0xf4d8ff, 0x8f6ad8);

        Window(s, 0, 0.2f, 6.7f);
        Portrait(s, -3.5f, 1.3f, 0xff9a4a, 0x5fb4e0);
        Portrait(s, 3.5f, 1.6f, 0x6fd0a0, 0xf0a8c0);
        Chair(s.Things);
        Lamp(s, 2.45f, 3.2f);
        // a flower pot, in which weed grows
        s.Things.At(3.4f, Floor, 4.4f, p => p.Turned(0xf4a86a, (0.45f, 0), (0.62f, 0.8f), (0.7f, 0.8f), (0.7f, 0.95f), (0.5f, 0.95f))
            .Turned(Wood, (0.5f, 0.95f), (0, 0.9f)));
        Table(s.Things);
        Chandelier(s);
    }

    static void Window(Scenery s, float x, float y, float z)
    {
        const float half = 1.5f, tall = 2.2f;
        s.Lights.Net(10, 13, (i, j) =>
        {
            // The divisors 6 and 9 belong to the 13 columns and 10 rows of the net: u runs from -1
            // to 1 and t from 0 to 1. The pane's upper edge is at y + 1 at the sides and y + 2.35
            // in the middle, just within the arch of the frame. Max keeps a rounding error from
            // giving the root of a negative number.
            float u = j / 6f - 1, top = tall + half * MathF.Sqrt(MathF.Max(0, 1 - u * u)) * 0.9f, t = i / 9f;
            return new Clay.Corner(V(x + u * half, y - 1.6f + t * (top + 0.4f), z), -Vector3.UnitZ, Rgb.Mix(0xf8a860, 0xffe8a8, t));
        }, sheet: true);
        // One unbroken line: up one side, over the arch in 13 points from pi to 0, and down the
        // other side.
        Vector3[] frame = [V(x - half, y - 1.7f, z), V(x - half, y + 0.9f, z),
            .. Enumerable.Range(0, 13).Select(i => MathF.PI - i * MathF.PI / 12)
                .Select(a => V(x + half * MathF.Cos(a), y + 1 + half * 0.95f * MathF.Sin(a), z)),
            V(x + half, y - 1.7f, z)];
        s.Things.Tube(White, 0.19f, 0.19f, frame).Tube(White, 0.09f, 0.09f, V(x, y - 1.7f, z - 0.05f), V(x, y + 2.4f, z - 0.05f));
        // The highest bar is at y + 1, where the arch begins; any higher, a bar of full width
        // would stick out of the frame.
        foreach (float bar in new[] { -0.8f, 0.1f, 1 })
            s.Things.Tube(White, 0.07f, 0.07f, V(x - half, y + bar, z - 0.05f), V(x + half, y + bar, z - 0.05f));
        s.Things.Brick(x, y - 1.7f, z - 0.25f, 2 * half + 0.7f, 0.24f, 0.7f, White);
        // v runs outward from the window, and 19 radians make about three folds. The same sine
        // moves the cloth and mixes its colour, so the parts that come forward are the pale ones.
        // The inner edge swings aside by up to 0.25 and the outer one stays straight.
        foreach (int side in new[] { -1, 1 })                        // curtains in folds
            s.Ground.Surface(8, 8, (u, v) => V(x + side * (half + 0.1f + 0.75f * v + 0.25f * MathF.Sin(u * 3) * (1 - v)), y + 2.5f - 4.3f * u,
                z - 0.35f - 0.12f * MathF.Sin(v * 19)), (_, v) => Rgb.Mix(Rose, 0xffb0c0, 0.5f + 0.5f * MathF.Sin(v * 19)), V(x, y, 99), sheet: true);
        s.Things.Tube(Gold, 0.1f, 0.1f, V(x - 2.7f, y + 2.6f, z - 0.35f), V(x + 2.7f, y + 2.6f, z - 0.35f));
        s.Shine(x, y + 0.4f, z - 0.8f, 4.2f, 0xffd890, 0.25f);
        // The rays start 0.8 apart at the window and land 2.2 apart on the floor, so they fan out
        // into the room.
        for (int i = -1; i <= 1; i++) s.Ray(V(x + i * 0.8f, y + 1.4f, z - 0.5f), V(x + i * 2.2f - 0.5f, Floor, 0.5f), 0.3f, 0.9f, 0xffe0a8, 0.26f);
    }

    /// <summary>The portrait of a fish in a frame.</summary>
    static void Portrait(Scenery s, float x, float y, int fish, int ground) => s.Things.At(x, y, 6.75f, p =>
    {
        // Each layer reaches further forward than the one before: frame 0.1, background 0.18, fish
        // 0.26, eye 0.29. A thicker layer would swallow the next.
        p.Box(0, 0, 0, 1.7f, 2.1f, 0.2f, 0.1f, Gold)
            .Box(0, 0, -0.08f, 1.3f, 1.7f, 0.2f, 0.04f, ground)
            .Ball(0.05f, -0.1f, -0.18f, 0.42f, 0.3f, 0.08f, fish, 13)
            .Ball(-0.2f, -0.02f, -0.26f, 0.07f, 0.08f, 0.03f, 0x2b3f6b, 7);
        // The tail fin sits at the end away from the eye; the two dark boxes are brim and crown of
        // a hat.
        p.At(0.5f, -0.1f, -0.18f, t => t.Cushion(fish, 0.05f, Clay.Star(0.26f, 0.15f, 3), 0.5f, 30), turnZ: 90)
            .Box(-0.05f, 0.26f, -0.2f, 0.3f, 0.22f, 0.08f, 0.03f, 0x3a3f6b).Box(-0.05f, 0.16f, -0.2f, 0.5f, 0.05f, 0.1f, 0.02f, 0x3a3f6b);
    });

    static void Chair(Clay c) => c.At(-2.45f, Floor, 3.3f, a =>
    {
        a.Box(0, 0.75f, 0, 1.8f, 0.6f, 1.5f, 0.24f, 0xff94a8).Box(0, 1.65f, 0.65f, 1.9f, 2.1f, 0.5f, 0.25f, Rose);
        foreach (int side in new[] { -1, 1 })
            a.Box(side * 0.98f, 1.05f, 0, 0.42f, 0.9f, 1.6f, 0.2f, Rose).Ball(side * 0.7f, 0.25f, -0.45f, 0.13f, 0.3f, 0.13f, Wood, 8);
        a.Box(0.1f, 1.3f, 0.2f, 0.85f, 0.75f, 0.3f, 0.14f, Gold);
    }, turnY: -28);

    static void Lamp(Scenery s, float x, float z)
    {
        s.Things.At(x, Floor, z, l => l.Turned(Gold, (0.5f, 0), (0.45f, 0.12f), (0.1f, 0.2f)).Tube(Gold, 0.07f, 0.07f, V(0, 0.1f), V(0, 3)));
        // The shade begins at 2.8, so the pole, 3 long, ends inside it. The sine makes it palest
        // at half height and orange at both edges.
        s.Lights.At(x, Floor + 2.8f, z,
            l => l.Lathe(t => Rgb.Mix(0xffb860, 0xfff2c0, MathF.Sin(t * MathF.PI)), 8, true, (0.85f, 0), (0.72f, 0.4f), (0.45f, 0.95f)));
        s.Shine(x, Floor + 3.2f, z - 0.9f, 2.6f, 0xffb050, 0.6f);
    }

    static void Table(Clay c) =>
        c.At(-0.9f, Floor, 4.5f,
            t => t.Turned(Wood, (0.6f, 0), (0.12f, 0.15f), (0.12f, 0.95f))
                .Turned(0xc08468, (0.1f, 0.93f), (1, 0.95f), (1, 1.08f), (0, 1.1f))
                .Ball(0, 1.5f, 0, 0.42f, 0.36f, 0.42f, 0x8fe0e0, 14)
                .Ball(0, 1.86f, 0, 0.09f, 0.09f, 0.09f, Gold, 7)
                .Tube(0x8fe0e0, 0.09f, 0.05f, V(0.34f, 1.45f), V(0.6f, 1.6f), V(0.7f, 1.82f))
                .Tube(0x8fe0e0, 0.05f, 0.05f, V(-0.36f, 1.66f), V(-0.66f, 1.6f), V(-0.6f, 1.36f), V(-0.38f, 1.34f)));

    static void Chandelier(Scenery s)
    {
        s.Things.Tube(Gold, 0.06f, 0.06f, V(0, 6, 4), V(0, 3.9f, 4)).Tube(Gold, 0.07f, 0.07f, Circle(0, 3.6f, 4, 1.3f, 24, 1));
        for (int i = 0; i < 8; i++)
        {
            // The lights and drops follow the same ellipse as the golden ring, 1.3 wide and 1
            // deep: change these together. The lights stand on the ring at 3.6, the drops hang
            // below it.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            s.Lights.Ball(1.3f * cos, 3.85f, 4 + sin, 0.13f, 0.2f, 0.13f, 0xfff0b8, 8);
            s.Things.Ball(1.3f * cos, 3.3f, 4 + sin, 0.09f, 0.18f, 0.09f, 0xd8f0ff, 7);
        }
        s.Shine(0, 3.8f, 3, 3, 0xffd080, 0.45f);
    }
}
