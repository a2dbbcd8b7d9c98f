/*
 * Turns rows of the two story tables into lines for the story popup. Of picks the table by mission
 * type, a Read overload converts each row, and both overloads build the spoken part through Write,
 * so a rule changed there holds for both tables.
 */
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// One line of a mission's story, with what goes along with it. Times are in seconds; without AutoProgressWaitTime the line waits for a tap.
/// </summary>
public sealed record MissionStoryData(
    StoryLine Line, int ExtraImageId, float AutoProgressWaitTime, eSound Sound = eSound.None, float SoundWaitTime = 0)
{
    /// <summary>
    /// Every type but Sudden is looked up in the stage table. An empty list makes
    /// MissionStageStoryManager skip the popup and go straight on.
    /// </summary>
    public static List<MissionStoryData> Of(MissionDataInfo mission, eStageMissionStoryStartType which) => mission.missionType == eMissionType.Sudden
        ? TableData.Instance.GetMissionSuddenStory(mission.missionIndex, (int)which).ConvertAll(Read)
        : TableData.Instance.GetMissionStageStory(mission.missionIndex, (int)which).ConvertAll(Read);

    /// <summary>
    /// A sound name that the enum doesn't know becomes None instead of throwing.
    /// </summary>
    public static MissionStoryData Read(tb_MissionStageStory row) => new(
        Write(row.ChatImageId, row.ChatImageAni, $"MissionStageStory_{row.StoryId}", eTextCategory.MissionStageStory, row.ActivePosition,
            new(row.LeftNpcId, row.LeftNpcFace, row.LeftNpcAni), new(row.RightNpcId, row.RightNpcFace, row.RightNpcAni)),
        row.ExtraImageId, row.AutoProgressWaitTime, Enum.TryParse<eSound>(row.SoundName, out var sound) ? sound : eSound.None, row.SoundWaitTime);

    /// <summary>
    /// Sudden stories keep the defaults: no sound and no wait for it.
    /// </summary>
    public static MissionStoryData Read(tb_MissionSuddenStory row) => new(
        Write(row.ChatImageId, row.ChatImageAni, $"MissionSuddenStory_{row.StoryId}", eTextCategory.MissionSuddenStory, row.ActivePosition,
            new(row.LeftNpcId, row.LeftNpcFace, row.LeftNpcAni), new(row.RightNpcId, row.RightNpcFace, row.RightNpcAni)),
        row.ExtraImageId, row.AutoProgressWaitTime);

    /// <summary>
    /// Text is looked up only for a box above 0. Positions count from 1 in the tables, so 1 becomes
    /// enum value 0.
    /// </summary>
    static StoryLine Write(int box, string boxAni, string key, eTextCategory category, int position, StorySpeaker left, StorySpeaker right) =>
        new(box > 0 ? CV_Localization.GetText(key, category) : "", left, right, (eMissionStoryActivePos)(position - 1), box) { BoxAni = boxAni };
}
