using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Tells a price, and sells for it.
public sealed class BuyButton : View
{
    readonly Button _button;
    readonly ShopProductPrice _price;
    Action _buy = null!;

    // Stays on when the player has too little, and lets the server say so.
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

    void Offer(Action buy) => (_buy, _button.Interactable) = (buy, AlwaysOn || _price.IsBuyable);

    void OnTap()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        _buy();
    }

    public override void ShowSample() => Offer(TableData.Instance.GetProductList(10003)!, static () => { });
}
