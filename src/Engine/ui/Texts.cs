using System.Text.RegularExpressions;

namespace Brinecast.Engine;

/// <summary>
/// Where the interface gets its words from. In a template, text="Common/Common_Ok" is the key of a text; labels follow when the
/// language changes.
/// </summary>
public sealed partial class Texts
{
    public static Texts Current => World.Current.Get<Texts>();

    Func<string, string?> _find = static _ => null;

    /// <summary>Rises with each change of the language, so that labels notice it.</summary>
    internal int Version { get; private set; } = 1;
    internal FontFace Face { get; private set; } = Fonts.For("KR");

    /// <summary>
    /// Sets where texts come from. The function returns the text of a key, or null. The second parameter is the region in whose style
    /// Chinese characters are written: KR, JP, SC or TC.
    /// </summary>
    public void Use(Func<string, string?> find, string characters = "KR")
    {
        Face = Fonts.For(characters);
        _find = find;
        Version++;
    }

    [GeneratedRegex(@"^[A-Za-z]\w*/[\w.-]+$")] private static partial Regex Key { get; }
    public static bool IsKey(string text) => Key.IsMatch(text);

    public bool Knows(string key) => _find(key) != null;

    /// <summary>A key without a text shows itself, so that the gap is seen.</summary>
    public string Of(string key) => _find(key) ?? key;
}
