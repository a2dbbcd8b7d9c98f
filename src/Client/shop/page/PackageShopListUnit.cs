using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// A box on a shelf, with the best of what may be in it.
public sealed class PackageShopListUnit : BaseShopListUnit<PackageShopListUnit.Package>
{
    public sealed record Package(tb_ProductList Product);

    readonly List<Picture> _finds = [];
    readonly Panel iconBg;

    protected override void Show(Package package)
    {
        SetProduct(package.Product);
        iconBg.Frame = $"rarity-{ItemLook.Of(package.Product.ItemIndex).Rarity + 1}";
        var finds = SupplyBoxViewModel.FindsOf(package.Product.ItemIndex).Select(drop => ItemLook.Of(drop.DropItemIndex)).OrderByDescending(look => look.Rarity).DistinctBy(look => look.Picture).ToArray();
        for (int i = 0; i < _finds.Count; i++) (_finds[i].Active, _finds[i].Source) = (i < finds.Length, i < finds.Length ? finds[i].Picture : "");
    }

    protected override void ShowLock(ListUnitTierLocked.State state)
    {
        base.ShowLock(state);
        iconBg.Alpha = icon.Alpha;
    }

    public override void ShowSample() => Show(new(TableData.Instance.GetProductList(10003)!));
}
