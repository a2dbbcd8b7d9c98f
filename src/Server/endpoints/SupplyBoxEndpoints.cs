/*
 * Lists the player's supply boxes and opens them one at a time. Opening makes all its checks
 * before it takes a box off the stack, so a refused request costs nothing. What the player
 * receives gathers in the gains, while a separate list keeps what the client is to show, in the
 * order of the box's groups.
 */
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

static class SupplyBoxEndpoints
{
    public static ReadBoxService.ResponseContext Read(Visit visit, ReadBoxService.RequestContext _) => new() { supply_box = visit.Account.Boxes };

    /// <summary>
    /// Some groups of the box bring all that is in them, the others one thing by chance. The client shows the sure finds openly, the others face
    /// down.
    /// </summary>
    public static BuyboxRealeaseService.ResponseContext Open(Visit visit, BuyboxRealeaseService.RequestContext request)
    {
        var box = visit.Account.Boxes.Find(box => box.idx == request.idx) ?? throw new Refusal(ResultCode.NotOwned, "There is no such box.");
        // One group without a row in ItemDrop is enough to refuse: with groups 5 and 9 and rows
        // only for 5, Except leaves 9.
        if (visit.Tables.GetItem(box.item_idx) is not { } item
            || visit.Tables.SupplyBox.GetItemByItemIndex(box.item_idx) is not { } content
            || content.DropIndex.Except(visit.Tables.ItemDrop.Select(row => row.RewardGroupType)).Any())
            throw new Refusal(ResultCode.NotAllowed, "Nobody knows what is in this box.");
        if (visit.Player.tier < item.TierMatch) throw new Refusal(ResultCode.NotAllowed, "The player's tier is too low.");
        // A stack of 3 stays with 2, but one of 1 leaves the list, so the reply holds no empty
        // stack.
        if (--box.count == 0) visit.Account.Boxes.Remove(box);

        var gains = new Gains();
        var finds = new List<RewardBoxItem>();
        // Kinds and groups belong together by position, and Zip stops at the shorter array, so
        // both need the same length.
        foreach (var (kind, group) in content.RateType.Zip(content.DropIndex))
        {
            if (kind == (int)eSupplyBoxRateType.Confirmation)
            {
                foreach (var drop in visit.Tables.ItemDrop.Where(row => row.RewardGroupType == group))
                    Find(visit.GiveDrop(drop, gains), isSure: true);
            }
            else Find(visit.GiveFromGroup(group, gains), isSure: false);
        }

        return new()
        {
            player = visit.Player, currencies = gains.Currencies, supply_box = visit.Account.Boxes,
            item = gains.Items, partner_inven = gains.PartnerItems, reward_view_items = finds,
        };

        // The drop has already gone through the giving call when this runs, so an unknown item is
        // only left out of the view.
        void Find((tb_ItemDrop Drop, int Count) find, bool isSure)
        {
            if (visit.IsKnown(find.Drop.DropItemIndex))
                finds.Add(new() { type = find.Drop.ItemType, index = find.Drop.DropItemIndex, count = find.Count, reward_type = isSure });
        }
    }
}
