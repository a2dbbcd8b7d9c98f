/*
 * Finds the modelling recipe for an item by splitting its index: the thousands give the kind, the
 * rest the variant. Rods, reels and lines are computed from the shared table of styles and bottles
 * from the table of drinks; other indexes are looked up whole, and an unknown one gives null. So
 * 2005 becomes a reel in style 4, counted from zero, and 3004 is looked up. Find returns a
 * delegate only; pieces are added when the caller runs it on a Clay. Reel, Spool and Fizz also
 * serve Icons, whose recipes are used here in return.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// The models of the things in the tables Item and MissionItem, by their index. Rods, reels and lines come in ten styles, which the last digits of
/// the index name: 1005 is the rod, 2005 the reel and 4005 the line of the fifth style. Each lure has a model of its own.
/// </summary>
static class ItemModels
{
    /// <summary>
    /// These repeat values from Icons and must be kept equal by hand. A reel asked for by Icons
    /// mixes both sets: drum, foot, ring and knob come from there, the steel of the handle from
    /// here.
    /// </summary>
    const int White = 0xffffff, Navy = 0x2b3f6b, Gold = 0xffc62e, Amber = 0xf09a1a, Steel = 0xb8c6da, Wood = 0xc98346, Dark = 0x7a4a2a, Red = 0xff5a5f, Cream = 0xfff1d0;

    /// <summary>
    /// The colours of the styles: Odile's old tackle, broom and cotton, toast and egg, wool, lantern, brass, music, ember, frost, Thursday.
    /// </summary>
    public static readonly (int Main, int Second, int Trim)[] Styles =
    [
        (Red, Wood, Gold), (0xe2b06a, 0x9c6a3c, Cream), (0xd9924a, 0xfff0d0, 0x8a5430), (0x7fc47a, 0xff8fb8, Cream), (0xffb84a, Navy, 0xfff2a0),
        (0xd9b44a, 0x6b5012, 0xfff3c4), (0x3d4f7c, Steel, Gold), (0xff7a2e, 0x5c1420, 0xffd23c), (0x8fd4f5, 0x3c6f99, White), (0x6f5fc8, 0x27406c, 0x7cf0e0),
    ];

    /// <summary>
    /// Find comes here only for indexes that its own cases leave over, so an entry for 1001 to
    /// 1010, 2001 to 2010, 4001 to 4010 or 5001 to 5008 would never be reached through it. Lures
    /// lists the keys from 3000 to 3999, so a new lure shows up there by being entered here.
    /// Recipes borrowed from Icons are looked up when the model runs, not while this table is
    /// built.
    /// </summary>
    static readonly Dictionary<int, Action<Clay>> Others = new()
    {
        [3001] = c => Icons.All["lure"](c),
        [3002] = c => Hung(c, l => l.Ball(0, -0.4f, 0, 0.42f, 0.56f, 0.12f, Steel, 22).Ball(0, -0.4f, 0.09f, 0.32f, 0.45f, 0.08f, White, 20)
            .Tube(Steel, 0.08f, 0.07f, V(0, 0.1f), V(0, 0.72f)).Ball(0, 0.74f, 0, 0.13f, 0.13f, 0.08f, Steel)),
        [3003] = c => Hung(c, l => l.Turned(0xe8455a, (0, -0.75f), (0.5f, -0.72f), (0.56f, -0.6f), (0.56f, 0.1f), (0.42f, 0.24f))
            .Turned(Cream, (0.44f, 0.24f), (0.46f, 0.46f), (0.3f, 0.5f), (0, 0.5f)).Ball(0, -0.26f, 0.42f, 0.32f, 0.24f, 0.18f, Cream)
            .Ball(0, -0.26f, 0.58f, 0.12f, 0.12f, 0.05f, 0xe8455a)),
        [3004] = c => Hung(c, l =>
        {
            // Sixty small balls cover a sphere evenly, without the crowding at the poles that rows
            // and columns would give.
            for (int i = 0; i < 60; i++)
            {
                // Equal steps in height cut a sphere into bands of equal area. The half keeps y
                // away from the poles: it runs from 0.983 to -0.983. The 30 is half the number of
                // balls, and both must change together: a 61st ball would get y = -1.017, and the
                // root of a negative number is not a number.
                float y = 1 - (i + 0.5f) / 30, r = MathF.Sqrt(1 - y * y);
                // A turn of 2.4 radians, about 137.5 degrees, is close to the golden angle, so
                // balls in neighbouring bands do not line up. Three pinks take turns.
                l.Ball(0.5f * r * MathF.Cos(i * 2.4f), -0.2f + 0.5f * y, 0.5f * r * MathF.Sin(i * 2.4f),
                    0.15f, 0.15f, 0.15f, i % 3 == 0 ? 0xff8fb8 : i % 3 == 1 ? 0xffc0d8 : 0xff6f9f, 9);
            }
        }),
        [3005] = c => Hung(c, l => l.Ball(0, -0.2f, 0, 0.52f, 0.58f, 0.52f, n => Rgb.Mix(0x5fe0a0, 0xf4ffc8, 0.5f + n.Y), 28)
            .Turned(Navy, (0.28f, 0.3f), (0.34f, 0.34f), (0.28f, 0.5f), (0, 0.52f)).Turned(Navy, (0, -0.82f), (0.24f, -0.78f), (0.3f, -0.68f))),
        [3006] = c => Hung(c, l => l.At(0, -0.2f, 0, b =>
        {
            // The button is a disc with a smaller, paler one in front of it, which leaves the
            // outer one visible as a rim.
            b.Cushion(0x4fb0f0, 0.18f, Clay.Round(0.62f), 0.3f).At(0, 0, 0.14f, i => i.Cushion(0x86d0ff, 0.08f, Clay.Round(0.42f), 0.3f));
            // The four holes are dark, flat balls laid on the front, one for each pair of signs.
            // Nothing is cut out of the disc, so they must stay in front of it to be seen.
            foreach (int x in new[] { -1, 1 })
                foreach (int y in new[] { -1, 1 }) b.Ball(x * 0.14f, y * 0.14f, 0.22f, 0.075f, 0.075f, 0.03f, Navy, 10);
        })),
        [3007] = c => Hung(c, l => l.Lathe(t => Rgb.Mix(Amber, 0xffe27a, t), 14, (0.62f, -0.62f), (0.56f, -0.5f), (0.44f, -0.2f), (0.4f, 0.1f), (0.28f, 0.32f),
            (0, 0.38f)).Ball(0, -0.66f, 0, 0.16f, 0.16f, 0.16f, Dark).Turned(0xffe9a0, (0.64f, -0.66f), (0.66f, -0.58f), (0.6f, -0.54f))
            .Turned(0xb8742a, (0, -0.5f), (0.64f, -0.66f))),
        [3008] = c => Hung(c, l => l.At(0, -0.22f, 0, s => s.Cushion(0xffd23c, 0.3f, Clay.Star(0.66f, 0.24f, 4), 0.5f))
            .At(0.34f, 0.2f, 0.1f, s => s.Cushion(0xff8a2e, 0.14f, Clay.Star(0.26f, 0.09f, 4), 0.5f))),
        [3009] = c => Hung(c, l => l.Tube(t => Rgb.Mix(0xeafaff, 0x8fd4f5, t), t => 0.3f * (1 - 0.93f * t), V(0, 0.25f), V(0, -0.2f), V(0, -0.85f))
            .Tube(0xbfe6fa, 0.15f, 0.02f, V(-0.24f, 0.28f), V(-0.26f, -0.3f)).Tube(0xbfe6fa, 0.14f, 0.02f, V(0.25f, 0.26f), V(0.28f, -0.16f))),
        [3010] = c => Hung(c, l => l.At(0, -0.2f, 0,
            p => p.Box(0, 0, 0, 1.3f, 0.9f, 0.08f, 0.03f, Cream).Box(-0.3f, -0.05f, 0.05f, 0.52f, 0.5f, 0.04f, 0.01f, 0x7ac4f0)
            .Ball(-0.3f, -0.1f, 0.08f, 0.17f, 0.1f, 0.03f, 0x84d672).Box(0.4f, 0.22f, 0.05f, 0.24f, 0.28f, 0.04f, 0.01f, Red)
            .Box(0.34f, -0.08f, 0.05f, 0.4f, 0.05f, 0.04f, 0.01f, Steel).Box(0.34f, -0.22f, 0.05f, 0.4f, 0.05f, 0.04f, 0.01f, Steel), turnZ: 8)),

        [5101] = c => c.Tube(0xb98a5c, 0.26f, 0.18f, V(-0.8f, -0.35f), V(-0.1f, -0.05f), V(0.75f, 0.3f))
            .Tube(0xa97a4c, 0.13f, 0.07f, V(-0.05f, 0), V(0.05f, 0.5f), V(0.3f, 0.75f)).Tube(0xa97a4c, 0.11f, 0.05f, V(0.2f, 0.05f), V(0.5f, -0.4f))
            .Ball(-0.86f, -0.37f, 0.02f, 0.08f, 0.2f, 0.2f, 0xe8c69a),
        [5102] = c => c.At(-0.25f, -0.2f, 0, g => g.Cushion(0x5fd4c0, 0.26f, a => 0.62f * (1 + 0.1f * MathF.Cos(a * 3 + 1)), 0.6f), turnZ: 20)
            .At(0.45f, 0.28f, 0.1f, g => g.Cushion(0x8fc4ff, 0.2f, a => 0.4f * (1 + 0.12f * MathF.Cos(a * 3)), 0.6f))
            .At(0.42f, -0.5f, 0.15f, g => g.Cushion(0xa8e08a, 0.17f, a => 0.32f * (1 + 0.1f * MathF.Cos(a * 2)), 0.6f)),
        [5103] = c => c.At(-0.13f, 0.05f, 0, Rivet, turnX: 40, turnZ: 38, scale: 1.25f),
        // a roll of cloth with lightning on it
        [5104] = c => c.Tube(0x7484dc, 0.27f, 0.27f, V(-0.78f, 0.58f), V(0.78f, 0.58f))
            .Surface(16, 24, (u, v) => V(-0.72f + 1.44f * v, 0.6f - 1.45f * u + 0.05f * u * MathF.Cos(v * 19), 0.27f + 0.12f * u * MathF.Sin(v * 19)),
                (u, v) => Rgb.Mix(0x6f80da, 0xd4deff, 0.5f + 0.5f * MathF.Sin(v * 19 + 0.6f)), V(0, 0, -9), sheet: true)
            .At(0.06f, -0.2f, 0.5f, Icons.All["bolt"], scale: 0.4f),
        // a drop with the moon in it
        [5105] = c => c.At(0, -0.26f, 0, d => d.Cushion(0xa9c4ff, 0.4f, Clay.Drop(0.66f, 1.2f), 0.6f)
            .At(0, -0.02f, 0.22f, i => i.Cushion(0xe4eeff, 0.24f, Clay.Drop(0.48f, 0.84f), 0.6f))
            .Tube(_ => 0xffe27a, t => 0.13f * MathF.Sin(t * MathF.PI) + 0.01f, Arc(0.08f, 0, 0.48f, 0.24f, 70, 274, 12))),
        // a scale, whose rings begin at its root
        [5106] = c =>
        {
            // Five copies lie on top of one another, each smaller by 0.17, further up and further
            // forward, so a rim of the one behind stays in sight. The sizes are 1, 0.83, 0.66,
            // 0.49 and 0.32; a seventh copy would have a size below zero. Dividing by 4f lets the
            // colour run from 0 to 1; with whole numbers it would stay at 0 until the last copy.
            // Only the rearmost has the lobes.
            for (int i = 0; i < 5; i++)
                c.At(0.02f * i, 0.115f * i, 0.07f * i, turnZ: -12, scale: 1 - 0.17f * i,
                    part: s => s.Cushion(Rgb.Mix(0x2f4f9c, 0x8ff4e4, i / 4f), 0.16f, a => Scale(a, lobes: i == 0 ? 0.07f : 0), 0.3f));
        },
        [5301] = c => Ticket(c, 0x5cc0f0, t =>
        {
            // Three arcs of radius 0.15, 0.3 and 0.45 round one centre, from 30 to 150 degrees,
            // make waves that open upwards. Starting at 1 avoids an arc of radius zero.
            for (int i = 1; i < 4; i++)
                t.Tube(White, 0.04f, 0.04f, Arc(0, -0.25f, 0.14f, 0.15f * i, 30, 150, 8));
        }),
        [5302] = c => Ticket(c, 0xffa04a, t => t.At(0, 0, 0.14f, h => h.Box(0, -0.1f, 0, 0.11f, 0.66f, 0.08f, 0.03f, White)
            .Box(0.06f, 0.26f, 0, 0.34f, 0.24f, 0.12f, 0.04f, White).Tube(White, 0.1f, 0.02f, V(-0.08f, 0.28f), V(-0.22f, 0.28f), V(-0.34f, 0.16f)), turnZ: -38)),
        [5303] = c => Ticket(c, 0x8fd47a, t => t.Tube(White, 0.08f, 0.08f, V(-0.25f, 0, 0.14f), V(-0.07f, -0.2f, 0.14f), V(0.28f, 0.22f, 0.14f))),
        [5310] = c => Ticket(c, 0xb58cff, t => t.Tube(White, 0.07f, 0.07f,
            [V(-0.3f, -0.24f, 0.14f), .. Arc(0.14f, -0.04f, 0.14f, 0.2f, -90, 90, 8), V(-0.1f, 0.16f, 0.14f)])
            .At(-0.2f, 0.16f, 0.14f, h => h.Cushion(White, 0.08f, Clay.Star(0.26f, 0.14f, 3), 0.4f), turnZ: 90)),
        [5311] = c => c.At(0, 0, 0, r => Rod(r, 3)).At(0.5f, -0.45f, 0.2f, h => h.Tube(Red, 0.2f, 0.05f, V(-0.16f, 0.1f), V(0, -0.3f)).Tube(Red, 0.2f, 0.05f, V(0.16f, 0.1f), V(0, -0.3f))),
        [5801] = c => c.Box(0, -0.25f, 0, 1.7f, 0.9f, 1.1f, 0.14f, 0xff8a7a).Box(0, 0.28f, 0, 1.78f, 0.28f, 1.18f, 0.12f, 0xffb0a0)
            .Tube(Cream, 0.07f, 0.07f, V(-0.4f, 0.4f), V(-0.34f, 0.7f), V(0.34f, 0.7f), V(0.4f, 0.4f)).Box(0, 0.08f, 0.58f, 0.3f, 0.34f, 0.08f, 0.04f, Gold),
        [5802] = c => c.At(0, 0, 0, turnY: Pictures.Side, part: b => b
            .Turned(0xc59af0, (0, -0.75f), (0.8f, -0.75f), (0.8f, 0.25f)).Turned(0xe2ccff, (0.86f, 0.2f), (0.88f, 0.5f), (0.8f, 0.56f), (0, 0.56f))
            .Box(0, -0.25f, 0.76f, 0.24f, 0.96f, 0.12f, 0.03f, Gold).Box(0, 0.36f, 0.84f, 0.24f, 0.36f, 0.12f, 0.03f, Gold)
            .Ball(-0.25f, 0.66f, 0.1f, 0.28f, 0.16f, 0.16f, Gold).Ball(0.25f, 0.66f, 0.1f, 0.28f, 0.16f, 0.16f, Gold)
            .Ball(0, 0.62f, 0.14f, 0.13f, 0.13f, 0.13f, Amber)),
        [5803] = c => Icons.All["chest"](c),

        // things that only missions ask for, such as a boot that hangs on the hook
        [5901] = c => c.At(0.02f, 0.04f, 0, turnZ: 8, part: b => b
            .Tube(_ => 0x8a6038, t => 0.41f - 0.04f * MathF.Sin(t * MathF.PI),
                [V(-0.4f, 0.36f), .. Arc(0, -0.04f, 0, 0.4f, 180, 270), V(0.5f, -0.44f)])
            .Ball(0.06f, -0.8f, 0, 0.87f, 0.12f, 0.42f, 0x4a3424).At(-0.42f, -0.97f, 0, h => h.Turned(0x4a3424, (0, 0), (0.34f, 0), (0.36f, 0.18f)))
            .At(-0.4f, 0.44f, 0, t => t.Turned(0xd8b07a, (0.42f, 0), (0.49f, 0.06f), (0.49f, 0.34f), (0.45f, 0.4f), (0.38f, 0.4f))
                .Turned(0x4a3424, (0.38f, 0.39f), (0, 0.36f)))
            .Tube(Gold, 0.05f, 0.05f, V(-0.4f, 0.24f, 0.43f), V(-0.14f, -0.04f, 0.4f))
            .Tube(Gold, 0.05f, 0.05f, V(-0.14f, 0.24f, 0.39f), V(-0.4f, -0.04f, 0.43f))),
        [5902] = c => c.Lathe(t => Rgb.Mix(0x9fe4f0, 0xf4feff, t), 14, (0.5f, -0.85f), (0.72f, -0.55f), (0.66f, -0.1f), (0.4f, 0.3f), (0.3f, 0.85f))
            .Turned(Gold, (0.46f, -0.95f), (0.58f, -0.9f), (0.56f, -0.78f)).Turned(Gold, (0.33f, 0.8f), (0.33f, 0.92f), (0.26f, 0.92f), (0.26f, 0.8f))
            .Ball(-0.3f, -0.3f, 0.52f, 0.08f, 0.26f, 0.05f, White, 10)
            .At(0, -0.42f, 0, turnY: Pictures.Side, part: f => f.At(0, 0, 0.68f, i => i.Cushion(0xffa02e, 0.06f, Clay.Drop(0.2f, 0.46f), 0.5f)
                .At(0, -0.03f, 0.05f, k => k.Cushion(0xffe27a, 0.04f, Clay.Drop(0.1f, 0.24f), 0.5f)))),
        [5903] = c =>
        {
            // A paler disc lies in front of a dark one, whose edge remains as a rim.
            c.Cushion(0xc98a2a, 0.24f, Clay.Round(0.9f), 0.25f).At(0, 0, 0.14f, b => b.Cushion(0xf0c050, 0.14f, Clay.Round(0.68f), 0.3f));
            // Here u and v are only signs that place the four dark dots, at 0.2 to either side of
            // the middle.
            foreach (int u in new[] { -1, 1 })
                foreach (int v in new[] { -1, 1 }) c.Ball(u * 0.2f, v * 0.2f, 0.29f, 0.11f, 0.11f, 0.04f, 0x7a4a1a, 10);
        },
        [5904] = c =>
        {
            // Only the two colours differ from the shell in the "pearl" icon, as the shape comes
            // from the same method. A change to the ribs shows in both.
            Icons.Shell(c, 0xa9b8ff, 0xf4f8ff);
            // The pearl reaches from z 0.08 to 0.52, so its back is sunk between the ribs while
            // most of it stands in front of them.
            c.Ball(0.1f, -0.25f, 0.3f, 0.22f, 0.22f, 0.22f, 0xfff6d8, 16);
        },
        [5905] = c => c.At(0, 0, 0, b => b.Box(0, -0.1f, 0, 1.6f, 0.95f, 1, 0.12f, 0xfff3d8).Box(0, -0.1f, 0, 0.2f, 0.99f, 1.04f, 0.03f, 0x5aa8e8)
            .Box(0, -0.1f, 0, 1.64f, 0.2f, 1.04f, 0.03f, 0x5aa8e8).Ball(-0.2f, 0.48f, 0, 0.24f, 0.13f, 0.12f, 0x5aa8e8)
            .Ball(0.2f, 0.48f, 0, 0.24f, 0.13f, 0.12f, 0x5aa8e8).Box(0.72f, 0.1f, 0.3f, 0.3f, 0.5f, 0.5f, 0.08f, 0xffe05a), turnZ: -8),

        [6001] = c => Icons.All["hook"](c), [6101] = c => Icons.All["coin"](c), [6201] = c => Icons.All["coral"](c), [6301] = c => Icons.All["pearl"](c), [6401] = c => Icons.All["heart"](c),
        [6501] = c => c.Box(0, 0, 0, 1.8f, 1.0f, 0.3f, 0.06f, 0x62cf5a).Box(0, 0, 0.14f, 1.5f, 0.74f, 0.08f, 0.04f, 0xb8f0a0).Ball(0, 0, 0.16f, 0.27f, 0.27f, 0.07f, 0x62cf5a),
        [6601] = c => c.Cushion(0x5cb0ff, 0.3f, Clay.Star(1.0f, 0.62f, 8), 0.4f).At(0, 0, 0.24f, s => s.Cushion(White, 0.12f, Clay.Star(0.5f, 0.26f), 0.5f)),
    };

    /// <summary>The model of an item, or null for an item that has none here.</summary>
    public static Action<Clay>? Find(int index) => (index / 1000, index % 1000) switch
    {
        (1, > 0 and <= 10) => c => Rod(c, index % 1000 - 1),
        (2, > 0 and <= 10) => c => Reel(c, index % 1000 - 1),
        (4, > 0 and <= 10) => c => Line(c, index),
        (5, > 0 and <= 8) => c => Fizz(c, index % 1000 - 1),
        _ => Others.GetValueOrDefault(index),
    };

    /// <summary>The lures that have a model: it is photographed for the bag, and hangs on the line.</summary>
    public static IEnumerable<int> Lures => Others.Keys.Where(index => index / 1000 == 3);

    /// <summary>
    /// Pairs are a distance from the axis and a height. The stem is up to 0.26 wide and the head
    /// 0.62. The second profile starts at the very point where the first one ends, (0.62, 0.24), so
    /// the change of colour leaves no gap.
    /// </summary>
    static void Rivet(Clay c) => c.Turned(0xc8703c, (0, -0.85f), (0.22f, -0.85f), (0.26f, -0.78f), (0.26f, 0.1f), (0.62f, 0.1f), (0.62f, 0.24f))
        .Turned(0xffb080, (0.62f, 0.24f), (0.5f, 0.36f), (0.2f, 0.44f), (0, 0.45f));

    /// <summary>The outline of a fish's scale, which is round below and has three lobes above.</summary>
    static float Scale(float a, float lobes) =>
        MathF.Sin(a) < 0 ? 0.88f : Clay.Oval(a, 0.88f, 0.74f, 3.5f) * (1 - lobes * MathF.Sin(a) * MathF.Cos(6 * a));

    /// <summary>
    /// Style counts from 0 to 9, one less than the last digits of the index, and a number outside
    /// that range fails at the table of styles. Find lets only 1 to 10 through and subtracts one;
    /// ticket 5311 passes 3 and so shows the fourth rod. Shaft and grip come first, then what is
    /// special to the style, then the reel.
    /// </summary>
    static void Rod(Clay c, int style)
    {
        var (main, second, trim) = Styles[style];
        // The colour function puts seven bands of trim on the shaft: t * 7 % 1 starts again at
        // every seventh of the length, and the first 0.16 of each stretch is trim. The radius
        // shrinks from 0.1 to 0.035. Fifteen points follow a slight curve from (-0.6, -0.62) to
        // (0.85, 0.93); the decorations below are placed by hand along it and do not move with it.
        c.Tube(t => t * 7 % 1 < 0.16f ? trim : main, t => 0.1f - 0.065f * t,
            [.. Enumerable.Range(0, 15).Select(i => i / 14f).Select(t => V(-0.6f + 1.45f * t, -0.62f + 1.8f * t - 0.25f * t * t))])
            .Tube(second, 0.15f, 0.13f, V(-0.92f, -0.98f), V(-0.55f, -0.54f));
        // Style 0 has no case and stays plain. Case numbers are one lower than in the item's
        // index, so case 4 belongs to 1005.
        switch (style)
        {
            case 1:
                // Seven straws leave one point and spread out at the lower end of the grip.
                // Testing the remainder against 0 also works for the negative i; a test against 1
                // would miss -3 and -1, whose remainder is -1.
                for (int i = -3; i <= 3; i++)
                    c.Tube(i % 2 == 0 ? 0xe8c66a : 0xf6dc8e, 0.07f, 0.06f,
                        V(-0.6f, -0.62f, 0.14f), V(-0.92f + i * 0.045f, -0.94f - i * 0.04f, 0.14f));
                break;
            case 2:
                // Three slices lie across the shaft, from (-0.28, -0.12) up to (0.2, 0.44). At z
                // 0.12 they are in front of it, so the shaft does not hide them.
                for (int i = 0; i < 3; i++)
                    c.At(-0.28f + i * 0.24f, -0.12f + i * 0.28f, 0.12f, t => t.Box(0, 0, 0, 0.3f, 0.32f, 0.1f, 0.05f, 0xf2c98a), turnZ: 40);
                break;
            case 3:
                // Six balls lie along the grip, about 0.1 apart with a radius of 0.17, so they
                // merge into a thick knitted roll with stripes.
                for (int i = 0; i < 6; i++)
                    c.Ball(-0.86f + i * 0.07f, -0.9f + i * 0.075f, 0, 0.17f, 0.17f, 0.17f, i % 2 == 0 ? second : Cream, 9);
                break;
            case 4:
                // The lantern hangs from the tip by a short cord. The cord ends at y 0.62 and the
                // ball reaches up to 0.66, so they touch. The colour grows paler from bottom to
                // top.
                c.Ball(0.78f, 0.42f, 0, 0.2f, 0.24f, 0.2f, n => Rgb.Mix(0xffb84a, 0xfff6c0, 0.5f + n.Y))
                    .Tube(Navy, 0.03f, 0.03f, V(0.84f, 0.92f), V(0.78f, 0.62f));
                break;
            case 5:
                for (int i = 0; i < 3; i++)
                {
                    // The step of 0.15 by 0.165 follows the slope of the shaft in its middle part,
                    // so the three rings stay on it.
                    float x = -0.16f + i * 0.15f, y = -0.12f + i * 0.165f;
                    // A very short tube with a radius of 0.15, wider than the shaft of about 0.08
                    // there, makes a collar. Its stud is at z 0.16, just clear of the collar's
                    // front.
                    c.Tube(trim, 0.15f, 0.15f, V(x, y), V(x + 0.02f, y + 0.024f)).Ball(x, y, 0.16f, 0.06f, 0.06f, 0.05f, second, 10);
                }
                break;
            case 6:
                // Five dark notes in front of the shaft, at z 0.1. Behind it or at its centre they
                // would be hidden, as they are thinner than the shaft.
                for (int i = 0; i < 5; i++) c.Ball(-0.36f + i * 0.17f, -0.28f + i * 0.2f, 0.1f, 0.05f, 0.05f, 0.04f, Navy, 8);
                break;
            case 7:
                // The flame starts near the shaft's tip. Its radius follows a part of a sine:
                // 0.125 at first, 0.14 at a quarter of the way and 0.02 at the end. The part stops
                // short of a half turn, so the radius stays above zero.
                c.Tube(t => Rgb.Mix(0xffd23c, 0xff5a1e, t), t => 0.14f * MathF.Sin(MathF.PI * (0.35f + 0.6f * t)),
                    V(0.84f, 0.9f), V(0.88f, 0.98f), V(0.84f, 1.1f));
                break;
            case 8:
                // Four icicles hang along the shaft. Both ends move by the same step, so each
                // keeps its length of about 0.28 and tapers from 0.05 to 0.01.
                for (int i = 0; i < 4; i++)
                    c.Tube(White, 0.05f, 0.01f, V(-0.1f + i * 0.2f, 0.0f + i * 0.22f), V(-0.06f + i * 0.2f, -0.28f + i * 0.22f));
                break;
            case 9:                                                  // ends in a whale's tail
                // Both flukes start at the same point and mirror each other through the sign of
                // side. They are drawn level and only then turned by -40 degrees, which sets the
                // tail across the end of the grip.
                foreach (int side in new[] { -1, 1 })
                    c.At(-0.88f, -0.9f, 0.08f, turnZ: -40,
                        part: f => f.Tube(t => Rgb.Mix(main, trim, t), t => 0.16f * MathF.Sin(MathF.PI * (0.3f + 0.65f * t)),
                            V(0, 0.02f), V(side * 0.14f, 0), V(side * 0.3f, -0.05f)));
                // Five glowing dots in the trim colour run up the front of the shaft.
                for (int i = 0; i < 5; i++) c.Ball(-0.12f + i * 0.17f, -0.06f + i * 0.19f, 0.08f, 0.08f, 0.08f, 0.07f, trim, 10);
                break;
        }
        // The reel comes on every rod. In style 0 the second colour is the wood of the grip, so
        // the reel takes navy there to stand out from it.
        c.Ball(-0.36f, -0.52f, 0.1f, 0.27f, 0.27f, 0.2f, style == 0 ? Navy : second).Ball(-0.36f, -0.52f, 0.28f, 0.14f, 0.14f, 0.1f, trim);
    }

    /// <summary>
    /// Chooses colours and outline for a style from 0 to 9, lets the public method draw the reel,
    /// and then adds what only some styles have.
    /// </summary>
    static void Reel(Clay c, int style)
    {
        var (main, second, trim) = Styles[style];
        // The second colour is passed twice, for the foot and for the knob. An outline gives a
        // radius for an angle: in style 2 it is 0.756 at the top and 0.644 at the bottom, an egg.
        // Styles without one pass null, which the public method turns into a circle of 0.68.
        Reel(c, main, second, trim, second, style switch
        {
            2 => a => 0.7f * (1 + 0.08f * MathF.Sin(a)),
            5 => Clay.Gear(0.74f, 0.62f, 12),
            8 => Clay.Gear(0.74f, 0.6f, 6),
            9 => Clay.Star(0.84f, 0.66f, 7),
            _ => null
        });
        // The offset repeats the one the drum has in the public method, so that the extras share
        // its centre. If one moves, the other must too.
        c.At(0.02f, -0.22f, 0, s =>
        {
            // Two hands meet at the drum's centre, at z 0.5 in front of its cap.
            if (style == 2) s.Tube(Navy, 0.04f, 0.04f, V(0, 0.36f, 0.42f), V(0, 0, 0.5f), V(0.18f, -0.1f, 0.5f));
            // Fourteen balls at steps of 0.45 radians go once round: 14 times 0.45 is 6.3, close
            // to a full turn of 6.28, so number and step belong together. An even number keeps the
            // two colours alternating where the ring closes.
            if (style is 3 or 1)
                for (int i = 0; i < 14; i++)
                    s.Ball(0.66f * MathF.Cos(i * 0.45f), 0.66f * MathF.Sin(i * 0.45f), 0, 0.13f, 0.13f, 0.28f, i % 2 == 0 ? main : Cream, 9);
        });
    }

    /// <summary>A reel with a handle. Its outline is round if none is given.</summary>
    public static void Reel(Clay c, int drum, int foot, int ring, int knob, Func<float, float>? outline = null) =>
        c.Box(0.12f, 0.72f, 0, 1.1f, 0.2f, 0.3f, 0.08f, foot).Tube(foot, 0.11f, 0.14f, V(0.12f, 0.7f), V(0.1f, 0.1f))
            .At(0.02f, -0.22f, 0, s => s.Cushion(drum, 0.36f, outline ?? Clay.Round(0.68f), 0.3f)
                .At(0, 0, 0.3f, d => d.Cushion(ring, 0.12f, Clay.Round(0.46f), 0.3f))
                .At(0, 0, 0.38f, d => d.Cushion(drum, 0.12f, Clay.Round(0.3f), 0.3f)))
            .Tube(Steel, 0.09f, 0.09f, V(0.02f, -0.22f, 0.55f), V(-0.62f, -0.62f, 0.55f)).Ball(-0.68f, -0.66f, 0.62f, 0.2f, 0.2f, 0.2f, knob);

    /// <summary>
    /// Takes the whole index, unlike the rod and the reel, because the thread's colours are looked
    /// up in the item table under it. The table is read when the recipe runs, not when Find hands
    /// it out.
    /// </summary>
    static void Line(Clay c, int index)
    {
        // Index 4001 gives style 0. The main colour is used only where the table offers no colour
        // for the thread.
        var (main, second, trim) = Styles[index % 1000 - 1];
        // The thread has the colours that one sees over the water.
        string[] thread = TableSet.Published.GetItem(index)?.LineColor ?? [];
        // The first colour is for the light windings, the second for the dark ones. With only one
        // in the table, the dark ones take the main colour; with none, all the thread has it.
        Spool(c, second, trim, Thread(0), Thread(1));

        // Falls back to the main colour when the list is too short or the text cannot be read. The
        // length is tested first, so the list is not read past its end. The channels go from 0 to
        // 255 into 0 to 1: 128 becomes 0.502.
        Rgb Thread(int at) => thread.Length > at && Paint.Read(thread[at])?.Top is { } colour
            ? new Rgb(colour.R / 255f, colour.G / 255f, colour.B / 255f)
            : main;
    }

    /// <summary>A spool with a label on top, and with thread in two colours.</summary>
    public static void Spool(Clay c, int spool, int label, Rgb light, Rgb dark) => c.At(0, 0, 0, s =>
    {
        // The lower flange, as pairs of distance from the axis and height. Its widest point, 0.9,
        // is beyond the thread's 0.78, so the thread lies between the flanges.
        s.Turned(spool, (0, -0.72f), (0.86f, -0.72f), (0.9f, -0.64f), (0.86f, -0.52f), (0.6f, -0.5f));
        // Six windings of 0.167 fill the height from -0.5 to 0.502 between the flanges. Each
        // bulges from 0.68 to 0.78 in its middle, and dark and light take turns from the bottom.
        // Another number of windings needs another height.
        for (int i = 0; i < 6; i++)
            s.Turned(i % 2 == 0 ? dark : light,
                (0.68f, -0.5f + i * 0.167f), (0.78f, -0.417f + i * 0.167f), (0.68f, -0.333f + i * 0.167f));
        // The upper flange mirrors the lower, but leaves a hole of radius 0.3. The label covers
        // it, and lies 0.005 above the flange so that the two surfaces do not coincide.
        s.Turned(spool, (0.6f, 0.5f), (0.86f, 0.52f), (0.9f, 0.64f), (0.86f, 0.72f), (0.3f, 0.72f))
            .Turned(label, (0.62f, 0.725f), (0, 0.73f))
            .Ball(0, 0.74f, 0, 0.2f, 0.03f, 0.2f, spool);
        // The loose end starts about 0.75 from the axis, within the bulge of the thread, and so
        // seems to come out of it.
        s.Tube(dark, 0.05f, 0.04f, V(0.72f, -0.2f, 0.2f), V(0.95f, -0.32f, 0.3f), V(0.92f, -0.56f, 0.35f), V(1.04f, -0.7f, 0.35f));
    }, turnX: 24, turnZ: -14, scale: 0.84f);

    // The colour of each drink, how wide its bottle is at the label and at the shoulders, and what is on the label.
    static readonly (Rgb Colour, float Belly, float Shoulder, Action<Clay, Rgb> Sign)[] Drinks =
    [
        (0xff9a26, 0.5f, 0.42f, (c, ink) => c.Cushion(ink, 0.06f, Clay.Round(0.19f), 0.3f)
            .At(0, 0, 0.05f, i => i.Cushion(Gold, 0.04f, Clay.Round(0.11f), 0.3f))),
        (0x5cb0ff, 0.38f, 0.33f, (c, ink) => c.Cushion(ink, 0.06f, Clay.Star(0.22f, 0.11f), 0.5f)),
        (0x62cf5a, 0.66f, 0.56f, (c, ink) => c.Cushion(ink, 0.06f, a => Clay.Oval(a, 0.28f, 0.16f, 2), 0.5f)
            .At(-0.33f, 0, 0, t => t.Cushion(ink, 0.05f, Clay.Star(0.22f, 0.11f, 3), 0.5f), turnZ: -90)),
        (0xff5a5f, 0.45f, 0.55f, (c, ink) => c.Tube(ink, 0.05f, 0.07f, V(0.1f, 0.21f), V(-0.06f, 0.01f))
            .Tube(ink, 0.07f, 0.07f, V(-0.06f, 0.01f), V(0.06f, 0)).Tube(ink, 0.07f, 0.02f, V(0.06f, 0), V(-0.1f, -0.22f))),
    ];

    /// <summary>A bottle. There are four drinks, each with a white label and with a golden one.</summary>
    public static void Fizz(Clay c, int kind)
    {
        // Two kinds follow each other for each drink, so kind runs from 0 to 7: item 5004 is kind
        // 3, drink 1 with the golden label. A kind of 8 or more is past the table and fails.
        var (colour, belly, shoulder, sign) = Drinks[kind / 2];
        bool golden = kind % 2 == 1;
        c.At(0, 0.06f, 0, b =>
        {
            // The lowest 0.12 of the profile is darker, as a base; above it the colour grows paler
            // towards the neck. The neck ends at 0.62 and the cap begins at 0.6 with a larger
            // radius, so the cap closes over the glass.
            b.Lathe(t => t < 0.12f ? colour * 0.85f : Rgb.Mix(colour, Rgb.White, 0.25f * t), 16,
                (0, -0.92f), (belly - 0.06f, -0.9f), (belly, -0.7f), (belly, -0.1f), (shoulder, 0.18f), (0.2f, 0.42f), (0.17f, 0.62f))
                .Turned(golden ? Gold : 0xe8f6ff, (0.2f, 0.6f), (0.25f, 0.64f), (0.25f, 0.8f), (0.18f, 0.86f), (0, 0.87f));
            // The label is 0.015 wider than the bottle, or the glass would hide it, and it keeps
            // to the straight wall between -0.7 and -0.1. The sign is centred on it at -0.37 and
            // pushed out by the bottle's radius. It is white on gold, and in the drink's colour on
            // white.
            b.Turned(golden ? Gold : White, (belly + 0.015f, -0.62f), (belly + 0.015f, -0.12f))
                .At(0, -0.37f, 0, s => s.At(0, 0, belly, i => sign(i, golden ? Rgb.White : colour)), turnY: Pictures.Side);
            // Five bubbles rise from y 0.1 to 0.58. Meanwhile their depth shrinks from 0.8 to 0.32
            // of the bottle's radius, to follow the shoulder as it narrows to the neck.
            for (int i = 0; i < 5; i++)
                b.Ball(belly * (Hash(i) - 0.5f), 0.1f + 0.12f * i, belly * (0.8f - 0.12f * i), 0.05f, 0.05f, 0.03f, White, 7);
        }, turnZ: -12);
    }

    /// <summary>Hangs a lure on a ring, with a hook below it.</summary>
    static void Hung(Clay c, Action<Clay> lure) =>
        c.Tube(Steel, 0.045f, 0.045f, Circle(0, 0.9f, 0, 0.13f, 12))
        .Tube(Steel, 0.035f, 0.035f, V(0, 0.77f), V(0, 0.45f)).At(0, 0.12f, 0, lure)
        .Tube(Steel, 0.05f, 0.035f, [V(0.1f, -0.6f, -0.1f), V(0.1f, -0.8f, -0.1f), .. Arc(-0.1f, -0.82f, -0.1f, 0.2f, 0, -192, 8)]);

    /// <summary>
    /// Draws the card first and the caller's sign last, in the same part, so the tilt of 12 degrees
    /// applies to both. Signs are given in the card's own coordinates.
    /// </summary>
    static void Ticket(Clay c, int colour, Action<Clay> sign) => c.At(0, 0, 0, t =>
    {
        // The paler field reaches z 0.11 and the card only 0.08, so the card remains as a frame.
        // The signs are drawn at about z 0.14 to lie on top of both.
        t.Box(0, 0, 0, 1.8f, 1.05f, 0.16f, 0.06f, colour).Box(0, 0, 0.06f, 1.55f, 0.84f, 0.1f, 0.04f, Rgb.Mix(colour, Rgb.White, 0.3f));
        // Three white balls are centred on each short edge, at x 0.9 and -0.9, and look like the
        // notches of a ticket though nothing is cut away.
        foreach (int s in new[] { -1, 1 }) for (int i = 0; i < 3; i++) t.Ball(s * 0.9f, 0.32f - i * 0.32f, 0, 0.09f, 0.09f, 0.1f, White, 8);
        sign(t);
    }, turnZ: 12);
}
