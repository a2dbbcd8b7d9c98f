using Brinecast.Contract;
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

// A box on a shelf, with the best of what may be in it.
public sealed class PackageShopListUnit : Cell<PackageShopListUnit.Package>
{
    public sealed record Package(tb_ProductList Product);

    readonly Picture icon, teck;
    readonly List<Picture> _finds = [];
    readonly Panel iconBg, _tag;
    readonly Label textName, textLimitCnt;
    readonly Widget bgLimit, soldOutObj;
    readonly Button _infoButton;
    readonly ShopProductPrice _shopProductPrice;
    readonly ListUnitTierLocked _tierLocked;

    protected override void OnBuilt() => _tierLocked.CurrentState.Subscribe(state => icon.Alpha = iconBg.Alpha = state == ListUnitTierLocked.State.Unlocked ? 1 : 0.4f);

    protected override void Show(Package package)
    {
        var (product, bought) = (package.Product, GameIoc.ShopViewModel.GetBuyValidCount(package.Product.Index));
        (icon.Source, textName.Text, iconBg.Frame) = (ResourceHelper.ShopSpriteName(product.Index), product.GetName(), $"rarity-{ItemLook.Of(product.ItemIndex).Rarity + 1}");
        (teck.Active, teck.Source) = (product.ProductTack > 0, ResourceHelper.TeckSpriteName(product.ProductTack));
        _shopProductPrice.SetPrice(product);
        _tag.Frame = _shopProductPrice.IsBuyable ? "price" : "price-high";
        (bgLimit.Active, textLimitCnt.Text) = (product.BuyLimitCount > 0, ItemShopListUnit.LimitText(product, bought));
        soldOutObj.Active = ShopRules.IsSoldOut(product, bought);
        _infoButton.Interactable = !soldOutObj.Active;

        var finds = SupplyBoxViewModel.FindsOf(product.ItemIndex).Select(drop => ItemLook.Of(drop.DropItemIndex)).OrderByDescending(look => look.Rarity).DistinctBy(look => look.Picture).ToArray();
        for (int i = 0; i < _finds.Count; i++) (_finds[i].Active, _finds[i].Source) = (i < finds.Length, i < finds.Length ? finds[i].Picture : "");
        _tierLocked.Setup(product.TierMatch, ListUnitTierLocked.OwnerType.Shop);
    }

    void OnBtnSelect()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Pick();
    }

    public override void ShowSample() => Show(new(TableData.Instance.GetProductList(10003)!));
}
