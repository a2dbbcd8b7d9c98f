using Brinecast.Engine;

namespace Brinecast.Client;

// The local time, by the game's own clock: setting the machine's clock back or forth changes nothing. Spans are to be measured in UTC, since local
// time jumps twice a year.
public static class CV_Time
{
    public static DateTime GetNowDateTime() => World.Current.Clock.GetLocalNow().LocalDateTime;
    public static DateTime GetNowUtc() => World.Current.Clock.GetUtcNow().UtcDateTime;
}
