using System.Globalization;
using Brinecast.Engine;

namespace Brinecast.Client;

public static partial class CV_Util
{
    /// <summary>The server's time, or the local time as long as no server has told its own.</summary>
    public static DateTime GetNowDateTime() =>
        CV_App.Instance.IsConnectServer() && TryReadTime(CV_App.Instance.ServerTime, out var time)
            ? time.AddSeconds(CV_App.Instance.FlowCompareServerTime)
            : CV_Time.GetNowDateTime();

    /// <summary>Reads a time from a reply. Returns the present time when the text is missing or isn't a time.</summary>
    public static DateTime GetDateTimeCheck(string? text) => TryReadTime(text, out var time) ? time : GetNowDateTime();

    /// <summary>What the player's own clock shows at a time of the server. It allows for summer time, and for a clock that is set wrong.</summary>
    public static DateTime ToLocal(DateTime serverTime)
    {
        var utc = serverTime.AddMinutes(Math.Round((CV_Time.GetNowUtc() - GetNowDateTime()).TotalMinutes));
        return TimeZoneInfo.ConvertTimeFromUtc(utc, World.Current.Clock.LocalTimeZone);
    }

    /// <summary>The day as the player's language writes it.</summary>
    public static string GetShortDate(DateTime day) => day.ToString(CV_Localization.GetCurrentLanguage() switch
    {
        "Korean" => "yyyy. M. d.",
        "Japanese" => "yyyy/MM/dd",
        "Chinese (Simplified)" or "Chinese (Traditional)" => "yyyy/M/d",
        "German" => "dd.MM.yyyy",
        _ => "dd/MM/yyyy"
    }, CultureInfo.InvariantCulture);

    /// <summary>Hours, minutes and seconds: "0:17:42". The hours go on past 24.</summary>
    public static string GetCountdownText(TimeSpan left) => $"{(int)left.TotalHours}:{left.Minutes:00}:{left.Seconds:00}";

    /// <summary>The time left until an event ends: days and hours, or on the last day hours and minutes.</summary>
    public static string GetEndText(TimeSpan left) => left.Days > 0
        ? CV_Localization.Format("Ranking_End_DayTime", eTextCategory.Ranking, left.Days, left.Hours)
        : CV_Localization.Format("Ranking_End_Time", eTextCategory.Ranking, left.Hours, left.Minutes);

    static bool TryReadTime(string? text, out DateTime time) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out time);
}
