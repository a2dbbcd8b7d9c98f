using Brinecast.Contract;
using Brinecast.Engine;
using R3;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// What the player finds before each cast: the start, the gear, and the ways to other screens, with marks where something new waits.
/// </summary>
public sealed class ReadyScreen : View
{
    public readonly LW_InGame_MasterCupRankingInfo masterCupRankingInfo;
    readonly WornGear gear;
    readonly Widget newMarkMission, newMarkMainMenu, radarOnBgObj, uiNeedHookInfo;
    readonly Picture iconRadar, iconRadarOff, iconRadarCost;
    readonly Button btnStart, btnAuto, btnMission, btnRadarSetting, btnStageMissionInfo, btnMasterCupRanking;
    readonly Label textHookCost, textRadarOnOff, textRadarRate, textRadarCost, textMissionTitle, textMissionName, textMissionProgress;

    LW_InGame_Ui inGame = null!;
    IDisposable? missionRewardCount;

    static CV_DataManager Data => CV_DataManager.Instance;

    protected override void OnBuilt() => btnStart.Object.AddComponent<ReelKey>();

    protected override void OnEnable()
    {
        missionRewardCount = GameIoc.PlayerViewModel.MissionRewardCount.Subscribe(count => newMarkMission.Active = count > 0);
        newMarkMainMenu.Active = GameIoc.PlayerViewModel.FishCollectionRewardCount.Value > 0
            || GameIoc.FishTankViewModel.IsExistMaxGrowthFishForFishTank() || GameIoc.InventoryViewModel.IsExistNewHaveItem()
            || GameIoc.PartnerViewModel.CheckPartnerAllNewMark() || GameIoc.PlayerViewModel.stageTierLock.Value;
    }

    protected override void OnDisable() => missionRewardCount?.Dispose();

    /// <summary>Prepares the screen for the waters of this play.</summary>
    public void Init(LW_InGame_Ui page)
    {
        inGame = page;
        gear.Init(page);
        btnMission.Active = Data.IsStagePlay;
        btnMasterCupRanking.Active = Data.IsCupPlay;
    }

    public void Open()
    {
        Active = true;
        masterCupRankingInfo.Init();
    }

    /// <summary>Shows the player's gear, what the next cast costs, the radar and the mission.</summary>
    public void Refresh()
    {
        SetAllEquipItemInfo();
        textHookCost.Text = $"{CastNeeds.HookCost}";
        uiNeedHookInfo.Active = inGame.tbStage.CostHook > 0;
        // A player who has never landed a fish has to learn that by hand first.
        btnAuto.Active = Data.IsStagePlay && Data.playerData.GetTotalPlayerExp() > 0;
        btnRadarSetting.Active = Data.IsStagePlay && inGame.retryCount == 0;
        SetPredatorRadar();
        SetBtnStageMissionInfo();
    }

    public void SetAllEquipItemInfo() => gear.SetAllEquipItemInfo();
    public void OpenPopupItemInfo() => gear.OpenPopupItemInfo();
    public void OpenPopupInventory() => gear.OpenPopupInventory();

    void OnBtnStartFishing() => inGame.OnBtnStartFishing();
    void OnBtnAuto() => inGame.OnBtnAuto();
    void OnBtnMenu() => inGame.OnBtnMenu();
    void OnBtnReturnAndViewPartner() => inGame._partnerViewController.OnBtnReturnAndViewPartner();

    // ---- the predator radar ----

    /// <summary>Shows the radar. One that the player can't pay for any more is switched off.</summary>
    public void SetPredatorRadar()
    {
        if (Data.playerData.GetPredatorRadar(inGame.tbStage.Index) is not { } radar
            || TableData.Instance.GetPredationInfo(inGame.tbStage.Index, (int)radar.radarType) is not { } row)
        {
            return;
        }
        bool isTicket = radar.selectRadarCostType == eRadarCostType.Ticket;
        var (costIndex, costCount) = isTicket ? (row.TicketIndex, row.TicketCount) : (row.CostIndex, row.CostCount);
        radar.active &= isTicket
            ? GameIoc.InventoryViewModel.CompareStackItemCount(costIndex, costCount) >= 0
            : GameIoc.PlayerViewModel.CompareConsumeItemCount(costIndex, costCount);

        radarOnBgObj.Active = radar.active;
        iconRadarOff.Active = !radar.active;
        textRadarOnOff.Text = CV_Localization.GetTextCommon(radar.active ? "Common_On" : "Common_Off");
        iconRadar.Source = $"radar_{(int)radar.radarType}";
        textRadarRate.Active = radar.active;
        textRadarRate.Text = Numbers.Percent(Math.Min(row.MaxRate, Data.playerData.GetRadarRate(inGame.tbStage.Index, radar.radarType)));
        iconRadarCost.Source = ResourceHelper.ItemSpriteName(costIndex);
        textRadarCost.Text = $"x{costCount}";
    }

    void OnBtnRadarSetting()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.InGame_PopupRadar, new() { ["ingame_ui"] = inGame, ["did_ok"] = (Action)SetPredatorRadar });
        TutorialManager.Instance.OnClickTutorialObject();
    }

    // ---- missions and the cup ----

    MissionDataInfo? StageMission => Data.missionData.GetMissionDataInfo(inGame.tbStage.Index);

    public void SetBtnStageMissionInfo()
    {
        var mission = Data.IsStagePlay ? StageMission : null;
        bool isShown = mission != null && (mission.missionType == eMissionType.Sudden || mission.missionStatus == eMissionStatus.Progress);
        btnStageMissionInfo.Active = isShown;
        if (!isShown) return;
        textMissionTitle.Text = TableExtension.GetMissionTitle(mission!.missionIndex);
        textMissionName.Text = mission.GetName();
        textMissionProgress.Text = mission.Tally;
    }

    void OnBtnStageMissionInfo()
    {
        if (StageMission is { } mission) MissionStageStoryManager.Instance.OpenMissionStageInfo(mission, SetBtnStageMissionInfo);
    }

    void OnBtnMission()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Mission, new() { ["stage_index"] = inGame.tbStage.Index });
    }

    // Asks the server for the ranking, but nothing shows the answer. The panel gets its places when the player enters the cup, and after each fish.
    void OnBtnMasterCupRanking()
    {
        if (!CV_App.Instance.IsConnectServer() || GameIoc.MasterCupViewModel.GetNowMasterCupDesc() is not { } cup) return;
        var service = MastercupRankingInfoService.Spawn();
        service.Context.mts_idx = cup.Idx;
        service.Request();
    }
}
