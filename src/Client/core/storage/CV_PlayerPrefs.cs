using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The player's settings. They lie encrypted in the profile, each with a digest; one that is missing, damaged or of another type reads as the
/// caller's default.
/// </summary>
public partial class CV_PlayerPrefs
{
    const int DigestLength = 32;

    static SettingsKeys Keys => World.Current.Get<SettingsKeys>();

    static string MakeHash(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
    static string NameOf(string key) => MakeHash(key + Keys.SaltForKey);

    static void SetSecurityValue(string key, string value) =>
        Preferences.Set(NameOf(key), Convert.ToBase64String(Keys.Encrypt(Encoding.UTF8.GetBytes(value + MakeHash(value)))));

    static string GetSecurityValue(string key)
    {
        if (Preferences.Get(NameOf(key)) is not { Length: > 0 } stored) return "";
        try
        {
            string text = Encoding.UTF8.GetString(Keys.Decrypt(Convert.FromBase64String(stored)));
            if (text.Length >= DigestLength && MakeHash(text[..^DigestLength]) == text[^DigestLength..]) return text[..^DigestLength];
        }
        catch (Exception e) when (e is FormatException or CryptographicException) { }
        GameLog.Warning($"The setting {key} is damaged");
        return "";
    }

    public static void DeleteKey(string key) => Preferences.Delete(NameOf(key));

    /// <summary>Deletes all settings, and also the texts that other code keeps in Preferences.</summary>
    public static void DeleteAll() => Preferences.DeleteAll();

    /// <summary>
    /// Deletes all that has to do with the player. What was chosen for this computer (language, unit, sound and so on) stays, and so does what
    /// was paid and not delivered yet, as it may belong to the player's account on another server.
    /// </summary>
    public static void DeletePlayer()
    {
        string[] keys =
        [
            CV_Define.KEY_SETTING_LANGUAGE, CV_Define.KEY_SETTING_UNIT_TYPE, CV_Define.KEY_SETTING_SOUND, CV_Define.KEY_SETTING_SOUND_BGM,
            CV_Define.KEY_SETTING_SOUND_EFFECT, CV_Define.KEY_SETTING_VIBRATION, CV_Define.KEY_SETTING_PUSH, TestStore.BookKey, OpenPayments.Key,
        ];
        var kept = keys.Select(key => (key, text: GetString(key))).Where(setting => setting.text != "").ToList();
        DeleteAll();
        foreach (var (key, text) in kept) SetString(key, text);
    }

    public static void SetString(string key, string value) => SetSecurityValue(key, value);
    public static string GetString(string key, string defaultValue = "") => GetSecurityValue(key) is { Length: > 0 } text ? text : defaultValue;

    public static void SetInt(string key, int value) => SetSecurityValue(key, value.ToString(CultureInfo.InvariantCulture));
    public static int GetInt(string key, int defaultValue = 0) =>
        int.TryParse(GetSecurityValue(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value) ? value : defaultValue;

    public static void SetFloat(string key, float value) => SetSecurityValue(key, value.ToString("G7", CultureInfo.InvariantCulture));
    public static float GetFloat(string key, float defaultValue = 0) =>
        float.TryParse(GetSecurityValue(key), NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : defaultValue;

    public static void SetBool(string key, bool value) => SetSecurityValue(key, value.ToString());
    public static bool GetBool(string key, bool defaultValue = false) => bool.TryParse(GetSecurityValue(key), out bool value) ? value : defaultValue;
}

/// <summary>Another name for the same settings. The code that keeps an account in them uses it.</summary>
public abstract class EncryptedPlayerPrefs : CV_PlayerPrefs;
