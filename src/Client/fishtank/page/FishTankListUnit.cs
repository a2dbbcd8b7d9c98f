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
        ShowPrice(iconBuyItem, textBuyCost, row.BuyItemIndex, row.BuyCost);
    }

    // Red is what the player can't pay.
    internal static bool ShowPrice(Picture icon, Label label, int currency, int cost)
    {
        bool canPay = GameIoc.PlayerViewModel.CompareConsumeItemCount(currency, cost);
        icon.Source = ResourceHelper.ItemSpriteName(currency);
        (label.Text, label.Colour) = ($"{cost}", canPay ? "white" : "#ff9a94");
        return canPay;
    }

    void OnBtnSelect() => Pick();

    public override void ShowSample() => Show(new(GameIoc.FishTankViewModel.GetFishTankInfoList()[0], true));
}
