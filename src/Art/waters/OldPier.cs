/*
 * Fills a Scenery with a harbour: hills, a quay, rows of houses that climb the slope, a lighthouse
 * and a pier that reaches towards the boat. Build works out the houses from their row and number,
 * with Hash to vary them, and calls Pier for the planks and what stands on them. Windows and the
 * pier's lamp are made in two parts, a shape in Lights and a glow from Shine, which have to be
 * moved together.
 */
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Teakettle Harbour: its houses, its lighthouse and the pier where everyone learns to fish.</summary>
static class OldPier
{
    /// <summary>
    /// Build takes both lists' indices modulo 5, so neither may be shorter than five.
    /// </summary>
    static readonly int[] Walls = [0xfff3dc, 0xffe0a8, 0xffd0d8, 0xcfe8ff, 0xe4f4c8], Roofs = [0xff6f5e, 0x3a86d8, 0xff9140, 0x9a6fe0, 0x3fa88a];

    public static void Build(Scenery s)
    {
        s.Water = 0x0f86c4;
        s.Shallows = 0x2cc4cf;
        s.WaterShare = 0.5f;
        var land = s.Ground;
        land.Hill(-10, 78, 30, 14, 16, Land.Green(0x6cc763), 3);
        land.Hill(18, 84, 26, 10, 16, Land.Green(0x84d672), 5);
        land.Hill(3, 66, 24, 6.5f, 13, Land.Green(0x9adf7c), 8, 0.1f);
        land.Ridge(40, 140, 170, Land.Rolling(6, 22, 2), 0x7cc88a);
        land.Ridge(140, 320, 190, Land.Rolling(4, 15, 4, 9), 0x8fd0a0);
        s.Shore(3, 62, 22, 9);

        s.Things.Brick(3, 0.4f, 53.5f, 27, 1.7f, 5, 0xf3dfb8).Brick(3, 1.2f, 50.9f, 27.2f, 0.35f, 0.3f, 0xfff6e0);
        int house = 0;
        foreach (var (row, count) in new[] { (0, 8), (1, 7), (2, 6), (3, 4) })
            for (int i = 0; i < count; i++, house++)
            {
                // Each row is centred on x = 3, 1.75 higher and 3.6 farther back than the one
                // before. The change in height is multiplied by the row, so the front row stays
                // level at 1.2, on the quay, whose top is at 1.25.
                float x = 3 + (i - (count - 1) / 2f) * (3.05f - 0.1f * row) + 0.5f * Hash(house, 3),
                    y = 1.2f + row * 1.75f + 0.4f * Hash(house, 4) * row,
                    z = 53.5f + row * 3.6f, size = 1.55f + 0.3f * Hash(house, 5);
                // The skipped place still uses up its number, as the loop's header counts it, so
                // the colours and sizes of later houses don't depend on the gap.
                if (row == 0 && i == 2) continue;                    // the lighthouse stands there
                float turn = 24 * Hash(house, 6) - 12;
                s.Things.Cottage(x, y, z, size, Walls[house % 5], Roofs[(house * 3 + row) % 5], turn);
                s.Lights.At(x, y, z, w => w.Brick(-0.28f, 0.55f, -0.57f, 0.26f, 0.26f, 0.06f, 0xffdc84), turnY: turn, scale: size);
                s.Shine(x - 0.28f * size, y + 0.55f * size, z - 0.8f * size, 1.3f, 0xffa040, 0.7f);
                if (house % 3 == 0) s.Smoke(x + 0.36f * size, y + 1.9f * size, z, 5, 1.3f, 0xffffff, 4, 0.7f);
            }
        // The lamp's place is written out again for the glow and for the start of the beam in
        // s.Lighthouse; they don't follow the tower.
        s.Things.At(-2.6f, 1, 52, Harbour.Lighthouse, scale: 1.9f);
        s.Smoke(-0.9f, 10.8f, 52, 4, 1.5f, 0xffffff, 6, 0.9f);
        s.Shine(-2.6f, 10, 51.4f, 5, 0xffe9a0);
        s.Lighthouse = V(-2.6f, 10, 52);
        foreach (var (x, z, size) in new[]
        {
            (-12f, 56f, 3f), (-9.4f, 59f, 3.6f), (16f, 54f, 2.8f), (18.6f, 57f, 3.6f), (-4f, 68f, 3.4f), (9f, 70f, 4f), (12f, 69f, 3f),
        })
            land.Tree(x, 1.4f + (z - 54) * 0.33f, z, size, 0x5fbf62, (int)x);
        Pier(s);
        s.Things.At(12, 0, 27, Harbour.Buoy, turnZ: 6);
        s.Ground.At(50, 0, -8, Harbour.Island, turnY: 90, scale: 1.1f);
        s.Shore(50, -8, 8, 9);
    }

    static void Pier(Scenery s)
    {
        const float x = 2.4f, front = 40.5f, top = 1.75f;
        var c = s.Things;
        for (int i = 0; i < 10; i++)
        {
            // Planks 1.08 wide every 1.2 leave gaps of 0.12, and the last one, at 51.3, reaches
            // the quay's edge at 51. The planks 0, 4 and 8 carry a pair of posts each.
            float z = front + i * 1.2f;
            c.Brick(x, top - 0.15f, z, 4.6f, 0.3f, 1.08f, i % 3 == 0 ? 0xd79a5c : i % 3 == 1 ? 0xe8b67a : 0xc98a50);
            if (i % 4 == 0)
                foreach (int side in new[] { -1, 1 })
                    c.Tube(0x8a5430, 0.32f, 0.32f, V(x + side * 2.15f, -1, z), V(x + side * 2.15f, 2.9f, z))
                    .Tube(0xffffff, 0.36f, 0.36f, V(x + side * 2.15f, 2.75f, z), V(x + side * 2.15f, 3, z));
        }
        s.Shore(x - 2.15f, front, 0.5f, 0.5f);
        s.Shore(x + 2.15f, front, 0.5f, 0.5f);
        c.At(x, top, front + 2, b => b.Brick(0, 0.5f, 0, 1.7f, 0.14f, 0.6f, 0x4fa8e0).Brick(0, 0.9f, 0.3f, 1.7f, 0.6f, 0.12f, 0x4fa8e0)
            .Brick(-0.6f, 0.2f, 0, 0.14f, 0.6f, 0.5f, 0x2b3f6b).Brick(0.6f, 0.2f, 0, 0.14f, 0.6f, 0.5f, 0x2b3f6b), scale: 1.35f);
        c.At(x + 1.5f, top, front, b => b.Turned(0xff6f5e, (0.26f, 0), (0.34f, 0.55f)).Turned(0xffffff, (0.36f, 0.5f), (0.36f, 0.6f), (0.1f, 0.5f)),
            scale: 1.4f);
        // on a post stands the boot that nobody has lost
        c.At(x + 2.15f, 3, front,
            b => b.Tube(0x7a5a3c, 0.17f, 0.15f, V(0, 0.62f), V(0, 0.1f))
                .Ball(0.16f, 0.06f, 0, 0.26f, 0.13f, 0.14f, 0x7a5a3c, 10)
                .Turned(0xd8b48a, (0.18f, 0.55f), (0.2f, 0.7f)), turnZ: 12, scale: 1.7f);
        // and a lamp at the end, for those who stay until late
        c.Tube(0x2b3f6b, 0.13f, 0.1f, V(x - 2.15f, 2.8f, front), V(x - 2.15f, 6, front), V(x - 1.5f, 6.5f, front), V(x - 0.9f, 6, front));
        // The light's top, at 6.02, meets the end of the bent tube at 6, so it seems to hang
        // there.
        s.Lights.Ball(x - 0.9f, 5.6f, front, 0.36f, 0.42f, 0.36f, 0xffefb0, 12);
        s.Shine(x - 0.9f, 5.6f, front - 0.4f, 3.4f, 0xffb050, 0.8f);
    }
}
