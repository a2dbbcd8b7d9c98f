using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Brinecast.Engine;

/// <summary>Text with outline, wrapping, colour runs (&lt;color=gold&gt;…&lt;/color&gt;) and shrinking to fit.</summary>
public class Label : Widget
{
    const float LostWord = 0.25f;                                    // shares of the longest line: a last line below it looks lost at the left, too

    string _text = "";
    string? _key;
    int _version;

    [AllowNull]
    public string Text
    {
        get
        {
            if (_key != null && _version != Texts.Current.Version)
            {
                _text = Texts.Current.Of(_key);
                _version = Texts.Current.Version;
            }
            return _text;
        }
        set
        {
            _text = value ?? "";
            _key = null;
        }
    }

    /// <summary>The key of a text; it follows the player's language.</summary>
    public string? Key
    {
        get => _key;
        set
        {
            if (_key == value) return;
            _key = value;
            _text = "";
            _version = 0;                                            // the text is looked up when somebody asks for it
        }
    }

    public float Font { get; set; } = 26;
    public Paint Colour { get; set; } = Paint.White;
    /// <summary>By how many units the letters grow on all sides, which makes them heavier and rounder.</summary>
    public float Bold { get; set; }
    public float Outline { get; set; }
    public Paint OutlineColour { get; set; } = Paint.White;
    /// <summary>How far the outline reaches down below the letters, like a thick edge.</summary>
    public float Drop { get; set; }
    public Anchor Align { get; set; } = Anchor.Center;
    public bool Wrap { get; set; }
    /// <summary>Shows marks of colour and straight apostrophes as they are written: for text that players type.</summary>
    public bool Plain { get; set; }
    /// <summary>The font may shrink down to this size until the text fits its box; 0 never shrinks.</summary>
    public float MinFont { get; set; }

    (string, FontFace?, float, float, float, bool, float) _shown;    // the text and the sizes for which the block was made
    TextBlock? _block;

    /// <summary>No line is longer than the box, no word is torn, and there is room for all lines.</summary>
    public bool Fits => BlockFor(Extent) is { BreaksWord: false } block
        && block.Width <= Extent.X + 0.5f
        && (block.Widths.Count == 1 || block.Height <= Extent.Y + 0.5f);

    protected override Vector2 MeasureContent(Vector2 given)
    {
        if (given.X > 0 && given.Y > 0) return given;
        var block = BlockFor(given);
        return new(given.X > 0 ? given.X : block.Width, given.Y > 0 ? given.Y : block.Height);
    }

    /// <summary>The laid-out text, made anew only when something about it changed.</summary>
    TextBlock BlockFor(Vector2 room)
    {
        // A length that doesn't matter is left out, so that a change of it doesn't lay out the text anew.
        if (MinFont == 0) room.Y = 0;
        if (MinFont == 0 && !Wrap) room.X = 0;
        string text = Text;
        var face = Texts.Current.Face;
        var asked = (text, face, Font, room.X, room.Y, Wrap, MinFont);
        if (_block != null && asked == _shown) return _block;
        _shown = asked;
        float wrap = Wrap && room.X > 0 ? room.X : float.MaxValue;
        float font = Font, spacing = Bold + 0.15f * Outline;         // heavier letters need more air
        _block = new TextBlock(text, face, font, wrap, spacing, Outline, Plain);
        while (MinFont > 0 && font > MinFont
            && (_block.BreaksWord || (room.X > 0 && _block.Width > room.X + 0.5f) || (room.Y > 0 && _block.Height > room.Y + 0.5f)))
            _block = new TextBlock(text, face, font = MathF.Max(MinFont, font - 1), wrap, spacing, Outline, Plain);
        bool needsBalance = Align.Min.X == 0.5f || (_block.Widths[^1] < LostWord * _block.Width && !text.Contains('\n'));
        if (needsBalance && _block.Widths.Count > 1 && !_block.BreaksWord) _block = Balanced(_block, text, spacing);
        return _block;
    }

    /// <summary>
    /// Makes the lines about equally long, as a single word on the last line looks lost: gives the narrowest block that has no more lines
    /// than this one.
    /// </summary>
    TextBlock Balanced(TextBlock block, string text, float spacing)
    {
        const float Exactness = 4;
        float tooNarrow = block.Width / 2, enough = block.Width;
        while (enough - tooNarrow > Exactness)
        {
            float width = (tooNarrow + enough) / 2;
            var narrower = new TextBlock(text, block.Face, block.Font, width, spacing, Outline, Plain);
            if (narrower.BreaksWord || (narrower.BreaksPhrase && !block.BreaksPhrase) || narrower.Widths.Count > block.Widths.Count)
                tooNarrow = width;
            else
            {
                block = narrower;
                enough = width;
            }
        }
        return block;
    }

    /// <summary>Where a cursor stands: right of the last letter and in the middle of its line, in the widget's own units.</summary>
    internal Vector2 TextEnd
    {
        get
        {
            var block = BlockFor(Extent);
            return new(
                (Extent.X - block.Widths[^1]) * Align.Min.X + block.Widths[^1],
                (Extent.Y - block.Height) * (1 - Align.Min.Y) + block.Height - block.Line / 2);
        }
    }

    protected override void DrawSelf(Canvas canvas)
    {
        if (Text != "") canvas.Text(BlockFor(Extent), Box, Align.Min, Colour, Bold, Outline, OutlineColour, Drop);
    }
}
