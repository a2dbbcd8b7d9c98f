/*
 * Pairs the two packages with two rows of widgets by position, and shows for each either a buy
 * button or the days that remain. SetUp draws everything from the view model's DailyPackageList. A
 * purchase leads through RequestDailyPackageInfo, which fetches that list again and then calls
 * SetUp, so the bought package changes from offer to countdown.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Sells two packages that bring something every day for a while.</summary>
public sealed class ShopDailyViewController : PopupViewController
{
    enum Daily_Supplies { DailySupply = 15168, SpDailySupply = 15169 }

    readonly List<BuyButton> _buy = [];
    readonly List<Label> _days = [];
    readonly Widget _refund;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        SetUp();
    }

    void SetUp()
    {
        _refund.Active = ShopViewModel.HasRefundPolicy;
        // GetValues sorts by number, so 15168 gets index 0 and 15169 index 1; _buy and _days must
        // be filled in that order.
        foreach (var (i, package) in Enum.GetValues<Daily_Supplies>().Index())
        {
            var running = GameIoc.ShopViewModel.DailyPackageList
                .Find(known => TableData.Instance.GetDailySupplies(known.daily_supply_idx)?.ProductId == (int)package);
            var product = TableData.Instance.GetProductList((int)package);
            _buy[i].Active = running == null && product != null;
            _days[i].Parent!.Active = running != null;
            _days[i].Text = CV_Localization.Format("Shop_Day_Count", eTextCategory.Shop, running?.remain_day ?? 0);
            // A product without a table row can't be offered, and its button was hidden above.
            if (product != null) _buy[i].Offer(product, () => GameIoc.ShopViewModel.Purchase(product, RequestDailyPackageInfo));
        }
    }

    void RequestDailyPackageInfo() => GameIoc.ShopViewModel.RefreshDailyPackageInfo().OnSuccessContinueWith(() =>
    {
        CV_PopupManager.TellDone(CV_Localization.GetTextCommon("Common_Success_Buy"));
        SetUp();
    });

    void OnRefundPolicy() => ShopViewModel.OpenRefundPolicy();
    void ButtonClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        ShopSample.Fill();
        GameIoc.ShopViewModel.SetDailyPackages([new() { daily_supply_idx = 101, remain_day = 6 }]);
        SetUp();
    }
}
