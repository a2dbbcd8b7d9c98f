using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Opens the page of the help that explains the screen on which it stands.</summary>
public sealed class Button_Help : View
{
    public int HelpType { get; set; } = 1;
    public int HelpDetailType { get; set; } = 1;

    void OnBtnOk()
    {
        CV_Sound.Instance.PlayEffect(Contract.CV_Enum.eSound.FX_BT_Tok);
        Popup_HelpDetail.Open(HelpType, HelpDetailType);
    }
}
