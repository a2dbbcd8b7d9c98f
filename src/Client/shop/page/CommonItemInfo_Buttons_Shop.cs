using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>The buttons of a card that was opened in a shop: they sell the thing on it.</summary>
public sealed class CommonItemInfo_Buttons_Shop : CommonItemInfo_Buttons_Base
{
    readonly BuyButton _buy;

    tb_ProductList Product => Card.tbShop!;

    public override void Refresh(Popup_CommonItemInfo card)
    {
        base.Refresh(card);
        if (card.gradeOffer is var (goods, buy)) _buy.Offer(goods, buy + card.OnBtnOk);
        else _buy.Offer(Product, OnBtnBuy);
    }

    // A guest is warned before buying a currency with real money.
    void OnBtnBuy()
    {
        if (ResourceHelper.IsCurrencyItemType(Product.ItemType) && ShopRules.IsForCash(Product) && PlatformService.Instance.Game.IsGuestUser)
            CV_App.Instance.PopupGuestLoginInfo(1, Buy);
        else Buy();
    }

    void Buy()
    {
        string success = ResourceHelper.IsCurrencyItemType(Product.ItemType)
            ? CV_Localization.GetTextCommon("Common_Success_Buy")
            : CV_Localization.GetText(
                ResourceHelper.IsPartnerItemType(Product.ItemType) ? "Shop_Popup_SuccessBuy_PartnerItem" : "Shop_Popup_SuccessBuy_Item",
                eTextCategory.Shop);
        GameIoc.ShopViewModel.Purchase(Product, () =>
        {
            ShopViewController.OnBought(success);
            Card.OnBtnOk();
        });
    }
}
