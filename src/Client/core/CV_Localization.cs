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

    /// <summary>A name of CV_Define.aLanguage.</summary>
    public static string GetCurrentLanguage() => Loaded.Language;

    public static void SetCurrentLanguage(string language)
    {
        int index = Array.IndexOf(CV_Define.aLanguage, language);
        if (index < 0) throw new ArgumentException($"There is no language {language}");
        Loaded.Language = language;
        Loaded.Current = TextFiles.Read((CV_Enum.eLanguage)index);
        Interface.ShowLanguage();
    }

    /// <summary>After the files have changed.</summary>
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
        return text.Replace("\\n", "\n").Replace("\\-", "\u00AD");
    }

    /// <summary>Fills {0}, {1} ... of the text. One that asks for more than it is given, or for a hundred places and more, stays as it is written.</summary>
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

    // "{0:D999999999}" would fill the memory.
    [GeneratedRegex(@"\{[^{}]*[1-9][0-9]{2}")]
    private static partial Regex AsksForMuch();

    /// <summary>Seconds, with half of one to notice it. A Chinese, Japanese or Korean letter takes three bytes, and about as long as three others.</summary>
    public static float TimeToRead(string text) => 0.5f + Encoding.UTF8.GetByteCount(text) / 15f;

    public static string GetTextCommon(string key) => GetText(key, eTextCategory.Common);
    /// <summary>A code that a newer server has made up is a failure like any other.</summary>
    public static string GetProtocolResult(int resultCode) =>
        GetText(Loaded.English.ContainsKey($"ProtocolResult/ProtocolResult_{resultCode}") ? $"ProtocolResult_{resultCode}"
            : $"ProtocolResult_{ResultCode.ServerFailure}", eTextCategory.ProtocolResult);
    public static string GetLevel(int level) => Format("OnlyEn_Lv_X", eTextCategory.OnlyEn, level);
    public static string GetAbilityName(CV_Enum.eAbilityType type) => GetText($"AbilityName_{(int)type}", eTextCategory.AbilityName);
    public static string GetFishbowlName(int fishbowlId) => GetText($"PartnerFishBowl_{fishbowlId}", eTextCategory.PartnerFishBowl);
}
