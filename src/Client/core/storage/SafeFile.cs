namespace Brinecast.Client;

/// <summary>Writes files so that a crash in the middle leaves the old one whole.</summary>
public static class SafeFile
{
    /// <summary>Writes a file that the player can do without: a failure is only logged, and returns false.</summary>
    public static bool TryWrite(string path, byte[] content, bool isPrivate = false)
    {
        try { Write(path, content, isPrivate); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warning($"{path} can't be written: {e.Message}");
            return false;
        }
        return true;
    }

    /// <summary>The text, or null when there is no such file or it can't be read.</summary>
    public static string? TryRead(string path)
    {
        try { return File.Exists(path) ? File.ReadAllText(path) : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warning($"{path} can't be read: {e.Message}");
            return null;
        }
    }

    public static void Write(string path, byte[] content, bool isPrivate = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string half = path + ".new";
        File.Delete(half);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (isPrivate && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(half, options))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        File.Move(half, path, overwrite: true);
    }
}
