/*
 * Draws the prize charts of a cup and of a season, with one cell for a band of places. The two
 * charts choose the title and the view model to read, then PrizeChart.Fill pairs the rows with a
 * mark for the player's own, and RankingRewardInfoViewController draws each pair. No chart sends a
 * request, so the rows have to be loaded before Show.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

public sealed record RankingPrize(RankingRewardDesc Row, bool IsMine);

/// <summary>What a band of places pays; the player's own is marked.</summary>
public sealed class RankingRewardInfoViewController : Cell<RankingPrize>
{
    readonly PlacePlate _place;
    readonly Label _rankText;
    readonly Widget _willRecieveObj;
    readonly List<ItemSlot> _rewardInfo = [];

    protected override void Show(RankingPrize prize)
    {
        var row = prize.Row;
        // A medal stands for one single place: a band from 2 to 2 gets one, a band from 1 to 3
        // gets a text.
        bool isMedal = row.MinValue == row.MaxValue && row.MinValue is >= 1 and <= 3;
        _place.Active = isMedal;
        if (isMedal) _place.Show(row.MinValue);
        // The type's number picks the text, and None is raised to 1, so it shares the text of
        // FixedValue_FixedValue. Type 1 with a last place of 10 formats Ranking_List_1 with 10.
        _rankText.Text = isMedal ? ""
            : CV_Localization.Format($"Ranking_List_{Math.Max(1, (int)row.RankRewardChartType)}", eTextCategory.Ranking, row.MaxValue);
        _willRecieveObj.Active = prize.IsMine;
        // Runs over the slots, not the rewards. Beyond the end of the rewards ElementAtOrDefault
        // gives 0, which hides the slot just as an index of 0 does.
        for (int i = 0; i < _rewardInfo.Count; i++)
        {
            _rewardInfo[i].Active = row.RewardIndex.ElementAtOrDefault(i) != 0;
            // RewardCount is read at the same position, so it needs an entry wherever RewardIndex
            // isn't 0.
            if (_rewardInfo[i].Active) _rewardInfo[i].Show(row.RewardIndex[i], row.RewardCount[i]);
            // A touch on money opens no card here.
            _rewardInfo[i].Touchable = row.RewardType.ElementAtOrDefault(i) != (int)Contract.CV_Enum.eItemType.ConsumeItem;
        }
    }

    public override void ShowSample() => Shown = new(new(new()
    {
        index = 1, rank_type = 1, min_rank = 4, max_rank = 10,
        reward_type = [0, 0, 21], reward_index = [6301, 6201, 5802], reward_count = [40, 150, 1],
    }), true);
}

/// <summary>The chart of prizes of a cup or of the season.</summary>
public abstract class PrizeChart : ViewController
{
    readonly ScrollList _scrollRect;
    protected readonly Label _title;

    /// <summary>
    /// Compares the row's own index with the player's reward index, not with the player's place.
    /// </summary>
    protected void Fill(IEnumerable<RankingRewardDesc> rows, int mine) =>
        _scrollRect.Show([.. rows.Select(row => new RankingPrize(row, row.RankingRewardIdx == mine))]);

    void OnClose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.Pop(this);
    }

    public override void OnBackKey() => OnClose();
}

public sealed class Ranking_PopupRewardInfo : PrizeChart
{
    static RankingViewModel Ranking => GameIoc.RankingViewModel;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        _title.Text = CV_Localization.GetText("Ranking_Prizes", eTextCategory.Ranking);
        Fill(Ranking.RankingRewardChart, Ranking.SelectedSeason?.RewardIndex ?? 0);
    }

    public override void ShowSample()
    {
        RankingSample.Fill();
        Show(new());
    }
}

public sealed class MasterCup_PopupRankRewardInfo : PrizeChart
{
    static MasterCupViewModel Cups => GameIoc.MasterCupViewModel;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        _title.Text = CV_Localization.GetText(Cups.SelectMstCupType switch
        {
            Contract.CV_Enum.eMasterCupType.TIME_ATTACK => "MasterCup_TimeAttack_reward",
            Contract.CV_Enum.eMasterCupType.BIG_FISH => "MasterCup_Big_reward",
            _ => "MasterCup_Qkx_reward",
        }, eTextCategory.MasterCup);
        // Reads two replies, the chart and the ranking, so both have to be there before this popup
        // opens.
        Fill(Cups.RankingRewardChart, Cups.SelectedRanking.RewardIndex);
    }

    public override void ShowSample()
    {
        RankingSample.Fill();
        Show(new());
    }
}
