using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The player's own name. The first one has to be given; every later change may cost something.
public sealed class Popup_InputNickName : NamePopup
{
    const int PriceRow = 16;

    readonly Button btnClose, btnOk, btnChange;
    readonly Picture iconCost;
    bool _isActiveCancel;

    protected override (int, int) Limits => (CV_Define.PLAYER_NAME_MIN_CHAR, CV_Define.PLAYER_NAME_MAX_CHAR);

    public void Open(bool isActiveCancel, Action<string> did)
    {
        (_isActiveCancel, didOk) = (isActiveCancel, did);
        btnClose.Active = btnChange.Active = isActiveCancel;
        btnOk.Active = !isActiveCancel;
        guideText.Text = Text("Popup_InputNickName_Guide", CV_Define.PLAYER_NAME_MIN_CHAR, CV_Define.PLAYER_NAME_MAX_CHAR);
        var player = CV_DataManager.Instance.playerData;
        input.Text = isActiveCancel ? player.nickName : "";

        var price = TableData.Instance.GetDefinedvalue(PriceRow);
        int cost = player.GetPlayerNameCheck() ? price?.Field2 ?? 0 : 0;
        bool isAffordable = GameIoc.PlayerViewModel.CompareConsumeItemCount(price?.Field1 ?? 0, cost);
        iconCost.Source = ResourceHelper.ItemSpriteName(price?.Field1 ?? (int)CV_Enum.eConsumeItem.Coral);
        textCost.Text = $"{cost}";
        textCost.Colour = isAffordable ? "white" : "red";
        btnChange.Interactable = isAffordable;
    }

    public override bool IsCloseableAsBackKey() => _isActiveCancel;

    void OnBlind()
    {
        if (_isActiveCancel) OnBtnClose();
    }

    public override void ShowSample() => Open(true, _ => { });
}
