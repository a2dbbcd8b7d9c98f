using System.Globalization;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The local time, by the game's own clock: setting the machine's clock back or forth changes nothing. Spans are to be measured in UTC, since local
/// time jumps twice a year.
/// </summary>
public static class CV_Time
{
    const string SaveTimeName = "CV_SaveTime";

    public static DateTime GetNowDateTime() => World.Current.Clock.GetLocalNow().DateTime;
    public static DateTime GetNowUtc() => World.Current.Clock.GetUtcNow().UtcDateTime;

    public static void SaveSaveTime() => CV_PlayerPrefs.SetString(SaveTimeName, GetNowUtc().ToString("O", CultureInfo.InvariantCulture));

    /// <summary>The seconds since SaveSaveTime, or, of a wait of so many seconds, those that are left. Without a saved time it is as long ago as can be.</summary>
    public static double DoElapsedTime(double compare = 0)
    {
        DateTime.TryParseExact(CV_PlayerPrefs.GetString(SaveTimeName), "O", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var saved);
        double elapsed = (GetNowUtc() - saved).TotalSeconds;
        return compare == 0 ? elapsed : Math.Max(0, compare - elapsed);
    }
}
