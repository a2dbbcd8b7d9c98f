using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Asks before the player buys a tank or places in it. It stays open until the server has agreed.</summary>
public abstract class Popup_FishTankPurchase : PopupViewController
{
    readonly Picture iconFishTank, iconCost;
    readonly Label textInfo, textCost;
    readonly Button buttonOk;

    Func<WaitForResponse> _request = null!;

    protected void Open(FishTankInfo tank, string info, int currency, int cost, Func<WaitForResponse> request, Action? didOk)
    {
        _request = request;
        Next = didOk;
        iconFishTank.Source = $"fishTankList_{tank.index}";
        textInfo.Text = info;
        buttonOk.Interactable = textCost.ShowPrice(iconCost, currency, cost);
    }

    public void OnBtnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        _request().OnSuccessContinueWith(GoOn);
    }

    public void OnBtnCancel() => FlowNavigationHelper.Pop(this);
}
