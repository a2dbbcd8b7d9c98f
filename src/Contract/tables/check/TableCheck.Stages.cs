/*
 * Checks that the stages have the fish, rewards, tiers and radar rows that the game needs, then
 * the tables of radars and tiers themselves. Broad rules run over the stage table first, and the
 * loop after them looks closer at the playable stages.
 */
namespace Brinecast.Contract;

partial class TableCheck
{
    void Stages()
    {
        // The game remembers the last stage by its place in the list. Place 0, which is the tutorial's, stands for none.
        Counts(t.Stage, row => row.Index, CV_Define.TUTORIAL_STAGE_INDEX);
        // Stages below FIRST_MAP_INDEX or with another UpdateType are spared the fish and radar
        // rules of the loop.
        var playable = t.Stage.Where(stage => stage.Index >= CV_Define.FIRST_MAP_INDEX && stage.UpdateType == 0).ToList();
        if (playable.Count < 12) Report(t.Stage, $"It has {playable.Count} stages to play after the tutorial, but the game promises 12.");

        Refers(t.Stage.Where(stage => stage.UpdateType == 0), row => row.FishIndex, t.Fish);
        Refers(t.Stage, row => row.TierMatch, t.Tier);
        RefersToGoods(t.Stage, row => row.RewardIndex, orNone: true);
        // A supply box is a row of Item.txt, so RefersToGoods lets it pass and it needs its own
        // rule.
        Each(t.Stage, row => t.GetItem(row.RewardIndex) is not { ItemType: (int)CV_Enum.eItemType.SupplyBox },
            "RewardIndex is a supply box, which the game can't hand over here.");
        Each(t.Stage, row => row.MapPointPosition.Length == 2, "MapPointPosition must be x|y.");
        Each(t.Stage, row => t.FinalPinInfo.Any(pin => pin.GroupType == row.FinalFinGroupMatch),
            "FinalFinGroupMatch is no GroupType of FinalPinInfo.txt.");

        foreach (var stage in playable)
        {
            // Unknown fish were reported above and are dropped here as null. The others keep their
            // order, which matters for the test of the first one.
            var fish = stage.FishIndex.Select(t.GetFish).OfType<tb_FishEx>().ToList();
            if (!fish.Any(one => one.Boss == 1)) Report(stage, "None of its FishIndex is a boss. Add one whose row in Fish.txt has Boss 1.");
            // Prey is looked for only if there is a predator, so a stage gets one of these two
            // reports at most.
            if (!fish.Any(one => one.Predator == 1))
                Report(stage, "None of its FishIndex is a predator. Add one whose row in Fish.txt has Predator 1.");
            else if (!fish.Any(one => one is { Predator: 0, Rarity: <= 2 }))
                Report(stage, "Its predator finds no prey. Add a fish with Rarity 2 or less to FishIndex.");
            // An empty list doesn't match this pattern, but the missing boss has been reported
            // then.
            if (fish is [{ Boss: 1 } or { Predator: 1 }, ..]) Report(stage, "FishIndex must begin with an ordinary fish.");
            foreach (var radar in new[] { CV_Enum.eRadarType.Normal, CV_Enum.eRadarType.Premium })
                if (!t.PredationInfo.Any(row => row.StageIndex == stage.Index && row.RadarType == (int)radar))
                    Report(t.PredationInfo, $"Stage {stage.Index} has no row with RadarType {(int)radar}. Add one.");
        }
        Refers(t.PredationInfo, row => row.StageIndex, t.Stage);
        IsCurrency(t.PredationInfo, row => row.CostIndex);
        Refers(t.PredationInfo, row => row.TicketIndex, t.Item);

        Counts(t.Tier, row => row.Index, 0);
        Rises(t.Tier, row => row.UnlockLv);
        IsCurrency(t.Tier, row => row.UnlockCostIndex, orNone: true);
    }
}
