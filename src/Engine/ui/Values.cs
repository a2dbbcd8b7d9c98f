using System.Globalization;
using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>A colour, or two that run from top to bottom: "white", "#ffd440 #ff9a2a", "navy*0.5" (half transparent).</summary>
public readonly record struct Paint(Color Top, Color Bottom)
{
    public static readonly Paint White = new(Color.White, Color.White);

    public static implicit operator Paint(string text) => Parse(text);

    public static Paint Parse(string text)
    {
        string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length is 0 or > 2) throw new FormatException("a paint has one or two colours");
        return new Paint(ParseColour(parts[0]), ParseColour(parts[^1]));
    }

    /// <summary>Reads a paint from text that nobody has checked. Null when it is none.</summary>
    public static Paint? Read(string text)
    {
        try { return Parse(text); }
        catch (Exception e) when (e is FormatException or OverflowException) { return null; }
    }

    static Color ParseColour(string text)
    {
        string[] parts = text.Split('*');
        var colour = parts[0].StartsWith('#') ? Hex(parts[0][1..])
            : Styles.Current.Colours.TryGetValue(parts[0], out var named) ? named
            : throw new FormatException($"no colour '{parts[0]}'");
        return parts.Length == 1 ? colour : colour with { A = (byte)(colour.A * Values.Number(parts[1])) };
    }

    static Color Hex(string digits)
    {
        if (digits.Length is not (6 or 8)) throw new FormatException($"a colour has 6 or 8 digits, unlike '#{digits}'");
        uint v = uint.Parse(digits.Length == 6 ? digits + "ff" : digits, NumberStyles.HexNumber);
        return new Color((byte)(v >> 24), (byte)(v >> 16), (byte)(v >> 8), (byte)v);
    }
}

/// <summary>
/// The part of the parent that a widget holds on to, as fractions with y up. In words: "top left", "bottom", "center";
/// "fill" stretches the axis that no other word names: "fill", "top fill", "left fill". In numbers: "x y" or "x0 y0 x1 y1".
/// </summary>
public readonly record struct Anchor(Vector2 Min, Vector2 Max)
{
    public static readonly Anchor Center = new(new(0.5f), new(0.5f)), Fill = new(Vector2.Zero, Vector2.One);

    public bool FillsX => Min.X != Max.X;
    public bool FillsY => Min.Y != Max.Y;

    public static Anchor Parse(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length > 0 && (char.IsDigit(words[0][0]) || words[0][0] == '-'))
        {
            float[] n = [.. words.Select(Values.Number)];
            return n.Length == 2 ? new(new(n[0], n[1]), new(n[0], n[1])) : new(new(n[0], n[1]), new(n[2], n[3]));
        }
        float? x = null, y = null;
        bool fill = false;
        foreach (string word in words)
            switch (word)
            {
                case "left": x = 0; break;
                case "right": x = 1; break;
                case "bottom": y = 0; break;
                case "top": y = 1; break;
                case "fill": fill = true; break;
                case "center": break;
                default: throw new FormatException($"no anchor '{word}'");
            }
        float low = fill ? 0 : 0.5f, high = fill ? 1 : 0.5f;
        return new(new(x ?? low, y ?? low), new(x ?? high, y ?? high));
    }
}

/// <summary>Distances from the four edges: "12", "12 8" (sides, then top and bottom) or "left top right bottom".</summary>
public readonly record struct Inset(float Left, float Top, float Right, float Bottom)
{
    public float Width => Left + Right;
    public float Height => Top + Bottom;

    public static Inset Parse(string text)
    {
        float[] n = [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Values.Number)];
        return n.Length switch
        {
            1 => new(n[0], n[0], n[0], n[0]),
            2 => new(n[0], n[1], n[0], n[1]),
            4 => new(n[0], n[1], n[2], n[3]),
            _ => throw new FormatException("an inset has 1, 2 or 4 numbers")
        };
    }
}

/// <summary>Turns the text of an attribute into the type of the property that it sets.</summary>
public static class Values
{
    public static object Parse(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        if (type == typeof(bool)) return bool.Parse(text);
        if (type == typeof(int)) return int.Parse(text, CultureInfo.InvariantCulture);
        if (type == typeof(float)) return Number(text);
        if (type == typeof(Vector2))
        {
            string[] n = text.Split(' ');
            return new Vector2(Number(n[0]), Number(n[^1]));
        }
        if (type == typeof(Paint)) return Paint.Parse(text);
        if (type == typeof(Anchor)) return Anchor.Parse(text);
        if (type == typeof(Inset)) return Inset.Parse(text);
        if (type == typeof(Paint[])) return text.Split(' ').Select(Paint.Parse).ToArray();
        if (type.IsEnum) return Enum.Parse(type, text, ignoreCase: true);
        throw new FormatException($"attributes of type {type.Name} are not supported");
    }

    internal static float Number(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
        ? number
        : throw new FormatException(text.Contains(',') ? "write a blank between two numbers, no comma" : $"'{text}' is no number");
}
