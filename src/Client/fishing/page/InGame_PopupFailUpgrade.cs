using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Offers the pages where the player can grow stronger after a lost fish.</summary>
public sealed class InGame_PopupFailUpgrade : InGame_PopupLeave
{
    void OnBtnClose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.Pop(this);
    }

    void OnBtnShop() => Leave(() => ShopViewController.OpenAtOnce(ShopType.Package));
}
