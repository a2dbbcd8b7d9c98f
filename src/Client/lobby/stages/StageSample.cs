/*
 * Builds its reply from the stage table, with a mix of caught and uncaught fishes, some without a
 * world record.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>A made-up reply of the server about the waters, which views show in ShowSample.</summary>
static class StageSample
{
    /// <summary>
    /// The fishes at 0 to 2 are caught. Those at 1, 4 and so on have no record, and the one at 2
    /// gets 12345 + 2468 = 14813.
    /// </summary>
    public static StageSelectService.ResponseContext Make() => new()
    {
        stage_extras = [.. TableData.Instance.Stage.Select(stage => new StageSelectService.StageExtraInfo
        {
            stage_idx = stage.Index,
            star_count = 1,
            fish_wrps = [.. stage.FishIndex.Select((fish, i) => Fish(fish, i % 3 == 1 ? 0 : 12345 + 1234 * i, isCaught: i < 3))],
        })],
    };

    /// <summary>
    /// A record of 0 leaves world_record null.
    /// </summary>
    public static FishWRPInfo Fish(int fish, int record, bool isCaught = true) => new()
    {
        fish_idx = fish,
        player_max_length = isCaught ? 900 : 0,
        world_record = record == 0 ? null : new()
        {
            fish_idx = fish,
            fish_length = record,
            lang = VillagerFace.Write(5, "lanternreef"),
            nickname = "Grandpa Moss"
        },
    };
}
