using System.Security.Cryptography;
using System.Text;

namespace Brinecast.Client;

/// <summary>
/// The keys that encrypt the settings. Each profile draws its own at random and keeps them in a file that only the user can read. Without that file
/// the settings start anew. The account isn't lost then, as its id is kept elsewhere (see Installation).
/// </summary>
sealed class SettingsKeys
{
    const int PasswordLength = 32, SaltBytes = 8, Rounds = 1000;

    public string SaltForKey { get; }
    readonly byte[] _key, _iv;
    readonly string _file = Profile.Current.PathOf("settings.key");
    string? _unwritten;                                              // the content of the file, until it is written

    public SettingsKeys()
    {
        string? text = SafeFile.TryRead(_file);
        if (Parse(text) is not var (keyPassword, cipherPassword, salt))
        {
            keyPassword = NewPassword();
            cipherPassword = NewPassword();
            salt = RandomNumberGenerator.GetBytes(SaltBytes);
            // A file that can't be read now, as after a copy by another user, may open at the next start: it stays, and so do the settings.
            if (text != null || !File.Exists(_file)) _unwritten = $"{keyPassword}\n{cipherPassword}\n{Convert.ToHexStringLower(salt)}\n";
        }
        SaltForKey = Convert.ToBase64String(Derive(keyPassword, salt, 16));
        byte[] derived = Derive(cipherPassword, salt, 48);           // one output: the key, then the vector
        (_key, _iv) = (derived[..32], derived[32..]);
    }

    static string NewPassword() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(PasswordLength / 2));

    static byte[] Derive(string password, byte[] salt, int length) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA1, length);

    (string, string, byte[])? Parse(string? text)
    {
        if (text == null) return null;
        string[] lines = text.TrimEnd('\n').Split('\n');
        if (lines is [{ Length: PasswordLength } keyPassword, { Length: PasswordLength } cipherPassword, { Length: SaltBytes * 2 } salt]
            && salt.All(char.IsAsciiHexDigit))
            return (keyPassword, cipherPassword, Convert.FromHexString(salt));
        GameLog.Warning($"{_file} is damaged. The settings start anew.");
        return null;
    }

    /// <summary>Also writes the file with the keys, if that wasn't done yet: nothing needs it before the first setting.</summary>
    public byte[] Encrypt(byte[] bytes)
    {
        if (_unwritten != null && SafeFile.TryWrite(_file, Encoding.ASCII.GetBytes(_unwritten), isPrivate: true)) _unwritten = null;
        using var aes = Aes.Create();
        aes.Key = _key;
        return aes.EncryptCbc(bytes, _iv);
    }

    public byte[] Decrypt(byte[] bytes)
    {
        using var aes = Aes.Create();
        aes.Key = _key;
        return aes.DecryptCbc(bytes, _iv);
    }
}
