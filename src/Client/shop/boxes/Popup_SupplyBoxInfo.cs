using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// What may be in a box, and how likely. From the shop it also sells the box.
public sealed class Popup_SupplyBoxInfo : PopupViewController
{
    readonly Label _titleLabel, _explainLabel;
    readonly Picture _itemImage;
    readonly ScrollList _scrollRect;
    readonly BuyButton _buy;

    public void Open(int box, tb_ProductList? product = null)
    {
        var look = ItemLook.Of(box);
        (_titleLabel.Text, _itemImage.Source) = (look.Name, look.Picture);
        _explainLabel.Text = TableData.Instance.GetItem(box)?.GetExplain() ?? "";
        _scrollRect.Show([.. Contents(box)]);
        _buy.Active = product != null;
        if (product != null) _buy.Offer(product, OnClickClose);
    }

    // Of each group that is drawn from comes one find.
    static IEnumerable<object> Contents(int box)
    {
        var tables = TableData.Instance;
        if (tables.SupplyBox.GetItemByItemIndex(box) is not { } content) yield break;
        foreach (var (kind, group) in content.RateType.Zip(content.DropIndex))
        {
            var isSure = kind == (int)eSupplyBoxRateType.Confirmation;
            yield return new SupplyBoxInfoHeading.Group(CV_Localization.GetText(isSure ? "SupplyBox_Sure" : "SupplyBox_OneOf", eTextCategory.SupplyBox));
            foreach (var drop in SupplyBoxViewModel.FindsIn(group)) yield return new SupplyBoxInfoListUnit.Find(drop, isSure ? 100 : ShopRules.DropPercent(tables, drop));
        }
    }

    void OnClickClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample() => Open(5802, TableData.Instance.GetProductList(10002));
}

public sealed class SupplyBoxInfoHeading : Cell<SupplyBoxInfoHeading.Group>
{
    public sealed record Group(string Text);

    readonly Label _text;

    protected override void Show(Group group) => _text.Text = group.Text;
    public override void ShowSample() => Show(new("One of these"));
}

public sealed class SupplyBoxInfoListUnit : Cell<SupplyBoxInfoListUnit.Find>
{
    public sealed record Find(tb_ItemDrop Drop, float Percent);

    readonly ItemSlot _slot;
    readonly Label _nameLabel, _countLabel, _rateLabel;

    protected override void Show(Find find)
    {
        var (least, most) = (find.Drop.DropItemMinCount, find.Drop.DropItemMaxCount);
        _slot.Show(find.Drop.DropItemIndex);
        _nameLabel.Text = ItemLook.Of(find.Drop.DropItemIndex).Name;
        _countLabel.Text = least == most ? Numbers.Write($"{least}") : Numbers.Write($"{least} – {most}");
        _rateLabel.Text = Numbers.Percent(find.Percent, "0.###");
    }

    public override void ShowSample() => Show(new(TableData.Instance.ItemDrop.Objects[1], 12.5f));
}
