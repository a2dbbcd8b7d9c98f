/*
 * Fills one row of the tank list and passes its button presses on to the popup that shows the
 * list. Show sets up the row from a Tank record, and each button goes through Press, which hands
 * the shown tank's info to the popup. The row itself sends no request.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A tank in the list from which the player chooses where to move a fish.</summary>
public sealed class FishTankChangeListUnit : Cell<FishTankChangeListUnit.Tank>
{
    public sealed record Tank(FishTankInfo Info, bool IsNow, Popup_FishTankChange Popup);

    readonly Picture iconFishTank, iconBuyItem;
    readonly Label textFishTankName, textFishCount, textBuyCost;
    readonly Button BtnAddSlot, BtnChange, BtnBuy;

    protected override void Show(Tank tank)
    {
        var model = GameIoc.FishTankViewModel;
        var info = tank.Info;
        var row = TableData.Instance.GetFishTank(info.index)!;
        iconFishTank.Source = $"fishTankList_{info.index}";
        textFishTankName.Text = row.GetName();
        textFishCount.Text = $"[{model.GetFishCountForFishTank(info.index)}/{model.GetFishTankSlotCount(info)}]";
        // Places are offered only for an open tank other than the current one, and only below its
        // maximum.
        BtnAddSlot.Active = info.isOpen && !tank.IsNow && !model.IsMaxFishTankSlotCount(info);
        (BtnChange.Active, BtnBuy.Active) = (info.isOpen, !info.isOpen);
        // An open tank that is current or full keeps its button, but it can't be pressed.
        BtnChange.Interactable = !tank.IsNow && model.CheckExistEmptySlotFishTank(info);
        BtnBuy.Interactable = textBuyCost.ShowPrice(iconBuyItem, row.BuyItemIndex, row.BuyCost);
    }

    void OnBtnAddSlot() => Press(Shown.Popup.AddSlot);
    void OnBtnChange() => Press(Shown.Popup.ChangeFishTank);
    void OnBtnBuy() => Press(Shown.Popup.BuyFishTank);

    void Press(Action<FishTankInfo> action)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        action(Shown.Info);
    }

    public override void ShowSample() => Shown = new(GameIoc.FishTankViewModel.GetFishTankInfoList()[0], false, null!);
}
