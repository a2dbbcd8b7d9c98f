/*
 * Writes two tanks and a set of fishes into the shared FishTankViewModel, from which the views
 * then read them. All the fishes go to tank 1, so tank 2 is empty.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Made-up tanks and fishes, which views show in ShowSample.</summary>
static class FishTankSample
{
    static readonly (int Fish, int Length)[] Fishes =
        [
            (50101, 2600), (50101, 2300), (50101, 2800), (50301, 3200), (50303, 5200), (50403, 5600),
            (50201, 3000), (50706, 15000), (50305, 9000), (50502, 3900), (50502, 4200), (50703, 5000),
        ];

    public static void Fill()
    {
        var model = GameIoc.FishTankViewModel;
        var now = CV_Time.GetNowDateTime();
        model.UpdateFishTanks([new() { aquarium_idx = 1, extend = 2, selected = true }, new() { aquarium_idx = 2, extend = 1 }]);
        // Each fish at an index divisible by 3 finished growing an hour ago; the others finish i
        // hours from now, so the one at index 4 has four hours left. The fish at index 2 is
        // locked.
        model.UpdateHaveFishes([.. Fishes.Select((fish, i) => new Fish
        {
            idx = i + 1,
            aquarium_idx = 1,
            fish_idx = fish.Fish,
            fish_length = fish.Length,
            coin = 120,
            max_growth_coin = 480,
            is_lock = i == 2,
            start_time = WireTime.Write(now.AddHours(-2)),
            created = WireTime.Write(now.AddHours(-2)),
            max_time = WireTime.Write(now.AddHours(i % 3 == 0 ? -1 : i)),
        })]);
    }
}
