using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>The pictures of cups and titles, and the slots and plates that tell how rare a thing is.</summary>
static class Honours
{
    const int White = 0xffffff, Gold = 0xffc62e, Amber = 0xf09a1a, Navy = 0x2b3f6b, Red = 0xff5a5f, Steel = 0xb8c6da;

    /// <summary>The colours for each rarity, from the most common.</summary>
    static readonly (Rgb Light, Rgb Deep, Rgb Edge)[] Rarities = [(0xdbe9f6, 0xbcd2e8, 0x9cb6d0), (0xc6f2b0, 0x86d873, 0x5fb552), (0xa9e1ff, 0x5db9f5, 0x3792d6),
        (0xdcc4ff, 0xa983f2, 0x8259d2), (0xffe9a0, 0xffbd3e, 0xe3921c)];

    static (Rgb Light, Rgb Deep, Rgb Edge) Rarity(int rarity) => Rarities[Math.Clamp(rarity, 0, Rarities.Length - 1)];

    /// <summary>
    /// How far a place is from the edge of a square that reaches from -1 to 1, but at most `round`, the radius of the square's corners. Below 0 it
    /// lies outside.
    /// </summary>
    static float Inside(float x, float y, float round)
    {
        var far = Vector2.Max(new Vector2(MathF.Abs(x), MathF.Abs(y)) - new Vector2(1 - round), Vector2.Zero);
        return round - far.Length();
    }

    /// <summary>The background of an item's slot at a place, x and y from -1 to 1, with y down.</summary>
    public static (Rgb Colour, float Alpha) Ground(int rarity, float x, float y)
    {
        var (light, deep, _) = Rarity(rarity);
        float glow = MathF.Max(0, 1 - MathF.Sqrt(x * x + y * y)), ray = 0.5f + 0.5f * MathF.Sin(MathF.Atan2(y, x) * 10);
        return (Rgb.Mix(Rgb.Mix(light, deep, Smooth(-0.9f, 0.8f, y)), Rgb.White, 0.35f * glow + (rarity > 1 ? 0.18f * ray * glow : 0)),
            Smooth(0, 0.03f, Inside(x, y, 0.3f)));
    }

    /// <summary>The frame around an item's slot, at a place as for <see cref="Ground"/>.</summary>
    public static (Rgb Colour, float Alpha) Frame(int rarity, float x, float y)
    {
        var (light, _, edge) = Rarity(rarity);
        float inside = Inside(x, y, 0.3f);
        return (Rgb.Mix(edge, light, Smooth(0.11f, 0.02f, inside + 0.06f * y)), Smooth(0, 0.03f, inside) * Smooth(0.16f, 0.13f, inside));
    }

    /// <summary>A plate with more stars the rarer a thing is.</summary>
    public static Action<Clay> Grade(int rarity) => c =>
    {
        var (light, deep, edge) = Rarity(rarity);
        c.Cushion(edge, 0.22f, a => 0.98f * MathF.Min(1, 0.62f / MathF.Max(0.01f, MathF.Abs(MathF.Sin(a)))), 0.25f)
            .At(0, 0, 0.14f, d => d.Cushion(Rgb.Mix(light, deep, 0.6f), 0.14f,
                a => 0.84f * MathF.Min(1, 0.58f / MathF.Max(0.01f, MathF.Abs(MathF.Sin(a)))), 0.3f));
        int stars = Math.Clamp(rarity + 1, 1, 5);
        float size = stars < 4 ? 0.3f : 0.2f;
        // The stars lie a little to the right, from where the picture is taken: so they are seen in the middle of the plate.
        for (int i = 0; i < stars; i++)
            c.At((i - (stars - 1) / 2f) * size * 1.65f + 0.09f, 0, 0.3f,
                s => s.Cushion(stars > 1 ? Gold : White, 0.1f, Clay.Star(size, size * 0.52f), 0.5f));
    };

    /// <summary>A cup: 1 is the one for strength, 2 for length and 3 for speed.</summary>
    public static Action<Clay> Trophy(int kind) => c =>
    {
        var (cup, shade, ribbon) = kind switch { 2 => (0xdfe8f5, 0xa9b8d0, 0x3aa0f0), 3 => (0xe8a06a, 0xb8683a, 0x62cf5a), _ => (Gold, Amber, Red) };
        c.Turned(cup, (0.12f, -0.35f), (0.44f, -0.12f), (0.66f, 0.25f), (0.74f, 0.85f), (0.62f, 0.85f), (0.62f, 0.8f))
            .Turned(shade, (0.62f, 0.8f), (0, 0.78f)).Turned(cup, (0.42f, -0.72f), (0.14f, -0.6f), (0.12f, -0.3f))
            .Box(0, -0.84f, 0, 1.05f, 0.28f, 0.82f, 0.08f, ribbon);
        foreach (int side in new[] { -1, 1 })
            c.Tube(shade, 0.08f, 0.08f, [.. Enumerable.Range(0, 13).Select(i => (60 + i * 19.2f) * Degree)
            .Select(a => V(side * (-0.68f + 0.3f * MathF.Cos(a)), 0.42f + 0.32f * MathF.Sin(a)))]);
        // The sign is on the side from which the picture is taken.
        c.At(0, 0.38f, 0, front => front.At(0, 0, 0.72f, s =>
        {
            if (kind == 2)
            {
                s.Box(0, 0, 0, 0.86f, 0.3f, 0.1f, 0.04f, Gold);
                for (int i = 0; i < 6; i++)
                    s.Box(-0.34f + i * 0.137f, 0.07f - 0.02f * (i % 2), 0.05f, 0.035f, i % 2 == 0 ? 0.16f : 0.1f, 0.03f, 0.01f, Navy);
            }
            else if (kind == 3)
                s.Cushion(White, 0.08f, Clay.Round(0.33f), 0.3f)
                    .Tube(Navy, 0.045f, 0.045f, V(0, 0.2f, 0.09f), V(0, 0, 0.09f), V(0.14f, -0.08f, 0.09f));
            else
                s.Tube(White, 0.09f, 0.11f, V(0.14f, 0.34f), V(-0.1f, 0.03f))
                    .Tube(White, 0.11f, 0.11f, V(-0.1f, 0.03f), V(0.1f, 0))
                    .Tube(White, 0.11f, 0.02f, V(0.1f, 0), V(-0.14f, -0.34f));
        }), turnY: Pictures.Side);
    };

    // The colour and the sign of each title, from the lowest to the highest.
    static readonly (int Colour, string Sign)[] Titles = [(0x8fb8d8, "fishing"), (0x62cf5a, "hook"), (0x3fc4b8, "line"), (0x3aa0f0, "lure"),
        (0xff9a3c, "reel-gold"), (0xff5a5f, "boat"), (0xa97bff, "book"), (Navy, "crown")];

    public static Action<Clay> Title(int title) => c =>
    {
        var (colour, sign) = Titles[Math.Clamp(title, 1, Titles.Length) - 1];
        c.Cushion(title > 4 ? Gold : Steel, 0.2f, Clay.Crest(1), 0.25f)
            .At(0, 0, 0.12f, d => d.Cushion(colour, 0.18f, Clay.Crest(0.84f), 0.3f))
            .At(0.13f, -0.02f, 0.42f, Icons.All[sign], scale: 0.56f);
    };
}
