/*
 * Checks that every partner has all it needs, and that items, fishing trips and fish bowls fit the
 * partners. The loop at the start goes from each partner to the rows that must exist for it:
 * infos, levels, a bowl and a body. The checks after it go the other way, from the rows to the
 * partners, stages, fish and items they name. Both directions are needed, as neither finds the
 * gaps of the other.
 */
namespace Brinecast.Contract;

partial class TableCheck
{
    void Partners()
    {
        foreach (var partner in t.Partner)
        {
            // Anything but one row is reported, so a type that is there twice gets the same
            // message as a missing one.
            for (int type = 1; type <= 4; type++)
                if (t.PartnerInfo.Count(row => row.PartnerMatch == partner.Index && row.InfoType == type) != 1)
                    Report(t.PartnerInfo, $"Partner {partner.Index} needs exactly one row with InfoType {type} (1 nickname, 2 age, 3 job, 4 size).");

            var levels = t.PartnerStatus.Where(row => row.PartnerIdx == partner.Index).ToList();
            if (levels.Count == 0) Report(t.PartnerStatus, $"Partner {partner.Index} has no levels. Add a row for each.");
            // Partner levels start at 1, unlike those of skills, where 0 is the locked level.
            Counts(levels, row => row.PartnerLevel, 1);
            AddsUp(levels, level => level.Exp, level => level.TotalExp);

            if (!t.PartnerFishBowl.Any(row => row.MatchPartner == partner.Index))
                Report(t.PartnerFishBowl, $"Partner {partner.Index} has no bowl for the fish that the player gives. Add one with this MatchPartner.");

            // The pattern fails both for a missing row and for one of another Type, and only after
            // a match is the Name read. Contains heeds upper and lower case, so "npc" is not
            // enough.
            if (t.GetParts(partner.Index) is not { Type: 0 } body || !body.Name.Contains("NPC"))
                Report(t.Parts, $"Partner {partner.Index} needs a row with its index, Type 0 and a Name that contains NPC.");
        }
        Refers(t.PartnerInfo, row => row.PartnerMatch, t.Partner);
        Refers(t.PartnerStatus, row => row.PartnerIdx, t.Partner);
        // A row is tested as soon as one of the two columns is filled, so an item without a count
        // is found as well as a count without an item.
        Each(t.PartnerStatus.Where(row => row.ItemIndex != 0 || row.ItemCount != 0),
            row => t.GetItem(row.ItemIndex)?.ItemType == (int)CV_Enum.eItemType.SupplyBox && row.ItemCount > 0,
            "ItemIndex must be a supply box, and ItemCount how many of them the level brings.");

        Covers(t.Partnerlevelupnoti, row => (row.Minlevel, row.Maxlevel));
        // Both tables must have rows before Max is asked, as it throws on an empty list of
        // numbers. If the notes end at level 40 and partners reach 50, this reports it.
        if (t.Partnerlevelupnoti.Count > 0
            && t.PartnerStatus.Count > 0
            && t.Partnerlevelupnoti.Max(row => row.Maxlevel) < t.PartnerStatus.Max(row => row.PartnerLevel))
            Report(t.Partnerlevelupnoti, "The last row must reach to the highest PartnerLevel of PartnerStatus.txt.");

        Refers(t.PartnerItem, row => row.PartnerMatch, t.Partner, orNone: true);
        IsCurrency(t.PartnerItem, row => row.SalesCostIndex, orNone: true);
        // The check of PartnerMatch above lets 0 pass for items that belong to no partner. A
        // costume may not use that.
        Each(t.PartnerItem.Where(row => PartnerRules.IsCostume(row.ItemType)), row => row.PartnerMatch > 0,
            "PartnerMatch must name the partner who wears it.");
        Each(t.PartnerItem.Where(row => row.ItemType is PartnerItemType.Gift or PartnerItemType.PartnerUnlock), row => row.ItemStack >= 2,
            "ItemStack must be 2 or more: this type of item stacks.");
        Each(t.PartnerItem.Where(row =>
                row.ItemType is PartnerItemType.AccHead or PartnerItemType.AccFace or PartnerItemType.AccUpperBody or PartnerItemType.AccArm),
            row => row.ItemPartsType != PartnerPartsType.None, "An accessory needs an ItemPartsType, the place where it is worn.");
        Each(t.PartnerItem.Where(row => PartnerRules.IsCostume(row.ItemType)), row => row.ResourceId == row.Index,
            "A costume needs its Index as ResourceId.");
        // Type 1 sets clothes apart from the bodies of partners, which have Type 0.
        Each(t.PartnerItem.Where(row => row.ItemType == PartnerItemType.Clothes),
            row => t.GetParts(row.Index) is { Type: 1 } parts && parts.Name.Contains("NPC"),
            "Clothes need a row in Parts.txt with their index, Type 1 and a Name that contains NPC.");

        Refers(t.PartnerFishing, row => row.StageIndex, t.Stage);
        Refers(t.PartnerFishing, row => row.FishId, t.Fish);
        // A stage that doesn't exist passes here, because the check of StageIndex above has
        // already reported it.
        Each(t.PartnerFishing, row => row.MaxHookMultiple > 0 && t.GetStage(row.StageIndex) is null or { CostHook: > 0 },
            "MaxHookMultiple, and CostHook of the stage, must be above 0.");

        Refers(t.PartnerFishBowl, row => row.MatchPartner, t.Partner);
        // Each bowl has level ranges of its own, so those of two bowls may overlap.
        foreach (var bowl in t.PartnerFishBowl.GroupBy(row => row.FishBowlId)) Covers(bowl, row => (row.LvMin, row.LvMax));
        Each(t.PartnerFishBowl, row => row.CondFishPoint > 0, "CondFishPoint must be above 0.");
        // RewardGroupType is shared by all drops of a group and is no Index, so this searches the
        // column for at least one drop.
        Each(t.PartnerFishBowl, row => t.ItemDrop.Any(drop => drop.RewardGroupType == row.DropTypeMatch),
            "DropTypeMatch is the RewardGroupType of no row in ItemDrop.txt.");
        // One drop of these kinds is enough to reject the whole group, however rare it is. The
        // list is made once, as the next check searches it for many drops.
        var unseen = ItemsOf(CV_Enum.eItemType.SupplyBox).Select(box => box.Index).Append((int)CV_Enum.eConsumeItem.Exp).ToList();
        Each(t.PartnerFishBowl,
            row => !t.ItemDrop.Any(drop => drop.RewardGroupType == row.DropTypeMatch && unseen.Contains(drop.DropItemIndex)),
            "DropTypeMatch has a supply box or experience in ItemDrop.txt. A fish bowl can't give these, as the player wouldn't see them.");
    }
}
