/*
 * Changes a player's state directly instead of having it earned in play. LogInAs works on the
 * Door, as it picks the account; the rest take a Visit and alter its account in place. Where a
 * request names something that the tables or the account lack, the method either refuses before it
 * has changed anything or, in SetTotals, skips that one number. Goods go through Visit.Give, which
 * notes them in a Gains for the reply.
 */
using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>For developers. Game refuses all of these unless the server was started with its developer switch.</summary>
static class CheatEndpoints
{
    const int MostSlots = 1000;                          // in a fish tank

    public static CheatGameRunService.ResponseContext LogInAs(Door door, CheatGameRunService.RequestContext request)
    {
        if (door.Store.FindAccountByNickname(request.nickname ?? "") is not { } account)
            throw new Refusal(ResultCode.UnknownAccount, "Nobody has that name.");
        door.LetIn(account);
        return new() { nickname = request.nickname };
    }

    /// <summary>Sets the player's numbers to those of the request. Where the request has 0, the number stays as it is.</summary>
    public static CheatService.ResponseContext SetTotals(Visit visit, CheatService.RequestContext request)
    {
        // Negative values are ignored like 0, so a total can't be set to 0 this way.
        static void Set(ref int total, int value) { if (value > 0) total = value; }

        var player = visit.Player;
        // A level that the tables lack is skipped. Level and exp come from the same row, so that
        // they agree, and both have to be set before AddExp looks at them.
        if (visit.Tables.GetCharacterInfo(request.level) is { } level)
        {
            player.level = level.Index;
            player.exp = level.TotalExp;
            visit.AddExp(0);                             // brings the tiers that come with the level
        }
        if (request.grade > 0 && visit.Tables.UserGradeLevel.GetItemByGradeLevel(request.grade) is { } grade)
        {
            player.grade = request.grade;
            player.grade_exp = grade.TotalExp;
        }
        // Comes after AddExp, so that a requested tier replaces the one that came with the level.
        if (request.tier > 0 && visit.Tables.GetTier(request.tier) != null) player.tier = request.tier;
        Set(ref player.coin, request.coin);
        Set(ref player.pearl, request.pearl);
        Set(ref player.coral, request.coral);
        Set(ref player.hook, request.hook);
        int slots = Math.Min(request.max_fish, MostSlots);
        // Only the first tank grows, and none shrinks. Raising extend step by step keeps it in
        // accord with slot_count, which may end above the wish: if the steps gave 20 and then 30
        // slots, a request for 25 would end at 30. The loop relies on SlotCount growing with
        // extend.
        if (slots > 0 && visit.Account.Aquariums is [var tank, ..] && visit.Tables.GetFishTank(tank.aquarium_idx) is { } row)
            while (tank.slot_count < slots) tank.slot_count = FishTankRules.SlotCount(row, ++tank.extend);
        // Unlike the totals above, this amount is given of each material, not set. The Gains are
        // dropped, so the reply doesn't list them.
        if (request.material > 0)
            foreach (var material in visit.Tables.Item.Where(item => item.ItemType == (int)CV_Enum.eItemType.Material))
                visit.Give(material.Index, request.material, new());
        return new() { player = player };
    }

    /// <summary>Puts a fish of the wanted kind and size on the hook.</summary>
    public static CheatBitingFishService.ResponseContext Bite(Visit visit, CheatBitingFishService.RequestContext request)
    {
        if (visit.Tables.GetFish(request.fish_index) is not { } row || visit.Tables.GetStage(request.stage_idx) == null)
            throw new Refusal(ResultCode.NotAllowed, "There is no such fish or stage.");
        var fish = new BiteFish
        {
            stage_idx = request.stage_idx, bait_fish_idx = row.Index,
            bite_fish = new() { fish_idx = row.Index, fish_rarity = row.Rarity, fish_length = request.fish_size, exp = row.Exp, coin = row.Coin },
        };
        // A fish that was landed before is sold first, and only then does the new one take the
        // hook.
        if (visit.Account.Landed != null) FishingEndpoints.Sell(visit);
        visit.Account.Bite = new() { Stage = request.stage_idx, Fish = fish };
        return new()
        {
            biteFish = fish, player = visit.Player, equip_items = [.. visit.Account.Items.Where(item => item.is_equip)],
            server_time = WireTime.Write(visit.Now),
        };
    }

    public static CheatItemInsertService.ResponseContext Insert(Visit visit, CheatItemInsertService.RequestContext request)
    {
        // The index may be from either table, as Give handles items and partner items alike.
        if (visit.Tables.GetItem(request.item_idx) == null && visit.Tables.GetPartnerItem(request.item_idx) == null)
            throw new Refusal(ResultCode.NotAllowed, "There is no such item.");
        var gains = new Gains();
        // A count of 0 or less gives 1, and 5000 gives 1000.
        visit.Give(request.item_idx, Math.Clamp(request.item_count, 1, 1000), gains);
        // One index was given, so the first entry of each list is enough; the kinds that Give
        // didn't add stay empty.
        return new()
        {
            item = gains.Items.FirstOrDefault(), partner_inven = gains.PartnerItems.FirstOrDefault(), supply_box = gains.Boxes.FirstOrDefault(),
        };
    }

    public static CheatItemReinForceService.ResponseContext Reinforce(Visit visit, CheatItemReinForceService.RequestContext request)
    {
        // The request names the owned piece by its idx, not the kind of item, which is item_idx.
        var item = visit.Account.Items.Find(item => item.idx == request.user_item_idx)
            ?? throw new Refusal(ResultCode.NotOwned, "There is no such item in the bag.");
        // The ceiling is the number of reinforcement rows for the item's type: with 10 rows, a
        // request for 15 gives 10, and one for -1 gives 0.
        item.reinforce = Math.Clamp(request.reinforce_count, 0,
            visit.Tables.ItemReinforce.GetItemReinforceList(visit.Tables.GetItem(item.item_idx)?.ReinforceType ?? 0).Length);
        return new() { item = item };
    }

    public static CheatPartnerLevelService.ResponseContext SetPartnerLevel(Visit visit, CheatPartnerLevelService.RequestContext request)
    {
        var partner = visit.SelectedPartner;
        // Rows are found by partner and level together, so a level counts only if this partner has
        // it. Its TotalExp goes along, to keep exp in step with the level.
        if (visit.Tables.PartnerStatus.GetItem(partner.partner_idx, request.change_lv) is not { } status)
            throw new Refusal(ResultCode.LimitReached, "There is no such level.");
        partner.level = status.PartnerLevel;
        partner.exp = status.TotalExp;
        return new() { partner = partner };
    }

    /// <summary>Lets the reward of a mission wait, as if everything for it had been done.</summary>
    public static CheatMissionClearService.ResponseContext ClearMission(Visit visit, CheatMissionClearService.RequestContext request)
    {
        var mission = visit.FindMission(request.mission_idx) ?? throw new Refusal(ResultCode.NotAllowed, "There is no such mission.");
        visit.Clear(mission);
        return new() { mission = mission };
    }
}
