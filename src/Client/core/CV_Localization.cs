using System.Text;
using System.Text.RegularExpressions;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

public static partial class CV_Localization
{
    sealed class Texts
    {
        public readonly Dictionary<string, string> English = TextFiles.Read(CV_Enum.eLanguage.English);
        public Dictionary<string, string> Current;
        public string Language = CV_Define.aLanguage[(int)CV_Enum.eLanguage.English];
        public Texts() => Current = English;
    }

    static Texts Loaded => World.Current.Get<Texts>();

    /// <summary>The language that is shown, by its name in CV_Define.aLanguage.</summary>
    public static string GetCurrentLanguage() => Loaded.Language;

    public static void SetCurrentLanguage(string language)
    {
        int index = Array.IndexOf(CV_Define.aLanguage, language);
        if (index < 0) throw new ArgumentException($"There is no language {language}");
        Loaded.Language = language;
        Loaded.Current = TextFiles.Read((CV_Enum.eLanguage)index);
        Interface.ShowLanguage();
    }

    /// <summary>Reads the texts again, after their files have changed.</summary>
    public static void Reload()
    {
        string language = GetCurrentLanguage();
        World.Current.Set(new Texts());
        SetCurrentLanguage(language);
    }

    public static string GetText(string key, eTextCategory category) => GetText(key, category.ToString());

    /// <summary>What is not translated is shown in English, and what has no text at all shows its key.</summary>
    public static string GetText(string key, string category)
    {
        string fullKey = category == nameof(eTextCategory.Null) ? key : category + "/" + key;
        string text = Loaded.Current.GetValueOrDefault(fullKey) ?? Loaded.English.GetValueOrDefault(fullKey) ?? fullKey;
        return text.Replace("\\n", "\n").Replace("\\-", "\u00AD");   // a new line, and a place where a long word may be broken
    }

    /// <summary>
    /// Puts the values in the places of {0}, {1} and so on. A text that asks for more values than there are, or for a width of a hundred and more,
    /// stays as it is written.
    /// </summary>
    public static string Format(string key, eTextCategory category, params object[] values)
    {
        string text = GetText(key, category);
        if (AsksForMuch().IsMatch(text)) return text;
        try { return KoreanParticles.Choose(string.Format(Numbers.Current, text, values)); }
        catch (FormatException)
        {
            GameLog.Warning($"{category}/{key} does not fit {values.Length} values: {text}");
            return text;
        }
    }

    // Finds a number of three digits and more within braces: a text with "{0:D999999999}" would fill the memory.
    [GeneratedRegex(@"\{[^{}]*[1-9][0-9]{2}")]
    private static partial Regex AsksForMuch();

    /// <summary>
    /// The seconds that a player needs to notice a text (half a second) and to read it (15 letters a second). It counts bytes: a Chinese, Japanese or
    /// Korean letter has three, and takes about as long to read as three Latin ones.
    /// </summary>
    public static float TimeToRead(string text) => 0.5f + Encoding.UTF8.GetByteCount(text) / 15f;

    public static string GetTextCommon(string key) => GetText(key, eTextCategory.Common);

    /// <summary>What a result code of the server means for the player. An unknown code, of a newer server, reads as a general failure.</summary>
    public static string GetProtocolResult(int resultCode)
    {
        bool isKnown = Loaded.English.ContainsKey($"ProtocolResult/ProtocolResult_{resultCode}");
        return GetText($"ProtocolResult_{(isKnown ? resultCode : ResultCode.ServerFailure)}", eTextCategory.ProtocolResult);
    }

    public static string GetLevel(int level) => Format("OnlyEn_Lv_X", eTextCategory.OnlyEn, level);
    public static string GetAbilityName(CV_Enum.eAbilityType type) => GetText($"AbilityName_{(int)type}", eTextCategory.AbilityName);
    public static string GetFishbowlName(int fishbowlId) => GetText($"PartnerFishBowl_{fishbowlId}", eTextCategory.PartnerFishBowl);
}
