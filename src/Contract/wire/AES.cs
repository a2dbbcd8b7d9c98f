using System.Security.Cryptography;
using System.Text;

namespace Brinecast.Contract;

/// <summary>
/// Encrypts the bodies of requests and replies. Client and server have the same key and vector in their settings, as Base64 texts. A text that can't
/// be encrypted or read becomes the empty text.
/// </summary>
public static class AES
{
    public static string Encode(string strCryptoText, string iv, string key) => Try(strCryptoText, key, cipher =>
        Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(strCryptoText), Convert.FromBase64String(iv))));

    public static string Decode(string strCryptoText, string iv, string key) => Try(strCryptoText, key, cipher =>
        Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(strCryptoText), Convert.FromBase64String(iv))));

    static string Try(string? text, string key, Func<Aes, string> work)
    {
        if (string.IsNullOrEmpty(text)) return "";
        try
        {
            using var cipher = Aes.Create();
            cipher.Key = Convert.FromBase64String(key);
            return work(cipher);
        }
        catch (Exception e) when (e is FormatException or ArgumentException or CryptographicException)
        {
            return "";
        }
    }
}
