using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Tells what the player got for something done. It also announces what has opened.
public sealed class Popup_MissionRewardReceiveNotify : PopupViewController
{
    const float RowHeight = 190;

    readonly Widget _iconGift, _iconUnlock;
    readonly ScrollList _gains;
    readonly Label _messageText;

    public void List(List<ItemAmount> gains, Action? then)
    {
        bool hasGains = gains.Count > 0;
        (_iconGift.Active, _iconUnlock.Active, _gains.Active) = (hasGains, !hasGains, hasGains);
        _gains.Size = new(0, (gains.Count + 2) / 3 * RowHeight);
        _gains.Show([.. gains]);
        _messageText.Text = CV_Localization.GetText("Popup_MailBox_ItemGet_Text", eTextCategory.Popup);
        foreach (var gain in gains)
            if (TableData.Instance.GetPartnerItem(gain.Index) is { ItemType: PartnerItemType.PartnerUnlock } ticket)
                _messageText.Text += $"\n{CV_Localization.Format("Partner_Ticket_Waits", eTextCategory.Partner, ticket.GetName())}";
        Next = then;
        CV_Sound.Instance.PlayEffect(eSound.FX_Pop_Reward);
        this.PressUnattended(OnBtnOk, eGlobal.ADD_REWARD_POPUP_CLOSE_TIME);
    }

    public void Announce(string news, Action? then = null)
    {
        List([], then);
        _messageText.Text = news;
    }

    public override bool IsCloseableAsBackKey() => false;
    void OnBtnOk() => GoOn();

    public override void ShowSample() => List(GainLines.Amounts(new() { coin = 500, pearl = 5 }, [new() { item_idx = 5103, count = 2 }], null, 120, null), null);
}
