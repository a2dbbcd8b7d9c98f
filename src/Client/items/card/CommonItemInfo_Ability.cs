/*
 * Turns the abilities of a thing into lines of text for a scrolling list. The two Open operations
 * and OpenNextStep differ in where the values come from and what they are set against, but all
 * take their order from InOrder and end in List, which shows the lines and sizes the view.
 * AbilityLineCell draws one Line, with AboveWorn deciding its arrow.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>What a thing is good for. Gear and capsules are compared with the equipped ones.</summary>
public sealed class CommonItemInfo_Ability : View
{
    const int MostRows = 5;
    const float Margin = 20;

    public sealed record Line(string Name, string Value, float AboveWorn = 0);

    readonly ScrollList _lines;

    public void Open(tb_ItemEx row, ItemInfo? owned)
    {
        var rules = CV_DataManager.Instance.itemData;
        var bag = GameIoc.InventoryViewModel;
        // An owned item's values come from the bag, others from its table row. An ability that
        // only the equipped item has is kept, so that the loss is seen: 0 against 12 gives an
        // AboveWorn of -12.
        List(from type in InOrder(row.ItemType)
             let value = owned != null ? bag.GetHaveItemAbility(owned, type) : row.Ability[(int)type]
             let worn = bag.GetEquipItemAbility(row.ItemType, type)
             where value != 0 || worn != 0
             select new Line(CV_Localization.GetAbilityName(type), rules.GetEquipItemAbilityCompareString(type, value, worn), value - worn));
    }

    public void Open(tb_PartnerItemEx row)
    {
        var rules = CV_DataManager.Instance.itemData;
        // AboveWorn keeps its default of 0 here, so these lines have no arrow.
        List(from type in InOrder((int)row.ItemType)
             where row.Ability[(int)type] != 0
             select new Line(CV_Localization.GetAbilityName(type), rules.GetDisplayAbility(type, row.Ability[(int)type])));
    }

    /// <summary>Shows each ability as it is, and as it would be after one more step of reinforcement.</summary>
    public void OpenNextStep(ItemInfo item)
    {
        var rules = CV_DataManager.Instance.itemData;
        var bag = GameIoc.InventoryViewModel;
        List(from type in InOrder(item.itemType)
             let value = bag.GetHaveItemAbility(item, type)
             where value != 0
             let now = rules.GetDisplayAbility(type, value)
             let next = rules.GetDisplayAbility(type, bag.GetHaveItemAbility(item, type, 1))
             select new Line(CV_Localization.GetAbilityName(type), $"{now} > <color=#8be36b>{next}</color>"));
    }

    // All abilities, beginning with the two by which an item of this kind is chosen.
    static IEnumerable<eAbilityType> InOrder(int itemType)
    {
        var rules = CV_DataManager.Instance.itemData;
        eAbilityType[] first =
        [
            rules.GetItemAbilityType(eItemAbilityMainSubType.Main, itemType),
            rules.GetItemAbilityType(eItemAbilityMainSubType.Sub, itemType),
        ];
        // Distinct keeps the first of equal entries, so the two leading abilities don't appear
        // again at their place in the enum. The filter takes out None and Max, which may come from
        // either source.
        return first.Concat(Enum.GetValues<eAbilityType>()).Where(type => type is > eAbilityType.None and < eAbilityType.Max).Distinct();
    }

    // The list is as high as its lines need, up to MostRows. The player scrolls to further ones.
    void List(IEnumerable<Line> lines)
    {
        Line[] all = [.. lines];
        _lines.Show(all);
        Active = all.Length > 0;
        // Three lines make 3 * 46 + 20 = 158. Eight count as five, which makes 250. Without lines
        // the view is hidden.
        Size = new(0, Math.Min(all.Length, MostRows) * AbilityLineCell.Height + Margin);
    }

    public override void ShowSample() => Open(TableData.Instance.GetItem(1006)!, null);
}

public sealed class AbilityLineCell : Cell<CommonItemInfo_Ability.Line>
{
    public const float Height = 46;

    readonly Label _name, _value;
    readonly Picture iconAbilityArrow;

    protected override float HeightOf(CommonItemInfo_Ability.Line line) => Height;

    protected override void Show(CommonItemInfo_Ability.Line line)
    {
        (_name.Text, _value.Text) = (line.Name, line.Value);
        // Equal values give 0 and no arrow; the picture set below is then not seen.
        iconAbilityArrow.Active = line.AboveWorn != 0;
        iconAbilityArrow.Source = line.AboveWorn > 0 ? "better" : "worse";
    }

    public override void ShowSample() => Shown = new(CV_Localization.GetAbilityName(eAbilityType.Atk), "140", 1);
}
