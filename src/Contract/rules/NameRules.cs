namespace Brinecast.Contract;

// What players and partners may be called, and what that costs.
public static class NameRules
{
    // Every new client registers with it, so it is never taken.
    public const string FirstNickname = "tempName1";

    const int PlayerPriceRow = 16, PartnerPriceRow = 1;
    const string SpecialChars = @"\|~`!#$%&*+/()=?»«@£§€{}.-;'<>_,";

    public static bool ExistSpecialChar(string name) => name.AsSpan().ContainsAny(SpecialChars);

    // False for Korean letters that stand alone, outside a syllable.
    public static bool CheckHangul(string name) => !name.AsSpan().ContainsAnyInRange('\u3130', '\u318F');

    // Nobody can read a name of blanks.
    public static bool HasGoodLetters(string name) => !ExistSpecialChar(name) && CheckHangul(name) && !string.IsNullOrWhiteSpace(name);

    public static bool IsPlayerName(string? name) => IsName(name, CV_Define.PLAYER_NAME_MIN_CHAR, CV_Define.PLAYER_NAME_MAX_CHAR);
    public static bool IsPartnerName(string? name) => IsName(name, CV_Define.PARTNER_NAME_MIN_CHAR, CV_Define.PARTNER_NAME_MAX_CHAR);

    static bool IsName(string? name, int shortest, int longest) => name != null && name.Length >= shortest && name.Length <= longest && HasGoodLetters(name);

    // The first name is free.
    public static (int Index, int Count) PlayerPrice(TableSet tables, bool isNamed) => Price(tables, PlayerPriceRow, isNamed);
    public static (int Index, int Count) PartnerPrice(TableSet tables, bool isNamed) => Price(tables, PartnerPriceRow, isNamed);

    static (int, int) Price(TableSet tables, int row, bool isNamed) =>
        tables.GetDefinedvalue(row) is { } price ? (price.Field1, isNamed ? price.Field2 : 0) : ((int)CV_Enum.eConsumeItem.Coral, 0);
}
