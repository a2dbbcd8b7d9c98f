using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// How much the player has of anything, wherever it is kept.
public static class Possessions
{
    public static int Count(int index)
    {
        if (TableData.Instance.GetItem(index) is not { } row) return GameIoc.PartnerViewModel.GetPartnerItems(index).Sum(entry => entry.Item.count);
        var bag = GameIoc.InventoryViewModel;
        return (eItemType)row.ItemType switch
        {
            eItemType.ConsumeItem => GameIoc.PlayerViewModel.GetConsumeItemCount(index),
            eItemType.SupplyBox => GameIoc.SupplyBoxViewModel.GetHaveSupplyBoxAll().Find(box => box.ShopItemIndex == index)?.Count ?? 0,
            _ => CV_DataManager.Instance.itemData.IsStackItem(row.ItemType) ? bag.GetStackItemCount(index) : bag.GetHaveItemCount(row.ItemType, index),
        };
    }
}
