using Brinecast.Contract;
using Brinecast.Engine;
using R3;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Where nothing stands on a shelf.
public sealed class EmptyShelf : Cell<EmptyShelf.Place>
{
    public sealed record Place;
    protected override void Show(Place place) { }
}

// One product on a shelf, with its price on a tag.
public sealed class ItemShopListUnit : Cell<tb_ProductList>
{
    readonly Picture icon, teck, iconAbilityArrow;
    readonly Label textName, _count, textAbility, textLimitCnt, bonusText, partnerLockedName;
    readonly Panel _tag;
    readonly Widget _ability, bgLimit, bonusObj, partnerLockedObj, soldOutObj;
    readonly Button _infoButton;
    readonly ShopProductPrice _shopProductPrice;
    readonly ListUnitTierLocked _tierLocked;

    tb_ProductList _product;

    protected override void OnBuilt() => _tierLocked.CurrentState.Subscribe(_ => ShowLocks());

    protected override void Show(tb_ProductList product)
    {
        _product = product;
        (icon.Source, textName.Text) = (ResourceHelper.ShopSpriteName(product.Index), product.GetName());
        _count.Text = product.ItemCount > 1 ? $"× {CV_Util.GetThousandCommaText(product.ItemCount)}" : "";
        (teck.Active, teck.Source) = (product.ProductTack > 0, ResourceHelper.TeckSpriteName(product.ProductTack));
        _shopProductPrice.SetPrice(product);
        _tag.Frame = _shopProductPrice.IsBuyable ? "price" : "price-high";

        var bought = GameIoc.ShopViewModel.GetBuyValidCount(product.Index);
        bgLimit.Active = product.BuyLimitCount > 0;
        textLimitCnt.Text = LimitText(product, bought);
        soldOutObj.Active = ShopRules.IsSoldOut(product, bought);

        bonusObj.Active = ShopRules.BonusPercent(product) > 0;
        bonusText.Text = "+" + Numbers.Percent(ShopRules.BonusPercent(product));
        SetAbility(product);
        partnerLockedName.Text = product.PartnerLimit == 0 ? "" : CV_Localization.Format("Shop_Partner_Lock", eTextCategory.Shop, PartnerViewModel.GetPartnerName(product.PartnerLimit));
        _tierLocked.Setup(product.TierMatch, ListUnitTierLocked.OwnerType.Shop);
        ShowLocks();
    }

    internal static string LimitText(tb_ProductList product, int bought) => $"{CV_Localization.GetText($"limited_sale_{product.BuyType}", eTextCategory.Shop)} {bought}/{product.BuyLimitCount}";

    // What gear is chosen for, and whether it beats what the player wears.
    void SetAbility(tb_ProductList product)
    {
        _ability.Active = ItemRules.IsGear(product.ItemType);
        if (!_ability.Active) return;
        var rules = CV_DataManager.Instance.itemData;
        textAbility.Text = rules.GetDisplayAbility(rules.GetItemAbilityType(eItemAbilityMainSubType.Main, product.ItemType),
            rules.GetItemMainSubAbility(eItemAbilityMainSubType.Main, product.ItemType, product.ItemIndex, 0));
        var difference = rules.GetCompareEquipItemMainSubAbility(eItemAbilityMainSubType.Main, product.ItemType, product.ItemIndex);
        (iconAbilityArrow.Active, iconAbilityArrow.Source) = (difference != 0, difference > 0 ? "better" : "worse");
    }

    void ShowLocks()
    {
        if (_product == null) return;
        partnerLockedObj.Active = _product.PartnerLimit != 0 && !GameIoc.PartnerViewModel.IshavePartnerCheck(_product.PartnerLimit);
        if (partnerLockedObj.Active) _tierLocked.Active = false;
        _infoButton.Interactable = !partnerLockedObj.Active && !_tierLocked.Active && !soldOutObj.Active;
    }

    void OnBtnSelect()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Pick();
    }

    public override void ShowSample() => Show(TableData.Instance.GetProductList(10003)!);
}
