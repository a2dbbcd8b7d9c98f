/*
 * Checks what the engine takes from disk and web: content paths, saved and scaled pictures,
 * addresses, downloads and picture data. Disk tests work in a temporary folder that they delete
 * even on failure, and downloads are answered by a local Site. For the decoder, Png joins chunks
 * into a file from the header data of Head and the compressed rows of Packed, with Number writing
 * the big-endian values.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class FilesTests : GameTest
{
    const string Dot = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==";

    /// <summary>
    /// The places below count bytes of the decoded data, so they must change together with this
    /// text.
    /// </summary>
    const string Jpeg = "/9j/2wBDAAEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQH/xAAUAAEAAAAAAAAAAAAAAAAAAAAA/8QAFBABAAAAAAAAAAAAAAAAAAAAAP/AABEIAEAAQAMBEQACEQADEQD/2gAMAwEAAgADAAA/AAAA/9k=";
    const int JpegFrame = 115, JpegWidth = 122, JpegScan = 134;      // the places of these parts in the file

    [Fact]
    public void Only_listed_content_can_be_read()
    {
        var root = Directory.CreateTempSubdirectory();
        try
        {
            Directory.CreateDirectory(Path.Combine(root.FullName, "content/texts"));
            // The byte order mark at the start must not come back in the text that is read.
            File.WriteAllText(Path.Combine(root.FullName, "content/texts/Title.txt"), "\uFEFFBrinecast");
            File.WriteAllText(Path.Combine(root.FullName, "secret.txt"), "key");
            var files = new ContentFiles(Path.Combine(root.FullName, "content"));
            Assert.Equal("Brinecast", files.ReadText(@"texts\Title"));
            Assert.Equal("Brinecast", files.ReadText("texts/Title.txt"));
            // Climbing out, an absolute path, an empty one and a folder all give null rather than
            // an exception.
            foreach (string path in new[] { "../secret", "texts/../../secret.txt", Path.Combine(root.FullName, "secret.txt"), "", "texts" })
                Assert.Null(files.ReadBytes(path));
        }
        finally { root.Delete(recursive: true); }
    }

    [Fact]
    public void A_picture_is_saved_as_its_name_says_or_it_is_told()
    {
        var root = Directory.CreateTempSubdirectory();
        try
        {
            var picture = new Pixels(8, 4);
            Array.Fill(picture.Data, (byte)255);
            // The ending picks the format whatever its case: a PNG starts with 0x89, a JPEG with
            // 0xff. The folder in the first name doesn't exist yet, so saving has to make it.
            foreach (var (name, start) in new[] { ("새 폴더/낚시.png", 0x89), ("b.JPG", 0xff) })
            {
                picture.Save(Path.Combine(root.FullName, name));
                byte[] file = File.ReadAllBytes(Path.Combine(root.FullName, name));
                Assert.Equal((start, 8), (file[0], Pixels.Decode(file)!.Width));
            }
            Assert.Throws<IOException>(() => picture.Save(Path.Combine(root.FullName, "picture")));
        }
        finally { root.Delete(recursive: true); }
    }

    [Fact]
    public void A_scaled_picture_has_no_bright_fringe()
    {
        var picture = new Pixels(64, 64);
        // The left 31 columns are opaque white, the rest is clear. At a quarter of the size the
        // edge falls inside a pixel, as 31 is no multiple of 4, and so gives the partial values
        // looked for below.
        for (int y = 0; y < 64; y++) picture.Data.AsSpan(y * 64 * 4, 31 * 4).Fill(255);
        byte[] small = picture.Fit(16).Data;
        Assert.Contains(small, static part => part is > 0 and < 255);
        // Alpha is the last of a pixel's four bytes, so i | 3 finds it: bytes 4 to 7 all lead to
        // 7.
        for (int i = 0; i < small.Length; i++) Assert.True(small[i] <= small[i | 3]);          // no colour is brighter than its alpha
    }

    [Theory, InlineData("file:///etc/passwd"), InlineData("calc.exe"), InlineData("javascript:alert(1)"), InlineData("--help"), InlineData(null)]
    public void Only_web_pages_are_opened(string? address) => Assert.False(Web.OpenUrl(address));

    [Fact]
    public void A_picture_is_loaded_or_there_is_none()
    {
        using var site = new Site(http =>
        {
            // Unknown paths answer 404 with a valid picture, so the status alone must make the
            // download fail.
            var (status, body) = http.Request.Path.Value switch
            {
                "/dot" => (200, Convert.FromBase64String(Dot)),
                "/text" => (200, Encoding.UTF8.GetBytes("no picture at all")),
                "/large" => (200, new byte[5 << 20]),
                _ => (404, Convert.FromBase64String(Dot))
            };
            http.Response.StatusCode = status;
            return Site.Send(http, body);
        });
        string address = site.Address;

        Assert.Equal((1, 1), Load(address + "dot") is { } dot ? (dot.Width, dot.Height) : default);
        foreach (string bad in new[] { address + "text", address + "large", address + "gone", "http://127.0.0.1:1/", "file:///etc/passwd", "" })
            Assert.Null(Load(bad));

        // The host has to keep running while the download is under way, and it must end within the
        // time given here, also when it fails.
        Pixels? Load(string address)
        {
            var loading = Web.Download(address);
            Assert.True(Host.RunUntil(() => loading.IsCompleted, 1));
            return loading.Result is { } bytes ? Pixels.Decode(bytes) : null;
        }
    }

    // Small files that would fill the memory, or keep the decoder busy for hours.
    [Fact]
    public void A_bomb_is_no_picture()
    {
        // The filler's segment states a length of 0xff00, which counts its own two bytes, so
        // 0xfefe bytes follow.
        byte[] jpeg = Convert.FromBase64String(Jpeg), broad = [.. jpeg], filler = new byte[0xfefe];
        Assert.Equal(64, Pixels.Decode(jpeg)!.Width);
        // This is the high byte of the width, so 64 becomes 0x1040, which is 4160.
        broad[JpegWidth] = 0x10;
        // Such a decoder takes the second 0xff for the kind and 0xe0ff for the length. Counted
        // from the 0xe0, that segment ends 0xe0ff - 3 = 0xe0fc bytes into the filler, just where
        // the small frame lies.
        jpeg[JpegFrame..].CopyTo(filler, 0xe0fc);                    // a decoder that doesn't skip filling bytes goes on reading here
        // Each key completes the message below. Cutting two bytes off Packed removes the zlib
        // head, as goes with a CgBI chunk; 0x20 in the hand-written data is the zlib flag for a
        // preset dictionary; and the last picture repeats its scan 99 times before the end mark.
        var bombs = new Dictionary<string, byte[]>
        {
            ["is huge"] = Png(("IHDR", Head(0x7f000001)), ("IDAT", Packed(5))),
            ["names another size first"] = Png(("CgBI", Head(1)), ("IHDR", Head(4097)), ("IDAT", Packed(4097 * 4 + 1)[2..])),
            ["unpacks to more than its pixels"] = Png(("IHDR", Head(1)), ("IDAT", Packed(1 << 20))),
            ["wants a dictionary"] = Png(("IHDR", Head(1)), ("IDAT", [0x78, 0x20, 0, 0, 0, 1, 0, 0])),
            ["does so without the usual head"] = Png(("IHDR", Head(1)), ("CgBI", []), ("IDAT", Packed(1 << 20)[2..])),
            ["hides its size behind a filler"] = [.. jpeg[..2], 0xff, 0xff, 0xe0, 0xff, 0, .. filler, .. broad[2..]],
            ["goes over its pixels again and again"] =
            [
                .. jpeg[..^2],
                .. Enumerable.Repeat(jpeg[JpegScan..^2], 99).SelectMany(scan => scan),
                .. jpeg[^2..],
            ],
        };
        Faults.None(bombs.Where(bomb => Pixels.Decode(bomb.Value) != null).Select(bomb => $"A picture that {bomb.Key} was decoded."));
    }

    /// <summary>
    /// Adds the closing IEND itself and leaves the checksum of each chunk at zero.
    /// </summary>
    static byte[] Png(params (string Kind, byte[] Data)[] chunks) =>
        [
            0x89,
            .. "PNG\r\n\u001a\n"u8,
            .. chunks.Append(("IEND", [])).SelectMany(chunk =>
                (byte[])[.. Number(chunk.Item2.Length), .. Encoding.ASCII.GetBytes(chunk.Item1), .. chunk.Item2, 0, 0, 0, 0]),
        ];

    /// <summary>
    /// One row with 8 bits for each of red, green, blue and alpha, so its unpacked data is 4 *
    /// width + 1 bytes, the one being the row's filter.
    /// </summary>
    static byte[] Head(int width) => [.. Number(width), .. Number(1), 8, 6, 0, 0, 0];

    static byte[] Number(int value)
    {
        byte[] bytes = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, value);
        return bytes;
    }

    static byte[] Packed(int zeros)
    {
        var packed = new MemoryStream();
        // The stream must be closed before the bytes are taken, or the end of the packed data
        // would be missing.
        using (var zip = new ZLibStream(packed, CompressionLevel.Optimal)) zip.Write(new byte[zeros]);
        return packed.ToArray();
    }
}
