using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Tells what has come out of the mail box: notes that slide across the page, each by itself.
public sealed class MailReceiveMessageSystem : View
{
    const float SlideTime = 0.2f, StayTime = 1.5f;

    public void PushMessage(MailDataInfo mail) => Push([GainLines.Of(mail.itemIndex, mail.itemCount)]);

    public void PushAllMessage(Currency? money, List<Item>? items, List<PartnerInven>? partnerItems, int exp, List<SupplyBox>? boxes) =>
        Push(Shorten(GainLines.Of(money, items, partnerItems, exp, boxes)));

    public static List<string> Shorten(List<string> lines)
    {
        const int most = 4;
        return lines.Count <= most ? lines : [.. lines.Take(most), "..."];
    }

    void Push(List<string> lines)
    {
        var note = Templates.Current.Open<MailReceiveMessageViewController>(Object);
        note.SetData(lines);
        var width = Stage.Current.Size.X;
        note.At = new(-width, 0);
        Tween.LocalX(note.Object, 0, SlideTime).OnDone(() => Tween.LocalX(note.Object, width, SlideTime, Ease.InQuad).After(StayTime).OnDone(note.Object.Destroy));
    }

    public override void ShowSample() => Push(["Driftwood x3"]);
}

public sealed class MailReceiveMessageViewController : View
{
    readonly Label _messageText;

    public void SetData(List<string> lines) => _messageText.Text = $"<color=gold>{string.Join('\n', lines)}</color>\n{CV_Localization.GetText("Popup_MailBox_ItemGet_Text", eTextCategory.Popup)}";
    public override void ShowSample() => SetData(["Driftwood x3", "1,500 coins"]);
}
