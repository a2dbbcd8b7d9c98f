using Brinecast.Engine;

namespace Brinecast.Client;

// Who leads a cup, or has won it.
public sealed class MasterCup_PopupRankingInfo : ViewController
{
    readonly ScrollList _scrollRect;
    readonly RankingLine _myRankingGroup;
    readonly Label _noRanktext, _nextRenewTimeText;

    static MasterCupViewModel Cups => GameIoc.MasterCupViewModel;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        var ranking = Cups.SelectedRanking;
        _myRankingGroup.Show(ranking.MyRankingInfo.Rank, ranking.MyRankingInfo, Cups.SelectMstCupType, CV_Localization.GetText("MasterCup_PredictionRanking", eTextCategory.MasterCup));
        _scrollRect.Show(RankingPlace.ListOf(ranking.RankingList, Cups.SelectMstCupType));
        _noRanktext.Text = ranking.RankingList.Count == 0 ? CV_Localization.GetText("Ranking_List_None", eTextCategory.Ranking) : "";
        RenewTime();
    }

    void RenewTime()
    {
        var ranking = Cups.SelectedRanking;
        if (ranking.Status > MasterCupStatus.IN_PROGRESS)
        {
            _nextRenewTimeText.Text = CV_Localization.GetText(ranking.Status == MasterCupStatus.END ? "MasterCup_Renewal_Time_End" : "MasterCup_Calculating_Notice", eTextCategory.MasterCup);
            return;
        }
        var left = ranking.NextRenewTime - CV_Util.GetNowDateTime();
        var seconds = (int)Math.Max(0, left.TotalSeconds);
        _nextRenewTimeText.Text = CV_Localization.Format("MasterCup_Renewal_Time", eTextCategory.MasterCup, $"{seconds / 60:00}:{seconds % 60:00}");
        if (seconds > 0) Invoke(RenewTime, 1);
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
