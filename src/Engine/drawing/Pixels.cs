using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>A small picture with premultiplied alpha, which scales and blends without dark fringes. Four bytes a pixel: red, green, blue, alpha.</summary>
public sealed class Pixels(int width, int height)
{
    public readonly int Width = width, Height = height;
    public readonly byte[] Data = new byte[width * height * 4];

    /// <summary>Lays a colour over what is there.</summary>
    public void Over(int x, int y, Color c, float alpha)
    {
        alpha = Math.Clamp(alpha, 0, 1) * c.A / 255f;
        int i = (y * Width + x) * 4;
        Data[i] = (byte)(c.R * alpha + Data[i] * (1 - alpha) + 0.5f);
        Data[i + 1] = (byte)(c.G * alpha + Data[i + 1] * (1 - alpha) + 0.5f);
        Data[i + 2] = (byte)(c.B * alpha + Data[i + 2] * (1 - alpha) + 0.5f);
        Data[i + 3] = (byte)(255 * alpha + Data[i + 3] * (1 - alpha) + 0.5f);
    }
}
