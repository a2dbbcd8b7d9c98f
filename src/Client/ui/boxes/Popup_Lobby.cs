/*
 * Open remembers the type and the action, and BoxLayout shows the parts for that type. Buttons and
 * keys then end in OnBtnOk, which runs the action and closes the box, or in OnBtnCancel, which
 * only closes it.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

// The lobby's own message box, which has a title and also asks whether to leave the game.
public sealed class Popup_Lobby : PopupViewController
{
    readonly Button btnBlindCancel, btnBlindOk, btnCancel, btnOk;
    readonly Label textTitle, textInfo, textInfoCenter;

    ePopupType popupType;
    Action? m_didOk;

    public void Open(ePopupType type, string info, string title = "", Action? didOk = null)
    {
        (popupType, m_didOk) = (type, didOk);
        // With these two settings a tap beside the box also cancels the question whether to leave
        // the game.
        new BoxLayout { BlindCancel = btnBlindCancel, BlindOk = btnBlindOk, Cancel = btnCancel, Ok = btnOk, Info = textInfo, InfoCenter = textInfoCenter }
            .Show(type, info, isLocked: false, tapsOutOfExit: true);
        textTitle.Text = title == "" ? CV_Localization.GetTextCommon("Common_Notify") : title;
    }

    public void OnBtnOk()
    {
        // Stops a second tap from running the action again while the box closes.
        if (!IsVisible) return;
        // The box closes even if the action throws.
        try { m_didOk?.Invoke(); }
        finally { FlowNavigationHelper.Pop(this); }
    }

    public void OnBtnCancel() => FlowNavigationHelper.Pop(this);

    public override void OnEnterKey() => OnBtnOk();

    public override void OnBackKey()
    {
        if (popupType == ePopupType.ButtonType0) OnBtnOk();
        else OnBtnCancel();
    }

    public override void ShowSample() => Open(ePopupType.ExitPopupType, CV_Localization.GetText("Popup_Quit", eTextCategory.Popup));
}
