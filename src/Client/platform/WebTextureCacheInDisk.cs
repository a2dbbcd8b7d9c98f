using System.Security.Cryptography;
using System.Text;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Pictures from the net. Each is fetched once and from then on read from the disk. When there are too many, all of them are deleted.
/// </summary>
public static class WebTextureCacheInDisk
{
    const int Most = 200;

    static string Folder => Profile.Current.PathOf("WebCache");

    /// <summary>
    /// Null when the picture can't be fetched or read. Its file is named by a digest of the address, which itself might not be a valid file name.
    /// </summary>
    public static async Task<Pixels?> GetTexture(string? address, int longestSide = Pixels.LongestSide, int mostBytes = Web.LargestFile)
    {
        if (string.IsNullOrEmpty(address)) return null;
        string file = Path.Combine(Folder, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(address))));
        if (Read(file, longestSide) is { } kept) return kept;
        if (await Web.Download(address, mostBytes) is not { } bytes || Pixels.Decode(bytes, longestSide) is not { } picture) return null;
        Keep(file, bytes);
        return picture;
    }

    // Writes a picture to the disk. If that fails, it is just fetched again the next time.
    static void Keep(string file, byte[] bytes)
    {
        try
        {
            if (Directory.Exists(Folder) && Directory.GetFiles(Folder).Length >= Most) Forget();
            SafeFile.Write(file, bytes);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { GameLog.Warning($"{file} can't be kept: {e.Message}"); }
    }

    /// <summary>Deletes all pictures. That also belongs to the deletion of an account, as the player's own picture may be one of them.</summary>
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
