using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// Something that the workshop, a trade or a partner's lesson uses up. For a thing that isn't counted, such as a rod, the player picks which
/// one to give.
/// </summary>
public sealed class Need(int itemType, int index, int count)
{
    public readonly int Index = index, Count = count;
    public int Times = 1;
    public int Spare;                                    // how many the player must keep
    public bool IsChosen;                                // the player pays with this one of several
    public bool IsGrouped;                               // a price is written with marks between its thousands
    public ItemInfo? Item;                               // what the player has picked: this or PartnerItem
    public PartnerItemPair? PartnerItem;

    public readonly bool IsPick = !ItemRules.IsCounted(TableData.Instance, itemType);        // the player picks which one to give
    // The server's number of the picked thing, or 0. No price asks for more than one pick, so a request sends the sum over all needs.
    public int PickedId => Item?.itemUId ?? PartnerItem?.Item.idx ?? 0;
    public bool IsReady => IsPick ? PickedId != 0 : Covers(Times);

    public bool Covers(int times) => !IsPick && Possessions.Count(Index) >= (long)Count * times + Spare;

    /// <summary>Takes it from the player's things once the server has done so. Currencies are already right: they came with the reply.</summary>
    public void UseUp()
    {
        if (Item != null) GameIoc.InventoryViewModel.RemoveHaveItem(Item, 1);
        else if (PartnerItem != null) GameIoc.PartnerViewModel.RemoveItem(PartnerItem, 1);
        else if (ResourceHelper.IsPartnerItemType(itemType)) GameIoc.PartnerViewModel.RemoveStackItem(Index, Count * Times);
        else if (itemType != (int)eItemType.ConsumeItem) GameIoc.InventoryViewModel.RemoveStackItemCount(Index, Count * Times);
    }

    /// <summary>Opens a list in which the player picks the thing to give.</summary>
    public void Choose(PopupHaveItemSelectListUiType ui, ItemInfo? except, Action done)
    {
        var list = FlowNavigationHelper.PushPopup<Popup_HaveItemSelectList>(ePopupUi.Popup_HaveItemSelectList);
        list.Open(ui, itemType, Index, except, (item, partnerItem) =>
        {
            Item = item;
            PartnerItem = partnerItem;
            done();
        });
    }
}

public sealed class NeedCell : Cell<Need>
{
    readonly ItemSlot _slot;
    readonly Widget _pick, _chosen, _info;
    readonly Label _count;

    protected override void Show(Need need)
    {
        if (need.Item != null) _slot.Show(need.Item);
        else _slot.Show(need.Index);
        _slot.Alpha = need.IsPick && need.PickedId == 0 ? 0.45f : 1;
        _pick.Active = need.IsPick && need.PickedId == 0;
        (_chosen.Active, _info.Active) = (need.IsChosen, need.IsPick);
        _count.Text = need.IsPick ? "" : Amount(need);
    }

    // This small button opens the card, as a touch on the thing itself picks one.
    void OnBtnInfo() => _slot.OpenCard();

    // Currencies show only the price, as the purse above tells how much there is. Other goods also show how many the player has.
    static string Amount(Need need)
    {
        bool isEnough = need.Covers(need.Times);
        long count = (long)need.Count * need.Times;
        if (!CV_DataManager.Instance.itemData.IsPlayerConsumeItem(need.Index))
            return $"<color={(isEnough ? "green" : "red")}>{Possessions.Count(need.Index)}</color>/{count}";
        string price = need.IsGrouped ? CV_Util.GetThousandCommaText(count) : $"{count}";
        return isEnough ? price : $"<color=red>{price}</color>";
    }

    public override void ShowSample() => Shown = new((int)eItemType.Material, 5102, 4);
}
