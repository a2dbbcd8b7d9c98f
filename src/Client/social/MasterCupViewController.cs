/*
 * Draws the timetable of cups with the details of one picked cup, and starts a fishing trip in it.
 * Show, the server's answer and a tap on a row lead to SetMasterCupDetailInfo, which stores the
 * picked position, renews the list, fills the details and sets the buttons. The cups stay in
 * MasterCupViewModel; only a position in its list is kept here, so it has to be chosen afresh when
 * the list is replaced. The button handlers chain their requests and open a popup or change the
 * scene once these succeed. The cell class draws a row from a MasterCupUnit.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Lists the cups that take place around this time: what each is about, how the player did, and the way in.</summary>
public sealed class MasterCupViewController : ViewController
{
    readonly ScrollList _content;
    readonly Label MasterCupName, FishName, RemainTime, MentionInfo, NewsInfo, CupExplanation;
    readonly Picture _trophy, FishImage;
    readonly Button RewardBtn, EnterBtn, ResultBtn, RankingViewBtn;
    readonly Widget _details;

    /// <summary>
    /// A position in the view model's list, not a cup's Idx. At -1 nothing is selected, because
    /// ElementAtOrDefault gives null outside the list.
    /// </summary>
    int _currentArrayIndex = -1;

    static MasterCupViewModel Cups => GameIoc.MasterCupViewModel;
    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.MasterCup);
    /// <summary>
    /// The number of the enum value ends the key, so a kind with the value 2 gives
    /// MasterCup/MasterCup_Title_2.
    /// </summary>
    public static string TitleKeyOf(eMasterCupType kind) => $"MasterCup/MasterCup_Title_{(int)kind}";
    public static string TitleOf(eMasterCupType kind) => CV_Localization.GetText(TitleKeyOf(kind), eTextCategory.Null);

    /// <summary>
    /// Looked up again at each use, so the same position can mean another cup after a new schedule
    /// has come.
    /// </summary>
    MasterCupScheduleDesc? Selected => Cups.GetMasterCupListDesc().ElementAtOrDefault(_currentArrayIndex);

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        TutorialManager.Instance.CheckContentsTutorial(eContentsTutorialType.MasterCup);
        SetMasterCupDetailInfo(FirstChoice(Cups.GetMasterCupListDesc()));        // what is known already, until the server answers
        Cups.RequestMasterCupInfo().OnSuccessContinueWith(() =>
        {
            // The answer can come after the player has left this view. Then the drawing is
            // skipped, but the notify check still runs.
            if (IsVisible) SetMasterCupInfo();
            CV_UiManager.Instance.notifyMessage.CheckMasterCupNotify();
        });
    }

    public override void OnBackKey()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.Pop(this);
    }

    // ---- which cup ----

    void SetMasterCupInfo()
    {
        NewsInfo.Text = Cups.GetNowMasterCupDesc() is { } now
            ? CV_Localization.Format("MasterCup_Notice_Text", eTextCategory.MasterCup, TitleOf(now.MasterCupType))
            : Text("MasterCup_Notice_Text2");
        // An old position may not fit the new list, so the choice is made again. This also
        // replaces a cup that was picked by hand while the request was under way.
        SetMasterCupDetailInfo(FirstChoice(Cups.GetMasterCupListDesc()));
        // Has to follow the call above, which sets the position and fills the list.
        _content.ScrollTo(_currentArrayIndex);
    }

    /// <summary>
    /// The cup to show first: the one that runs, else the last one that is being counted, else the last one that is over.
    /// Before the first cup of all it is the second in the list.
    /// </summary>
    public static int FirstChoice(IReadOnlyList<MasterCupScheduleDesc> cups)
    {
        // Ordered by preference. The outer loop runs over the wishes, not the cups, so a running
        // cup wins even against a later one in another state. END, END, WAITING_RESULT,
        // IN_PROGRESS, PREPARING gives 3; without the running cup the counted one wins and gives
        // 2.
        Func<MasterCupStatus, bool>[] wishes =
            [status => status == MasterCupStatus.IN_PROGRESS, IsCounted, status => status == MasterCupStatus.END];
        foreach (var wanted in wishes)
            for (int i = cups.Count - 1; i >= 0; i--)
                if (wanted(cups[i].Status)) return i;
        // Reached when the cups are still being prepared or the list is empty. Two or more cups
        // give 1; a shorter list gives -1, which selects nothing.
        return cups.Count > 1 ? 1 : -1;
    }

    void OnPick(MasterCupUnit unit)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        SetMasterCupDetailInfo(unit.Position);
    }

    void SetMasterCupDetailInfo(int arrayIndex)
    {
        _currentArrayIndex = arrayIndex;
        // New units are made for the whole list, because the mark of the selection is part of the
        // unit: the old row has to lose it and the new one to gain it.
        _content.Update([.. Cups.GetMasterCupListDesc().Select((cup, i) => new MasterCupUnit(i, cup, i == arrayIndex))]);
        // Switched off before the early return below, because the handlers of these buttons use
        // Selected without testing it for null.
        RewardBtn.Interactable = EnterBtn.Interactable = RankingViewBtn.Interactable = false;
        (EnterBtn.Active, ResultBtn.Active) = (true, false);
        _details.Active = Selected != null;
        if (Selected is not { } cup) return;
        var kind = cup.MasterCupType;
        var settings = cup.MasterCups;
        // The popups for the ranking and the prizes take the kind from the view model, for their
        // titles and the form of the scores, so it has to change along with the selection.
        Cups.SelectMstCupType = kind;
        MasterCupName.Text = TitleOf(kind);
        _trophy.Source = $"Icon/trophy/icon_trophy_{(int)kind}";
        if (TableData.Instance.GetFish(settings.FishIndex) is { } fish)
        {
            FishName.Text = fish.GetName();
            FishImage.Source = fish.Code;
        }
        MentionInfo.Text = Standing(cup);
        CupExplanation.Text = Text(kind switch
        {
            eMasterCupType.BIG_FISH => "MasterCup_Big_Explain",
            eMasterCupType.TIME_ATTACK => "MasterCup_TimeAttack_Explain",
            _ => "MasterCup_Qkx_Explain",
        });
        ShowTime();
        // Relies on the order of MasterCupStatus: WAITING_RESULT, IN_SETTLEMENT and END come after
        // IN_PROGRESS. For these ResultBtn takes the place of EnterBtn.
        bool isOver = cup.Status > MasterCupStatus.IN_PROGRESS;
        RewardBtn.Interactable = true;
        RankingViewBtn.Interactable = cup.Status != MasterCupStatus.PREPARING;
        EnterBtn.Interactable = cup.Status == MasterCupStatus.IN_PROGRESS;
        (EnterBtn.Active, ResultBtn.Active) = (!isOver, isOver);
    }

    static bool IsCounted(MasterCupStatus status) => status is MasterCupStatus.WAITING_RESULT or MasterCupStatus.IN_SETTLEMENT;

    /// <summary>
    /// Without joining, the text depends on the cup's status alone. After joining, it depends on
    /// the player's place and on the kind of cup, whatever the status is.
    /// </summary>
    static string Standing(MasterCupScheduleDesc cup)
    {
        if (!cup.MasterCups.IsPlayerJoined)
            return Text(cup.Status switch
            {
                MasterCupStatus.PREPARING => "MasterCup_Waiting",
                MasterCupStatus.IN_PROGRESS => "MasterCup_NonAttend",
                MasterCupStatus.END => "MasterCup_End_Notice",
                _ => "MasterCup_Calculating_Notice",
            });

        var mine = cup.MasterCups.MyRankingInfo;
        // RankingInfoDesc.Mine gives rank 0 when the server sent no row, so a player who joined
        // but has no place yet ends here.
        if (mine.Rank < 1) return Text("MasterCup_RefreshText");
        // The same score number is read by kind: as minutes and seconds, as a fish's size in the
        // unit that the player has set, or as it stands.
        return cup.MasterCupType switch
        {
            eMasterCupType.TIME_ATTACK => CV_Localization.Format("MasterCup_TimeAttack_Info", eTextCategory.MasterCup,
                CupScore.Minutes(mine.UserScore), CupScore.Seconds(mine.UserScore), mine.Rank),
            eMasterCupType.BIG_FISH => CV_Localization.Format(
                CV_DataManager.Instance.distanceUnitType == eUnitType.cm ? "MasterCup_BigFish_CmInfo" : "MasterCup_BigFish_YdInfo",
                eTextCategory.MasterCup, CV_Util.GetFishSizeText(mine.UserScore), mine.Rank),
            _ => CV_Localization.Format("MasterCup_Damage_Info", eTextCategory.MasterCup, mine.UserScore, mine.Rank),
        };
    }

    // ---- the clock ----

    void ShowTime()
    {
        // A tap on a cup gets here while a repeat may still be pending. Cancelling it first keeps
        // a single chain of calls going.
        CancelInvoke(ShowTime);
        if (Selected is not { } cup) return;
        bool isRunning = cup.Status == MasterCupStatus.IN_PROGRESS;
        RemainTime.Text = isRunning ? CupScore.TimeLeft(cup.EndDate - CV_Util.GetNowDateTime()) : StatusText(cup.Status);
        // Only a running cup needs a ticking clock. The status comes from the schedule and doesn't
        // change when the countdown reaches its end.
        if (isRunning) Invoke(ShowTime, 1);
    }

    /// <summary>
    /// The last case takes in WAITING_RESULT and IN_SETTLEMENT, which look the same to the player.
    /// </summary>
    public static string StatusText(MasterCupStatus status) => Text(status switch
    {
        MasterCupStatus.PREPARING => "MasterCup_Preparation",
        MasterCupStatus.IN_PROGRESS => "MasterCup_Ongoing",
        MasterCupStatus.END => "MasterCup_End",
        _ => "MasterCup_Calculating",
    });

    // ---- the buttons ----

    void ButtonRankingView()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // The popup reads SelectedRanking as soon as it is shown, so it may open only after the
        // reply has been stored.
        Cups.RequestMasterCupRankingChart(Selected!.Idx).OnSuccessContinueWith(() => FlowNavigationHelper.PushPopup(ePopupUi.Popup_MasterCupResult));
    }

    void ButtonReward()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Kept in a local, because the selection can change during the first request and both
        // requests have to be about the same cup.
        int idx = Selected!.Idx;
        // The chart of prizes needs both replies: this one brings the rows, the ranking brings the
        // index of the row that is the player's own.
        Cups.RequestMasterCupRankingRewardInfo(idx).OnSuccessContinueWith(() =>
            Cups.RequestMasterCupRankingChart(idx).OnSuccessContinueWith(() =>
                FlowNavigationHelper.PushPopup(ePopupUi.Popup_MasterCupRankingRewardInfo)));
    }

    void ButtonEnterGame()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        var cup = Selected!;
        // Joining comes first, then the places to be shown at sea are loaded, and the scene
        // changes only when both have succeeded. The captured cup stays the same even if the
        // selection changes meanwhile.
        Cups.RequestMasterCupJoin(cup.Idx).OnSuccessContinueWith(() =>
            Cups.RequestMasterCupEstimatedRanking(cup.Idx).OnSuccessContinueWith(() =>
                GoFishing(cup)));
    }

    static void GoFishing(MasterCupScheduleDesc cup)
    {
        var data = CV_DataManager.Instance;
        CV_Sound.Instance.StopNowBgm();
        data.playerData.SetStageData(TableData.Instance.GetStage(cup.MasterCups.StageIndex)!);
        data.isInGameStartSunglasses = true;
        data.inGameType = eInGameType.MasterCup;
        data.masterCupType = cup.MasterCupType;
        FacebookWrapper.Instance.LogEvent(eFacebookEventType.Mastercup, eFacebookEventParam.Play_Mastercup,
            TableData.Instance.GetMastercup(cup.MasterCups.MasterCupIndex)?.EventName ?? "");
        // Comes last, so that the stage, the game type and the kind of cup are stored before the
        // scene changes.
        FlowNavigationHelper.ChangeScene(eScene.InGame);
    }

    public override void ShowSample()
    {
        RankingSample.Fill();
        SetMasterCupInfo();
    }
}

/// <summary>
/// Position is the index in the view model's list, which OnPick passes back to select the cup.
/// </summary>
public sealed record MasterCupUnit(int Position, MasterCupScheduleDesc Cup, bool IsSelected);

/// <summary>One cup of the timetable.</summary>
public sealed class MasterCupUnitViewController : Cell<MasterCupUnit>
{
    readonly Picture _Icon;
    readonly Label _statusText, _name, _Time, _joinLevel;
    readonly Panel _status;
    readonly Widget _selectObj, _onAirEffect;

    protected override void Show(MasterCupUnit unit)
    {
        var cup = unit.Cup;
        var levels = unit.Cup.MasterCups;
        _Icon.Source = $"Icon/trophy/icon_trophy_{(int)cup.MasterCupType}";
        _name.Text = MasterCupViewController.TitleOf(cup.MasterCupType);
        _statusText.Text = MasterCupViewController.StatusText(cup.Status);
        _selectObj.Active = unit.IsSelected;
        _onAirEffect.Active = cup.Status == MasterCupStatus.IN_PROGRESS;
        // Reads the effect's state, so the line above has to come first. Cups that are being
        // counted or are over get "tier".
        _status.Frame = _onAirEffect.Active ? "tag-green" : cup.Status == MasterCupStatus.PREPARING ? "tag" : "tier";
        // The escaped colon stays a colon in cultures that separate hours and minutes by another
        // sign.
        _Time.Text = $"{CV_Util.ToLocal(cup.BeginDate):HH\\:mm} ~ {CV_Util.ToLocal(cup.EndDate):HH\\:mm}";
        _joinLevel.Text = $"Lv {levels.MinLevel} ~ Lv {levels.MaxLevel}";
    }

    public override void ShowSample()
    {
        RankingSample.Fill();
        // Relies on RankingSample.Fill making a cup with the status IN_PROGRESS; otherwise there
        // would be none to show.
        Shown = new(0, GameIoc.MasterCupViewModel.GetNowMasterCupDesc()!, true);
    }
}
