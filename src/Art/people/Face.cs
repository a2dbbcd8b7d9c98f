using System.Numerics;
using System.Runtime.CompilerServices;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// The eyes that a face can show, each with its brows. Left and Right are as seen by whoever looks at the face. Their order is that of their
/// pictures in the texture, and so is that of the lips.
/// </summary>
enum Eyes { Calm, Blink, Happy, Wide, Worried, Proud, Angry, Left, Right, Down, Sparkling, Wink }
enum Lips { Smile, Grin, Gape, Say, Tell, Flat, Wobble, Smirk, Pout, Kiss, Teeth, Laugh }

/// <summary>
/// Paints somebody's faces into one texture: first a picture of the upper half for all <see cref="Eyes"/>, then one of the lower half for all
/// <see cref="Lips"/>. A head shows one of each, so every pair of eyes goes with every mouth. The halves meet at the seam below the eyes, where
/// there is only skin. Lengths are parts of the head's radius.
/// </summary>
static class Face
{
    // Lid and Lower: how far the upper and the lower lid cover the eye, up to 1; a Lid below 0 opens it wide. Iris: its size, 1 being usual.
    // X, Y: where the eyes look.
    // Brow, Tilt: how much higher the brows are, and how much their inner ends. Shut: 0 open, -1 both closed, 1 both closed and laughing, 2 a wink.
    // Droop: how far the upper lid hangs at its outer end.
    readonly record struct EyeLook(float Lid = 0.06f, float Lower = 0, float Iris = 1, float X = 0, float Y = 0,
        float Brow = 0, float Tilt = 0, int Shut = 0, float Droop = 0);

    static readonly EyeLook[] EyeLooks =
    [
        new(X: 0), new(Shut: -1, Brow: -0.015f), new(Shut: 1, Brow: 0.05f), new(Lid: -0.1f, Iris: 0.66f, Brow: 0.11f), new(Lid: 0.02f, Iris: 0.86f, Y: 0.02f, Brow: 0.04f, Tilt: 0.7f),
        new(Lid: 0.32f, Lower: 0.1f, Brow: 0.08f, Droop: 0.1f), new(Lid: 0.26f, Iris: 0.85f, Brow: -0.05f, Tilt: -0.5f), new(X: -0.062f), new(X: 0.062f),
        new(Lid: 0.26f, Y: -0.075f, Brow: 0.01f, Tilt: 0.12f, Droop: 0.2f),
        new(Lid: -0.04f, Lower: 0.16f, Iris: 1.12f, Brow: 0.09f), new(Shut: 2, Brow: 0.04f),
    ];

    // Pictures in a row; pixels for the head's radius; the size of a picture in pixels.
    const int Columns = 4, Scale = 200, Width = 328, UpperHeight = 192, LowerHeight = 120;
    const int SheetWidth = Columns * Width, SheetHeight = 3 * UpperHeight + 3 * LowerHeight;
    // How far the painted face reaches to each side and up from the middle of the head.
    const float Side = 0.5f * Width / Scale, Top = 0.62f;
    /// <summary>The height at which the halves meet. It is below 0, the middle of the head.</summary>
    public const float Seam = Top - UpperHeight / (float)Scale;

    /// <summary>
    /// The place in the texture for a point of the face, with x to the right of whoever looks at it, and y up. Points beyond the face get the
    /// colour of skin.
    /// </summary>
    public static Vector2 Uv(float x, float y, bool upper)
    {
        x = (Math.Clamp(x, -Side + 0.01f, Side - 0.01f) + Side) * Scale;
        y = upper ? (Top - Math.Clamp(y, Seam + 0.01f, Top - 0.01f)) * Scale
            : 3 * UpperHeight + (Seam - Math.Clamp(y, Seam - 0.59f, Seam - 0.01f)) * Scale;
        return new(x / SheetWidth, y / SheetHeight);
    }

    /// <summary>
    /// How far the shader slides the texture on the upper half (x, y) and on the lower half (z, w) to show these eyes and this mouth.
    /// </summary>
    public static Vector4 Show(Eyes eyes, Lips mouth) => new(
        (int)eyes % Columns * Width / (float)SheetWidth, (int)eyes / Columns * UpperHeight / (float)SheetHeight,
        (int)mouth % Columns * Width / (float)SheetWidth, (int)mouth / Columns * LowerHeight / (float)SheetHeight);

    public static Texture Paint(PersonLook look) => new(SheetWidth, SheetHeight, () =>
    {
        var pixels = new Raylib_cs.Color[SheetWidth * SheetHeight];
        Painting.Rows(SheetHeight, j =>
        {
            for (int i = 0; i < SheetWidth; i++)
            {
                float x = (i % Width + 0.5f) / Scale - Side;
                int column = i / Width, below = j - 3 * UpperHeight;
                var c = below < 0 ? Upper(look, EyeLooks[j / UpperHeight * Columns + column], x, Top - (j % UpperHeight + 0.5f) / Scale)
                    : Lower(look, (Lips)(below / LowerHeight * Columns + column), x, Seam - (below % LowerHeight + 0.5f) / Scale);
                pixels[j * SheetWidth + i] = c.ToColor();
            }
        });
        return pixels;
    });

    /// <summary>Below 1 inside an oval with these radii, above 1 outside.</summary>
    static float Oval(float x, float y, float rx, float ry) => MathF.Sqrt(x * x / (rx * rx) + y * y / (ry * ry));

    /// <summary>How much ink a line of that half width leaves at a distance from its middle, from 0 to 1.</summary>
    static float Line(float distance, float half) => Smooth(half + 0.006f, half - 0.006f, MathF.Abs(distance));

    const int Ink = 0x33202c;

    // This attribute has the methods compiled for full speed at once, as a player waits for the first face. They are called for every pixel.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static Rgb Upper(PersonLook look, EyeLook eye, float x, float y)
    {
        var c = look.Skin;
        if (x is < -0.78f or > 0.78f) return c;
        float side = MathF.Sign(x), ax = MathF.Abs(x), ex = ax - look.EyesApart, ey = y + 0.045f;
        // the nose
        if (ax < 0.05f) c = Rgb.Mix(c, Rgb.Mix(look.Skin, 0xe8604c, 0.55f), 0.85f * Smooth(1.15f, 0.6f, Oval(x, y + 0.262f, 0.038f, 0.026f)));
        if (ex is < -0.25f or > 0.32f || y > 0.54f) return c;         // neither eyes nor brows reach so far
        float rx = 0.178f * look.EyeSize, ry = 0.235f * look.EyeSize;
        if (look.IsOld && ex > rx)
        {
            float beside = ex - rx, reach = Smooth(0.03f, 0.05f, beside) * Smooth(0.12f, 0.08f, beside);
            for (int i = -1; i <= 1; i++) c = Rgb.Mix(c, Wrinkle(look), Line(ey + 0.02f - i * (0.045f + 0.5f * beside), 0.007f) * reach);
        }
        bool shut = eye.Shut == 2 ? x > 0 : eye.Shut != 0;
        if (shut)
        {
            float bend = (eye.Shut < 0 ? 1.9f : -2.9f) * ex * ex, at = eye.Shut < 0 ? -0.085f : 0.045f;
            c = Rgb.Mix(c, Ink, Line((ey - at - bend) / MathF.Sqrt(1 + 20 * ex * ex), 0.019f) * Smooth(rx + 0.012f, rx - 0.012f, MathF.Abs(ex)));
            if (look.Lashes > 0 && eye.Shut < 0) c = Rgb.Mix(c, Ink, Lash(ex - rx * 0.8f, ey - at - 1.9f * rx * rx * 0.7f, -0.5f, look.Lashes));
        }
        else
        {
            float lidNow = MathF.Max(eye.Lid, look.Lids + eye.Lid * (1 - look.Lids));
            float upper = ry - 2 * ry * lidNow - eye.Tilt * ex * (eye.Tilt < 0 ? 0.5f : 0.25f) - look.Lids * ex * 0.9f
                - (lidNow > 0.1f ? 1.8f * ex * ex + eye.Droop * ex : 0);
            float lower = -ry + 2 * ry * eye.Lower;
            float shape = Oval(ex, ey, rx, ry);
            // the lower rim
            c = Rgb.Mix(c, Rgb.Mix(look.Skin, 0xd07a5c, 0.45f), 0.8f * Line(shape - 1, 0.07f) * Smooth(upper, upper - 0.06f, ey));
            if (shape < 1.02f)
                c = Rgb.Mix(c, Ball(look, eye, ex, ey, upper, side),
                    Smooth(1.02f, 0.96f, shape) * Smooth(upper + 0.008f, upper - 0.008f, ey) * Smooth(lower - 0.008f, lower + 0.008f, ey));
            // The upper lash follows the lid or the eye's own edge, whichever is lower, and is thicker outwards.
            float edge = MathF.Min(upper, ry * MathF.Sqrt(MathF.Max(0, 1 - ex * ex / (rx * rx))));
            float thick = 0.019f + 0.05f * MathF.Max(0, ex) * look.Lashes;
            if (edge > lower)
                c = Rgb.Mix(c, Ink, Line((ey - edge - thick * 0.3f) * MathF.Min(1, 0.35f + 1.2f * (1 - MathF.Abs(ex) / (rx + 0.02f))), thick)
                * Smooth(rx + 0.016f, rx - 0.002f, MathF.Abs(ex)));
            if (look.Lashes > 0) c = Rgb.Mix(c, Ink, Lash(ex - rx * 0.9f, ey - MathF.Min(upper, ry * 0.4f), 0.75f, look.Lashes));
        }
        float by = y - look.BrowHeight - eye.Brow + look.Lids * 0.6f * (ax - look.EyesApart), bx = ax - look.EyesApart - 0.01f;
        float brow = by + eye.Tilt * bx * 0.8f + 2.0f * bx * bx - 0.02f * bx;
        return Rgb.Mix(c, look.HairColour * 0.72f, Line(brow, look.Brows * (1 - 0.35f * Smooth(0, 0.15f, bx))) * Smooth(0.15f, 0.12f, MathF.Abs(bx)));
    }

    /// <summary>The eyeball with iris, pupil and the lights in it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static Rgb Ball(PersonLook look, EyeLook eye, float ex, float ey, float upper, float side)
    {
        float ix = ex - eye.X * side, iy = ey - eye.Y, size = eye.Iris * look.EyeSize;
        var white = Rgb.Mix(0xffffff, 0xc9d6ea, Smooth(upper - 0.1f, upper, ey));
        var iris = Rgb.Mix(look.Eyes * 0.45f, Rgb.Mix(look.Eyes, Rgb.White, 0.35f), Smooth(0.14f, -0.19f, iy));
        float round = Oval(ix + 0.006f, iy + 0.004f, 0.155f * size, 0.212f * size);
        iris = Rgb.Mix(iris, look.Eyes * 0.3f, Smooth(0.8f, 0.96f, round));
        iris = Rgb.Mix(iris, 0x1c1222, Smooth(1.08f, 0.9f, Oval(ix + 0.008f, iy - 0.01f, 0.078f * size, 0.115f * size)));
        var ball = Rgb.Mix(white, iris, Smooth(1.03f, 0.97f, round));
        ball = Rgb.Mix(ball, Rgb.White, Smooth(1.1f, 0.85f, Oval(ix - 0.048f * side, iy - 0.085f * size, 0.052f, 0.062f)));
        ball = Rgb.Mix(ball, Rgb.White, 0.85f * Smooth(1.1f, 0.8f, Oval(ix + 0.05f * side, iy + 0.09f * size, 0.028f, 0.032f)));
        if (eye.Iris > 1) ball = Rgb.Mix(ball, Rgb.White, 0.9f * Smooth(1.1f, 0.8f, Oval(ix + 0.02f * side, iy + 0.12f, 0.02f, 0.022f)));
        return ball;
    }

    static Rgb Wrinkle(PersonLook look) => Rgb.Mix(look.Skin, 0xb0604c, 0.5f);

    static float Lash(float x, float y, float slope, float strength) =>
        strength * Line(y - slope * x, 0.016f * Math.Clamp(1 - x / 0.075f, 0, 1)) * Smooth(-0.02f, 0, x) * Smooth(0.075f, 0.06f, x);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static Rgb Lower(PersonLook look, Lips mouth, float x, float y)
    {
        var c = look.Skin;
        float ax = MathF.Abs(x);
        // a blush on the cheeks
        if (ax > 0.41f) c = Rgb.Mix(c, Rgb.Mix(look.Skin, 0xff6a64, 0.55f), 0.8f * Smooth(1, 0.25f, Oval(ax - 0.565f, y + 0.445f, 0.15f, 0.085f)));
        if (look.Freckles)
            foreach (var (fx, fy) in new[] { (0.50f, -0.41f), (0.565f, -0.445f), (0.63f, -0.405f) })
                c = Rgb.Mix(c, 0xc87a4a, 0.75f * Smooth(1.2f, 0.7f, Oval(ax - fx, y - fy, 0.013f, 0.012f)));
        if (look.IsOld)
        {
            float bend = 2.2f * (y + 0.53f) * (y + 0.53f);
            c = Rgb.Mix(c, Wrinkle(look), Line(ax - 0.3f + bend, 0.008f) * Smooth(0.13f, 0.08f, MathF.Abs(y + 0.5f)));
        }
        x *= 0.78f;
        ax *= 0.78f;
        float m = (y + look.MouthHeight) * 0.78f;                    // 0 in the middle of the mouth
        if (ax > 0.22f || m is < -0.22f or > 0.2f) return c;
        Rgb inside = 0x8a2638, tongue = 0xf47a7e, lip = Rgb.Mix(look.Skin, 0x9c2c34, 0.8f);
        return mouth switch
        {
            Lips.Smile => Stroke(m - 3.4f * x * x + 0.04f, 0.165f),
            Lips.Smirk => Stroke(m - 1.2f * x * x - 0.35f * x + 0.01f, 0.125f),
            Lips.Flat => Stroke(m, 0.1f),
            Lips.Pout => Stroke(m + 4.5f * x * x - 0.03f, 0.095f),
            Lips.Wobble => Stroke(m - 0.018f * MathF.Sin(x * 45), 0.13f),
            Lips.Kiss => Rgb.Mix(c, 0xe05a68, Smooth(1.1f, 0.9f, MathF.Min(Oval(x, m - 0.022f, 0.045f, 0.028f), Oval(x, m + 0.022f, 0.045f, 0.028f)))),
            Lips.Grin => Open(0.165f, 0.0f, 0.125f, teeth: true),
            Lips.Laugh => Open(0.19f, 0.02f, 0.17f, teeth: true),
            Lips.Say => Open(0.085f, 0.03f, 0.06f),
            Lips.Tell => Open(0.12f, 0.012f, 0.04f),
            Lips.Gape => Open(0.075f, 0.075f, 0.085f),
            _ => Clenched(),
        };

        Rgb Stroke(float distance, float reach) =>
            Rgb.Mix(c, lip, Line(distance / MathF.Sqrt(1 + 40 * x * x), 0.0165f) * Smooth(reach + 0.012f, reach - 0.012f, ax));

        // An open mouth. `half` is half its width; `above` and `below` tell how far it opens from the height of its corners.
        Rgb Open(float half, float above, float below, bool teeth = false)
        {
            float across = MathF.Max(0, 1 - x * x / (half * half)),
                roof = above * MathF.Sqrt(across) - (above < 0.015f ? 0.02f * across : 0),
                floor = -below * MathF.Sqrt(across);
            float within = Smooth(roof + 0.008f, roof - 0.008f, m)
                * Smooth(floor - 0.008f, floor + 0.008f, m)
                * Smooth(half + 0.006f, half - 0.006f, ax);
            var deep = Rgb.Mix(inside, tongue, Smooth(1.08f, 0.92f, Oval(x, m + below + 0.005f, half * 0.66f, below * 0.52f)));
            if (teeth) deep = Rgb.Mix(deep, Rgb.White, Smooth(roof - 0.042f, roof - 0.03f, m));
            float rim = MathF.Min(MathF.Abs(m - roof), MathF.Abs(m - floor));
            return Rgb.Mix(Rgb.Mix(c, deep, within), lip, 0.9f * Line(rim, 0.009f) * Smooth(half + 0.016f, half, ax));
        }

        Rgb Clenched()
        {
            float box = Oval(x, m, 0.13f, 0.052f);
            c = Rgb.Mix(c, lip, Smooth(1.3f, 1.2f, box));
            c = Rgb.Mix(c, Rgb.White, Smooth(1.02f, 0.94f, box));
            return Rgb.Mix(c, 0xb8c4d4, Smooth(1, 0.94f, box) * MathF.Max(Line(m, 0.003f), Line(MathF.Abs((x + 10) % 0.062f - 0.031f), 0.002f)));
        }
    }
}
