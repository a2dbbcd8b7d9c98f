/*
 * Models the signs shown for a hooked fish as clay shapes, kept by picture name in `All`. Each
 * entry is an action that adds its parts to the Clay it is handed, so nothing is built until a
 * caller runs it. The faces start from Face and lay eyes, brows or mouth over its front, while the
 * other signs are put together from tubes, cushions, Head, Shield, Letter and models of Icons.
 * Most helpers return the Clay so that calls can be chained, but Head returns an action, for At to
 * place and turn. Larger z is nearer to the viewer, which decides what covers what.
 */
using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>The small signs beside a hooked fish, which tell its mood, what it does, and which effects work on it.</summary>
static class FightSigns
{
    const int Red = 0xff5a5f, Orange = 0xff9a3c, Yellow = 0xffd23f, Green = 0x62cf5a, Blue = 0x3aa0f0, Violet = 0xa97bff, White = 0xffffff, Navy = 0x2b3f6b, Steel = 0xb8c6da, Gold = 0xffc62e;

    /// <summary>
    /// Icons.All is read inside the lambdas, so only when a sign is built and not while this table
    /// is being filled. Features of a face need a z of about 0.55 or more near the middle, because
    /// the front of Face's body reaches 0.56 and would swallow them. Signs with a repeated part
    /// draw it once and turn or shift it: fishEvent_8 sets the same bent stroke at 0, 90, 180 and
    /// 270 degrees.
    /// </summary>
    public static readonly Dictionary<string, Action<Clay>> All = new()
    {
        ["fishIcon_normal"] = c => Face(c, 0x5fc8f5).Eyes().Tube(Navy, 0.055f, 0.055f, Smile(0, -0.3f, 0.57f, 0.22f, 0.1f)),
        ["fishIcon_angry"] = c => Face(c, Red).Eyes().Tube(Navy, 0.08f, 0.08f, V(-0.62f, 0.62f, 0.62f), V(-0.14f, 0.4f, 0.7f))
            .Tube(Navy, 0.08f, 0.08f, V(0.62f, 0.62f, 0.62f), V(0.14f, 0.4f, 0.7f)).Tube(Navy, 0.06f, 0.06f, Smile(0, -0.42f, 0.57f, 0.22f, -0.1f)),
        ["fishIcon_confusion"] = c => Cross(Cross(Face(c, Violet), -0.33f), 0.33f).Ball(0, -0.36f, 0.55f, 0.15f, 0.18f, 0.08f, Navy)
            .At(0.6f, 0.82f, 0.4f, s => s.Cushion(Gold, 0.12f, Clay.Star(0.3f, 0.15f), 0.4f)).At(-0.66f, 0.74f, 0.4f, s => s.Cushion(Gold, 0.12f, Clay.Star(0.22f, 0.11f), 0.4f)),
        ["fishIcon_die"] = c => Face(c, 0xa9bdd6).Tube(Navy, 0.06f, 0.06f, Smile(-0.33f, 0.1f, 0.6f, 0.2f, 0.1f))
            .Tube(Navy, 0.06f, 0.06f, Smile(0.33f, 0.1f, 0.6f, 0.2f, 0.1f))
            .Tube(Navy, 0.05f, 0.05f, V(-0.2f, -0.32f, 0.6f), V(0.2f, -0.32f, 0.6f)).Ball(0.1f, -0.42f, 0.6f, 0.11f, 0.15f, 0.05f, 0xff8fb8),

        // what the fish does, by the numbers of eFishEventType
        ["fishEvent_1"] = c => c.Tube(White, 0.08f, 0.08f, V(-0.6f, 0), V(0.6f, 0)).At(-0.65f, 0, 0, Head(Orange), turnZ: 90).At(0.65f, 0, 0, Head(Orange), turnZ: -90),
        ["fishEvent_2"] = c => Shield(c, Blue),
        ["fishEvent_3"] = c => c.Tube(Green, 0.14f, 0.14f, Arc(0, 0, 0, 0.62f, 60, 326))
            .At(Around(0.62f, 338).X, Around(0.62f, 338).Y, 0, Head(Green), turnZ: 65),
        ["fishEvent_4"] = c => Shield(c, Violet).At(0, 0.05f, 0.36f, s => s.Cushion(Gold, 0.14f, Clay.Star(0.5f, 0.26f), 0.4f)),
        ["fishEvent_5"] = c => { Icons.All["heart"](c); c.Tube(White, 0.1f, 0.1f, V(-0.28f, 0.1f, 0.5f), V(0.28f, 0.1f, 0.5f)).Tube(White, 0.1f, 0.1f, V(0, -0.18f, 0.5f), V(0, 0.38f, 0.5f)); },
        ["fishEvent_6"] = c => { for (int i = 0; i < 3; i++) c.Tube(i == 2 ? Yellow : Orange, 0.13f, 0.13f, V(-0.72f + i * 0.52f, 0.5f), V(-0.32f + i * 0.52f, 0), V(-0.72f + i * 0.52f, -0.5f)); },
        ["fishEvent_7"] = c => c.At(0, -0.1f, 0, Icons.All["heart"], scale: 0.72f)
            .Tube(Gold, 0.07f, 0.07f, [.. Enumerable.Range(0, 21).Select(i => i * 18 * MathF.PI / 180)
            .Select(a => V(0.5f * MathF.Cos(a), 0.82f + 0.13f * MathF.Sin(a), 0.13f * MathF.Sin(a)))]),
        ["fishEvent_8"] = c => { for (int i = 0; i < 4; i++) c.At(0, 0, 0, s => s.Tube(Red, 0.12f, 0.12f, V(0.2f, 0.85f), V(0.26f, 0.28f), V(0.85f, 0.2f)), turnZ: i * 90); },
        ["fishEvent_9"] = c => c.Tube(Yellow, 0.17f, 0.17f, V(0, -0.3f), V(0, 0.45f)).At(0, 0.4f, 0, Head(Yellow, 1.5f))
            .Ball(-0.5f, -0.65f, 0, 0.2f, 0.24f, 0.2f, 0xbfeaff).Ball(0.5f, -0.65f, 0, 0.2f, 0.24f, 0.2f, 0xbfeaff).Ball(0, -0.78f, 0, 0.42f, 0.16f, 0.3f, 0x7fd4ff),
        ["fishEvent_10"] = c => c.At(0, 0, 0, Icons.All["trade"], turnZ: 90),
        ["fishEvent_11"] = c => c.At(-0.25f, -0.15f, 0, s => s.Cushion(Gold, 0.2f, Clay.Star(0.72f, 0.38f), 0.5f))
            .At(0.55f, 0.5f, 0.1f, s => s.Cushion(0xff8fb8, 0.16f, Clay.Star(0.42f, 0.22f), 0.5f))
            .At(0.62f, -0.55f, 0.1f, s => s.Cushion(Blue, 0.14f, Clay.Star(0.32f, 0.17f), 0.5f)),
        ["fishEvent_12"] = c => c.Tube(Steel, 0.11f, 0.11f, V(0, 0.5f), V(0, -0.75f))
            .Tube(Steel, 0.08f, 0.08f, Circle(0, 0.7f, 0, 0.19f, 12)).Tube(Steel, 0.1f, 0.1f, V(-0.4f, 0.25f), V(0.4f, 0.25f))
            .Tube(Steel, 0.11f, 0.06f, Arc(0, -0.1f, 0, 0.68f, 270, 342, 8))
            .Tube(Steel, 0.11f, 0.06f, Arc(0, -0.1f, 0, 0.68f, 270, 198, 8)),

        // which effects work on it, by the numbers of eFishStatusType
        ["fishStatus_1"] = c => c.At(0, -0.26f, 0, d => d.Cushion(Red, 0.34f, Clay.Drop(0.66f, 1.2f), 0.6f)),
        ["fishStatus_2"] = c => c.Tube(Yellow, 0.12f, 0.1f, [.. Enumerable.Range(0, 34).Select(i => Around(0.12f + i * 0.022f, i * 24))]),
        ["fishStatus_3"] = c => Letter(Letter(c, 0.3f, -0.2f, 0.5f, Blue), -0.55f, 0.55f, 0.28f, 0x9fd4ff),
        ["fishStatus_4"] = c => c.Tube(Green, 0.2f, 0.2f, V(0, 0.7f), V(0, -0.3f)).At(0, -0.4f, 0, Head(Green, 1.7f), turnZ: 180),
    };

    /// <summary>
    /// Gives a point on a circle around the origin, counted from +x towards +y. Angles may pass
    /// 360: the spiral of fishStatus_2 runs to 33 * 24 = 792 degrees, or 2.2 turns, while its
    /// radius grows from 0.12 to 0.846.
    /// </summary>
    static Vector3 Around(float radius, float degrees) =>
        V(radius * MathF.Cos(degrees * MathF.PI / 180), radius * MathF.Sin(degrees * MathF.PI / 180));

    /// <summary>A fish seen from the front.</summary>
    static Clay Face(Clay c, int colour) => c.Ball(-0.86f, -0.05f, -0.1f, 0.26f, 0.34f, 0.1f, Orange)
        .Ball(0.86f, -0.05f, -0.1f, 0.26f, 0.34f, 0.1f, Orange)
        .Ball(0, 0.78f, -0.1f, 0.16f, 0.28f, 0.22f, Orange)
        .Ball(0, 0, 0, 0.8f, 0.76f, 0.56f, p => p.Y < -0.35f ? (Rgb)0xf4fcff : (Rgb)colour, 30);

    /// <summary>
    /// The body's surface lies at about z 0.5 here, so the whites, centred at 0.46 and 0.14 deep,
    /// stand out to 0.6. The pupils reach 0.64 and so stay visible in front of them; move both
    /// together.
    /// </summary>
    static Clay Eyes(this Clay c) => c.Ball(-0.33f, 0.14f, 0.46f, 0.23f, 0.25f, 0.14f, White).Ball(0.33f, 0.14f, 0.46f, 0.23f, 0.25f, 0.14f, White)
        .Ball(-0.29f, 0.12f, 0.58f, 0.11f, 0.14f, 0.06f, Navy).Ball(0.29f, 0.12f, 0.58f, 0.11f, 0.14f, 0.06f, Navy);

    /// <summary>
    /// Stands in for one eye, so it is centred at y 0.14 like the whites in Eyes, and x is -0.33 or
    /// 0.33. The lower ends lie further forward because the body bulges most at y 0.
    /// </summary>
    static Clay Cross(Clay c, float x) => c.Tube(Navy, 0.055f, 0.055f, V(x - 0.15f, 0.28f, 0.56f), V(x + 0.15f, 0, 0.6f))
        .Tube(Navy, 0.055f, 0.055f, V(x - 0.15f, 0, 0.6f), V(x + 0.15f, 0.28f, 0.56f));
    /// <summary>
    /// Unturned, the tip points up, and a positive turnZ swings it to the left: 90 points left, -90
    /// right and 180 down. The size scales only the outline, so a larger head gets no thicker.
    /// </summary>
    static Action<Clay> Head(int colour, float size = 1) => c => c.Cushion(colour, 0.2f, Clay.Star(0.46f * size, 0.25f * size, 3), 0.4f);
    /// <summary>
    /// The smaller crest sits 0.16 further forward, which leaves the white one showing as a rim.
    /// Whatever is laid on top must come further forward still, as the star of fishEvent_4 does at
    /// 0.36.
    /// </summary>
    static Clay Shield(Clay c, int colour) =>
        c.Cushion(White, 0.2f, Clay.Crest(1), 0.3f).At(0, 0, 0.16f, d => d.Cushion(colour, 0.18f, Clay.Crest(0.8f), 0.4f));
    /// <summary>
    /// One stroke through four corners, whose order makes a Z. The size is half the width: 0.5 at x
    /// 0.3 reaches from -0.2 to 0.8, plus the tube's thickness, which grows along with it.
    /// </summary>
    static Clay Letter(Clay c, float x, float y, float size, int colour) =>
        c.Tube(colour, 0.24f * size, 0.24f * size, V(x - size, y + size), V(x + size, y + size), V(x - size, y - size), V(x + size, y - size));
}
