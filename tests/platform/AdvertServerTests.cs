/*
 * Asks the server for the video reward at chosen times and compares the answer and the coral with
 * what is due.
 */
using Brinecast.Contract;

namespace Brinecast.Tests;

public sealed class AdvertServerTests : ServerTest
{
    [Fact]
    public void A_watched_video_pays_some_times_a_day_and_not_at_once_again()
    {
        int coral = Lobby().player.coral;
        (int Seconds, bool IsPaid)[] tries = [(0, true), (59, false), (1, true), (60, false), (12 * 60 * 60, true), (60, true)];
        // The refused try after 59 seconds doesn't start the wait anew, as one more second is
        // enough. After the second gift 60 seconds no longer help, but 12 hours do.
        foreach (var (seconds, isPaid) in tries)
        {
            _clock.Advance(TimeSpan.FromSeconds(seconds));
            Assert.Equal(isPaid ? ResultCode.Success : ResultCode.LimitReached, _angler.Ask(new UserAdvertiseRewardService()).code);
            if (isPaid) coral += 5;
            Assert.Equal(coral, Lobby().player.coral);
        }
    }
}
