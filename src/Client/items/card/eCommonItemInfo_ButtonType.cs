namespace Brinecast.Client;

/// <summary>What can be done with the thing on a card: that depends on where it was opened.</summary>
public enum eCommonItemInfo_ButtonType { Normal, Shop, Inventory, InGame, ItemTradeEquippedItem }
