using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>
/// One line of a mission's story, without its sound. The game doesn't use it: it reads stories as MissionStoryData, and lessons have
/// rows of their own.
/// </summary>
public sealed record TutorialData(
    int Index, int StoryId, int StageMissionIndex, int StartType, int ChatImageId, string ChatImageAni, int ActivePosition,
    string LeftNpcAni, int LeftNpcId, int LeftNpcFace, string RightNpcAni, int RightNpcId, int RightNpcFace,
    int ExtraImageId, int ObjectChange, int BackgroundTime, int ScreenEffect, float AutoProgressWaitTime)
{
    public static TutorialData CopyData(tb_MissionStageStory row) => new(
        row.Index, row.StoryId, row.StageMissionIndex, row.StartType, row.ChatImageId, row.ChatImageAni, row.ActivePosition,
        row.LeftNpcAni, row.LeftNpcId, row.LeftNpcFace, row.RightNpcAni, row.RightNpcId, row.RightNpcFace,
        row.ExtraImageId, row.ObjectChange, row.BackgroundTime, row.ScreenEffect, row.AutoProgressWaitTime);
}
