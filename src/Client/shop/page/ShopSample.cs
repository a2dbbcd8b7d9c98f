/*
 * Fills the client's shared view models and managers with invented data so that
 * ShopViewController.ShowSample can choose a category right after it. Categories, tabs and
 * products come straight from the tables, while events are kept only if their start date has
 * passed.
 */
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>A made-up shop with everything in it, and a player with some money, which views show in ShowSample.</summary>
static class ShopSample
{
    public static void Fill()
    {
        var tables = TableData.Instance;
        GameIoc.PlayerViewModel.SetConsumeItem(eConsumeItem.Coin, 3000);
        GameIoc.PlayerViewModel.SetConsumeItem(eConsumeItem.Coral, 50);
        // Tier 2 decides which shelf opens: SelectCategory prefers a tab whose TapTierMatch is 2
        // to the one asked for.
        CV_DataManager.Instance.playerData.SetPlayerTier(2);
        PlatformService.Instance.Iap.ConnectBilling(tables.ProductList.Select(product => product.InappId), static _ => { });
        GameIoc.ShopViewModel.UpdateShopInfo(new()
        {
            events = [.. tables.EventDef.Where(row => CV_Util.GetDateTimeCheck(row.EventStartDate) <= CV_Util.GetNowDateTime())
                .Select(row => new Event { event_id = row.EventId, event_start_date = row.EventStartDate, event_end_date = row.EventEndDate })],
            shop_idxes = [.. tables.ShopCategory.Select(row => row.Index)], shop_tab_idxes = [.. tables.TapCategory.Select(row => row.Index)],
            products = [.. tables.ProductList.Select(row => new UserShopProductEx { index = row.Index, buy_count = 1 })],
        });
    }
}
