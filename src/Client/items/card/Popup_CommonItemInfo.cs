/*
 * Gathers what a card is about, then hands it to the views for description, abilities, set and
 * buttons. Show clears the state first; an opening operation then sets the fields it needs and
 * ends in the private Open, which picks one row of buttons and calls Refresh. The rows get the
 * card itself, read the item from it, and call Refresh or OnBtnOk when their work is done.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The card of anything that can be owned. Whoever pushes it calls one of its opening operations:
/// <code>FlowNavigationHelper.PushPopup&lt;Popup_CommonItemInfo&gt;(ePopupUi.Popup_CommonItemInfo).OpenGainItem(5101, 3);</code>
/// </summary>
public sealed class Popup_CommonItemInfo : PopupViewController
{
    readonly Label _name;
    readonly CommonItemInfo_Info commonItemInfo_Info;
    readonly CommonItemInfo_Ability commonItemInfo_Ability;
    readonly CommonItemInfo_Set commonItemInfo_Set;
    readonly ItemShortCut _shortCut;
    readonly List<CommonItemInfo_Buttons_Base> commonItemInfo_Buttons = [];      // by eCommonItemInfo_ButtonType

    tb_ItemEx? tbItem;
    tb_PartnerItemEx? tbPartnerItem;
    int gainItemCount;

    /// <summary>
    /// Null when the card was opened by index. The inventory and in-game buttons read it without a
    /// check, so their types need a card opened with an ItemInfo.
    /// </summary>
    public ItemInfo? itemInfo { get; private set; }
    public tb_ProductList? tbShop { get; private set; }
    public (tb_GradeShop Goods, Action Buy)? gradeOffer { get; private set; }
    public LW_InGame_Ui? inGameUi { get; private set; }

    public void Open(int itemIndex, eCommonItemInfo_ButtonType type = eCommonItemInfo_ButtonType.Normal, Action? didOk = null) =>
        OpenGainItem(itemIndex, 0, type, didOk);

    /// <summary>Shows how many are gained instead of how many the player has.</summary>
    public void OpenGainItem(
        int itemIndex, int gainItemCount, eCommonItemInfo_ButtonType type = eCommonItemInfo_ButtonType.Normal, Action? didOk = null)
    {
        tbItem = TableData.Instance.GetItem(itemIndex);
        this.gainItemCount = gainItemCount;
        // The partner table is asked only when the item table has no such index. Refresh keeps the
        // same order.
        if (tbItem == null) tbPartnerItem = TableData.Instance.GetPartnerItem(itemIndex);
        Open(type, didOk);
    }

    public void Open(ItemInfo item, eCommonItemInfo_ButtonType type = eCommonItemInfo_ButtonType.Normal, Action? didOk = null)
    {
        tbItem = TableData.Instance.GetItem(item.itemIndex);
        // gainItemCount stays at the 0 that Show has set, so a card with a count tells how many
        // the player has.
        itemInfo = item;
        Open(type, didOk);
    }

    /// <summary>Opens the card of something that is equipped, during a play.</summary>
    public void Open(LW_InGame_Ui inGameUi, ItemInfo item)
    {
        this.inGameUi = inGameUi;
        Open(item, eCommonItemInfo_ButtonType.InGame);
    }

    public void Open(tb_ProductList product)
    {
        // Has to be set before OpenGainItem, which refreshes the buttons with this card before it
        // returns.
        tbShop = product;
        OpenGainItem(product.ItemIndex, product.ItemCount, eCommonItemInfo_ButtonType.Shop);
    }

    /// <summary>The grade shop does the buying itself, through `buy`.</summary>
    public void Open(tb_GradeShop goods, Action buy)
    {
        gradeOffer = (goods, buy);
        // A currency shows the amount on offer. Other goods pass 0, which stands for the number
        // the player has.
        OpenGainItem(goods.ItemIndex, ResourceHelper.IsCurrencyItemType(goods.ItemType) ? goods.ItemCount : 0, eCommonItemInfo_ButtonType.Shop);
    }

    // The same view shows every card, so it first forgets what the last one was about.
    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        tbItem = null;
        tbPartnerItem = null;
        tbShop = null;
        itemInfo = null;
        gainItemCount = 0;
        gradeOffer = null;
        inGameUi = null;
    }

    void Open(eCommonItemInfo_ButtonType type, Action? didOk)
    {
        Next = didOk;
        if (tbItem == null && tbPartnerItem == null)
        {
            GameLog.Warning(GameLog.Category.InventoryViewModel, "An item card was opened for what is in no table");
            FlowNavigationHelper.Pop(this);
            return;
        }
        // Null hides the shortcut, so only the normal and inventory cards can lead elsewhere.
        _shortCut.Set(type is eCommonItemInfo_ButtonType.Normal or eCommonItemInfo_ButtonType.Inventory ? tbItem : null);
        // The type's number is the index into the list, so the rows must stand in the order of the
        // enum.
        for (int i = 0; i < commonItemInfo_Buttons.Count; i++) commonItemInfo_Buttons[i].Active = i == (int)type;
        Refresh();
    }

    /// <summary>Called again after the thing has changed.</summary>
    public void Refresh()
    {
        bool isGear = tbItem != null && ItemRules.IsGear(tbItem.ItemType);
        // Also hides the set view for partner items, which would otherwise keep the set of an
        // earlier card.
        commonItemInfo_Set.Active = isGear && tbItem!.ItemSetType > 0;
        if (tbItem != null)
        {
            _name.Text = ResourceHelper.ItemName(tbItem.ItemType, tbItem.Index);
            commonItemInfo_Info.Open(tbItem, itemInfo, gainItemCount);
            commonItemInfo_Ability.Open(tbItem, itemInfo);
            if (commonItemInfo_Set.Active) commonItemInfo_Set.Open(tbItem, itemInfo);
        }
        else if (tbPartnerItem != null)
        {
            _name.Text = tbPartnerItem.GetName();
            commonItemInfo_Info.Open(tbPartnerItem);
            commonItemInfo_Ability.Open(tbPartnerItem);
        }
        // Hidden rows are left out, as some of them would fail on a card without itemInfo.
        foreach (var buttons in commonItemInfo_Buttons)
            if (buttons.Active) buttons.Refresh(this);
    }

    public void OnBtnOk() => GoOn();

    public override void ShowSample() => Open(new ItemInfo
    {
        itemIndex = 1006, itemType = 1, itemRarity = 2, itemSetType = 2, durability = 37, maxDurability = 180,
        reinforceCount = 2, reinforceType = 2
    }, eCommonItemInfo_ButtonType.Inventory);
}
