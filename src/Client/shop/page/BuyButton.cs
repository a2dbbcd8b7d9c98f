using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A button that shows a price and buys for it.</summary>
public sealed class BuyButton : View
{
    readonly Button _button;
    readonly ShopProductPrice _price;
    Action _buy = null!;

    /// <summary>When true, the button can be pressed even if the player has too little money. The server then says so.</summary>
    public bool AlwaysOn { get; set; }

    public void Offer(tb_ProductList product, Action buy)
    {
        _price.SetPrice(product);
        Offer(buy);
    }

    public void Offer(tb_GradeShop goods, Action buy)
    {
        _price.SetPrice(goods.CostIndex, goods.CostCount);
        Offer(buy);
    }

    void Offer(Action buy)
    {
        _buy = buy;
        _button.Interactable = AlwaysOn || _price.IsBuyable;
    }

    void OnTap()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        _buy();
    }

    public override void ShowSample() => Offer(TableData.Instance.GetProductList(10003)!, static () => { });
}
