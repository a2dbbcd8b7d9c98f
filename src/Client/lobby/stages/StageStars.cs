using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>
/// The stars of a water, counted from the player's own records: one for any fish, one for the boss and one for all fishes. The first water has one
/// for each lesson that is done. Reasons tells which of the three the player has.
/// </summary>
public sealed record StageStars(int Count, bool[] Reasons)
{
    public static StageStars Of(tb_Stage stage)
    {
        if (stage.Index == CV_Define.TUTORIAL_STAGE_INDEX)
        {
            int lessons = Math.Clamp(TutorialManager.Instance.lastChapterIndex - 1, 0, 3);
            return new(lessons, [.. Enumerable.Range(0, 3).Select(i => i < lessons)]);
        }
        var player = CV_DataManager.Instance.playerData;
        int caught = player.GetHaveFishHistoryCountForStage(stage.Index);
        bool[] reasons = [caught > 0, player.GetHaveBossFishHistoryForStage(stage.Index), caught > 0 && caught == stage.FishIndex.Length];
        return new(reasons.Count(reason => reason), reasons);
    }
}
