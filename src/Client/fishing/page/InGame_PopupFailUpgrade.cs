using Brinecast.Contract;

namespace Brinecast.Client;

// After a lost fish: where the player can grow stronger.
public sealed class InGame_PopupFailUpgrade : InGame_PopupLeave
{
    void OnBtnClose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.Pop(this);
    }

    void OnBtnShop() => Leave(() => ShopViewController.OpenAtOnce(ShopType.Package));
}
