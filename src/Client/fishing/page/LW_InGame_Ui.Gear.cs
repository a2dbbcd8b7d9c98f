using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The player's gear, as the ready screen shows it.
partial class LW_InGame_Ui
{
    const float ItemPanelClosedX = -112;             // its handle stays in sight
    const int CapsuleTab = 4;

    readonly Widget equipItemObjTrans;
    readonly List<Picture> _equipIcons = [];             // by item type, from the rod on
    readonly List<Panel> _equipBgs = [];

    ItemInfo? EquipItemOf(int type) => equipItemList.Find(item => item.itemType == type);

    public void SetAllEquipItemInfo()
    {
        for (int type = 1; type <= _equipIcons.Count; type++)
        {
            var item = EquipItemOf(type);
            _equipIcons[type - 1].Source = item == null ? ResourceHelper.DefaultEquipIconSpriteName((eItemType)type) : ResourceHelper.ItemSpriteName(type, item.itemIndex);
            _equipIcons[type - 1].Alpha = item == null ? 0.4f : 1;
            if (ItemRules.IsGear(type)) _equipBgs[type - 1].Frame = $"rarity-{(item?.itemRarity ?? 0) + 1}";
            Labels[$"Text_Durability_{type}"].Text = item is not { maxDurability: > 0 } ? ""
                : ItemRules.IsGear(type) ? $"<color={DurabilityColor(item.durability)}>{item.durability}</color>/{item.maxDurability}"
                : $"x<color={DurabilityColor(item.durability)}>{item.durability}</color>";
            if (ItemRules.IsGear(type)) RectTransforms[$"Image_SetBg_{type}"].Active = Data.itemData.CheckEquipItemSet(type);
            if (!ItemRules.IsReinforceable(type)) continue;
            RectTransforms[$"Reinforce_bg_{type}"].Active = item is { reinforceCount: > 0 };
            Labels[$"Text_Reinforce_{type}"].Text = item is { reinforceCount: > 0 } ? $"+{item.reinforceCount}" : "";
        }
    }

    static string DurabilityColor(int durability) => durability switch { 0 => "red", <= 3 => "orange", _ => "white" };

    void OnBtnItemInfoOpenClose()
    {
        Data.isItemInfoOpen = !Data.isItemInfoOpen;
        CV_Sound.Instance.PlayEffect(Data.isItemInfoOpen ? eSound.FX_BT_Slide_Open : eSound.FX_BT_Slide_Close);
        SlideItemPanel(0.5f);
    }

    void SlideItemPanel(float seconds)
    {
        Tween.Kill(equipItemObjTrans.Object);
        Tween.LocalX(equipItemObjTrans.Object, Data.isItemInfoOpen ? 0 : ItemPanelClosedX, seconds).OnDone(OnCompleteEquipItemMenuAni);
    }

    void OnCompleteEquipItemMenuAni() => RectTransforms["Image_equipItemMenuArrow"].Turn = Data.isItemInfoOpen ? 0 : 180;

    void OnBtnEquipItem(int type)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Data.selectInventoryListType = Math.Min(type - 1, CapsuleTab);
        if (EquipItemOf(type) == null) OpenPopupInventory();
        else
        {
            Data.reserveOpenEquipItemInfoType = type;
            OpenPopupItemInfo();
        }
    }

    // Also when a popup that stood in its place has closed.
    void OpenPopupItemInfo()
    {
        if (GameIoc.InventoryViewModel.GetEquipItemByType(Data.reserveOpenEquipItemInfoType) is not { } item) return;
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(this, item);
    }

    void OnBtnRepairAll()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        int price = equipItemList.Where(item => ItemRules.IsGear(item.itemType) && item.durability < item.maxDurability)
            .Sum(item => TableData.Instance.GetItem(item.itemIndex) is { } row ? ItemRules.RepairPrice(row, item.durability) : 0);
        if (price < 1)
        {
            CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.GetText("InGame_Popup_RepairAll_Impossible", eTextCategory.InGame));
            return;
        }
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_ItemRepairAll, new() { ["equip_item_list"] = equipItemList, ["price"] = price, ["did_ok"] = (Action)DidCallBack_RepairAll });
    }

    void DidCallBack_RepairAll()
    {
        foreach (var item in equipItemList.Where(item => ItemRules.IsGear(item.itemType))) GameIoc.InventoryViewModel.SetRepairItem(item);
        SetAllEquipItemInfo();
        CV_PopupManager.Open(ePopupType.ButtonType0, CV_Localization.GetTextCommon("Common_Repair"));
    }
}
