using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The message box of all screens; CV_PopupManager opens it. Its WaitForRun gives 0 for confirm and 1 for cancel. The back key cancels, but in a box
/// without buttons it confirms.
/// </summary>
public sealed class BasePopup : PopupViewController
{
    readonly Button btnBlindCancel, btnBlindOk, btnCancel, btnOk, btnMore;
    readonly Label textTitle, textInfo, textInfoCenter, textOk;

    ePopupType _type;
    Action? _didCancel;
    bool _isLockBackKey;

    public string Info => textInfo.Text;

    /// <summary>For an empty title or button text the usual one is shown. With isLockBackKey only the buttons close the box.</summary>
    public void Open(ePopupType type, string info, Action? didOk, Action? didCancel, string title, string ok, bool isLockBackKey)
    {
        _type = type;
        Next = didOk;
        _didCancel = didCancel;
        _isLockBackKey = isLockBackKey;
        textTitle.Text = title == "" ? CV_Localization.GetTextCommon("Common_Notify") : title;
        textOk.Text = ok == "" ? CV_Localization.GetTextCommon("Common_Ok") : ok;
        textInfo.Text = textInfoCenter.Text = info;

        bool hasButtons = type != ePopupType.ButtonType0;
        btnOk.Parent!.Active = textInfo.Active = hasButtons;
        textInfoCenter.Parent!.Active = !hasButtons;
        textInfo.Parent!.Solid = hasButtons;                         // a box without buttons closes wherever it is tapped
        btnMore.Active = type == ePopupType.ExitPopupType && OtherGames.IsAnyKnown;
        btnCancel.Active = type is ePopupType.ButtonType2 or ePopupType.ExitPopupType;
        btnCancel.Costly = didCancel != null;                        // otherwise it only closes the box
        btnBlindOk.Active = !hasButtons || (type == ePopupType.ButtonType1 && !isLockBackKey);
        btnBlindCancel.Active = btnCancel.Active && !isLockBackKey;
    }

    public void BtnOk() => Answer(0, Next);
    public void BtnCancel() => Answer(1, _didCancel);

    // The box closes first, as the other games open below the message boxes.
    void ButtonMoreGame()
    {
        BtnCancel();
        OtherGames.Show();
    }

    void Answer(int result, Action? next)
    {
        if (!IsVisible) return;                                      // it is closing already
        WaitForRun.SetReturnValue(result);
        Next = next;
        GoOn();
    }

    public override void OnEnterKey() => BtnOk();

    public override void OnBackKey()
    {
        if (_isLockBackKey) return;
        if (_type == ePopupType.ButtonType0) BtnOk();
        else BtnCancel();
    }

    public override void ShowSample() =>
        Open(ePopupType.ButtonType2, CV_Localization.GetText("Update_Go_Market", eTextCategory.Update), null, null, "", "", false);
}
