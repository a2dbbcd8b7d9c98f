/*
 * Checks the tables behind the player's progress: grades, fixed values, unlocks, contests,
 * attendance, events, the fish collection, tanks and tutorials. Run calls these methods one after
 * another, except Tutorial, which Lessons calls for each chapter. They read the table set t and
 * hand faults to Report, directly or through helpers such as Each, Refers and Rises, so a broken
 * rule doesn't stop the next one. No method uses another's result, so their order only decides the
 * order of the reports.
 */
namespace Brinecast.Contract;

partial class TableCheck
{
    void Grades()
    {
        Counts(t.UserGradeLevel, row => row.UsergradeLevel, 1);
        AddsUp(t.UserGradeLevel, level => level.Exp, level => level.TotalExp);
        // Counts and AddsUp have nothing to test in an empty table and would pass it, so that case
        // needs its own report.
        if (t.UserGradeLevel.Count == 0) Report(t.UserGradeLevel, "It needs a row for every grade level from 1 on.");
        if (t.UserGradeModelMatch.Count < 3) Report(t.UserGradeModelMatch, "It needs at least 3 titles.");
        Rises(t.UserGradeModelMatch, row => row.UsergradeLv);
        Each(t.UserGradeExpList, row => Enum.IsDefined(typeof(MissionActionType), row.Action) && row.Count == 1,
            "Action must be a MissionActionType, and Count 1: Exp is for each single time.");
    }

    void DefinedValues()
    {
        Needs(t.Definedvalue, 1, "the price of a partner's new name");
        Needs(t.Definedvalue, 2, "the price of refreshing the grade shop");
        for (int group = 1; group <= 4; group++) Needs(t.Definedvalue, 3 + group, $"the grade level of offer group {group} in the grade shop");
        Rises(t.Definedvalue.Where(row => row.Index is >= 4 and <= 7), row => row.Index);
        Needs(t.Definedvalue, 16, "the price of a new nickname");
        Needs(t.Definedvalue, 18, "the seconds until a hook is back");
        Needs(t.Definedvalue, 20, "the gift for a watched video");
        // What Field1 means depends on the row: seconds in row 18, a currency in rows 1, 2, 16 and
        // 20. So the rows are picked by Index before a rule is applied.
        Each(t.Definedvalue.Where(row => row.Index == 18), row => row.Field1 > 0, "Field1 must be above 0 seconds.");
        IsCurrency(t.Definedvalue.Where(row => row.Index is 1 or 2 or 16 or 20), row => row.Field1);
        Each(t.Definedvalue, row => row.Field2 >= 0, "Field2 must not be below 0.");
    }

    void Unlocks()
    {
        // The loop goes over the enum and not the table, as a code without a row can only be
        // noticed from that side. Such a report names the table alone.
        foreach (var code in Enum.GetValues<CV_Enum.eContentsUnlockCode>())
            if (!t.Contentsunlock.Any(row => row.ContentsCode == (int)code))
                Report(t.Contentsunlock, $"ContentsCode {(int)code} ({code}) has no row. Add one with its level.");
        Each(t.Contentsunlock, row => row.ContentsUnlockCondType == 1, "ContentsUnlockCondType must be 1, the player's level.");
        foreach (var type in Enum.GetValues<eContentsTutorialType>())
            if (!t.ContentstutorialContents.Any(row => row.ContentsType == (int)type))
                Report(t.ContentstutorialContents, $"ContentsType {(int)type} ({type}) has no lines. Add some.");
    }

    void Contests()
    {
        // Value 0 of the enum needs no cup, but each other kind must keep a row. That is why the
        // timetable rule below has an exception: of two cups with type 1 both must be named there,
        // while a single cup of type 3 may be left out.
        foreach (var kind in Enum.GetValues<CV_Enum.eMasterCupType>().Where(kind => kind != 0))
            if (!t.Mastercup.Any(row => row.MastercupType == (int)kind))
                Report(t.Mastercup, $"MastercupType {(int)kind} ({kind}) has no row. Add one.");
        Each(t.Mastercup, row => row.MinLevel <= row.MaxLevel, "MaxLevel must not be below MinLevel, or nobody can take part.");
        Each(t.MastercupTime, row => row.Cups.All(place => t.Mastercup.Any(cup => cup.MastercupId == place.Cup)),
            "Each cup must be the MastercupId of a row in Mastercup.txt, or it doesn't take place.");
        Each(t.Mastercup, row => row.MastercupType > 0 && Enum.IsDefined((CV_Enum.eMasterCupType)row.MastercupType),
            "MastercupType must be 1 most damage, 2 biggest fish or 3 fastest catch.");
        // The only cup of its kind has to stay in the table, so it may rest.
        Each(t.Mastercup,
            cup => t.MastercupTime.Any(row => row.Cups.Any(place => place.Cup == cup.MastercupId))
                || t.Mastercup.Count(other => other.MastercupType == cup.MastercupType) == 1,
            "It never takes place. Name its MastercupId in MastercupTime.txt.");
        Each(t.Mastercup, cup => t.MastercupReward.Any(row => row.MastercupId == cup.MastercupId),
            "Nobody wins anything in it. Add rows with its MastercupId to MastercupReward.txt.");
        Refers(t.Mastercup, row => row.FishIndex, t.Fish);
        Refers(t.Mastercup, row => row.Stage, t.Stage);
        IsCurrency(t.Mastercup, row => row.CostIndex);
        Each(t.Mastercup, row => row.LimitTime > 0, "LimitTime must be above 0 seconds.");
        RefersToGoods(t.MastercupReward, row => row.RewardIndex);
        RefersToGoods(t.RankReward, row => row.RewardIndex);
        Each(t.MastercupReward, row => row.RewardIndex.Length <= ShownRewards, TooManyRewards);
        Each(t.RankReward, row => row.RewardIndex.Length <= ShownRewards, TooManyRewards);
        const string NoPlace = "MinRank must not be above MaxRank, or nobody gets this.";
        Each(t.MastercupReward, row => row.MinRank <= row.MaxRank, NoPlace);
        Each(t.RankReward, row => row.MinRank <= row.MaxRank, NoPlace);
        // CupsInTurn leaves out cups without Hours, so they are reported only here.
        Each(t.MastercupTime, row => row.Cups.All(place => place.Hours != null),
            "Each cup needs two times of day, such as 09:00|09:30. Without them it doesn't take place.");
    }

    // The game looks for the cup that runs. While there are two, nobody can fish in the second one. A cup that ends at the time of day at which it
    // began lasts for a whole day.
    void CupsInTurn()
    {
        // OfType drops the cups whose Hours are null. The cups of all rows go into one list, so
        // that cups of different rows are compared too.
        var hours = t.MastercupTime.SelectMany(row => row.Cups).Select(place => place.Hours).OfType<(TimeSpan Begin, TimeSpan End)>().ToList();
        // Each cup also counts itself, as it begins 0 minutes after its own begin, so only a count
        // above 1 means a clash. For a cup from 09:00 to 09:30, one at 09:15 clashes (15 < 30) and
        // one at 09:30 doesn't. Seen from a short cup at 09:15, the one at 09:00 begins 1425
        // minutes later, so only the row of the earlier cup is reported. Adding 1440 carries the
        // count past midnight: 23:50 to 00:10 is -1420 + 1440 = 20 minutes.
        Each(t.MastercupTime,
            row => !row.Cups.Any(place => place.Hours is { } cup
                && hours.Count(other => cup.End == cup.Begin || Minutes(cup.Begin, other.Begin) < Minutes(cup.Begin, cup.End)) > 1),
            "Another cup begins before one of these is over. Change the times, as only one can run at once.");

        // From one time of day to the other, which may be on the next day.
        static double Minutes(TimeSpan from, TimeSpan to) => ((to - from).TotalMinutes + 1440) % 1440;
    }

    void Events()
    {
        RefersToGoods(t.BasicAttendance, row => row.RewardIndex);
        RefersToGoods(t.EventAttendance, row => row.RewardIndex);
        Each(t.EventDef, row => row is { Start: not null, End: not null },
            "EventStartDate and EventEndDate must be dates, such as 2026-12-20 18:00:00. Without them it doesn't take place.");
        // Rows without one of the dates pass here, as the rule above has reported them. Equal
        // dates fail.
        Each(t.EventDef, row => row is not { Start: { } start, End: { } end } || start < end,
            "EventEndDate must be later than EventStartDate, or it doesn't take place.");
    }

    void FishBook()
    {
        foreach (var sheet in Enum.GetValues<CV_Enum.CollectionType>())
            if (!t.Collection.Any(row => row.CollectionType == (int)sheet))
                Report(t.Collection, $"CollectionType {(int)sheet} ({sheet}) has no row. Add one.");
        Refers(t.Collection, row => row.FishIndex, t.Fish);
        RefersToGoods(t.Collection, row => row.RewardId);
        // The star number is the place of the page among the Rarity rows, so moving a row changes
        // which fish it may have: the third page needs fish with Rarity 3.
        int stars = 0;
        foreach (var page in t.Collection.Where(row => row.CollectionType == (int)CV_Enum.CollectionType.Rarity))
        {
            stars++;
            // Unknown fish give null and are passed over, since Refers has reported them above.
            if (page.FishIndex.Select(t.GetFish).Any(fish => fish != null && fish.Rarity != stars))
                Report(page, $"This page is shown with {stars} stars, so its fish must have Rarity {stars}.");
        }
    }

    void FishTanks()
    {
        Refers(t.FishTank, row => row.SetFishIndex, t.Fish, orNone: true);
        IsCurrency(t.FishTank, row => row.BuyItemIndex);
        // The first entry isn't used.
        IsCurrency(t.FishTank, row => row.BuySlotItemIndex[1..]);
        SameLength(t.FishTank, row => [row.BuySlotItemIndex, row.BuySlotCost]);
        // With 4 slots at first and 4 entries in BuySlotCost there are 3 extensions, so the last
        // entry must be 4 + 2 * 3 = 10. The unused first entry of the costs is the reason for the
        // - 1.
        Each(t.FishTank,
            row => row.FishtankSlot[0] > 0
                && row.FishtankSlot[0] + CV_Define.OPEN_SLOT_COUNT_FOR_FISH_TANK * (row.BuySlotCost.Length - 1) == row.FishtankSlot[^1],
            "The first entry of FishtankSlot, and 2 for each extension, must come to its last one. BuySlotCost has one entry more than there are extensions.");
    }

    void Lessons()
    {
        Each(t.Help, row => row.HelpDetailCount > 0, "HelpDetailCount must be above 0.");
        if (t.Help.Count == 0) Report(t.Help, "It needs at least one topic.");

        // GroupBy keeps the order of the table and gives no empty groups, so Tutorial can take the
        // last element as the chapter's last row.
        foreach (var chapter in t.TutorialChapter.GroupBy(row => row.TutorialChapterIndex)) Tutorial(chapter.Key, [.. chapter]);
        Refers(t.TutorialChapter.Where(row => row.TutorialChapterIndex < FirstLobbyChapter), row => row.TutorialChapterIndex, t.TutorialReward);
        SameLength(t.TutorialReward, row => [row.RewardIndex, row.RewardCount]);
        RefersToGoods(t.TutorialReward, row => row.RewardIndex, orNone: true);
    }

    // Chapters with lower numbers are lessons with a fight. From this one on the guide only explains something, in the harbour or before a cast.
    const int FirstLobbyChapter = 100;

    void Tutorial(int chapter, List<tb_TutorialChapter> rows)
    {
        if (!rows.Any(row => row.LastStory == 1)) Report(rows[^1], $"Chapter {chapter} never ends. Give its last row LastStory 1.");
        Each(rows, row => row.TutorialObjectAni is "0" or "hop" or "shake", "TutorialObjectAni must be hop, shake or 0 for none.");
        Each(rows,
            row => row.LastStory != 1
                || (eTutorialObjectType)row.TutorialObjectType is not (eTutorialObjectType.Game_Button or eTutorialObjectType.Game_List_Button),
            "A chapter ends with a tap on its last line, which therefore must not wait for a button.");
        Each(rows, row => row.ChatImageId == 0 || row.StoryId > 0, "A row with a talk box (ChatImageId) needs a text (StoryId).");

        // Each group is reduced to its last row, as the rules below read from that one what comes
        // after the group. The NextStep columns of its other rows are not looked at.
        var groups = rows.GroupBy(row => row.StepGroupIndex).ToDictionary(group => group.Key, group => group.Last());
        if (chapter < FirstLobbyChapter)
            foreach (int needed in new[] { LessonRules.TensionLimitGroup, LessonRules.FailedGroup })
                if (!groups.ContainsKey(needed)) Report(t.TutorialChapter, $"Chapter {chapter} needs the StepGroupIndex {needed}.");
        // Condition type 0 means that no group follows. Chapters from 100 on may lack this group,
        // so it is looked up with TryGetValue.
        if (groups.TryGetValue(LessonRules.FailedGroup, out var failed) && failed.NextStepConditionType == 0)
            Report(failed, $"The last row of group {LessonRules.FailedGroup} needs a NextStepConditionType, or the tutorial stops here.");
        // The row found here stops time, and the group it leads to is played meanwhile. A
        // NextStepGroupIndex that leads nowhere is passed over, as the next rule reports it.
        foreach (var row in groups.Values.Where(row => LessonRules.StopsTime((eTutorialNextConditionType)row.NextStepConditionType)))
            if (groups.TryGetValue(row.NextStepGroupIndex, out var frozen) && frozen.TutorialObjectType == (int)eTutorialObjectType.Game_Button)
                Report(frozen, "This group is played while time stands still, so it must not end with a button (TutorialObjectType 1).");
        Each(groups.Values, row => row.NextStepConditionType == 0 || groups.ContainsKey(row.NextStepGroupIndex),
            $"NextStepGroupIndex is no StepGroupIndex of chapter {chapter}.");
    }
}
