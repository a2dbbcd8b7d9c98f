using System.Globalization;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The local time, by the game's own clock: setting the computer's clock while the game runs changes nothing. Measure spans in UTC, since local time
/// jumps twice a year.
/// </summary>
public static class CV_Time
{
    const string SaveTimeName = "CV_SaveTime";

    public static DateTime GetNowDateTime() => World.Current.Clock.GetLocalNow().DateTime;
    public static DateTime GetNowUtc() => World.Current.Clock.GetUtcNow().UtcDateTime;

    public static void SaveSaveTime() => CV_PlayerPrefs.SetString(SaveTimeName, GetNowUtc().ToString("O", CultureInfo.InvariantCulture));

    /// <summary>
    /// The seconds since SaveSaveTime was called. With compare it returns what is left of a wait of that many seconds. If no time was saved, it
    /// counts from the year 1.
    /// </summary>
    public static double DoElapsedTime(double compare = 0)
    {
        string text = CV_PlayerPrefs.GetString(SaveTimeName);
        DateTime.TryParseExact(text, "O", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var saved);
        double elapsed = (GetNowUtc() - saved).TotalSeconds;
        return compare == 0 ? elapsed : Math.Max(0, compare - elapsed);
    }
}
