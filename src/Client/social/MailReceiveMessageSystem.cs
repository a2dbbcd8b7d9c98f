using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Tells what has come out of the mail box: notes that slide across the page, each by itself.
public sealed class MailReceiveMessageSystem : View
{
    const float SlideTime = 0.2f, StayTime = 1.5f;

    public void PushMessage(MailDataInfo mail) => Push([mail.itemIndex is var index && IsMoney(index) ? MoneyLine(index, mail.itemCount) : ItemLine(index, mail.itemCount)]);

    public void PushAllMessage(Currency? money, List<Item>? items, List<PartnerInven>? partnerItems, int exp, List<SupplyBox>? boxes) => Push(Lines(money, items, partnerItems, exp, boxes));

    void Push(List<string> lines)
    {
        var note = Templates.Current.Open<MailReceiveMessageViewController>(Object);
        note.SetData(lines);
        var width = Stage.Current.Size.X;
        note.At = new(-width, 0);
        Tween.LocalX(note.Object, 0, SlideTime).OnDone(() => Tween.LocalX(note.Object, width, SlideTime, Ease.InQuad).After(StayTime).OnDone(note.Object.Destroy));
    }

    // Single things first, then what stacks, added up.
    public static List<string> Lines(Currency? money, List<Item>? items, List<PartnerInven>? partnerItems, int exp, List<SupplyBox>? boxes)
    {
        const int most = 4;
        var stacks = (items ?? []).ToLookup(item => TableData.Instance.GetItem(item.item_idx) is { } row && ItemRules.IsStackItem(TableData.Instance, row.ItemType));
        List<string> lines =
        [
            .. stacks[false].Select(item => ItemLine(item.item_idx, item.count)),
            .. stacks[true].GroupBy(item => item.item_idx).OrderBy(stack => stack.Key).Select(stack => ItemLine(stack.Key, stack.Sum(item => item.count))),
            .. (partnerItems ?? []).Select(item => ItemLine(item.item_idx, item.count)),
            .. new[] { (eConsumeItem.Coin, money?.coin), (eConsumeItem.Coral, money?.coral), (eConsumeItem.Pearl, money?.pearl), (eConsumeItem.Hook, money?.hook), (eConsumeItem.Exp, exp) }
                .Where(gain => gain.Item2 > 0).Select(gain => MoneyLine((int)gain.Item1, gain.Item2!.Value)),
            .. (boxes ?? []).GroupBy(box => box.item_idx).OrderBy(kind => kind.Key).Select(kind => ItemLine(kind.Key, kind.Sum(box => box.count))),
        ];
        return lines.Count <= most ? lines : [.. lines.Take(most), "..."];
    }

    static bool IsMoney(int index) => CV_DataManager.Instance.itemData.IsPlayerConsumeItem(index);
    static string MoneyLine(int index, int amount) => $"{CV_Util.GetThousandCommaText(amount)} {ResourceHelper.ItemName(0, index)}";
    static string ItemLine(int index, int count) => $"{TableData.Instance.GetPartnerItem(index)?.GetName() ?? TableData.Instance.GetItem(index)?.GetName()} x{count}";

    public override void ShowSample() => Push(["Driftwood x3"]);
}

public sealed class MailReceiveMessageViewController : View
{
    readonly Label _messageText;

    public void SetData(List<string> lines) => _messageText.Text = $"<color=gold>{string.Join('\n', lines)}</color>\n{CV_Localization.GetText("Popup_MailBox_ItemGet_Text", eTextCategory.Popup)}";
    public override void ShowSample() => SetData(["Driftwood x3", "1,500 coins"]);
}
