using System.Globalization;
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>The language and country that the player's system is set to, such as "de_DE.UTF-8" or "de-DE".</summary>
public static class CV_DeviceLocale
{
    // Linux tells it in its environment, Windows and macOS through .NET.
    static string Locale => new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable)
        .FirstOrDefault(value => !string.IsNullOrEmpty(value)) ?? CultureInfo.CurrentUICulture.Name;

    static string LanguageOf(string locale) => locale.Split('_', '-', '.')[0].ToLowerInvariant();

    /// <summary>The country in lower case, such as "de", or "" when the system tells none.</summary>
    public static string GetCountry() => GetCountry(Locale);

    /// <summary>The language of the first start; afterwards the player's choice is kept.</summary>
    public static CV_Enum.eLanguage ChooseLanguage() => ChooseLanguage(Locale);

    public static string GetCountry(string locale) =>
        locale.Split('.', '@')[0].Split('_', '-') is [_, .., { Length: 2 } country] ? country.ToLowerInvariant() : "";

    public static CV_Enum.eLanguage ChooseLanguage(string locale)
    {
        string country = GetCountry(locale);
        if (country == "id") return CV_Enum.eLanguage.Indonesian;
        return LanguageOf(locale) switch
        {
            "fr" => CV_Enum.eLanguage.French,
            "de" => CV_Enum.eLanguage.German,
            "id" => CV_Enum.eLanguage.Indonesian,
            "ja" => CV_Enum.eLanguage.Japanese,
            "ko" => CV_Enum.eLanguage.Korean,
            // Chinese alone doesn't tell the script, but the country or the script itself does.
            "zh" when locale.Contains("Hant") || country is "tw" or "hk" or "mo" => CV_Enum.eLanguage.Chinese_Traditional,
            "zh" when locale.Contains("Hans") || country is "cn" or "sg" => CV_Enum.eLanguage.Chinese_Simplified,
            _ => CV_Enum.eLanguage.English
        };
    }
}
