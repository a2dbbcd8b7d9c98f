/*
 * Checks the tables behind a fight, from global values and pin bands to retry costs and character
 * levels, and reports rows that break a rule. Several checks guard what the look-ups of TableSet
 * take for granted, such as the order of rows and an Index that counts from 1. No check uses the
 * result of another.
 */
using static Brinecast.Contract.CV_Enum.eGlobal;

namespace Brinecast.Contract;

partial class TableCheck
{
    const int DamageLines = 5;

    void Fight()
    {
        // Keys listed here may lack a row; a key newly added to the enum is checked unless it is
        // listed too.
        CV_Enum.eGlobal[] unused =
        [
            NONE, FISH_EVENT_ICON_EXPAND_TIME, FISH_EVENT_ICON_REDUCTION_TIME, REEL_PRESS_FISH_SPEED_REVISION_RATE, REEL_PRESS_FISH_SPEED,
            REEL_RELEASE_FISH_SPEED, FEVER_CRI_MULTIPLE, ACHIVEMENT_COMPLETE_POPUP_CLOSE_TIME, SEASON_MIN_POINT, MISSION_CLEAR_NOTI_TIME,
            REPEAT_CONNECT_TIME, MAX,
        ];
        foreach (var key in Enum.GetValues<CV_Enum.eGlobal>().Except(unused)) Needs(t.Global, (int)key, $"which holds {key}");
        // If either row is missing, the comparison with null is false and nothing is reported
        // here. Equal speeds pass.
        if (t.GetGlobal((int)MIN_TENSION_UP_SPEED) is { } least && least.DefaultValue > t.GetGlobal((int)MAX_TENSION_UP_SPEED)?.DefaultValue)
            Report(least, "MIN_TENSION_UP_SPEED must not be above MAX_TENSION_UP_SPEED, or no fish can be caught.");

        Counts(t.FinalPinCombo, row => row.ComboCount, 1);
        // Starts at 0, for no combo, and includes Count: three combo rows need the four groups 0
        // to 3.
        for (int combo = 0; combo <= t.FinalPinCombo.Count; combo++)
        {
            var lines = t.GetTbTensionDamageList(combo);
            if (lines.Count != DamageLines)
                Report(t.TensionDamage,
                    $"DamagePinGroup {combo} has {lines.Count} rows. Each combo count needs {DamageLines}, one for each damage line.");
            Rises(lines, row => row.PositionRate);
        }

        foreach (var bands in t.FinalPinInfo.GroupBy(row => row.GroupType))
        {
            // GetTbFinalPinInfo returns this row for a rate that no band holds.
            if (bands.First().Result != 0)
                Report(bands.First(), "The first row of a group must have Result 0 (nothing happens), since it also judges every gap.");
            // Compares neighbours in file order. A band up to 0.3 followed by one from 0.2 is
            // reported, since the look-up would never reach the second for 0.25. Gaps are allowed.
            foreach (var (below, row) in bands.Zip(bands.Skip(1)))
                if (row.MinRange < below.MaxRange)
                    Report(row, "MinRange lies below MaxRange of the row above. The bands of a group must follow each other.");
        }
        // The upper end is excluded, so a band with equal ends could never match.
        Each(t.FinalPinInfo, row => row.MinRange < row.MaxRange, "MinRange must be less than MaxRange.");
        IsOneOf(t.FinalPinInfo, row => (CV_Enum.eFinalPinResult)row.Result);

        // Sorted by Index because the boost look-up goes by Index, not by file order.
        Counts(t.StackBoostInfo.OrderBy(row => row.Index), row => row.Index, 1);
        Rises(t.StackBoostInfo.OrderBy(row => row.Index), row => row.StackCountMax);

        SameLength(t.Retry, row => [row.CostIndex, row.CostCount]);
        IsCurrency(t.Retry, row => row.CostIndex);

        Each(t.StatusEffectDef, row => row.StatusEffectType is >= 1 and <= 4, "StatusEffectType must be 1 bleeding, 2 stun, 3 slow or 4 weak.");

        if (t.CharacterInfo.Count != 50) Report(t.CharacterInfo, $"It has {t.CharacterInfo.Count} levels, but the game has 50.");
        Counts(t.CharacterInfo, row => row.Index, 1);
        AddsUp(t.CharacterInfo, level => level.Exp, level => level.TotalExp);
        Each(t.CharacterInfo, row => row.MaxFishingHook > 0, "MaxFishingHook must be above 0.");
    }
}
