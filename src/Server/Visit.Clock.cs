using Brinecast.Contract;

namespace Brinecast.Server;

// The machine's clock may have been years ahead, and was then set right. What began in that future goes on from today. ChargeHooks does the same for
// hooks.
sealed partial class Visit
{
    void MendTimes()
    {
        var today = Now.Date;
        var shop = Account.Shop;
        if (Account.LastAdvert > Now) Account.LastAdvert = Now;
        if (shop.GradeOffers is { } offers && offers.End > today.AddDays(1)) offers.End = today.AddDays(1);
        foreach (var package in shop.DailyPackages.Where(package => package.Start > today)) package.Start = today.AddDays(1 - package.DaysSent);

        foreach (var trip in Account.Trips.Where(trip => !trip.IsOver(Now)))
        {
            var latest = Now.AddMinutes(Tables.GetFish(trip.Fish.fish_idx)?.PartnerFishingTime ?? 0);
            if (WireTime.Read(trip.Info.end_time) > latest) trip.Info.end_time = WireTime.Write(latest);
        }
        foreach (var fish in Account.Fishes)
        {
            var ahead = WireTime.Read(fish.start_time) - Now;
            if (ahead <= TimeSpan.Zero) continue;
            fish.created = WireTime.Write(Now);
            fish.start_time = WireTime.Write(Now);
            fish.max_time = WireTime.Write(WireTime.Read(fish.max_time) - ahead);
        }
    }
}
