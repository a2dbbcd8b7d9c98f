/*
 * Furnishes a ship's kitchen with a stove, hanging pans, shelves and a round window on the sea.
 * Build is the way in: it calls one helper for each area, then adds the beams, a crate and a sack
 * itself. All of them fill the same Scenery, with glowing parts going to its Lights. The back wall
 * is near z = 2.1 and is seen from smaller z, so nearer parts have smaller z. The jellyfish, the
 * kettle and the pans get functions that set their pose from the time alone, so nothing
 * accumulates between calls.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Barnaby's kitchen on the Second Helping. Something is always nearly ready, and jellyfish are asked to stay outside.</summary>
static class Galley
{
    const int Teal = 0x2fa89c, Cream = 0xfff3dc, Copper = 0xe08a50, Steel = 0xb8c6da, Dark = 0x4a4252, Wood = 0xc98a50, Red = 0xf0584f,
        Green = 0x6cc763;

    public static void Build(Scenery s)
    {
        Floor(s);
        // The last four numbers fit the porthole: the same centre, and 0.86 is twice its radius of
        // 0.43. Change them together with the call in Porthole.
        Rooms.Walls(s, y => y < 1 ? Teal : Cream, 0.88f, 2.0f, 0.86f, 0.86f);
        Tiles(s);
        Sides(s);
        Porthole(s);
        Stove(s);
        Pans(s);
        Shelf(s);
        Rooms.Stand(s, Cream, Copper);
        var c = s.Things;
        for (int i = 0; i < 7; i++) c.Box(0, 3.14f, -6.2f + i * 1.3f, 4.6f, 0.18f, 0.2f, 0.04f, 0x9c6238);

        // a crate of vegetables
        c.At(-1.36f, 0, 0.62f, b =>
        {
            // Each pass lays one slat in front and one behind, at heights 0.08, 0.2 and 0.32.
            for (int i = 0; i < 3; i++)
                b.Box(0, 0.08f + 0.12f * i, -0.2f, 0.62f, 0.1f, 0.04f, 0.015f, Wood)
                    .Box(0, 0.08f + 0.12f * i, 0.2f, 0.62f, 0.1f, 0.04f, 0.015f, Wood);
            // A solid block fills the crate up to 0.35, so only the top layer of vegetables has to
            // be modelled; they sink slightly into it.
            b.Box(0, 0.2f, 0, 0.54f, 0.3f, 0.34f, 0.02f, 0x8a5430);
            foreach (var (x, z, colour) in new[] { (-0.2f, -0.05f, Red), (0, -0.1f, Red), (-0.1f, 0.1f, Green), (0.12f, 0.08f, Red) })
                b.Ball(x, 0.4f, z, 0.1f, 0.09f, 0.1f, colour, 12).Ball(x, 0.49f, z, 0.03f, 0.015f, 0.03f, 0x3f9a4c, 6);
            foreach (float x in new[] { 0.16f, 0.24f })
                b.Tube(0xff9a3c, 0.045f, 0.012f, V(x, 0.46f, -0.08f), V(x - 0.06f, 0.3f, -0.22f))
                    .Ball(x + 0.02f, 0.53f, -0.05f, 0.05f, 0.08f, 0.05f, Green, 8);
        });
        s.Shadow(-1.36f, 0.62f, 0.5f, 0.36f);
        c.At(1.22f, 0, 0.95f, f => f.Lathe(t => t is < 0.1f or > 0.9f ? Steel : 0xf4e8d0, 8, (0.2f, 0), (0.27f, 0.2f), (0.24f, 0.5f), (0.13f, 0.56f))
            .Turned(0xe8d4b0, (0.14f, 0.54f), (0.2f, 0.66f), (0.16f, 0.66f), (0, 0.6f)));
        s.Shadow(1.22f, 0.95f, 0.4f, 0.3f);
    }

    static void Floor(Scenery s)
    {
        const float size = 0.46f;
        // Each tile is a net of its own, with one colour at its four corners, so the colour
        // changes sharply at the edge instead of blending into the next tile. The field reaches
        // from x = -2.5 to 2.56 and from z = -8.88 to 2.16.
        for (int i = 0; i < 24; i++)
            for (int j = 0; j < 11; j++)
                s.Ground.Net(2, 2,
                    (a, b) =>
                        new Clay.Corner(V(-2.5f + size * (j + b), 0, -8.88f + size * (i + a)), Vector3.UnitY,
                            (i + j) % 2 == 0 ? 0xfff0d8 : 0x58b8b0));
        // The rug floats 0.006 above the tiles to keep out of their plane. Row 0 of the net
        // collapses into the centre and row 1 is the rim. There are 33 columns for 32 steps
        // because the last must repeat the first angle to close the oval.
        s.Ground.At(0, 0.006f, 0, r => r.Net(2, 33, (i, j) =>
        {
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / 32);
            return new Clay.Corner(V(0.86f * i * cos, 0, 0.62f * i * sin), Vector3.UnitY, 0xe86a5c);
        }).Net(2, 33, (i, j) =>
        {
            var (sin, cos) = MathF.SinCos(j * MathF.Tau / 32);
            // The two rows give a ring from 0.68 to 0.76. The factor 0.72 keeps the proportions of
            // the rug, whose rim is 0.86 by 0.62, and the extra 0.002 lifts the ring clear of it.
            float r2 = 0.68f + 0.08f * i;
            return new Clay.Corner(V(r2 * cos, 0.002f, r2 * 0.72f * sin), Vector3.UnitY, 0xfff3dc);
        }));
    }

    static void Tiles(Scenery s)
    {
        // A step of 0.292 for tiles 0.275 wide leaves a joint of 0.017. The remainders scatter two
        // accent colours without a random source, so the pattern is the same each time. The first
        // test wins: tile 7 in row 0 meets both and becomes blue-green, while tile 2 becomes
        // peach.
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 15; i++)
                s.Things.Box(-2.05f + i * 0.292f, 1.04f + row * 0.2f, 2.09f, 0.275f, 0.185f, 0.03f, 0.012f,
                    (i * 3 + row * 5) % 7 == 0 ? 0x8fd8d0 : (i + row) % 5 == 2 ? 0xffe0b8 : 0xfffaf0);
        // The copper strip overlaps the upper edge of the top row, which ends at about 1.53.
        s.Things.Box(0, 1.56f, 2.07f, 4.6f, 0.07f, 0.08f, 0.02f, Copper);
        foreach (int side in new[] { -1, 1 })
            s.Things.Rail(side, 1.56f, 0.07f, 0.08f, Copper).OnSide(side, w =>
            {
                // The side walls continue the pattern with 30 tiles in a row, mirrored by side.
                // Their remainders differ from those of the back wall, which shifts the accents.
                for (int row = 0; row < 3; row++)
                    for (int i = 0; i < 30; i++)
                        w.Box(side * (i * 0.292f - 1.95f), 1.04f + row * 0.2f, 0.02f, 0.275f, 0.185f, 0.03f, 0.012f,
                            (i * 3 + row * 5) % 7 == 1 ? 0x8fd8d0 : (i + row) % 5 == 1 ? 0xffe0b8 : 0xfffaf0);
            });
    }

    /// <summary>What hangs on the side walls: plates and ladles.</summary>
    static void Sides(Scenery s) => s.Things
        .OnSide(-1, w =>
        {
            w.Box(0.5f, 1.95f, -0.1f, 1.9f, 0.05f, 0.22f, 0.015f, Wood);
            // The plates are modelled lying flat; a turn of -80 degrees stands them up, leaning a
            // little, with their lower edge just above the shelf.
            foreach (var (i, colour) in new Rgb[] { 0x5cbcf0, Red, Green, 0xffc24a }.Index())
                w.At(-0.2f + 0.46f * i, 2.2f, -0.08f,
                    p => p.Turned(0xfffaf0, (0.21f, 0.05f), (0.2f, 0.04f), (0, 0)).Turned(colour, (0.17f, 0.05f), (0.14f, 0.045f)), turnX: -80);
        })
        .OnSide(1, w =>
        {
            w.Tube(Copper, 0.02f, 0.02f, V(-1.5f, 2.5f, -0.08f), V(0.3f, 2.5f, -0.08f));
            // Each ladle is longer and larger than the last: handles grow from 0.3 to 0.5 and
            // bowls from 0.06 to 0.108. The bowl's centre stays 0.04 below the end of the handle,
            // so both must use the same 0.05 * i.
            for (int i = 0; i < 5; i++)
                w.At(-1.3f + 0.34f * i, 2.47f, -0.1f,
                    l => l.Tube(Steel, 0.016f, 0.016f, V(0, 0), V(0, -0.3f - 0.05f * i))
                        .Ball(0, -0.34f - 0.05f * i, -0.02f, 0.06f + 0.012f * i, 0.06f + 0.012f * i, 0.05f, i % 2 == 0 ? Steel : Copper, 12));
        });

    /// <summary>
    /// The jellyfish floats beyond the wall at z = 2.9. Its height starts from 1.42, below the
    /// lower edge of the opening at 1.57, and a slow sine passed through Smooth lifts it by 0.5
    /// where that gives 1. A faster sine adds a bob of 0.02 either way.
    /// </summary>
    static void Porthole(Scenery s)
    {
        Rooms.Outside(s, 0x68c0f0, 0xffe8c8, 0x2fa8b8, 0x8fe0d8);
        Rooms.Cloud(s, 0.8f, 2.42f, 0.6f, 0xffffff);
        s.Things.Porthole(0.88f, 2, 2.02f, 0.43f, Copper, 0xffd8a8);
        // a jellyfish that looks in through the porthole
        s.Moving("Jellyfish", V(0.95f, 1.8f, 2.9f), j =>
        {
            j.Lathe(t => Rgb.Mix(0xffb8e0, 0xe08af0, t), 8, true, (0.15f, 0), (0.15f, 0.07f), (0.09f, 0.14f), (0, 0.16f));
            for (int i = 0; i < 5; i++)
                j.Tube(0xffc8ec, 0.014f, 0.006f, V(-0.1f + 0.05f * i, 0.02f), V(-0.12f + 0.06f * i, -0.08f), V(-0.1f + 0.05f * i, -0.18f));
            // The eyes sit at negative z, on the side that faces into the room.
            foreach (int i in new[] { -1, 1 }) j.Ball(i * 0.05f, 0.05f, -0.145f, 0.018f, 0.026f, 0.01f, 0x3a2a58, 8);
        }, (thing, time) =>
            thing.LocalPosition = V(0.95f + 0.06f * MathF.Sin(time * 0.7f),
                1.42f + 0.5f * Smooth(0.2f, 0.9f, MathF.Sin(time * 0.22f)) + 0.02f * MathF.Sin(time * 2), 2.9f));
        // a sign that asks jellyfish to stay outside
        s.Things.At(0.88f, 1.3f, 1.96f, b => b.Box(0, 0, 0, 0.62f, 0.2f, 0.04f, 0.02f, 0xfffaf0)
            .At(-0.18f, 0, -0.03f, w => w.Lathe(_ => 0xe08af0, 5, true, (0.055f, 0), (0.05f, 0.03f), (0, 0.06f))
            .Tube(0xe08af0, 0.008f, 0.006f, V(-0.02f, 0), V(-0.02f, -0.06f)).Tube(0xe08af0, 0.008f, 0.006f, V(0.02f, 0), V(0.02f, -0.06f)))
            .Tube(Red, 0.012f, 0.012f, Circle(-0.18f, 0, -0.05f, 0.085f, 20))
            .Tube(Red, 0.012f, 0.012f, V(-0.24f, -0.06f, -0.06f), V(-0.12f, 0.06f, -0.06f))
            .Box(0.1f, 0.03f, -0.025f, 0.28f, 0.025f, 0.01f, 0.004f, Dark).Box(0.07f, -0.03f, -0.025f, 0.22f, 0.025f, 0.01f, 0.004f, Dark),
            turnZ: -3);
    }

    static void Stove(Scenery s)
    {
        var c = s.Things;
        // The stove, the pot, the kettle and their steam are all measured from this point, so they
        // move together. Heights are fixed: the hob ends at 0.94, where pot and kettle stand.
        const float x = -0.72f, z = 1.62f;
        c.Box(x, 0.46f, z, 1.5f, 0.82f, 0.72f, 0.05f, Red)
            .Box(x, 0.9f, z, 1.6f, 0.08f, 0.8f, 0.03f, Dark)
            .Box(x, 0.05f, z, 1.4f, 0.1f, 0.6f, 0.02f, Dark);
        c.Box(x - 0.3f, 0.46f, z - 0.36f, 0.68f, 0.5f, 0.04f, 0.03f, Dark)
            .Tube(Copper, 0.022f, 0.022f, V(x - 0.58f, 0.76f, z - 0.42f), V(x - 0.02f, 0.76f, z - 0.42f));
        // The glow is layered in front of the oven door, the pale core nearest, so that the door
        // doesn't hide it.
        s.Lights.Box(x - 0.3f, 0.42f, z - 0.375f, 0.5f, 0.26f, 0.03f, 0.02f, 0xffb84a)
            .Box(x - 0.3f, 0.35f, z - 0.39f, 0.34f, 0.1f, 0.02f, 0.01f, 0xfff0a0);
        s.Shine(x - 0.3f, 0.42f, z - 0.45f, 0.75f, 0xff9a40, 0.9f);
        for (int i = 0; i < 3; i++) c.At(x + 0.28f + 0.17f * i, 0.78f, z - 0.38f, k => k.Ball(0, 0, 0, 0.045f, 0.045f, 0.03f, Copper, 10));
        c.Box(x + 0.4f, 0.4f, z - 0.36f, 0.5f, 0.4f, 0.04f, 0.03f, 0xd84840).Ball(x + 0.4f, 0.5f, z - 0.4f, 0.03f, 0.03f, 0.03f, Copper, 8);
        s.Shadow(x, z, 1.1f, 0.75f, strength: 0.6f);
        // the soup pot and a kettle
        c.At(x - 0.3f, 0.94f, z,
            p => p.Turned(Copper, (0.25f, 0), (0.27f, 0.34f), (0.29f, 0.35f), (0.25f, 0.35f), (0.25f, 0.31f))
                .Turned(0xffa040, (0.25f, 0.31f), (0, 0.32f))
                .Ball(-0.08f, 0.32f, 0.02f, 0.05f, 0.02f, 0.05f, Green, 8)
                .Ball(0.09f, 0.32f, -0.07f, 0.05f, 0.02f, 0.05f, Red, 8)
                .Tube(Wood, 0.02f, 0.02f, V(0.05f, 0.28f), V(0.3f, 0.62f)));
        // Steam rises 0.05 above the rim of the pot, which is at 0.94 + 0.35 = 1.29.
        s.Smoke(x - 0.3f, 1.34f, z, 1, 0.625f, 0xffffff, 5, 0.65f);
        // The kettle rattles in bouts. The slow sine is cut off at 0, so for half of its cycle the
        // lid of the product is 0 and the kettle stands still; in the other half the quick sine
        // shakes it by up to 1.6 degrees.
        s.Moving("Kettle", V(x + 0.36f, 0.94f, z), k => k.Lathe(_ => 0x5cbcf0, 8, (0.19f, 0), (0.22f, 0.1f), (0.12f, 0.24f), (0.05f, 0.27f))
            .Ball(0, 0.29f, 0, 0.035f, 0.035f, 0.035f, Copper, 8).Tube(0x5cbcf0, 0.05f, 0.025f, V(0.16f, 0.1f), V(0.28f, 0.2f), V(0.34f, 0.24f))
            .Tube(Copper, 0.016f, 0.016f, V(-0.13f, 0.2f), V(-0.1f, 0.38f), V(0.1f, 0.38f), V(0.13f, 0.2f)),
            (thing, time) => thing.LocalAngles = V(0, 0, MathF.Max(0, MathF.Sin(time * 0.5f)) * 1.6f * MathF.Sin(time * 31)));
        // This steam belongs at the spout, whose tip is near x + 0.7 and 1.18 high. It is placed
        // separately, so it must be moved by hand if the kettle changes.
        s.Smoke(x + 0.72f, 1.2f, z, 0.75f, 0.25f, 0xffffff, 3, 0.6f);
    }

    static void Pans(Scenery s)
    {
        s.Things.Tube(Copper, 0.022f, 0.022f, V(-1.6f, 2.72f, 1.5f), V(0.1f, 2.72f, 1.5f))
            .Tube(Copper, 0.012f, 0.012f, V(-1.5f, 2.72f, 1.5f), V(-1.5f, 3.1f, 1.5f))
            .Tube(Copper, 0.012f, 0.012f, V(0, 2.72f, 1.5f), V(0, 3.1f, 1.5f));
        int number = 0;
        foreach (var (x, size, colour) in new[] { (-1.42f, 0.15f, Copper), (-1.06f, 0.2f, Dark), (-0.62f, 0.17f, Copper), (-0.28f, 0.12f, Steel) })
        {
            // Each pass needs a copy of its own, because the function below captures the variable:
            // with number itself, all the pans would read its final value, 4, and swing in step.
            // As it is, each pan lags the one before by 0.5 radians.
            int late = number++;
            // The origin is at the rail, so the pan swings from there. Its centre lies size below
            // -0.28, which makes the handle overlap the edge by 0.02 whatever the size, and the
            // turn of -90 degrees faces the flat pan to the room.
            s.Moving($"Pan {late}", V(x, 2.7f, 1.48f), p => p.Tube(Dark, 0.02f, 0.02f, V(0, 0), V(0, -0.3f))
                .At(0, -0.28f - size, 0, b => b.Turned(colour, (size * 0.85f, 0), (size, 0.07f), (size * 0.94f, 0.07f))
                .Turned(Rgb.Mix(colour, Rgb.White, 0.25f), (size * 0.94f, 0.02f), (0, 0.02f)), turnX: -90),
                (thing, time) => thing.LocalAngles = V(0, 0, 4 * MathF.Sin(time * 1.1f - late * 0.5f)));
        }
    }

    static void Shelf(Scenery s)
    {
        var c = s.Things;
        c.Box(-0.8f, 1.86f, 1.98f, 1.7f, 0.05f, 0.24f, 0.015f, Wood);
        Rgb[] spices = [0xff9a3c, 0xd84840, 0xffd84a, 0x7ac06a, 0xc08ae0, 0xf4e8d0, 0x9a5a34];
        // There are eight jars but seven colours, so the remainder gives the last jar the first
        // colour again. They stand at 1.885, the top of the board.
        for (int i = 0; i < 8; i++)
            c.At(-1.52f + 0.2f * i, 1.885f, 1.96f, j => j.Turned(spices[i % 7], (0.06f, 0), (0.066f, 0.13f), (0.045f, 0.16f))
                .Turned(i % 2 == 0 ? Wood : Cream, (0.05f, 0.16f), (0.05f, 0.2f), (0, 0.2f)));
        // The bulbs alternate between x = 0.3 and 0.335, to either side of the string at 0.32, so
        // that they look plaited.
        for (int i = 0; i < 6; i++) c.Ball(0.3f + 0.035f * (i % 2), 2.75f - 0.12f * i, 1.96f, 0.065f, 0.06f, 0.06f, 0xfff6ec, 10);        // garlic
        c.Tube(0xd8c8a0, 0.01f, 0.01f, V(0.32f, 2.95f, 1.97f), V(0.32f, 2.1f, 1.97f));
    }
}
