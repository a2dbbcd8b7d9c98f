using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>Splashes, bubbles, foam and sparkles.</summary>
static class Particles
{
    static Texture Paint(Func<float, float, (Rgb Colour, float Alpha)> at, int side = 32) => new(side, side, () =>
    {
        var pixels = new Raylib_cs.Color[side * side];
        for (int i = 0; i < pixels.Length; i++)
        {
            var (colour, alpha) = at((i % side + 0.5f) / side * 2 - 1, 1 - (i / side + 0.5f) / side * 2);
            pixels[i] = colour.ToColor(alpha);
        }
        return pixels;
    });

    static float Length(float x, float y) => MathF.Sqrt(x * x + y * y);

    public static readonly Texture
        Drop = Paint((x, y) => (Rgb.Mix(0xa8e4f8, Rgb.White, Smooth(-0.7f, 0.3f, y)), Smooth(0.95f, 0.82f, Length(x, y)))),
        Soft = Paint((x, y) => (Rgb.White, Smooth(1, 0, Length(x, y)))),
        Bubble = Paint((x, y) => (Rgb.White, Smooth(0.97f, 0.88f, Length(x, y)) * MathF.Min(1, 0.16f + 0.65f * MathF.Pow(Length(x, y), 4) + Smooth(0.3f, 0.18f, Length(x + 0.35f, y - 0.38f)))), 48),
        Ring = Paint((x, y) => (Rgb.White, Smooth(0.14f, 0.05f, MathF.Abs(Length(x, y) - 0.82f))), 64),
        Beam = Paint((x, y) => (Rgb.White, Smooth(1, 0, MathF.Abs(x) / (0.72f - 0.28f * y)) * Smooth(-1, 0.5f, y) * Smooth(1, 0.92f, y)), 32),
        Sparkle = Paint((x, y) => (Rgb.White, MathF.Min(1, Smooth(0.5f, 0, Length(x, y)) + Smooth(1, 0.2f, MathF.Abs(x) + 9 * MathF.Abs(y)) + Smooth(1, 0.2f, MathF.Abs(y) + 9 * MathF.Abs(x)))), 48);

    static Raylib_cs.Color White(byte alpha) => new(255, 255, 255, (int)alpha);

    public static readonly Dictionary<string, ParticleKind[]> All = new()
    {
        ["Splash"] =
        [
            new(Drop) { Count = 34, Duration = 0.12f, Speed = (2, 4.6f), Angle = 38, Gravity = 9, Size = (0.07f, 0.2f), Grow = 0.5f, Life = (0.6f, 1), To = White(160), Box = V(0.25f, 0, 0.25f) },
            new(Soft) { Count = 10, Speed = (0.4f, 1.3f), Angle = 70, Gravity = 1, Size = (0.5f, 0.9f), Grow = 1.8f, Life = (0.4f, 0.7f), From = White(150), To = White(0) },
            new(Ring) { Count = 2, Duration = 0.35f, Speed = (0, 0), Size = (0.5f, 0.6f), Grow = 6, Life = (1.1f, 1.3f), Flat = true, From = White(200), To = White(0) },
        ],
        ["Bubbles"] = [new(Bubble) { Count = 5, Duration = 1, Loop = true, Speed = (0.3f, 0.6f), Angle = 8, Size = (0.05f, 0.13f), Grow = 1.3f, Life = (2, 3.4f), Swing = 0.05f, From = White(230), To = White(120), Box = V(0.05f, 0.02f, 0.05f) }],
        ["Ripples"] = [new(Ring) { Count = 1, Duration = 1.1f, Loop = true, Speed = (0, 0), Size = (0.12f, 0.16f), Grow = 7, Life = (2, 2.2f), Flat = true, From = White(190), To = White(0) }],
        ["Sparkles"] = [new(Sparkle) { Count = 9, Duration = 1, Loop = true, Speed = (0, 0.05f), Angle = 180, Size = (0.15f, 0.5f), Grow = 0.2f, Life = (0.4f, 0.9f), Spin = 40, From = White(255), To = White(0), Blend = Blend.Add, Box = V(6, 0.05f, 4) }],
        ["Sunbeams"] = [new(Beam) { Count = 5, Duration = 4, Loop = true, Speed = (0.02f, 0.06f), Direction = V(1, 0, 0), Angle = 0, Size = (0.5f, 1.1f), Tall = 5, Tilt = -14, Life = (4, 6), Fades = true, From = new(190, 245, 255, 60), Blend = Blend.Add, Box = V(3.2f, 0.2f, 0.6f) }],
        ["Motes"] = [new(Soft) { Count = 7, Duration = 1, Loop = true, Speed = (0.02f, 0.08f), Angle = 180, Size = (0.03f, 0.07f), Life = (3, 5), Swing = 0.1f, From = White(130), To = White(0), Box = V(3.4f, 2, 1.5f) }],
    };

    public static void Build(SceneObject effect, string name)
    {
        effect.AddComponent<ParticleEffect>().Kinds = All[name];
    }
}
