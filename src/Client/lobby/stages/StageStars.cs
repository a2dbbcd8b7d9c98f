using Brinecast.Contract;

namespace Brinecast.Client;

// The stars of a water, as the player's own records tell: for a fish, for the boss, for all fishes.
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
