using Brinecast.Contract;
using static Brinecast.Contract.VillagerFace;

namespace Brinecast.Server;

/// <summary>What all players of this server share, stored as a JSON document.</summary>
sealed class World
{
    public Dictionary<int, WorldRecord> Records = [];        // the longest of each fish that a player has landed
    public Dictionary<int, CupField> Cups = [];              // by CupDate.Index; those that nobody entered are missing
    public Dictionary<int, Dictionary<long, int>> Seasons = [];      // the points of each account

    /// <summary>Until a player beats them, the villagers hold the records. They have fished here all their lives: one catch in some seventy is longer.</summary>
    public FishRecordFull RecordOf(TableSet tables, tb_Fish fish)
    {
        if (Records.TryGetValue(fish.Index, out var record)) return record;
        var (share, villager) = Best(fish);
        return Describe(tables, fish, share, villager);
    }

    /// <summary>The second best villager's, whom every player knows: within reach, when the world's isn't.</summary>
    public FishRecordFull FriendRecordOf(TableSet tables, tb_Fish fish)
    {
        var (share, villager) = Best(fish);
        var chance = new Random(~fish.Index);
        return Describe(tables, fish, share * (0.5 + 0.4 * chance.NextDouble()), (villager + 1 + chance.Next(Anglers.Length - 1)) % Anglers.Length);
    }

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
    public long Holder;                                  // the account; 0 in records of old
}

sealed class CupField
{
    public int Level;                                    // of who entered first: the rivals are a match for that
    public Dictionary<long, int> Scores = [];            // the best of each account
}
