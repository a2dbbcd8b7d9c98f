using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// What was won, one entry or line for each kind: single things first, then what stacks, added up.
public static class GainLines
{
    public static List<string> Of(Currency? money, List<Item>? items, List<PartnerInven>? partnerItems, int exp, List<SupplyBox>? boxes) =>
        [.. Amounts(money, items, partnerItems, exp, boxes).Select(gain => Of(gain.Index, gain.Count))];

    public static List<ItemAmount> Amounts(Currency? money, List<Item>? items, List<PartnerInven>? partnerItems, int exp, List<SupplyBox>? boxes)
    {
        var stacks = (items ?? []).ToLookup(item => TableData.Instance.GetItem(item.item_idx) is { } row && ItemRules.IsStackItem(TableData.Instance, row.ItemType));
        (eConsumeItem Kind, int Amount)[] currencies = [(eConsumeItem.Coin, money?.coin ?? 0), (eConsumeItem.Coral, money?.coral ?? 0),
            (eConsumeItem.Pearl, money?.pearl ?? 0), (eConsumeItem.Hook, money?.hook ?? 0), (eConsumeItem.Exp, exp)];
        return
        [
            .. stacks[false].Select(item => new ItemAmount(item.item_idx, item.count)),
            .. stacks[true].GroupBy(item => item.item_idx).OrderBy(stack => stack.Key).Select(stack => new ItemAmount(stack.Key, stack.Sum(item => item.count))),
            .. (partnerItems ?? []).Select(item => new ItemAmount(item.item_idx, item.count)),
            .. currencies.Where(gain => gain.Amount > 0).Select(gain => new ItemAmount((int)gain.Kind, gain.Amount)),
            .. (boxes ?? []).GroupBy(box => box.item_idx).OrderBy(kind => kind.Key).Select(kind => new ItemAmount(kind.Key, kind.Sum(box => box.count))),
        ];
    }

    public static string Of(int index, int count) => CV_DataManager.Instance.itemData.IsPlayerConsumeItem(index)
        ? Numbers.Write($"{count} {ResourceHelper.ItemName(0, index)}") : Numbers.Write($"{ItemLook.Of(index).Name} x{count}");
}
