/*
 * Leads from the play to the bag, shop, aquarium, radar, missions and cup ranking, and sets the
 * marks and buttons that call there. Several screens are handed a method of this page as a
 * callback, so that what they change can be shown here. The display methods read the current data
 * at each call and don't watch it, so they have to be called again after a change. Radar and
 * missions are looked up by tbStage.Index, so the stage must be set first.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The ways from the play to other screens, and the marks that call there.
partial class LW_InGame_Ui
{
    readonly Widget newMarkMission, newMarkMainMenu, radarOnBgObj;
    readonly Picture iconRadar, iconRadarOff, iconRadarCost;
    readonly Button btnMission, btnRadarSetting, btnStageMissionInfo, btnMasterCupRanking;
    readonly Label textRadarOnOff, textRadarRate, textRadarCost, textMissionTitle, textMissionName, textMissionProgress;

    // ---- bag, shop, partner, aquarium ----

    public void OpenPopupInventory() => FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui, new() { ["did_ok"] = (Action)ResetTopInfoMode });

    public void OpenPopupHookShop() =>
        FlowNavigationHelper.PushPage(ePageUi.Shop_Ui, new() { ["shop_type"] = ShopType.Currency, ["tab_type"] = CurrencyShelf.Hook, ["did_ok"] = (Action)ResetTopInfoMode });

    public void GoFishTank(bool isFromInGamePopupMenu)
    {
        Data.isFromInGamePopupMenu = isFromInGamePopupMenu;
        FlowNavigationHelper.ChangeScene(eScene.FishTank, new() { ["exit"] = eScene.InGame });
    }

    /// <summary>
    /// One of the five reasons is enough to light the mark; it goes out only when a call finds none
    /// of them left.
    /// </summary>
    public void SetNewMartMainMenu() => newMarkMainMenu.Active = GameIoc.PlayerViewModel.FishCollectionRewardCount.Value > 0
        || GameIoc.FishTankViewModel.IsExistMaxGrowthFishForFishTank() || GameIoc.InventoryViewModel.IsExistNewHaveItem()
        || GameIoc.PartnerViewModel.CheckPartnerAllNewMark() || GameIoc.PlayerViewModel.stageTierLock.Value;

    // ---- the predator radar ----

    // A radar that the player can no longer pay for is switched off.
    public void SetPredatorRadar()
    {
        // Without a radar for this stage, or a table row for its type, the display stays as it
        // was.
        if (Data.playerData.GetPredatorRadar(tbStage.Index) is not { } radar || TableData.Instance.GetPredationInfo(tbStage.Index, (int)radar.radarType) is not { } row) return;
        bool isTicket = radar.selectRadarCostType == eRadarCostType.Ticket;
        var (costIndex, costCount) = isTicket ? (row.TicketIndex, row.TicketCount) : (row.CostIndex, row.CostCount);
        // This can only switch the radar off: one that is off stays off even if the player could
        // pay. It has to come before the lines below, which show the result.
        radar.active &= isTicket ? GameIoc.InventoryViewModel.CompareStackItemCount(costIndex, costCount) >= 0 : GameIoc.PlayerViewModel.CompareConsumeItemCount(costIndex, costCount);

        radarOnBgObj.Active = radar.active;
        iconRadarOff.Active = !radar.active;
        textRadarOnOff.Text = CV_Localization.GetTextCommon(radar.active ? "Common_On" : "Common_Off");
        iconRadar.Source = $"radar_{(int)radar.radarType}";
        textRadarRate.Active = radar.active;
        // The rate shown is capped by the table: a rate of 60 under a MaxRate of 50 is written as
        // 50.
        textRadarRate.Text = Numbers.Percent(Math.Min(row.MaxRate, Data.playerData.GetRadarRate(tbStage.Index, radar.radarType)));
        iconRadarCost.Source = ResourceHelper.ItemSpriteName(costIndex);
        textRadarCost.Text = $"x{costCount}";
    }

    void OnBtnRadarSetting()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.InGame_PopupRadar, new() { ["ingame_ui"] = this, ["did_ok"] = (Action)SetPredatorRadar });
        TutorialManager.Instance.OnClickTutorialObject();
    }

    // ---- missions and the cup ----

    MissionDataInfo? StageMission => Data.missionData.GetMissionDataInfo(tbStage.Index);

    public void SetBtnStageMissionInfo()
    {
        var mission = Data.IsStagePlay ? StageMission : null;
        // A sudden mission is shown whatever its status, others only while in progress. Outside a
        // stage play the mission is null, which hides the button.
        bool isShown = mission != null && (mission.missionType == eMissionType.Sudden || mission.missionStatus == eMissionStatus.Progress);
        btnStageMissionInfo.Active = isShown;
        // Leaves the old texts in place, unseen behind the hidden button. Past this line the
        // mission can't be null.
        if (!isShown) return;
        textMissionTitle.Text = TableExtension.GetMissionTitle(mission!.missionIndex);
        textMissionName.Text = mission.GetName();
        textMissionProgress.Text = Numbers.Write($"({mission.nowCount} / {mission.target_count})");
    }

    void OnBtnStageMissionInfo()
    {
        // Looks the mission up again at the press, since it may have changed since the button was
        // filled.
        if (StageMission is { } mission) MissionStageStoryManager.Instance.OpenMissionStageInfo(mission, SetBtnStageMissionInfo);
    }

    void OnBtnMission()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Mission, new() { ["stage_index"] = tbStage.Index });
    }

    // The rivals fish on while the player waits.
    void OnBtnMasterCupRanking()
    {
        // Without a cup view model or a current cup the press does nothing, not even a sound.
        if (GameIoc.MasterCupViewModel is not { } cups || cups.GetNowMasterCupDesc() is not { Idx: var cup }) return;
        CV_Sound.Instance.PlayUiButtonSound();
        cups.SelectMstCupType = Data.masterCupType;
        // The requests run one after the other: the estimate is asked for only once the chart has
        // succeeded, and the popup opens only after both. The rankings are set before the popup is
        // pushed.
        cups.RequestMasterCupRankingChart(cup).OnSuccessContinueWith(() => cups.RequestMasterCupEstimatedRanking(cup).OnSuccessContinueWith(() =>
        {
            masterCupRankingInfo.SetRankings();
            FlowNavigationHelper.PushPopup(ePopupUi.Popup_MasterCupResult);
        }));
    }

    void SetNewMarkMissionRewardCount(int count) => newMarkMission.Active = count > 0;
}
