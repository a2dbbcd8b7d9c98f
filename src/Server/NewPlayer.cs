/*
 * Fills the account that the visit already holds, and returns that same object, so the caller gets
 * no copy. Equipping and skipping the lessons are separate steps: the second only needs an account
 * and the tables.
 */
using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>What a new player starts with.</summary>
static class NewPlayer
{
    public static Account Equip(Visit visit, string nickname)
    {
        var account = visit.Account;
        var tables = visit.Tables;
        // A table without row 1 gives 0 hooks or 0 bag slots instead of an error.
        account.player = new()
        {
            nickname = nickname, level = 1, grade = 1, coin = 3000, coral = 50, pearl = 10,
            hook = tables.GetCharacterInfo(1)?.MaxFishingHook ?? 0, bag_size = tables.GetInventorySlot(1)?.DefaultSlotCount ?? 0,
        };
        visit.AddExp(0);                                 // opens the first tier

        foreach (int index in (int[])
        [
            CV_Define.DEFAULT_ROD_ITEM_INDEX, CV_Define.DEFAULT_REEL_ITEM_INDEX, CV_Define.DEFAULT_LURE_ITEM_INDEX, CV_Define.DEFAULT_LINE_ITEM_INDEX,
        ])
            visit.Give(index, 1, new());
        // Equips all that the account holds by now, so the partner's rod has to come after this
        // loop to stay out of it.
        foreach (var gear in account.Items) gear.is_equip = true;
        visit.Give(CV_Define.PARTNER_ROD_ITEM_INDEX, 1, new());
        // The first two gifts in table order, three of each; fewer kinds if the table has fewer.
        foreach (var gift in tables.PartnerItem.Where(item => item.ItemType == PartnerItemType.Gift).Take(2))
            visit.Give(gift.Index, 3, new());
        visit.Post((int)CV_Enum.eConsumeItem.Coral, 20, MailTitle.Welcome);
        visit.Post((int)CV_Enum.eConsumeItem.Hook, 10, MailTitle.Welcome, MailSender.Pim);
        // Without a tank in the tables the player starts with no aquarium.
        if (tables.FishTank.Objects is [var tank, ..])
            account.Aquariums.Add(new() { aquarium_idx = tank.Index, slot_count = FishTankRules.SlotCount(tank, 0), selected = true });

        return account;
    }

    /// <summary>Marks all lessons as done.</summary>
    public static void SkipTutorial(Account account, TableSet tables)
    {
        // One past the number of rewards: with 5 rewards the step becomes 6.
        account.TutorialStep = tables.GetTutorialRewardCount() + 1;
        account.SeenTutorials.AddRange(Enum.GetValues<eContentsTutorialType>().Select(type => (int)type));
    }
}
