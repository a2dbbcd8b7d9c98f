using Brinecast.Contract;

namespace Brinecast.Server;

static class AdvertEndpoints
{
    const int RewardRow = 20;
    static readonly TimeSpan Shortest = TimeSpan.FromSeconds(60);    // nobody watches a video faster

    // Nobody can prove that a video was watched. So there is a gift only now and then.
    public static UserAdvertiseRewardService.ResponseContext TakeReward(Visit visit, UserAdvertiseRewardService.RequestContext _)
    {
        var (account, reward) = (visit.Account, visit.Tables.GetDefinedvalue(RewardRow));
        if (account.LastAdvert.Date != visit.Now.Date) account.AdvertsOfDay = 0;
        if (account.AdvertsOfDay >= (reward?.Field3 ?? 0) || visit.Now - account.LastAdvert < Shortest) visit.Refuse(ResultCode.LimitReached, "There is no further gift yet.");
        (account.LastAdvert, account.AdvertsOfDay) = (visit.Now, account.AdvertsOfDay + 1);
        var gains = new Gains();
        visit.Give(reward!.Field1, reward.Field2, gains);
        return new() { player = visit.Player, drop_currencies = gains.Currencies };
    }
}
