/*
 * Shows what came out of the mail box, in two ways. For the sliding notes, the public Push methods
 * turn a mail or a reply into lines, and Push opens a new note from a template, sends away the one
 * before it and starts the tweens that end in its destruction. The gift box message is one lasting
 * view instead, which is filled, shown and hidden again.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Tells what the player has taken out of the mail box: notes slide across the page, one at a time.</summary>
public sealed class MailReceiveMessageSystem : View
{
    const float SlideTime = 0.2f, StayTime = 1.5f;

    readonly MailReceiveGiftBoxMessageViewController _receiveGiftBoxMessageVc;

    MailReceiveMessageViewController? _note;             // the latest note

    public void PushMessage(MailDataInfo mail) =>
        Push([$"{ItemLook.Of(mail.itemIndex).Name} x{mail.itemCount}"], ItemLook.Of(mail.itemIndex).Picture);

    public void PushAllMessage(Currency? money, List<Item>? items, List<PartnerInven>? partnerItems, int exp, List<SupplyBox>? boxes) =>
        Push(Shorten(GainLines.Of(money, items, partnerItems, exp, boxes)));

    public void OpenGiftBoxMessage(MailDataInfo mail) => _receiveGiftBoxMessageVc.Open(mail);

    /// <summary>
    /// Six lines become the first four and "...", so five entries in all. Four or fewer come back
    /// as the same list, not a copy.
    /// </summary>
    public static List<string> Shorten(List<string> lines)
    {
        const int most = 4;
        return lines.Count <= most ? lines : [.. lines.Take(most), "..."];
    }

    void Push(List<string> lines, string icon = "")
    {
        // The latest note may have slid out and been destroyed by now, hence the check. One that
        // is still there leaves at once, even if it was sliding in or waiting.
        if (_note.IsAlive()) Leave(_note, 0);
        // The local variable keeps this note for the callback below, since _note may point to a
        // newer one by then.
        var note = _note = Templates.Current.Open<MailReceiveMessageViewController>(Object);
        note.SetData(lines, icon);
        note.At = new(-Stage.Current.Size.X, 0);
        // The note stays at least 1.5 seconds, and longer if its text takes longer to read.
        Tween.LocalX(note.Object, 0, SlideTime).OnDone(() => Leave(note, MathF.Max(StayTime, CV_Localization.TimeToRead(string.Concat(lines)))));
    }

    static void Leave(View note, float after)
    {
        // Ends the slide in, or a departure that is still waiting, so that two tweens don't pull
        // the same note to different places.
        Tween.Kill(note.Object);
        Tween.LocalX(note.Object, Stage.Current.Size.X, SlideTime, Ease.InQuad).After(after).OnDone(note.Object.Destroy);
    }

    public override void ShowSample() => Push(["Driftwood x3"], "Item_5101");
}

public sealed class MailReceiveMessageViewController : View
{
    readonly Picture _icon;
    readonly Label _messageText;

    public void SetData(List<string> lines, string icon = "")
    {
        _icon.Active = icon != "";
        _icon.Source = icon;
        _messageText.Text =
            $"<color=gold>{string.Join('\n', lines)}</color>\n{CV_Localization.GetText("Popup_MailBox_ItemGet_Text", eTextCategory.Popup)}";
    }

    public override void ShowSample() => SetData(["Driftwood x3"], "Item_5101");
}

/// <summary>Tells who has sent a present, and what it is. It stays until the player closes it. Nothing in the game opens it.</summary>
public sealed class MailReceiveGiftBoxMessageViewController : View
{
    const float Time = 0.2f, Small = 0.7f;

    readonly Widget _canvasGroup, _popupPanel;
    readonly Label _messageText, _itemNameText, _itemAmountText;
    readonly Picture _itemThumbnailImage;

    public void Open(MailDataInfo mail)
    {
        var look = ItemLook.Of(mail.itemIndex);
        _messageText.Text = $"<color=amber>{mail.SenderName}</color>님의 선물상자에서 아이템을 획득하였습니다.";
        _itemNameText.Text = look.Name;
        _itemAmountText.Text = $"x{mail.itemCount}";
        _itemThumbnailImage.Source = look.Picture;
        // The starting size and alpha are set before Pop, which animates from whatever values it
        // finds. After an earlier close these would be 0.7 and 0 anyway, but not on the first
        // opening.
        Active = true;
        _popupPanel.Object.LocalScale = new(Small);
        _canvasGroup.Alpha = 0;
        Pop(1, 1);
    }

    void OnClickClose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // The view is switched off only when the fade has ended, or the closing couldn't be seen.
        Pop(Small, 0).OnDone(() => Active = false);
    }

    // Grows and appears, or shrinks and disappears. While it disappears it can't be pressed.
    Tween Pop(float size, float alpha)
    {
        _canvasGroup.Interactable = alpha > 0;
        Tween.Kill(_popupPanel.Object);
        Tween.Scale(_popupPanel.Object, size, Time).Unscaled();
        return Tween.Fade(_canvasGroup, alpha, Time).Unscaled();
    }

    public override void ShowSample() => Open(new(new() { sender_idx = 3, title_code = MailTitle.Season, item_idx = 5802, item_count = 1 }));
}
