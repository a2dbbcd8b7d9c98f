using Brinecast.Engine;

namespace Brinecast.Client;

// The folder in which this machine keeps one player's settings and files. The program names it when it starts.
public sealed class Profile(string folder)
{
    public static Profile Current => World.Current.Find<Profile>() ?? throw new InvalidOperationException("No profile was chosen");

    public static string DefaultFolder => Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "brinecast");

    public string Folder { get; } = System.IO.Path.GetFullPath(folder);

    public string PathOf(string name) => Path.Combine(Folder, name);
}
