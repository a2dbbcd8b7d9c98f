using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// The player's gear, beside the ready screen. It slides out of the way.
public sealed class WornGear : View
{
    const float ItemPanelClosedX = -112;             // its handle stays in sight
    const int CapsuleTab = 4;

    readonly Widget equipItemObjTrans, equipItemMenuArrow;
    readonly List<WornItem> _worn = [];

    LW_InGame_Ui inGame { get; set; }

    static CV_DataManager Data => CV_DataManager.Instance;

    public void Init(LW_InGame_Ui page)
    {
        inGame = page;
        SlideItemPanel(0);
    }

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
        Tween.Kill(equipItemObjTrans.Object);
        Tween.LocalX(equipItemObjTrans.Object, Data.isItemInfoOpen ? 0 : ItemPanelClosedX, seconds).OnDone(OnCompleteEquipItemMenuAni);
    }

    void OnCompleteEquipItemMenuAni() => equipItemMenuArrow.Turn = Data.isItemInfoOpen ? 0 : 180;

    void OnBtnEquipItem(int type)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Data.selectInventoryListType = Math.Min(type - 1, CapsuleTab);
        if (GameIoc.InventoryViewModel.GetEquipItemByType(type) == null) inGame.OpenPopupInventory();
        else
        {
            Data.reserveOpenEquipItemInfoType = type;
            OpenPopupItemInfo();
        }
    }

    // Also when a popup that stood in its place has closed.
    public void OpenPopupItemInfo()
    {
        if (GameIoc.InventoryViewModel.GetEquipItemByType(Data.reserveOpenEquipItemInfoType) is not { } item) return;
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(inGame, item);
    }

    void OnBtnRepairAll()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GearRequests.OfferRepairAll(SetAllEquipItemInfo);
    }
}
