/*
 * Shows what is to be sold and what it brings in, and leaves the sale itself to the caller, as OK
 * does no more than GoOn. The two public Open methods only make the name line, from a count or
 * from a fish's name, and the private one fills in the rest.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Asks before fishes are sold, and shows the price.</summary>
public sealed class Popup_FishTankSellFish : PopupViewController
{
    readonly Label _nameLabel;
    /// <summary>
    /// These three lists run in parallel: the same index in each belongs to one price row.
    /// </summary>
    readonly List<Widget> _priceList = [];
    readonly List<Picture> _priceIcon = [];
    readonly List<Label> _priceAmount = [];

    public void Open(eFishTankSellType sellType, int amount, FishSaleProceeds[] proceeds, Action? didOk) =>
        Open(
            CV_Localization.Format(
                sellType == eFishTankSellType.AllMaxFish ? "FishTank_Max_Fish_X_Count" : "FishTank_Fish_X_Count", eTextCategory.FishTank, amount),
            proceeds,
            didOk);

    public void Open(int fishIndex, FishSaleProceeds[] proceeds, Action? didOk) =>
        Open(TableData.Instance.GetFish(fishIndex)!.GetName(), proceeds, didOk);

    void Open(string name, FishSaleProceeds[] proceeds, Action? didOk)
    {
        _nameLabel.Text = name;
        Next = didOk;
        // Rows without proceeds are hidden, so with three rows and two proceeds the third
        // disappears. Proceeds beyond the last row aren't shown.
        for (int i = 0; i < _priceList.Count; i++)
        {
            _priceList[i].Active = i < proceeds.Length;
            if (i >= proceeds.Length) continue;
            _priceIcon[i].Source = ResourceHelper.ItemSpriteName(proceeds[i].CurrencyIndex);
            _priceAmount[i].Text = CV_Util.GetThousandCommaText(proceeds[i].CurrencyAmount);
        }
    }

    void OnBtnOk() => GoOn();
    void OnBtnCancel() => FlowNavigationHelper.Pop(this);

    public override void ShowSample() => Open(eFishTankSellType.AllFish, 5, [new(6101, 12480), new(6201, 14)], null);
}
