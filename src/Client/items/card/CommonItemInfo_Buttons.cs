using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The buttons below an item's card, one class for each place that opens it.</summary>
public abstract class CommonItemInfo_Buttons_Base : View
{
    protected Popup_CommonItemInfo Card { get; private set; } = null!;
    protected ItemInfo Item => Card.itemInfo!;

    public virtual void Refresh(Popup_CommonItemInfo card) => Card = card;

    protected void OnBtnOk() => Card.OnBtnOk();
    /// <summary>Another popup takes the card's place. If the player cancels that popup, the card comes back.</summary>
    protected void GoTo(ePopupUi popup, Parameters parameters)
    {
        parameters["item_info"] = Item;
        FlowNavigationHelper.PushPopup(popup, parameters);
        Card.OnBtnOk();
    }
}

public sealed class CommonItemInfo_Buttons_Normal : CommonItemInfo_Buttons_Base;

/// <summary>The buttons of a card that was opened in the bag.</summary>
public sealed class CommonItemInfo_Buttons_Inventory : CommonItemInfo_Buttons_Base
{
    readonly Button btnReinforce, btnRepair, btnSell, btnEquip, btnUnEquip;

    public override void Refresh(Popup_CommonItemInfo card)
    {
        base.Refresh(card);
        var rules = CV_DataManager.Instance.itemData;
        int type = Item.itemType;
        int index = Item.itemIndex;
        bool isDefault = rules.IsDefaultItem(type, index);
        btnReinforce.Active = rules.IsReinforceableItemType(type);
        btnReinforce.Interactable = rules.IsReinforceableItem(type, index) && !GameIoc.InventoryViewModel.IsMaxReinforce(Item);
        btnRepair.Active = rules.IsRepairableItemType(type);
        btnRepair.Interactable = !isDefault && Item.durability < Item.maxDurability;
        btnSell.Interactable = ItemRules.IsForSale(type, index) && !Item.isEquipment;
        btnEquip.Active = rules.IsEquipableItemType(type) && !Item.isEquipment;
        btnUnEquip.Active = Item.isEquipment;
        btnUnEquip.Interactable = !isDefault;
    }

    void OnBtnEquip() => GearRequests.Equip(Item, Card.Refresh);
    void OnBtnUnEquip() => GearRequests.Unequip(Item, Card.Refresh);

    void OnBtnReinforce() => GoTo(ePopupUi.Popup_ItemReinforce, new());
    void OnBtnSell() => GoTo(ePopupUi.Popup_ItemSell, new());

    void OnBtnRepair()
    {
        var item = Item;
        GoTo(ePopupUi.Popup_ItemRepair, new() { ["from_ingame"] = false, ["did_ok"] = (Action)(() => GearRequests.Repair(item)) });
    }
}

/// <summary>The buttons of a card that was opened during a play, for something that is equipped.</summary>
public sealed class CommonItemInfo_Buttons_InGame : CommonItemInfo_Buttons_Base
{
    readonly Button btnRepair, btnUnEquip;

    LW_InGame_Ui InGameUi => Card.inGameUi!;

    public override void Refresh(Popup_CommonItemInfo card)
    {
        base.Refresh(card);
        btnUnEquip.Active = ItemRules.IsCapsule(Item.itemType);
        btnRepair.Active = CV_DataManager.Instance.itemData.IsRepairableItem(Item.itemType, Item.itemIndex);
        btnRepair.Interactable = Item.durability < Item.maxDurability;
    }

    void OnBtnRepair()
    {
        var item = Item;
        var inGameUi = InGameUi;
        GoTo(ePopupUi.Popup_ItemRepair, new()
        {
            ["from_ingame"] = true,
            ["did_ok"] = (Action)(() => GearRequests.Repair(item, inGameUi.SetAllEquipItemInfo)),
        });
    }

    // The card closes before the bag opens, or the play isn't told that a page covers it.
    // The play stops all sounds then, so the button's sound comes last.
    void OnBtnChange()
    {
        Card.OnBtnOk();
        InGameUi.uiButtons_Ready.OpenPopupInventory();
        CV_Sound.Instance.PlayUiButtonSound();
    }

    void OnBtnUnEquip() => GearRequests.Unequip(Item, () =>
    {
        InGameUi.SetAllEquipItemInfo();
        Card.OnBtnOk();
    });
}

/// <summary>The buttons of a card that was opened from the list of things to give away, for something that is still equipped.</summary>
public sealed class CommonItemInfo_Buttons_TradeEquipped : CommonItemInfo_Buttons_Base
{
    void OnBtnUnEquip() => GearRequests.Unequip(Item, Card.OnBtnOk);
}
