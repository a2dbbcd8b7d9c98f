/*
 * Shows one tab of the mail box as a scrolling list, with a button that takes everything. The
 * sheet sends no requests itself: Initialize is given the mails and two callbacks, and a picked
 * row is handed back through the first. Each row counts down its own mail's remaining time and
 * blocks its button once that reaches zero.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The mails of one tab.</summary>
public sealed class MailItemSheetViewController : TabSheetView
{
    readonly ScrollList _contents;
    readonly Widget _noItemObj;
    readonly Button _receiveAllButton;

    public bool HasMail => _contents.Items.Count > 0;

    public void Initialize(List<MailDataInfo> mails, Action<MailDataInfo> receive, Action receiveAll)
    {
        _contents.Update(mails);
        _contents.Pick = mail => receive((MailDataInfo)mail);
        _receiveAllButton.Click = receiveAll;
        _noItemObj.Active = mails.Count == 0;
        _receiveAllButton.Interactable = mails.Count > 0;
    }

    public override void OnFinishSheet() => _contents.Scroll = 0;

    public override void ShowSample() => Initialize([], _ => { }, () => { });
}

public sealed class MailItemScrollItemViewController : Cell<MailDataInfo>
{
    readonly Label _senderNameText, _sendMessageText, _itemNameText, _expireDatetimeText;
    readonly Picture _senderThumbnailImage;
    readonly ItemSlot _item;
    readonly Button _receiveButton;
    int _shownTime;

    protected override void Show(MailDataInfo mail)
    {
        _senderNameText.Text = mail.SenderName;
        _senderThumbnailImage.Source = mail.Villager is { } villager ? $"mailSender_{villager}" : "partner";
        _sendMessageText.Text = CV_Localization.GetText($"MailBox_RewardInfo_{mail.titleCode}", eTextCategory.MailBox);
        // An item without a name gets an empty line here, so that no count stands without a name.
        _itemNameText.Text = ItemLook.Of(mail.itemIndex).Name == "" ? "" : GainLines.Of(mail.itemIndex, mail.itemCount);
        _item.Show(mail.itemIndex, mail.itemCount);
        SetExpireTime(mail.RemainTime);
    }

    /// <summary>
    /// RemainTime is in whole seconds, so comparing it with _shownTime rewrites the text only when
    /// the second changes.
    /// </summary>
    protected override void OnUpdate()
    {
        int left = Shown.RemainTime;
        if (left != _shownTime) SetExpireTime(left);
    }

    void SetExpireTime(int seconds)
    {
        _shownTime = seconds;
        _receiveButton.Interactable = seconds > 0;
        _expireDatetimeText.Text = TimeText(seconds);
    }

    /// <summary>
    /// Two units at most, each rounded down: 3725 seconds give 1 hour and 2 minutes, 100000 give 1
    /// day and 3 hours. The order of the cases matters, as each relies on the smaller ranges being
    /// gone.
    /// </summary>
    public static string TimeText(int seconds) => seconds switch
    {
        < 1 => CV_Localization.GetText("MailBox_Time_Expiry", eTextCategory.MailBox),
        < 60 => CV_Localization.Format("MailBox_Time_Sec", eTextCategory.MailBox, seconds),
        < 3600 => CV_Localization.Format("MailBox_Time_Min", eTextCategory.MailBox, seconds / 60),
        < 86400 => CV_Localization.Format("MailBox_Time_HourMin", eTextCategory.MailBox, seconds / 3600, seconds % 3600 / 60),
        _ => CV_Localization.Format("MailBox_Time_DayHour", eTextCategory.MailBox, seconds / 86400, seconds % 86400 / 3600),
    };

    public override void ShowSample() => Shown = new(new()
    {
        sender_idx = 7, title_code = MailTitle.Welcome, item_idx = 6001, item_count = 10,
        exp_time = WireTime.Write(CV_Util.GetNowDateTime().AddHours(30)),
    });
}
