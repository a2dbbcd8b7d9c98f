/*
 * Lists the tanks in the model's sorted order and marks the one that the page shows. Refresh
 * builds the rows from the model and Page.Tank, so both must be set before it, and it must run
 * again after either changes.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The list of all tanks, and the name of the tank that is shown.</summary>
public sealed class FishTank_FishTankListViewController : View
{
    readonly ScrollList _fishTankList;
    readonly Label _fishTankNameLabel;

    public FishTank_Ui Page { get; set; } = null!;

    public void Refresh()
    {
        _fishTankList.Update(
        [
            .. GameIoc.FishTankViewModel.GetSortedFishTankList().Select(tank => new FishTankListUnit.Tank(tank, tank == Page.Tank, this)),
        ]);
        _fishTankNameLabel.Text = TableData.Instance.GetFishTank(Page.Tank.index)!.GetName();
    }

    void OnPick(FishTankListUnit.Tank tank)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (tank.IsSelected) return;
        // A tank that the player has is entered at once; for another one the page opens the
        // purchase.
        if (tank.Info.isOpen) Page.EnterFishTank(tank.Info);
        else Page.BuyFishTank(tank.Info);
    }

    internal void SetRepresentFishTank(FishTankInfo tank)
    {
        if (!tank.isRepresent)
            GameIoc.FishTankViewModel.RequestRepresentFishTank(tank.index).OnSuccessContinueWith(Refresh);
    }

    void OnBtnBuffDesc() => Page.ShowBuffs();
}
