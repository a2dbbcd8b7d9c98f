using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>Players and rivals in the order of their results.</summary>
static class Standings
{
    public static List<Ranking> Of(Visit visit, IEnumerable<Ranking> rivals, IReadOnlyDictionary<long, int> scores, bool isLeastBest = false)
    {
        var players = scores.Select(score => Describe(visit, score.Key, score.Value)).OfType<Ranking>().ToList();
        var names = players.Select(player => player.nickname).Append(visit.Player.nickname).ToHashSet();         // or a namesake's place would be the player's
        List<Ranking> all = [.. players, .. rivals.Where(rival => !names.Contains(rival.nickname))];
        all = [.. isLeastBest ? all.OrderBy(row => row.score) : all.OrderByDescending(row => row.score)];
        for (int i = 0; i < all.Count; i++) all[i].rank = i + 1;
        return all;
    }

    // As they are now; who has left is not in it.
    static Ranking? Describe(Visit visit, long id, int score)
    {
        if ((id == visit.Id ? visit.Account : visit.Store.FindState(id)) is not { } account) return null;
        var player = account.player;
        return new() { nickname = player.nickname, lang = account.Country, pf_img = account.Picture, level = player.level, grade = player.grade, score = score };
    }

    /// <summary>The rank is -1 for who has no result.</summary>
    public static Ranking Mine(Visit visit, List<Ranking> all)
    {
        var mine = Describe(visit, visit.Id, 0)!;
        mine.rank = -1;
        return all.Find(row => row.nickname == mine.nickname) ?? mine;
    }

    public static List<Ranking> Best(List<Ranking> all) => [.. all.Take(CV_Define.SHOW_RANKING_LIST_COUNT)];
}
