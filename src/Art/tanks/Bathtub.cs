/*
 * Fills a given Scenery with a bathtub scene: tiles, porcelain and sponge go mostly into its
 * Ground and Things, the foam into its Lights. Build does it in one pass, and hands the duck and
 * the sponge to a helper each. No state is kept between calls, and the scatter comes from Hash of
 * loop numbers. Parts are tied together only by equal coordinates, so whoever moves one must also
 * move its shadow, rim or chain.
 */
using static Brinecast.Art.Maths;
using static Brinecast.Art.TankRooms;

namespace Brinecast.Art;

/// <summary>A bathtub from within: warm and bright, with foam on the water and a duck at the bottom.</summary>
static class Bathtub
{
    // Porcelain is darker than white, or pale fishes couldn't be seen in front of it.
    const int White = 0xffffff, Porcelain = 0xb4d8ea, Gold = 0xffc24a, Yellow = 0xffd43a, Pink = 0xff9ab8, Blue = 0x6fb8f0;

    public static void Build(Scenery s)
    {
        int[] tiles = [0xa8e4e4, 0x7cd2d6, 0xcceef2, 0x90c4ee];
        // Rows 11 and 13 alternate pink and white, and row 0 is plain. Elsewhere one hash picks a
        // tile, which needs a value below 1 to stay inside the array; the swapped arguments draw
        // another for the brightness.
        Wall(s.Ground, 8, 18, 52, (row, column) => row is 11 or 13 ? column % 2 == 0 ? Pink : White : row == 0 ? White
            : Rgb.Mix(tiles[(int)(Hash(row, column) * 4)], White, 0.25f * Hash(column, row)));
        // the porcelain runs from the floor up the wall
        s.Things.Surface(9, 24, (u, v) =>
        {
            // v sweeps from -100 to 100 degrees, which leaves the front open. The radius is full
            // at u = 0.625; from 0.62 on the height climbs to 1.98, and the test also keeps the
            // power's base from being negative.
            var (sin, cos) = MathF.SinCos((v * 2 - 1) * 100 * Degree);
            float r = 7.4f * MathF.Min(1, u * 1.6f), y = u < 0.62f ? 0.12f * u : 0.08f + MathF.Pow((u - 0.62f) / 0.38f, 1.7f) * 1.9f;
            return V(r * 1.28f * sin, Floor + y, -1 + r * cos);
        }, (u, _) => Rgb.Mix(Porcelain, White, Smooth(0.55f, 1, u)), V(0, -20, 30), sheet: true);
        s.Things.Surface(1, 2, (u, v) => V((v * 2 - 1) * 10, Floor, -6 + 5.5f * u), (_, _) => Porcelain, V(0, -9));
        // These are the places of duck, sponge, soap and plug. The height of 0.08 lies just above
        // the bottom, which rises to 0.074.
        foreach (var (x, z, wide) in new[] { (1.75f, 3.1f, 1.7f), (-2.5f, 3.6f, 1.7f), (0.2f, 3.6f, 1.2f), (-1.35f, 2.6f, 0.8f) })
            s.Shadow(x, z, wide, 0.7f * wide, 0.4f, Floor + 0.08f);
        s.Things.Tube(Gold, 0.13f, 0.13f, Arc(0, Floor + 2.02f, -1, 9.4f, 190, -10, 24, 7.35f));
        Sky(s, White, 0x9fe8f4);
        // The colour lambda captures i itself, so it gives the right colour only while this round
        // of the loop runs.
        for (int i = 0; i < 46; i++)
            s.Lights.Ball((Hash(i, 1) * 2 - 1) * 7, Surface + 0.1f, 1 + 6 * Hash(i, 2), 0.4f + 0.5f * Hash(i, 3), 0.35f, 0.5f,
            n => Rgb.Mix(i % 3 == 0 ? 0xffc8e0 : 0xb8e8ff, White, 0.4f - 0.6f * n.Y), 9);

        Duck(s.Things);
        Sponge(s);
        s.Things.At(0.2f, Floor + 0.28f, 3.6f,
            soap => soap.Box(0, 0, 0, 1.4f, 0.46f, 0.9f, 0.22f, Pink).Box(0, 0.2f, 0, 1.1f, 0.18f, 0.56f, 0.08f, 0xffc4d8), turnY: 24);
        // tap and chain
        s.Things.Tube(Gold, 0.3f, 0.26f, V(2.2f, 3.2f, 7), V(2.2f, 3.4f, 5.6f), V(2.2f, 3.1f, 4.9f), V(2.2f, 2.5f, 4.8f));
        s.Things.Tube(Gold, 0.16f, 0.16f, V(1.2f, 3.4f, 6.3f), V(3.2f, 3.4f, 6.3f));
        foreach (float x in new[] { 1.3f, 3.1f }) s.Things.Ball(x, 3.4f, 6.2f, 0.34f, 0.34f, 0.3f, x < 2 ? 0xff7f78 : Blue, 12);
        for (int i = 0; i < 30; i++)                                 // from the plug behind the sponge up to the rim
        {
            // The cube keeps the chain low at first: 0.36 above the floor halfway, 2.02 at the
            // end, level with the golden rim.
            float t = i / 29f;
            s.Things.Ball(-1.5f - 2.5f * t, Floor + 0.12f + 1.9f * t * t * t, 2.7f + 2.9f * t, 0.1f, 0.1f, 0.1f, Gold, 8);
        }
        s.Things.At(-1.35f, Floor, 2.6f,
            plug => plug.Turned(0x4a5f8a, (0.5f, 0), (0.42f, 0.2f), (0, 0.24f)).Tube(Gold, 0.05f, 0.05f, Circle(0, 0.34f, 0, 0.13f, 12)));
    }

    static void Duck(Clay c) => c.At(1.75f, Floor + 0.85f, 3.1f, d =>
    {
        d.Ball(0, 0, 0, 1.05f, 0.8f, 0.8f, Yellow, 20).Ball(-0.55f, 1.15f, 0, 0.62f, 0.62f, 0.6f, Yellow, 18)
            .Tube(Yellow, 0.4f, 0.08f, V(0.7f, 0.15f), V(1.2f, 0.65f)).Ball(0.2f, 0.1f, -0.72f, 0.55f, 0.36f, 0.16f, 0xffe27a, 12)
            .Ball(-1.2f, 1.02f, 0, 0.3f, 0.11f, 0.26f, 0xff8a2a, 11);
        // Rim, glass and pupil each reach a little further out (-1.11, -1.16, -1.19), or the
        // larger ball would hide the smaller.
        foreach (int side in new[] { -1, 1 })                        // goggles
            d.Ball(-0.98f, 1.32f, side * 0.26f, 0.13f, 0.25f, 0.24f, 0xff6f78, 12).Ball(-1.06f, 1.32f, side * 0.27f, 0.1f, 0.19f, 0.18f, 0xd0f6ff, 10)
                .Ball(-1.14f, 1.30f, side * 0.27f, 0.05f, 0.09f, 0.08f, 0x2b3f6b, 8);
        d.Tube(0xff6f78, 0.05f, 0.05f, Circle(-0.55f, 1.36f, 0, 0.6f, 20, 0.6f));
    }, turnY: 38);

    static void Sponge(Scenery s) => s.Ground.At(-2.5f, Floor + 0.8f, 3.6f, b =>
    {
        b.Box(0, 0, 0, 1.9f, 1.5f, 1.1f, 0.3f, 0xffc86a);
        // The pores stay within the edges of the front face at -0.55 and stand out of it by only
        // 0.02.
        for (int i = 0; i < 16; i++)
            b.Ball((Hash(i, 7) - 0.5f) * 1.5f, (Hash(i, 8) - 0.5f) * 1.1f, -0.54f, 0.06f + 0.1f * Hash(i, 9), 0.07f + 0.08f * Hash(i, 9), 0.03f,
                0xe09a3c, 7);
    }, turnY: -22, turnZ: 7);
}
