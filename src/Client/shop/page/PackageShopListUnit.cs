using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A box on a shelf, in the frame of its rarity. The shop doesn't use it: there, ItemShopListUnit shows boxes, too.</summary>
public sealed class PackageShopListUnit : BaseShopListUnit
{
    readonly Panel iconBg;

    protected override void Show(tb_ProductList product)
    {
        SetProduct(product);
        iconBg.Frame = $"rarity-{ItemLook.Of(product.ItemIndex).Rarity + 1}";
    }

    protected override void ShowLock(ListUnitTierLocked.State state)
    {
        base.ShowLock(state);
        iconBg.Alpha = icon.Alpha;
    }

    public override void ShowSample() => Shown = TableData.Instance.GetProductList(10003)!;
}
