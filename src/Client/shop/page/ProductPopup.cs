using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Sells one product on the spot, wherever the player misses it.
public abstract class ProductPopup : PopupViewController
{
    readonly Picture iconItem;
    readonly Label _name, _explain;
    readonly BuyButton _buy;

    // "didOk" hears of the purchase.
    protected void Offer(tb_ProductList product, string name, string picture, string explain, Action? didOk)
    {
        Next = didOk;
        (iconItem.Source, _name.Text, _explain.Text) = (picture, name, explain);
        _buy.Offer(product, GoOn);
    }

    void OnBtnCancel() => FlowNavigationHelper.Pop(this);
}

// A currency that the player has too little of.
public sealed class Popup_CoinShopBuy : ProductPopup
{
    public void Open(tb_ProductList product, Action? didOk = null) => Offer(product,
        Numbers.Write($"{product.ItemCount} {ResourceHelper.ItemName(product.ItemType, product.ItemIndex)}"), ResourceHelper.ShopSpriteName(product.Index),
        CV_Localization.Format("Common_X_Lack_Question_Buy", eTextCategory.Common, ResourceHelper.ItemName(product.ItemType, product.ItemIndex)), didOk);

    public override void ShowSample() => Open(TableData.Instance.GetProductList(20021)!);
}

// Something for a partner.
public sealed class Popup_PartnerItemShopInfo : ProductPopup
{
    public void Open(tb_ProductList product, tb_PartnerItem item, Action? didOk = null) =>
        Offer(product, item.GetName(), ResourceHelper.PartnerItemSpriteName(item.Index),
            $"{item.GetDesc()}\n{CV_Localization.GetText($"tb_PartnerItem_effect_{item.Index}", eTextCategory.tb_PartnerItem)}", didOk);

    public override void ShowSample() => Open(TableData.Instance.GetProductList(47103)!, TableData.Instance.GetPartnerItem(7103)!);
}
