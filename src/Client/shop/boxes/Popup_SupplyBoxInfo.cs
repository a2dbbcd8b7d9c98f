/*
 * Fills a popup from the preview items of one box and keeps them in _itemList, so that the rate
 * toggle can redraw the list without building them again. Open sets everything; SetRateToggle then
 * replaces the lines with ones that carry the new toggle state. With a product the popup also
 * offers a purchase, and it closes itself once that has succeeded.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Lists what may be in a box, and how much of it or how likely it is. When it was opened from the shop it also sells the box.</summary>
public sealed class Popup_SupplyBoxInfo : PopupViewController
{
    readonly Label _titleLabel, _explainLabel;
    readonly ItemSlot _slot;
    readonly Toggle _rateToggle;
    readonly ScrollList _scrollRect;
    readonly BuyButton _buy;

    List<SupplyBoxPreviewItemDesc> _itemList = [];

    public void Open(int box, tb_ProductList? product = null)
    {
        (_titleLabel.Text, _explainLabel.Text) = (ItemLook.Of(box).Name, GetExplainText(box));
        _slot.Show(box);
        _itemList = SupplyBoxViewModel.CreateSupplyPreviewItems(box);
        // Has to come before Lines(), which reads the toggle, so that a popup opens with amounts
        // and not with rates.
        _rateToggle.On = false;
        _scrollRect.Show(Lines());
        _buy.Active = product != null;
        if (product != null) _buy.Offer(product, () => GameIoc.ShopViewModel.Purchase(product, OnBought));
    }

    /// <summary>
    /// Picks the sentence by which of the two counts is zero: (3, 0) gives Text_2 with 3, (0, 2)
    /// gives Text_3 with 2, and (3, 2) gives Text_1 with both. The order matters for (0, 0), which
    /// the first case takes.
    /// </summary>
    static string GetExplainText(int box) => SupplyBoxViewModel.GetCountByGroup(box) switch
    {
        (var sure, 0) => CV_Localization.Format("SupplyBox_Popup_Text_2", eTextCategory.SupplyBox, sure),
        (0, var drawn) => CV_Localization.Format("SupplyBox_Popup_Text_3", eTextCategory.SupplyBox, drawn),
        var (sure, drawn) => CV_Localization.Format("SupplyBox_Popup_Text_1", eTextCategory.SupplyBox, sure, drawn),
    };

    /// <summary>
    /// The toggle state is copied into each line, so a change of the toggle shows up only when the
    /// lines are built anew.
    /// </summary>
    SupplyBoxInfoListUnit.Line[] Lines() => [.. _itemList.Select(find => new SupplyBoxInfoListUnit.Line(find, _rateToggle.On))];

    void SetRateToggle()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        _scrollRect.Update(Lines());
    }

    void OnBought()
    {
        ShopViewController.OnBought(CV_Localization.GetText("Shop_Popup_SuccessBuy_Supplybox", eTextCategory.Shop));
        OnClickClose();
    }

    void OnClickClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample() => Open(5802, TableData.Instance.GetProductList(10002));
}

public sealed class SupplyBoxInfoListUnit : Cell<SupplyBoxInfoListUnit.Line>
{
    public sealed record Line(SupplyBoxPreviewItemDesc Find, bool IsRate);

    readonly ItemSlot _slot;
    readonly Label _nameLabel, _countLabel;
    readonly Widget _confirmationMark;

    protected override void Show(Line line)
    {
        var (drop, least, most, isSure) = line.Find;
        _slot.Show(drop.DropItemIndex);
        _nameLabel.Text = ItemLook.Of(drop.DropItemIndex).Name;
        _confirmationMark.Active = isSure;
        // With rates on, a sure item shows 100 percent and others their computed drop chance. With
        // rates off, 2 to 5 pieces read "(2 ~ 5)", a sure 3 reads "(3)", and 3 that are not sure
        // read "3".
        _countLabel.Text = line.IsRate
            ? Numbers.Percent(isSure ? 100 : ShopRules.DropPercent(TableData.Instance, drop), "0.###")
            : least != most ? $"({least} ~ {most})"
            : isSure ? $"({least})" : $"{least}";
    }

    public override void ShowSample() => Shown = new(SupplyBoxViewModel.CreateSupplyPreviewItems(5801)[^1], IsRate: false);
}
