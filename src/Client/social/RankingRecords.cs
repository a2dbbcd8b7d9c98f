using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>One place in a ranking. A player without a place yet has a Rank below 1.</summary>
public class RankingInfoDesc(Ranking row)
{
    public readonly int Rank = row.rank, UserLevel = row.level, UserGrade = row.grade, UserScore = row.score;
    public readonly string coutryMark = row.lang ?? "", UserNickname = row.nickname ?? "";
    public readonly string ShownName = PlayerName.Of(row.nickname, row.pf_img), pf_img = row.pf_img ?? "";

    public static List<RankingInfoDesc> ListOf(List<Ranking>? rows) => [.. (rows ?? []).Select(row => new RankingInfoDesc(row))];

    /// <summary>The player's own place, also when the server doesn't send one.</summary>
    public static RankingInfoDesc Mine(Ranking? row) => new(row ?? new()
    {
        rank = 0, lang = CV_DeviceLocale.GetCountry().ToLowerInvariant(), level = 1, grade = 1,
        nickname = CV_DataManager.Instance.playerData.nickName,
    });
}

/// <summary>Whether the first and the last place of a band are given as numbers or as percentages of all players.</summary>
public enum RankRewardChartType { None, FixedValue_FixedValue, PercentValue_PercentValue, FixedValue_PercentValue, PercentValue_FixedValue }

/// <summary>What a band of places pays.</summary>
public class RankingRewardDesc(RankRewardRecord row)
{
    public readonly RankRewardChartType RankRewardChartType =
        Enum.IsDefined((RankRewardChartType)row.rank_type) ? (RankRewardChartType)row.rank_type : RankRewardChartType.None;
    public readonly int RankingRewardIdx = row.index, MinValue = row.min_rank, MaxValue = row.max_rank;
    public readonly int[] RewardType = [.. row.reward_type ?? []];
    public readonly int[] RewardIndex = [.. row.reward_index ?? []], RewardCount = [.. row.reward_count ?? []];

    public static List<RankingRewardDesc> ListOf(List<RankRewardRecord>? rows) => [.. (rows ?? []).Select(row => new RankingRewardDesc(row))];
}
