using Brinecast.Engine;

namespace Brinecast.Client;

// Says before the login that there is no connection. It belongs to the UI root, so it works while the navigation can't open anything yet.
public sealed class Popup_NetworkConnectError : View
{
    readonly Button btnBlindCancel, btnBlindOk, btnCancel, btnOk;
    readonly Label textInfo, textInfoCenter, textOk;
    Action? _didOk;

    public void Open(ePopupType type, string info, string title = "", Action? didOk = null, bool isLockBackKey = false, string okText = "")
    {
        _didOk = didOk;
        new BoxLayout { BlindCancel = btnBlindCancel, BlindOk = btnBlindOk, Cancel = btnCancel, Ok = btnOk, Info = textInfo, InfoCenter = textInfoCenter }.Show(type, info, isLockBackKey);
        textOk.Text = okText == "" ? CV_Localization.GetTextCommon("Common_Ok") : okText;
        SetActive(true);
    }

    public void SetActive(bool active) => Active = active;

    public void BtnOk()
    {
        SetActive(false);
        _didOk?.Invoke();
    }

    public void BtnCancel() => SetActive(false);

    public override void ShowSample() => Open(ePopupType.ButtonType1, CV_Localization.GetProtocolResult(0));
}
