/*
 * Shows a cup's ranking with the player's own line and the time until it is renewed. It sends no
 * request: SelectedRanking and SelectMstCupType have to be set in MasterCupViewModel before Show.
 * Show draws the lines once, then RenewTime calls itself again each second for the clock.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows who leads a cup, or has won it.</summary>
public sealed class MasterCup_PopupRankingInfo : ViewController
{
    readonly ScrollList _scrollRect;
    readonly RankingLine _myRankingGroup;
    readonly Label _noRanktext, _nextRenewTimeText;
    readonly Widget _renewal;

    static MasterCupViewModel Cups => GameIoc.MasterCupViewModel;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        var ranking = Cups.SelectedRanking;
        _myRankingGroup.Show(ranking.MyRankingInfo.Rank, ranking.MyRankingInfo, Cups.SelectMstCupType,
            CV_Localization.GetText("MasterCup_PredictionRanking", eTextCategory.MasterCup));
        // ListOf fills up the list with empty places, but gives none when there are no rows; the
        // text below appears in just that case.
        _scrollRect.Show(RankingPlace.ListOf(ranking.RankingList, Cups.SelectMstCupType));
        _noRanktext.Text = ranking.RankingList.Count == 0 ? CV_Localization.GetText("Ranking_List_None", eTextCategory.Ranking) : "";
        RenewTime();
    }

    void RenewTime()
    {
        var ranking = Cups.SelectedRanking;
        var left = ranking.NextRenewTime - CV_Util.GetNowDateTime();
        _renewal.Active = ranking.Status <= MasterCupStatus.IN_PROGRESS;
        _nextRenewTimeText.Text = !_renewal.Active ? CV_Localization.GetText("MasterCup_Renewal_Time_End", eTextCategory.MasterCup)
            : left > TimeSpan.Zero ? $"{left.Minutes:00}:{left.Seconds:00}" : "00:00";
        // Stops at zero or once the cup no longer runs. With 49 seconds left the text is 00:49.
        if (_renewal.Active && left > TimeSpan.Zero) Invoke(RenewTime, 1);
    }

    void OnClose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.Pop(this);
    }

    public override void OnBackKey() => OnClose();

    public override void ShowSample()
    {
        RankingSample.Fill();
        Show(new());
    }
}
