using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The page on which the player chooses a water and starts a play there.</summary>
public sealed class SelectMap_Ui : IBaseUi
{
    readonly ScrollList scrollRect;
    readonly List<Picture> AchieveStar = [], helpStar = [];
    readonly SelectMapFishInfo selectMapFishInfo;
    readonly SelectMapTutorialInfo selectMapTutorialInfo;
    readonly SelectMapRewardInfo selectMapRewardInfo;
    readonly Widget helpObj;
    readonly Picture _flag;
    readonly Label _mapName, _mapInfo, _consumeHook;
    readonly Button _achieveHelp, _start;
    StagePlace? _place;

    List<SelectMapListUnit.Stage> _stages = [];

    static PlayerData Player => CV_DataManager.Instance.playerData;

    public int nowSelectStageListIndex { get; private set; }
    public bool isActiveHelp { get; private set; }

    // ---- the ways here ----

    /// <summary>
    /// Has to be called before the page opens: it asks the server for the player's catches, which the page shows, and then calls back.
    /// </summary>
    public static void Prepare(Action then)
    {
        if (!CV_App.Instance.IsConnectServer()) return;
        StageSelectService.Spawn().Request().OnSuccess(reply =>
        {
            Player.UpdateStageExtra(reply);
            then();
        });
    }

    /// <summary>Opens the page from anywhere in the game, with one of the waters chosen.</summary>
    public static void GoTo(int stage) => Prepare(() =>
    {
        FlowNavigationHelper.ChangeScene(eScene.Lobby, new() { ["sub_page"] = ePageUi.SelectMap_Ui, ["stage"] = stage });
    });

    // ---- open and close ----

    public override bool IsCovering => IsVisible;                    // also while it fades in, as the water behind it is shown at once

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        SetData(parameters.GetValueOrDefault("stage", 0));
        TutorialManager.Instance.CheckTutorialCondition(eTutorialNextConditionType.Select_Map_Ui, 1);
        GameIoc.PlayerViewModel.SetStageTierLock(false);
    }

    public override void Hide()
    {
        base.Hide();
        _place?.Leave();
        _place = null;
    }

    // ---- the list ----

    void SetData(int wantedStage = 0)
    {
        _place ??= StagePlace.Enter();
        _stages = [.. TableData.Instance.GetStageToList().Select((stage, i) => new SelectMapListUnit.Stage(stage, i))];
        nowSelectStageListIndex = ChooseFirst(wantedStage);
        SetMapInfo();
        scrollRect.Show(_stages);
        // A water that another screen asks for may still be locked. It is shown all the same, as its lock tells how to open it.
        scrollRect.ScrollTo(Math.Max(nowSelectStageListIndex, _stages.FindIndex(stage => stage.Row.Index == wantedStage)));
    }

    // The water that another screen asked for, or else that of the last play. If the player can't fish there, the first one.
    int ChooseFirst(int wantedStage)
    {
        int index = Math.Max(0, _stages.FindIndex(stage => stage.Row.Index == wantedStage));
        if (index == 0) index = Player.LoadLastPlayStageListIndex();             // no other screen has asked for a water
        return _stages.ElementAtOrDefault(index) is { Row: { UpdateType: 0 } row } && Player.GetPlayerTier() >= row.TierMatch ? index : 0;
    }

    void OnPick(SelectMapListUnit.Stage stage) => OnBtnStageInfoFromSlot(stage.Count);

    public void OnBtnStageInfoFromSlot(int _slotIndex)
    {
        nowSelectStageListIndex = _slotIndex;
        SetMapInfo();
        scrollRect.Update();
    }

    // ---- the chosen water ----

    void SetMapInfo()
    {
        for (int i = 0; i < _stages.Count; i++) _stages[i].IsSelected = i == nowSelectStageListIndex;
        if (_stages.Count == 0) return;
        var stage = _stages[nowSelectStageListIndex].Row;
        bool isNormal = stage.Index != CV_Define.TUTORIAL_STAGE_INDEX;
        _place?.Show(stage);
        _flag.Active = isNormal;
        _flag.Source = ResourceHelper.FlagName(stage.Flag);
        (_mapName.Text, _mapInfo.Text) = (stage.GetName(), stage.GetInfo());
        _consumeHook.Text = CV_Localization.Format("tb_Stage_Hook", eTextCategory.tb_Stage, stage.CostHook);

        var stars = StageStars.Of(stage);
        for (int i = 0; i < AchieveStar.Count; i++) AchieveStar[i].Active = i < stars.Count;
        for (int i = 0; i < helpStar.Count; i++) helpStar[i].Active = stars.Reasons[i];

        selectMapTutorialInfo.SetActive(!isNormal, stage);
        selectMapFishInfo.SetInfo(stage);
        _start.Active = selectMapFishInfo.Active = selectMapRewardInfo.Active = _achieveHelp.Active = isNormal;
        SetActiveHelp(false);
        if (isNormal) selectMapRewardInfo.SetData(stage.Index);
    }

    void OnBtnHelp()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        SetActiveHelp(!isActiveHelp);
    }

    void SetActiveHelp(bool _isActive) => helpObj.Active = isActiveHelp = _isActive;

    // ---- start a play ----

    void OnBtnStartGame()
    {
        var data = CV_DataManager.Instance;
        var stage = _stages[nowSelectStageListIndex].Row;
        CV_Sound.Instance.StopNowBgm();
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Start);

        // The intro is left out when the player goes to the same water again.
        data.isInGameStartSunglasses = nowSelectStageListIndex != Player.greetedStageListIndex;
        Player.greetedStageListIndex = nowSelectStageListIndex;
        FacebookWrapper.Instance.LogEvent(eFacebookEventType.Stage, eFacebookEventParam.Play_Stage, stage.EventName);
        SetOff(eInGameType.Stage, stage);
    }

    internal void StartTutorial(tb_Stage stage)
    {
        CV_Sound.Instance.StopNowBgm();
        CV_Sound.Instance.PlayUiButtonSound();
        CV_DataManager.Instance.isInGameStartSunglasses = true;
        SetOff(eInGameType.Tutorial, stage);
    }

    void SetOff(eInGameType type, tb_Stage stage)
    {
        CV_DataManager.Instance.inGameType = type;
        Player.SetStageData(stage);
        Player.SaveLastPlayStageListIndex(nowSelectStageListIndex);
        FlowNavigationHelper.ChangeScene(eScene.InGame);
    }

    public override void ShowSample()
    {
        Player.SetPlayerTier(9);
        TutorialManager.Instance.lastChapterIndex = 2;
        Player.UpdateStageExtra(StageSample.Make());
        SetData(503);
    }
}
