/*
 * Plays against the server until a set of two fishes is complete, and follows its reward from
 * refusal through payment to a second refusal. The same request is asked each time, so only the
 * state of the server decides the answer. At the end a tiny fish is landed to check the record in
 * the book.
 */
using Brinecast.Contract;

namespace Brinecast.Tests;

public sealed class CollectionTests : ServerTest
{
    [Fact]
    public void A_complete_set_pays_once_and_by_mail()
    {
        var reward = new CollectionRewardService { Context = { collection_idx = 30 } };
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(reward).code);
        var wanted = new HashSet<int> { 1, 2 };
        // Which fish bites isn't fixed, so it tries up to 100 times and stops once both have been
        // landed.
        for (int i = 0; i < 100 && wanted.Count > 0; i++)
        {
            wanted.Remove(Bite().biteFish.bite_fish.fish_idx);
            Land();
            _clock.Advance(TimeSpan.FromHours(1));                   // long enough for another hook
        }
        Assert.Empty(wanted);
        // The loop moves the clock on by an hour after each landing, so the last catch was an hour
        // ago.
        var caughtAt = _clock.GetUtcNow().AddHours(-1).DateTime;
        var book = _angler.Succeed(new CollectionInfoService());
        Assert.Equal(
            [(10, false, null), (20, true, WireTime.Write(caughtAt)), (30, true, WireTime.Write(caughtAt))],
            book.collections.Select(set => (set.index, set.complete, (string?)set.complete_time)));
        // One mission counts the complete pages of waters, the other those of rarities.
        Assert.Equal([0, 1], Lobby().missions.Where(mission => mission.mission_idx is 314 or 315).Select(mission => mission.count));
        Assert.All(book.fish_wrps, fish => Assert.True(fish.world_record.fish_length >= fish.player_max_length));

        int mails = _angler.Succeed(new GiftListService()).gifts.Count;
        Assert.Equal(1, _angler.Badge(WireHeader.NTF_CL));
        Assert.True(_angler.Succeed(reward).collection.rewarded);
        Assert.Equal(0, _angler.Badge(WireHeader.NTF_CL));
        Assert.Equal(ResultCode.LimitReached, _angler.Ask(reward).code);
        var gifts = _angler.Succeed(new GiftListService()).gifts;
        // The reward adds one mail, which is the last in the list.
        Assert.Equal((mails + 1, 6201, 20), (gifts.Count, gifts[^1].item_idx, gifts[^1].item_count));

        // The book keeps the longest fish of each kind, not the last one.
        Restart(developer: true);
        // A fish of size 1 must leave the longest length as it was.
        _angler.Succeed(new CheatBitingFishService { Context = { fish_index = 1, fish_size = 1, stage_idx = 501 } });
        Land();
        Assert.Equal(book.fish_wrps[0].player_max_length, _angler.Succeed(new CollectionInfoService()).fish_wrps[0].player_max_length);
    }
}
