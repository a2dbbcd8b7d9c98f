using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

/// <summary>
/// The harbour's anglers, who take part in all cups and seasons: six villagers, and many cousins of villagers. The number of the cup or season is the
/// seed of their luck, so that all players see the same results.
/// </summary>
static class Rivals
{
    sealed record Rival(string Name, int Face);

    static readonly (string Name, int Villager)[] Families = [("Vane", 6), ("Knot", 3), ("Moss", 5), ("Peach", 4)];
    static readonly string[] Cousins =
    [
        "Alma", "Basil", "Clementine", "Dot", "Edwin", "Flora", "Gus", "Hattie", "Ivo", "Juniper", "Kit", "Lottie", "Milo", "Nell", "Otis", "Poppy",
        "Quill", "Rufus", "Saffron", "Tobias", "Una", "Vernon", "Winnie", "Yorick",
    ];

    // The levels of the villagers, by their numbers. Their cousins have lower ones. All are high enough for the cups.
    static readonly Dictionary<int, int> Levels = new() { [6] = 44, [5] = 43, [3] = 41, [7] = 40, [4] = 39, [8] = 38, [2] = 37 };
    const int LevelAboveCousins = 36;

    // The best come first.
    static readonly Rival[] All =
    [
        new("Sterling Vane", 6), new("Grandpa Moss", 5), new("Pim", 7), new("Dr. Peach", 4), new("Receipt", 8), new("Mayor Bucket", 2),
        .. Enumerable.Range(0, CV_Define.SHOW_RANKING_LIST_COUNT - 6).Select(CousinAt),
    ];

    // Every seventh first name comes next, and the families take turns. In the order of the alphabet, the rankings would read like a telephone book.
    static Rival CousinAt(int place)
    {
        int cousin = place * 7 % Cousins.Length;
        var (family, villager) = Families[(place + place / Cousins.Length) % Families.Length];
        return new($"{Cousins[cousin]} {family}", VillagerFace.CousinOf(villager, cousin));
    }

    /// <summary>
    /// The rivals who have a result by now. Half of it is skill, half luck. `./play --fights` tells what players reach: somebody skilled beats the
    /// best rival, and a beginner is in the middle.
    /// </summary>
    public static IEnumerable<Ranking> InCup(TableSet tables, CupDate date, int level, DateTime now)
    {
        var fish = tables.GetFish(date.Cup.FishIndex)!;
        double strength = StrengthAt(level);
        double passed = (now - date.Begin) / (date.End - date.Begin);
        for (int i = 0; i < All.Length; i++)
        {
            var chance = new Random(HashOf(date.Index, i));
            double skill = 0.5 * (1 - i / (double)All.Length) + 0.5 * chance.NextDouble();
            // Each result comes at a time of its own: from the third minute on, as a fight may take 90 seconds, to the very end.
            if (0.07 + 0.93 * chance.NextDouble() >= passed) continue;
            // The figures in these comments hold for low levels, at which strength is 1.
            int score = (eMasterCupType)date.Cup.MastercupType switch
            {
                // damage: 130 to 1020 a second until the time is up
                eMasterCupType.QKX => (int)(date.Cup.LimitTime * (130 + 890 * skill) * strength),
                // length: 0 to 88 percent of the way from the shortest to the longest
                eMasterCupType.BIG_FISH => fish.MinLength + (int)((fish.MaxLength - fish.MinLength) * 0.88 * skill * skill),
                // time: 4.2 to 1.45 milliseconds for each hit point of the fish. Better gear than that of level 42 hardly shortens a fight.
                _ => (int)(fish.Hp * (4.2 - 2.75 * skill) / StrengthAt(Math.Min(level, 42))),
            };
            yield return Describe(tables, i, score);
        }
    }

    /// <summary>
    /// The rivals with their points after this share of the season (0 to 1). They fish all through it, on some days more than on others. A few do as
    /// much as somebody skilled does in half an hour a day, most hardly anything, so that every player has neighbours in the list.
    /// `./play --economy` tells what places players reach.
    /// </summary>
    public static IEnumerable<Ranking> InSeason(TableSet tables, int season, double passed)
    {
        const int BestPoints = 200_000;
        int days = DateTime.DaysInMonth(season / 100, season % 100);
        for (int i = 0; i < All.Length; i++)
        {
            var chance = new Random(HashOf(season, i));
            double share = Math.Pow(1 - i / (double)All.Length, 5) * (0.7 + 0.3 * chance.NextDouble());
            double least = 5 + 15 * chance.NextDouble();            // with the same for all, the last nine would end with equal points
            double[] hours = [.. Enumerable.Range(0, days).Select(_ => chance.NextDouble())];       // spent fishing on each day
            double done = hours.Select((spent, day) => spent * Math.Clamp(passed * days - day, 0, 1)).Sum() / hours.Sum();
            int points = (int)((least + BestPoints * share) * done);
            if (points > 0) yield return Describe(tables, i, points);
        }
    }

    /// <summary>The levels that a rival shows, the same in cups, seasons and records.</summary>
    public static (int Level, int Grade) LevelOf(TableSet tables, int face)
    {
        int level = Math.Min(
            Levels.TryGetValue(face, out int ofVillager) ? ofVillager : LevelAboveCousins - Array.FindIndex(All, rival => rival.Face == face) / 4,
            tables.CharacterInfo.Count);
        return (level, Math.Max(1, Math.Min(level / 2, tables.UserGradeLevel.Count)));
    }

    static Ranking Describe(TableSet tables, int i, int score)
    {
        var (name, face) = All[i];
        var (level, grade) = LevelOf(tables, face);
        return new()
        {
            nickname = name, pf_img = VillagerFace.Write(face), lang = VillagerFace.HomeOf(tables, face), level = level, grade = grade, score = score,
        };
    }

    // How much more the rivals do with the gear that comes with a level.
    static double StrengthAt(int level) => 1 + 0.045 * Math.Max(0, level - 12);

    // Seeds for Random that lie side by side would give similar luck, so they are spread.
    static int HashOf(int occasion, int i)
    {
        uint hash = unchecked((uint)(occasion * 7919 + i * 104729));
        hash = unchecked((hash ^ hash >> 15) * 0x2c1b3c6d);
        return (int)(unchecked((hash ^ hash >> 12) * 0x297a2d39) >> 1);
    }
}
