using Brinecast.Contract;

namespace Brinecast.Server;

enum CupStatus { Preparing, InProgress, WaitingResult, InSettlement, End }

/// <summary>One cup on one day, with its times in UTC.</summary>
sealed record CupDate(tb_Mastercup Cup, DateTime Begin, DateTime End)
{
    // How long after a cup's end a fight that began in time still counts.
    static readonly TimeSpan Counting = TimeSpan.FromMinutes(3);

    // The minute in which the cup begins. Two cups that began in the same one would be taken for one cup.
    public int Index => (int)(Begin - DateTime.UnixEpoch).TotalMinutes;
    public DateTime Result => End + Counting;            // when the result is final

    public CupStatus StatusAt(DateTime now) =>
        now < Begin ? CupStatus.Preparing
        : now < End ? CupStatus.InProgress
        : now < Result ? CupStatus.WaitingResult
        : CupStatus.End;
}

/// <summary>When the cups take place. The timetable is the same each day.</summary>
static class CupCalendar
{
    const int Over = 3, Ahead = 2;                       // how many cups the players see before and after the running one

    public static List<CupDate> Around(TableSet tables, DateTime now)
    {
        var dates = Enumerable.Range(-1, 3).SelectMany(day => On(tables, now.Date.AddDays(day))).OrderBy(date => date.Begin).ToList();
        int next = dates.FindIndex(date => date.End > now);
        return next < 0 ? [] : dates[Math.Max(0, next - Over)..Math.Min(dates.Count, next + 1 + Ahead)];
    }

    public static CupDate? Find(TableSet tables, int index) =>
        index < 0 ? null : On(tables, DateTime.UnixEpoch.AddMinutes(index).Date).FirstOrDefault(date => date.Index == index);

    /// <summary>Which cup of its day it is, from 1.</summary>
    public static int NumberOf(TableSet tables, CupDate date) => On(tables, date.Begin.Date).Count(other => other.Begin <= date.Begin);

    // The cups that begin on this day. One that ends at an earlier time of day than it begins ends on the next day.
    static IEnumerable<CupDate> On(TableSet tables, DateTime day) =>
        from row in tables.MastercupTime
        from place in row.Cups
        let cup = tables.Mastercup.FirstOrDefault(cup =>
            cup.MastercupId == place.Cup && tables.GetFish(cup.FishIndex) != null && tables.GetStage(cup.Stage) != null)
        where cup != null && place.Hours != null
        let time = place.Hours!.Value
        let lastDay = time.End > time.Begin ? day : day.AddDays(1)
        select new CupDate(cup, day + time.Begin, lastDay + time.End);
}
