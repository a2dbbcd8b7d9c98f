using Brinecast.Engine;

namespace Brinecast.Client;

// One tank in the list of all: how full it is, or what it costs.
public sealed class FishTankListUnit : Cell<FishTankListUnit.Tank>
{
    public sealed record Tank(FishTankInfo Info, bool IsSelected);

    readonly Picture iconFishTank, iconBuyItem;
    readonly Label textFishCount, textBuyCost;
    readonly Widget selectMark, representMark, iconMaxFishGrowth, fishCountInfo, buyInfo;

    protected override void Show(Tank tank)
    {
        var (model, info) = (GameIoc.FishTankViewModel, tank.Info);
        var row = TableData.Instance.GetFishTank(info.index)!;
        selectMark.Active = tank.IsSelected;
        iconFishTank.Source = $"fishTankList_{info.index}";
        iconFishTank.Tint = info.isOpen ? "white" : "#8fb0d8";
        representMark.Active = info.isRepresent;
        iconMaxFishGrowth.Active = model.IsExistMaxGrowthFishForFishTank(info.index);
        (fishCountInfo.Active, buyInfo.Active) = (info.isOpen, !info.isOpen);
        textFishCount.Text = $"{model.GetFishCountForFishTank(info.index)}/{model.GetFishTankSlotCount(info)}";
        textBuyCost.ShowPrice(iconBuyItem, row.BuyItemIndex, row.BuyCost);
    }

    void OnBtnSelect() => Pick();

    public override void ShowSample() => Show(new(GameIoc.FishTankViewModel.GetFishTankInfoList()[0], true));
}
