/*
 * Checks that missions have goals that exist, rewards that players are shown in full, and the
 * stories they count on. Missions goes through four kinds of mission, which share one range of
 * indexes, then through the groups that define their goals, and last through stories and platform
 * achievements. Rewards holds the rules that the four kinds have in common. It takes the columns
 * as functions, since the kinds have different row types.
 */
namespace Brinecast.Contract;

partial class TableCheck
{
    void Missions()
    {
        Refers(t.MissionStage, row => row.GroupIndex, t.MissionGroup);
        Refers(t.MissionDaily, row => row.GroupIndex, t.MissionGroup);
        Refers(t.MissionAchieve, row => row.GroupIndex, t.MissionGroup);
        Refers(t.MissionSudden, row => row.GroupIndex, t.MissionGroup);
        Refers(t.MissionItem, row => row.MissionGroupIndex, t.MissionGroup);
        Refers(t.MissionStage, row => row.StageIndex, t.Stage);
        Refers(t.MissionSudden, row => row.StageIndex, t.Stage);

        Rewards(t.MissionStage, row => row.RewardIndex, row => row.RewardCount, row => row.TargetCount);
        Rewards(t.MissionDaily, row => row.RewardIndex, row => row.RewardCount, row => row.TargetCount);
        Rewards(t.MissionAchieve, row => row.RewardIndex, row => row.RewardCount, row => row.TargetCount);
        Rewards(t.MissionSudden, row => row.RewardIndex, row => row.RewardCount, row => row.TargetCount);

        // A mission is looked up by its index alone.
        BaseTable[] missions = [.. t.MissionStage, .. t.MissionDaily, .. t.MissionAchieve, .. t.MissionSudden];
        // There is one report for each shared index, on the last row in the order of the list
        // above. If a daily and a sudden mission share one, the sudden mission is named. Twins
        // within one kind are found as well.
        foreach (var twins in missions.GroupBy(mission => mission.Index).Where(group => group.Count() > 1))
            Report(twins.Last(), "Another kind of mission has the same Index. No two missions may share one.");

        if (t.MissionDaily.Count(row => row.CompleteType == 1) != 1)
            Report(t.MissionDaily, "Exactly one row needs CompleteType 1: it pays for completing all others.");
        // The row itself is not among those to complete, hence the - 1: with 8 daily missions
        // TargetCount must be 7. So whoever adds or removes a daily mission must change this
        // number too.
        foreach (var last in t.MissionDaily.Where(row => row.CompleteType == 1 && row.TargetCount != t.MissionDaily.Count - 1))
            Report(last, $"TargetCount is {last.TargetCount}, but there are {t.MissionDaily.Count - 1} others to complete.");
        Needs(t.MissionStage, 30507, "with which the radar lesson begins");
        Each(t.MissionAchieve, row => row.RepeatInfo is 0 or 1, "RepeatInfo is the tab, 0 or 1.");

        IsOneOf(t.MissionGroup, row => (MissionActionType)row.ActionIndex);
        foreach (var group in t.MissionGroup)
        {
            // What Attr1Value means depends on the action of the group. For an action with any
            // other subject there is no table to look in, and the value goes untested.
            TableIndex? target = MissionRules.SubjectOf((MissionActionType)group.ActionIndex) switch
            {
                MissionSubject.Stage => t.Stage,
                MissionSubject.Fish => t.Fish,
                MissionSubject.MissionItem => t.MissionItem,
                MissionSubject.Partner => t.Partner,
                _ => null,
            };
            // The table to look in changes from row to row, so each group is checked as a list of
            // one.
            if (target != null) Refers([group], row => row.Attr1Value, target);
        }

        // One row for a stage is enough for all sudden missions of that stage.
        Each(t.MissionSudden, mission => t.MissionSuddenFirstRate.Any(row => row.StageIndex == mission.StageIndex),
            "It never comes. MissionSuddenFirstRate.txt needs a row with its StageIndex.");
        Refers(t.MissionStageStory, row => row.StageMissionIndex, t.MissionStage);
        Refers(t.MissionSuddenStory, row => row.StageMissionIndex, t.MissionSudden);
        // A negative MiddleStoryTargetCount means that there is no middle story. From 0 on, at
        // least one row of it must exist.
        Each(t.MissionStage,
            row => row.MiddleStoryTargetCount < 0 || t.GetMissionStageStory(row.Index, (int)eStageMissionStoryStartType.Progress).Count > 0,
            "Its middle story (StartType 2 in MissionStageStory.txt) is missing. Write one, or set MiddleStoryTargetCount to -1.");
        Each(t.MissionStageStory, row => row.StartType is >= 1 and <= 3, "StartType must be 1 opening, 2 middle or 3 closing.");
        Each(t.MissionSuddenStory, row => row.StartType is >= 1 and <= 3, "StartType must be 1 opening, 2 middle or 3 closing.");
        string[] moves = ["talk", "shake", "letter", "whisper"];
        Each(t.MissionStageStory, row => moves.Contains(row.ChatImageAni), $"ChatImageAni must be one of {string.Join(", ", moves)}.");
        Each(t.MissionSuddenStory, row => moves.Contains(row.ChatImageAni), $"ChatImageAni must be one of {string.Join(", ", moves)}.");
        // IsDefined compares a text with the names of the members, including upper and lower case.
        // "0" is no such name, so it needs its own test.
        Each(t.MissionStageStory, row => row.SoundName == "0" || Enum.IsDefined(typeof(CV_Enum.eSound), row.SoundName),
            "SoundName is no sound of the game. Write 0 for none.");
        // MissionIndex may be that of any of the four kinds, as the list gathered above holds them
        // all.
        Each(t.MissionPlatformAchieve, row => row.Index is >= 1 and <= 27 && missions.Any(mission => mission.Index == row.MissionIndex),
            "Index must be 1 to 27, and MissionIndex that of a mission.");
    }

    const int ShownRewards = 3;
    static readonly string TooManyRewards = $"Players are shown {ShownRewards} rewards. Give no more, or put several into a supply box.";

    void Rewards<T>(IEnumerable<T> missions, Func<T, int[]> index, Func<T, int[]> count, Func<T, int> target) where T : BaseTable
    {
        // The column name is written out because the expression at this place is only "index",
        // which would tell the reader of a report nothing.
        RefersToGoods(missions, index, orNone: true, "row.RewardIndex");
        // An index and its count belong together by their place in the two lists. Two empty lists
        // pass, so a mission may have no reward.
        Each(missions, mission => index(mission).Length == count(mission).Length,
            "RewardIndex and RewardCount must have equally many entries, separated by \"|\".");
        Each(missions, mission => index(mission).Length <= ShownRewards, TooManyRewards);
        Each(missions, mission => target(mission) > 0, "TargetCount must be above 0.");
    }
}
