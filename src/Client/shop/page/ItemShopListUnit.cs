using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Where nothing stands on a shelf.
public sealed class EmptyShelf : Cell<EmptyShelf.Place>
{
    public sealed record Place;
    protected override void Show(Place place) { }
}

// One product: gear with what it is chosen for, a currency with what there is on top.
public sealed class ItemShopListUnit : BaseShopListUnit<tb_ProductList>
{
    readonly Picture iconAbilityArrow;
    readonly Label _count, textAbility, bonusText, partnerLockedName;
    readonly Widget _ability, bonusObj, partnerLockedObj;

    protected override void Show(tb_ProductList product)
    {
        partnerLockedObj.Active = product.PartnerLimit != 0 && !GameIoc.PartnerViewModel.IshavePartnerCheck(product.PartnerLimit);
        partnerLockedName.Text = product.PartnerLimit == 0 ? "" : CV_Localization.Format("Shop_Partner_Lock", eTextCategory.Shop, PartnerViewModel.GetPartnerName(product.PartnerLimit));
        SetProduct(product, partnerLockedObj.Active);
        _count.Text = product.ItemCount > 1 ? $"× {CV_Util.GetThousandCommaText(product.ItemCount)}" : "";
        bonusObj.Active = ShopRules.BonusPercent(product) > 0;
        bonusText.Text = "+" + Numbers.Percent(ShopRules.BonusPercent(product));
        SetAbility(product);
    }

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

    public override void ShowSample() => Show(TableData.Instance.GetProductList(10003)!);
}
