/*
 * Writes a price into a label and records in IsBuyable whether the player can go on to buy.
 * Products for real money take the store's text, and all else goes through the overload for a
 * currency and an amount.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A price: in a currency, red when the player has too little, or in real money as the store writes it.</summary>
public sealed class ShopProductPrice : View
{
    readonly Picture _icon;
    readonly Label _amount, _before;

    /// <summary>
    /// Set by SetPrice, so callers read it only afterwards. Real money always counts as buyable.
    /// </summary>
    public bool IsBuyable { get; private set; }

    public void SetPrice(tb_ProductList product)
    {
        if (ShopRules.IsForCash(product))
        {
            IsBuyable = true;
            _before.Active = false;
            _icon.Active = false;
            _amount.Text = PlatformService.Instance.Iap.Products.FirstOrDefault(known => known.Id == product.InappId).LocalizedPrice ?? "";
            // The label may still have the colour of an earlier currency price.
            _amount.Colour = "white";
            return;
        }
        SetPrice(product.CostIndex, ShopRules.Price(product));
        // Has to come after the other SetPrice, which hides the old price.
        if (ShopRules.IsOnSale(product))
        {
            _before.Active = true;
            _before.Text = $"{product.CostCount}";
        }
    }

    public void SetPrice(int currency, int amount)
    {
        IsBuyable = _amount.ShowPrice(_icon, currency, amount);
        _before.Active = false;
        _icon.Active = true;
    }

    public override void ShowSample() => SetPrice(TableData.Instance.GetProductList(16002)!);
}
