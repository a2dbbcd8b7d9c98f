using System.Text;

namespace Brinecast.Client;

/// <summary>Short texts by name, each in a file of its own: so a write is quick, and a failed one can't damage other texts.</summary>
public static class Preferences
{
    static string Folder => Profile.Current.PathOf("settings");
    static string FileOf(string name) => Path.Combine(Folder, Uri.EscapeDataString(name) + ".txt");

    public static string? Get(string name) => SafeFile.TryRead(FileOf(name));
    public static void Set(string name, string text) => SafeFile.TryWrite(FileOf(name), Encoding.UTF8.GetBytes(text));

    public static void Delete(string name)
    {
        if (File.Exists(FileOf(name))) File.Delete(FileOf(name));
    }

    public static void DeleteAll()
    {
        if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
    }
}
