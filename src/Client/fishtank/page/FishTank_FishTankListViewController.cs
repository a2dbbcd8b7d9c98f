using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// All tanks, and what there is to say and do about the one that is shown.
public sealed class FishTank_FishTankListViewController : View
{
    readonly ScrollList _fishTankList;
    readonly Label _fishTankNameLabel, _buffLabel;
    readonly Widget _representMark;

    public FishTank_Ui Page { get; set; }

    public void Refresh()
    {
        _fishTankList.Update([.. GameIoc.FishTankViewModel.GetSortedFishTankList().Select(tank => new FishTankListUnit.Tank(tank, tank == Page.Tank))]);
        var row = TableData.Instance.GetFishTank(Page.Tank.index)!;
        _fishTankNameLabel.Text = row.GetName();
        _representMark.Active = Page.Tank.isRepresent;
        _buffLabel.Text = FishTank_BuffViewController.GetBuffText(row);
        _buffLabel.Active = row.FishtankBuffType != FishTankBuffType.None;
    }

    void OnPick(FishTankListUnit.Tank tank)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (tank.IsSelected) return;
        if (tank.Info.isOpen) Page.EnterFishTank(tank.Info);
        else Page.BuyFishTank(tank.Info);
    }

    void OnBtnRepresent()
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tok);
        if (!Page.Tank.isRepresent) GameIoc.FishTankViewModel.RequestRepresentFishTank(Page.Tank.index).OnSuccessContinueWith(Refresh);
    }

    void OnBtnBuffDesc() => Page.ShowBuffs();
}
