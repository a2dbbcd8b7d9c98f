using System.Diagnostics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>Opens addresses that come from tables and servers. Only http and https are allowed, whatever else an address may name.</summary>
public static class Web
{
    /// <summary>The most bytes that are loaded, unless the caller sets another limit.</summary>
    public const int LargestFile = 4 << 20;

    static readonly HttpClient Client = new(new SocketsHttpHandler { Proxy = new ProxyForOthers() }) { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>Shows a web page in the player's browser. False for any other address, without a window, or when there is no browser.</summary>
    public static bool OpenUrl(string? address)
    {
        if (!IsWeb(address, out var uri) || !Raylib.IsWindowReady()) return false;
        try
        {
            // Despite the option's name no command line is run: the desktop's own program for opening things gets the address.
            using var opener = Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception e)
        {
            Log.Warning($"{uri} can't be opened: {e.Message}");
            return false;
        }
    }

    /// <summary>The file at a web address; null when it can't be had or is too large.</summary>
    public static async Task<byte[]?> Download(string? address, int mostBytes = LargestFile)
    {
        if (!IsWeb(address, out _)) return null;
        try { return await Fetch(address, mostBytes); }
        catch (IOException e)
        {
            Log.Warning($"{address} can't be loaded: {e.Message}");
            return null;
        }
    }

    /// <summary>The file at a web address, or an <see cref="IOException"/> that tells why not.</summary>
    public static async Task<byte[]> Fetch(string? address, int mostBytes)
    {
        const string TooLarge = "The file is too large.";
        if (!IsWeb(address, out var uri)) throw new IOException("That is no web address.");
        using var hold = World.Current.HoldTime();
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(20));
        try
        {
            using var reply = await Client.GetAsync(uri, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            if (!reply.IsSuccessStatusCode) throw new IOException($"{(int)reply.StatusCode} {reply.ReasonPhrase}");
            if (reply.Content.Headers.ContentLength > mostBytes) throw new IOException(TooLarge);
            await using var body = await reply.Content.ReadAsStreamAsync(limit.Token);
            var bytes = new MemoryStream();
            byte[] part = new byte[16384];
            for (int read; (read = await body.ReadAsync(part, limit.Token)) > 0;)
            {
                if (bytes.Length + read > mostBytes) throw new IOException(TooLarge);
                bytes.Write(part, 0, read);
            }
            return bytes.ToArray();
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException) { throw new IOException(e.Message, e); }
    }

    static bool IsWeb(string? address, out Uri uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri!) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);
}
