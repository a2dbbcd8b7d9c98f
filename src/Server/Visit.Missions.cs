using Brinecast.Contract;

namespace Brinecast.Server;

// What the player's missions count, and the mail that pays for them.
sealed partial class Visit
{
    const int InProgress = 1, RewardWaits = 2;

    // The missions that this request moved on. Every reply brings them.
    public List<Mission> Performed { get; } = [];

    // Every endpoint tells what the player did: how often, with which stage, fish or partner, and of what rarity. Buying, paying and getting
    // things need no word of their own where Pay and Give already tell.
    public void Did(MissionActionType action, int times = 1, int which = 0, int rarity = 0)
    {
        foreach (var mission in Account.Missions.Where(mission => mission.state == InProgress))
        {
            if (Tables.GetMissionGroup(mission.group_idx) is not { } group || group.ActionIndex != (int)action) continue;
            if (group.Attr1Value != 0 && group.Attr1Value != which || group.Attr2Value != 0 && group.Attr2Value != rarity) continue;
            var target = TargetOf(mission);
            mission.count = Math.Min(target, mission.count + times);
            if (mission.count >= target) mission.state = RewardWaits;
            if (!Performed.Contains(mission)) Performed.Add(mission);
        }
    }

    int TargetOf(Mission mission) => (eMissionType)mission.type switch
    {
        eMissionType.Stage => Tables.GetMissionStage(mission.mission_idx)?.TargetCount,
        eMissionType.Daily => Tables.GetMissionDaily(mission.mission_idx)?.TargetCount,
        eMissionType.Achieve => Tables.GetMissionAchieve(mission.mission_idx)?.TargetCount,
        _ => Tables.GetMissionSudden(mission.mission_idx)?.TargetCount,
    } ?? int.MaxValue;

    // Sends the player a present from one of the villagers. The title is the number of a text.
    public void Post(int itemIndex, int count, int title, int sender = 1, int days = 30) => Account.Gifts.Add(new()
    {
        idx = NextId(), sender_idx = sender, sender_name = "", sender_img = "", title_code = title, item_idx = itemIndex, item_count = count,
        item_type = Tables.GetItem(itemIndex)?.ItemType ?? (int?)Tables.GetPartnerItem(itemIndex)?.ItemType ?? 0,
        recv_time = WireTime.Write(Now), exp_time = WireTime.Write(Now.AddDays(days)),
    });
}
