/*
 * Draws one offer of the grade shop and passes a tap on it to Pick. Show finds the table row
 * behind the offer, fills in the look, ability and price, and then decides between three states:
 * for sale, sold out or locked by grade. The button and the paleness of the icon follow from that
 * state, so they are set last.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>One offer of the grade shop. It may be sold out, or locked until the player has a higher grade.</summary>
public sealed class GradeShopListUnit : Cell<UserGradeItem>
{
    readonly Picture icon;
    readonly ShopProductAbility _ability;
    readonly Label textName, _count, _gradeNameLabel;
    readonly Panel _tag;
    readonly Button _infoButton;
    readonly Widget soldOutObj, _lockedObject;
    readonly ShopProductPrice _shopProductPrice;

    protected override void Show(UserGradeItem offer)
    {
        // An offer without a table row leaves the cell as it was.
        if (TableData.Instance.GetGradeShop(offer.grade_shop_idx) is not { } goods) return;
        var look = ItemLook.Of(goods.ItemIndex);
        bool isCurrency = ResourceHelper.IsCurrencyItemType(goods.ItemType);
        icon.Source = look.Picture;
        // A currency has its amount written into the name, so the count below stays empty for it.
        // Other goods show a count from 2 upwards.
        textName.Text = isCurrency ? GainLines.Of(goods.ItemIndex, goods.ItemCount) : look.Name;
        textName.Colour = $"rarity-{look.Rarity + 1}";
        _count.Text = !isCurrency && goods.ItemCount > 1 ? $"× {goods.ItemCount}" : "";
        _ability.Show(goods.ItemType, goods.ItemIndex);
        _shopProductPrice.SetPrice(goods.CostIndex, goods.CostCount);
        // IsBuyable is worked out by SetPrice, so this has to come after it.
        _tag.Frame = _shopProductPrice.IsBuyable ? "price" : "price-high";
        soldOutObj.Active = offer.is_soldout;
        int grade = ShopRules.Shelves(TableData.Instance).Find(shelf => shelf.Shelf == goods.GradeGroup).GradeLevel;
        // Sold out wins over locked, so the two covers are never shown together. A player whose
        // grade equals the shelf's grade is let in.
        _lockedObject.Active = !offer.is_soldout && GameIoc.MyProfileViewModel.GetGradeLevel() < grade;
        _gradeNameLabel.Text = TableData.Instance.UserGradeLevel.GetItemByGradeLevel(grade)?.GetUserGradeName() ?? "";
        _infoButton.Interactable = !soldOutObj.Active && !_lockedObject.Active;
        icon.Alpha = _lockedObject.Active ? 0.6f : 1;
    }

    void OnBtnSelect()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Pick();
    }

    public override void ShowSample() => Shown = new() { grade_shop_idx = 10 };
}
