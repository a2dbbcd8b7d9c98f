using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>The lists of players and rivals in the order of their results.</summary>
static class Standings
{
    public static List<Ranking> Of(Visit visit, IEnumerable<Ranking> rivals, IReadOnlyDictionary<long, int> scores, bool isLeastBest = false)
    {
        var players = scores.Select(score => Describe(visit, score.Key, score.Value)).OfType<Ranking>().ToList();
        // A rival with the name of a player is left out: the player would be taken for the rival, as places are found by name.
        var names = players.Select(player => player.nickname).Append(visit.Player.nickname).ToHashSet();
        List<Ranking> all = [.. players, .. rivals.Where(rival => !names.Contains(rival.nickname))];
        all = [.. isLeastBest ? all.OrderBy(row => row.score) : all.OrderByDescending(row => row.score)];
        for (int i = 0; i < all.Count; i++) all[i].rank = i + 1;
        return all;
    }

    // The player as the others see them. Null when the account was deleted.
    static Ranking? Describe(Visit visit, long id, int score)
    {
        if ((id == visit.Id ? visit.Account : visit.Store.PublicPartOf(id)) is not { } account) return null;
        var player = account.player;
        return new()
        {
            nickname = player.nickname, lang = account.Country, pf_img = account.Picture, level = player.level, grade = player.grade, score = score,
        };
    }

    /// <summary>The player's own row. Its rank is -1 when the player has no result.</summary>
    public static Ranking Mine(Visit visit, List<Ranking> all)
    {
        var mine = Describe(visit, visit.Id, 0)!;
        mine.rank = -1;
        return all.Find(row => row.nickname == mine.nickname) ?? mine;
    }

    public static List<Ranking> Best(List<Ranking> all) => [.. all.Take(CV_Define.SHOW_RANKING_LIST_COUNT)];
}
