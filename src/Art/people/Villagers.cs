/*
 * Gives the villagers of the stories their looks, clothes and headgear, and models two talking
 * birds. Find answers from Met, or has Introduce work the number out once: either as an entry of
 * All or as a cousin, whose hair, shirt and haircut follow from the two numbers that
 * VillagerFace.Read gives. The actions in Worn, such as those from Curly and Beard, get clay and
 * look only when somebody runs them. Pelican and Gull use none of this: each calls BirdBody, adds
 * its own head and beak, and leaves the eyes to BirdEyes.
 */
using System.Numerics;
using Brinecast.Contract;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>A villager with clothes, and in `Worn` hair, hat and glasses, which are modelled around the middle of the head.</summary>
sealed record Villager(PersonLook Look, Outfit Outfit, params Action<Clay, PersonLook>[] Worn);

/// <summary>The people of Teakettle Harbour, by their numbers in the stories.</summary>
static class Villagers
{
    const int Gold = 0xffc62e, Cream = 0xfff0d6, White = 0xf6f8fa;

    /// <summary>
    /// Builds borrowed from the three partners, so a change to a partner's plan changes these
    /// villagers and their cousins too. Static fields are filled in the order of the text, so the
    /// plans and Even must stay above All, which reads them while it is built.
    /// </summary>
    static readonly BodyPlan Slim = PersonLook.Tamsin.Plan, Stout = PersonLook.Barnaby.Plan, Small = PersonLook.Wren.Plan;
    static readonly BodyPlan Child = new(Legs: 0.38f, Torso: 0.38f, Shoulders: 0.165f, Arms: 0.42f, Stance: 0.085f, Girth: 0.17f, Limbs: 0.066f, Head: 0.96f);
    static readonly Temper Even = new();

    /// <summary>
    /// Where a Cloth here compares |x| with a term in y * y, it draws an opening that widens
    /// upwards. For number 3 the white is 0.05 wide to each side at y = 0 and 0.21 at y = 1, with a
    /// gold edge of 0.025 beside it all the way.
    /// </summary>
    public static readonly Dictionary<int, Villager> All = new()
    {
        // Hesper Knot, harbour master
        [3] = new(new(Slim, 0x4a4454, 0x7a5230, Even) { Skin = 0xc68a62, Lashes = 0.6f, Lids = 0.06f, Brows = 0.02f }, new(0x2f4a78, 0x2a3654, 0x2a2030)
        {
            Cloth = (x, y) => MathF.Abs(x) < 0.05f + 0.16f * y * y ? White : MathF.Abs(x) < 0.075f + 0.16f * y * y ? Gold : 0x2f4a78, Cuffs = Gold, Hem = 0.3f,
        }, Accessories.All[7112], Accessories.All[7122], Accessories.All[7131]),
        // Dr. Peach
        [4] = new(new(Small, 0xff9a6a, 0x8a6ad0, Even) { Lashes = 0.7f, Brows = 0.014f }, new(White, 0x6a8ab0, 0x8a5430)
        {
            Cloth = (x, y) => MathF.Abs(x) < 0.06f + 0.14f * y * y ? 0x8f7fdc : MathF.Abs(x) < 0.07f + 0.14f * y * y ? 0xd0d8e4 : White, Hem = 0.4f,
        }, Curly(0.12f), Accessories.All[7131]),
        // Grandpa Moss
        [5] = new(new(Stout, 0xe8ecf0, 0x5a8ac0, Even)
        {
            Skin = 0xf2b890, EyeSize = 0.8f, EyesApart = 0.33f, Lids = 0.16f, Brows = 0.04f, BrowHeight = 0.26f, MouthHeight = 0.60f, IsOld = true
        }, new(0xf0c030, 0x4a5a3a, 0x3a4a34)
        {
            Cloth = (x, _) => MathF.Abs(x) < 0.012f ? 0xb08a10 : 0xf0c030, Hem = 0.3f,
        }, Beard, (c, _) => c.At(0, 0.11f, -0.03f, h =>
        {
            // Each ring of the hat ends at the radius and height where the next begins, so no gap
            // shows: ring 0 ends at 0.433 and 0.09, just where ring 1 starts. The last one ends at
            // a radius of 0.145, and the wide ball at 0.34 covers that hole.
            for (int i = 0; i < 5; i++)
                h.Turned(i % 2 == 0 ? 0x6f9a4a : 0x86b45c, (0.445f - 0.012f * i * i, 0.02f + 0.07f * i),
                    (0.455f - 0.012f * i * i, 0.055f + 0.07f * i), (0.445f - 0.012f * (i + 1) * (i + 1), 0.09f + 0.07f * i));
            h.Ball(0, 0.34f, 0, 0.3f, 0.1f, 0.3f, 0x6f9a4a).Ball(0, 0.47f, 0, 0.1f, 0.1f, 0.1f, Cream);
        }, turnX: -10)),
        // Sterling Vane
        [6] = new(new(Slim, 0xeba83a, 0x6a7a90, Even) { EyeSize = 0.98f, Brows = 0.02f, Lids = 0.14f }, new(0x7a5ac8, 0xe8eaf4, 0xf6f8fa)
        {
            Cloth = (x, y) => MathF.Abs(x) < 0.05f + 0.2f * y * y ? White : MathF.Abs(x) < 0.08f + 0.2f * y * y ? 0xd8dcf8 : 0x7a5ac8, Cuffs = 0xd8dcf8,
        }, Accessories.All[7312]),
        // Pim, aged nine
        [7] = new(new(Child, 0x2c2430, 0x7a4a28, Even) { Skin = 0xa86a44, EyeSize = 1.2f, Freckles = true }, new(0xf6e04a, 0x3f6fc0, 0xff5f5a)
        {
            // the dungarees with their straps, over a striped shirt
            Cloth = (x, y) => y < 0.62f && MathF.Abs(x) < 0.3f || MathF.Abs(MathF.Abs(x) - 0.2f) < 0.05f || y < 0.3f ? 0x3f6fc0
                : (int)(y * 12) % 2 == 0 ? 0xf6e04a
                : Cream,
            SleeveLength = 0.4f,
        }, (c, look) =>
        {
            var hair = new Hairdresser(c, look.HairColour).Cap(down: 12, brow: 34, full: 1.06f, ends: 0.03f, nape: 26);
            // Five locks over the forehead. `i & 1` is 1 for -1 as well as for 1, so both sides
            // match; `i % 2` would give -1 on the left.
            for (int i = -2; i <= 2; i++) hair.Lock(0.085f, 0.05f * (i & 1), (i * 20 + 8, 60, 1.07f), (i * 21 + 2, 42, 1.1f), (i * 22 - 5, 27, 1.07f));
        }, (c, _) =>
            c.At(0, 0.19f, -0.04f, h => h.Lathe(t => Rgb.Mix(0xe83f4a, 0xff7a70, t), 9, (0.46f, -0.02f), (0.45f, 0.1f), (0.36f, 0.22f), (0.2f, 0.27f), (0, 0.28f))
            .Ball(0, 0.28f, 0, 0.05f, 0.03f, 0.05f, Cream).At(0, 0.01f, 0, p => Accessories.Peak(p, Cream)), turnX: -10, turnZ: 8)),
        // Great-Aunt Odile
        [9] = new(new(Small, 0xe6e2f2, 0x4a90b8, Even) { Skin = 0xffd8c0, Lashes = 0.5f, Lids = 0.12f, EyeSize = 1.02f, IsOld = true }, new(0x8a5aa8, 0x5a4a7a, 0x5a3a6a)
        {
            Cloth = (x, y) => MathF.Abs(x) < 0.04f + 0.12f * y * y ? Cream : MathF.Abs(x) < 0.06f + 0.12f * y * y ? Gold : 0x8a5aa8, Cuffs = Cream, Hem = 0.5f,
            Extras = (c, t) =>
            {
                // Eleven pearls, 17 degrees apart, from -85 to 85 degrees around the front. The
                // cosine lets the string sag: the middle pearl is 0.13 below the neck, the
                // outermost ones only about 0.03.
                for (int i = -5; i <= 5; i++)
                {
                    var pearl = t.On(i * 17, t.Plan.Neck - 0.02f - 0.11f * MathF.Cos(i * 0.3f), 0.012f);
                    c.Ball(pearl.X, pearl.Y, pearl.Z, 0.022f, 0.022f, 0.022f, White, 8);
                }
            },
        }, Curly(0.15f), (c, _) =>
            c.At(0, 0.36f, 0, h => h.Ball(0, 0.04f, -0.06f, 0.24f, 0.2f, 0.24f, 0xe6e2f2).Ball(0.18f, 0.05f, 0.27f, 0.07f, 0.07f, 0.05f, 0xff6f9f))),
    };

    /// <summary>
    /// Introduce picks from these by remainder. For cousin 2 of family 3, hair is (2 * 5 + 3) % 8 =
    /// 5 and shirt (2 * 3 + 3) % 7 = 2. As 5 and 8 share no factor, nor do 3 and 7, cousins in a
    /// row go through the whole list before a colour returns. Adding, removing or moving an entry
    /// changes how existing cousins look.
    /// </summary>
    static readonly Rgb[] Hair = [0xe8a04a, 0x5a3a2c, 0xc8502e, 0x2f2a3a, 0xf2dc9a, 0x8a5a3a, 0x7f6ab8, 0xb9c2cc],
        Shirts = [0xff8a5a, 0x4fb0a0, 0x5a8ae0, 0xf0c030, 0xd86a9a, 0x7ab84a, 0x9a7ad0];
    /// <summary>
    /// Numbers of hair in Accessories.All, where each must exist. Cousin 2 of family 3 gets entry
    /// (2 + 3) % 6 = 5, which is 7212.
    /// </summary>
    static readonly int[] Haircuts = [7111, 7311, 7211, 7312, 7112, 7212];

    static readonly Dictionary<int, Villager?> Met = [];

    /// <summary>
    /// The villager with that number, or null. It is the same object each time, as <see cref="People"/> keeps shapes and textures for each of them.
    /// </summary>
    public static Villager? Find(int number)
    {
        // TryGetValue also finds a stored null, so a number that means nobody is worked out only
        // once, too.
        if (!Met.TryGetValue(number, out var villager)) Met[number] = villager = Introduce(number);
        return villager;
    }

    /// <summary>A number may mean a villager's cousin, who has the same build, skin and colour of eyes, but other hair and other clothes.</summary>
    static Villager? Introduce(int number) => VillagerFace.Read(number) switch
    {
        (var villager, null) => All.GetValueOrDefault(villager),
        (var family, { } cousin) when All.TryGetValue(family, out var villager) => new(
            villager.Look with
            {
                HairColour = Hair[(cousin * 5 + family) % Hair.Length],
                Freckles = cousin % 3 == 0,
                Moustache = false,
                IsOld = false,
                Brows = 0.016f,
                BrowHeight = 0.315f,
                Lids = 0.05f * (cousin % 3),
                EyeSize = 1.0f + 0.06f * (cousin % 4)
            },
            new(Shirts[(cousin * 3 + family) % Shirts.Length], 0x3a4a6a, 0x4a3a34), Accessories.All[Haircuts[(cousin + family) % Haircuts.Length]]),
        _ => null,
    };

    /// <summary>
    /// Makes an action that remembers `size` but takes the colour from the look it is given later,
    /// so it can be made while All is being filled.
    /// </summary>
    static Action<Clay, PersonLook> Curly(float size) => (c, look) =>
    {
        // The fringe is set by hand and a little smaller, because the loop below leaves the front
        // free for the face.
        var curls = new List<(float, float, float)>
        {
            (-38, 44, size * 0.8f), (-14, 49, size * 0.85f), (12, 49, size * 0.85f), (37, 44, size * 0.8f),
        };
        for (int i = 0; i < 36; i++)
        {
            // Steps of 137.5 degrees, the golden angle, spread the curls without visible rows,
            // while the height falls from about 82 degrees for the first to about -31 for the
            // last.
            float up = 86 - 118 * MathF.Pow((i + 0.5f) / 36, 0.8f), around = i * 137.5f % 360 - 180;
            // Keeps curls off the face: whatever is within 54 degrees of the front must be higher
            // than 56. For i = 9 the curl would be at -22.5 degrees and about 45 up, so it is left
            // out.
            if (MathF.Abs(around) > 54 || up > 56) curls.Add((around, up, size));
        }
        new Hairdresser(c, look.HairColour).Curls([.. curls]);
    };

    static void Beard(Clay c, PersonLook look)
    {
        new Hairdresser(c, look.HairColour).Cap(down: 20, brow: 44, full: 1.05f, ends: 0.02f);
        // Seven overlapping balls along the jaw. The middle one is lowest and furthest ahead, at
        // -0.43 and 0.27; the outer ones are at -0.34 and about 0.07. Every second ball is 5%
        // darker, so that the tufts can be told apart.
        for (int i = -3; i <= 3; i++)
            c.Ball(i * 0.095f, -0.34f - 0.03f * (3 - MathF.Abs(i)), 0.27f - 0.022f * i * i, 0.10f, 0.13f, 0.085f,
                look.HairColour * (0.95f + 0.05f * (i & 1)), 12);
        foreach (int s in new[] { -1, 1 }) c.Ball(s * 0.36f, -0.2f, 0.12f, 0.07f, 0.14f, 0.09f, look.HairColour, 11);
        Head.Moustache(c, look.HairColour);                          // not the one of the face, which can't be lighter than the skin
    }

    // ---- two birds who speak in the stories. They look along z and reach from about -1 to 1; `mood` is 1 to 5, as in PartnerPictures ----

    public static void Pelican(Clay c, int mood)
    {
        BirdBody(c, 0xd6dfec);
        c.Tube(White, 0.2f, 0.16f, V(0, -0.35f, 0.05f), V(0, 0.0f, -0.02f), V(0, 0.3f, 0.0f))
            .Ball(0, 0.42f, 0, 0.27f, 0.26f, 0.28f, White).Ball(0, 0.68f, -0.12f, 0.06f, 0.13f, 0.08f, Cream);
        float open = mood is 2 or 3 ? 14 : 0;                        // degrees
        // Upper beak and pouch turn about the same point, in opposite directions: with 14 degrees
        // the pouch drops by 14 and the beak rises by 8.4. Move both together, or the beak comes
        // apart at its hinge.
        c.At(0, 0.36f, 0.2f, b => b.Tube(0xffa830, 0.12f, 0.05f, V(0, 0), V(0, -0.08f, 0.42f), V(0, -0.22f, 0.78f)), turnX: -0.6f * open)
            .At(0, 0.36f, 0.2f, b => b.Ball(0, -0.23f, 0.32f, 0.17f, 0.24f, 0.42f, 0xffc868), turnX: open);
        // The last two values repeat the middle and radii of the head's ball above. They must
        // change along with it, or closed eyes would float or sink in.
        BirdEyes(c, mood, 0.14f, 0.5f, 0.215f, 0.075f, V(0, 0.42f), V(0.27f, 0.26f, 0.28f));
        // the chain of office
        for (int i = 0; i < 11; i++)
        {
            // Lays the beads on the body's ball from BirdBody. `y` is the height above its middle,
            // and `wide` how much narrower the ball is there: in front y is 0.12 and wide about
            // 0.96. The radii 0.45 and 0.53 are 0.01 more than the body's, so the beads lie just
            // outside; -0.5 and -0.08 are its middle.
            float a = (i - 5) * 0.27f, y = 0.26f - 0.14f * MathF.Cos(a), wide = MathF.Sqrt(1 - y * y / (0.42f * 0.42f));
            c.Ball(0.45f * wide * MathF.Sin(a), y - 0.5f, 0.53f * wide * MathF.Cos(a) - 0.08f, 0.045f, 0.045f, 0.045f, Gold, 9);
        }
        c.At(0.24f, -0.5f, 0.37f, m => m.Cushion(Gold, 0.05f, Clay.Star(0.14f, 0.1f, 8), 0.5f), turnY: 30);
    }

    public static void Gull(Clay c, int mood)
    {
        BirdBody(c, 0xa8b8cc);
        c.Ball(0, 0.12f, 0.05f, 0.42f, 0.4f, 0.4f, White);
        // A distance here, not degrees as for the pelican: the front points of the upper beak rise
        // by it and the lower tip sinks by 0.6 of it, while the points at the head stay.
        float open = mood is 2 or 3 ? 0.1f : 0;
        c.Tube(0xffa020, 0.09f, 0.03f, V(0, 0.08f, 0.38f), V(0, 0.06f + open, 0.62f), V(0, 0.0f + open, 0.72f))
            .Tube(0xe88a10, 0.07f, 0.03f, V(0, 0.02f, 0.36f), V(0, -0.03f - open * 0.6f, 0.58f));
        BirdEyes(c, mood, 0.2f, 0.2f, 0.35f, 0.085f, V(0, 0.12f, 0.05f), V(0.42f, 0.4f, 0.4f));
    }

    // Body, wings and feet. These reach down to the box with the text, so that the birds stand on it.
    static void BirdBody(Clay c, Rgb wings)
    {
        // The pelican's chain and medal are placed by the middle and radii of this ball, so they
        // must follow when it changes.
        c.Ball(0, -0.5f, -0.08f, 0.44f, 0.42f, 0.52f, White);
        foreach (int s in new[] { -1, 1 })
            c.Ball(s * 0.4f, -0.46f, -0.16f, 0.1f, 0.28f, 0.42f, wings).Ball(s * 0.4f, -0.6f, -0.42f, 0.08f, 0.13f, 0.26f, 0x4a5674)
                .Tube(0xffa020, 0.04f, 0.04f, V(s * 0.17f, -0.85f, 0.0f), V(s * 0.17f, -1.06f, 0.03f))
                .Ball(s * 0.17f, -1.07f, 0.1f, 0.12f, 0.035f, 0.16f, 0xffa020, 11);
    }

    // x, y and z tell where the eyes are. `head` and `radius` are the head's middle and its size: closed eyes are lines on it.
    static void BirdEyes(Clay c, int mood, float x, float y, float z, float size, Vector3 head, Vector3 radius)
    {
        const int dark = 0x1c2440;
        foreach (int s in new[] { -1, 1 })
        {
            if (mood is 2 or 5)                                      // laughs, or is content
            {
                // Above 0 the line arches up in its middle, as in laughing eyes; below 0 it sags,
                // as in eyes gently closed.
                float bend = mood == 2 ? 0.9f : -0.7f;
                // Seven points across the eye. The bracket is 0 at both ends and 1 in the middle,
                // so only the middle is moved by `bend`, and Skin puts each point on the head.
                c.Tube(dark, 0.02f, 0.02f, [.. Enumerable.Range(-3, 7).Select(i => Skin(s * x + size * i / 3f, y + size * bend * (1 - i * i / 9f)))]);
                continue;
            }
            c.At(s * x, y, z, turnY: s * 33, part: e =>
            {
                // Dark rim, white and pupil are each smaller and further ahead than the one
                // before, so that each shows in front of the last.
                if (mood == 3)                                       // wide open
                    e.Ball(0, 0, 0, size * 1.45f, size * 1.65f, 0.05f, dark, 13).Ball(0, 0, 0.02f, size * 1.2f, size * 1.4f, 0.05f, White, 13)
                        .Ball(0, 0, 0.045f, size * 0.55f, size * 0.65f, 0.04f, dark, 11);
                else
                    e.Ball(0, 0, 0, size, size * 1.15f, 0.05f, dark, 13)
                        .Ball(0.025f, 0.03f, 0.045f, size * 0.32f, size * 0.35f, 0.02f, White, 8);
            });
            // Brows whose inner ends are higher than the outer ones, by 0.7 of the eye's size,
            // which looks worried.
            if (mood == 4) c.Tube(0x6a7488, 0.018f, 0.018f, V(s * (x + size), y + size * 1.3f, z), V(s * (x - size * 0.8f), y + size * 2, z));
        }

        Vector3 Skin(float right, float up)
        {
            // Solves the head's ellipsoid for z. For the pelican's right eye, content, the middle
            // of the line is at 0.14 and 0.4475, which gives a z of about 0.24. Max keeps a point
            // beyond the outline from taking the root of a negative number; it gets the z of the
            // head's middle.
            float a = (right - head.X) / radius.X, b = (up - head.Y) / radius.Y;
            return V(right, up, head.Z + radius.Z * MathF.Sqrt(MathF.Max(0, 1 - a * a - b * b)));
        }
    }
}
