/*
 * Shows a season's ranking, the player's own place in it and the way to the neighbouring seasons.
 * SetupView draws the whole view from RankingViewModel; it runs on Show and again when the ranking
 * of another season has arrived. Show sends no request, so a season has to be loaded before the
 * view opens.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows the best anglers of a season. The player can leaf through the seasons.</summary>
public sealed class RankingViewController : ViewController
{
    readonly ScrollList _scrollRect;
    readonly Label InfoText, EndDateText, NoRankText, TitleText, SeasonText;
    readonly Button PrevBtn, NextBtn, RewardedBtn;
    readonly RankingLine _myRankingGroup;

    static RankingViewModel Ranking => GameIoc.RankingViewModel;
    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Ranking);

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        TutorialManager.Instance.CheckContentsTutorial(eContentsTutorialType.Ranking);
        SetupView();
    }

    void SetupView()
    {
        // Needs both the ranking and the description of its season. If either is missing, the view
        // is left as it is.
        if (Ranking.SelectedSeason is not { } selected || Ranking.GetRankingSeasonInfo() is not { } season) return;
        InfoText.Text = Text("Ranking_Description");
        TitleText.Text = CV_Localization.Format("Ranking_Season", eTextCategory.Ranking, $"{season.SeasonYear}");
        SeasonText.Text = $"{season.SeasonOrder}";
        EndDateText.Text = EndText(season);
        // The default kind stands for no cup, so the lines show the season's points.
        _scrollRect.Show(RankingPlace.ListOf(selected.RankingList, default));
        NoRankText.Text = selected.RankingList.Count == 0 ? Text("Ranking_List_None") : "";
        _myRankingGroup.Show(selected.MyRankingInfo.Rank, selected.MyRankingInfo, default);
        RewardedBtn.Interactable = Ranking.IsWhetherRankingReward();
        // Neighbour gives null where there is no season to leaf to; Leaf makes the same test
        // before it sends a request.
        PrevBtn.Interactable = Ranking.Neighbour(-1) != null;
        NextBtn.Interactable = Ranking.Neighbour(1) != null;
    }

    static string EndText(RankingSeasonDesc season)
    {
        // The season's state goes before the clock: a season that is being settled counts as
        // ended, whatever its end date says.
        if (season.SeasonState is RankSeasonState.BeingSettled or RankSeasonState.End) return Text("Ranking_End");
        var left = season.SeasonEndDate - CV_Util.GetNowDateTime();
        // The end date can pass while the state still says that the season runs; the time left is
        // then held at zero.
        return CV_Util.GetEndText(left > TimeSpan.Zero ? left : TimeSpan.Zero);
    }

    void ButtonPrevSeasonPage() => Leaf(-1);
    void ButtonNextSeasonPage() => Leaf(1);

    void Leaf(int step)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // The view is redrawn only after success, so the old season stays visible until then.
        if (Ranking.Neighbour(step) is { } season) Ranking.RequestSeasonRankingChart(season.SeasonIndex).OnSuccessContinueWith(SetupView);
    }

    void ButtonGetRewarded()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Ranking.RequestRankingReward().OnSuccessContinueWith(() => CV_PopupManager.TellDone(Text("Ranking_PopupMsg_Reward")));
    }

    void ButtonRewardInfo()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // The popup reads the chart when it is shown, so the rows have to arrive first.
        Ranking.RequestRankingRewardChart().OnSuccessContinueWith(() => FlowNavigationHelper.PushPopup(ePopupUi.Popup_RankingRewardInfo));
    }

    public override void ShowSample()
    {
        RankingSample.Fill();
        // Calls SetupView instead of Show, which leaves out the tutorial check.
        SetupView();
    }
}
