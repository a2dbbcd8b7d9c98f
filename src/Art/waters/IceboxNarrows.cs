/*
 * Fills a Scenery with an icy strait: Build sets the colours, rings the horizon with snowy coasts,
 * and then places icebergs, an open fridge, a stack of butter, floes, a snowman and penguins. Berg
 * works out its own faces from hashed corners, while the other helpers put simple shapes into a
 * group with its own origin. Bottle and Penguin take only a Clay, so that they can be handed to At
 * and placed several times. The floes in Build share their positions with what stands on them and
 * must be moved along with it.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Straits full of ice, in which the village keeps its butter, its milk and the rest of last week's cake.</summary>
static class IceboxNarrows
{
    const int Ice = 0xbfe8fa, Snow = 0xffffff, Deep = 0x7fc0ea, Mint = 0x9fe8d8, Steel = 0xd0dcec, Butter = 0xffe05a, Navy = 0x2b3f6b;

    public static void Build(Scenery s)
    {
        s.Haze = 0xecf8ff;
        s.HazeShare = 0.6f;
        s.Water = 0x2f86cc;
        s.Shallows = 0x70d8ec;
        s.WaterShare = 0.8f;
        s.Ground.Ridge(-60, 50, 170, Land.Rolling(5, 20, 7, 11), 0xa8d4f0, Snow);
        s.Ground.Ridge(50, 175, 145, Land.Rolling(9, 30, 3, 12), 0x98c8ec, Snow);
        s.Ground.Ridge(175, 300, 180, Land.Rolling(5, 20, 4, 10), 0xa8d4f0, Snow);

        foreach (var (x, z, r, tall, seed) in new[] { (-13f, 58f, 8f, 17f, 1), (16f, 66f, 8f, 13f, 2), (23f, 58f, 6f, 19f, 3), (3f, 88f, 9f, 12f, 4),
            (-22f, 48f, 7f, 22f, 5), (42f, 24f, 9f, 16f, 6), (50f, -20f, 10f, 24f, 7) }) Berg(s, x, z, r, tall, seed);
        Fridge(s, 1.6f, 60);
        Shelf(s, 13.8f, 53);

        foreach (var (x, z, r) in new[]
        {
            (-5.6f, 46f, 3.2f), (7f, 44f, 2.3f), (-1f, 43f, 1.6f), (19f, 44f, 3f), (1.6f, 59f, 6f), (13.8f, 53f, 4.4f),
        })
        {
            // The low exponent 0.3 keeps a floe flat nearly to its rim: halfway out, 0.75 to the
            // power of 0.3 still leaves about 92% of the height. The snowman and penguins need
            // that level ground.
            s.Ground.Hill(x, z, r, 0.75f, r * 0.7f, (h, _) => Rgb.Mix(Deep, Snow, 0.3f + h), (int)x, 0.1f, 0.3f, 7);
            s.Shore(x, z, r, r * 0.7f);
        }
        Snowman(s, -6.2f, 46);
        foreach (var (x, z, turn) in new[] { (-4.2f, 45.4f, 190f), (6.6f, 43.8f, 160f), (7.6f, 44.2f, 215f) })
            s.Things.At(x, 0.6f, z, Penguin, turnY: turn, scale: 0.85f);
    }

    /// <summary>An iceberg with flat faces: blue below, with snow on top.</summary>
    static void Berg(Scenery s, float x, float z, float r, float tall, int seed)
    {
        s.Shore(x, z, r * 1.05f, r * 0.9f, tall, Deep);
        const int sides = 7, floors = 4;
        // Gives one corner of the berg. Faces that touch ask for the same corner again, so the
        // result may depend only on floor, side and seed, or cracks would open.
        Vector3 At(int floor, int side)
        {
            // Side 7 becomes side 0 before the angle and the hashes use it, which closes the ring
            // exactly.
            side %= sides;
            // Without the hashes, the radius falls from 1.1 r at the water to 0.35 r on floor 4,
            // slowly at first because t is squared. Each floor is also turned by a quarter of a
            // side.
            float t = floor / (float)floors,
                a = (side + 0.35f * Hash(seed, side) + 0.25f * floor) * MathF.Tau / sides,
                far = r * (1.1f - 0.75f * t * t) * (0.8f + 0.4f * Hash(side + floor * 9, seed));
            return V(x + far * MathF.Cos(a),
                floor == 0 ? -0.5f : tall * t * (0.82f + 0.3f * Hash(side * 5 + floor, seed)),
                z + 0.9f * far * MathF.Sin(a));
        }
        // Four uneven corners seldom lie in one plane, so each field is split into two triangles
        // with a normal of their own, which keeps the faces flat.
        for (int floor = 0; floor < floors; floor++)
            for (int side = 0; side < sides; side++)
                foreach (var (a, b, c) in new[]
                {
                    (At(floor, side), At(floor, side + 1), At(floor + 1, side)),
                    (At(floor, side + 1), At(floor + 1, side + 1), At(floor + 1, side)),
                })
                {
                    var n = Vector3.Normalize(Vector3.Cross(b - a, c - a));
                    // Turns the normal away from a point on the berg's axis, at 0.3 of its height,
                    // so that it points outwards whatever the order of the corners.
                    if (Vector3.Dot(n, (a + b + c) / 3 - V(x, tall * 0.3f, z)) < 0) n = -n;
                    // Snow lies where a face leans back more than about 27 degrees from upright.
                    // Steeper faces go from Deep towards Ice with each floor.
                    var colour = n.Y > 0.45f ? Snow : Rgb.Mix(Deep, Ice, floor / 3f + 0.5f * Hash(floor * 7 + side, seed));
                    // Both corners of the second row are `c`, which folds the four-cornered net
                    // into a triangle.
                    s.Ground.Net(2, 2, (i, j) => new Clay.Corner(i == 0 ? j == 0 ? a : b : c, n, colour));
                }
        var top = Enumerable.Range(0, sides).Select(side => At(floors, side)).ToArray();
        var peak = top.Aggregate((a, b) => a + b) / sides + V(0, tall * 0.12f);
        for (int side = 0; side < sides; side++)
        {
            var (a, b) = (top[side], top[(side + 1) % sides]);
            // The cap uses the top ring's own corners, so it joins the sides without a gap. Its
            // normals are mostly upwards with a slight tilt for each side, not the true ones of
            // the slopes.
            s.Ground.Net(2, 2,
                (i, j) =>
                    new Clay.Corner(i == 0 ? j == 0 ? a : b : peak, Vector3.Normalize(V(0, 1, -0.3f) + 0.5f * Vector3.Normalize(a - peak)), Snow));
        }
    }

    /// <summary>A fridge in the ice, with its door open and its light on.</summary>
    static void Fridge(Scenery s, float x, float z)
    {
        // The origin is 7 up, half of the body's height of 14, so heights in here count from the
        // fridge's middle: the shelf at 0.4 is 7.4 above the water.
        s.Things.At(x, 7, z, f =>
        {
            f.Box(0, 0, 1, 8.4f, 14, 5, 1.2f, Mint).Box(0, 0, -1.4f, 7, 12.6f, 0.5f, 0.2f, 0xeefcff);
            foreach (float y in new[] { -3f, 0.4f, 3.6f }) f.Brick(0, y, -2, 6.6f, 0.22f, 1.6f, Steel);
            f.Box(-1.6f, -2.1f, -2.2f, 2.2f, 1.4f, 1.2f, 0.2f, Butter)
                .Box(1, -2.3f, -2.2f, 1.8f, 1, 1.2f, 0.2f, Butter)
                .Box(1.1f, -1.3f, -2.2f, 1.5f, 0.9f, 1.1f, 0.2f, 0xfff0a0);
            // A shelf is 0.22 thick, so the one at 0.4 has its top at 0.51, and bottles and jar
            // start about there.
            f.At(-2, 0.5f, -2.2f, Bottle)
                .At(-0.8f, 0.5f, -2.2f, Bottle)
                .At(1.6f, 0.55f, -2.2f, j => j.Turned(0xf0504a, (0.7f, 0), (0.75f, 1.3f)).Turned(Snow, (0.8f, 1.3f), (0.8f, 1.7f), (0, 1.75f)));
            f.At(-0.2f, 3.7f, -2.2f,
                k => k.Turned(0xffc8d8, (1.6f, 0), (1.6f, 0.9f))
                    .Turned(Snow, (1.65f, 0.7f), (1.6f, 1.15f), (0, 1.2f))
                    .Ball(0, 1.35f, 0, 0.3f, 0.3f, 0.3f, 0xf0504a, 8));
            f.Brick(0, -4.9f, -2.1f, 6.2f, 2.1f, 1, 0xd8f4f0).Brick(0, -4.4f, -2.7f, 1.6f, 0.3f, 0.2f, Steel);
            // the open door, with eggs on a shelf
            f.At(4.2f, 0, -1.4f, d =>
            {
                // The group's origin is the body's right edge, 8.4 / 2 = 4.2, and the door reaches
                // from -0.1 to 6.9 beside it. The turn of 62 degrees therefore swings it as if on
                // a hinge.
                d.Box(3.4f, 0, 0, 7, 13.6f, 1.2f, 0.55f, Mint).Box(3.4f, 0.2f, -0.62f, 5.6f, 11.8f, 0.3f, 0.1f, 0xeefcff)
                    .Brick(3.4f, -1.6f, -1.1f, 5, 0.9f, 0.9f, Steel).Brick(3.4f, 2.2f, -1.1f, 5, 0.9f, 0.9f, Steel);
                for (int i = 0; i < 5; i++) d.Ball(1.6f + i * 0.9f, 3, -1.1f, 0.36f, 0.5f, 0.36f, i % 2 == 0 ? 0xffe8d0 : 0xf8d0a8, 8);
            }, turnY: 62);
            f.Ball(0, 7.1f, 1, 4.4f, 0.9f, 2.7f, Snow, 14).Ball(-2.4f, 7.4f, 0.6f, 1.8f, 0.9f, 1.5f, Snow, 10);
        }, turnY: 7);
        // Lamp and glow are placed in the scenery, not in the group, so they don't follow its
        // turn. A height of 12.4 is 5.4 above the fridge's middle, over the top shelf.
        s.Lights.Ball(x + 0.2f, 12.4f, z - 1.6f, 0.5f, 0.4f, 0.3f, 0xfff8d0, 8);
        s.Shine(x, 8.5f, z - 3, 9, 0xffe0a0, 0.7f);
    }

    static void Bottle(Clay c) =>
        c.Turned(Snow, (0.42f, 0), (0.42f, 1.2f), (0.22f, 1.6f), (0.22f, 1.9f)).Turned(0x5aa8e8, (0.26f, 1.85f), (0.26f, 2.05f), (0, 2.08f));

    /// <summary>A stack of butter in parcels, with a flag.</summary>
    static void Shelf(Scenery s, float x, float z) => s.Things.At(x, 0.7f, z, b =>
    {
        // Rows of 4, 3 and 2 parcels, each centred: the first runs from -2.625 to 2.625 and the
        // second from -1.75 to 1.75, so a parcel rests on the joint of two below.
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 4 - row; i++)
                b.At((i - (3 - row) / 2f) * 1.75f, 0.5f + row * 0.95f, 0,
                p =>
                    p.Box(0, 0, 0, 1.6f, 0.9f, 1.5f, 0.16f, (i + row) % 3 == 0 ? 0xfff0a0 : Butter)
                        .Brick(0, 0.02f, 0, 0.36f, 0.93f, 1.54f, 0x5aa8e8));
        b.Flag(2.6f, 2.2f, 0.2f, 3, 0x5aa8e8);
    }, turnY: -12);

    static void Snowman(Scenery s, float x, float z) => s.Things.At(x, 0.5f, z, m =>
    {
        m.Ball(0, 0.8f, 0, 1, 0.95f, 1, Snow, 14)
            .Ball(0, 2.1f, 0, 0.7f, 0.7f, 0.7f, Snow, 13)
            .Turned(0xf0504a, (0.58f, 1.5f), (0.72f, 1.6f), (0.6f, 1.78f))
            .Tube(0xff8a2e, 0.12f, 0.03f, V(0, 2.15f, -0.65f), V(0.1f, 2.1f, -1.15f));
        foreach (int side in new[] { -1, 1 })
            m.Ball(side * 0.25f, 2.35f, -0.6f, 0.09f, 0.11f, 0.06f, Navy, 6)
                .Tube(0x8a5430, 0.06f, 0.04f, V(side * 0.85f, 1.1f, 0), V(side * 1.7f, 1.7f, 0));
        m.Turned(Navy, (0.75f, 2.68f), (0.75f, 2.78f), (0.46f, 2.78f)).Turned(Navy, (0.46f, 2.78f), (0.5f, 3.4f), (0, 3.42f));
    });

    /// <summary>
    /// The beak points to +z, whereas the snowman's nose points to -z. Turns near 180 degrees in
    /// Build make both look roughly the same way.
    /// </summary>
    static void Penguin(Clay c)
    {
        c.Ball(0, 0.7f, 0, 0.5f, 0.72f, 0.46f, 0x3c4a78, 13).Ball(0, 0.62f, 0.13f, 0.38f, 0.58f, 0.38f, Snow, 12)
            .Ball(0, 1.42f, 0.02f, 0.34f, 0.32f, 0.32f, 0x3c4a78, 11).Tube(0xffa02e, 0.09f, 0.03f, V(0, 1.4f, 0.3f), V(0, 1.36f, 0.52f));
        foreach (int s in new[] { -1, 1 })
            c.Ball(s * 0.14f, 1.5f, 0.27f, 0.07f, 0.08f, 0.05f, Snow, 6).Ball(s * 0.5f, 0.75f, 0, 0.1f, 0.42f, 0.2f, 0x3c4a78, 8)
            .Ball(s * 0.2f, 0.04f, 0.2f, 0.18f, 0.06f, 0.26f, 0xffa02e, 7);
    }
}
