/*
 * Shows one message with a sound, either as a gift with item pictures or as news without them.
 * List builds the text from the gains and Announce passes its text on; both end in Tell, which
 * fills the view and stores what follows in Next. OnBtnOk then goes on, pressed by the player or
 * by auto play.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Shows what the player got as a reward. It also announces what a new level or tier has opened.</summary>
public sealed class Popup_MissionRewardReceiveNotify : PopupViewController
{
    readonly Widget _iconGift, _iconUnlock, _pictures;
    readonly List<ItemSlot> _gains = [];
    readonly Label _messageText;

    public void List(List<ItemAmount> gains, Action? then)
    {
        string lines = string.Concat(gains.Select(gain => $"{GainLines.Of(gain.Index, gain.Count)}\n"));
        string closing = CV_Localization.GetText("Popup_MailBox_ItemGet_Text", eTextCategory.Popup);
        // A gain that unlocks a partner adds a line of its own below the closing text, so two such
        // tickets give two lines.
        foreach (var gain in gains)
            if (TableData.Instance.GetPartnerItem(gain.Index) is { ItemType: PartnerItemType.PartnerUnlock } ticket)
                closing += $"\n{CV_Localization.Format("Partner_Ticket_Waits", eTextCategory.Partner, ticket.GetName())}";
        Tell($"<color=amber>{lines}</color>\n{closing}", gains, isGift: true, then);
    }

    public void Announce(string news, Action? then = null) => Tell(news, [], isGift: false, then);

    void Tell(string message, List<ItemAmount> gains, bool isGift, Action? then)
    {
        _iconGift.Active = isGift;
        _iconUnlock.Active = !isGift;
        // Without gains, as for news or an empty reward, the whole row of pictures is hidden.
        _pictures.Active = gains.Count > 0;
        ItemSlot.ShowAll(_gains, gains);
        _messageText.Text = message;
        Next = then;
        CV_Sound.Instance.PlayEffect(eSound.FX_Pop_Reward);
        this.PressUnattended(OnBtnOk, eGlobal.ADD_REWARD_POPUP_CLOSE_TIME);
    }

    public override bool IsCloseableAsBackKey() => false;
    void OnBtnOk() => GoOn();

    public override void ShowSample() =>
        List(GainLines.Amounts(new() { coin = 500, pearl = 5 }, [new() { item_idx = 5103, count = 2 }], null, 120, null), null);
}
