using Brinecast.Contract;

namespace Brinecast.Server;

// What all players of this server share, stored as a JSON document.
sealed class World
{
    static readonly (string Name, int Number)[] Villagers = [("Grandpa Moss", 5), ("Sterling Vane", 6), ("Pim", 7), ("Hesper Knot", 3), ("Dr. Peach", 4)];

    public Dictionary<int, WorldRecord> Records = [];        // the longest of each fish that a player has landed
    public Dictionary<int, CupField> Cups = [];              // by CupDate.Index; those that nobody entered are missing
    public Dictionary<int, Dictionary<long, int>> Seasons = [];      // the points of each account

    // Until a player beats them, the villagers hold the records. They have fished here all their lives: one catch in some seventy is longer.
    public FishRecordFull RecordOf(TableSet tables, tb_Fish fish)
    {
        if (Records.TryGetValue(fish.Index, out var record)) return record;
        var chance = new Random(fish.Index);
        var length = fish.MinLength + (int)((fish.MaxLength - fish.MinLength) * (0.95 + 0.045 * chance.NextDouble()));
        var level = 10 + chance.Next(30);
        var (name, number) = Villagers[chance.Next(Villagers.Length)];
        return new()
        {
            fish_idx = fish.Index, fish_rarity = fish.Rarity, fish_length = length, lang = Rivals.FlagOf(tables, number), pf_img = VillagerFace.Write(number), level = level, grade = 1, nickname = name,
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
