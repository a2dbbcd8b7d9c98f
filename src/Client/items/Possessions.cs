/*
 * Spreads what a server reply brings over the view models for the player, the bag, partner items
 * and supply boxes, and counts an item by asking the one that holds its type. Counted goods in the
 * bag are added to the stack there, so a reply must be passed in just once.
 */
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>All that the player has, wherever it is kept.</summary>
public static class Possessions
{
    /// <summary>Takes over what a reply from the server brought, and marks it as new. Money and experience come with the player's record.</summary>
    public static void Receive(Player player, List<Item>? items, List<PartnerInven>? partnerItems, List<SupplyBox>? boxes = null)
    {
        GameIoc.PlayerViewModel.UpdatePlayer(player);
        Receive(items, partnerItems, boxes);
    }

    public static void Receive(List<Item>? items, List<PartnerInven>? partnerItems, List<SupplyBox>? boxes = null)
    {
        GameIoc.InventoryViewModel.AddItems(items, newMarkCount: 1);
        GameIoc.PartnerViewModel.AddItems(partnerItems, isNew: true);
        GameIoc.PartnerViewModel.CheckNewItemInBag();
        foreach (var box in boxes ?? []) GameIoc.SupplyBoxViewModel.AddSupplyBox(box, isNew: true);
        GameIoc.SupplyBoxViewModel.CheckSupplyBoxNotification();
    }

    public static int Count(int index)
    {
        // An index without a row in the item table is looked up among the partner items, where
        // entries of 2 and 3 give 5 and no entry gives 0.
        if (TableData.Instance.GetItem(index) is not { } row)
            return GameIoc.PartnerViewModel.GetPartnerItems(index).Sum(entry => entry.Item.count);
        var bag = GameIoc.InventoryViewModel;
        // Goods that stack give their amount, other items the number of separate pieces: one stack
        // of 30 gives 30, two rods of the same index give 2.
        return (eItemType)row.ItemType switch
        {
            eItemType.ConsumeItem => GameIoc.PlayerViewModel.GetConsumeItemCount(index),
            eItemType.SupplyBox => GameIoc.SupplyBoxViewModel.GetHaveSupplyBoxAll().Find(box => box.ShopItemIndex == index)?.Count ?? 0,
            _ => CV_DataManager.Instance.itemData.IsStackItem(row.ItemType)
                ? bag.GetStackItemCount(index)
                : bag.GetHaveItemCount(row.ItemType, index),
        };
    }
}
