/*
 * Draws one row of the tank list from a Tank record. Show takes the counts and limits from
 * FishTankViewModel, and the name, bonus and price from the tank's table row. A tap on the row
 * goes through Pick, while the other two buttons act through the record's List: one calls the list
 * itself, the other its page.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>One tank in the list of all tanks. For a tank that the player has, it shows how full it is; for others, the price.</summary>
public sealed class FishTankListUnit : Cell<FishTankListUnit.Tank>
{
    /// <summary>
    /// IsSelected is fixed when the record is made, so a change of tank shows only after the list
    /// has built new records.
    /// </summary>
    public sealed record Tank(FishTankInfo Info, bool IsSelected, FishTank_FishTankListViewController List);

    readonly Picture iconFishTank, iconBuyItem;
    readonly Label textFishTankName, textFishCount, textFishTankBuff, textBuyCost;
    readonly Widget selectMark, representMark, iconMaxFishGrowth, fishCountInfo, buyInfo;
    readonly Button _addSlotButton;

    protected override void Show(Tank tank)
    {
        var model = GameIoc.FishTankViewModel;
        var info = tank.Info;
        var row = TableData.Instance.GetFishTank(info.index)!;
        selectMark.Active = tank.IsSelected;
        iconFishTank.Source = $"fishTankList_{info.index}";
        textFishTankName.Text = row.GetName();
        iconFishTank.Tint = info.isOpen ? "white" : "#8fb0d8";
        representMark.Active = info.isRepresent;
        iconMaxFishGrowth.Active = model.IsExistMaxGrowthFishForFishTank(info.index);
        (fishCountInfo.Active, buyInfo.Active) = (info.isOpen, !info.isOpen);
        textFishCount.Text = $"{model.GetFishCountForFishTank(info.index)}/{model.GetFishTankSlotCount(info)}";
        _addSlotButton.Active = !model.IsMaxFishTankSlotCount(info);
        // A tank without a bonus is handled here, because GetBuffText would build a text key even
        // from None.
        textFishTankBuff.Text = row.FishtankBuffType == FishTankBuffType.None ? "" : FishTank_BuffViewController.GetBuffText(row);
        textBuyCost.ShowPrice(iconBuyItem, row.BuyItemIndex, row.BuyCost);
    }

    void OnBtnSelect() => Pick();

    void OnBtnRepresent()
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tok);
        Shown.List.SetRepresentFishTank(Shown.Info);
    }

    void OnBtnAddSlot()
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tok);
        Shown.List.Page.AddSlot(Shown.Info);
    }

    /// <summary>
    /// Show does not use List, so it can be null here; only the represent and add-slot handlers
    /// need it.
    /// </summary>
    public override void ShowSample() => Shown = new(GameIoc.FishTankViewModel.GetFishTankInfoList()[0], true, null!);
}
