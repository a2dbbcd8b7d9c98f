using System.Globalization;

namespace Brinecast.Contract;

public class tb_MastercupTime : BaseTable<tb_MastercupTime>
{
    public string[] Time1;
    public int MastercupId1;
    public string[] Time2;
    public int MastercupId2;
    public string[] Time3;
    public int MastercupId3;
    public string[] Time4;
    public int MastercupId4;

    static readonly string[] Forms = [@"h\:mm", @"h\:mm\:ss"];

    /// <summary>The cups of the row, up to four. Hours is null where the cell isn't two times of day; that cup doesn't take place.</summary>
    public IEnumerable<(int Cup, (TimeSpan Begin, TimeSpan End)? Hours)> Cups =>
        from place in new (int Cup, string[] Times)[] { (MastercupId1, Time1), (MastercupId2, Time2), (MastercupId3, Time3), (MastercupId4, Time4) }
        where place.Cup != 0
        select (place.Cup, HoursOf(place.Times));

    static (TimeSpan, TimeSpan)? HoursOf(string[] times) => times.Select(TimeOf).ToArray() is [{ } begin, { } end] ? (begin, end) : null;
    static TimeSpan? TimeOf(string text) => TimeSpan.TryParseExact(text.Trim(), Forms, CultureInfo.InvariantCulture, out var time) ? time : null;
}
