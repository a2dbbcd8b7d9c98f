using System.Globalization;
using System.Text.Json;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Saves whole objects, times and pictures. An object is read back as the type that the caller names, never as one that the file names.
/// </summary>
public static class CV_Save
{
    internal static readonly JsonSerializerOptions Json = new() { IncludeFields = true };

    public static void SaveStringLocalData<T>(string key, T data, Action? completed = null)
    {
        CV_PlayerPrefs.SetString(key, JsonSerializer.Serialize(data, Json));
        completed?.Invoke();
    }

    /// <summary>The object as JSON text, or "" when none was saved.</summary>
    public static string LoadStringLocalData(string key) => CV_PlayerPrefs.GetString(key);

    public static T? LoadStringLocalData<T>(string key) where T : class => Read<T>(LoadStringLocalData(key), key);

    public static void SaveDateTime(string key, DateTime time) => Preferences.Set(key, time.ToBinary().ToString(CultureInfo.InvariantCulture));

    public static DateTime LoadDateTime(string key, DateTime defaultValue)
    {
        if (!long.TryParse(Preferences.Get(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long value) || value == 0)
            return defaultValue;
        try { return DateTime.FromBinary(value); }
        catch (ArgumentException) { return defaultValue; }
    }

    public static void SaveBinaryLocalData<T>(string path, T data) => SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(data, Json));

    /// <summary>Null when there is no such file or it can't be read.</summary>
    public static T? LoadBinaryLocalData<T>(string path) where T : class => Read<T>(SafeFile.TryRead(path) ?? "", path);

    static T? Read<T>(string text, string source) where T : class
    {
        try { return text == "" ? null : JsonSerializer.Deserialize<T>(text, Json); }
        catch (JsonException e)
        {
            GameLog.Warning($"{source} holds no {typeof(T).Name}: {e.Message}");
            return null;
        }
    }

    /// <summary>Writes the picture as a PNG file. False when that fails.</summary>
    public static bool SaveLocalImg(string path, Pixels picture) => SafeFile.TryWrite(path, picture.Encode());
}
