using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Tells what the player got for something done. It also announces what has opened.
public sealed class Popup_MissionRewardReceiveNotify : PopupViewController
{
    readonly Widget _iconGift, _iconUnlock;
    readonly Label _messageText;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        string body = parameters.GetValueOrDefault("body", "")!, title = parameters.GetValueOrDefault("title", "")!;
        ShowIcon(isGift: false);
        switch (parameters.GetValueOrDefault("popup_type", ""))
        {
            case "UnlockTier": Tell($"{(title == "" ? "" : title + "\n\n")}{(body == "" ? "" : body + "\n")}", parameters.GetValueOrDefault("close", "")!); break;
            case "UnlockContents": _messageText.Text = body; break;
        }
        CV_Sound.Instance.PlayEffect(eSound.FX_Pop_Reward);
        this.PressUnattended(OnBtnOk, eGlobal.ADD_REWARD_POPUP_CLOSE_TIME);
    }

    void ShowIcon(bool isGift) => (_iconGift.Active, _iconUnlock.Active) = (isGift, !isGift);
    void Tell(string gains, string closing) => _messageText.Text = $"<color=orange>{gains}</color>\n{closing}";

    public void List(List<string> gains)
    {
        ShowIcon(isGift: true);
        Tell(string.Join('\n', gains), CV_Localization.GetText("Popup_MailBox_ItemGet_Text", eTextCategory.Popup));
    }

    public override bool IsCloseableAsBackKey() => false;
    void OnBtnOk() => GoOn();

    public override void ShowSample() => List(GainLines.Of(new() { coin = 500, pearl = 5 }, [new() { item_idx = 5103, count = 2 }], null, 120, null));
}
