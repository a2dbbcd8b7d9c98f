using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Shows before each cast of a cup who leads, how the player stands and how much time is left. When the cup is over, it leads the player back to the
/// cups' page.
/// </summary>
public sealed class LW_InGame_MasterCupRankingInfo : View
{
    const int MAX_VIEW_RANKING_COUNT = 3;

    readonly Label textTitle, textRemainTime;
    readonly List<InGameMasterCupRankingListUnit> inGameMasterCupRankingList = [];

    static MasterCupViewModel Cups => GameIoc.MasterCupViewModel;

    public void Init()
    {
        Active = CV_DataManager.Instance.IsCupPlay;
        if (!Active) return;
        textTitle.Text = MasterCupViewController.TitleOf(CV_DataManager.Instance.masterCupType);
        SetRankings();
        MasterCupRemainTimeCheck();
    }

    void SetRankings()
    {
        for (int i = 0; i < MAX_VIEW_RANKING_COUNT; i++) inGameMasterCupRankingList[i].SetData(Cups.masterCupRankingForInGame.ElementAtOrDefault(i));
    }

    void MasterCupRemainTimeCheck()
    {
        CancelInvoke();
        var left = (Cups.GetNowMasterCupDesc()?.EndDate ?? default) - CV_Util.GetNowDateTime();
        textRemainTime.Text = left > TimeSpan.Zero
            ? CV_Util.GetCountdownText(left)
            : CV_Localization.GetText("MasterCup_End", eTextCategory.MasterCup);
        if (left > TimeSpan.Zero) Invoke(MasterCupRemainTimeCheck, 1);
        else
            CV_PopupManager.Open(
                ePopupType.ButtonType1,
                CV_Localization.GetText("MasterCup_Ingame_MasterCupEnd", eTextCategory.MasterCup),
                GoMasterCupUi,
                isLockBackKey: true);
    }

    // Counts on when the player comes back from another page.
    protected override void OnEnable()
    {
        if (CV_DataManager.Instance.IsCupPlay) Invoke(MasterCupRemainTimeCheck, 0);
    }

    // Stops counting when a cast begins: a fish that bites before the cup's end still counts when it is landed a little later.
    protected override void OnDisable() => CancelInvoke();

    public void GoMasterCupUi()
    {
        FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui)?.StopAllSound();
        FlowNavigationHelper.ChangeScene(eScene.Lobby, new() { ["sub_page"] = ePageUi.MasterCup_Ui });
    }

    public override void ShowSample()
    {
        RankingSample.Fill();
        textTitle.Text = MasterCupViewController.TitleOf(CV_Enum.eMasterCupType.QKX);
        textRemainTime.Text = "0:17:42";
        CV_DataManager.Instance.masterCupType = CV_Enum.eMasterCupType.QKX;
        SetRankings();
    }
}

/// <summary>One line of the ranking that is shown before a cast.</summary>
public sealed class InGameMasterCupRankingListUnit : View
{
    readonly PlacePlate textRanking;
    readonly Label textNickName, textRecord;

    public void SetData(Ranking? record)
    {
        textRanking.Show(record?.rank ?? 0);
        textNickName.Text = record == null ? "-" : PlayerName.Of(record.nickname, record.pf_img);
        textRecord.Text = record == null ? "-" : CupScore.ShortText(CV_DataManager.Instance.masterCupType, record.score);
        textRanking.NumberColour = textNickName.Colour = textRecord.Colour =
            record != null && record.nickname == CV_DataManager.Instance.playerData.nickName ? "gold" : "white";
    }

    public override void ShowSample() => SetData(new() { rank = 1, nickname = "Sterling Vane", pf_img = VillagerFace.Write(6), score = 12345 });
}
