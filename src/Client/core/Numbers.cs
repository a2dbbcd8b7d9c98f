using System.Globalization;

namespace Brinecast.Client;

// Writes numbers as the player's language does: 12,345.6 or 12.345,6. Whole numbers are grouped, unless they come with a format of their own.
public sealed class Numbers : IFormatProvider, ICustomFormatter
{
    static readonly Numbers English = new(",", "."), German = new(".", ","), French = new("\u00A0", ",");

    readonly NumberFormatInfo _marks;

    Numbers(string group, string point) => _marks = new()
    {
        NumberGroupSeparator = group, NumberDecimalSeparator = point,
    };

    public static Numbers Current => CV_Localization.GetCurrentLanguage() switch
    {
        "German" or "Indonesian" => German,
        "French (France)" => French,
        _ => English
    };

    public static string Write(FormattableString text) => text.ToString(Current);

    object? IFormatProvider.GetFormat(Type? type) => type == typeof(ICustomFormatter) ? this : type == typeof(NumberFormatInfo) ? _marks : null;

    // "{0:day|days}" is the word that goes with the number.
    string ICustomFormatter.Format(string? format, object? value, IFormatProvider? _) =>
        format?.Split('|') is [var one, var many] ? value is 1 or 1L ? one : many
        : value is IFormattable number ? number.ToString(format ?? (value is int or long ? "N0" : null), _marks) : $"{value}";
}
