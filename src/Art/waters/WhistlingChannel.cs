/*
 * Builds a channel with holed rocks on the left and a row of stone pipes on the right, and puts
 * windmills, trees and kites around them. Build writes the places out by hand, so what stands or
 * lies on a rock has to be moved along with it. Sails and kites go through Scenery.Moving, and
 * their functions work out the pose from the time alone.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>A channel between cliffs with holes in them, which the wind plays like a flute.</summary>
static class WhistlingChannel
{
    const int Stone = 0xb8a8d8, Pale = 0xe8dcf4, Grass = 0x8fd873, White = 0xffffff, Red = 0xff6f5e;

    public static void Build(Scenery s)
    {
        s.Haze = 0xe4e4fc;
        s.HazeShare = 0.5f;
        s.Water = 0x2a7cc8;
        s.Shallows = 0x4cc8e0;
        s.WaterShare = 0.7f;
        s.Ground.Ridge(-30, 40, 175, Land.Rolling(3, 12, 3), 0xa8a0d8, 0xc8e8b0);
        s.Ground.Ridge(40, 170, 140, Land.Rolling(9, 30, 5, 8), 0xa8a0d8, 0xb0e098);
        s.Ground.Ridge(170, 320, 170, Land.Rolling(8, 26, 8, 8), 0xa8a0d8, 0xb0e098);

        var layers = Land.Layers(Stone, Pale, Grass, 4);
        // rocks with holes on the left, like an ocarina
        foreach (var (x, z, r, tall, seed) in new[]
        {
            (-15f, 52f, 9f, 15f, 1), (-9f, 60f, 6.5f, 11f, 2), (-25f, 42f, 9f, 20f, 3), (-7f, 76f, 6f, 8f, 4), (40f, 22f, 7f, 14f, 5),
            (50f, -14f, 9f, 20f, 6),
        })
        {
            s.Ground.Rock(x, z, r, tall, layers, seed, foot: 1.1f, head: 0.86f, rough: 0.16f);
            s.Shore(x, z, r * 1.1f, r * 1.1f, tall, Stone);
        }
        // The first three holes lie on the near face of the rock at (-15, 52), the other two on
        // the one at (-9, 60). A hole is a flattened ball that comes forward by 0.6 r, at most
        // 0.72 here, so the ring at 0.75 stays in front of it.
        foreach (var (x, y, z, r) in new[]
        {
            (-9.4f, 3f, 45.2f, 1f), (-8.2f, 6.4f, 46.2f, 1.15f), (-8.2f, 9.8f, 47f, 1.2f), (-5.4f, 3.2f, 54.2f, 0.95f),
            (-4.8f, 6.6f, 55f, 1f),
        })
            s.Things.Ball(x, y, z, r, r, r * 0.6f, 0x5c4f88, 14)
                .Tube(Pale, 0.2f, 0.2f, Circle(x, y, z - 0.75f, r * 1.05f, 14));
        // a pan flute on the right: pipes of rock, tied together with red bars
        for (int i = 0; i < 7; i++)
        {
            // From the first pipe to the seventh, x goes from 9.4 to 24.7, the height from 7 to
            // 18.4 and z from 59 to 56.
            float x = 9.4f + i * 2.55f, tall = 7 + i * 1.9f, z = 59 - i * 0.5f;
            s.Ground.Rock(x, z, 1.25f, tall, t => t > 0.93f ? 0x5c4f88 : Land.Layers(Stone, Pale, null, 5)(t), i, foot: 1.1f, head: 1, rough: 0.06f);
            // The mouthpiece covers the rock's round top.
            s.Things.At(x, tall - 0.75f, z,
                p => p.Turned(Pale, (1.33f, 0.2f - 0.2f * tall), (1.25f, 0), (1.4f, 0.1f), (1.4f, 0.5f), (0.95f, 0.5f))
                    .Turned(0x5c4f88, (0.95f, 0.45f), (0, 0.4f)));
        }
        // The bars come forward with x about as fast as the pipes do, and so pass in front of all
        // seven. Both lie below the top of the shortest one.
        s.Things.Tube(Red, 0.3f, 0.3f, V(8.2f, 4.4f, 57.4f), V(26, 4.4f, 54)).Tube(Red, 0.3f, 0.3f, V(8.2f, 2.9f, 57.4f), V(26, 2.9f, 54));
        s.Shore(17, 57, 10, 3, 10, Stone);

        // The windmills stand on the rocks of height 11 and 14, sunk by 0.6 so that no gap shows
        // at the foot. Their speeds are degrees per second, and the sign sets the direction.
        Windmill(s, V(-6.2f, 10.4f, 58), 1.25f, 52);
        Windmill(s, V(40, 13.4f, 22), 1.8f, -58);
        Kite(s, V(4, 15, 50), Red, 0xffd04a, 0);
        Kite(s, V(11.5f, 19, 62), 0x5ab8f0, White, 2);
        foreach (var (x, y, z, size) in new[] { (-9.4f, 10.6f, 61f, 2.2f), (-12f, 14.6f, 54f, 2.6f), (-6f, 7.6f, 76f, 2.6f) })
            s.Ground.Tree(x, y, z, size, 0x5fbf62, (int)x);
        s.Things.At(3.5f, 0, 44, Harbour.Buoy, turnZ: -9, scale: 1.4f);
    }

    static void Windmill(Scenery s, Vector3 at, float size, float speed)
    {
        s.Things.At(at.X, at.Y, at.Z,
            m => m.Turned(White, (1.3f, -0.4f), (0.85f, 3.6f)).Turned(Red, (0, 3.6f), (1.1f, 3.6f), (0, 4.9f))
                .Brick(0, 0.7f, -1.17f, 0.6f, 1.2f, 0.2f, 0x8a5430),
            scale: size);
        // Only the tower gets its scale from At as a whole. Here the hub's offset, the ball and
        // the blades must each take the size themselves, or the sails would not fit the tower.
        s.Moving("Sails", at + V(0, 3.3f, -1.35f) * size, m =>
        {
            m.Ball(0, 0, 0, 0.24f * size, 0.24f * size, 0.24f * size, 0x8a5430, 8);
            for (int k = 0; k < 4; k++)
                m.At(0, 0, 0,
                    b => b.Brick(0, 1.9f, 0, 0.12f, 3.2f, 0.1f, 0x8a5430).Brick(0.42f, 2.2f, 0, 0.75f, 2.5f, 0.06f, k % 2 == 0 ? 0xffd04a : 0xfff4e0),
                    turnZ: k * 90, scale: size);
        }, (thing, time) => thing.LocalAngles = new(0, 0, time * speed % 360));
    }

    static void Kite(Scenery s, Vector3 at, Rgb one, Rgb other, float phase) => s.Moving("Kite", at, k =>
    {
        // Four triangles around a middle that stands 0.25 forward. Each begins where the last one
        // ended. Net wants four corners, so for i = 0 both fall on the middle.
        foreach (var (a, b, colour) in new[]
        {
            (V(0, 2), V(1.3f, 0.4f), one), (V(1.3f, 0.4f), V(0, -1.9f), other), (V(0, -1.9f), V(-1.3f, 0.4f), one),
            (V(-1.3f, 0.4f), V(0, 2), other),
        })
            k.Net(2, 2, (i, j) => new Clay.Corner(i == 0 ? V(0, 0.4f, -0.25f) : j == 0 ? a : b, -Vector3.UnitZ, colour), sheet: true);
        k.Tube(White, 0.05f, 0.05f, [.. Enumerable.Range(0, 12).Select(i => V(0.5f * MathF.Sin(i * 0.9f), -1.9f - i * 0.42f, 0))]);
        // The bows sit on the string's points 3, 6 and 9, since 1.26 = 3 * 0.42 and 2.7 = 3 * 0.9.
        // Change the string and these steps together.
        for (int i = 1; i < 4; i++)
            k.At(0.5f * MathF.Sin(i * 2.7f), -1.9f - i * 1.26f, 0,
            r => r.Ball(-0.22f, 0, 0, 0.24f, 0.14f, 0.06f, i % 2 == 0 ? one : other, 6)
                .Ball(0.22f, 0, 0, 0.24f, 0.14f, 0.06f, i % 2 == 0 ? one : other, 6));
    }, (thing, time) =>
    {
        // This replaces the position, so the starting place has to be added each time. The phase,
        // in radians, keeps the two kites out of step.
        thing.LocalPosition = at + V(1.4f * MathF.Sin(time * 0.5f + phase), 0.8f * MathF.Sin(time * 0.9f + phase));
        // Swings between 2 and 26 degrees, so the kite leans to the same side throughout.
        thing.LocalAngles = new(0, 0, 14 + 12 * MathF.Sin(time * 0.7f + phase));
    });
}
