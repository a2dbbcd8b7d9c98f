using Brinecast.Contract;

namespace Brinecast.Server;

// What all players of this server share, stored as a JSON document.
sealed class World
{
    public Dictionary<int, FishRecordFull> Records = [];     // the longest of each fish
}
