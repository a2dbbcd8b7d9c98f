using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

/// <summary>
/// Fishing in a cup, where everybody fights the same kind of fish. A landed fish can't be sold or kept: it goes back into the water. What goes on in
/// the cup's stage outside the cup, such as a lost fish or a predator's rate, stays as it is.
/// </summary>
static class CupFishing
{
    public static BitingFishService.ResponseContext Bite(Visit visit, int index)
    {
        var account = visit.Account;
        var tables = visit.Tables;
        var cup = CupEndpoints.Running(visit, index).Cup;
        if (!account.Cups.TryGetValue(index, out var entry)) throw new Refusal(ResultCode.NotAllowed, "The player has not entered the cup.");
        visit.Pay((int)eConsumeItem.Hook, cup.CostIndex == (int)eConsumeItem.Hook ? cup.CostCount : tables.GetStage(cup.Stage)!.CostHook);
        if (!entry.HasPlayed) visit.Did(MissionActionType.ContestPlayContestAnyNoneNone);
        entry.HasPlayed = true;
        var fish = Bites.Measure(visit, tables.GetFish(cup.FishIndex)!, tables.GetStage(cup.Stage)!);
        account.Bite = new()
        {
            Stage = cup.Stage, Cup = index, Time = visit.Now,
            Fish = new() { stage_idx = cup.Stage, bait_fish_idx = cup.FishIndex, bite_fish = fish },
        };
        FishingEndpoints.WearGear(visit);
        return new()
        {
            biteFish = account.Bite.Fish, player = visit.Player, equip_items = [.. account.Items.Where(item => item.is_equip)],
            server_time = WireTime.Write(visit.Now),
        };
    }

    public static FishingSuccService.ResponseContext Land(Visit visit, Bite bite, FishingSuccService.RequestContext request, int oldBest)
    {
        var date = CupCalendar.Find(visit.Tables, bite.Cup);
        if (date != null && IsTooShort(date.Cup, visit.Now - bite.Time, request.fgt_dur))
            throw new Refusal(ResultCode.NotAllowed, "No fight is that short.");
        int length = bite.Fish.bite_fish.fish_length;
        visit.Account.Bite = null;
        var reply = new FishingSuccService.ResponseContext
        {
            player = visit.Player, partner_status = visit.SelectedPartner, after_landing = new(), player_max_length = Math.Max(oldBest, length),
            player_biting_is_new = oldBest == 0, player_biting_is_best = length > oldBest, mc_rankings = [],
        };
        if (date == null) return reply;                  // the timetable has changed since the bite, and has no such cup
        if (visit.Now < date.Result) KeepBest(visit.World.Cups[bite.Cup].Scores, visit.Id, date.Cup, request, length);
        var all = CupEndpoints.Standing(visit, date);
        reply.mc_ranking_wr = all.FirstOrDefault();
        reply.mc_rankings = CupEndpoints.Leaders(visit, all);
        return reply;
    }

    // The client measures the fight, and may send a time that can't be true. A long time may be due to a pause, but a very short one is impossible:
    // even with endless strength a fish takes over 5 s, and a cup for the most damage (QKX) goes on until its time is up. `passed` is the server's
    // own measure; it is negative when the clock was set back, and then proves nothing.
    static bool IsTooShort(tb_Mastercup cup, TimeSpan passed, int fightMilliseconds)
    {
        const int Shortest = 3;
        var least = TimeSpan.FromSeconds(cup.MastercupType == (int)eMasterCupType.QKX ? 0.9 * cup.LimitTime : Shortest);
        if (passed >= TimeSpan.Zero && passed < least) return true;
        return cup.MastercupType == (int)eMasterCupType.TIME_ATTACK && fightMilliseconds < Shortest * 1000;
    }

    // Keeps the player's best score. In a race that is the least, as the score is the time.
    static void KeepBest(Dictionary<long, int> scores, long player, tb_Mastercup cup, FishingSuccService.RequestContext request, int length)
    {
        bool isRace = cup.MastercupType == (int)eMasterCupType.TIME_ATTACK;
        int score = (eMasterCupType)cup.MastercupType switch
        {
            eMasterCupType.QKX => request.fish_deal,
            eMasterCupType.BIG_FISH => length,
            _ => request.fgt_dur,
        };
        if (score <= 0) return;
        if (scores.TryGetValue(player, out int best)) score = isRace ? Math.Min(best, score) : Math.Max(best, score);
        scores[player] = score;
    }
}
