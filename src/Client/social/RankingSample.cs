/*
 * Fills the view models of the cups and the seasons with invented data, so that views can be drawn
 * without a server. The data goes through the same update methods as the server's replies and is
 * converted in the same way. One list of nine rows serves the cup's ranking and the season's, and
 * its fourth row is the player. Fill overwrites the shared view models and the player's nickname,
 * and it needs the tables to be loaded.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Made-up cups and rankings, which views show in ShowSample.</summary>
static class RankingSample
{
    public static void Fill()
    {
        var tables = TableData.Instance;
        var now = CV_Util.GetNowDateTime();
        // Has to equal the name in the fourth row, because RankingLine knows the player's own row
        // by the nickname.
        CV_DataManager.Instance.playerData.SetUserNickName("Odile");
        (string Name, int Face)[] anglers =
        [
            ("Sterling Vane", 6), ("Grandpa Moss", 5), ("Clementine Knot", 302), ("Odile", 0), ("Pim", 7),
            ("Receipt", 8), ("Tobias Peach", 419), ("Basil Vane", 601), ("Mayor Bucket", 2),
        ];
        // Odile, at i = 3, gets rank 4, score 24680 - 3 * 1307 = 20759, level 15 and grade 9. Face
        // 0 means no picture.
        List<Ranking> rows = [.. anglers.Select((who, i) => new Ranking
        {
            rank = i + 1, score = 24680 - i * 1307, nickname = who.Name, pf_img = who.Face == 0 ? "" : VillagerFace.Write(who.Face),
            lang = tables.Stage.Objects[i].Flag, level = 12 + i % 5, grade = 6 + i,
        })];
        var cups = GameIoc.MasterCupViewModel;
        // Half-hour cups, one after the other. The one at i = 3 began 12 minutes ago and ends in
        // 18, when the next begins. The statuses are END twice, WAITING_RESULT, IN_PROGRESS, then
        // PREPARING twice.
        cups.UpdateMasterCupSchedule([.. Enumerable.Range(0, 6).Select(i => new MasterCupSchedule
        {
            mts_idx = i + 1, status = i < 2 ? 4 : i == 2 ? 2 : i == 3 ? 1 : 0,
            begin_date = WireTime.Write(now.AddMinutes((i - 3) * 30 - 12)), end_date = WireTime.Write(now.AddMinutes((i - 3) * 30 + 18)),
            master_cup = Describe(tables.Mastercup.Objects[i % 3], hasJoined: i == 3),
        })]);
        cups.SelectMstCupType = CV_Enum.eMasterCupType.BIG_FISH;
        // Status 1 keeps the renewal clock running. The reward index is that of the table's third
        // row, which is among the five rows taken below, so the chart has a row to mark.
        cups.UpdateSelectMasterCupInfo(new()
        {
            mts_status = 1, rankings = rows, player_rank = rows[3],
            next_renew_time = WireTime.Write(now.AddSeconds(49)), player_reward_index = tables.MastercupReward.Objects[2].Index,
        });
        cups.UpdateMasterCupRankRewardInfo([.. tables.MastercupReward.Take(5).Select(row => new RankRewardRecord
        {
            index = row.Index, rank_type = row.RankType, min_rank = row.MinRank, max_rank = row.MaxRank,
            reward_type = [.. row.RewardType], reward_index = [.. row.RewardIndex], reward_count = [.. row.RewardCount],
        })]);
        cups.masterCupRankingForInGame = rows[..3];
        var season = GameIoc.RankingViewModel;
        // Season 2 of 3 is the chosen one, which leaves a season on either side to leaf to.
        season.Update(new()
        {
            seasons = [.. Enumerable.Range(1, 3).Select(month => new RankingSeason
            {
                idx = month, year = now.Year, seq = month, status = month < 3 ? 3 : 1, end_date = WireTime.Write(now.AddDays(6.3)),
            })],
            season_idx = 2, rankings = rows, player_rank = rows[3], player_rank_index = 3,
        });
        season.UpdateRewardChart([.. tables.RankReward.Select(row => new RankRewardRecord
        {
            index = row.Index, rank_type = row.RankType, min_rank = row.MinRank, max_rank = row.MaxRank,
            reward_type = [.. row.RewardType], reward_index = [.. row.RewardIndex], reward_count = [.. row.RewardCount],
        })]);

        // The player's row is set in cups without joining too; the cup view reads it only when
        // player_joined is set.
        MasterCup Describe(tb_Mastercup cup, bool hasJoined) => new()
        {
            index = cup.Index, mastercup_type = cup.MastercupType, min_level = cup.MinLevel, max_level = cup.MaxLevel,
            fish_index = cup.FishIndex, stage = cup.Stage, player_joined = hasJoined, player_rank = rows[3],
        };
    }
}
