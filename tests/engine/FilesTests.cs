using System.Text;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class FilesTests : GameTest
{
    const string Dot = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==";

    [Fact]
    public void Only_listed_content_can_be_read()
    {
        var root = Directory.CreateTempSubdirectory();
        try
        {
            Directory.CreateDirectory(Path.Combine(root.FullName, "content/texts"));
            File.WriteAllText(Path.Combine(root.FullName, "content/texts/Title.txt"), "\uFEFFBrinecast");
            File.WriteAllText(Path.Combine(root.FullName, "secret.txt"), "key");
            var files = new ContentFiles(Path.Combine(root.FullName, "content"));
            Assert.Equal("Brinecast", files.ReadText(@"texts\Title"));
            Assert.Equal("Brinecast", files.ReadText("texts/Title.txt"));
            foreach (string path in new[] { "../secret", "texts/../../secret.txt", Path.Combine(root.FullName, "secret.txt"), "", "texts" }) Assert.Null(files.ReadBytes(path));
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

    [Theory, InlineData("file:///etc/passwd"), InlineData("calc.exe"), InlineData("javascript:alert(1)"), InlineData("--help"), InlineData(null)]
    public void Only_web_pages_are_opened(string? address) => Assert.False(Web.OpenUrl(address));

    [Fact]
    public void A_picture_is_loaded_or_there_is_none()
    {
        using var site = new Site(http =>
        {
            (http.Response.StatusCode, byte[] body) = http.Request.Path.Value switch
            {
                "/dot" => (200, Convert.FromBase64String(Dot)),
                "/text" => (200, Encoding.UTF8.GetBytes("no picture at all")),
                "/large" => (200, new byte[5 << 20]),
                _ => (404, Convert.FromBase64String(Dot))
            };
            return Site.Send(http, body);
        });
        string address = site.Address;

        Assert.Equal((1, 1), Load(address + "dot") is { } dot ? (dot.Width, dot.Height) : default);
        foreach (string bad in new[] { address + "text", address + "large", address + "gone", "http://127.0.0.1:1/", "file:///etc/passwd", "" })
            Assert.Null(Load(bad));

        Pixels? Load(string address)
        {
            var loading = Web.Download(address);
            Assert.True(Host.RunUntil(() => loading.IsCompleted, 1));
            return loading.Result is { } bytes ? Pixels.Decode(bytes) : null;
        }
    }

    [Fact]
    public void A_file_that_claims_to_be_a_huge_picture_is_refused()
    {
        byte[] file = Convert.FromBase64String(Dot);
        (file[16], file[20]) = (0x7f, 0x7f);
        Assert.Null(Pixels.Decode(file));
    }
}
