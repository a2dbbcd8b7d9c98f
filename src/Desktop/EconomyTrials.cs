using Brinecast.Contract;

namespace Brinecast.Desktop;

enum Spending { Wise, Reckless, None }

/// <summary>How a made-up player plays: how often and long a day, how well, and how they spend what they earn. Nobody pays with real money.</summary>
sealed record Habit(string Name, int Sessions, int MinutesEach, bool IsSkilled = false, Spending Spending = Spending.Wise, bool WatchesVideos = true)
{
    public double Catches => IsSkilled ? 1 : 0.8;        // the share of fishes that are landed with the usual gear
    public double FightSeconds => IsSkilled ? 20 : 40;
}

/// <summary>Helps to tune prices and rewards: made-up players play for days by the server's own rules, and a table tells what they own.</summary>
static class EconomyTrials
{
    static readonly Habit[] Habits =
    [
        new("beginner, half an hour a day", 1, 30),
        new("beginner, a quarter of an hour a day", 1, 15),
        new("beginner, half an hour a day, watches no videos", 1, 30, WatchesVideos: false),
        new("beginner, half an hour a day, buys whatever there is", 1, 30, Spending: Spending.Reckless),
        new("beginner, half an hour a day, buys nothing", 1, 30, Spending: Spending.None),
        new("only sends partners out, four times a day", 4, 0),
        new("keen and skilled, two hours a day", 4, 30, IsSkilled: true),
    ];

    public static void Run(int days, Action<string> write)
    {
        var tables = TableReader.ReadFolder(ContentFolder.Tables);
        foreach (var report in Habits.AsParallel().WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(habit => Play(habit, days, tables)))
            foreach (string line in report) write(line);
    }

    static List<string> Play(Habit habit, int days, TableSet tables)
    {
        using var angler = new TrialAngler(habit, tables);
        List<string> report =
        [
            "",
            habit.Name,
            $"{"",-9}{"level",5}  {"water",-18}{"coins",8}{"coral",7}{"pearls",7}{"a day",8}{"casts",7}{"species",8}  {"rod",-18}saves for",
        ];
        angler.Play(TimeSpan.FromHours(1));              // everybody plays a new game for an hour at first
        report.Add($"{"an hour",-9}{angler}");
        for (int day = 1; day <= days; day++)
        {
            angler.Sleep();
            for (int session = 0; session < habit.Sessions; session++)
                angler.Play(TimeSpan.FromMinutes(habit.MinutesEach));
            if (day is 1 or 3 or 7 or 14 || day % 30 == 0 || day == days) report.Add($"{$"day {day}",-9}{angler}");
        }
        var places = angler.Seasons.Select(mine => mine.rank < 0 ? "none" : $"{mine.rank} with {mine.score} points");
        report.Add($"place in the season: {string.Join(", ", places)}");
        report.Add($"new waters on day: {string.Join(", ", angler.NewWaters.Select(water => $"{water.Value} {water.Key}"))}");
        return report;
    }
}
