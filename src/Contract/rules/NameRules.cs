namespace Brinecast.Contract;

// What players and partners may be called.
public static class NameRules
{
    const string SpecialChars = @"\|~`!#$%&*+/()=?»«@£§€{}.-;'<>_,";

    public static bool ExistSpecialChar(string name) => name.AsSpan().ContainsAny(SpecialChars);

    // False for Korean letters that stand alone, outside a syllable.
    public static bool CheckHangul(string name) => !name.AsSpan().ContainsAnyInRange('\u3130', '\u318F');

    public static bool IsPlayerName(string? name) =>
        name is { Length: >= CV_Define.PLAYER_NAME_MIN_CHAR and <= CV_Define.PLAYER_NAME_MAX_CHAR } && !ExistSpecialChar(name) && CheckHangul(name);
}
