/*
 * Serves the fish book: the player's best lengths, the world records, and the sets of fish with
 * their rewards. An entry in Account.Sets means that a set is complete; this code only reads those
 * entries, except that TakeReward stamps Rewarded. Read and TakeReward both answer through
 * Describe, so a set looks the same in either reply.
 */
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

static class CollectionEndpoints
{
    /// <summary>
    /// Lists each fish and set of the tables, also those of which the player has caught nothing.
    /// </summary>
    public static CollectionInfoService.ResponseContext Read(Visit visit, CollectionInfoService.RequestContext _) => new()
    {
        fish_wrps = [.. visit.Tables.Fish.Select(fish => RecordsOf(visit, fish))],
        collections = [.. visit.Tables.Collection.Select(row => Describe(visit, row))],
    };

    public static CollectionRewardService.ResponseContext TakeReward(Visit visit, CollectionRewardService.RequestContext request)
    {
        // Only sets of type Reward pay, and only once the account has an entry for them.
        if (visit.Tables.GetCollection(request.collection_idx) is not { CollectionType: (int)CollectionType.Reward } row
            || !visit.Account.Sets.TryGetValue(row.Index, out var set))
            throw new Refusal(ResultCode.NotAllowed, "That set is not complete.");
        if (set.Rewarded != null) throw new Refusal(ResultCode.LimitReached, "The reward was taken.");
        // The stamp bars a second claim, and is set before Describe so that the reply already
        // shows it. The reward itself comes by mail.
        set.Rewarded = WireTime.Write(visit.Now);
        visit.Post(row.RewardId, row.RewardCnt, MailTitle.FishBook, MailSender.DrPeach);
        return new() { collection = Describe(visit, row) };
    }

    internal static FishWRPInfo RecordsOf(Visit visit, tb_Fish fish)
    {
        var record = visit.World.RecordOf(visit.Tables, fish);
        // If the holder's picture is a villager's face, lang carries the face together with the
        // language, otherwise just the language.
        string country = VillagerFace.Find(record.pf_img) is { } face ? VillagerFace.Write(face, record.lang) : record.lang;
        return new()
        {
            fish_idx = fish.Index, player_max_length = visit.Account.BestLengths.GetValueOrDefault(fish.Index),
            world_record = new() { fish_idx = fish.Index, lang = country, nickname = record.nickname, fish_length = record.fish_length },
        };
    }

    /// <summary>The world record of one fish, with the picture and levels of who holds it.</summary>
    public static RankingFishInfoService.ResponseContext Record(Visit visit, RankingFishInfoService.RequestContext request)
    {
        var fish = visit.Tables.GetFish(request.fish_idx) ?? throw new Refusal(ResultCode.NotAllowed, "There is no such fish.");
        // Here the record goes out whole, with lang as it is stored, unlike in RecordsOf.
        return new()
        {
            fish_idx = fish.Index, record = visit.World.RecordOf(visit.Tables, fish),
            player_max_length = visit.Account.BestLengths.GetValueOrDefault(fish.Index),
        };
    }

    static FishCollection Describe(Visit visit, tb_Collection row)
    {
        // No entry means not complete, with both times null. Whether each fish was caught is read
        // from BestLengths instead, with size 0 for those that weren't.
        var set = visit.Account.Sets.GetValueOrDefault(row.Index);
        var best = visit.Account.BestLengths;
        return new()
        {
            index = row.Index, name = row.CollectionName, type = row.CollectionType, complete = set != null, complete_time = set?.Completed,
            rewarded = set?.Rewarded != null, reward_time = set?.Rewarded,
            fishes = [.. row.FishIndex.Select(fish => new CollectionFishInfo
            {
                fish_idx = fish, caught = best.ContainsKey(fish), size = best.GetValueOrDefault(fish),
            })],
        };
    }
}
