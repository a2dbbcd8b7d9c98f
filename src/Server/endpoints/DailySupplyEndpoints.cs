using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>Packages that bring something on each of the days after they were bought. It comes by mail, also for days on which the player stayed away.</summary>
static class DailySupplyEndpoints
{
    public static ShopDailySupplyInfoService.ResponseContext Info(Visit visit, ShopDailySupplyInfoService.RequestContext _) => new() { active_ds_prdcts = Running(visit) };

    public static void Begin(Visit visit, int product)
    {
        if (DaysOf(visit, product).Count == 0) return;
        visit.Account.Shop.DailyPackages.Add(new() { Product = product, Start = visit.Now.Date });
        SendDue(visit);
    }

    public static bool IsRunning(Visit visit, int product) => Running(visit).Exists(package => visit.Tables.GetDailySupplies(package.daily_supply_idx)?.ProductId == product);

    public static List<DSProductInfo> Running(Visit visit) => [.. visit.Account.Shop.DailyPackages.Select(package =>
    {
        var days = DaysOf(visit, package.Product);
        return new DSProductInfo
        {
            daily_supply_idx = days[0].Index, supply_begin_date = WireTime.Write(package.Start), supply_end_date = WireTime.Write(package.Start.AddDays(days.Count - 1)),
            remain_day = days.Count - DaysSince(visit, package),
        };
    })];

    /// <summary>Of each day until today, and forgets the packages that have brought everything.</summary>
    public static void SendDue(Visit visit)
    {
        foreach (var package in visit.Account.Shop.DailyPackages)
            foreach (var day in DaysOf(visit, package.Product).Skip(package.DaysSent).Take(DaysSince(visit, package) + 1 - package.DaysSent))
            {
                visit.Post(day.SuppliesItem, day.SuppliesCount, MailTitle.DailyPackage, MailSender.Pim);
                package.DaysSent++;
            }
        visit.Account.Shop.DailyPackages.RemoveAll(package => DaysSince(visit, package) >= DaysOf(visit, package.Product).Count);
    }

    static int DaysSince(Visit visit, DailyPackage package) => (visit.Now.Date - package.Start).Days;
    static List<tb_DailySupplies> DaysOf(Visit visit, int product) => [.. visit.Tables.DailySupplies.Where(row => row.ProductId == product).OrderBy(row => row.DayCount)];
}
