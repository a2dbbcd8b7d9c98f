/*
 * Fills the shared purchase popup with a tank's name and price from the table, and with a buy
 * request that runs only when OK is pressed.
 */
namespace Brinecast.Client;

public sealed class Popup_FishTankBuy : Popup_FishTankPurchase
{
    public void Open(FishTankInfo fishTankInfo, Action? didOk)
    {
        var row = TableData.Instance.GetFishTank(fishTankInfo.index)!;
        Open(fishTankInfo, CV_Localization.Format("FishTank_Question_Buy", eTextCategory.FishTank, row.GetName()), row.BuyItemIndex, row.BuyCost,
            () => GameIoc.FishTankViewModel.RequestBuyAquarium(fishTankInfo.index), didOk);
    }

    public override void ShowSample() => Open(GameIoc.FishTankViewModel.GetFishTankInfoList()[2], null);
}
