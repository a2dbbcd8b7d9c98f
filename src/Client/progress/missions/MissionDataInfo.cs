using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>A mission of the player: how far it is, and what its row in the tables says.</summary>
public class MissionDataInfo
{
    public eMissionType missionType;
    public int missionIndex;                             // the row in the table of that type
    public int nowCount;
    public eMissionStatus missionStatus;
    public int actionIndex, attr1_value, attr2_value;    // what is to be done, and with what
    public int target_count;
    public int middle_story_target_count;                // the count at which a story is told halfway
    public int stageIndex;
    public int start_cond_index;                         // the mission that has to be complete before this one
    public int daily_all_reward_type;                    // 1: pays for completing all other daily missions
    public int repeat_info;                              // the tab of an achievement
    public int[] rewardIndex = [], rewardCount = [];
    public int missionStageInfoImageId;

    public bool HasStory => missionType is eMissionType.Stage or eMissionType.Sudden;
    public string Title => TableExtension.GetMissionTitle(missionIndex);
    public string Progress => $"{Math.Min(nowCount, target_count)} / {target_count}";
    public IEnumerable<ItemAmount> Rewards => rewardIndex.Zip(rewardCount, (index, count) => new ItemAmount(index, count));
    public string Tally => $"({nowCount} / {target_count})";

    // The place in a list: rewards first, then what is under way, what waits, and what is done.
    public int Place => missionStatus switch { eMissionStatus.Reward => 0, eMissionStatus.Progress => 1, eMissionStatus.Wait => 2, _ => 3 };
    public static IEnumerable<MissionDataInfo> Sort(IEnumerable<MissionDataInfo> missions) =>
        missions.OrderBy(info => info.Place).ThenBy(info => info.missionIndex);

    /// <summary>Says what is to be done, with whom or what, and how often.</summary>
    public string GetName()
    {
        var tables = TableData.Instance;
        string? subject = MissionRules.SubjectOf((MissionActionType)actionIndex) switch
        {
            MissionSubject.Grade => tables.UserGradeLevel.GetItemByGradeLevel(target_count)?.GetUserGradeName(),
            MissionSubject.Stage => tables.GetStage(attr1_value)?.GetName(),
            MissionSubject.Fish => tables.GetFish(attr1_value)?.GetName(),
            MissionSubject.Rarity => $"{attr2_value}",
            MissionSubject.MissionItem => TableExtension.GetMissionItemName(attr1_value),
            MissionSubject.ItemRarity => CV_Localization.GetTextCommon($"Common_Item_Rarity_Name_{attr2_value}"),
            MissionSubject.Partner => tables.GetPartner(attr1_value)?.GetName(),
            _ => null,
        };
        string count = CV_Util.GetThousandCommaText(target_count);
        object[] values = subject == null ? [count] : [subject, count];
        return CV_Localization.Format($"MissionName_{actionIndex}", eTextCategory.MissionName, values);
    }

    /// <summary>Null when the tables don't know the mission.</summary>
    public static MissionDataInfo? From(Mission mission, int stageIndexForSudden)
    {
        var tables = TableData.Instance;
        MissionDataInfo? info = null;
        int group = 0;
        switch ((eMissionType)mission.type)
        {
            case eMissionType.Stage when tables.GetMissionStage(mission.mission_idx) is { } row:
                group = row.GroupIndex;
                info = new()
                {
                    stageIndex = row.StageIndex, start_cond_index = row.StartCondIndex, target_count = row.TargetCount,
                    middle_story_target_count = row.MiddleStoryTargetCount, rewardIndex = row.RewardIndex, rewardCount = row.RewardCount,
                    missionStageInfoImageId = row.MissionInfoImgId,
                };
                break;
            case eMissionType.Daily when tables.GetMissionDaily(mission.mission_idx) is { } row:
                group = row.GroupIndex;
                info = new()
                {
                    daily_all_reward_type = row.CompleteType, target_count = row.TargetCount,
                    rewardIndex = row.RewardIndex, rewardCount = row.RewardCount,
                };
                break;
            case eMissionType.Achieve when tables.GetMissionAchieve(mission.mission_idx) is { } row:
                group = row.GroupIndex;
                info = new()
                {
                    repeat_info = row.RepeatInfo, target_count = row.TargetCount, rewardIndex = row.RewardIndex, rewardCount = row.RewardCount,
                };
                break;
            case eMissionType.Sudden when tables.GetMissionSudden(mission.mission_idx) is { } row:
                group = row.GroupIndex;
                info = new()
                {
                    stageIndex = stageIndexForSudden, target_count = row.TargetCount, rewardIndex = row.RewardIndex, rewardCount = row.RewardCount,
                    missionStageInfoImageId = row.MissionInfoImgId,
                };
                break;
        }
        if (info == null || tables.GetMissionGroup(group) is not { } action) return null;
        info.missionType = (eMissionType)mission.type;
        info.missionIndex = mission.mission_idx;
        info.nowCount = mission.count;
        info.missionStatus = (eMissionStatus)mission.state;
        info.actionIndex = action.ActionIndex;
        info.attr1_value = action.Attr1Value;
        info.attr2_value = action.Attr2Value;
        return info;
    }
}
