using System.Globalization;
using Brinecast.Engine;

namespace Brinecast.Client;

public static partial class CV_Util
{
    /// <summary>The server's time, as far as one is known.</summary>
    public static DateTime GetNowDateTime() =>
        CV_App.Instance.IsConnectServer() && TryReadTime(CV_App.Instance.ServerTime, out var time) ? time.AddSeconds(CV_App.Instance.FlowCompareServerTime) : CV_Time.GetNowDateTime();

    /// <summary>The time that a reply tells, or now.</summary>
    public static DateTime GetDateTimeCheck(string? text) => TryReadTime(text, out var time) ? time : GetNowDateTime();

    /// <summary>A time of the server as the player's clock shows it, in summer or winter, and also a clock that is wrong.</summary>
    public static DateTime ToLocal(DateTime serverTime)
    {
        var utc = serverTime.AddMinutes(Math.Round((CV_Time.GetNowUtc() - GetNowDateTime()).TotalMinutes));
        return TimeZoneInfo.ConvertTimeFromUtc(utc, World.Current.Clock.LocalTimeZone);
    }

    /// <summary>As the player's language writes a day.</summary>
    public static string GetShortDate(DateTime day) => day.ToString(CV_Localization.GetCurrentLanguage() switch
    {
        "Korean" => "yyyy. M. d.",
        "Japanese" => "yyyy/MM/dd",
        "Chinese (Simplified)" or "Chinese (Traditional)" => "yyyy/M/d",
        "German" => "dd.MM.yyyy",
        _ => "dd/MM/yyyy"
    }, CultureInfo.InvariantCulture);

    /// <summary>"0:17:42", counting on past a day.</summary>
    public static string GetCountdownText(TimeSpan left) => $"{(int)left.TotalHours}:{left.Minutes:00}:{left.Seconds:00}";

    /// <summary>For what ends in days or hours.</summary>
    public static string GetEndText(TimeSpan left) => left.Days > 0
        ? CV_Localization.Format("Ranking_End_DayTime", eTextCategory.Ranking, left.Days, left.Hours) : CV_Localization.Format("Ranking_End_Time", eTextCategory.Ranking, left.Hours, left.Minutes);

    static bool TryReadTime(string? text, out DateTime time) => DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out time);
}
