using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The panel with the player's gear, at the left edge of the ready screen. The player can slide it out of the way.</summary>
public sealed class WornGear : View
{
    const float ItemPanelClosedX = -112;                 // the panel's handle stays in sight
    const int CapsuleTab = 4;                            // the bag's tab that all kinds of capsules share

    readonly Widget equipItemObjTrans, equipItemMenuArrow;
    readonly List<WornItem> _worn = [];
    readonly Button _mend;

    bool isItemInfoOpen = true;
    int reserveOpenEquipItemInfoType = -1;               // the kind of item whose card opens when the player comes back; -1 for none

    LW_InGame_Ui inGame = null!;

    public void Init(LW_InGame_Ui page)
    {
        inGame = page;
        SlideItemPanel(0);
    }

    public void SetAllEquipItemInfo()
    {
        foreach (var item in _worn) item.Refresh();
        _mend.Frame = GearRequests.MendFrame;
    }

    void OnBtnItemInfoOpenClose()
    {
        isItemInfoOpen = !isItemInfoOpen;
        CV_Sound.Instance.PlayEffect(isItemInfoOpen ? eSound.FX_BT_Slide_Open : eSound.FX_BT_Slide_Close);
        SlideItemPanel(0.5f);
    }

    void SlideItemPanel(float seconds)
    {
        Tween.Kill(equipItemObjTrans.Object);
        Tween.LocalX(equipItemObjTrans.Object, isItemInfoOpen ? 0 : ItemPanelClosedX, seconds).OnDone(OnCompleteEquipItemMenuAni);
    }

    void OnCompleteEquipItemMenuAni() => equipItemMenuArrow.Turn = isItemInfoOpen ? 0 : 180;

    void OnBtnEquipItem(int type)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GameIoc.InventoryViewModel.ShownList = (eInventoryListType)Math.Min(type - 1, CapsuleTab);
        if (GameIoc.InventoryViewModel.GetEquipItemByType(type) == null) OpenPopupInventory();
        else
        {
            reserveOpenEquipItemInfoType = type;
            OpenPopupItemInfo();
        }
    }

    /// <summary>The bag shows its items' cards itself, so none is opened when the player comes back.</summary>
    public void OpenPopupInventory()
    {
        reserveOpenEquipItemInfoType = -1;
        FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui);
    }

    /// <summary>Opens the card of the item that was chosen last, also when the player comes back from mending it.</summary>
    public void OpenPopupItemInfo()
    {
        if (GameIoc.InventoryViewModel.GetEquipItemByType(reserveOpenEquipItemInfoType) is not { } item) return;
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(inGame, item);
    }

    void OnBtnRepairAll()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GearRequests.OfferRepairAll(SetAllEquipItemInfo);
    }
}
