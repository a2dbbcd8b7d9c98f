using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>The player's unopened boxes of one kind.</summary>
public class SupplyBoxDesc
{
    public int Idx;                                      // the server's number for this kind, by which a box is opened
    public int ShopItemIndex;                            // its row in the table of items
    public int Count;
    public bool IsNew;
}

/// <summary>Something that may be in a box, and how much of it.</summary>
public sealed record SupplyBoxPreviewItemDesc(tb_ItemDrop Drop, int MinAmount, int MaxAmount, bool IsSure);

/// <summary>Something that came out of a box. The player sees it as a card.</summary>
public class SupplyBoxRewardedItemDesc
{
    public int ItemIndex, Count;
    public bool IsConfirmation;                          // the card lies open
}
