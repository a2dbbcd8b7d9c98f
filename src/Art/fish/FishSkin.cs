using System.Numerics;
using System.Runtime.CompilerServices;
using Brinecast.Engine;
using Raylib_cs;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// Paints a fish into one texture: its skin, rolled out flat with the belly in the middle and the back at both edges, and beside it a white
/// corner and the eye. The white corner is for fins and other parts, which have only the colours of their corners.
/// </summary>
static class FishSkin
{
    const int Width = 512, BodyHeight = 256, EyeSide = 96, Height = BodyHeight + EyeSide, EyeX = 64;

    /// <summary>
    /// The place in the texture for a place on the skin: `along` from 0, the snout, to 1, the root of the tail fin, and `around` from 0, the back,
    /// over the belly to 1, the back again.
    /// </summary>
    public static Vector2 BodyUv(float along, float around) =>
        new((0.5f + along * (Width - 1)) / Width, (EyeSide + 1 + around * (BodyHeight - 2)) / Height);
    /// <summary>The place in the texture for a place on the eye, x and y from -1 to 1.</summary>
    public static Vector2 EyeUv(float x, float y) => new((EyeX + EyeSide * (0.5f + 0.48f * x)) / Width, EyeSide * (0.5f - 0.48f * y) / Height);

    public static Texture Paint(FishLook look) => new(Width, Height, () =>
    {
        var pixels = new Color[Width * Height];
        var mouth = new FishBody(look).MouthLine();
        Array.Fill(pixels, Color.White);
        Painting.Rows(BodyHeight, j =>
        {
            float height = MathF.Cos((j - 1) / (BodyHeight - 2f) * MathF.Tau);
            for (int i = 0; i < Width; i++) pixels[(EyeSide + j) * Width + i] = Body(look, mouth, i / (Width - 1f), height).ToColor();
        });
        for (int j = 0; j < EyeSide; j++)
            for (int i = 0; i < EyeSide; i++)
                pixels[j * Width + EyeX + i] = Eye(look, (i + 0.5f) / EyeSide * 2 - 1, 1 - (j + 0.5f) / EyeSide * 2).ToColor();
        return pixels;
    });

    // This attribute has the method compiled for full speed at once, as a player waits for the first fish. It is called for every pixel.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static Rgb Body(FishLook look, Mark mouth, float t, float y)
    {
        var c = y > 0 ? Rgb.Mix(look.Side, look.Back, Smooth(0.1f, 0.8f, y)) : Rgb.Mix(look.Side, look.Belly, Smooth(0.05f, 0.6f, -y));
        // scales, as faint lights along the side
        float row = (y * 0.5f + 0.5f) * 22, cell = t * 46 + ((int)row % 2 == 0 ? 0.5f : 0);
        float scale = Smooth(0.25f, 0.55f, MathF.Sqrt(MathF.Pow(cell - MathF.Floor(cell) - 0.5f, 2) + MathF.Pow(row - MathF.Floor(row) - 0.5f, 2)));
        c = Rgb.Mix(c, Rgb.White, (1 - scale) * 0.10f * Smooth(0.28f, 0.4f, t) * Smooth(1, 0.6f, MathF.Abs(y)));
        foreach (var (colour, mark) in look.Marks) c = Rgb.Mix(c, colour, mark(t, y));
        // Otherwise the belly of a fish on the line, which faces the light, would be plain white.
        var shade = Rgb.Mix(look.Side, Rgb.White, 0.4f) * 0.85f;
        c = Rgb.Mix(c, new(c.R * shade.R, c.G * shade.G, c.B * shade.B), Smooth(0.35f, 0.95f, -y));
        if (look.Body != null) return c;
        // mouth, gill, and a blush on the cheek
        c = Rgb.Mix(c, Rgb.Mix(look.Back * 0.45f, 0x502030, 0.4f), mouth(t, y));
        float gill = MathF.Abs(t - 0.265f - 0.035f * (1 - y * y));
        if (MathF.Abs(y) < 0.62f) c = Rgb.Mix(Rgb.Mix(c, look.Back * 0.8f, 0.45f), c, Smooth(0.004f, 0.013f, gill));
        float blush = MathF.Pow((t - 0.2f) / 0.035f, 2) + MathF.Pow((y + 0.12f) / 0.16f, 2);
        return Rgb.Mix(c, 0xff7f86, 0.5f * Smooth(1.3f, 0.2f, blush));
    }

    static Rgb Eye(FishLook look, float x, float y)
    {
        float px = x - 0.10f, r = MathF.Sqrt(px * px + y * y);       // iris and pupil lie a little towards the tail
        Rgb dark = 0x141a2e, c = Rgb.Mix(0xffffff, 0xdfe8f5, Smooth(0.2f, -0.8f, y));
        c = Rgb.Mix(c, dark, Smooth(0.76f, 0.71f, r));
        c = Rgb.Mix(c, Rgb.Mix(look.Iris, Rgb.Mix(look.Iris, Rgb.White, 0.55f), Smooth(0.1f, -0.65f, y)), Smooth(0.68f, 0.63f, r));
        c = Rgb.Mix(c, dark, Smooth(0.47f, 0.42f, r));
        c = Rgb.Mix(c, Rgb.White, Smooth(0.23f, 0.18f, Distance(x - 0.32f, y - 0.32f)));
        c = Rgb.Mix(c, Rgb.White, Smooth(0.12f, 0.08f, Distance(x + 0.12f, y + 0.34f)) * 0.9f);
        if (look.Lid > 0.8f)                                         // asleep: only the lashes are seen
            c = Rgb.Mix(dark, Rgb.Mix(look.Side, look.Back, 0.45f),
                MathF.Max(Smooth(0.08f, 0.13f, MathF.Abs(y + 0.12f - 0.5f * x * x)), Smooth(0.7f, 0.75f, MathF.Abs(x))));
        else if (look.Lid > 0)
        {
            float edge = 1 - 2 * look.Lid + 0.18f * x * x;
            c = Rgb.Mix(c, dark, Smooth(edge - 0.12f, edge - 0.07f, y));
            c = Rgb.Mix(c, Rgb.Mix(look.Side, look.Back, 0.45f), Smooth(edge, edge + 0.05f, y));
        }
        return c;

        static float Distance(float a, float b) => MathF.Sqrt(a * a + b * b);
    }
}
