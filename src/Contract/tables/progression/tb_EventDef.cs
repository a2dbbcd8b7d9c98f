using System.Globalization;

namespace Brinecast.Contract;

public class tb_EventDef : BaseTable<tb_EventDef>
{
    public string EventId, EventStartDate, EventEndDate, EventAttendanceId;

    // The year has to come first: 5/6/2026 would be the fifth of June to some and the sixth of May to others.
    static readonly string[] Forms = ["yyyy-M-d H:mm:ss", "yyyy-M-d H:mm", "yyyy-M-d"];

    /// <summary>Null when the cell has no date: then the event doesn't take place. An end without a time of day is the end of that day.</summary>
    public DateTime? Start => DateOf(EventStartDate);
    public DateTime? End => DateOf(EventEndDate.Contains(':') ? EventEndDate : $"{EventEndDate} 23:59:59");

    static DateTime? DateOf(string cell) =>
        DateTime.TryParseExact(cell.Replace('/', '-'), Forms, CultureInfo.InvariantCulture, DateTimeStyles.AllowWhiteSpaces, out var date)
            ? date
            : null;
}
