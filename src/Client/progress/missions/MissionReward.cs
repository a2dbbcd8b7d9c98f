using Brinecast.Contract;

namespace Brinecast.Client;

// The one way to claim what a mission pays, and to hand over what was earned.
public static class MissionReward
{
    // What it brought is told in a popup, and what a new level has opened gets its guide. Then it goes on.
    public static void Claim(int missionIndex, Action onSuccess, Action? then = null)
    {
        if (!CV_App.Instance.IsConnectServer()) return;
        var service = MissionRewardService.Spawn();
        service.Context.mission_idx = missionIndex;
        service.Request().OnSuccess(reply =>
        {
            var missions = CV_DataManager.Instance.missionData;
            if (reply.mission.Is(eMissionType.Sudden) || reply.next_mission != null) missions.RemoveMissionDataInfo(missionIndex);
            else missions.SetMissionDataInfo(reply.mission);
            if (reply.next_mission is { } next)
            {
                missions.SetMissionDataInfo(next);
                MissionData.CheckPlatformAchievement(next);
            }
            onSuccess();
            HandOver(reply.player, reply.reward_currencies, reply.reward_items, reply.reward_partner_invens, reply.reward_exp, reply.reward_supply_boxes, () => GuideToNews(then));
        });
    }

    // A popup tells what there is, and then another one a new level.
    public static void HandOver(Player player, Currency? money, List<Item>? items, List<PartnerInven>? partnerItems, int exp, List<SupplyBox>? boxes = null, Action? then = null)
    {
        var data = CV_DataManager.Instance.playerData;
        int level = data.PlayerLevel.CurrentValue, tier = data.GetPlayerTier();
        Possessions.Receive(player, items, partnerItems, boxes);
        FlowNavigationHelper.PushPopup<Popup_MissionRewardReceiveNotify>(ePopupUi.Popup_MissionRewardReceiveNotify).List(GainLines.Amounts(money, items, partnerItems, exp, boxes), then);
        if (data.PlayerLevel.CurrentValue > level) CV_PopupManager.PopupPlayerLevelUp(level, tier);
    }

    public static void GuideToNews(Action? then)
    {
        if (CV_DataManager.Instance.unlockContentsType > 0) FlowNavigationHelper.PushPopup(ePopupUi.Popup_ContentsOpenGuide, new() { ["did_ok"] = then });
        else then?.Invoke();
    }
}
