using System.Security.Cryptography;
using System.Text;
using Brinecast.Engine;

namespace Brinecast.Client;

// Pictures from the net. Each is fetched once and from then on read from the disk, until there are so many that all are forgotten.
public static class WebTextureCacheInDisk
{
    const int Most = 200;

    static string Folder => Profile.Current.PathOf("WebCache");

    // Null when it can't be had. Whatever the address is, it makes a plain file name, and another one for each address.
    public static async Task<Pixels?> GetTexture(string? address, int longestSide = Pixels.LongestSide, int mostBytes = Web.LargestFile)
    {
        if (string.IsNullOrEmpty(address)) return null;
        string file = Path.Combine(Folder, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(address))));
        if (Read(file, longestSide) is { } kept) return kept;
        if (await Web.Download(address, mostBytes) is not { } bytes || Pixels.Decode(bytes, longestSide) is not { } picture) return null;
        Keep(file, bytes);
        return picture;
    }

    // What can't be kept is fetched again.
    static void Keep(string file, byte[] bytes)
    {
        try
        {
            if (Directory.Exists(Folder) && Directory.GetFiles(Folder).Length >= Most) Forget();
            SafeFile.Write(file, bytes);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { GameLog.Warning($"{file} can't be kept: {e.Message}"); }
    }

    // One of them may be the player's own.
    public static void Forget()
    {
        if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
    }

    static Pixels? Read(string file, int longestSide)
    {
        try { return File.Exists(file) ? Pixels.Decode(File.ReadAllBytes(file), longestSide) : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }
}
