/*
 * Shows the missions by tab and keeps marks, tabs and rows in step with missionData. Show takes
 * the wanted tab and stage from the parameters, and Open builds the stage tabs from the table.
 * From then on Refresh reads the statuses anew and redraws, while Fill does the same and also puts
 * the list back to its top. A picked mission leads to Claim or, if it belongs to a stage, to a
 * popup of its own. The selection lives in _stageIndex and the two Tabs, and Listed turns it into
 * rows.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Lists all missions: those of the waters, those of the day, and the achievements.</summary>
public sealed class Popup_Mission : PopupViewController
{
    /// <summary>
    /// The position here is the number of a tab: _types.Selected, _boards and _typeMarks are read
    /// with the same index, so their order has to match this one.
    /// </summary>
    static readonly eMissionType[] Types = [eMissionType.Stage, eMissionType.Daily, eMissionType.Achieve];

    readonly Tabs _types, _achieveTabs;
    readonly List<Widget> _boards = [], _typeMarks = [], _achieveMarks = [];
    readonly ScrollList _stages, _list;
    readonly Bar bar;
    readonly Label Text_Progress, TextAllCompleteReward;
    readonly Button Button_AllCompleteReward;
    readonly Widget _dayMark;

    List<MissionStageTabListUnit.Tab> _stageTabs = [];
    int _stageIndex;

    static MissionData Missions => CV_DataManager.Instance.missionData;

    /// <summary>
    /// A caller may name a tab and a stage. If either is left out, the stage missions and the first
    /// map are shown.
    /// </summary>
    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Open(
            parameters.GetValueOrDefault<int?>("mission_type") ?? (int)eMissionType.Stage,
            parameters.GetValueOrDefault<int?>("stage_index") ?? CV_Define.FIRST_MAP_INDEX);
    }

    void Open(int type, int stage)
    {
        // The tabs are built anew at each opening, without the tutorial stage and without rows
        // whose UpdateType isn't 0.
        _stageTabs =
        [
            .. TableData.Instance.Stage
                .Where(row => row.Index != CV_Define.TUTORIAL_STAGE_INDEX && row.UpdateType == 0)
                .Select(row => new MissionStageTabListUnit.Tab(row)),
        ];
        _stageIndex = stage;
        _stages.Show(_stageTabs);
        _stages.ScrollTo(_stageTabs.FindIndex(tab => tab.Stage.Index == _stageIndex));
        _types.Selected = type;
        Fill();
    }

    static bool IsRewardWaiting(MissionDataInfo mission) => mission.missionStatus == eMissionStatus.Reward;

    // ---- tabs ----

    void OnBtnMissionType(int type) => TurnPage();
    void OnAchieveTab(int tab) => TurnPage();

    void OnStageTab(MissionStageTabListUnit.Tab tab)
    {
        // IsSelected is set only by Refresh, so it tells which stage is shown now. Pressing that
        // tab again neither plays the sound nor moves the list.
        if (tab.IsSelected) return;
        _stageIndex = tab.Stage.Index;
        TurnPage();
    }

    void TurnPage()
    {
        // A tab may be set while the popup isn't visible. Then there is no sound, and filling is
        // left to Open.
        if (!IsVisible) return;
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Tab);
        Fill();
    }

    // ---- what is shown ----

    void Fill()
    {
        Refresh();
        // Only a change of page scrolls to the top. Claim calls Refresh alone, so the player keeps
        // the place in the list after taking a reward.
        _list.Scroll = 0;
    }

    void Refresh()
    {
        for (int i = 0; i < _boards.Count; i++)
        {
            _boards[i].Active = i == _types.Selected;
            _typeMarks[i].Active = Missions.OfType(Types[i]).Any(IsRewardWaiting);
        }
        // For achievements repeat_info is the number of their tab: a mission with repeat_info 1
        // lights the second mark, and Listed shows it under that tab.
        for (int i = 0; i < _achieveMarks.Count; i++)
            _achieveMarks[i].Active = Missions.OfType(eMissionType.Achieve).Any(mission => mission.repeat_info == i && IsRewardWaiting(mission));
        foreach (var tab in _stageTabs)
        {
            tab.IsSelected = tab.Stage.Index == _stageIndex;
            tab.IsRewardWaiting = Missions.OfStage(tab.Stage.Index).Any(IsRewardWaiting);
        }
        // The flags of the tabs have to be set before this, because the cells are drawn from them.
        _stages.Update();
        ShowDay();
        _list.Update([.. MissionDataInfo.Sort(Listed())]);
    }

    /// <summary>
    /// Only the stage missions depend on _stageIndex, and only the achievements on the second row
    /// of tabs. The result is unsorted; Refresh sorts it.
    /// </summary>
    IEnumerable<MissionDataInfo> Listed() => Types[_types.Selected] switch
    {
        eMissionType.Stage => Missions.OfStage(_stageIndex),
        eMissionType.Daily => Missions.OfType(eMissionType.Daily),
        var type => Missions.OfType(type).Where(mission => mission.repeat_info == _achieveTabs.Selected),
    };

    // ---- the missions of the day, and the reward for completing them all ----

    eMissionStatus DayStatus =>
        Missions.GetMissionDataInfoForDailyAllCompleteReward()?.missionStatus == eMissionStatus.Complete ? eMissionStatus.Complete
        : Missions.OfType(eMissionType.Daily).All(mission => mission.missionStatus == eMissionStatus.Complete) ? eMissionStatus.Reward
        : eMissionStatus.Progress;

    /// <summary>
    /// Counts only missions whose reward has been taken, as Complete comes after Reward. With 3 of
    /// 5 done the bar stands at 0.6 and the text says 3 / 5. A day without missions gives 0 instead
    /// of a division by zero.
    /// </summary>
    void ShowDay()
    {
        var day = Missions.OfType(eMissionType.Daily).ToList();
        int done = day.Count(mission => mission.missionStatus == eMissionStatus.Complete);
        bar.Value = day.Count == 0 ? 0 : (float)done / day.Count;
        Text_Progress.Text = $"{done} / {day.Count}";
        // The button stays usable while missions are still open, since it then shows what the
        // reward will be.
        Button_AllCompleteReward.Interactable = DayStatus != eMissionStatus.Complete;
        _dayMark.Active = DayStatus == eMissionStatus.Reward;
        string state = DayStatus switch
        {
            eMissionStatus.Reward => "Mission_Button_2",
            eMissionStatus.Complete => "Mission_Button_3",
            _ => "Mission_Button_4",
        };
        TextAllCompleteReward.Text = CV_Localization.GetText(state, eTextCategory.Mission);
    }

    /// <summary>
    /// Claims the reward when all missions of the day are done, and otherwise opens a popup that
    /// only shows it. Nothing happens but the sound if there is no entry for this reward.
    /// </summary>
    void OnBtnAllCompleteReward()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (Missions.GetMissionDataInfoForDailyAllCompleteReward() is not { } all) return;
        if (DayStatus == eMissionStatus.Reward) Claim(all);
        else FlowNavigationHelper.PushPopup<Popup_DailyCompleteReward>(ePopupUi.Popup_DailyCompleteReward).Open(all);
    }

    // ---- one mission ----

    // A mission of the waters is accepted and rewarded there, between two casts. Here the player can read about it, or give it up.
    void OnPick(MissionDataInfo mission)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Missions of the day and achievements are claimed right here. A stage mission opens its
        // own popup, but only once it has been accepted and while no reward is waiting for it.
        if (mission.missionType != eMissionType.Stage) Claim(mission);
        else if (mission.missionStatus is eMissionStatus.Progress or eMissionStatus.Complete)
            MissionStageStoryManager.Instance.OpenMissionStageInfo(mission);
    }

    // Without a server a mission of the day is only marked as done.
    void Claim(MissionDataInfo mission)
    {
        bool isDaily = mission.missionType == eMissionType.Daily;
        if (CV_App.Instance.IsConnectServer())
            MissionReward.Claim(mission.missionIndex, Refresh).OnError(refusal =>
            {
                // Only for a mission of the day does NotAllowed mean that the day has changed. For
                // an achievement the same code goes to the default handler, like other refusals.
                if (isDaily && refusal.code == ResultCode.NotAllowed) ShowNewDay();
                else NetworkService.DefaultErrorHandler(refusal);
            });
        else if (isDaily)
        {
            mission.missionStatus = eMissionStatus.Complete;
            Refresh();
        }
    }

    // A new day has begun since the list was read, and the rewards of the day before have gone by post.
    void ShowNewDay()
    {
        CV_PopupManager.TellDone(CV_Localization.GetTextCommon("Common_Check_MailBox"));
        FlowNavigationHelper.PrepareRequest(nameof(ePopupUi.Popup_Mission), () =>
        {
            // The player may have closed the popup before the new data is there, so it is redrawn
            // only if it still shows.
            if (IsVisible) Refresh();
        });
    }

    public override void OnForeground(string closedName)
    {
        // The popup that was on top may have changed a mission, for example by giving it up, so
        // the statuses are read again.
        base.OnForeground(closedName);
        Refresh();
    }

    void OnBtnClose() => GoOn();

    public override void ShowSample()
    {
        Missions.SetMockUpData(0);
        foreach (var (i, mission) in Missions.missionDataList.Index())
        {
            mission.nowCount = 1;
            // Spreads the statuses over the list so that each of the four can be seen: mission 9
            // has the remainder 2 and is in progress, mission 13 has 6 and is complete.
            mission.missionStatus = (i % 7) switch
            {
                0 => eMissionStatus.Reward,
                < 4 => eMissionStatus.Progress,
                < 6 => eMissionStatus.Wait,
                _ => eMissionStatus.Complete,
            };
        }
        Open(0, 503);
    }
}
