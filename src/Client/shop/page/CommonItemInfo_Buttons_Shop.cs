namespace Brinecast.Client;

// Sells the thing on the card.
public sealed class CommonItemInfo_Buttons_Shop : CommonItemInfo_Buttons_Base
{
    readonly BuyButton _buy;

    public override void Refresh(Popup_CommonItemInfo card)
    {
        base.Refresh(card);
        if (card.gradeOffer is var (goods, buy)) _buy.Offer(goods, buy);
        else _buy.Offer(card.tbShop!, card.OnBtnOk);
    }
}
