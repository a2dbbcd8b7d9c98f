using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

/// <summary>Which fish bites, how large it is, and whether a predator comes for it.</summary>
static class Bites
{
    const int SoughtBoss = 3;                            // how much more often a boss bites while a mission asks for it

    /// <summary>
    /// Chooses the fish that bites. When a predator comes, a common fish bites first (bait_fish_idx), and the predator (bite_fish) takes its place
    /// during the fight.
    /// </summary>
    public static BiteFish ChooseFish(Visit visit, tb_Stage stage, bool isPredatorComing)
    {
        var all = stage.FishIndex.Select(index => visit.Tables.GetFish(index)).OfType<tb_FishEx>().ToList();
        const int RarestBait = 2;
        var fish = Draw(visit, stage.Index, all.Where(fish => !isPredatorComing || (fish.Predator == 0 && fish.Rarity <= RarestBait)));
        var predator = isPredatorComing ? Draw(visit, stage.Index, all.Where(fish => fish.Predator == 1)) : null;
        return new()
        {
            stage_idx = stage.Index, is_predator = predator == null ? 0 : 1,
            bait_fish_idx = fish!.Index, bite_fish = Measure(visit, predator ?? fish, stage),
        };
    }

    /// <summary>Draws one of the fish, by their rates in this stage. The player's luck raises the rates, each up to its limit.</summary>
    public static tb_Fish? Draw(Visit visit, int stage, IEnumerable<tb_Fish> fishes)
    {
        float luck = 1 + visit.Ability(eAbilityType.RareRate);
        var rates = visit.Tables.FishRarityRate.Where(row => row.StageIndex == stage).ToLookup(row => row.FishIndex);
        return visit.Random.Draw(fishes.Where(fish => !IsStillHidden(visit, fish)), RateOf);

        float RateOf(tb_Fish fish)
        {
            float rate = rates[fish.Index].FirstOrDefault() is { } row ? Math.Min(row.Rate * luck, Math.Max(row.Rate, row.LimitRate)) : 1;
            return IsBossOfMission(visit, fish, eMissionStatus.Progress) ? rate * SoughtBoss : rate;
        }
    }

    // A boss keeps away while the mission that tells of it waits to be accepted. One that the player has caught before comes all the same.
    static bool IsStillHidden(Visit visit, tb_Fish fish) =>
        !visit.Account.BestLengths.ContainsKey(fish.Index) && IsBossOfMission(visit, fish, eMissionStatus.Wait);

    static bool IsBossOfMission(Visit visit, tb_Fish fish, eMissionStatus status) => fish.Boss == 1
        && visit.Account.Missions.Exists(mission => mission.Is(eMissionType.Stage) && mission.Is(status)
            && visit.Tables.GetMissionGroup(mission.group_idx) is { ActionIndex: (int)MissionActionType.FishCaughtFishCertainNoneNone } group
            && group.Attr1Value == fish.Index);

    /// <summary>Draws the length of a fish, and what it is worth. Small ones are common; gear for big fish makes large ones less rare.</summary>
    public static BiteFishInfo Measure(Visit visit, tb_Fish fish, bool withCapsules)
    {
        double size = Math.Pow(visit.Random.NextDouble(), 2 / (1 + visit.Ability(eAbilityType.BigFishRate, withCapsules)));
        var bonus = visit.Tables.LengthAddReward.FirstOrDefault(row => row.Percent == (int)(size * 100));
        return new()
        {
            fish_idx = fish.Index, fish_rarity = fish.Rarity, fish_length = fish.MinLength + (int)((fish.MaxLength - fish.MinLength) * size),
            exp = (int)(fish.Exp * (1 + (bonus?.ExpIncrease ?? 0) / 100f) * (1 + visit.Ability(eAbilityType.AddExpRate, withCapsules))),
            coin = (int)(fish.Coin * (1 + (bonus?.CoinIncrease ?? 0) / 100f) * (1 + visit.Ability(eAbilityType.AddCoinRate, withCapsules))),
        };
    }

    /// <summary>
    /// Measures a fish that the player fights. Whoever has outgrown the stage gets less experience. That is taken off here and not at the landing, as
    /// the game shows the experience of the bite beside the landed fish.
    /// </summary>
    public static BiteFishInfo Measure(Visit visit, tb_Fish fish, tb_Stage stage)
    {
        var measured = Measure(visit, fish, withCapsules: true);
        measured.exp = FishingRules.Reduced(measured.exp, FishingRules.StagePenalty(visit.Tables, stage, visit.Player.level)?.XpDec);
        return measured;
    }

    /// <summary>Pays for one use of the radar, and tells whether a predator comes. With each use in vain the chance grows, until one comes.</summary>
    public static bool UseRadar(Visit visit, StageState state, int stage, int radarType, int costType, out Item? ticket)
    {
        ticket = null;
        if (Predation(visit, stage, radarType) is not { } row) throw new Refusal(ResultCode.NotAllowed, "The radar finds nothing there.");
        if (costType == (int)eRadarCostType.Ticket)
        {
            ticket = visit.Account.Items.Find(item => item.item_idx == row.TicketIndex);
            visit.Pay(row.TicketIndex, row.TicketCount);
        }
        else visit.Pay(row.CostIndex, row.CostCount);
        visit.Did(MissionActionType.StageRadarUseStageAnyNoneNone, which: stage);

        var rates = state.PredatorRate = PredatorRate(visit, stage);
        ref int rate = ref radarType == 0 ? ref rates.rate_0 : ref rates.rate_1;
        bool comes = visit.Random.Next(100) < rate;
        rate = comes ? row.StartRate : Math.Min(rate + row.FailAddrate, row.MaxRate);
        return comes;
    }

    static tb_PredationInfo? Predation(Visit visit, int stage, int radarType) =>
        visit.Tables.PredationInfo.FirstOrDefault(row => row.StageIndex == stage && row.RadarType == radarType);

    public static PredatorRateInfo PredatorRate(Visit visit, int stage) =>
        visit.Account.StageOf(stage).PredatorRate
        ?? new() { rate_0 = Predation(visit, stage, 0)?.StartRate ?? 0, rate_1 = Predation(visit, stage, 1)?.StartRate ?? 0 };
}
