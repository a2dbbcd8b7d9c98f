using Brinecast.Contract;

namespace Brinecast.Client;

// One place in a ranking.
public class RankingInfoDesc(Ranking row)
{
    public readonly int Rank = row.rank, UserLevel = row.level, UserGrade = row.grade, UserScore = row.score;       // Rank -1: no place yet
    public readonly string coutryMark = row.lang ?? "", UserNickname = row.nickname ?? "", ShownName = PlayerName.Of(row.nickname, row.pf_img), pf_img = row.pf_img ?? "";

    public static List<RankingInfoDesc> ListOf(List<Ranking>? rows) => [.. (rows ?? []).Select(row => new RankingInfoDesc(row))];

    // The player's own, also when the server tells of none.
    public static RankingInfoDesc Mine(Ranking? row) => new(row ?? new()
    {
        rank = 0, lang = CV_DeviceLocale.GetCountry().ToLowerInvariant(), level = 1, grade = 1, nickname = CV_DataManager.Instance.playerData.nickName,
    });
}

// How the ends of a rank band are meant.
public enum RankRewardChartType { None, FixedValue_FixedValue, PercentValue_PercentValue, FixedValue_PercentValue, PercentValue_FixedValue }

// What a band of places pays.
public class RankingRewardDesc(RankRewardRecord row)
{
    public readonly RankRewardChartType RankRewardChartType = Enum.IsDefined((RankRewardChartType)row.rank_type) ? (RankRewardChartType)row.rank_type : RankRewardChartType.None;
    public readonly int RankingRewardIdx = row.index, MinValue = row.min_rank, MaxValue = row.max_rank;
    public readonly int[] RewardType = [.. row.reward_type ?? []], RewardIndex = [.. row.reward_index ?? []], RewardCount = [.. row.reward_count ?? []];

    public static List<RankingRewardDesc> ListOf(List<RankRewardRecord>? rows) => [.. (rows ?? []).Select(row => new RankingRewardDesc(row))];
}
