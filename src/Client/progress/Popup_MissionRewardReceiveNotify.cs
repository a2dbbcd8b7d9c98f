using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Tells the player that something new is open now.
public sealed class Popup_MissionRewardReceiveNotify : PopupViewController
{
    readonly Label _messageText;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        _messageText.Text = parameters.GetValueOrDefault("body", "");
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_Pop_Reward);
        PressUnattended(OnBtnOk, CV_Enum.eGlobal.ADD_REWARD_POPUP_CLOSE_TIME);
    }

    void OnBtnOk() => GoOn();

    public override bool IsCloseableAsBackKey() => false;

    public override void ShowSample() => _messageText.Text = CV_Localization.GetText("Contents_Unlock_1", eTextCategory.ContentsUnlock);
}
