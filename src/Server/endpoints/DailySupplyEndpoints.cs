using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>
/// Packages that bring something on each of several days, beginning with that of the purchase. It comes by mail, also for days on which the player
/// stayed away.
/// </summary>
static class DailySupplyEndpoints
{
    public static ShopDailySupplyInfoService.ResponseContext Info(Visit visit, ShopDailySupplyInfoService.RequestContext _) =>
        new() { active_ds_prdcts = Running(visit) };

    /// <summary>To be called with each product that was bought. Those that are no such packages are passed over.</summary>
    public static void Begin(Visit visit, int product)
    {
        if (DaysOf(visit, product).Count == 0) return;
        visit.Account.Shop.DailyPackages.Add(new() { Product = product, Start = visit.Now.Date });
        SendDue(visit);
    }

    public static bool IsRunning(Visit visit, int product) =>
        visit.Account.Shop.DailyPackages.Exists(package => package.Product == product && DaysLeft(visit, package) > 0);

    public static List<DSProductInfo> Running(Visit visit) =>
    [
        .. from package in visit.Account.Shop.DailyPackages
           let left = DaysLeft(visit, package)
           let days = DaysOf(visit, package.Product)
           where left > 0 && days.Count > 0
           select new DSProductInfo
           {
               daily_supply_idx = days[0].Index, supply_begin_date = WireTime.Write(package.Start),
               supply_end_date = WireTime.Write(package.Start.AddDays(package.Days - 1)), remain_day = left,
           },
    ];

    /// <summary>
    /// Sends what is due for each day until today, and forgets the packages that have brought everything. What the tables lack for a day is owed
    /// until they have it.
    /// </summary>
    public static void SendDue(Visit visit)
    {
        foreach (var package in visit.Account.Shop.DailyPackages)
        {
            var days = DaysOf(visit, package.Product);
            package.Days = Math.Max(package.Days, days.LastOrDefault()?.DayCount ?? 0);
            int daysDue = Math.Min(package.Days, DaysSince(visit, package) + 1);
            while (package.DaysSent < daysDue) package.Owed.Add(++package.DaysSent);
            foreach (var day in days.Where(day => package.Owed.Remove(day.DayCount)))
                visit.Post(day.SuppliesItem, day.SuppliesCount, MailTitle.DailyPackage, MailSender.Pim);
        }
        visit.Account.Shop.DailyPackages.RemoveAll(package => package.Days > 0 && DaysLeft(visit, package) <= 0 && package.Owed.Count == 0);
    }

    static int DaysSince(Visit visit, DailyPackage package) => (visit.Now.Date - package.Start).Days;
    static int DaysLeft(Visit visit, DailyPackage package) => package.Days - DaysSince(visit, package);
    static List<tb_DailySupplies> DaysOf(Visit visit, int product) =>
        [.. visit.Tables.DailySupplies.Where(row => row.ProductId == product).OrderBy(row => row.DayCount)];
}
