/*
 * Runs the bag's page between the InventoryViewModel, which holds the items and the chosen tab,
 * and the widgets and popups. Show registers for the two messages and calls SetData, which builds
 * the rod's scene object and draws everything through RefreshInventoryAll. RefreshInventoryList is
 * the smaller step for a change of tab or pocket count. Popups report back through a "did_ok"
 * callback, a message or OnForeground, and the page then reads the bag afresh.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The page of the bag. It shows what is equipped, with the rod as it is held, and all items in the bag by kind.</summary>
public sealed class Inventory_Ui : IBaseUi
{
    /// <summary>Sent after something in the bag has changed.</summary>
    public readonly record struct RefreshAllMessage;
    /// <summary>
    /// Makes the bag open the last item's card again, for example when the player has cancelled the popup that took the card's place.
    /// </summary>
    public readonly record struct SelectItemMessage;

    readonly Viewport _rodView;
    readonly Widget _reelDistance;
    readonly Label _reelDistanceText;
    readonly List<WornItem> _worn = [];
    readonly Tabs _tabs;
    readonly List<Widget> _newMarks = [];                // by eInventoryListType
    readonly ScrollList _cells;
    readonly Label _slots;
    readonly Button _addSlot;
    readonly ContentsUnLockInfo contentsUnLockInfo;

    /// <summary>
    /// Exists from SetData until OnHideComplete, so it outlives Hide.
    /// </summary>
    LW_RodContainer? rodContainer;
    /// <summary>
    /// The item whose card was opened last, null before the first one. For counted goods picked
    /// from a cell it is the copy made by ListUp, so its haveCount does not follow the bag.
    /// </summary>
    ItemInfo? selectedItemInfo;

    static InventoryViewModel Bag => GameIoc.InventoryViewModel;
    static CV_DataManager Data => CV_DataManager.Instance;

    // ---- open and close ----

    public static void Open()
    {
        // Each call starts at the rods again. Show itself leaves ShownList alone and opens
        // whichever tab is set there.
        Bag.ShownList = eInventoryListType.Rod;
        FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui);
    }

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        PartnerTheme.PlayAtSea();
        GameMessenger.Instance.Register<RefreshAllMessage>(this, _ => RefreshInventoryAll());
        GameMessenger.Instance.Register<SelectItemMessage>(this, _ => SetPopupItemInfo(selectedItemInfo));
        SetData();
        TutorialManager.Instance.CheckContentsTutorial(eContentsTutorialType.MyBag);
        // The tutorial may have just opened its popup. The offer of better gear then waits until
        // OnForeground is told that this popup has closed.
        if (!FlowNavigationHelper.HasPopup(ePopupUi.Popup_ContentsTutorial)) CheckQuickEquipment();
    }

    public override void Hide()
    {
        GameMessenger.Instance.Unregister(this);
        base.Hide();
    }

    protected override void OnHideComplete()
    {
        base.OnHideComplete();
        if (rodContainer.IsAlive()) rodContainer.Object.Destroy();
        // With null here, a later RefreshInventoryAll skips the rod instead of using a destroyed
        // object.
        rodContainer = null;
    }

    public override void OnBackKey() => GoOn();

    public override void OnForeground(string closedName)
    {
        base.OnForeground(closedName);
        // Other popups don't cause a redraw here: the trade and the slot purchase do it through
        // their "did_ok" callbacks.
        if (closedName is not (nameof(ePageUi.Shop_Ui) or nameof(ePopupUi.Popup_ContentsTutorial))) return;
        RefreshInventoryAll();
        CheckQuickEquipment();
    }

    void SetData()
    {
        rodContainer = new SceneObject("RodContainer").AddComponent<LW_RodContainer>();
        _rodView.Camera = rodContainer.Camera;
        _tabs.Selected = (int)Bag.ShownList;
        contentsUnLockInfo.SetData();
        RefreshInventoryAll();
    }

    // ---- what is shown ----

    void RefreshInventoryAll()
    {
        foreach (var item in _worn) item.Refresh();
        // Without a rod container or a counter, the distance widgets keep their last state.
        if (rodContainer?.RefreshAll() is { } counter)
        {
            _reelDistance.Active = counter.Object.ActiveSelf;
            _reelDistanceText.Text = counter.Text;
        }
        RefreshInventoryList();
    }

    void RefreshInventoryList()
    {
        // ListUp must come first, because GetItemCount and GetItemByIndex read the list that it
        // fills.
        Bag.ListUp(Bag.ShownList);
        _cells.Show([.. Enumerable.Range(0, Bag.GetItemCount()).Select(Bag.GetItemByIndex)]);
        // Both numbers are for the whole bag, whichever tab is shown.
        _slots.Text = $"{Bag.GetTotalItemCount()}/{Data.playerData.GetInventorySlotCount()}";
        _addSlot.Active = !Data.playerData.IsMaxInventorySlot();
        // A cell clears the new mark of the item it shows, so the tabs' marks are worked out after
        // the cells are filled.
        RefreshTabNewMark();
    }

    void RefreshTabNewMark()
    {
        // A gear tab's number is one below its item type, the same offset as in ListUp: tab 1 asks
        // for type 2.
        for (int tab = 0; tab < _newMarks.Count; tab++) _newMarks[tab].Active = (eInventoryListType)tab switch
        {
            eInventoryListType.Etc => Bag.IsExistNewHaveStackItem(),
            eInventoryListType.Capsule => Bag.IsExistNewHaveCapsuleItem(),
            _ => Bag.IsExistNewHaveItem(tab + 1),
        };
    }

    void OnTab(int tab)
    {
        // A touch on the tab already shown ends here, without sound or a new listing.
        if (!IsVisible || tab == (int)Bag.ShownList) return;
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Tab);
        Bag.ShownList = (eInventoryListType)tab;
        RefreshInventoryList();
    }

    // ---- touches ----

    void OnBtnEquipInfoItem(int itemType)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (Bag.GetEquipItemByType(itemType) is { } item) SetPopupItemInfo(item);
    }

    void OnPick(object cell)
    {
        var item = (ItemInfo)cell;
        // The offer of more pockets goes on to the next check and returns there, as an empty
        // pocket does, so no item card opens for either.
        if (item.inventorySlotType == eInventorySlotType.AddSlot) OnBtnAddSlot();
        if (item.inventorySlotType is not (eInventorySlotType.Item or eInventorySlotType.StackItem)) return;
        CV_Sound.Instance.PlayUiButtonSound();
        // Just the tabs' marks are redrawn. ListUp sorts new items first, so listing again would
        // move a cell whose mark has gone.
        RefreshTabNewMark();
        SetPopupItemInfo(item);
    }

    void SetPopupItemInfo(ItemInfo? item)
    {
        if (item == null) return;
        selectedItemInfo = item;
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(item, eCommonItemInfo_ButtonType.Inventory);
    }

    void OnBtnTradeItem() => FlowNavigationHelper.PushPopup(ePopupUi.Popup_ItemTrade, new() { ["did_ok"] = (Action)RefreshInventoryAll });
    void OnBtnShop() => FlowNavigationHelper.PushPage(ePageUi.Shop_Ui);

    // Offers better gear than what is equipped, if some has come since the last time.
    static void CheckQuickEquipment()
    {
        // The search marks the items it compares, so a second call finds nothing unless new items
        // have come. The array keeps one place per type in this order, with null where nothing is
        // better: a better reel alone gives null, reel, null, null, and the popup opens.
        ItemInfo?[] gear =
        [
            .. new[] { eItemType.Rod, eItemType.Reel, eItemType.Lure, eItemType.Line }
                .Select(type => Bag.GetItemInfoForQuickEquipment((int)type)),
        ];
        if (gear.Any(item => item != null)) FlowNavigationHelper.PushPopup<Popup_QuickEquipment>(ePopupUi.Popup_QuickEquipment).Open(gear);
    }

    // ---- a larger bag ----

    void OnBtnAddSlot()
    {
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Tok);
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_InventorySlotBuy, new() { ["did_ok"] = (Action)CallBackAddSlot });
    }

    void CallBackAddSlot()
    {
        // The list is enough here, since it also redraws the pocket count and the button for more;
        // what is worn has not changed.
        RefreshInventoryList();
        CV_PopupManager.TellDone(CV_Localization.GetTextCommon("Common_Result_Buy_Slot"));
    }

    public override void ShowSample()
    {
        // The goods must be in the bag before SetData lists them. The first, 1001, gets number 1,
        // durability 41 and reinforcement 1001 % 3 = 2; 1010 alone is marked as new.
        Data.playerData.SetInventorySlotCount(30);
        int id = 0;
        foreach (int index in new[] { 1001, 1002, 1003, 1006, 1010, 2005, 3004, 4003, 5001, 5004 })
            Bag.AddItem(new()
            {
                idx = ++id, item_idx = index, durability = 40 + id, reinforce = index % 3, is_equip = index is 1006 or 2005 or 3004 or 4003 or 5001,
            }, index == 1010 ? 1 : 0);
        SetData();
    }
}
