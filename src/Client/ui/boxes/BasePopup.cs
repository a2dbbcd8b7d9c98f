using Brinecast.Engine;

namespace Brinecast.Client;

// The message box of all screens. Its run task answers 0 for confirm and 1 for cancel or the back key.
public class BasePopup : PopupViewController
{
    readonly Button btnBlindCancel, btnBlindOk, btnCancel, btnOk;
    readonly Label textInfo, textInfoCenter, textOk;

    Action? _didOk, _didCancel;
    bool isLockBackKey;

    public ePopupType popupType { get; private set; }
    public string Info => textInfo.Text;
    public string strTextOk { get; set; } = ""; // for one opening; empty means "OK"

    public void Open(ePopupType type, string info, string title = "", Action? didOk = null, bool isLockBackKey = false)
    {
        (popupType, _didOk, this.isLockBackKey) = (type, didOk, isLockBackKey);
        new BoxLayout { BlindCancel = btnBlindCancel, BlindOk = btnBlindOk, Cancel = btnCancel, Ok = btnOk, Info = textInfo, InfoCenter = textInfoCenter }.Show(type, info, isLockBackKey);
        textOk.Text = strTextOk == "" ? CV_Localization.GetTextCommon("Common_Ok") : strTextOk;
    }

    public void Open(ePopupType type, string info, string title, string textOk, Action? didOk = null, bool isLockBackKey = false)
    {
        strTextOk = textOk;
        Open(type, info, title, didOk, isLockBackKey);
    }

    public void Open2did(ePopupType type, string info, string title = "", Action? didCancel = null, Action? didOk = null, bool isLockBackKey = false)
    {
        _didCancel = didCancel;
        Open(type, info, title, didOk, isLockBackKey);
    }

    public void BtnOk() => Answer(0, _didOk);
    public void BtnCancel() => Answer(1, _didCancel);

    void Answer(int result, Action? then)
    {
        if (!IsVisible) return;                                      // it is closing already
        WaitForRun.SetReturnValue(result);
        try { then?.Invoke(); }
        finally { FlowNavigationHelper.Pop(this); }
    }

    // The box may be closed without an answer, and then serves somebody else.
    public override void Hide()
    {
        (_didOk, _didCancel, strTextOk) = (null, null, "");
        base.Hide();
    }

    public override void OnEnterKey() => BtnOk();

    public override void OnBackKey()
    {
        if (isLockBackKey) return;
        if (popupType == ePopupType.ButtonType0) BtnOk();
        else BtnCancel();
    }

    public override void ShowSample() => Open(ePopupType.ButtonType2, CV_Localization.GetText("Update_Go_Market", eTextCategory.Update));
}

// The same box under a name of its own.
public sealed class Popup_2did : BasePopup;
