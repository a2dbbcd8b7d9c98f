/*
 * Turns the numbers of skills and gifts into small 3-D models, each an action that draws into the
 * Clay handed to it, so nothing is built until somebody runs the action. Skill and Gift give the
 * models for pictures, out of two tables that are filled once and only read afterwards. Held and
 * Missile give what stays in the hand and what leaves it, by shrinking and turning the picture
 * models to fit the fist or by drawing simpler ones. Some drawing methods therefore serve both
 * uses: a change to Lamp shows in the picture and in the hand.
 */
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// The pictures of partners' skills and gifts, by their numbers, and the things that partners hold and throw for them. Those for pictures look
/// along +z and reach about 1 from the middle to the edge.
/// </summary>
static class PartnerThings
{
    /// <summary>
    /// Colours as 0xRRGGBB. They are plain ints, so they can stand beside literals in one
    /// conditional expression and turn into Rgb where a model takes them.
    /// </summary>
    const int Paper = 0xfffaf0, Fold = 0xcfe0f2, Gold = 0xffc62e, Red = 0xff5f5a, Wood = 0xc98346, Steel = 0xb8c6da, Navy = 0x2f4a78, Butter = 0xffd86a;

    /// <summary>
    /// A key that ends in 1 also serves the numbers ending in 2 to 4 that have no entry here: Skill
    /// draws 112 as the dart of 111 with a sign. An entry for 112 would take the place of that
    /// drawing.
    /// </summary>
    static readonly Dictionary<int, Action<Clay>> Skills = new()
    {
        [101] = c => c.At(0, 0, 0, p => p.Tube(Butter, 0.17f, 0.17f, V(0, 0.62f), V(0, -0.45f)).Tube(0xff8fa8, 0.18f, 0.18f, V(0, 0.82f), V(0, 0.76f))
            .Tube(Steel, 0.18f, 0.18f, V(0, 0.68f), V(0, 0.62f)).Tube(0xf0d0a0, 0.16f, 0.03f, V(0, -0.6f), V(0, -0.86f)).Ball(0, -0.95f, 0, 0.05f, 0.08f, 0.05f, Navy), turnZ: -35),
        [102] = c => c.Box(0, -0.15f, 0, 1.6f, 1.1f, 0.1f, 0.04f, 0xf2dfb2).Box(0.3f, -0.15f, 0.05f, 0.06f, 1.0f, 0.06f, 0.02f, 0xd8c08a)
            .Ball(-0.35f, -0.25f, 0.06f, 0.3f, 0.2f, 0.04f, 0x9ccf7a)
            .At(0.1f, 0.4f, 0.2f, p => p.Ball(0, 0.22f, 0, 0.3f, 0.3f, 0.2f, Red).Tube(Red, 0.2f, 0.03f, V(0, 0.1f), V(0, -0.45f))
            .Ball(0, 0.22f, 0.17f, 0.12f, 0.12f, 0.08f, Paper)),
        [103] = c => c.Box(0, 0, 0, 1.4f, 1.35f, 0.3f, 0.14f, 0xb8743a).Box(0, 0, 0.1f, 1.2f, 1.15f, 0.2f, 0.1f, 0xf6d49a).Box(0.05f, 0.08f, 0.24f, 0.5f, 0.42f, 0.14f, 0.05f, 0xffe878),
        [111] = c => c.At(0, 0, 0, Dart, turnX: 38, turnZ: -42),
        [121] = PaperBoat,
        [201] = c =>
        {
            // Multiplying the sideways values and the tilt by s mirrors one half into the other:
            // -1 stands at x = -0.44 and leans by 10 degrees, 1 stands at 0.44 and leans by -10.
            foreach (int s in new[] { -1, 1 })
                c.At(s * 0.44f, 0, 0, m => m.Box(0, 0.16f, 0, 0.66f, 1.14f, 0.4f, 0.19f, 0x5cbcf0)
                    .Tube(0x5cbcf0, 0.15f, 0.15f, V(s * 0.2f, -0.3f), V(s * 0.46f, 0.04f))
                    .Box(0, 0.1f, 0, 0.68f, 0.14f, 0.42f, 0.05f, Paper).Box(0, -0.52f, 0, 0.72f, 0.3f, 0.5f, 0.1f, Paper), turnZ: -s * 10);
        },
        [202] = c => Wool(c, 0xff8fb8, 0xffc0d8),
        [203] = c => c.At(0, 0, 0, turnY: Pictures.Side, part: n => n.Ball(0, 0, 0, 0.85f, 0.85f, 0.3f, 0x3a4a9c)
            .Tube(_ => Butter, t => 0.26f * MathF.Sin(t * MathF.PI) + 0.02f, Arc(0.05f, 0, 0.32f, 0.46f, 70, 280))
            .At(0.32f, 0.1f, 0.34f, s => s.Cushion(Paper, 0.06f, Clay.Star(0.2f, 0.08f), 0.5f))),
        [211] = c => Lamp(c),
        [221] = c => Wool(c, 0x5c9cf0, 0x9cc8ff),
        [301] = c => Bowl(c, Red, 0xf0903c),
        [302] = c => c.Ball(0, -0.2f, 0, 0.68f, 0.62f, 0.5f, Wood).Turned(0x8a5430, (0.3f, 0.3f), (0.28f, 0.42f)).Turned(Wood, (0.28f, 0.42f), (0.45f, 0.66f))
            .At(0.14f, -0.2f, 0.46f, k => k.Cushion(Gold, 0.12f, Clay.Round(0.32f), 0.3f)),
        [303] = c => c.Turned(Steel, (0, -0.54f), (0.86f, -0.54f), (0.98f, -0.4f), (0, -0.4f))
            .Lathe(t => Rgb.Mix(Steel, Paper, t), 14, (0.8f, -0.42f), (0.76f, -0.08f), (0.5f, 0.28f), (0, 0.4f))
            .Ball(0, 0.48f, 0, 0.13f, 0.13f, 0.13f, Gold),
        [311] = c => Pancake(c),
        [321] = c => c.Turned(Wood, (0.42f, -0.75f), (0.46f, -0.6f), (0.28f, -0.1f), (0.4f, 0.35f), (0.3f, 0.42f)).Ball(0, 0.5f, 0, 0.34f, 0.26f, 0.34f, 0x8a5430)
            .Ball(0, 0.8f, 0, 0.11f, 0.11f, 0.11f, Gold).Ball(0.6f, 0.3f, 0.1f, 0.09f, 0.09f, 0.09f, 0x4a4048, 7)
            .Ball(0.75f, 0, 0.1f, 0.07f, 0.07f, 0.07f, 0x4a4048, 7).Ball(-0.62f, 0.15f, 0.1f, 0.08f, 0.08f, 0.08f, 0x4a4048, 7)
            .Ball(-0.7f, 0.5f, 0.1f, 0.06f, 0.06f, 0.06f, 0x4a4048, 7),
    };

    // The signs by which one can tell a skill's extras apart, in the order of their numbers.
    static readonly string[] Signs = ["bolt", "clock", "star"];

    /// <summary>
    /// Found by the exact number only; there are no extras that fall back to a main entry, as there
    /// are for skills.
    /// </summary>
    static readonly Dictionary<int, Action<Clay>> Gifts = new()
    {
        [7001] = c => c.Turned(0xff7a8a, (0.7f, -0.75f), (0.74f, 0.1f), (0.6f, 0.3f)).Turned(0xfff3dc, (0.72f, 0.28f), (0.74f, 0.5f), (0, 0.54f))
            .Ball(0.35f, 0.62f, 0.2f, 0.34f, 0.1f, 0.34f, 0xe0a050).Ball(0.35f, 0.7f, 0.2f, 0.16f, 0.07f, 0.16f, Red)
            .Box(0, -0.25f, 0.66f, 0.7f, 0.5f, 0.14f, 0.05f, Paper).At(0, -0.25f, 0.76f, h => Icons.All["heart"](h), scale: 0.2f),
        // a scarf, tied as around a neck, with fringes
        [7002] = c =>
        {
            // The 25 points cover 24 steps of a full turn, so the last falls on the first and
            // closes the ring. The colour changes 16 times along it, an even number, so the
            // stripes also alternate across the seam.
            c.Tube(t => (int)(t * 16) % 2 == 0 ? 0x5cbcf0 : Paper, _ => 0.2f,
                [.. Enumerable.Range(0, 25).Select(i => i * MathF.Tau / 24).Select(a => V(0.55f * MathF.Sin(a), 0.5f - 0.2f * MathF.Cos(a), 0.4f * MathF.Cos(a)))]);
            // The two ends lean apart by 16 degrees each way and lie at different depths, z = 0.56
            // and 0.44, so that they don't cut into each other where they cross at the knot.
            foreach (int side in new[] { -1, 1 })
                c.At(0.06f, 0.3f, 0.5f - 0.06f * side, turnZ: side * 16, part: e =>
                {
                    // One end is longer than the other; stripes and fringes are both measured from
                    // this length.
                    float down = side < 0 ? 0.95f : 1.15f;
                    // Five stripes share the length, and each is 0.02 taller than its share so
                    // that no gap shows: for 0.95 they sit 0.19 apart and are 0.21 tall.
                    for (int i = 0; i < 5; i++) e.Box(0, -down * (i + 0.5f) / 5, 0, 0.42f, down / 5 + 0.02f, 0.16f, 0.04f, i % 2 == 0 ? 0x5cbcf0 : Paper);
                    // The fringes start at the lower edge of the last stripe and stay within its
                    // width, from x = -0.17 to 0.17 on a stripe that reaches 0.21 to each side.
                    for (int i = -2; i <= 2; i++) e.Tube(Red, 0.035f, 0.03f, V(0.085f * i, -down), V(0.09f * i, -down - 0.14f));
                });
            // The knot hides the place where both ends leave the ring.
            c.Ball(0.06f, 0.28f, 0.6f, 0.26f, 0.2f, 0.16f, 0x5cbcf0);
        },
        [7003] = c => c.Box(0, -0.4f, 0, 1.5f, 0.75f, 1.1f, 0.1f, 0x8f6ad8).Box(0, -0.02f, 0, 1.6f, 0.14f, 1.2f, 0.05f, Gold)
            .Tube(Gold, 0.07f, 0.07f, V(0.72f, -0.4f), V(1.0f, -0.4f), V(1.0f, -0.12f)).Ball(0, 0.34f, 0, 0.2f, 0.3f, 0.2f, 0xff8fb8)
            .Ball(0, 0.72f, 0, 0.17f, 0.17f, 0.17f, 0xffdcc2).Turned(0xffc0d8, (0.46f, 0.16f), (0.18f, 0.34f)),
    };

    /// <summary>
    /// Gives null for a number without a picture, which callers must handle. For 113 there is no
    /// entry, so 111 is drawn with the clock; 110 and 115 find 111 too, but their last digits have
    /// no sign, and the result is null.
    /// </summary>
    public static Action<Clay>? Skill(int id)
    {
        // This has to come first: 102 and 103 have pictures of their own and would otherwise be
        // drawn as 101 with a sign.
        if (Skills.TryGetValue(id, out var skill)) return skill;
        // An extra is shown as its skill with the sign in a corner.
        if (!Skills.TryGetValue(id / 10 * 10 + 1, out var main) || id % 10 is < 2 or > 4) return null;
        // The check above leaves only 2, 3 and 4, which become 0, 1 and 2. A further sign needs
        // that range widened as well.
        string sign = Signs[id % 10 - 2];
        // The skill shrinks and moves up to the left to make room, and the sign is brought forward
        // to z = 0.75 so that the skill doesn't cover it.
        return c => c.At(-0.12f, 0.1f, 0, main, scale: 0.85f).At(0.52f, -0.5f, 0.75f, s => Icons.All[sign](s), scale: 0.42f);
    }

    /// <summary>
    /// Null for a number that isn't in the table.
    /// </summary>
    public static Action<Clay>? Gift(int id) => Gifts.GetValueOrDefault(id);

    /// <summary>
    /// What a partner holds while throwing, modelled in the fist: the thumb is at +z, and the knuckles look down. Null if the thing itself is
    /// thrown by hand.
    /// </summary>
    public static Action<Clay>? Held(int skill) => skill switch
    {
        211 => c => c.At(0, -0.16f, 0.1f, Lamp, turnX: 90, scale: 0.3f),
        311 => c => c.Tube(0x4a4048, 0.025f, 0.022f, V(0, 0.06f), V(0, -0.22f))
            .At(0, -0.44f, -0.005f, turnX: 90,
                part: p => p.Turned(0x3a3640, (0, -0.02f), (0.21f, -0.02f), (0.25f, 0.03f), (0.23f, 0.03f), (0.21f, 0), (0, 0))),
        _ => null,
    };

    /// <summary>What leaves the hand, modelled in the fist as well.</summary>
    public static Action<Clay> Missile(int skill) => skill switch
    {
        111 => c => c.At(0, -0.08f, 0.04f, Dart, turnX: 180, scale: 0.36f),
        211 => c => c.At(0, -0.2f, 0.1f, s => s.Cushion(0xfff6a8, 0.3f, Clay.Star(0.9f, 0.45f, 8), 0.5f), turnX: 90, scale: 0.13f),
        311 => c => c.At(0, -0.44f, 0.025f, p => p.Turned(0xd88a3a, (0.17f, -0.02f), (0.195f, 0), (0.18f, 0.025f)).Turned(0xf6c878, (0.182f, 0.022f), (0, 0.03f))
            .Box(0, 0.04f, 0, 0.07f, 0.035f, 0.07f, 0.01f, 0xffe878), turnX: 90),
        _ => c => c.At(0, -0.1f, 0.05f, Skill(skill) ?? Wooly, scale: 0.16f),
    };

    /// <summary>
    /// Missile falls back to this ball when Skill returns null, so it has a model to give for any
    /// number.
    /// </summary>
    static void Wooly(Clay c) => Wool(c, Gold, Paper);

    /// <summary>A present that stands on the right palm.</summary>
    public static void Present(Clay c, bool large) =>
        c.At(large ? -0.26f : -0.13f, 0, 0, b => Icons.All["gift"](b), turnZ: 90, scale: large ? 0.24f : 0.11f);

    /// <summary>A paper dart, whose tip points up.</summary>
    static void Dart(Clay c)
    {
        // Each pass makes one wing and one side of the keel, both starting from the crease at x =
        // 0. As u goes from 0 to 1, y falls from 0.95 at the tip to -0.8 at the tail, while the
        // wing spreads to 0.75 and the keel sinks from z = 0.12 to -0.3.
        foreach (int s in new[] { -1, 1 })
            c.Band(s < 0 ? Paper : Fold, 6, u => V(0, 0.95f - 1.75f * u, 0.12f), u => V(s * 0.75f * u, 0.95f - 1.75f * u, 0.22f * u))
            .Band(Paper, 4, u => V(0, 0.95f - 1.75f * u, 0.12f), u => V(s * 0.02f, 0.95f - 1.75f * u, 0.12f - 0.42f * u));
        c.Tube(Red, 0.03f, 0.03f, V(-0.1f, -0.3f, 0.18f), V(-0.42f, -0.55f, 0.25f));
    }

    /// <summary>A folded boat of paper.</summary>
    static void PaperBoat(Clay c)
    {
        // Each pass makes one half, from the middle at u = 0 to the end at u = 1. The factor 1 - u
        // brings the upper edges of the front and back sides, 0.3 before and behind the middle,
        // together at x = -1 or 1.
        foreach (int s in new[] { -1, 1 })
        {
            // The two colours swap between the halves, so the peak stands out from the side in
            // front of it and the fold in the middle can be seen.
            Rgb lit = s < 0 ? Paper : Fold, shaded = s < 0 ? Fold : Paper;
            // the side behind, the peak in the middle, and the side in front
            c.Band(Fold, 1, u => V(s * u, 0.1f * u - 0.1f, -0.3f * (1 - u)), u => V(s * u, 0.1f * u + 0.02f, -0.3f * (1 - u)))
                .Band(shaded, 1, u => V(s * 0.55f * u, -0.3f), u => V(s * 0.03f * u, 0.85f))
                .Band(lit, 1, u => V(s * 0.6f * u, -0.68f, 0.12f * (1 - u)), u => V(s * u, 0.16f * u - 0.08f, 0.3f * (1 - u)))
                .Tube(Red, 0.03f, 0.03f, V(0, -0.24f, 0.3f), V(s * 0.84f, -0.1f, 0.1f));
        }
    }

    /// <summary>
    /// Pairs given to Turned are radius and height. Held draws this same lamp at 0.3 of its size.
    /// </summary>
    static void Lamp(Clay c) => c.Turned(Red, (0.5f, -0.85f), (0.54f, -0.7f), (0.4f, -0.62f)).Turned(Navy, (0.42f, -0.62f), (0.42f, -0.5f))
        .Ball(0, -0.08f, 0, 0.4f, 0.46f, 0.4f, 0xfff08a)
        .Turned(Navy, (0.42f, 0.32f), (0.44f, 0.42f)).Turned(Red, (0.5f, 0.42f), (0.16f, 0.74f), (0, 0.76f))
        .Tube(Steel, 0.05f, 0.05f, V(-0.2f, 0.7f), V(-0.16f, 0.98f), V(0.16f, 0.98f), V(0.2f, 0.7f));

    static void Pancake(Clay c)
    {
        // The top of the plate is at -0.5, where the lowest pancake starts.
        c.Turned(Paper, (0.95f, -0.62f), (1.0f, -0.52f), (0, -0.5f));
        // Pancakes lie 0.24 apart and are about 0.21 thick. The third ends at -0.29 + 0.48 = 0.19.
        for (int i = 0; i < 3; i++)
            c.Turned(0xd88a3a, (0.7f, -0.5f + 0.24f * i), (0.78f, -0.4f + 0.24f * i), (0.7f, -0.3f + 0.24f * i))
            .Turned(0xf6c878, (0.72f, -0.31f + 0.24f * i), (0, -0.29f + 0.24f * i));
        // The sauce is centred at 0.2, right on the third pancake, and the butter lies on it. Both
        // heights are fixed, so another number of pancakes or another spacing means moving them
        // too.
        c.Ball(0.1f, 0.2f, 0.1f, 0.5f, 0.08f, 0.46f, 0xc8702a)
            .Tube(0xc8702a, 0.09f, 0.07f, V(0.2f, 0.18f, 0.6f), V(0.22f, -0.2f, 0.78f))
            .Box(0, 0.32f, 0.05f, 0.34f, 0.18f, 0.3f, 0.05f, 0xffe878);
    }

    /// <summary>
    /// Draws a ball with seven rings of thread around it, in the two colours by turns, and a loose
    /// end.
    /// </summary>
    static void Wool(Clay c, Rgb dark, Rgb light)
    {
        c.Ball(0, 0, 0, 0.72f, 0.72f, 0.72f, dark);
        for (int k = 0; k < 7; k++)
        {
            // Turning by 26 degrees a step about y and 1.7 times that about x makes the rings
            // cross at changing angles instead of sharing two poles.
            float turn = k * 26;
            // The rings have the ball's radius, so about half of each thread stands out. k % 3 - 1
            // shifts them by -0.2, 0 or 0.2 off the middle.
            c.At(0, 0, 0, r => r.Tube(k % 2 == 0 ? light : dark, 0.07f, 0.07f, Circle(0, 0, 0.2f * (k % 3 - 1), 0.72f, 24)),
                turnX: turn * 1.7f, turnY: turn);
        }
        // The loose end begins about 0.73 from the middle, just at the ball's surface of 0.72, so
        // it seems to come out of the wool.
        c.Tube(light, 0.06f, 0.05f, V(0.3f, -0.64f, 0.2f), V(0.7f, -0.8f, 0.3f), V(1.0f, -0.7f, 0.2f));
    }

    static void Bowl(Clay c, Rgb bowl, Rgb soup)
    {
        // The soup reaches 0.86, slightly under the rim's inner edge at 0.85, which leaves no gap;
        // its surface stays below the rim's top at 0.2.
        c.Turned(bowl, (0.4f, -0.7f), (0.75f, -0.35f), (0.92f, 0.12f))
            .Turned(Paper, (0.95f, 0.1f), (0.95f, 0.2f), (0.85f, 0.2f))
            .Turned(soup, (0.86f, 0.16f), (0, 0.18f));
        // Three wisps of steam that thin out upwards. The middle one starts 0.1 higher and ends at
        // 1.03, about as far as a picture may reach.
        foreach (var (x, y) in new[] { (-0.3f, 0.45f), (0.05f, 0.55f), (0.38f, 0.45f) })
            c.Tube(Paper, 0.06f, 0.03f, V(x, y), V(x + 0.08f, y + 0.16f), V(x - 0.04f, y + 0.32f), V(x + 0.04f, y + 0.48f));
    }
}
