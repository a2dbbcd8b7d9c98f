using Brinecast.Contract;

namespace Brinecast.Server;

// What somebody who has just arrived finds in the boat.
static class NewPlayer
{
    const int FirstPartner = 70001;

    public static Account Equip(Visit visit, string nickname)
    {
        var (account, tables) = (visit.Account, visit.Tables);
        account.player = new()
        {
            nickname = nickname, level = 1, grade = 1, coin = 3000, coral = 50, pearl = 10,
            hook = tables.GetCharacterInfo(1)?.MaxFishingHook ?? 0, bag_size = tables.GetInventorySlot(1)?.DefaultSlotCount ?? 0,
        };
        visit.AddExp(0);                                 // opens the first tier

        foreach (var index in (int[])[CV_Define.DEFAULT_ROD_ITEM_INDEX, CV_Define.DEFAULT_REEL_ITEM_INDEX, CV_Define.DEFAULT_LURE_ITEM_INDEX, CV_Define.DEFAULT_LINE_ITEM_INDEX])
            visit.Give(index, 1, new());
        foreach (var gear in account.Items) gear.is_equip = true;
        visit.Give(CV_Define.PARTNER_ROD_ITEM_INDEX, 1, new());
        foreach (var gift in tables.PartnerItem.Where(item => item.ItemType == PartnerItemType.Gift).Take(2)) visit.Give(gift.Index, 3, new());
        if (tables.GetPartner(FirstPartner) is { } partner) AddPartner(visit, partner).selected = true;
        if (tables.FishTank.Objects is [var tank, ..]) account.Aquariums.Add(new() { aquarium_idx = tank.Index, slot_count = FishTankRules.SlotCount(tank, 0), selected = true });

        // The tutorial counts as done until there is one.
        account.TutorialStep = tables.GetTutorialRewardCount() + 1;
        account.SeenTutorials.AddRange(Enum.GetValues<eContentsTutorialType>().Select(type => (int)type));
        return account;
    }

    // A partner comes in their own clothes, knowing the first step of their active skill, with the first bowl in use.
    public static Partner AddPartner(Visit visit, tb_Partner row)
    {
        var (account, tables) = (visit.Account, visit.Tables);
        var partner = new Partner { idx = visit.NextId(), partner_idx = row.Index, name = row.Name, level = 1 };
        account.Partners.Add(partner);
        foreach (var index in (int[])[row.BasicClothId, row.BasicHairId])
            if (tables.GetPartnerItem(index) is { } costume)
                account.Costumes.Add(new() { index = visit.NextId(), partner_idx = row.Index, item_idx = index, item_count = 1, item_type = (int)costume.ItemType, equip = true });
        foreach (var skill in row.ActiveSkill.Where(skill => skill > 0))
            account.Skills.Add(new() { index = visit.NextId(), partner_idx = row.Index, skill_id = skill, skill_reinforce_lv = 1 });
        var bowls = tables.PartnerFishBowl.Where(bowl => bowl.MatchPartner == row.Index).Select(bowl => bowl.FishBowlId).Distinct();
        foreach (var bowl in bowls)
            account.Bowls.Add(new() { idx = visit.NextId(), partner_idx = row.Index, fish_bowl_id = bowl, selected = !account.Bowls.Exists(other => other.partner_idx == row.Index) });
        return partner;
    }
}
