/*
 * Fills the shared purchase popup with the question and price for more places in a tank.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

public sealed class Popup_FishTankSlotBuy : Popup_FishTankPurchase
{
    public void Open(FishTankInfo fishTankInfo, Action? didOk)
    {
        var row = TableData.Instance.GetFishTank(fishTankInfo.index)!;
        // The price depends on slotExtendCount, so it is worked out at each opening.
        var (currency, cost) = FishTankRules.ExtensionPrice(row, fishTankInfo.slotExtendCount);
        Open(fishTankInfo,
            CV_Localization.Format("FishTank_Question_Buy_Slot", eTextCategory.FishTank, row.GetName(), CV_Define.OPEN_SLOT_COUNT_FOR_FISH_TANK),
            currency, cost, () => GameIoc.FishTankViewModel.RequestBuyAquariumSlot(fishTankInfo.index), didOk);
    }

    /// <summary>
    /// Takes the first tank that can still grow; there has to be one.
    /// </summary>
    public override void ShowSample() =>
        Open(GameIoc.FishTankViewModel.GetFishTankInfoList().Find(tank => !GameIoc.FishTankViewModel.IsMaxFishTankSlotCount(tank))!, null);
}
