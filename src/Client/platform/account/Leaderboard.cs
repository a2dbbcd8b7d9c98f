using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The score tables: the best season, and the best result in each kind of cup.</summary>
public static class Leaderboard
{
    public const string Season = "season";
    public static readonly eMasterCupType[] Cups = [eMasterCupType.QKX, eMasterCupType.BIG_FISH, eMasterCupType.TIME_ATTACK];

    public static string Of(eMasterCupType cup) => $"cup_{(int)cup}";
    public static bool IsBetter(string id, long score, long other) => id == Of(eMasterCupType.TIME_ATTACK) ? score < other : score > other;
}
