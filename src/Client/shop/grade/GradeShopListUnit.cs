using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// One offer, which may be gone or be meant for a higher grade.
public sealed class GradeShopListUnit : Cell<UserGradeItem>
{
    readonly Picture icon;
    readonly Label textName, _gradeNameLabel;
    readonly Panel _tag;
    readonly Button _infoButton;
    readonly Widget soldOutObj, _lockedObject;
    readonly ShopProductPrice _shopProductPrice;

    protected override void Show(UserGradeItem offer)
    {
        if (TableData.Instance.GetGradeShop(offer.grade_shop_idx) is not { } goods) return;
        var look = ItemLook.Of(goods.ItemIndex);
        (icon.Source, textName.Text) = (look.Picture, goods.ItemCount > 1 ? Numbers.Write($"{goods.ItemCount} × {look.Name}") : look.Name);
        _shopProductPrice.SetPrice(goods.CostIndex, goods.CostCount);
        _tag.Frame = _shopProductPrice.IsBuyable ? "price" : "price-high";
        soldOutObj.Active = offer.is_soldout;
        _lockedObject.Active = !offer.is_soldout && GameIoc.MyProfileViewModel.GetGradeLevel() < offer.allow_min_grade;
        _gradeNameLabel.Text = TableData.Instance.UserGradeLevel.GetItemByGradeLevel(offer.allow_min_grade)?.GetUserGradeName() ?? "";
        (_infoButton.Interactable, _infoButton.Alpha) = (!soldOutObj.Active, _lockedObject.Active ? 0.6f : 1);
    }

    void OnBtnSelect()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (_lockedObject.Active) CV_UiManager.Instance.notifyMessage.Open(CV_Localization.Format("Shop_Grade_Locked", eTextCategory.Shop, _gradeNameLabel.Text));
        else Pick();
    }

    public override void ShowSample() => Show(new() { grade_shop_idx = 7, allow_min_grade = 7 });
}
