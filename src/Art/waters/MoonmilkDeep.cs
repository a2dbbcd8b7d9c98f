/*
 * Fills a Scenery with a crescent moon on a hill, milk that runs from it into the water, glowing
 * pools, floating drops and rocks like cats. Build places it all and calls Cat for each rock. The
 * moon and the pools go into Lights to stay bright at night, and the drops are added with Moving
 * because they bob by themselves.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Pale water that glows at night: it is milk, which runs out of the moon. Rocks in the shape of cats sit around it.</summary>
static class MoonmilkDeep
{
    const int Milk = 0xf4f8ff, Pale = 0xc8d4f8, Blue = 0x8fa0e0, Night = 0x5a5f9c, Gold = 0xffe6a0;

    public static void Build(Scenery s)
    {
        s.Haze = 0xe0e4ff;
        s.HazeShare = 0.6f;
        s.Water = 0x6fa4ec;
        s.Shallows = 0xb8e8ff;
        s.WaterShare = 1;
        s.WaterGlow = 0.6f;
        s.Ground.Ridge(-60, 50, 170, Land.Rolling(3, 13, 7), 0xa8b0e8, 0xd8e0ff);
        s.Ground.Ridge(50, 175, 145, Land.Rolling(6, 20, 3, 9), 0x98a0e0, 0xd0d8ff);
        s.Ground.Ridge(175, 300, 180, Land.Rolling(3, 13, 4), 0xa8b0e8, 0xd8e0ff);

        // the moon's crescent lies on a hill, and milk runs from its lower tip
        const float x = 5, z = 62;
        // The radius swells from 0.25 at the tips to 2.85 in the middle. Max is needed as the sine
        // of MathF.PI is a tiny negative number, of which Pow would make NaN.
        s.Lights.At(x, 10.6f, z, m => m.Tube(_ => 0xfff0bc, t => 0.25f + 2.6f * MathF.Pow(MathF.Max(0, MathF.Sin(t * MathF.PI)), 0.8f),
            Arc(0, 0, 0, 7.8f, 60, 295, 30)), turnZ: 16);
        // The face has the same centre and tilt as the crescent, and lies about 2.9 in front, near
        // the surface of its thickest part; change both together.
        s.Things.At(x, 10.6f, z, m =>
        {
            m.Tube(0x8a90c8, 0.16f, 0.16f, V(-8, 1.9f, -2.95f), V(-7.3f, 1.35f, -3.05f), V(-6.5f, 1.8f, -2.8f))
                .Ball(-7.9f, -0.1f, -2.75f, 0.8f, 0.5f, 0.25f, 0xffb8a0, 10)
                .Tube(0x8a90c8, 0.15f, 0.15f, V(-6.7f, -1.1f, -2.9f), V(-6.1f, -1.6f, -2.75f), V(-5.5f, -1.3f, -2.3f));
        }, turnZ: 16);
        s.Shine(x, 11, z + 3, 17, 0xffe0a0, 0.75f);
        // The milk starts near the lower tip, which the tilt brings to about x + 5.1 and 4.7 high.
        // It falls with the square of u, like a thrown stream, and widens from 1.8 to 3.4.
        s.Things.Surface(12, 8, (u, v) => V(x + 5.6f + 2.1f * u + (v - 0.5f) * (1.8f + 1.6f * u), 4.6f - 4.6f * u * u, z - 0.6f - 2.6f * u),
            (u, v) => Rgb.Mix(0xdce8ff, Milk, 0.5f + 0.5f * MathF.Sin(v * 22 + u * 3)), sheet: true);
        s.Shore(x, z, 5.4f, 3, 12, Gold);
        s.Ground.Hill(x, z + 1, 7.5f, 3.4f, 4, (h, _) => Rgb.Mix(Pale, Milk, h), 3, 0.15f, 0.8f, 9);

        Cat(s, -4.6f, 48, 3.4f, 24, Night);
        Cat(s, -8.6f, 55, 4.8f, 32, Blue);
        Cat(s, 14.5f, 54, 3.9f, -42, 0x7a7fc0);
        Cat(s, 40, 22, 7, -60, Night);
        Cat(s, 43, -30, 5, -110, Blue);
        foreach (var (px, pz, r) in new[]
        {
            (1.5f, 42f, 2.2f), (9f, 44f, 2.8f), (-2f, 34f, 1.5f), (6.5f, 32f, 1.6f), (18f, 46f, 3f), (-10f, 40f, 2.4f),
        })
        {
            s.Shore(px, pz, r, r * 0.6f);
            // The height of 0.09 keeps the milk above the foam that Shore lays at 0.06.
            s.Lights.Surface(2, 18, (u, v) => V(px + r * u * MathF.Cos(v * MathF.Tau), 0.09f, pz + r * 0.6f * u * MathF.Sin(v * MathF.Tau)),
                (u, _) => Rgb.Mix(Milk, 0xd0f0ff, u), V(px, -9, pz));
            s.Shine(px, 0.4f, pz - 0.3f, r * 1.8f, 0x70a8ff, 0.6f);
        }
        // drops that have not come down yet
        for (int i = 0; i < 7; i++)
        {
            float dx = 6.5f + i * 2.1f, dy = 8 + 6 * Hash(i, 6), dz = 52 + 9 * Hash(i, 7), size = 0.35f + 0.35f * Hash(i, 8), phase = i * 1.7f;
            // Each drop moves around its own start with its own phase, so they don't rise in step.
            // Its glow is part of one still shape and stays at the middle of the path.
            s.Moving("Drop", V(dx, dy, dz), d => d.Ball(0, 0, 0, size, size, size, Milk, 9).Turned(Milk, (size * 0.8f, size * 0.55f), (0, size * 2)),
                (thing, time) => thing.LocalPosition = V(dx, dy + 0.7f * MathF.Sin(time * 0.7f + phase), dz));
            s.Shine(dx, dy, dz - 0.5f, size * 4, 0xb0d8ff, 0.6f);
        }
    }

    /// <summary>A rock in the shape of a sitting cat, seen from behind and a little from the side, with its tail curled up.</summary>
    static void Cat(Scenery s, float x, float z, float size, float turn, Rgb colour)
    {
        // Shore lies outside At and needs the size multiplied in; the shapes below get it from
        // `scale`.
        s.Shore(x, z, size * 0.62f, size * 0.55f, size * 1.8f, colour);
        Rgb Fur(Vector3 n) => Rgb.Mix(colour * 0.85f, Rgb.Mix(colour, Rgb.White, 0.35f), 0.4f + 0.6f * n.Y);
        s.Ground.At(x, -0.2f, z, c =>
        {
            c.Lathe(t => Rgb.Mix(colour * 0.85f, Rgb.Mix(colour, Rgb.White, 0.2f), t), 16, (0.6f, -0.1f), (0.72f, 0.3f), (0.64f, 0.75f),
                (0.46f, 1.15f), (0.34f, 1.45f), (0.3f, 1.7f))
                .Ball(0, 1.85f, 0.04f, 0.48f, 0.4f, 0.42f, Fur, 22);
            foreach (int side in new[] { -1, 1 }) c.At(side * 0.23f, 2.03f, 0.08f, e => e.Turned(colour, (0.2f, 0), (0, 0.48f)), turnZ: -side * 14);
            c.Tube(colour, 0.13f, 0.1f, V(0.3f, 0.25f, -0.4f), V(0.85f, 0.2f, -0.55f), V(1.15f, 0.45f, -0.45f), V(1.1f, 0.85f, -0.4f));
        }, turnY: turn, scale: size);
    }
}
