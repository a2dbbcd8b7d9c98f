namespace Brinecast.Client;

// The player's unopened boxes of one kind.
public class SupplyBoxDesc
{
    public int Idx;                                      // the first one's own number, by which the server opens it
    public int ShopItemIndex;                            // of its row among the items
    public int Rarity, Count;
    public bool IsNew;
}
