
using Brinecast.Contract;

namespace Brinecast.Client;

// The player's unopened boxes of one kind.
public class SupplyBoxDesc
{
    public int Idx;                                      // the first one's own number, by which the server opens it
    public int ShopItemIndex;                            // of its row among the items
    public int Count;
    public bool IsNew;
}

// Something that may be in a box, and how much of it.
public sealed record SupplyBoxPreviewItemDesc(tb_ItemDrop Drop, int MinAmount, int MaxAmount, bool IsSure);

// What came out of a box. The player turns it over.
public class SupplyBoxRewardedItemDesc
{
    public int ItemIndex, Count;
    public bool IsConfirmation;                          // it lies open
}
