using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Sells the thing on the card.
public sealed class CommonItemInfo_Buttons_Shop : CommonItemInfo_Buttons_Base
{
    readonly Button btnBuy;
    readonly ShopProductPrice _productPrice;

    public override void Refresh(Popup_CommonItemInfo card)
    {
        base.Refresh(card);
        _productPrice.SetPrice(card.tbShop!);
        btnBuy.Interactable = _productPrice.IsBuyable;
    }

    void OnBtnBuy()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        var product = Card.tbShop!;
        if (ShopRules.IsForCash(product) && PlatformService.Instance.Game.IsGuestUser)
            CV_PopupManager.Open(ePopupType.ButtonType2, CV_Localization.GetText("Popup_Guest_Buy", eTextCategory.Popup), didOk: Buy);
        else Buy();

        void Buy() => GameIoc.ShopViewModel.Purchase(product, () =>
        {
            ShopViewController.OnBought(
                ResourceHelper.IsPartnerItemType(product.ItemType) ? CV_Localization.GetText("Shop_Popup_SuccessBuy_PartnerItem", eTextCategory.Shop)
                : ResourceHelper.IsCurrencyItemType(product.ItemType) ? CV_Localization.GetTextCommon("Common_Success_Buy")
                : CV_Localization.GetText("Shop_Popup_SuccessBuy_Item", eTextCategory.Shop));
            Card.OnBtnOk();
        });
    }
}
