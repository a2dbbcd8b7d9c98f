using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// What was won, a line for each kind: single things first, then what stacks, added up.
public static class GainLines
{
    public static List<string> Of(Currency? money, List<Item>? items, List<PartnerInven>? partnerItems, int exp, List<SupplyBox>? boxes)
    {
        var stacks = (items ?? []).ToLookup(item => TableData.Instance.GetItem(item.item_idx) is { } row && ItemRules.IsStackItem(TableData.Instance, row.ItemType));
        (eConsumeItem Kind, int Amount)[] currencies = [(eConsumeItem.Coin, money?.coin ?? 0), (eConsumeItem.Coral, money?.coral ?? 0), (eConsumeItem.Pearl, money?.pearl ?? 0), (eConsumeItem.Hook, money?.hook ?? 0), (eConsumeItem.Exp, exp)];
        return
        [
            .. stacks[false].Select(item => Of(item.item_idx, item.count)),
            .. stacks[true].GroupBy(item => item.item_idx).OrderBy(stack => stack.Key).Select(stack => Of(stack.Key, stack.Sum(item => item.count))),
            .. (partnerItems ?? []).Select(item => Of(item.item_idx, item.count)),
            .. currencies.Where(gain => gain.Amount > 0).Select(gain => Of((int)gain.Kind, gain.Amount)),
            .. (boxes ?? []).GroupBy(box => box.item_idx).OrderBy(kind => kind.Key).Select(kind => Of(kind.Key, kind.Sum(box => box.count))),
        ];
    }

    public static string Of(int index, int count) => CV_DataManager.Instance.itemData.IsPlayerConsumeItem(index) ? Numbers.Write($"{count} {ResourceHelper.ItemName(0, index)}") : Numbers.Write($"{ItemLook.Of(index).Name} x{count}");
}
