using Brinecast.Contract;
using static Brinecast.Contract.VillagerFace;

namespace Brinecast.Server;

/// <summary>What all players of this server share, stored as a JSON document.</summary>
sealed class World
{
    public Dictionary<int, WorldRecord> Records = [];        // the longest of each fish that a player has landed
    public Dictionary<int, CupField> Cups = [];              // by CupDate.Index; cups that nobody entered are missing
    public Dictionary<int, Dictionary<long, int>> Seasons = [];      // the points of each account, by the season's number

    /// <summary>The world record of a fish. Until a player beats it, a villager holds it; about one catch in seventy is longer than that.</summary>
    public FishRecordFull RecordOf(TableSet tables, tb_Fish fish)
    {
        if (Records.TryGetValue(fish.Index, out var record)) return record;
        var (share, villager) = Best(fish);
        return Describe(tables, fish, share, villager);
    }

    /// <summary>
    /// The record among the player's friends. A villager other than the holder of the world record has it, with a length that is easier to beat.
    /// </summary>
    public FishRecordFull FriendRecordOf(TableSet tables, tb_Fish fish)
    {
        var (share, villager) = Best(fish);
        var chance = new Random(~fish.Index);
        double friendsShare = share * (0.5 + 0.4 * chance.NextDouble());
        int friend = (villager + 1 + chance.Next(Anglers.Length - 1)) % Anglers.Length;
        return Describe(tables, fish, friendsShare, friend);
    }

    // Which villager holds the record of a fish, and where its length lies between the fish's least (0) and greatest (1).
    static (double Share, int Villager) Best(tb_Fish fish)
    {
        var chance = new Random(fish.Index);
        return (0.95 + 0.045 * chance.NextDouble(), chance.Next(Anglers.Length));
    }

    static FishRecordFull Describe(TableSet tables, tb_Fish fish, double share, int villager)
    {
        var (name, face) = Anglers[villager];
        var (level, grade) = Rivals.LevelOf(tables, face);
        return new()
        {
            fish_idx = fish.Index, fish_rarity = fish.Rarity, fish_length = fish.MinLength + (int)((fish.MaxLength - fish.MinLength) * share),
            lang = HomeOf(tables, face), pf_img = Write(face), level = level, grade = grade, nickname = name,
        };
    }
}

sealed class WorldRecord : FishRecordFull
{
    public long Holder;                                  // the account; 0 in records that only have the holder's nickname
}

/// <summary>The players who take part in one cup.</summary>
sealed class CupField
{
    public int Level;                                    // the lowest of all players who have entered, to which the rivals are matched
    public Dictionary<long, int> Scores = [];            // the best of each account
}
