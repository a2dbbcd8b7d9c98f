using Brinecast.Contract;

namespace Brinecast.Server;

static class AdvertEndpoints
{
    const int RewardRow = 20;                                        // of Definedvalue: the gift, its count, and how many gifts there are a day
    static readonly TimeSpan Shortest = TimeSpan.FromSeconds(60);    // between two gifts: nobody watches a video faster

    /// <summary>
    /// When the player can have the next gift for watching a video. The server can't see whether one was watched, so there are only so many gifts a
    /// day. Every reply tells the time of the next one.
    /// </summary>
    public static DateTime NextGift(Visit visit)
    {
        int limit = visit.Tables.GetDefinedvalue(RewardRow)?.Field3 ?? 0;
        return GiftsToday(visit) >= limit ? visit.Now.Date.AddDays(1) : visit.Account.LastAdvert + Shortest;
    }

    public static UserAdvertiseRewardService.ResponseContext TakeReward(Visit visit, UserAdvertiseRewardService.RequestContext _)
    {
        if (visit.Now < NextGift(visit)) throw new Refusal(ResultCode.LimitReached, "There is no further gift yet.");
        visit.Account.AdvertsOfDay = GiftsToday(visit) + 1;              // has to come first, as GiftsToday looks at LastAdvert
        visit.Account.LastAdvert = visit.Now;
        var reward = visit.Tables.GetDefinedvalue(RewardRow)!;
        var gains = new Gains();
        visit.Give(reward.Field1, reward.Field2, gains);
        return new() { player = visit.Player, drop_currencies = gains.Currencies };
    }

    static int GiftsToday(Visit visit) => visit.Account.LastAdvert.Date == visit.Now.Date ? visit.Account.AdvertsOfDay : 0;
}
