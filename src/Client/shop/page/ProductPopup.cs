using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Sells one product, without the shop around it. The game opens none of these popups: the shop sells from the card of an item.</summary>
public abstract class ProductPopup : PopupViewController
{
    readonly Picture iconItem;
    readonly Label _name, _explain;
    readonly BuyButton _buy;

    protected void Offer(tb_ProductList product, string name, string picture, string explain, Action bought)
    {
        iconItem.Source = picture;
        _name.Text = name;
        _explain.Text = explain;
        _buy.Offer(product, () => GameIoc.ShopViewModel.Purchase(product, () =>
        {
            bought();
            FlowNavigationHelper.Pop(this);
        }));
    }

    void OnBtnCancel() => FlowNavigationHelper.Pop(this);
}

/// <summary>Sells a pack of a currency.</summary>
public sealed class Popup_CoinShopBuy : ProductPopup
{
    public void Open(tb_ProductList product, Action? didOk = null) => Offer(product,
        GainLines.Of(product.ItemIndex, product.ItemCount), ResourceHelper.ItemSpriteName(product.ItemIndex),
        TableData.Instance.GetItem(product.ItemIndex)?.GetExplain() ?? "", () => didOk?.Invoke());

    public override void ShowSample() => Open(TableData.Instance.GetProductList(20021)!);
}

/// <summary>Sells something for a partner.</summary>
public sealed class Popup_PartnerItemShopInfo : ProductPopup
{
    public void Open(tb_ProductList product, tb_PartnerItem item) => Offer(product,
        item.GetName(), ResourceHelper.PartnerItemSpriteName(item.Index), item.GetDesc(),
        static () => ShopViewController.OnBought(CV_Localization.GetTextCommon("Common_Success_Buy")));

    public override void ShowSample() => Open(TableData.Instance.GetProductList(47103)!, TableData.Instance.GetPartnerItem(7103)!);
}
