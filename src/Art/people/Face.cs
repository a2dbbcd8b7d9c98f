using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Paints a face for the front of a head. The corner at 0, 0 stays white for parts coloured by their corners.</summary>
static class Face
{
    const int Side = 256;

    /// <summary>x to the face's own left and y up, from -1 to 1; the back of the head is plain skin.</summary>
    public static Vector2 Uv(float x, float y, bool front) => front ? new(0.5f + 0.48f * x, 0.5f - 0.48f * y) : new(0.5f, 0.03f);

    /// <summary>Lids go from 0, open, to 1, shut; smile from -1 to 1.</summary>
    public static Texture Paint(PersonLook look, float lids = 0, float smile = 1, bool mouthOpen = false) => new(Side, Side, () =>
    {
        var pixels = new Raylib_cs.Color[Side * Side];
        Parallel.For(0, Side, j =>
        {
            for (int i = 0; i < Side; i++) pixels[j * Side + i] = (i < 8 && j < 8 ? Rgb.White : Point(look, ((i + 0.5f) / Side - 0.5f) / 0.48f, (0.5f - (j + 0.5f) / Side) / 0.48f, lids, smile, mouthOpen)).ToColor();
        });
        return pixels;
    });

    static Rgb Point(PersonLook look, float x, float y, float lids, float smile, bool mouthOpen)
    {
        Rgb c = look.Skin, dark = 0x2a1c2c;
        float side = MathF.Sign(x), ax = MathF.Abs(x);
        c = Rgb.Mix(c, 0xff9a94, 0.75f * Smooth(1, 0.35f, Oval(ax - 0.60f, y + 0.42f, 0.16f, 0.09f)));

        // eyes; the glints are on the same side in both
        float ex = ax - 0.385f, ey = y + 0.10f;
        if (lids < 0.95f)
        {
            float shape = Oval(ex, ey, 0.185f, 0.27f);
            var eye = Rgb.Mix(dark, Rgb.Mix(look.Eyes * 0.62f, Rgb.Mix(look.Eyes, Rgb.White, 0.45f), Smooth(0.12f, -0.2f, ey)), Smooth(1, 0.9f, Oval(ex, ey + 0.015f, 0.152f, 0.225f)));
            eye = Rgb.Mix(eye, 0x1a1426, Smooth(1.05f, 0.9f, Oval(ex, ey + 0.01f, 0.08f, 0.125f)));
            eye = Rgb.Mix(eye, Rgb.White, Smooth(1.1f, 0.85f, Oval(ex - 0.055f * side, ey - 0.105f, 0.064f, 0.08f)));
            eye = Rgb.Mix(eye, Rgb.White, 0.9f * Smooth(1.1f, 0.8f, Oval(ex + 0.06f * side, ey + 0.135f, 0.034f, 0.038f)));
            float lid = 0.29f - 0.56f * lids;
            c = Rgb.Mix(c, eye, Smooth(1.04f, 0.96f, shape) * Smooth(lid + 0.012f, lid - 0.012f, ey));
            // upper lash, drawn out at the outer corner
            c = Rgb.Mix(c, dark, Smooth(0.030f, 0.018f, MathF.Abs(ey - MathF.Min(lid, 0.262f) + 2.6f * ex * ex)) * Smooth(0.215f, 0.18f, MathF.Abs(ex - 0.012f)));
        }
        else c = Rgb.Mix(c, dark, Smooth(0.032f, 0.018f, MathF.Abs(ey + 0.05f - 2.2f * ex * ex)) * Smooth(0.17f, 0.14f, MathF.Abs(ex)));
        c = Rgb.Mix(c, look.HairColour * 0.8f, Smooth(0.028f, 0.016f, MathF.Abs(y - 0.385f + 0.12f * ex + 2.2f * ex * ex)) * Smooth(0.13f, 0.1f, MathF.Abs(ex)));     // brow

        c = Rgb.Mix(c, 0xf09a84, 0.8f * Smooth(1.1f, 0.7f, Oval(x, y + 0.32f, 0.03f, 0.02f)));                                                       // nose
        float bend = y + 0.50f - 3.4f * smile * x * x;
        if (mouthOpen) c = Rgb.Mix(c, y < -0.52f ? 0xf27a80 : 0x8c2b3b, Smooth(1.05f, 0.95f, Oval(x, y + 0.49f, 0.105f, 0.09f)) * Smooth(-0.43f, -0.45f, y - 0.4f * x * x));
        else c = Rgb.Mix(c, 0xb04048, Smooth(0.028f, 0.015f, MathF.Abs(bend)) * Smooth(0.165f, 0.14f, ax));
        return c;

        static float Oval(float x, float y, float rx, float ry) => MathF.Sqrt(x * x / (rx * rx) + y * y / (ry * ry));
    }
}
