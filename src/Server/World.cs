using Brinecast.Contract;

namespace Brinecast.Server;

// What all players of this server share, stored as a JSON document.
sealed class World
{
    public Dictionary<int, WorldRecord> Records = [];        // the longest of each fish
}

sealed class WorldRecord : FishRecordFull
{
    public long Holder;                                  // the account; 0 in records of old
}
