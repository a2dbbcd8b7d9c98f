using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The folder in which this machine keeps one player's settings and files. The program names it when it starts.</summary>
public sealed class Profile(string folder, string? accountFolder = null)
{
    public static Profile Current => World.Current.Find<Profile>() ?? throw new InvalidOperationException("No profile was chosen");

    public static string DefaultFolder => InData("brinecast");

    static string InData(string name) => Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), name);

    public string Folder { get; } = Path.GetFullPath(folder);

    /// <summary>Where the account on this computer lies. The player's own is beside his profile; whoever tries things elsewhere never touches it.</summary>
    public string AccountFolder { get; } = Path.GetFullPath(accountFolder ?? (Path.GetFullPath(folder) == DefaultFolder ? InData("brinecast-account") : folder));

    /// <summary>The name may come from a server: it stays within the folder.</summary>
    public string PathOf(string name) => Path.GetFileName(name) == name && name is not ("" or "." or "..") ? Path.Combine(Folder, name) : throw new ArgumentException($"'{name}' is no file name");
}
