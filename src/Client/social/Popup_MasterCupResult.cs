namespace Brinecast.Client;

// Says that a cup is over. The game doesn't open it: under this name it shows the cup's ranking, MasterCup_PopupRankingInfo.
public sealed class Popup_MasterCupResult : PopupViewController
{
    public void Open(Action? didOk) => Show(new() { ["did_ok"] = didOk });

    void OnBtnOk() => GoOn();
    void OnBtnCancel() => FlowNavigationHelper.Pop(this);
}
