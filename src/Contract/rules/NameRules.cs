namespace Brinecast.Contract;

// What players and partners may be called.
public static class NameRules
{
    const string SpecialChars = @"\|~`!#$%&*+/()=?»«@£§€{}.-;'<>_,";

    public static bool ExistSpecialChar(string name) => name.AsSpan().ContainsAny(SpecialChars);

    // False for Korean letters that stand alone, outside a syllable.
    public static bool CheckHangul(string name) => !name.AsSpan().ContainsAnyInRange('\u3130', '\u318F');

    public static bool IsPlayerName(string? name) => IsName(name, CV_Define.PLAYER_NAME_MIN_CHAR, CV_Define.PLAYER_NAME_MAX_CHAR);
    public static bool IsPartnerName(string? name) => IsName(name, CV_Define.PARTNER_NAME_MIN_CHAR, CV_Define.PARTNER_NAME_MAX_CHAR);

    static bool IsName(string? name, int shortest, int longest) => name != null && name.Length >= shortest && name.Length <= longest && !ExistSpecialChar(name) && CheckHangul(name);
}
