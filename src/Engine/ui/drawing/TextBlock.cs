using System.Text;

namespace Brinecast.Engine;

/// <summary>Text broken into lines of placed letters, in units.</summary>
sealed class TextBlock
{
    const float LineHeight = 1.25f;                                  // in font sizes
    const float LeastFilled = 0.35f;                                 // a line only ends with a phrase when that fills so much of it
    const int SoftHyphen = 0xAD;                                     // only seen where a line ends at it
    const int Longest = 100000;                                      // characters: more than any agreement has, while a server may send megabytes
    const int LongestTag = 64;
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

    public TextBlock(string text, FontFace face, float font, float maxWidth, float spacing = 0, bool plain = false)
    {
        (Face, Font) = (face, font);
        if (text.Length > Longest) text = text[..Longest];
        Paint? colour = null;
        float x = 0;
        int start = 0;                                               // the first letter of the line
        int breakAt = -1;                                            // the first letter after the last place where the line may end
        int softAt = -1;                                             // the same, if the line gets a hyphen there
        int phraseAt = -1;                                           // the first letter of the last phrase in a language without blanks
        float hyphen = face.Advance('-') * font + spacing;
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
            if (code == '\n')
            {
                EndLine(x);
                (x, start) = (0, Letters.Count);
                (breakAt, phraseAt) = (-1, -1);
                continue;
            }
            if (code == SoftHyphen)
            {
                if (Letters.Count > start && IsIdeograph(Letters[^1].Code)) breakAt = phraseAt = Letters.Count;
                else if (x + hyphen <= maxWidth) breakAt = softAt = Letters.Count;
                continue;
            }

            if (Letters.Count > start && MayPart(Letters[^1].Code, code))
            {
                breakAt = Letters.Count;
                if (BeginsPhrase(code)) phraseAt = breakAt;
            }
            float width = face.Advance(code) * font + spacing;
            if (x + width > maxWidth && code != ' ' && Letters.Count > start)
            {
                // The line is full. It ends at the best place before this letter, and all letters after that place move to the next line.
                if (breakAt <= start) (breakAt, BreaksWord) = (Letters.Count, true);
                else if (phraseAt > start && Letters[phraseAt - 1].X > maxWidth * LeastFilled) breakAt = phraseAt;
                else if (breakAt != softAt && IsIdeograph(Letters[breakAt - 1].Code)) BreaksPhrase = true;
                float shift = breakAt < Letters.Count ? Letters[breakAt].X : x;
                if (breakAt == softAt)
                {
                    Letters.Insert(breakAt++, new Placed('-', shift, Widths.Count, colour));
                    EndLine(shift + hyphen);
                }
                else EndLine(breakAt > 0 && Letters[breakAt - 1].Code == ' ' ? Letters[breakAt - 1].X : shift);
                for (int k = breakAt; k < Letters.Count; k++) Letters[k] = Letters[k] with { X = Letters[k].X - shift, Line = Widths.Count };
                (x, start) = (x - shift, breakAt);
                (breakAt, phraseAt) = (-1, -1);
            }
            Letters.Add(new Placed(code, x, Widths.Count, colour));
            x += width;
            if (code is ' ' or '-') breakAt = Letters.Count;
        }
        EndLine(x);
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

    void EndLine(float width)
    {
        Widths.Add(width);
        Width = MathF.Max(Width, width);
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
