using System.Numerics;
using System.Runtime.CompilerServices;

namespace Brinecast.Art;

/// <summary>Sums that models, pictures and motions need again and again.</summary>
static class Maths
{
    /// <summary>One degree in radians.</summary>
    public const float Degree = MathF.PI / 180;

    /// <summary>A short name for a vector, as models are full of them.</summary>
    public static Vector3 V(float x, float y, float z = 0) => new(x, y, z);

    /// <summary>A path round a circle that stands upright. With a `depth` it lies flat, and reaches so far to the front and back.</summary>
    public static Vector3[] Circle(float x, float y, float z, float radius, int steps = 28, float depth = 0) =>
        Arc(x, y, z, radius, 0, 360, steps, depth);

    /// <summary>
    /// A path along a part of such a circle. The angles are in degrees, from the right over the top, or towards higher z if the circle lies flat.
    /// </summary>
    public static Vector3[] Arc(float x, float y, float z, float radius, float from, float to, int steps = 14, float depth = 0) =>
        [.. Enumerable.Range(0, steps + 1).Select(i => (from + (to - from) * i / steps) * Degree)
            .Select(a => V(x + radius * MathF.Cos(a), y + (depth == 0 ? radius * MathF.Sin(a) : 0), z + depth * MathF.Sin(a)))];

    /// <summary>A path that reaches `half` to each side of x, and hangs down in its middle.</summary>
    public static Vector3[] Smile(float x, float y, float z, float half, float deep) =>
        [.. Enumerable.Range(-4, 9).Select(i => i / 4f).Select(t => V(x + half * t, y - deep * (1 - t * t), z))];

    /// <summary>Climbs gently from 0, where x is `from` or less, to 1, where it is `to` or more. `from` may also be the larger one.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static float Smooth(float from, float to, float x)
    {
        x = Math.Clamp((x - from) / (to - from), 0, 1);
        return x * x * (3 - 2 * x);
    }

    /// <summary>A smooth curve through all the values, which lie evenly between t = 0 and t = 1.</summary>
    public static float Curve(ReadOnlySpan<float> values, float t)
    {
        t = Math.Clamp(t, 0, 1) * (values.Length - 1);
        int i = Math.Min((int)t, values.Length - 2);
        t -= i;
        float a = values[Math.Max(i - 1, 0)], b = values[i], c = values[i + 1], d = values[Math.Min(i + 2, values.Length - 1)];
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }

    /// <summary>A number from 0 to 1 that looks random, but is always the same for the same x and y, on every computer.</summary>
    public static float Hash(int x, int y = 0)
    {
        uint h = (uint)x * 0x9E3779B1 ^ (uint)y * 0x85EBCA77;
        h = (h ^ h >> 15) * 0x2C1B3C6D;
        h = (h ^ h >> 12) * 0x297A2D39;
        return (h ^ h >> 15) / 4294967296f;
    }

    /// <summary>Clouds of soft spots: a value from 0 to 1, which changes smoothly over a distance of 1.</summary>
    public static float Noise(float x, float y)
    {
        int i = (int)MathF.Floor(x), j = (int)MathF.Floor(y);
        float a = Smooth(0, 1, x - i), b = Smooth(0, 1, y - j);
        return (Hash(i, j) * (1 - a) + Hash(i + 1, j) * a) * (1 - b) + (Hash(i, j + 1) * (1 - a) + Hash(i + 1, j + 1) * a) * b;
    }
}
