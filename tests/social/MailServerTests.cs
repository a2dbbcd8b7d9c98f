using Brinecast.Contract;

namespace Brinecast.Tests;

public sealed class MailServerTests : ServerTest
{
    [Fact]
    public void A_day_is_paid_once_and_by_mail()
    {
        AttendanceInfoService.ResponseContext Board() => _angler.Succeed(new AttendanceInfoService());
        Assert.False(Board().basic.check);
        var granted = _angler.Succeed(new AttendanceRewardService());
        Assert.Equal((1, 100, "2026-05-02 00:00:00"), (granted.basic.count, granted.basic.reward_count, granted.end_time));
        Assert.Equal([6301], granted.events.Select(day => day.reward_index));
        Assert.Null(_angler.Succeed(new AttendanceRewardService()).basic);
        Assert.Equal((true, 1), (Board().basic.check, Board().basic.count));
        Assert.Single(Lobby().gifts, gift => gift.item_idx == 6101);

        // Days without a visit are not lost, they only delay the next stamp.
        _clock.Advance(TimeSpan.FromDays(3));
        granted = _angler.Succeed(new AttendanceRewardService());
        Assert.Equal((200, 0), (granted.basic.reward_count, granted.events.Count));                 // the event, which still runs, had one day to pay
        _angler.Succeed(new AttendanceResetService());
        // Whoever starts again is paid from the next day on.
        Assert.Null(_angler.Succeed(new AttendanceRewardService()).basic);
        _clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(100, _angler.Succeed(new AttendanceRewardService()).basic.reward_count);
    }

    [Fact]
    public void Mail_is_taken_once_and_hooks_apart()
    {
        _angler.Succeed(new AttendanceRewardService());
        var (before, mails) = (Lobby().player, Lobby().gifts);
        var (hooks, coins) = (mails.First(gift => gift.item_idx == 6001), mails.First(gift => gift.item_idx == 6101));

        var taken = _angler.Succeed(new GiftReceiveAllHooksService());
        Assert.Equal((before.hook + hooks.item_count, before.coin), (taken.player.hook, taken.player.coin));
        Assert.Equal(mails.Count - 1, taken.gifts.Count);
        var take = new GiftReceiveService { Context = { gift_idx = coins.idx } };
        Assert.Equal(before.coin + coins.item_count, _angler.Succeed(take).player.coin);
        Assert.Equal(ResultCode.NotOwned, _angler.Ask(take).code);
        // What is left waits while the player stays away, and runs out while the player comes each day.
        _clock.Advance(TimeSpan.FromDays(40));
        Assert.Equal(mails.Count - 2, Lobby().gifts.Count);
        for (int day = 1; day < 30; day++)
        {
            _clock.Advance(TimeSpan.FromDays(1));
            Lobby();
        }
        Assert.Empty(_angler.Succeed(new GiftListService()).gifts);
        Assert.Equal(0, _angler.Succeed(new GiftReceiveAllItemsService()).recv_currencies.coral);
    }
}
