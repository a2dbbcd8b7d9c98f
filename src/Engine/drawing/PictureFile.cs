using System.Buffers.Binary;
using System.IO.Compression;

namespace Brinecast.Engine;

/// <summary>
/// Looks at a picture before it is decoded, as it may come from a stranger: a small file can claim to be huge, unpack to gigabytes or keep
/// the decoder busy for hours. All that the decoder could understand in another way than this class does is refused.
/// </summary>
static class PictureFile
{
    const int MostScans = 64;                                        // parts of a JPEG, each of which goes over all pixels

    static readonly byte[] PngStart = [0x89, .. "PNG\r\n\u001a\n"u8, 0, 0, 0, 13, .. "IHDR"u8];

    /// <summary>".png" or ".jpg"; null for what should not be decoded.</summary>
    public static string? KindOf(byte[] file, int longestSide) => IsPng(file, longestSide) ? ".png" : IsJpeg(file, longestSide) ? ".jpg" : null;

    static bool IsFit(uint width, uint height, int longestSide) => width > 0 && width <= longestSide && height > 0 && height <= longestSide;

    static bool IsPng(ReadOnlySpan<byte> file, int longestSide)
    {
        if (file.Length < 33 || !file.StartsWith(PngStart)) return false;
        var (width, height) = (BinaryPrimitives.ReadUInt32BigEndian(file[16..]), BinaryPrimitives.ReadUInt32BigEndian(file[20..]));
        if (!IsFit(width, height, longestSide)) return false;
        using var packed = new MemoryStream();
        var rest = file[8..];
        while (true)
        {
            if (rest.Length < 12) return false;
            uint length = BinaryPrimitives.ReadUInt32BigEndian(rest);
            if (length > rest.Length - 12) return false;
            var kind = rest[4..8];
            if (kind.SequenceEqual("IEND"u8)) break;
            if (kind.SequenceEqual("CgBI"u8)) return false;          // a variant of PNG that is packed in another way
            if (kind.SequenceEqual("IDAT"u8)) packed.Write(rest.Slice(8, (int)length));
            rest = rest[((int)length + 12)..];
        }
        packed.Position = 0;
        return Unpacks(packed, (width + 1L) * (height + 2) * 8);     // the most that any kind of PNG has
    }

    static bool Unpacks(Stream packed, long most)
    {
        using var pixels = new ZLibStream(packed, CompressionMode.Decompress);
        byte[] part = new byte[1 << 16];
        try
        {
            for (int read; (read = pixels.Read(part)) > 0;)
                if ((most -= read) < 0) return false;
            return true;
        }
        catch (Exception e) when (e is InvalidDataException or IOException) { return false; }
    }

    static bool IsJpeg(ReadOnlySpan<byte> file, int longestSide)
    {
        if (!file.StartsWith((ReadOnlySpan<byte>)[0xff, 0xd8]) || file.Count((ReadOnlySpan<byte>)[0xff, 0xda]) > MostScans) return false;
        // Goes from segment to segment until one tells the picture's size.
        for (int at = 2; at + 9 < file.Length && file[at] == 0xff;)
        {
            if (file[at + 1] is >= 0xc0 and <= 0xcf and not (0xc4 or 0xc8 or 0xcc))
                return IsFit(
                    BinaryPrimitives.ReadUInt16BigEndian(file[(at + 7)..]),
                    BinaryPrimitives.ReadUInt16BigEndian(file[(at + 5)..]),
                    longestSide);
            at += file[at + 1] == 0xff ? 1 : 2 + BinaryPrimitives.ReadUInt16BigEndian(file[(at + 2)..]);  // 0xff may stand there as a filler
        }
        return false;
    }
}
