/*
 * Keeps the ranking and the cup's effect in step with their view models. Show sends both requests,
 * and their replies redraw the widgets. CheckNewMark redraws them too, from what the view models
 * hold, without a request.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// This part shows the player's place in the season, and whether a cup is running.
public sealed partial class LobbyViewController
{
    readonly Widget RankingObj;
    readonly Label SeasonName, RankingText;

    void RequestSeasonRankingChart()
    {
        // Draws what is already known, so that the view needn't wait for the reply.
        SetRankingView();
        GameIoc.RankingViewModel.RequestSeasonRankingChart(0).OnSuccessContinueWith(SetRankingView);
    }

    void SetRankingView()
    {
        var ranking = GameIoc.RankingViewModel;
        // CheckLobbyPopupContents switches all menu widgets together, so the first one tells
        // whether the buttons are hidden. Show therefore calls it before the ranking is requested.
        RankingObj.Active = MenuObj[0].Active && ranking.NowSeason != null;
        if (ranking.GetNowSeasonInfo() is not { } season) return;
        SeasonName.Text = CV_Localization.Format("Ranking_Name", eTextCategory.Ranking, $"{season.SeasonYear}", season.SeasonOrder);
        // A rank of 3 is shown as a place, but 0 gives the text for no place.
        RankingText.Text = ranking.NowSeason!.MyRankingInfo.Rank is > 0 and var rank
            ? CV_Localization.Format("Ranking_Place", eTextCategory.Ranking, rank)
            : CV_Localization.GetText("Ranking_NoPlace", eTextCategory.Ranking);
    }

    void RequestMasterCupAllInfo()
    {
        int level = CV_DataManager.Instance.playerData.PlayerLevel.CurrentValue;
        // Below the cup's level no request is sent.
        if (!UnlockRules.IsOpen(TableData.Instance, CV_App.Instance.Build, CV_Enum.eContentsUnlockCode.MasterCup, level)) return;
        GameIoc.MasterCupViewModel.RequestMasterCupInfo().OnSuccessContinueWith(() =>
        {
            CheckMasterCup();
            CV_UiManager.Instance.notifyMessage.CheckMasterCupNotify();
        });
    }

    void CheckMasterCup() => _masterEffectObj.Active = GameIoc.MasterCupViewModel.GetNowMasterCupDesc() != null;
}
