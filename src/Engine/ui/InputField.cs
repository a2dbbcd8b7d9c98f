using System.Globalization;
using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// One line of text that the player types, also through the input methods of Korean, Japanese and Chinese. Its first label shows the text.
/// </summary>
public class InputField : Panel
{
    const float BlinkTime = 0.5f;                                    // seconds

    public string Text
    {
        get;
        set
        {
            value = Cut(value);
            if (field == value) return;
            field = value;
            Change?.Invoke(value);
        }
    } = "";

    /// <summary>Shown while the field is empty and the player doesn't type into it.</summary>
    public string Hint { get; set; } = "";
    /// <summary>The longest text, in UTF-16 units, as names are counted everywhere; 0 for any length.</summary>
    public int MaxLength { get; set; }
    public Action<string>? Change { get; set; }
    /// <summary>Gets the text when the player presses Enter.</summary>
    public Action<string>? Submit { get; set; }

    Label _label = null!;
    double _focusedAt;                                               // when the field got the focus: the cursor blinks from then on

    public InputField() => Solid = true;

    public bool IsFocused => Stage.Current.Focus == this;

    public void Focus()
    {
        if (!IsInteractable) return;
        Stage.Current.Focus = this;
        _focusedAt = Time.RealNow;
    }

    internal void OnBlur() => _label.Alpha = 1;

    protected internal override void OnBuilt()
    {
        _label = Object.GetComponentInChildren<Label>() ?? throw new FormatException("an input field needs a label to show its text");
        _label.Plain = true;
    }

    protected internal override void OnReleased(bool inside)
    {
        if (inside) Focus();
    }

    protected internal override void OnUpdate()
    {
        if (IsFocused)
            foreach (var c in Input.Current.Text.EnumerateRunes())
                if (c.Value == '\b')
                {
                    if (Text != "") Text = Text[..^LastLength(Text)];
                }
                else if (c.Value == '\n')
                {
                    Stage.Current.Focus = null;
                    Submit?.Invoke(Text);
                    return;
                }
                else if (!Rune.IsControl(c)) Text += c;
        bool hints = Text == "" && !IsFocused;
        if (hints && Texts.IsKey(Hint)) _label.Key = Hint;
        else _label.Text = hints ? Hint : Text;
        _label.Alpha = hints ? 0.5f : 1;
    }

    /// <summary>How many UTF-16 units the last character takes, with all that is combined with it.</summary>
    static int LastLength(string text) => text.Length - StringInfo.ParseCombiningCharacters(text)[^1];

    /// <summary>Shortens a text to the greatest length, without leaving half of a character at its end.</summary>
    string Cut(string text)
    {
        if (MaxLength <= 0 || text.Length <= MaxLength) return text;
        return text[..(char.IsHighSurrogate(text[MaxLength - 1]) ? MaxLength - 1 : MaxLength)];
    }

    protected override void DrawSelf(Canvas canvas)
    {
        base.DrawSelf(canvas);
        if (!IsFocused || (Time.RealNow - _focusedAt) % (2 * BlinkTime) > BlinkTime) return;
        var end = FromScreen(Vector2.Transform(_label.TextEnd, _label.ToScreen));
        canvas.Fill(new Rectangle(end.X + 2, end.Y - _label.Font * 0.55f, 3, _label.Font * 1.1f), _label.Colour);
    }
}
