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

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        string body = parameters.GetValueOrDefault("body", "")!, title = parameters.GetValueOrDefault("title", "")!;
        ShowGains([]);
        switch (parameters.GetValueOrDefault("popup_type", ""))
        {
            case "UnlockTier": _messageText.Text = $"<color=orange>{(title == "" ? "" : title + "\n\n")}{(body == "" ? "" : body + "\n")}</color>\n{parameters.GetValueOrDefault("close", "")}"; break;
            case "UnlockContents": _messageText.Text = body; break;
        }
        CV_Sound.Instance.PlayEffect(eSound.FX_Pop_Reward);
        this.PressUnattended(OnBtnOk, eGlobal.ADD_REWARD_POPUP_CLOSE_TIME);
    }

    // Announcements bring nothing.
    void ShowGains(List<ItemAmount> gains)
    {
        (_iconGift.Active, _iconUnlock.Active) = (gains.Count > 0, gains.Count == 0);
        _gains.Active = gains.Count > 0;
        _gains.Size = new(0, (gains.Count + 2) / 3 * RowHeight);
        _gains.Show([.. gains]);
    }

    public void List(List<ItemAmount> gains)
    {
        ShowGains(gains);
        _messageText.Text = CV_Localization.GetText("Popup_MailBox_ItemGet_Text", eTextCategory.Popup);
    }

    public override bool IsCloseableAsBackKey() => false;
    void OnBtnOk() => GoOn();

    public override void ShowSample() => List(GainLines.Amounts(new() { coin = 500, pearl = 5 }, [new() { item_idx = 5103, count = 2 }], null, 120, null));
}
