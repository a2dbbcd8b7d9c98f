using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The set that a piece of gear belongs to: which pieces are equipped, and what more of them would bring.</summary>
public sealed class CommonItemInfo_Set : View
{
    readonly List<Picture> _pieces = [];                 // by item type, from the rod on
    readonly Label _bonuses;

    /// <summary>For gear that isn't owned it shows what the whole set would bring.</summary>
    public void Open(tb_Item row, ItemInfo? owned)
    {
        var rules = CV_DataManager.Instance.itemData;
        for (int i = 0; i < _pieces.Count; i++)
        {
            var piece = TableData.Instance.Item.FirstOrDefault(piece => piece.ItemSetType == row.ItemSetType && piece.ItemType == i + 1);
            _pieces[i].Active = piece != null;
            if (piece != null) _pieces[i].Source = ResourceHelper.ItemSpriteName(piece.Index);
            _pieces[i].Alpha = rules.GetEquipItemSetType(i + 1) == row.ItemSetType ? 1 : 0.3f;
        }
        var steps = TableData.Instance.GetTbItemSetOptionList(row.ItemSetType).ToList();
        int reached = owned != null ? rules.GetEquipItemSetTypeCount(row.ItemSetType) : steps.Count;
        _bonuses.Text = string.Join('\n', steps
            .Where(step => step.SetCount > 1)
            .Select(step => $"<color={(step.SetCount <= reached ? "green" : "soft")}>{Describe(step)}</color>"));
    }

    static string Describe(tb_ItemSetOptionEx step)
    {
        var rules = CV_DataManager.Instance.itemData;
        var bonuses = step.OptionAbilityType_Normalized.Zip(step.OptionAbilityValue_Normalized,
            (type, value) => $"{CV_Localization.GetAbilityName((eAbilityType)type)} {rules.GetDisplayAbility((eAbilityType)type, value)}");
        return CV_Localization.Format("Common_Pair", eTextCategory.Common,
            CV_Localization.Format("Popup_CommonItemInfo_Set", eTextCategory.Popup, step.SetCount), string.Join(", ", bonuses));
    }

    public override void ShowSample() => Open(TableData.Instance.GetItem(1006)!, null);
}
