namespace Brinecast.Client;

/// <summary>
/// Says that a cup is over. Nothing in the game opens it: the view that is named Popup_MasterCupResult has another class,
/// MasterCup_PopupRankingInfo.
/// </summary>
public sealed class Popup_MasterCupResult : PopupViewController
{
    public void Open(Action? didOk) => Show(new() { ["did_ok"] = didOk });

    void OnBtnOk() => GoOn();
    void OnBtnCancel() => FlowNavigationHelper.Pop(this);
}
