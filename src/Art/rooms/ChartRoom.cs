/*
 * Furnishes a seaside room with a map on the wall, a laden desk and a window on the sea. Build is
 * the way in: it lays the floor and walls, calls one helper for each area, and adds the loose
 * things itself. All of them write into the same Scenery, mostly to its Things and Ground. The
 * back wall stands near z = 2.1 and is seen from smaller z, so a part that should show in front of
 * another needs a smaller z. Moving parts are given a function that works out their pose from the
 * time alone, so no state is kept between calls.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Wren draws her charts here. Most of the islands on them are shaped like breakfast.</summary>
static class ChartRoom
{
    const int Wood = 0xd79a5c, Dark = 0x9c6238, Paper = 0xfff0cc, Coral = 0xff6f5e, Sea = 0x8fd8e4, Navy = 0x2b4a7a, Gold = 0xffc62e;

    public static void Build(Scenery s)
    {
        Rooms.Boards(s, 0xe8b478, 0xdca468, 0xf0c088);
        Rooms.Rug(s, 1.15f, 0xfff3dc, Coral, 0xfff3dc, 0x4fb4dd, 0xfff3dc);
        // Below y = 1 the wall has one flat colour; above, it blends between two, halfway at y = 2
        // and complete at y = 3. The last four numbers match the centre and the bar lengths that
        // Window uses, so the opening and its frame must be moved together.
        Rooms.Walls(s, y => y < 1 ? 0x5cc0c8 : Rgb.Mix(0xffeccb, 0xffdcae, (y - 1) / 2), 0.86f, 1.92f, 0.92f, 1.1f);
        var c = s.Things;
        // The upper rail spans about 0.94 to 1.03 and so covers the line at y = 1 where the wall
        // changes colour.
        c.Box(0, 0.98f, 2.07f, 4.6f, 0.09f, 0.1f, 0.02f, 0xfffaf0).Box(0, 0.07f, 2.07f, 4.6f, 0.15f, 0.08f, 0.02f, 0xfffaf0);
        // Battens run from 0.11 to 0.93, which tucks their ends behind the skirting and just under
        // the rail.
        for (int i = 0; i < 12; i++) c.Brick(-2.2f + i * 0.4f, 0.52f, 2.09f, 0.03f, 0.82f, 0.03f, 0x48a8b4);
        for (int i = 0; i < 8; i++) c.Box(0, 3.12f, -5.8f + i * 1.1f, 4.6f, 0.2f, 0.2f, 0.04f, Dark);
        // Multiplying by side mirrors the positions: they run from 2.2 down to -6.2 on side -1,
        // and from -2.2 up to 6.2 on side 1.
        foreach (int side in new[] { -1, 1 }) c.Rail(side, 0.98f, 0.09f, 0.1f, 0xfffaf0).Rail(side, 0.07f, 0.15f, 0.08f, 0xfffaf0)
            .OnSide(side, w => { for (int i = 0; i < 22; i++) w.Brick(side * (2.2f - i * 0.4f) * -1, 0.52f, 0, 0.03f, 0.82f, 0.03f, 0x48a8b4); });

        Window(s);
        Sides(s);
        Chart(s);
        Desk(s);
        Rooms.Stand(s, 0xf0c088, Coral);

        // rolled charts in a barrel, and a pair of boots
        c.At(-1.35f, 0, 1.0f, b =>
        {
            // The profile fraction t picks out three hoops: both ends, and a band of 0.06 to
            // either side of the middle. So 0.05 and 0.53 are metal, while 0.3 is wood.
            b.Lathe(t => t is < 0.12f or > 0.88f || MathF.Abs(t - 0.5f) < 0.06f ? 0x6b87ad : Wood, 9, (0.2f, 0), (0.26f, 0.3f), (0.21f, 0.6f));
            // Each roll leans outwards, since its top has 1.9 times the x and 1.6 times the z of
            // its foot: the first goes from x = -0.1 to -0.19. The ribbon's factors of 1.45 to 1.5
            // and 1.3 to 1.32 lie roughly on that slanting line, and its radius is only 0.007
            // larger than the roll's. If the lean changes, the ribbon has to follow or it sinks
            // into the paper.
            foreach (var (x, z, tall, ribbon) in new[]
            {
                (-0.1f, 0.05f, 1.2f, Coral), (0.07f, 0.09f, 1.05f, 0x35a8e8), (0.02f, -0.08f, 0.95f, Gold), (0.12f, -0.03f, 1.25f, 0x57c98a),
            })
                b.Tube(Paper, 0.055f, 0.055f, V(x, 0.2f, z), V(x * 1.9f, tall, z * 1.6f))
                    .Tube(ribbon, 0.062f, 0.062f, V(x * 1.45f, tall * 0.62f, z * 1.3f), V(x * 1.5f, tall * 0.66f, z * 1.32f));
        });
        s.Shadow(-1.35f, 1.0f, 0.36f, 0.3f);
        // The second boot is shifted and turned from 14 to -26 degrees, so the pair looks dropped
        // rather than set out.
        for (int i = 0; i < 2; i++)
            c.At(1.12f + 0.2f * i, 0, 0.95f - 0.1f * i, b => b.Tube(0xff8a2a, 0.085f, 0.08f, V(0, 0.36f), V(0, 0.09f))
            .Ball(0, 0.07f, -0.08f, 0.085f, 0.07f, 0.15f, 0xff8a2a, 12).Turned(0xfffaf0, (0.09f, 0.34f), (0.095f, 0.41f), (0.07f, 0.41f)),
            turnY: 14 - 40 * i);
        s.Shadow(1.2f, 0.85f, 0.32f, 0.24f);

        // A school of folded paper turns in the draught.
        s.Moving("Mobile", V(-0.72f, 3.02f, 0.9f), m =>
        {
            // Everything here is measured from the hook at the origin, so the whole mobile turns
            // about the point from which it hangs.
            m.Tube(Dark, 0.012f, 0.012f, V(-0.42f, -0.25f), V(0.42f, -0.25f)).Tube(0xffffff, 0.004f, 0.004f, V(0, 0), V(0, -0.25f));
            // Each fish sits 0.05 below the end of its thread. Its turn is 200 times x, so the
            // four face -80, -24, 32 and 80 degrees and are not seen edge-on all at once.
            foreach (var (x, drop, colour) in new[]
            {
                (-0.4f, 0.28f, Coral), (-0.12f, 0.48f, 0x35a8e8), (0.16f, 0.22f, Gold), (0.4f, 0.42f, 0x57c98a),
            })
                m.Tube(0xffffff, 0.004f, 0.004f, V(x, -0.25f), V(x, -0.25f - drop))
                    .At(x, -0.3f - drop, 0, f => f.Surface(1, 1, (u, v) => V(-0.11f + 0.15f * u, 0.075f * (v * 2 - 1) * MathF.Sin(u * 2 + 0.4f)),
                    (u, _) => Rgb.Mix(colour, Rgb.White, 0.3f * u), sheet: true)
                    .Surface(1, 1, (u, v) => V(0.04f + 0.07f * u, 0.06f * (v * 2 - 1) * u), (_, _) => colour, sheet: true), turnY: 20 * x * 10);
        }, (thing, time) => thing.LocalAngles = V(0, 24 * MathF.Sin(time * 0.35f), 1.5f * MathF.Sin(time * 0.9f)));
    }

    /// <summary>What hangs on the side walls: a chart of Toast Island, and a shelf with books and a globe.</summary>
    static void Sides(Scenery s) => s.Things
        .OnSide(-1, w => w.At(0.7f, 1.95f, 0, m => m.Box(0, 0, 0, 1.3f, 1, 0.06f, 0.03f, Wood).Box(0, 0, -0.03f, 1.14f, 0.84f, 0.04f, 0.01f, Sea)
            .Box(-0.12f, -0.04f, -0.05f, 0.46f, 0.42f, 0.03f, 0.1f, 0xd9964a)
            .Box(-0.12f, -0.04f, -0.065f, 0.36f, 0.32f, 0.03f, 0.07f, 0xffe0a0)
            .Box(-0.1f, -0.02f, -0.08f, 0.13f, 0.12f, 0.04f, 0.03f, 0xfff3a0)
            .Ball(0.36f, 0.22f, -0.05f, 0.1f, 0.08f, 0.02f, 0xffffff, 12).Ball(0.36f, 0.22f, -0.06f, 0.045f, 0.04f, 0.03f, Gold, 10)
            .Tube(Coral, 0.012f, 0.012f, V(0.16f, 0.02f, -0.06f), V(0.24f, 0.1f, -0.06f))
            .Tube(Coral, 0.012f, 0.012f, V(0.2f, -0.2f, -0.06f), V(0.32f, -0.26f, -0.06f)), turnZ: -2))
        .OnSide(1,
            w => w.Box(-0.7f, 1.7f, -0.13f, 1.5f, 0.06f, 0.28f, 0.015f, Wood)
                .Books(-1.36f, 1.73f, -0.13f, 8, 3)
                .Books(-0.3f, 1.73f, -0.13f, 3, 9, 0.24f)
                .At(-0.55f, 1.73f, -0.13f,
                    g => g.Turned(Wood, (0.1f, 0), (0.1f, 0.03f), (0.02f, 0.05f), (0.02f, 0.1f))
                        .Ball(0, 0.22f, 0, 0.13f, 0.13f, 0.13f, n => Hash((int)(n.X * 3 + 9), (int)(n.Y * 3 + 9)) > 0.6f ? 0xffd890 : Sea, 16)));

    /// <summary>
    /// Depth sorts the view: the lighthouse and the sail stand beyond the wall at z = 3.3 to 3.4,
    /// the frame is at about 2.06, and the sill, curtains and flowerpot come nearer, at 1.98 and
    /// less. Frame, bars and curtains share the centre x = 0.86.
    /// </summary>
    static void Window(Scenery s)
    {
        Rooms.Outside(s, 0x58b8f8, 0xd8f4ff, 0x18a0c8, 0x6fdce0);
        Rooms.Cloud(s, 0.75f, 2.5f, 0.75f, 0xffffff);
        Rooms.Cloud(s, 1.9f, 2.2f, 0.5f, 0xf4fcff);
        s.Ray(V(0.8f, 2.4f, 1.85f), V(-0.35f, 0.2f, 0.5f), 0.34f, 0.75f, 0xfff0a8, 0.35f);
        var c = s.Things;
        c.At(1.42f, 1.62f, 3.4f, Harbour.Lighthouse, scale: 0.11f);
        // Each pass adds one upright and one crosspiece, so two passes close the frame.
        foreach (int i in new[] { -1, 1 })
            c.Box(0.86f + i * 0.48f, 1.92f, 2.06f, 0.1f, 1.24f, 0.14f, 0.03f, 0xfffaf0)
                .Box(0.86f, 1.92f + i * 0.57f, 2.06f, 1.06f, 0.1f, 0.14f, 0.03f, 0xfffaf0);
        c.Box(0.86f, 1.92f, 2.1f, 0.045f, 1.1f, 0.05f, 0.01f, 0xfffaf0)
            .Box(0.86f, 2.05f, 2.1f, 0.92f, 0.045f, 0.05f, 0.01f, 0xfffaf0)
            .Box(0.86f, 1.32f, 1.98f, 1.2f, 0.06f, 0.28f, 0.02f, Wood);
        // Here u runs down the cloth and v outwards from the middle. The sine of v * 19 makes
        // about three folds, and the sine of u * 3 bulges the cloth sideways partway down. Colour
        // depends on u alone, so the stripes lie across the curtain.
        foreach (int side in new[] { -1, 1 })                        // curtains
            c.Surface(5, 14,
                (u, v) => V(0.86f + side * (0.38f + 0.26f * v + 0.07f * MathF.Sin(u * 3)), 2.56f - 1.2f * u, 1.93f + 0.03f * MathF.Sin(v * 19)),
                (u, v) => (int)(u * 6) % 2 == 0 ? Coral : 0xfff3dc, sheet: true);
        c.Tube(Dark, 0.022f, 0.022f, V(0.18f, 2.6f, 1.92f), V(1.54f, 2.6f, 1.92f)).Ball(0.17f, 2.6f, 1.92f, 0.045f, 0.045f, 0.045f, Gold, 10);
        c.At(0.56f, 1.35f, 1.94f,
            p => p.Turned(0xe0704a, (0.07f, 0), (0.1f, 0.14f), (0.08f, 0.14f))
                .Ball(0, 0.24f, 0, 0.12f, 0.12f, 0.12f, 0x57b95c, 10)
                .Ball(-0.05f, 0.31f, -0.08f, 0.035f, 0.035f, 0.035f, 0xff8fb8, 8)
                .Ball(0.06f, 0.26f, -0.1f, 0.035f, 0.035f, 0.035f, 0xff8fb8, 8));
        // The product is taken before the remainder, so x grows from -0.4 to 2.4 in 80 units of
        // time and then jumps back. Both ends lie to either side of the frame, which stands at
        // 0.38 and 1.34. The starting position is replaced as soon as the function runs.
        s.Moving("Sail", V(0, 1.6f, 3.3f), b => b.Ball(0, 0, 0, 0.13f, 0.035f, 0.03f, Coral, 12)
            .Surface(1, 1, (u, v) => V(0.015f + 0.12f * v * (1 - u), 0.04f + 0.22f * u), (_, _) => 0xffffff, sheet: true)
            .Surface(1, 1, (u, v) => V(-0.015f - 0.08f * v * (1 - u), 0.05f + 0.17f * u), (_, _) => 0xffe08a, sheet: true),
            (thing, time) => thing.LocalPosition = V(-0.4f + time * 0.035f % 2.8f, 1.6f + 0.008f * MathF.Sin(time * 2), 3.3f));
    }

    /// <summary>The large chart: islands in the shapes of toast, an egg, a banana and a cup, and the way round them.</summary>
    static void Chart(Scenery s)
    {
        // The centre of the chart, from which all its parts are measured. Layers are stacked by
        // small steps in z: the sea lies 0.012 in front of the paper and the islands 0.03, or they
        // would share a plane.
        const float x = -0.52f, y = 1.98f, z = 2.04f;
        var c = s.Things;
        s.Ground.Brick(x, y, z, 1.5f, 1.16f, 0.02f, Paper).Brick(x, y, z - 0.012f, 1.36f, 1.02f, 0.02f, Sea);
        c.Tube(Wood, 0.04f, 0.04f, V(x - 0.82f, y + 0.6f, z - 0.02f), V(x + 0.82f, y + 0.6f, z - 0.02f))
            .Tube(Wood, 0.04f, 0.04f, V(x - 0.82f, y - 0.6f, z - 0.02f), V(x + 0.82f, y - 0.6f, z - 0.02f));
        foreach (int i in new[] { -1, 1 })
            foreach (int j in new[] { -1, 1 }) c.Ball(x + i * 0.84f, y + j * 0.6f, z - 0.02f, 0.06f, 0.06f, 0.06f, Gold, 10);
        var map = s.Ground;
        map.At(x, y, z - 0.03f, m =>
        {
            m.Box(-0.4f, 0.22f, 0, 0.3f, 0.28f, 0.03f, 0.012f, 0xb8743a).Box(-0.4f, 0.22f, -0.008f, 0.25f, 0.23f, 0.03f, 0.012f, 0xf6d49a)
                .Box(-0.39f, 0.24f, -0.02f, 0.09f, 0.08f, 0.02f, 0.008f, 0xffe878);
            m.Ball(0.38f, 0.27f, 0, 0.2f, 0.14f, 0.012f, 0xffffff, 16).Ball(0.42f, 0.27f, -0.01f, 0.075f, 0.075f, 0.014f, 0xffb52e, 12);
            // The banana follows the lower part of an oval, from -2.7 to -0.5 radians. The eighth
            // power keeps the brown to the tips: at t = 0.25 the blend is only 0.004, at the ends
            // it is 1. The thickness swells from 0.017 at one tip to 0.05 in the middle.
            m.Tube(t => Rgb.Mix(0xffd84a, 0x9a7a3a, MathF.Pow(MathF.Abs(t * 2 - 1), 8)), t => 0.05f * MathF.Sin(0.35f + 2.4f * t),
                [.. Enumerable.Range(0, 9)
                    .Select(i => i / 8f * 2.2f - 2.7f)
                    .Select(a => V(-0.3f + 0.22f * MathF.Cos(a), -0.12f + 0.2f * MathF.Sin(a)))]);
            m.Box(0.36f, -0.24f, 0, 0.2f, 0.17f, 0.03f, 0.012f, Coral)
                .Tube(Coral, 0.018f, 0.018f, V(0.46f, -0.19f), V(0.54f, -0.2f), V(0.53f, -0.29f), V(0.46f, -0.3f));
            m.Cushion(0xfffaf0, 0.01f, Clay.Star(0.11f, 0.035f, 4), 0.3f, 40);
            Rgb dash = 0xf0484f;
            // Thirteen dots make t run from 0 to 1 inclusive. The route starts beside the toast at
            // (-0.22, 0.22), dips to about -0.25, and ends between the egg and the cup at (0.28,
            // 0.01).
            for (int i = 0; i < 13; i++)
            {
                float t = i / 12f;
                m.Ball(-0.22f + 0.5f * t, 0.26f * MathF.Cos(t * 5) * (1 - t * 0.3f) - 0.04f, -0.02f, 0.014f, 0.014f, 0.01f, dash, 6);
            }
        });
        // The pin's offset is in the chart's own measure, where (0.4, 0.36) falls on the egg.
        s.Things.At(x + 0.4f, y + 0.36f, z - 0.05f, p => p.Ball(0, 0, -0.02f, 0.04f, 0.04f, 0.04f, 0xf0484f, 10));
    }

    static void Desk(Scenery s)
    {
        var c = s.Things;
        // The height y is the top of the desk: the board hangs below it, and what stands on it
        // starts from 0 at that height. The legs have fixed heights and don't follow y.
        const float y = 0.86f, z = 1.62f;
        c.Box(-0.55f, y - 0.04f, z, 2.4f, 0.08f, 0.66f, 0.03f, Wood).Box(-0.55f, y - 0.16f, z - 0.24f, 2.2f, 0.16f, 0.06f, 0.02f, Dark);
        foreach (float x in new[] { -1.65f, 0.52f }) c.Box(x, 0.41f, z - 0.2f, 0.1f, 0.82f, 0.1f, 0.02f, Dark);
        s.Shadow(-0.55f, z, 1.5f, 0.6f, strength: 0.55f);
        // her breakfast
        c.At(0.28f, y, z - 0.1f, p => p.Turned(0xffffff, (0.08f, 0), (0.16f, 0.025f), (0.14f, 0.03f), (0, 0.02f))
            .Box(-0.03f, 0.06f, 0, 0.16f, 0.05f, 0.15f, 0.02f, 0xe0a050).Box(0.02f, 0.1f, 0.02f, 0.15f, 0.05f, 0.15f, 0.02f, 0xe8b060)
            .Box(0.02f, 0.13f, 0.02f, 0.05f, 0.03f, 0.05f, 0.01f, 0xffe878));
        c.At(0.5f, y, z - 0.02f, m => m.Turned(0x35a8e8, (0.055f, 0), (0.06f, 0.13f), (0.05f, 0.13f)).Turned(0x8a5430, (0.05f, 0.11f), (0, 0.11f)));
        // Steam starts 0.01 above the rim of the mug, at the same x and z; move the two together.
        s.Smoke(0.5f, y + 0.14f, z - 0.02f, 0.5f, 0.25f, 0xffffff, 3, 0.5f);
        // a globe, pencils, books and the spyglass
        c.At(-0.12f, y, z + 0.08f, g => g.Turned(Dark, (0.1f, 0), (0.03f, 0.04f), (0.025f, 0.1f))
            .Ball(0, 0.27f, 0, 0.17f, 0.17f, 0.17f, n => Noise(n.X * 2.4f + 5, n.Y * 2.4f + 3 * n.Z + 9) > 0.55f ? 0x7ed06a : 0x42b4e0, 20)
            .Tube(Gold, 0.014f, 0.014f, Circle(0, 0.27f, 0, 0.195f, 24)), turnZ: -8);
        c.At(-1.05f, y, z, j =>
        {
            j.Turned(0x57c98a, (0.07f, 0), (0.08f, 0.15f), (0.065f, 0.15f));
            // The pencils fan out from the jar: the first goes from x = -0.04 near the bottom to
            // -0.1 at its tip, while the middle one stays at 0.
            for (int i = 0; i < 5; i++)
                j.Tube(new Rgb[] { 0xffd84a, 0xff6f5e, 0x35a8e8, 0x9a6ff0, 0xffffff }[i], 0.012f, 0.012f,
                    V(0.02f * (i - 2), 0.08f, 0.02f * (i % 2)), V(0.05f * (i - 2), 0.3f - 0.02f * (i % 3), 0.03f * (i % 3)));
        });
        c.Books(-1.62f, y, z + 0.1f, 6, 3);
        // The lift of 0.05 equals the widest radius, so the spyglass rests on the desk. Its three
        // tubes meet end to end at 0 and 0.14.
        c.At(-0.62f, y + 0.05f, z - 0.12f, t => t.Tube(Gold, 0.05f, 0.05f, V(-0.16f, 0), V(0, 0)).Tube(Navy, 0.04f, 0.04f, V(0, 0), V(0.14f, 0))
            .Tube(Gold, 0.03f, 0.03f, V(0.14f, 0), V(0.22f, 0)), turnY: 25);
        // The sheet is raised by 0.005 so that it doesn't share a plane with the desk top.
        s.Ground.At(-0.62f, y + 0.005f, z - 0.05f,
            p => p.Net(2, 2, (i, j) => new Clay.Corner(V(j * 0.6f - 0.3f, 0, i * 0.4f - 0.2f), Vector3.UnitY, Paper)), turnY: -7);
    }
}
