using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The folder with one player's settings and files. The program chooses it when it starts.</summary>
public sealed class Profile(string folder, string? accountFolder = null)
{
    public static Profile Current => World.Current.Find<Profile>() ?? throw new InvalidOperationException("No profile was chosen");

    public static string DefaultFolder => InData("brinecast");

    static string InData(string name) => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), name);

    public string Folder { get; } = Path.GetFullPath(folder);

    /// <summary>
    /// The folder with the player's GameAccount. For the default profile it is a folder beside the profile. Any other profile has an account of its
    /// own within, so that trying things there never touches the player's.
    /// </summary>
    public string AccountFolder { get; } =
        Path.GetFullPath(accountFolder ?? (Path.GetFullPath(folder) == DefaultFolder ? InData("brinecast-account") : folder));

    /// <summary>The path of a file in the folder. Throws when the name would lead out of it, as a server may have sent the name.</summary>
    public string PathOf(string name) => Path.GetFileName(name) == name && name is not ("" or "." or "..")
        ? Path.Combine(Folder, name)
        : throw new ArgumentException($"'{name}' is no file name");
}
