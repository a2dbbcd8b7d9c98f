using System.Globalization;
using System.Text;

namespace Brinecast.Contract;

/// <summary>What players and partners may be called, and what that costs.</summary>
public static class NameRules
{
    /// <summary>
    /// Every new client first registers with this name. Nobody may have it, and the refusal makes the client ask the player for one.
    /// </summary>
    public const string FirstNickname = "tempName1";

    const int PlayerPriceRow = 16, PartnerPriceRow = 1;  // of the table Definedvalue
    const string SpecialChars = @"\|~`!#$%&*+/()=?»«@£§€{}.-;'<>_,";

    public static bool ExistSpecialChar(string name) => name.AsSpan().ContainsAny(SpecialChars);

    /// <summary>False for Korean letters that stand alone, outside a syllable.</summary>
    public static bool CheckHangul(string name) => !name.AsSpan().ContainsAnyInRange('\u3130', '\u318F');

    /// <summary>
    /// False for a name with special characters or lone Korean letters, for one of blanks alone, and for one with invisible letters, which would look
    /// like another name.
    /// </summary>
    public static bool HasGoodLetters(string name) =>
        !ExistSpecialChar(name) && CheckHangul(name) && !string.IsNullOrWhiteSpace(name) && name.EnumerateRunes().All(IsVisible);

    /// <summary>
    /// The name as it is stored: without needless blanks, and with letters that can be written in two ways always written in the same. On Linux, those
    /// letters stay as they are, since the game runs there without the system's language data.
    /// </summary>
    public static string Tidy(string name) =>
        HasGoodLetters(name) ? string.Join(' ', name.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Normalize() : name;

    static bool IsVisible(Rune letter) => letter.Value == ' ' || Rune.GetUnicodeCategory(letter) switch
    {
        UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.Surrogate
            or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned => false,
        UnicodeCategory.SpaceSeparator or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator => false,
        // Letters that only fill a place, and marks that choose a shape for the letter before them.
        _ => letter.Value is not (0x034F or 0x115F or 0x1160 or 0x17B4 or 0x17B5 or 0x2800 or 0x3164 or 0xFFA0 or 0xFFFD
            or (>= 0x180B and <= 0x180F) or (>= 0xFE00 and <= 0xFE0F) or (>= 0xE0100 and <= 0xE01EF)),
    };

    /// <summary>A name for players whom nobody can ask for one, such as those of tests.</summary>
    public static string MakeUp() => $"Angler{Random.Shared.Next(100_000, 1_000_000)}";

    public static bool IsPlayerName(string? name) =>
        name != FirstNickname && IsName(name, CV_Define.PLAYER_NAME_MIN_CHAR, CV_Define.PLAYER_NAME_MAX_CHAR);
    public static bool IsPartnerName(string? name) => IsName(name, CV_Define.PARTNER_NAME_MIN_CHAR, CV_Define.PARTNER_NAME_MAX_CHAR);

    static bool IsName(string? name, int shortest, int longest) =>
        name != null && name.Length >= shortest && name.Length <= longest && HasGoodLetters(name);

    /// <summary>What a new name costs. The first change is free, after which isNamed is true.</summary>
    public static (int Index, int Count) PlayerPrice(TableSet tables, bool isNamed) => Price(tables, PlayerPriceRow, isNamed);
    public static (int Index, int Count) PartnerPrice(TableSet tables, bool isNamed) => Price(tables, PartnerPriceRow, isNamed);

    static (int, int) Price(TableSet tables, int row, bool isNamed) =>
        tables.GetDefinedvalue(row) is { } price ? (price.Field1, isNamed ? price.Field2 : 0) : ((int)CV_Enum.eConsumeItem.Coral, 0);
}
