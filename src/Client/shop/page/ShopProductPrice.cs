using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// A price: in a currency, red when the player has too little, or in real money as the store writes it.
public sealed class ShopProductPrice : View
{
    readonly Picture _icon;
    readonly Label _amount, _before;

    public bool IsBuyable { get; private set; }

    public void SetPrice(tb_ProductList product)
    {
        if (ShopRules.IsForCash(product))
        {
            Show("", PlatformService.Instance.Iap.Products.FirstOrDefault(known => known.Id == product.InappId).LocalizedPrice ?? "", isBuyable: true);
            return;
        }
        SetPrice(product.CostIndex, ShopRules.Price(product));
        if (ShopRules.IsOnSale(product)) (_before.Active, _before.Text) = (true, $"{product.CostCount}");
    }

    public void SetPrice(int currency, int amount) =>
        Show(ResourceHelper.ItemSpriteName(currency), $"{amount}", GameIoc.PlayerViewModel.CompareConsumeItemCount(currency, amount));

    void Show(string icon, string amount, bool isBuyable)
    {
        (IsBuyable, _before.Active, _icon.Active) = (isBuyable, false, icon != "");
        (_icon.Source, _amount.Text, _amount.Colour) = (icon, amount, isBuyable ? "white" : "#ff9a94");
    }

    public override void ShowSample() => SetPrice(TableData.Instance.GetProductList(10003)!);
}
