using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// The most important ability of a thing on a shelf, and whether it beats what is equipped. For partner items it is the friendship that they bring.
/// </summary>
public sealed class ShopProductAbility : View
{
    readonly Picture _icon;
    readonly Label _text;

    public void Show(int itemType, int index)
    {
        var rules = CV_DataManager.Instance.itemData;
        Active = true;
        if (rules.IsRepairableItem(itemType, index) || rules.IsCapsuleItem(itemType))
        {
            var (name, value, unit) = rules.GetMainAbility(itemType, index);
            float difference = rules.GetCompareEquipItemMainSubAbility(eItemAbilityMainSubType.Main, itemType, index);
            _icon.Active = difference != 0;
            _icon.Source = difference > 0 ? "better/rim" : "worse/rim";
            _text.Text = Numbers.Write($"{name} {value:G7}{unit}");
        }
        else if (TableData.Instance.GetPartnerItem(index) is { GetExp: > 0 } partnerItem)
        {
            _icon.Active = true;
            _icon.Source = "heart/rim";
            _text.Text = $"{ItemLook.Of((int)eConsumeItem.FriendShip).Name} {partnerItem.GetExp}";
        }
        else Active = false;
    }

    public override void ShowSample() => Show((int)eItemType.Rod, 1004);
}
