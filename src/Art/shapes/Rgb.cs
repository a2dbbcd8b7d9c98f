using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Brinecast.Art;

/// <summary>A colour, with red, green and blue from 0 to 1. A number such as 0xffd440 can be written in its place.</summary>
public readonly record struct Rgb(float R, float G, float B)
{
    public static readonly Rgb White = new(1, 1, 1);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static implicit operator Rgb(int rgb) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);

    /// <summary>Goes from colour a at t = 0 to colour b at t = 1.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Rgb Mix(Rgb a, Rgb b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t);
    }

    /// <summary>A colour of the rainbow: `hue` goes from red at 0 over green and blue back to red at 1. With `strength` 0 it is grey.</summary>
    public static Rgb Hue(float hue, float strength, float bright)
    {
        float Part(float shift) => bright * (1 - strength * (1 - Math.Clamp(MathF.Abs((hue + shift - MathF.Floor(hue + shift)) * 6 - 3) - 1, 0, 1)));
        return new(Part(0), Part(-1 / 3f), Part(1 / 3f));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Rgb operator *(Rgb c, float by) => new(c.R * by, c.G * by, c.B * by);

    public Color ToColor(float alpha = 1) => new(Byte(R), Byte(G), Byte(B), Byte(alpha));
    static byte Byte(float v) => (byte)(255 * Math.Clamp(v, 0, 1) + 0.5f);
}
