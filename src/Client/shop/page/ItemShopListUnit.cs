/*
 * Holds two cells for a shop shelf: a blank one that draws nothing, and one for a product. The
 * product cell works out whether a needed partner is missing, hands that to SetProduct in the base
 * class for the price, limit and locks, and then adds the count, bonus, tier and ability.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>An empty place on a shelf.</summary>
public sealed class EmptyShelf : Cell<EmptyShelf.Place>
{
    public sealed record Place;
    protected override void Show(Place place) { }
}

/// <summary>One product. Gear shows its most important ability, and a currency how much of it comes on top.</summary>
public sealed class ItemShopListUnit : BaseShopListUnit
{
    readonly ShopProductAbility _ability;
    readonly Label _count, textTier, bonusText, partnerLockedName;
    readonly Widget bonusObj, partnerLockedObj;

    protected override void Show(tb_ProductList product)
    {
        // A PartnerLimit of 0 means that no partner is needed. SetProduct reads this result below,
        // so it has to be set first.
        partnerLockedObj.Active = product.PartnerLimit != 0 && !GameIoc.PartnerViewModel.IshavePartnerCheck(product.PartnerLimit);
        partnerLockedName.Text = product.PartnerLimit == 0 ? ""
            : CV_Localization.Format("Shop_Partner_Lock", eTextCategory.Shop, PartnerViewModel.GetPartnerName(product.PartnerLimit));
        SetProduct(product, partnerLockedObj.Active);
        _count.Text = product.ItemCount > 1 ? $"× {CV_Util.GetThousandCommaText(product.ItemCount)}" : "";
        bonusObj.Active = ShopRules.BonusPercent(product) > 0;
        bonusText.Text = $"+ {Numbers.Percent(ShopRules.BonusPercent(product))}";
        // The label's parent is switched, so the whole tier badge goes away, and the T0 written
        // next is not seen.
        textTier.Parent!.Active = product.TierMatch > 0;
        textTier.Text = $"T{product.TierMatch}";
        _ability.Show(product.ItemType, product.ItemIndex);
    }

    public override void ShowSample() => Shown = TableData.Instance.GetProductList(10003)!;
}
