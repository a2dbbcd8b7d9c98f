using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// A picture. Each pixel has four bytes: red, green, blue and alpha. The colours are multiplied with alpha, so that the picture scales
/// and blends without dark fringes.
/// </summary>
public sealed class Pixels(int width, int height)
{
    /// <summary>The longest side of a picture that is read from a file, in pixels, unless the caller sets another limit.</summary>
    public const int LongestSide = 4096;

    public readonly int Width = width, Height = height;
    public readonly byte[] Data = new byte[width * height * 4];

    /// <summary>Tells the graphics library of pixels that lie in memory, without copying them.</summary>
    internal static unsafe Image ImageAt(void* data, int width, int height) =>
        new() { Data = data, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };

    /// <summary>Lays a colour over the pixel.</summary>
    public void Over(int x, int y, Color c, float alpha)
    {
        alpha = Math.Clamp(alpha, 0, 1) * c.A / 255f;
        int i = (y * Width + x) * 4;
        Data[i] = (byte)(c.R * alpha + Data[i] * (1 - alpha) + 0.5f);
        Data[i + 1] = (byte)(c.G * alpha + Data[i + 1] * (1 - alpha) + 0.5f);
        Data[i + 2] = (byte)(c.B * alpha + Data[i + 2] * (1 - alpha) + 0.5f);
        Data[i + 3] = (byte)(255 * alpha + Data[i + 3] * (1 - alpha) + 0.5f);
    }

    /// <summary>Reads a PNG or JPEG file; null when it isn't one, is damaged or has a longer side.</summary>
    public static unsafe Pixels? Decode(byte[] file, int longestSide = LongestSide)
    {
        if (PictureFile.KindOf(file, longestSide) is not { } kind) return null;
        var image = Raylib.LoadImageFromMemory(kind, file);
        if (image.Data == null) return null;
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        Raylib.ImageAlphaPremultiply(ref image);
        var pixels = new Pixels(image.Width, image.Height);
        new ReadOnlySpan<byte>(image.Data, pixels.Data.Length).CopyTo(pixels.Data);
        Raylib.UnloadImage(image);
        return pixels;
    }

    /// <summary>The picture as large as it fits into a square. What it leaves free there is transparent.</summary>
    public unsafe Pixels Fit(int side)
    {
        float scale = (float)side / Math.Max(Width, Height);
        int width = Math.Max(1, (int)(Width * scale)), height = Math.Max(1, (int)(Height * scale));
        var square = new Pixels(side, side);
        fixed (byte* data = Plain())
        {
            var image = Raylib.ImageCopy(ImageAt(data, Width, Height));
            Raylib.ImageResize(ref image, width, height);
            Raylib.ImageAlphaPremultiply(ref image);
            var scaled = new ReadOnlySpan<byte>(image.Data, width * height * 4);
            for (int y = 0; y < height; y++)
                scaled.Slice(y * width * 4, width * 4).CopyTo(square.Data.AsSpan(((y + (side - height) / 2) * side + (side - width) / 2) * 4));
            Raylib.UnloadImage(image);
        }
        return square;
    }

    /// <summary>The pixels with colours that aren't multiplied with alpha, as the graphics library scales and saves them.</summary>
    byte[] Plain()
    {
        byte[] plain = new byte[Data.Length];
        for (int i = 0; i < plain.Length; i += 4)
        {
            int alpha = plain[i + 3] = Data[i + 3];
            for (int c = i; c < i + 3 && alpha > 0; c++) plain[c] = (byte)Math.Min(255, (Data[c] * 255 + alpha / 2) / alpha);
        }
        return plain;
    }

    /// <summary>The picture as a PNG file.</summary>
    public unsafe byte[] Encode()
    {
        int length = 0;
        fixed (byte* data = Plain(), kind = ".png\0"u8)
        {
            var image = ImageAt(data, Width, Height);
            byte* file = Raylib.ExportImageToMemory(image, (sbyte*)kind, &length);
            if (file == null) throw new InvalidOperationException("The picture could not be encoded");
            try { return new ReadOnlySpan<byte>(file, length).ToArray(); }
            finally { Raylib.MemFree(file); }
        }
    }

    /// <summary>Saves the picture as PNG or JPEG, depending on the file's name.</summary>
    public unsafe void Save(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        if (Path.GetExtension(path).Equals(".png", StringComparison.OrdinalIgnoreCase))
        {
            File.WriteAllBytes(path, Encode());                      // on Windows the library finds no path with letters of another language
            return;
        }
        fixed (byte* data = Data)
            if (!Raylib.ExportImage(ImageAt(data, Width, Height), path)) throw new IOException($"The picture could not be saved as {path}");
    }
}
