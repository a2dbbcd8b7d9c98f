using System.Numerics;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>What only one or two species have, such as a hat, a beard or icicles. <see cref="FishLook.Extra"/> names it.</summary>
static class FishExtras
{
    public static void Beard(FishBody f, Clay c)
    {
        for (int i = -3; i <= 3; i++)
            c.Tube(Rgb.White, 0.017f, 0.004f, f.On(0.05f + 0.008f * MathF.Abs(i), -0.8f, i * 0.2f),
                f.On(0.07f, -0.8f, i * 0.25f) + V(i * 0.006f, -0.07f, 0.01f),
                f.On(0.07f, -0.8f, i * 0.25f) + V(i * 0.009f, -0.13f + 0.012f * MathF.Abs(i), 0.03f));
        foreach (int s in new[] { -1, 1 })
            c.Tube(Rgb.White, 0.014f, 0.01f, f.On(0.1f, 0.66f, s, 1.03f), f.On(0.15f, 0.78f, s, 1.04f), f.On(0.21f, 0.7f, s, 1.05f));
    }

    public static void Crown(FishBody f, Clay c)
    {
        var at = f.Top(0.22f, -0.006f);
        c.At(0, at.Y, at.Z, k =>
        {
            k.Turned(0xffc62e, (0.042f, 0), (0.05f, 0.028f));
            for (int i = 0; i < 6; i++)
            {
                var (s, o) = MathF.SinCos(i * MathF.Tau / 6);
                k.Tube(0xffd84a, 0.012f, 0.004f, V(0.047f * s, 0.025f, 0.047f * o), V(0.056f * s, 0.066f, 0.056f * o))
                    .Ball(0.057f * s, 0.068f, 0.057f * o, 0.009f, 0.009f, 0.009f, 0xff5a5f, 6);
            }
        }, turnX: -12);
    }

    public static void Nightcap(FishBody f, Clay c)
    {
        var at = f.Top(0.2f, -0.012f);
        Vector3[] path = [.. Enumerable.Range(0, 15).Select(i => i / 14f)
            .Select(t => at + V(0.1f * t * t, 0.11f * MathF.Sin(2.75f * t), -0.2f * MathF.Pow(t, 1.3f)))];
        c.Tube(t => t < 0.1f ? Rgb.White : (int)(t * 14) / 2 % 2 == 0 ? 0xE8505B : 0xfff0f0, t => 0.075f * (1 - 0.85f * t), path)
            .Ball(path[^1].X, path[^1].Y, path[^1].Z, 0.026f, 0.026f, 0.026f, Rgb.White, 9);
    }

    /// <summary>A hat with a corner before and one behind, so that one knows it from beside, and a feather.</summary>
    public static void AdmiralHat(FishBody f, Clay c)
    {
        var at = f.Top(0.13f, -0.014f);
        c.At(0, at.Y, at.Z, h => h.Ball(0, 0.026f, 0, 0.125f, 0.066f, 0.045f, 0x141d3a, 14)
            .Tube(0xffd84a, 0.016f, 0.016f, V(-0.122f, 0.03f), V(-0.07f, 0.082f), V(0, 0.1f), V(0.07f, 0.082f), V(0.122f, 0.03f))
            .Tube(0xfff4dc, 0.014f, 0.02f, V(0.02f, 0.08f), V(0.024f, 0.115f), V(0.04f, 0.143f), V(0.068f, 0.16f), V(0.1f, 0.162f),
            V(0.125f, 0.15f)), turnX: -14, turnY: 90);
    }

    static void Lamp(Clay c, Vector3 at, Rgb light, float size) =>
        c.Ball(at.X, at.Y, at.Z, size, size * 1.15f, size, n => Rgb.Mix(light, Rgb.White, 0.5f + 0.5f * n.Y), 10)
        .Ball(at.X, at.Y + size, at.Z, size * 0.55f, size * 0.3f, size * 0.55f, 0x8a631c, 7);

    public static void Lantern(FishBody f, Clay c)
    {
        var at = f.Top(0.05f, -0.004f);
        var end = at + V(0, 0.075f, 0.11f);
        c.Tube(0x5C568A, 0.009f, 0.005f, at, at + V(0, 0.07f, 0.01f), at + V(0, 0.105f, 0.06f), end);
        Lamp(c, end - V(0, 0.03f), 0xffc84d, 0.034f);
    }

    public static void Wick(FishBody f, Clay c)
    {
        var at = f.Top(0.26f, -0.01f);
        c.Tube(0xfff3dc, 0.014f, 0.01f, at, at + V(0, 0.08f, -0.015f), at + V(0, 0.14f, -0.05f))
            .Tube(t => Rgb.Mix(0xffd23c, 0xff6a1e, t), t => 0.026f * MathF.Sin(MathF.PI * (0.35f + 0.62f * t)), at + V(0, 0.15f, -0.055f),
            at + V(0, 0.175f, -0.06f), at + V(0, 0.215f, -0.068f));
    }

    /// <summary>Fan fins with light tips, as a chandelier.</summary>
    public static void Chandelier(FishBody f, Clay c)
    {
        for (int i = 0; i < 8; i++)
        {
            var at = f.Top(0.24f + i * 0.065f, -0.01f);
            var tip = at + V(0, 0.2f - 0.012f * MathF.Abs(i - 3), -0.1f);
            c.Tube(t => Rgb.Mix(0x8C2233, 0xf2d8c9, t), t => 0.01f - 0.004f * t, at, Vector3.Lerp(at, tip, 0.5f) + V(0, 0.02f), tip)
                .Ball(tip.X, tip.Y, tip.Z, 0.014f, 0.018f, 0.014f, 0xfff0a0, 7);
        }
        foreach (int s in new[] { -1, 1 })
            for (int i = 0; i < 5; i++)
            {
                var at = f.On(0.32f, -0.25f, s, 0.97f);
                var tip = at + V(s * (0.17f - 0.02f * i), 0.1f - 0.075f * i, -0.17f - 0.02f * i);
                c.Tube(t => Rgb.Mix(0x8C2233, 0xf2d8c9, t), t => 0.009f - 0.004f * t, at, Vector3.Lerp(at, tip, 0.5f) + V(s * 0.02f, 0.02f), tip)
                    .Ball(tip.X, tip.Y, tip.Z, 0.013f, 0.016f, 0.013f, 0xfff0a0, 7);
            }
    }

    public static void Bill(FishBody f, Clay c) =>
        c.Tube(t => Rgb.Mix(0x5C1420, 0xffd0a0, t), t => 0.024f * (1 - 0.85f * t), V(0, 0.004f, 0.47f), V(0, 0.012f, 0.6f), V(0, 0.022f, 0.74f));

    public static void Spoon(FishBody f, Clay c) => c.At(0, -0.006f, 0.53f, s => s.Ball(0, 0, 0, 0.045f, 0.013f, 0.06f, 0xd9e4ec, 12), turnX: -6);

    public static void CrossedJaws(FishBody f, Clay c) => c.Tube(0x2E5788, 0.012f, 0.005f, V(-0.008f, 0.004f, 0.48f), V(0.012f, 0.014f, 0.66f))
        .Tube(0x8fb8dc, 0.012f, 0.005f, V(0.008f, -0.008f, 0.48f), V(-0.012f, 0.002f, 0.66f))
        .Ball(0.013f, 0.014f, 0.665f, 0.012f, 0.012f, 0.012f, 0xf25c54, 8)
        .Ball(-0.013f, 0.002f, 0.665f, 0.012f, 0.012f, 0.012f, 0xffd23c, 8);

    public static void Fangs(FishBody f, Clay c)
    {
        foreach (int s in new[] { -1, 1 })
            c.Tube(Rgb.White, 0.013f, 0.003f, f.On(0.035f, -0.35f, s, 1.02f) + V(0, -0.004f), f.On(0.035f, -0.35f, s, 1.02f) + V(0, 0.045f, 0.006f));
    }

    public static void Horn(FishBody f, Clay c) =>
        c.Tube(t => Rgb.Mix(0xC99A2E, 0xffe9a0, t), t => 0.014f + 0.05f * t * t * t, V(0, -0.006f, 0.47f), V(0, -0.006f, 0.53f), V(0, -0.004f, 0.58f),
        V(0, 0, 0.62f)).Ball(0, 0, 0.655f, 0.045f, 0.045f, 0.012f, 0x8a5a12, 9);

    public static void Pipes(FishBody f, Clay c)
    {
        for (int i = 0; i < 5; i++)
        {
            var at = f.Top(0.3f + i * 0.075f, -0.02f);
            c.Tube(0xD9B44A, 0.017f, 0.017f, at, at + V(0, 0.055f + 0.03f * (i % 2 == 0 ? i : 4 - i) * 0.6f, 0));
        }
    }

    public static void ButterCurl(FishBody f, Clay c)
    {
        var at = f.Top(0.2f, 0.004f);
        c.Ball(0, at.Y, at.Z, 0.07f, 0.014f, 0.055f, 0xfff6cf, 12)
            .Tube(0xfff0b0, 0.02f, 0.014f, [.. Enumerable.Range(0, 14).Select(i => i / 13f)
            .Select(t => at + V(0.035f * (1 - t * 0.8f) * MathF.Cos(t * 9), 0.02f + 0.05f * t, 0.035f * (1 - t * 0.8f) * MathF.Sin(t * 9)))]);
    }

    public static void LeftBoot(FishBody f, Clay c)
    {
        var at = f.On(0.4f, -0.5f, 1) + V(0.09f, -0.1f, -0.1f);
        c.Tube(0xd8c8a8, 0.004f, 0.004f, f.On(0.36f, -0.4f, 1), at).Tube(0x8a5430, 0.026f, 0.028f, at - V(0, 0.01f), at - V(0, 0.06f))
            .Ball(at.X, at.Y - 0.07f, at.Z + 0.022f, 0.028f, 0.022f, 0.048f, 0x8a5430, 10)
            .Ball(at.X, at.Y - 0.088f, at.Z + 0.02f, 0.03f, 0.008f, 0.05f, 0x3c2a20, 8);
        for (int i = 0; i < 12; i++)
        {
            var p = f.On(0.3f + 0.5f * Hash(i), 0.35f + 0.5f * Hash(i, 1), i % 2 * 2 - 1, 0.995f);
            c.Ball(p.X, p.Y, p.Z, 0.013f, 0.011f, 0.013f, 0xd8dcd0, 6);
        }
    }

    public static void Scarf(FishBody f, Clay c)
    {
        for (int i = -2; i <= 2; i++)
            c.Tube(i % 2 == 0 ? 0xC23B4E : 0xffffff, 0.006f, 0.003f, V(i * 0.003f, i * 0.008f, -0.47f), V(i * 0.006f, i * 0.018f, -0.54f));
    }

    public static void Watch(FishBody f, Clay c)
    {
        var at = f.On(0.4f, -0.35f, 1) + V(0.055f, -0.045f, -0.07f);
        c.At(at.X, at.Y, at.Z,
            w => w.Cushion(0xF2D14E, 0.012f, Clay.Round(0.034f), 0.3f, 24)
                .Ball(0.002f, 0, 0.012f, 0.025f, 0.025f, 0.006f, Rgb.White, 9)
                .Tube(0x2b3f6b, 0.003f, 0.003f, V(0, 0.015f, 0.019f), V(0, 0, 0.019f), V(0.01f, -0.005f, 0.019f)), turnY: 80);
    }

    public static void Tuft(FishBody f, Clay c)
    {
        for (int i = 0; i < 12; i++)
        {
            var at = f.Top(0.2f + i * 0.055f, -0.008f);
            c.Ball(0.012f * (i % 3 - 1), at.Y, at.Z, 0.032f, 0.026f, 0.03f, Rgb.Mix(0x4E8C57, 0xb5e0a0, i % 3 * 0.4f), 8);
        }
    }

    public static void Carrot(FishBody f, Clay c) =>
        c.Tube(t => Rgb.Mix(0xff9a3c, 0xffb870, t), t => 0.03f * (1 - 0.8f * t), V(0, 0.02f, 0.47f), V(0, 0.024f, 0.53f), V(0, 0.02f, 0.6f));

    public static void ThreeDots(FishBody f, Clay c)
    {
        foreach (var (x, y) in new[] { (-0.045f, 0.1f), (0.045f, 0.1f), (0f, 0.05f) })
            c.Ball(x, y + 0.05f, 0.455f - 0.5f * y, 0.017f, 0.019f, 0.012f, 0x3a2110, 8);
    }

    public static void Leaves(FishBody f, Clay c)
    {
        for (int i = 0; i < 7; i++)
            foreach (int s in new[] { -1, 1 })
            {
                var at = f.On(0.2f + 0.11f * i, s * 0.8f, 0.01f);
                c.At(at.X, at.Y, at.Z, l => l.Tube(0x3F7F3C, 0.005f, 0.004f, V(0, 0), V(0, s * 0.05f, -0.02f))
                    .Ball(0, s * 0.075f, -0.035f, 0.008f, 0.034f, 0.02f, i % 2 == 0 ? 0x5FA84A : 0x8FCB5A, 8));
            }
    }

    public static void Icicles(FishBody f, Clay c)
    {
        for (int i = 0; i < 6; i++)
        {
            var at = f.Top(0.26f + i * 0.11f, -0.006f);
            c.Tube(t => Rgb.Mix(0xa8dcf5, Rgb.White, t), t => 0.014f * (1 - t * 0.9f), at, at + V(0, 0.03f + 0.025f * (i % 2), -0.02f));
        }
    }
}
