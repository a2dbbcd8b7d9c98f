/*
 * Models button islets and sewing things into the Scenery it is given. Build sets haze and water,
 * rings the view with ridges, and lays out the buttons by index, so that colour, row and size
 * follow from i. Button and Thimble shape a Clay around its origin and leave the placing to Build,
 * while Needle and Spool take x and z and bring their own Shore. Needle also tells the Scenery
 * where its lighthouse is.
 */
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Six round islets in two neat rows. Somebody sewed them on, and left the needle for a lighthouse.</summary>
static class ButtonIsles
{
    public static void Build(Scenery s)
    {
        s.Haze = 0xdff2ff;
        s.HazeShare = 0.4f;
        s.Water = 0x2f78d0;
        s.Shallows = 0x4fc4f0;
        s.WaterShare = 0.8f;
        // the hem of a coast
        s.Ground.Ridge(-55, 60, 165, Land.Rolling(3, 11, 5), 0x9ab4e8, 0xf0f4ff);
        s.Ground.Ridge(60, 175, 150, Land.Rolling(5, 15, 7), 0x8fa8e0, 0xf0f4ff);
        s.Ground.Ridge(175, 305, 180, Land.Rolling(3, 11, 9), 0x9ab4e8, 0xf0f4ff);

        Rgb[] colours = [0xff7f6a, 0xffc93e, 0x7fd06a, 0x5ab8f0, 0xb58cff, 0xff8fb8];
        for (int i = 0; i < 6; i++)
        {
            bool front = i < 3;
            // The front row stands at x = -4.8, 3.8 and 12.4, the back row at -10, 5.6 and 21.2.
            // The back buttons are more than twice as large, to hold their own at the greater
            // distance.
            float z = front ? 43 : 70, x = front ? -4.8f + i * 8.6f : -10 + (i - 3) * 15.6f, size = front ? 0.66f : 1.42f;
            s.Shore(x, z, 5 * size, 3.2f * size, 6 * size, colours[i]);
            // The tilt shows the face of the button to the viewer. The turn grows with the
            // distance from x = 4: at 21.2 it is about -19 degrees.
            s.Things.At(x, 2.2f * size, z, b => Button(b, colours[i]), turnX: front ? -44 : -58, turnY: -(x - 4) * 1.1f, scale: size);
        }
        // the thread that ties the front ones together
        for (int i = 0; i < 2; i++)
        {
            // Repeats the front row's start and step, so the two have to change together. The
            // thread leaves at x + 1.2, sags from 1.9 to 0.2 and ends at x + 7.4, which is 1.2
            // short of the next centre.
            float x = -4.8f + i * 8.6f;
            s.Things.Tube(0xfff4e0, 0.11f, 0.11f,
                [.. Enumerable.Range(0, 11).Select(k => k / 10f).Select(t => V(x + 1.2f + 6.2f * t, 1.9f - 1.7f * MathF.Sin(t * MathF.PI), 42.4f))]);
        }
        Needle(s, 13, 84);
        Spool(s, -2.6f, 88);
        Spool(s, 41, -14);
        s.Things.At(38, 0, 24, Thimble, scale: 1.5f);
        s.Shore(38, 24, 4.6f, 4.6f, 6, 0xc8d4e8);
    }

    /// <summary>An islet in the shape of a button, with four holes and the thread that runs through them.</summary>
    static void Button(Clay c, Rgb colour)
    {
        var light = Rgb.Mix(colour, Rgb.White, 0.35f);
        // The profiles share their end points, so the colours join: up the side, over a raised rim
        // at 0.55, and down into a shallow dish.
        c.Turned(colour * 0.86f, (4.5f, -1.2f), (5, -0.2f))
            .Turned(light, (5, -0.2f), (4.9f, 0.35f), (4.4f, 0.55f))
            .Turned(colour, (4.4f, 0.55f), (3.7f, 0.1f))
            .Turned(Rgb.Mix(colour, Rgb.White, 0.14f), (3.7f, 0.1f), (0, 0.24f));
        // The holes are not cut. They are flat dark balls whose tops, at 0.28, come through the
        // dish, which is about 0.18 high there.
        foreach (int u in new[] { -1, 1 })
            foreach (int v in new[] { -1, 1 }) c.Ball(u * 1.15f, 0.16f, v * 1.15f, 0.72f, 0.12f, 0.72f, colour * 0.5f, 12);
        foreach (int u in new[] { -1, 1 }) c.Tube(0xfff4e0, 0.26f, 0.26f, V(u * 1.15f, 0.2f, -1.15f), V(0, 0.55f, 0), V(-u * 1.15f, 0.2f, 1.15f));
    }

    static void Needle(Scenery s, float x, float z)
    {
        s.Shore(x, z, 2.4f, 2.4f, 20, 0xc8d4e8);
        s.Ground.Hill(x, z, 5, 2.4f, 4, Land.Green(0x84d672), 4, 0.1f);
        var c = s.Things;
        // The shaft ends at 16 and the ring of the eye begins at 19 - 3.1 = 15.9, so the two
        // overlap and show no gap.
        c.Tube(0xd0dcec, 0.95f, 0.75f, V(x, 0, z), V(x, 16, z));
        // the needle's eye is the lighthouse's lamp room
        c.Tube(0xd0dcec, 0.5f, 0.5f,
            [.. Enumerable.Range(0, 17).Select(i => i / 16f * MathF.Tau).Select(a => V(x + 1.25f * MathF.Sin(a), 19 - 3.1f * MathF.Cos(a), z))]);
        s.Lights.Ball(x, 19, z, 0.8f, 1.3f, 0.5f, 0xfff0a8, 12);
        s.Shine(x, 19, z - 1, 7, 0xffd070);
        // The same point as the lamp's ball above; a needle of another height needs both moved.
        s.Lighthouse = V(x, 19, z);
        // The thread begins in the eye at height 18 and ends at 0.6, 14 to the side and 20 nearer.
        // The factor 1 - t calms its waves towards the end.
        c.Tube(0xff6f5e, 0.24f, 0.24f,
            [.. Enumerable.Range(0, 25)
                .Select(i => i / 24f)
                .Select(t => V(x + 1 + 13 * t, 18 - 17.4f * t + 3.6f * MathF.Sin(t * 9) * (1 - t), z - 20 * t))]);
    }

    static void Spool(Scenery s, float x, float z)
    {
        s.Shore(x, z, 4.4f, 4.4f, 9, 0xff6f5e);
        s.Things.At(x, 0, z, p =>
        {
            p.Turned(0xe8b878, (4.2f, -0.5f), (4.6f, 0.6f), (4.2f, 1.2f), (2.8f, 1.3f));
            // Each winding is 0.75 high and starts where the last one stopped. Nine of them reach
            // 1.3 + 9 * 0.75 = 8.05, just into the upper disc, which starts at 8.
            for (int i = 0; i < 9; i++)
                p.Turned(i % 2 == 0 ? 0xff6f5e : 0xff9484, (3.2f, 1.3f + i * 0.75f), (3.55f, 1.68f + i * 0.75f), (3.2f, 2.05f + i * 0.75f));
            p.Turned(0xe8b878, (2.8f, 8), (4.2f, 8.1f), (4.5f, 8.7f), (4, 9.2f), (0, 9.3f)).Flag(0, 9.2f, 0, 3.4f, 0xffd04a);
        });
    }

    static void Thimble(Clay c)
    {
        c.Lathe(t => Rgb.Mix(0xb8c8e0, 0xe8f0fa, t), 10, (3, -0.4f), (2.9f, 0.6f), (2.6f, 2.6f), (2.2f, 4.6f), (1.2f, 5.4f), (0, 5.5f))
            .Turned(0xffd04a, (3.05f, 0), (3.2f, 0.5f), (2.95f, 0.9f));
        for (int i = 0; i < 18; i++)
        {
            // Three rows of six dimples, spread over the near half. The division i / 6 is done in
            // whole numbers and gives the row: i = 7 is the second dimple of row 1, at y = 2.85.
            // The radius shrinks with y to stay on the slanting side.
            float a = MathF.PI + (i % 6) * MathF.PI / 5, y = 1.9f + i / 6 * 0.95f, r = 2.78f - 0.16f * (y - 1.5f);
            c.Ball(r * MathF.Cos(a), y, r * MathF.Sin(a), 0.22f, 0.22f, 0.14f, 0x8fa4c4, 6);
        }
    }
}
