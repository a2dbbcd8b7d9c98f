/*
 * Moves a player's missions through their states: Accept takes one from Wait to Progress, GiveUp
 * takes it back, and TakeReward takes it from Reward to Complete and pays out. The step from
 * Progress to Reward is not made by these methods. All three look their mission up through Find,
 * which demands the state that the move starts from, so a request repeated right away is refused.
 */
using Brinecast.Contract;

namespace Brinecast.Server;

static class MissionEndpoints
{
    /// <summary>
    /// A request with this value as its mission_type gets the missions of all types.
    /// </summary>
    const int AllTypes = -1;

    public static MissionInfoListService.ResponseContext List(Visit visit, MissionInfoListService.RequestContext request) => new()
    {
        missions = [.. visit.Account.Missions.Where(mission => request.mission_type == AllTypes || mission.type == request.mission_type)],
    };

    public static MissionInfoService.ResponseContext Info(Visit visit, MissionInfoService.RequestContext request) => new()
    {
        mission = visit.FindMission(request.mission_idx) ?? throw new Refusal(ResultCode.NotAllowed, "The player has no such mission."),
    };

    public static MissionAcceptService.ResponseContext Accept(Visit visit, MissionAcceptService.RequestContext request)
    {
        var mission = Find(visit, request.mission_idx, eMissionStatus.Wait);
        // A StartCondIndex of 0 means that no mission has to come first. With 12, mission 12
        // blocks this one while the player has it and it isn't Complete. If the player doesn't
        // have it, the lookup gives null, which is not equal to false, and the mission is
        // accepted.
        if (visit.Tables.GetMissionStage(mission.mission_idx) is { StartCondIndex: > 0 and var before }
            && visit.FindMission(before)?.Is(eMissionStatus.Complete) == false)
            throw new Refusal(ResultCode.NotAllowed, "Another mission comes first.");
        mission.state = (int)eMissionStatus.Progress;
        return new() { mission = mission };
    }

    /// <summary>
    /// The mission then waits to be accepted again. It keeps its count, as the game doesn't ask before it gives a mission up. A sudden mission is
    /// removed with the next catch instead.
    /// </summary>
    public static MissionGiveupService.ResponseContext GiveUp(Visit visit, MissionGiveupService.RequestContext request)
    {
        var mission = Find(visit, request.mission_idx, eMissionStatus.Progress);
        if (!mission.Is(eMissionType.Stage) && !mission.Is(eMissionType.Sudden))
            throw new Refusal(ResultCode.NotAllowed, "That mission goes on by itself.");
        mission.state = (int)eMissionStatus.Wait;
        return new() { mission = mission };
    }

    public static MissionRewardService.ResponseContext TakeReward(Visit visit, MissionRewardService.RequestContext request)
    {
        var mission = Find(visit, request.mission_idx, eMissionStatus.Reward);
        // Find asks for the state Reward, so once this is set the same reward can't be taken
        // again.
        mission.state = (int)eMissionStatus.Complete;
        var next = visit.GoOn(mission);
        var gains = new Gains();
        foreach (var (index, count) in MissionRules.Row(visit.Tables, mission)!.Rewards) visit.Give(index, count, gains);
        return new()
        {
            mission = mission, next_mission = next, player = visit.Player, reward_currencies = gains.Currencies, reward_exp = gains.Exp,
            reward_items = gains.Items, reward_partner_invens = gains.PartnerItems, reward_gifts = [], reward_supply_boxes = gains.Boxes,
        };
    }

    /// <summary>
    /// A mission that the player doesn't have and one in another state get the same refusal.
    /// </summary>
    static Mission Find(Visit visit, int index, eMissionStatus status) =>
        visit.FindMission(index) is { } mission && mission.Is(status)
            ? mission
            : throw new Refusal(ResultCode.NotAllowed, "The mission is not that far, or further.");
}
