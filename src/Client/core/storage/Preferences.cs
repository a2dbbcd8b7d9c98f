using System.Text;

namespace Brinecast.Client;

// Short texts by name, each in a file of its own: so a write costs little and can only lose itself.
public static class Preferences
{
    static string Folder => Profile.Current.PathOf("settings");
    static string FileOf(string name) => Path.Combine(Folder, Uri.EscapeDataString(name) + ".txt");

    public static string? Get(string name) => FileOf(name) is var file && File.Exists(file) ? File.ReadAllText(file) : null;
    public static void Set(string name, string text) => SafeFile.Write(FileOf(name), Encoding.UTF8.GetBytes(text));
    public static void Delete(string name)
    {
        if (File.Exists(FileOf(name))) File.Delete(FileOf(name));
    }
}
