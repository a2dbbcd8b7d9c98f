using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>A letter's picture, null for blanks, and where its upper left corner lies, counted from the pen on the baseline.</summary>
readonly record struct Letter(Stored? Picture, Vector2 Offset);

/// <summary>Makes the pictures of letters in the atlas when they are first used, plain or grown for outlines.</summary>
sealed unsafe class Letters(Atlas atlas)
{
    readonly Dictionary<(FontFace Face, int Code, int Size, int Grow), Letter> _letters = [];

    /// <summary>Size and grow are in pixels. A character that no font has becomes a question mark.</summary>
    public Letter Get(FontFace face, int code, int size, float grow)
    {
        var key = (face, code, size, (int)MathF.Round(grow * 4));
        if (_letters.TryGetValue(key, out var letter) && (letter.Picture == null || atlas.Has(letter.Picture))) return letter;
        if (face.For(code) is not { } owner) return _letters[key] = code == '?' ? default : Get(face, '?', size, grow);
        var info = owner.Load(code, size);
        grow += owner.Thinness * size;
        int edge = (int)MathF.Ceiling(grow);
        letter = default;
        if (info->Image.Width > 0 && info->Image.Data != null)
            letter = new Letter(
                atlas.Add(Grown((byte*)info->Image.Data, info->Image.Width, info->Image.Height, grow)),
                new Vector2(info->OffsetX - edge, info->OffsetY - edge));
        Raylib.UnloadFontData(info, 1);
        return _letters[key] = letter;
    }

    /// <summary>Makes the strokes of a letter thicker by so many pixels on all sides.</summary>
    static Pixels Grown(byte* source, int width, int height, float grow)
    {
        int edge = (int)MathF.Ceiling(grow);
        var pixels = new Pixels(width + 2 * edge, height + 2 * edge);
        for (int ky = -edge; ky <= edge; ky++)
            for (int kx = -edge; kx <= edge; kx++)
            {
                int weight = (int)(256 * Math.Clamp(grow + 1 - MathF.Sqrt(kx * kx + ky * ky), 0, 1));
                if (weight == 0) continue;
                for (int y = 0; y < height; y++)
                {
                    int to = ((y + edge + ky) * pixels.Width + edge + kx) * 4;
                    for (int x = 0; x < width; x++, to += 4)
                    {
                        byte v = (byte)Math.Min(255, source[y * width + x] * weight >> 8);
                        if (v > pixels.Data[to]) pixels.Data.AsSpan(to, 4).Fill(v);
                    }
                }
            }
        return pixels;
    }
}
