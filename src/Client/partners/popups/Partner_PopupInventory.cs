/*
 * Shows the partners' bag by category and carries out selling, giving costumes and using tickets.
 * Each cell gets a PartnerBagEntry with its slot, the category and the popup, and its buttons call
 * back into the popup. For a costume or ticket, Ask opens a confirmation whose callback is Do,
 * which sends the matching request and, on success, opens the result popup and refreshes the list.
 * Gifts take another way: their button closes the bag and opens the gift popup.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The partners' bag: costumes to give, gifts, and tickets that bring new partners.</summary>
public sealed class Partner_PopupInventory : PartnerRoomPopup
{
    readonly Tabs _tabs;                                 // by PartnerInventoryCategory
    readonly List<Widget> _newMarks = [];
    readonly ScrollList _items;
    readonly Widget _emptyText;

    readonly PartnerPresent _present = new("L");
    /// <summary>
    /// The category on show. Entries reads it, so Open sets it before building the list.
    /// </summary>
    PartnerInventoryCategory _category;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        _present.Await();
        _tabs.Selected = (int)PartnerInventoryCategory.Clothes;
        Open(PartnerInventoryCategory.Clothes);
    }

    public override void Hide()
    {
        _present.Release();
        base.Hide();
    }

    void OnTab(int tab)
    {
        // Ignores tab events while the popup is hidden, and a negative index, which stands for no
        // category.
        if (!IsVisible || tab < 0) return;
        CV_Sound.Instance.PlayUiButtonSound();
        Open((PartnerInventoryCategory)tab);
    }

    // Shows one category. Its "new" marks go away.
    void Open(PartnerInventoryCategory category)
    {
        _category = category;
        // Comes before Entries, which reads the marks of the tabs, so that the mark of the opened
        // category is already up to date.
        Partners.SetPartenrInvenDisableNewIcon(category);
        _items.Show(Entries());
    }

    PartnerBagEntry[] Entries()
    {
        // The position of a mark in the list is used as the category's number, so _newMarks must
        // keep the order of PartnerInventoryCategory.
        foreach (var (category, mark) in _newMarks.Index())
            mark.Active = Partners.IsNewItemInBag((PartnerInventoryCategory)category);
        PartnerBagEntry[] entries = [.. Partners.GetPartnerItems(_category).Select(slot => new PartnerBagEntry(slot, _category, this))];
        _emptyText.Active = entries.Length == 0;
        return entries;
    }

    void RefreshCurrentInvenCategory()
    {
        // Also rereads the tab marks and the empty text through Entries, since an action can take
        // the last thing out of a category.
        if (IsVisible) _items.Update(Entries());
    }

    // ---- what can be done with a thing ----

    public void ButtonGoGiftView()
    {
        // The bag is closed before the gift popup is pushed, so the two don't lie on top of each
        // other.
        ButtonClose();
        Partner3DObjectViewController.Open(ePopupUi.Popup_PartnerGift, ActivePartnerMainInteraction.Info);
    }

    public void Ask(PartnerItemSlotDesc slot, PartnerRoomPopupType type)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Nothing is requested yet. The confirmation gets a callback, and Do runs with the type
        // that the popup passes back, which hides the outer parameter of the same name.
        FlowNavigationHelper.PushPopup<PartnerRoomPopupViewController>(ePopupUi.Popup_PartnerRoomItem).Open(slot, type, type => Do(slot, type));
    }

    void Do(PartnerItemSlotDesc slot, PartnerRoomPopupType type)
    {
        // Kept for Thank, which runs later and tells from it whether the costume has raised the
        // level.
        int level = Partners.SelectedPartnerLevel.CurrentValue;
        // Every type other than sell and gift ends up in the last arm and is treated as the use of
        // a ticket.
        var request = type switch
        {
            PartnerRoomPopupType.sell => Partners.RequestSellPartnerItem(slot.ItemUId),
            PartnerRoomPopupType.gift => Partners.RequestUnlockCostume(slot.ItemUId),
            _ => Partners.RequestUnlockPartner(slot.ItemUId, slot.Item.Index, slot.Item.PartnerMatch),
        };
        request.OnSuccessContinueWith(() =>
        {
            if (!IsVisible) return;
            if (type == PartnerRoomPopupType.gift) Ask(CV_Enum.eNpcAniValue.joy02);
            // The third argument is what follows the result: a gift goes on to Thank, a used
            // ticket to Greet, and a sale to nothing.
            FlowNavigationHelper.PushPopup<PartnerResultPopupViewController>(ePopupUi.Popup_PartnerResultView)
                .Open(slot, type, type switch { PartnerRoomPopupType.gift => Thank, PartnerRoomPopupType.use => Greet, _ => null });
            // The list is refreshed under the result popup, so it's up to date when that one
            // closes.
            RefreshCurrentInvenCategory();
        });

        void Greet() => FlowNavigationHelper.PushPopup<Popup_NewFriend>(ePopupUi.Popup_NewFriend).Open(slot.Item.PartnerMatch);

        void Thank()
        {
            Partner3DObjectViewController.PlayVoice("VC_Gift_2");
            if (Partners.SelectedPartnerLevel.CurrentValue > level) CV_PopupManager.PopupPartnerLevelUp();
        }
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        Open(PartnerInventoryCategory.Clothes);
    }
}

public sealed record PartnerBagEntry(PartnerItemSlotDesc Slot, PartnerInventoryCategory Category, Partner_PopupInventory Popup);

public sealed class PartnerInvenViewController : Cell<PartnerBagEntry>
{
    readonly ItemSlot _slot;
    readonly Label _itemNameText, _expText, _giftOrUseText;
    readonly Button _giftOrUseBtn, _sellBtn;
    readonly Widget _newMark;

    protected override void Show(PartnerBagEntry entry)
    {
        var slot = entry.Slot;
        var item = entry.Slot.Item;
        bool isGift = entry.Category == PartnerInventoryCategory.Gift;
        // Only gifts pass their amount to the slot; costumes and tickets pass 0.
        _slot.Show(item.Index, isGift ? slot.HaveAmount : 0);
        _itemNameText.Text = item.GetName();
        _expText.Text = $"+{CV_Util.GetThousandCommaText(slot.Exp)}";
        // The parent is switched rather than the label, so that whatever surrounds the number goes
        // with it.
        _expText.Parent!.Active = isGift;
        _newMark.Active = slot.IsNew;
        _giftOrUseText.Text = CV_Localization.GetText(
            entry.Category == PartnerInventoryCategory.Etc ? "PartnerButton_Use" : "PartnerButton_Gift", eTextCategory.Partner);
        _giftOrUseBtn.Interactable = !slot.Unlocked;
        _sellBtn.Active = !isGift;
        // A ticket can't be sold before its friend is aboard: "Tamsin's Pillow" looks like a thing that one can do without.
        bool bringsFriend = item.ItemType == PartnerItemType.PartnerUnlock && !GameIoc.PartnerViewModel.IshavePartnerCheck(item.PartnerMatch);
        _sellBtn.Interactable = item.ItemSalesPossible != 0 && !bringsFriend;
    }

    void OnGiftOrUse()
    {
        // Gifts are chosen by amount in their own popup, so they skip the confirmation that
        // costumes and tickets go through.
        if (Shown.Category == PartnerInventoryCategory.Gift)
            Shown.Popup.ButtonGoGiftView();
        else
            Shown.Popup.Ask(Shown.Slot, Shown.Category == PartnerInventoryCategory.Clothes ? PartnerRoomPopupType.gift : PartnerRoomPopupType.use);
    }

    void OnSell() => Shown.Popup.Ask(Shown.Slot, PartnerRoomPopupType.sell);

    public override void ShowSample() =>
        Shown = new(new() { Item = TableData.Instance.GetPartnerItem(7103)!, HaveAmount = 1, Exp = 500 }, PartnerInventoryCategory.Clothes, null!);
}
