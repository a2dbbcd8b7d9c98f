/*
 * Checks the fish tables against each other and reports fish that can't be caught, are missing
 * from the fish book or lack the strength that their events act on. Fish goes from the fish and
 * their homes to the length scale and then to the events. EventsOf finds the events of one fish,
 * by its group and by its conditions. Its result serves two checks: that some fish uses every
 * event, and that a fish has the abilities its events multiply. IsAbility guards the second, where
 * an ability type is used as an array index.
 */
namespace Brinecast.Contract;

partial class TableCheck
{
    void Fish()
    {
        // Equal bounds pass, so a fish may have one fixed length: 500 to 500 is accepted, while 0
        // to 500 and 600 to 500 are reported.
        Each(t.Fish, fish => 0 < fish.MinLength && fish.MinLength <= fish.MaxLength,
            "MinLength must be above 0 and at most MaxLength (in hundredths of a centimetre).");
        Each(t.Fish, fish => fish.Code != "", "Code is empty. It names the picture and the model of the fish.");
        Each(t.Fish, fish => fish.Ability[(int)CV_Enum.eFishAbilityType.Hp] > 0, "Hp must be above 0.");
        Refers(t.Fish, row => row.RetryType, t.Retry);
        Refers(t.Fish, row => row.GroupEventType, t.FishEventGroup);
        Refers(t.Fish, row => row.ConditionEventGroup, t.FishEventCondition, orNone: true);
        Refers(t.Fish, row => row.EventRateChange, t.FishEventGroupCondition, orNone: true);
        RefersToGoods(t.Fish, row => row.LandingRewardType, orNone: true);
        IsCurrency(t.Fish, row => row.MaxGrowthType, orNone: true);
        // MaxGrowthNumber matters only for a currency other than coins. With MaxGrowthType 0 or
        // Coin the row passes whatever the number is.
        Each(t.Fish, fish => fish.MaxGrowthType is 0 or (int)CV_Enum.eConsumeItem.Coin || fish.MaxGrowthNumber > 0,
            "MaxGrowthNumber must be above 0: it is how much of MaxGrowthType the grown fish sells for.");

        foreach (var fish in t.Fish)
        {
            var homes = t.Stage.Where(stage => stage.FishIndex.Contains(fish.Index)).ToList();
            if (homes.Count == 0) Report(fish, "It lives nowhere, so nobody can catch it. Add it to the FishIndex of a row in Stage.txt.");
            // Only homes with UpdateType 0 need a rate. A row with Rate 0 counts as missing, and
            // each home without a rate gets its own report.
            foreach (var home in homes.Where(home => home.UpdateType == 0
                && !t.FishRarityRate.Any(rate => rate.StageIndex == home.Index && rate.FishIndex == fish.Index && rate.Rate > 0)))
                Report(fish, $"It lives in stage {home.Index} but never bites there. Add a row with its Rate to FishRarityRate.txt.");
            // All is also true for an empty list, so a fish without any home stops here with the
            // one report from above. A fish that lives only in the tutorial stage needs no page in
            // the book.
            if (homes.All(home => home.Index == CV_Define.TUTORIAL_STAGE_INDEX)) continue;
            foreach (var page in new[] { CV_Enum.CollectionType.Rarity, CV_Enum.CollectionType.Region })
                if (!t.Collection.Any(row => row.CollectionType == (int)page && row.FishIndex.Contains(fish.Index)))
                    Report(fish, $"The fish book doesn't show it. Add it to its page with CollectionType {(int)page} in Collection.txt.");
        }
        Refers(t.FishRarityRate, row => row.FishIndex, t.Fish);
        Refers(t.FishRarityRate, row => row.StageIndex, t.Stage);

        // The check of the last row below takes it for the longest, which holds only if Length
        // rises from row to row.
        Rises(t.FishScale, row => row.Length);
        Each(t.FishScale, row => row.WaterParticleIndex is >= 1 and <= 4, "WaterParticleIndex must be 1 to 4, from a small splash to a large one.");
        var longest = t.Fish.MaxBy(fish => fish.MaxLength);
        // Count must be tested before Objects[^1], which would fail on an empty table. Without any
        // fish, MaxBy gives null and there is no length to reach.
        if (longest != null && (t.FishScale.Count == 0 || t.FishScale.Objects[^1].Length < longest.MaxLength))
            Report(t.FishScale, $"The last row must reach to {longest.MaxLength}, the MaxLength of fish {longest.Index}.");

        IsOneOf(t.FishEventCondition, row => (eFishEventConditionType)row.CondType);
        Refers(t.FishEventCondition, row => row.FishEventIndex, t.FishEventList);
        Each(t.FishEventCondition, row => row.FishEventRate is >= 0 and <= 1, "FishEventRate is a chance from 0 to 1.");
        IsOneOf(t.FishEventList, row => (eFishEventType)row.EventType);

        SameLength(t.FishEventGroup, row => [row.FishEventIndex, row.FishEventRate, row.MinTime, row.MaxTime]);
        Refers(t.FishEventGroup, row => row.FishEventIndex, t.FishEventList, orNone: true);
        // The set is built from the fish, not from the groups, so an event in a group that no fish
        // has still counts as unused. EventsOf leaves out indexes for which GetFishEventList gives
        // null.
        var begun = t.Fish.SelectMany(EventsOf).ToHashSet();
        Each(t.FishEventList, begun.Contains, "No fish ever does this. Name it in a group or condition that a fish has.");
        Each(t.FishEventList, row => row.AbilityType_Normalized.All(IsAbility),
            $"Each AbilityType must be 0 to {(int)CV_Enum.eFishAbilityType.Max - 1}.");
        // With MaxAbilityCount 2, AbilityValue3 to AbilityValue5 must be 0. With 5, nothing is
        // left to test and the row passes.
        Each(t.FishEventList, row => new[] { row.AbilityValue1, row.AbilityValue2, row.AbilityValue3, row.AbilityValue4, row.AbilityValue5 }
            .Skip(row.MaxAbilityCount).All(value => value == 0), "MaxAbilityCount must count all abilities, as the others have no effect.");
        // Where(IsAbility) drops types that were already reported above, as they could point
        // outside the Ability array.
        foreach (var fish in t.Fish)
            foreach (var row in EventsOf(fish))
                foreach (var ability in row.AbilityType_Normalized.Where(IsAbility))
                    // A resurrection needs none: it gives back a share of the fish's whole strength.
                    if (fish.Ability[(int)ability] == 0 && row.EventType != (int)eFishEventType.Resurrection)
                        Report(fish, $"It can have {row.Name}, which multiplies {ability}, and has none. Give it some, or another GroupEventType.");
        // An AddRate raises the chances of the events in a group by their places in the list. So all these lists must have the same length.
        if (t.FishEventGroupCondition.Count == 0)
            Report(t.FishEventGroupCondition, "It needs at least one row, whose AddRate has an entry for each event of a group.");
        else
        {
            // The first row sets the length for all lists, and the branch above makes sure that
            // there is one. If its AddRate has 4 entries, a group with 3 events is reported until
            // a 0 fills the fourth place.
            int events = t.FishEventGroupCondition.Objects[0].AddRate.Length;
            Each(t.FishEventGroupCondition, row => row.AddRate.Length == events, $"AddRate must have {events} entries like that of the first row.");
            Each(t.FishEventGroup, row => row.FishEventIndex.Length == events,
                $"Every list must have {events} entries like AddRate in FishEventGroupCondition.txt; fill up with 0.");
        }
    }

    /// <summary>
    /// Max is the end of the range and no ability itself, so it is excluded.
    /// </summary>
    static bool IsAbility(CV_Enum.eFishAbilityType type) => type is >= 0 and < CV_Enum.eFishAbilityType.Max;

    // What the fish can do in a fight, by its group of events or by its conditions.
    List<tb_FishEventListEx> EventsOf(tb_FishEx fish) =>
    [
        .. t.FishEventGroup.Where(row => row.Index == fish.GroupEventType).SelectMany(row => row.FishEventIndex)
            .Concat(t.FishEventCondition.Where(row => fish.ConditionEventGroup.Contains(row.Index)).Select(row => row.FishEventIndex))
            .Distinct()
            .Select(t.GetFishEventList)
            .OfType<tb_FishEventListEx>(),
    ];
}
