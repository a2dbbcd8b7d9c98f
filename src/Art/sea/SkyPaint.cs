using System.Numerics;
using System.Runtime.CompilerServices;
using Brinecast.Engine;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>
/// Paints one texture with all that hangs in the sky: heaps of clouds, thin high clouds, the sun with its shine and the moon. It holds no colours,
/// only how much light falls on each place: <see cref="Sky"/> colours it by the hour.
/// </summary>
static class SkyPaint
{
    // Pixels: the size of the texture, and the width and height of a cloud in it. Sun and moon are as wide as they are high.
    const int Width = 1024, Height = 1024, Cell = 512, Low = 256;

    /// <summary>A part of the texture: left, top, width and height, each from 0 to 1.</summary>
    public readonly record struct Part(float X, float Y, float W, float H);

    static Part At(int x, int y, int w, int h) => new((x + 1f) / Width, (y + 1f) / Height, (w - 2f) / Width, (h - 2f) / Height);

    public static readonly Part[] Heaps = [At(0, 0, Cell, Low), At(Cell, 0, Cell, Low), At(0, Low, Cell, Low), At(Cell, Low, Cell, Low)];
    public static readonly Part[] Veils = [At(0, 2 * Low, Cell, Low), At(Cell, 2 * Low, Cell, Low)];
    public static readonly Part Sun = At(0, 3 * Low, Low, Low), Moon = At(Low, 3 * Low, Low, Low);

    public static readonly Texture Texture = new(Width, Height, Paint);

    static Raylib_cs.Color[] Paint()
    {
        var pixels = new Raylib_cs.Color[Width * Height];
        for (int i = 0; i < 4; i++)
        {
            var balls = Heap(i);
            Fill(i % 2 * Cell, i / 2 * Low, Cell, (x, y) => Cloud(balls, x * 2, 1 - y));
        }
        for (int i = 0; i < 2; i++)
        {
            int seed = i;
            Fill(i * Cell, 2 * Low, Cell, (x, y) => Veil(x * 2, 1 - y, seed));
        }
        Fill(0, 3 * Low, Low, (x, y) =>
        {
            float r = Vector2.Distance(new(x, y), new(0.5f)) * 2;
            return (1, MathF.Max(Smooth(0.34f, 0.32f, r), 0.55f * MathF.Pow(MathF.Max(0, 1 - r), 2.2f) + 0.22f * Smooth(0.5f, 0.48f, r)));
        });
        Fill(Low, 3 * Low, Low, (x, y) =>
        {
            Vector2 p = new Vector2(x - 0.5f, 0.5f - y) * 2;
            float r = p.Length(), spots = 0;
            foreach (var (sx, sy, sr) in new[]
            {
                (-0.16f, 0.1f, 0.12f), (0.12f, 0.2f, 0.07f), (0.16f, -0.1f, 0.14f), (-0.08f, -0.2f, 0.08f), (-0.29f, -0.08f, 0.05f),
            })
                spots = MathF.Max(spots, Smooth(sr, sr * 0.8f, Vector2.Distance(p, new(sx, sy))));
            return (1 - 0.4f * spots - 0.35f * Smooth(0.1f, 0.45f, p.X * 0.6f - p.Y * 0.5f),
                MathF.Max(Smooth(0.44f, 0.42f, r), 0.4f * MathF.Pow(MathF.Max(0, 1 - r), 1.8f)));
        });
        return pixels;

        // Paints one part. The function gets a place in it, x and y from 0 to 1, with y down.
        void Fill(int left, int top, int width, Func<float, float, (float Light, float Cover)> at) => Painting.Rows(Low, row =>
        {
            for (int column = 0; column < width; column++)
            {
                var (light, cover) = at((column + 0.5f) / width, (row + 0.5f) / Low);
                pixels[(top + row) * Width + left + column] = new Rgb(light, light, light).ToColor(cover);
            }
        });
    }

    // ---- clouds, 2 wide and 1 high ----

    const float Ground = 0.13f;                                      // the height at which they are widest

    readonly record struct Ball(Vector3 Centre, float Radius);

    /// <summary>A cloud is a heap of balls: large ones with smaller ones on their shoulders, and smaller ones again on these.</summary>
    static Ball[] Heap(int seed)
    {
        var balls = new List<Ball>();
        int count = 4 + seed % 2;
        float peak = 0.35f + 0.3f * Hash(seed, 50);                  // where along its width the cloud is highest
        for (int i = 0; i < count; i++)
        {
            float t = (i + 0.5f) / count, r = 0.13f + 0.17f * MathF.Exp(-MathF.Pow((t - peak) / 0.24f, 2)) * (0.85f + 0.3f * Hash(seed, i));
            Grow(new(0.4f + t * 1.2f, 0.12f + r * 0.75f, 0), r, 2, i);
        }
        // Moves and scales the cloud so that it fills its part of the texture.
        float left = balls.Min(b => b.Centre.X - b.Radius),
            right = balls.Max(b => b.Centre.X + b.Radius),
            top = balls.Max(b => b.Centre.Y + b.Radius),
            size = MathF.Min(1.92f / (right - left), 0.84f / (top - Ground));
        return [.. balls.Select(b => new Ball(
            new((b.Centre.X - (left + right) / 2) * size + 1, (b.Centre.Y - Ground) * size + Ground, b.Centre.Z * size),
            b.Radius * size))];

        void Grow(Vector3 centre, float radius, int times, int branch)
        {
            balls.Add(new(centre, radius));
            if (times == 0) return;
            for (int k = 0; k < 6; k++)
            {
                int h = branch * 7 + k + 1;
                float a = (0.02f + 0.96f * (k + 0.7f * Hash(seed * 31 + h, times)) / 6) * MathF.PI,
                    small = radius * (0.34f + 0.2f * Hash(seed * 17 + h, times + 5));
                Grow(centre + new Vector3(MathF.Cos(a), MathF.Sin(a) * 0.95f, -0.35f - 0.5f * Hash(h, seed)) * (radius * 0.82f), small, times - 1, h);
            }
        }
    }

    static readonly Vector3 Lamp = Vector3.Normalize(V(-0.5f, 0.85f, -0.45f));

    // This attribute has the methods compiled for full speed at once, as a player waits for the first sky. They are called for every pixel.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static (float Light, float Cover) Cloud(Ball[] balls, float x, float y)
    {
        float flat = y < Ground ? Ground - (Ground - y) * 2.6f : y;  // clouds are flat below
        var sum = Vector3.Zero;
        float weight = 0, cover = 0, front = 0;
        foreach (var ball in balls)
        {
            float dx = x - ball.Centre.X, dy = flat - ball.Centre.Y, left = ball.Radius * ball.Radius - dx * dx - dy * dy;
            if (left < 0) continue;
            float depth = MathF.Sqrt(left), near = depth - ball.Centre.Z, w = MathF.Exp(26 * near);
            sum += new Vector3(dx, dy, -depth) / ball.Radius * w;
            weight += w;
            front = MathF.Max(front, near);
            cover = MathF.Max(cover, Smooth(0, 0.012f, ball.Radius - MathF.Sqrt(dx * dx + dy * dy)));
        }
        if (weight == 0) return (1, 0);
        float d = Vector3.Dot(Vector3.Normalize(sum / weight), Lamp), high = Smooth(0.08f, 0.55f, y);
        return (Math.Clamp(0.62f * Smooth(-0.35f, 0.75f, d) + 0.5f * high - 0.02f, 0, 1), cover);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static (float Light, float Cover) Veil(float x, float y, int seed)
    {
        float bend = 0.16f * MathF.Sin(x * 1.7f + seed * 2), v = y + bend - 0.08f * x;
        float streaks = 0.6f * Noise(x * 2.2f + 40 * seed, v * 17) + 0.4f * Noise(x * 5.5f, v * 34 + 9 * seed);
        float edge = Smooth(0, 0.5f, x) * Smooth(2, 1.4f, x) * Smooth(0.08f, 0.4f, y) * Smooth(0.92f, 0.6f, y);
        return (1, 0.75f * Smooth(0.42f, 0.95f, streaks) * edge);
    }
}
