using System.Text;

namespace Brinecast.Engine;

/// <summary>Text broken into lines of placed letters, in units.</summary>
sealed class TextBlock
{
    const float LineHeight = 1.25f;                                  // in font sizes
    const float LeastFilled = 0.35f;                                 // a line only ends with a phrase when that fills so much of it
    const int SoftHyphen = 0xAD;                                     // only seen where a line ends at it
    const int Longest = 100000;                                      // characters: more than any agreement has, while a server may send megabytes
    const int LongestTag = 64;                                       // characters: what is longer is no mark of colour
    const string NeverFirst = ",.!?:;)]}、。，！？：；）」』】》〉”’…·・々ー％%ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ", NeverLast = "([{（「『【《〈“‘";

    /// <summary>A letter and where it stands. Without a colour it has that of its label.</summary>
    public readonly record struct Placed(int Code, float X, int Line, Paint? Colour);

    public readonly FontFace Face;
    public readonly float Font;
    public readonly List<Placed> Letters = [];
    public readonly List<float> Widths = [];                         // of the lines
    public float Width { get; private set; }
    /// <summary>A word was longer than the line.</summary>
    public bool BreaksWord { get; private set; }
    /// <summary>A line in a language without blanks ends within a phrase, for want of a better place.</summary>
    public bool BreaksPhrase { get; private set; }
    public float Height => Widths.Count * Line;
    public float Line => Font * LineHeight;

    // The line that is being filled. The places in it are indices of Letters.
    float _x;                                                        // where the next letter goes
    int _start;                                                      // the first letter of the line
    int _breakAt = -1;                                               // the first letter after the last place where the line may end
    int _softAt = -1;                                                // the same, if the line gets a hyphen there
    int _phraseAt = -1;                                              // the first letter of the last phrase in a language without blanks

    public TextBlock(string text, FontFace face, float font, float maxWidth, float spacing = 0, float outline = 0, bool plain = false)
    {
        Face = face;
        Font = font;
        if (text.Length > Longest) text = text[..Longest];
        Paint? colour = null;
        float hyphen = face.Advance('-') * font + spacing;
        bool hasApostrophe = face.Advance('’') < 0.5f;               // that of Chinese fonts is as wide as their characters
        for (int i = 0; i < text.Length;)
        {
            if (!plain && text[i] == '<'
                && text.IndexOf('>', i, Math.Min(LongestTag, text.Length - i)) is var end and > 0
                && ReadTag(text[(i + 1)..end], ref colour))
            {
                i = end + 1;
                continue;
            }
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out int length);
            i += length;
            int code = rune.Value;
            if (code == '\'' && !plain && hasApostrophe) code = '’';
            if (code == '\n')
            {
                EndLine(_x, next: Letters.Count);
                _x = 0;
                continue;
            }
            if (code == SoftHyphen)
            {
                if (Letters.Count > _start && IsIdeograph(Letters[^1].Code)) _breakAt = _phraseAt = Letters.Count;
                else if (_x + hyphen <= maxWidth) _breakAt = _softAt = Letters.Count;
                continue;
            }

            if (Letters.Count > _start && MayPart(Letters[^1].Code, code))
            {
                _breakAt = Letters.Count;
                if (BeginsPhrase(code)) _phraseAt = _breakAt;
            }
            float width = face.Advance(code) * font + spacing;
            if (code == ' ') width += outline;                       // outlines reach into it from both sides, and the words would run together
            if (_x + width > maxWidth && code != ' ' && Letters.Count > _start) BreakLine(maxWidth, hyphen, colour);
            Letters.Add(new Placed(code, _x, Widths.Count, colour));
            _x += width;
            if (code is ' ' or '-') _breakAt = Letters.Count;
        }
        EndLine(_x, next: Letters.Count);
    }

    /// <summary>Ends a full line at the best place that it has, and moves all letters after that place to the next line.</summary>
    void BreakLine(float maxWidth, float hyphen, Paint? colour)
    {
        int next = _breakAt;                                         // the first letter of the next line
        if (next <= _start)
        {
            next = Letters.Count;
            BreaksWord = true;
        }
        else if (_phraseAt > _start && Letters[_phraseAt - 1].X > maxWidth * LeastFilled) next = _phraseAt;
        else if (next != _softAt && IsIdeograph(Letters[next - 1].Code)) BreaksPhrase = true;

        float shift = next < Letters.Count ? Letters[next].X : _x;
        float width = next > 0 && Letters[next - 1].Code == ' ' ? Letters[next - 1].X : shift;
        if (next == _softAt)
        {
            Letters.Insert(next, new Placed('-', shift, Widths.Count, colour));
            next++;
            width = shift + hyphen;
        }
        EndLine(width, next);
        for (int i = next; i < Letters.Count; i++) Letters[i] = Letters[i] with { X = Letters[i].X - shift, Line = Widths.Count };
        _x -= shift;
    }

    void EndLine(float width, int next)
    {
        Widths.Add(width);
        Width = MathF.Max(Width, width);
        _start = next;
        _breakAt = -1;
        _phraseAt = -1;
    }

    static bool IsIdeograph(int code) => code is >= 0x2E80 and < 0xAC00 or >= 0xF900 and < 0xFFEF;
    static bool IsKatakana(int code) => code is >= 0x30A0 and <= 0x30FF;

    /// <summary>
    /// Whether a line may end between two characters without a blank. Chinese and Japanese have no blanks, so there it may end nearly
    /// everywhere, but not within a foreign word or after a number.
    /// </summary>
    static bool MayPart(int before, int code) =>
        (IsIdeograph(code) ? !char.IsAsciiDigit((char)before) : IsIdeograph(before) && char.IsLetterOrDigit((char)code))
        && !(IsKatakana(before) && IsKatakana(code))
        && !NeverFirst.Contains((char)code)
        && !NeverLast.Contains((char)before);

    /// <summary>
    /// Whether the next character begins a phrase. Phrases end with a comma, and in Japanese mostly with a particle or the ending of a verb
    /// before a character of another kind.
    /// </summary>
    bool BeginsPhrase(int code)
    {
        char before = (char)Letters[^1].Code;
        // In この and の3 the の belongs to what follows.
        if (before == 'の' && (char.IsAsciiDigit((char)code) || Letters.Count > 1 && "こそあど".Contains((char)Letters[^2].Code))) return false;
        return "，；、。！？：）」』・を".Contains(before)
            || "はがにでともへやてばかなのいるたくねよすう".Contains(before) && code is < 0x3041 or > 0x3096;
    }

    /// <summary>Reads a mark of colour. False when the tag is none, and so belongs to the text.</summary>
    static bool ReadTag(string tag, ref Paint? colour)
    {
        if (tag == "/color") colour = null;
        else if (tag.StartsWith("color=") && Paint.Read(tag[6..]) is { } paint) colour = paint;
        else return false;
        return true;
    }
}
