using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Claims what missions pay, and shows the player what that was.</summary>
public static class MissionReward
{
    /// <summary>
    /// Claims the reward of a mission. One popup tells what it was, and another leads to what a new level has opened. `then` comes last.
    /// </summary>
    public static WaitForResponse<MissionRewardService.ResponseContext> Claim(int missionIndex, Action onSuccess, Action? then = null)
    {
        var service = MissionRewardService.Spawn();
        service.Context.mission_idx = missionIndex;
        return service.Request().OnSuccess(reply =>
        {
            var before = Rank;
            Follow(missionIndex, reply);
            Possessions.Receive(reply.player, reply.reward_items, reply.reward_partner_invens, reply.reward_supply_boxes);
            onSuccess();
            Tell(
                GainLines.Amounts(
                    reply.reward_currencies, reply.reward_items, reply.reward_partner_invens, reply.reward_exp, reply.reward_supply_boxes),
                before, () => GuideToNews(then));
        });
    }

    // A sudden mission ends with its reward, and an achievement makes way for its next step.
    static void Follow(int missionIndex, MissionRewardService.ResponseContext reply)
    {
        var missions = CV_DataManager.Instance.missionData;
        if (reply.mission.Is(eMissionType.Sudden) || reply.next_mission != null) missions.RemoveMissionDataInfo(missionIndex);
        else missions.SetMissionDataInfo(reply.mission);
        if (reply.next_mission is not { } next) return;
        missions.SetMissionDataInfo(next);
        MissionData.CheckPlatformAchievement(next);
    }

    /// <summary>Takes over what the server gave for something other than a mission, and shows it.</summary>
    public static void HandOver(Player player, Currency? money, List<Item>? items, List<PartnerInven>? partnerItems, int exp)
    {
        var before = Rank;
        Possessions.Receive(player, items, partnerItems);
        Tell(GainLines.Amounts(money, items, partnerItems, exp, null), before, null);
    }

    static PlayerData Player => CV_DataManager.Instance.playerData;
    static (int Level, int Tier) Rank => (Player.PlayerLevel.CurrentValue, Player.GetPlayerTier());

    // One popup lists the gains, and another one tells of a new level if they have brought one.
    static void Tell(List<ItemAmount> gains, (int Level, int Tier) before, Action? then)
    {
        FlowNavigationHelper.PushPopup<Popup_MissionRewardReceiveNotify>(ePopupUi.Popup_MissionRewardReceiveNotify).List(gains, then);
        if (Rank.Level > before.Level) CV_PopupManager.PopupPlayerLevelUp(before.Level, before.Tier);
    }

    /// <summary>Offers the way to what a new level has opened, if there is anything new.</summary>
    public static void GuideToNews(Action? then)
    {
        if (CV_DataManager.Instance.unlockContentsType > 0)
            FlowNavigationHelper.PushPopup(ePopupUi.Popup_ContentsOpenGuide, new() { ["did_ok"] = then });
        else then?.Invoke();
    }
}
