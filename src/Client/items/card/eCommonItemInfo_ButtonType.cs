namespace Brinecast.Client;

// What can be done with the thing on a card: that depends on where it was opened.
public enum eCommonItemInfo_ButtonType { Normal, Shop, Inventory, InGame, ItemTradeEquippedItem }
