using System.Globalization;

namespace Brinecast.Contract;

public class tb_EventDef : BaseTable<tb_EventDef>
{
    public string EventId, EventStartDate, EventEndDate, EventAttendanceId;

    // The year comes first, as in no other order everybody agrees on day and month.
    static readonly string[] Forms = ["yyyy-M-d H:mm:ss", "yyyy-M-d H:mm", "yyyy-M-d"];

    /// <summary>None when the cell holds no date: then the event doesn't take place. A day without a time counts whole.</summary>
    public DateTime? Start => DateOf(EventStartDate);
    public DateTime? End => DateOf(EventEndDate.Contains(':') ? EventEndDate : $"{EventEndDate} 23:59:59");

    static DateTime? DateOf(string cell) =>
        DateTime.TryParseExact(cell.Replace('/', '-'), Forms, CultureInfo.InvariantCulture, DateTimeStyles.AllowWhiteSpaces, out var date) ? date : null;
}
