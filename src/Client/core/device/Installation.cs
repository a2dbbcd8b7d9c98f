using System.Security.Cryptography;
using System.Text;
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>
/// Who this installation is: the id by which servers know its account, and the secret that proves it. Both stand in one file that only the user can
/// read, and once more in a copy of it. When they can't be written this throws a StorageException, and nobody can play: the account would be lost.
/// </summary>
sealed class Installation
{
    public string Id { get; }                            // 32 hexadecimal digits
    public string Secret { get; }                        // 64 hexadecimal digits

    public Installation()
    {
        string[] files = [Profile.Current.PathOf("installation"), Profile.Current.PathOf("installation.copy")];
        try
        {
            var texts = files.Select(file => File.Exists(file) ? File.ReadAllText(file) : null).ToList();
            string? whole = texts.Find(IsWhole);
            (Id, Secret) = whole?.Split('\n') is [var id, var secret, ..] ? (id, secret) : FromSettings();
            whole ??= $"{Id}\n{Secret}\n{Digest(Id, Secret)}\n";
            for (int i = 0; i < files.Length; i++)
            {
                if (texts[i] == whole) continue;
                if (texts[i] != null) GameLog.Warning($"{files[i]} is damaged and made anew");
                SafeFile.Write(files[i], Encoding.ASCII.GetBytes(whole), isPrivate: true);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { throw new StorageException(Profile.Current.Folder, e.Message); }
    }

    static bool IsWhole(string? text) => text?.Split('\n') is [var id, var secret, var digest, ""] && digest == Digest(id, secret);
    static string Digest(string id, string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{id} {secret}")));

    // Takes the id and the secret from the settings, where older versions of the game kept them. What is missing there is drawn at random.
    static (string, string) FromSettings() =>
    (
        Preferences.Get("UUID") is { Length: 32 } id && id.All(char.IsAsciiHexDigit) ? id : Guid.NewGuid().ToString("N"),
        CV_PlayerPrefs.GetString("InstallSecret") is { Length: 64 } secret ? secret : RandomNumberGenerator.GetHexString(64)
    );
}
