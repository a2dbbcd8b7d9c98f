/*
 * Lists the tanks as rows, which call back into AddSlot, BuyFishTank or ChangeFishTank when
 * pressed. The two purchases each open a popup on top of this one and, when they succeed, end in
 * Bought, which leaves this popup open. A move is the only choice that leads to GoOn, and only
 * after the request has succeeded.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Moves a fish to another tank. The player can also buy places and tanks here.</summary>
public sealed class Popup_FishTankChange : PopupViewController
{
    readonly ScrollList _scrollRect;

    FishTankInfo nowFishTankInfo = null!;
    HaveFishInfo fishInfo = null!;

    public void Open(FishTankInfo _nowFishTankInfo, HaveFishInfo _fishInfo, Action? didOk)
    {
        nowFishTankInfo = _nowFishTankInfo;
        fishInfo = _fishInfo;
        Next = didOk;
        RefreshFishTankList();
    }

    public void RefreshFishTankList() => _scrollRect.Show(
    [
        .. GameIoc.FishTankViewModel.GetSortedFishTankList().Select(tank => new FishTankChangeListUnit.Tank(tank, tank == nowFishTankInfo, this)),
    ]);

    internal void AddSlot(FishTankInfo tank) => FlowNavigationHelper
        .PushPopup<Popup_FishTankSlotBuy>(ePopupUi.Popup_FishTankSlotBuy)
        .Open(tank, () => Bought(CV_Localization.GetTextCommon("Common_Result_Buy_Slot")));

    internal void BuyFishTank(FishTankInfo tank) => FlowNavigationHelper
        .PushPopup<Popup_FishTankBuy>(ePopupUi.Popup_FishTankBuy)
        .Open(tank, () => Bought(CV_Localization.GetText("FishTank_Complete_Buy_FishTank", eTextCategory.FishTank)));

    void Bought(string text)
    {
        // A purchase can change slot counts, open tanks and what the player can still pay, so the
        // rows are built again.
        RefreshFishTankList();
        CV_PopupManager.TellDone(text, ePopupType.ButtonType1);
    }

    /// <summary>
    /// The tank the fish leaves is taken from fishInfo; nowFishTankInfo only marks the current row.
    /// </summary>
    internal void ChangeFishTank(FishTankInfo tank) =>
        GameIoc.FishTankViewModel.RequestMoveFish(fishInfo.id, fishInfo.fishTankIndex, tank.index).OnSuccessContinueWith(GoOn);

    void OnBtnCancel() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        FishTankSample.Fill();
        var model = GameIoc.FishTankViewModel;
        Open(model.GetFishTankInfoList()[0], model.GetHaveFishList()[0], null);
    }
}
