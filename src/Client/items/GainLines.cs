using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Turns what the player has won into lines of text, such as "Worm x3".</summary>
public static class GainLines
{
    /// <summary>
    /// Things that are kept one by one get a line each, counted goods a line for each kind. Partner items, money, experience and boxes follow.
    /// </summary>
    public static List<string> Of(Currency? money, List<Item>? items, List<PartnerInven>? partnerItems, int exp, List<SupplyBox>? boxes)
    {
        var stacks = Amounts(null, items, null, 0, null)
            .ToLookup(gain => TableData.Instance.GetItem(gain.Index) is { } row && ItemRules.IsStackItem(TableData.Instance, row.ItemType));
        ItemAmount[] gains =
        [
            .. stacks[false],
            .. AddUp(stacks[true]),
            .. Amounts(money, null, partnerItems, exp, null),
            .. AddUp(Amounts(null, null, null, 0, boxes)),
        ];
        return [.. gains.Select(gain => Of(gain.Index, gain.Count))];
    }

    static IEnumerable<ItemAmount> AddUp(IEnumerable<ItemAmount> gains) =>
        gains.GroupBy(gain => gain.Index)
            .OrderBy(kind => kind.Key)
            .Select(kind => new ItemAmount(kind.Key, kind.Sum(gain => gain.Count)));

    /// <summary>Lists each gain with its item index and count. Nothing is added up.</summary>
    public static List<ItemAmount> Amounts(Currency? money, List<Item>? items, List<PartnerInven>? partnerItems, int exp, List<SupplyBox>? boxes)
    {
        (eConsumeItem Kind, int Amount)[] currencies =
        [
            (eConsumeItem.Coin, money?.coin ?? 0), (eConsumeItem.Coral, money?.coral ?? 0),
            (eConsumeItem.Pearl, money?.pearl ?? 0), (eConsumeItem.Hook, money?.hook ?? 0), (eConsumeItem.Exp, exp),
        ];
        return
        [
            .. (items ?? []).Select(item => new ItemAmount(item.item_idx, item.count)),
            .. (partnerItems ?? []).Select(item => new ItemAmount(item.item_idx, item.count)),
            .. currencies.Where(gain => gain.Amount > 0).Select(gain => new ItemAmount((int)gain.Kind, gain.Amount)),
            .. (boxes ?? []).Select(box => new ItemAmount(box.item_idx, box.count)),
        ];
    }

    public static string Of(int index, int count) => CV_DataManager.Instance.itemData.IsPlayerConsumeItem(index)
        ? CV_Localization.Format("Common_Amount", eTextCategory.Common, $"{count}", ResourceHelper.ItemName(0, index))
        : $"{ItemLook.Of(index).Name} x{count}";
}
