using System.Globalization;

namespace Brinecast.Client;

/// <summary>
/// Writes numbers as the player's language does: 12,345 and 7.6, or 12.345 and 7,6. Whole numbers are grouped, unless they come with a format of
/// their own.
/// </summary>
public sealed class Numbers : IFormatProvider, ICustomFormatter
{
    static readonly Numbers
        English = new(",", ".", "%", ""),
        German = new(".", ",", "\u00A0%", "\u00A0"),
        French = new("\u00A0", ",", "\u00A0%", "\u00A0"),
        Indonesian = new(".", ",", "%", "\u00A0");

    readonly NumberFormatInfo _marks;
    readonly string _gap;                                            // stands between a number and its unit, unless that is the percent sign

    // Languages with a space before the percent sign write the euro sign in the same way after the number; the others write it before the number.
    Numbers(string group, string point, string percent, string gap)
    {
        _gap = gap;
        _marks = new()
        {
            NumberGroupSeparator = group,
            NumberDecimalSeparator = point,
            PercentSymbol = percent,
            CurrencyGroupSeparator = group,
            CurrencyDecimalSeparator = point,
            CurrencySymbol = percent.Replace('%', '€'),
            CurrencyPositivePattern = percent == "%" ? 0 : 1
        };
    }

    public static Numbers Current => CV_Localization.GetCurrentLanguage() switch
    {
        "German" => German,
        "Indonesian" => Indonesian,
        "French (France)" => French,
        _ => English
    };

    public static string Write(FormattableString text) => text.ToString(Current);
    public static string Percent(double value, string format = "0.#") => value.ToString(format, Current) + Unit("%");

    /// <summary>A unit as it follows a number, with the space of the language before it: 7.6% and 105m, or 7,6 % and 105 m.</summary>
    public static string Unit(string name) => name == "%" ? Current._marks.PercentSymbol : Current._gap + name;

    object? IFormatProvider.GetFormat(Type? type) =>
        type == typeof(ICustomFormatter) ? this
        : type == typeof(NumberFormatInfo) ? _marks
        : null;

    // Besides the usual formats, texts have two of their own: "{0:day|days}" gives the word that fits the number, and "{0:st|nd|rd|th}" the ending of
    // 1st, 2nd, 3rd and all others.
    string ICustomFormatter.Format(string? format, object? value, IFormatProvider? _) => format?.Split('|') switch
    {
        [var one, var many] => value is 1 or 1L || this == French && value is 0 or 0L ? one : many,
        [var first, var second, var third, var other] => value is int place && place % 100 is < 11 or > 13
            ? (place % 10) switch { 1 => first, 2 => second, 3 => third, _ => other }
            : other,
        _ => value is IFormattable number ? number.ToString(format ?? (value is int or long ? "N0" : null), _marks) : $"{value}"
    };
}
