using System.Globalization;

namespace Brinecast.Client;

public static partial class CV_Util
{
    // The server's time, as far as one is known.
    public static DateTime GetNowDateTime() =>
        CV_App.Instance.IsConnectServer() && TryReadTime(CV_App.Instance.ServerTime, out var time) ? time.AddSeconds(CV_App.Instance.FlowCompareServerTime) : CV_Time.GetNowDateTime();

    // The time that a reply tells, or now.
    public static DateTime GetDateTimeCheck(string? text) => TryReadTime(text, out var time) ? time : GetNowDateTime();

    // A time of the server as the player's clock shows it.
    public static DateTime ToLocal(DateTime serverTime) => serverTime.AddMinutes(Math.Round((CV_Time.GetNowDateTime() - GetNowDateTime()).TotalMinutes));

    static bool TryReadTime(string? text, out DateTime time) => DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.None, out time);
}
