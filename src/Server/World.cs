using Brinecast.Contract;

namespace Brinecast.Server;

// What all players of this server share, stored as a JSON document.
sealed class World
{
    static readonly string[] Villagers = ["Grandpa Moss", "Sterling Vane", "Pim", "Hesper Knot", "Dr. Peach"];

    public Dictionary<int, WorldRecord> Records = [];        // the longest of each fish that a player has landed
    public Dictionary<int, CupField> Cups = [];              // by CupDate.Index; those that nobody entered are missing
    public Dictionary<int, Dictionary<long, int>> Seasons = [];      // the points of each account

    // Until a player beats them, the villagers hold the records.
    public FishRecordFull RecordOf(tb_Fish fish)
    {
        if (Records.TryGetValue(fish.Index, out var record)) return record;
        var chance = new Random(fish.Index);
        return new()
        {
            fish_idx = fish.Index, fish_rarity = fish.Rarity, fish_length = fish.MinLength + (int)((fish.MaxLength - fish.MinLength) * (0.35 + 0.45 * chance.NextDouble())),
            lang = "", pf_img = "", level = 10 + chance.Next(30), grade = 1, nickname = Villagers[chance.Next(Villagers.Length)],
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
