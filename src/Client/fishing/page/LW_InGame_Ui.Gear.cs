/*
 * Runs the gear panel of the ready screen: it slides the panel, refreshes the worn items and opens
 * the bag or an item's details. Whether the panel is open is kept in Data.isItemInfoOpen, which
 * the slide and the arrow both read. A tapped slot reaches the details popup through
 * Data.reserveOpenEquipItemInfoType, so that must be set before OpenPopupItemInfo runs.
 */
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The player's gear, as the ready screen shows it.
partial class LW_InGame_Ui
{
    const float ItemPanelClosedX = -112;             // its handle stays in sight
    const int CapsuleTab = 4;

    readonly Widget equipItemObjTrans, equipItemMenuArrow;
    readonly List<WornItem> _worn = [];

    public void SetAllEquipItemInfo()
    {
        foreach (var item in _worn) item.Refresh();
    }

    void OnBtnItemInfoOpenClose()
    {
        Data.isItemInfoOpen = !Data.isItemInfoOpen;
        CV_Sound.Instance.PlayEffect(Data.isItemInfoOpen ? eSound.FX_BT_Slide_Open : eSound.FX_BT_Slide_Close);
        SlideItemPanel(0.5f);
    }

    void SlideItemPanel(float seconds)
    {
        // A slide still under way is dropped first, or two tweens would pull the panel to
        // different ends.
        Tween.Kill(equipItemObjTrans.Object);
        Tween.LocalX(equipItemObjTrans.Object, Data.isItemInfoOpen ? 0 : ItemPanelClosedX, seconds).OnDone(OnCompleteEquipItemMenuAni);
    }

    void OnCompleteEquipItemMenuAni() => equipItemMenuArrow.Turn = Data.isItemInfoOpen ? 0 : 180;

    void OnBtnEquipItem(int type)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Slot types count from 1 and tabs from 0: type 1 gives tab 0, while type 5 and higher
        // ones share tab 4.
        Data.selectInventoryListType = Math.Min(type - 1, CapsuleTab);
        if (GameIoc.InventoryViewModel.GetEquipItemByType(type) == null) OpenPopupInventory();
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
        GearRequests.OfferRepairAll(SetAllEquipItemInfo);
    }
}
