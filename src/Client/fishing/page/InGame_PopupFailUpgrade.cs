using Brinecast.Contract;

namespace Brinecast.Client;

// After a lost fish: where the player can grow stronger.
public sealed class InGame_PopupFailUpgrade : PopupViewController
{
    LW_InGame_Ui inGameUi { get; set; }

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        inGameUi = parameters.GetValue<LW_InGame_Ui>("ingame_ui")!;
    }

    void OnBtnClose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.Pop(this);
    }

    void OnBtnInventory() => Leave(() =>
    {
        CV_DataManager.Instance.selectInventoryListType = 0;
        FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui);
    });

    void OnBtnPartner() => Leave(() => inGameUi.GoPartner(false));
    void OnBtnShop() => Leave(() => FlowNavigationHelper.PushPage(ePageUi.Shop_Ui, new() { ["shop_type"] = ShopType.Package, ["IsPopup"] = true }));

    void Leave(Action go)
    {
        FlowNavigationHelper.Pop(this);
        inGameUi.StopAllSound();
        CV_Sound.Instance.PlayUiButtonSound();
        go();
    }
}
