using System.Text.RegularExpressions;

namespace Brinecast.Client;

/// <summary>
/// Chooses between the two forms of a Korean particle. Which one is right depends on the last sound of the word before it, and that is often a name
/// that is filled in only while the game runs. So the texts hold both forms, as in "{0}이(가)".
/// </summary>
static partial class KoreanParticles
{
    // Korean syllables are numbered from '가' on. The number modulo 28 tells the consonant at the end: 0 is none, and 8 is an L.
    const int FirstSyllable = '가', Endings = 28, L = 8;

    // With which consonant the words for 0 to 9 end.
    static readonly int[] EndingsOfDigits = [21, L, 0, 16, 0, 0, 1, L, L, 0];

    public static string Choose(string text)
    {
        if (!text.Contains('(')) return text;                        // most texts have no such pair
        return Pair().Replace(text, match =>
        {
            char before = match.Groups["before"].Value[0];
            int ending = EndingOf(before);
            return before + match.Groups["pair"].Value switch
            {
                "이(가)" => ending == 0 ? "가" : "이",
                "은(는)" => ending == 0 ? "는" : "은",
                "을(를)" => ending == 0 ? "를" : "을",
                _ => ending is 0 or L ? "로" : "으로",
            };
        });
    }

    static int EndingOf(char letter) =>
        char.IsAsciiDigit(letter) ? EndingsOfDigits[letter - '0']
        : letter is >= '가' and <= '힣' ? (letter - FirstSyllable) % Endings
        : 0;

    [GeneratedRegex(@"(?<before>\S)(?<pair>이\(가\)|은\(는\)|을\(를\)|\(으\)로)")]
    private static partial Regex Pair();
}
