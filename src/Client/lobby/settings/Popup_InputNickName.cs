using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Asks for the player's own name. A new player has to give one. A change can be cancelled, and may cost something.</summary>
public sealed class Popup_InputNickName : NamePopup
{
    readonly Button btnClose, btnOk, btnChange;
    bool _isActiveCancel;

    protected override (int, int) Limits => (CV_Define.PLAYER_NAME_MIN_CHAR, CV_Define.PLAYER_NAME_MAX_CHAR);

    public void Open(bool isActiveCancel, Action<string> did)
    {
        _isActiveCancel = isActiveCancel;
        didOk = did;
        btnClose.Active = btnChange.Active = isActiveCancel;
        btnOk.Active = !isActiveCancel;
        guideText.Text = Text("Popup_InputNickName_Guide", CV_Define.PLAYER_NAME_MIN_CHAR, CV_Define.PLAYER_NAME_MAX_CHAR);
        var player = CV_DataManager.Instance.playerData;
        input.Text = isActiveCancel ? player.nickName : "";
        if (isActiveCancel) btnChange.Interactable = ShowCost(NameRules.PlayerPrice(TableData.Instance, player.GetPlayerNameCheck()));
    }

    public override bool IsCloseableAsBackKey() => _isActiveCancel;

    // A touch beside the popup closes it. New players have to give a name, so for them it only goes on with the typing.
    void OnBlind()
    {
        if (_isActiveCancel) OnBtnClose();
        else input.Focus();
    }

    public override void ShowSample() => Open(true, _ => { });
}
