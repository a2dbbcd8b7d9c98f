/*
 * Answers requests about the partners: who is chosen, their names, gifts, costumes, skills, cheers
 * and fish bowls. A request is checked against the account and the tables, anything it costs is
 * taken, and then the account's own objects are changed and put in the reply. Skills and cheers
 * rise through PayForStep, which allows one level at a time and takes the price before the new
 * level is stored. OnBoard, Bowl and InBag turn an id into something the player has or throw a
 * Refusal; the trip endpoints use the first two as well.
 */
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

static class PartnerEndpoints
{
    public static ReadPartnerInfoAllService.ResponseContext ReadAll(Visit visit, ReadPartnerInfoAllService.RequestContext _) => new()
    {
        partner_status = visit.Account.Partners, partenr_bag_filled = visit.Account.PartnerItems.Count, partner_inven = visit.Account.PartnerItems,
        user_cheer = visit.Account.Cheers, user_skill = visit.Account.Skills, user_costume = visit.Account.Costumes,
        user_fishbowl = visit.Account.Bowls,
    };

    // ---- the crew ----

    public static ChangePartnerService.ResponseContext Change(Visit visit, ChangePartnerService.RequestContext request)
    {
        var chosen = OnBoard(visit, request.partner_idx);
        // One pass sets the flag on the chosen partner and clears it on the others, so no two stay
        // selected.
        foreach (var partner in visit.AllOf(all => all.Partners)) partner.selected = partner == chosen;
        return new() { parner_info = visit.Account.Partners };
    }

    /// <summary>
    /// The reply has the new partner's bowls, which the client adds to those it has, but all partners' cheers, since it replaces those.
    /// </summary>
    public static AddPartnerService.ResponseContext Unlock(Visit visit, AddPartnerService.RequestContext request)
    {
        var account = visit.Account;
        // The item has to be an unlock ticket, it has to be for the very partner asked for, and
        // that partner needs a row in the table.
        if (visit.Tables.GetPartnerItem(request.item_idx) is not { ItemType: PartnerItemType.PartnerUnlock } ticket
            || ticket.PartnerMatch != request.partner_idx
            || visit.Tables.GetPartner(request.partner_idx) is not { } row)
            throw new Refusal(ResultCode.NotAllowed, "That brings nobody along.");
        // This comes before the payment, so that asking for a partner who is aboard doesn't use up
        // a ticket.
        if (visit.IsAboard(row.Index)) throw new Refusal(ResultCode.AboardAlready, "That partner is on board already.");
        visit.Pay(ticket.Index, 1);
        // The initializer runs from top to bottom, so AddPartner is done before the costumes,
        // skills and bowls are searched. Further down, it would leave those lists without whatever
        // it adds for the partner.
        return new()
        {
            partner_status = Crew.AddPartner(visit, row), user_cheer = account.Cheers,
            cur_costum = account.Costumes.FindAll(costume => costume.partner_idx == row.Index),
            user_skill = account.Skills.FindAll(skill => skill.partner_idx == row.Index),
            user_fishbowl = account.Bowls.FindAll(bowl => bowl.partner_idx == row.Index),
        };
    }

    public static PartnerNameChangeService.ResponseContext Rename(Visit visit, PartnerNameChangeService.RequestContext request)
    {
        var partner = OnBoard(visit, request.partner_idx);
        string name = NameRules.Tidy(request.change_name ?? "");
        // A name that is the same after tidying costs nothing and isn't checked against the rules.
        if (name == partner.name) return new() { partner_status = partner, player = visit.Player };
        if (!NameRules.IsPartnerName(name)) throw new Refusal(ResultCode.NameNotAllowed, "The name breaks the rules for names.");
        // The price depends on name_check as it was before this change. The flag is set below, so
        // later renames are priced with it on.
        var (currency, price) = NameRules.PartnerPrice(visit.Tables, partner.name_check);
        visit.Pay(currency, price);
        partner.name = name;
        partner.name_check = true;
        return new() { partner_status = partner, player = visit.Player };
    }

    // ---- the bag ----

    public static PartnerLevelUpService.ResponseContext GiveGifts(Visit visit, PartnerLevelUpService.RequestContext request)
    {
        var partner = OnBoard(visit, request.partner_idx);
        foreach (var gift in request.gift_items ?? [])
        {
            // The pattern turns down a null entry as well as a count of zero or less, so what
            // follows can rely on a positive count.
            if (gift is not { count: > 0 } || visit.Tables.GetPartnerItem(gift.item_idx) is not { ItemType: PartnerItemType.Gift } row)
                throw new Refusal(ResultCode.NotAllowed, "That is no gift.");
            visit.Pay(row.Index, gift.count);
            // The product is worked out as a long and capped, since it can outgrow an int: 50,000
            // experience times 50,000 gifts is 2,500,000,000, which becomes 2,147,483,647 instead
            // of wrapping to a negative number.
            visit.AddPartnerExp(partner, (int)Math.Min((long)row.GetExp * gift.count, int.MaxValue));
            visit.Did(MissionActionType.PartnerPresentPartnerAnyNoneNone, gift.count, partner.partner_idx);
        }
        return new() { partner_status = partner, partner_inven = visit.Account.PartnerItems };
    }

    public static SellPartnerItemService.ResponseContext Sell(Visit visit, SellPartnerItemService.RequestContext request)
    {
        // The id is that of the entry in the bag, not the item's index in the tables. InBag
        // returns both the entry, to take away, and its row, for the price.
        var (item, row) = InBag(visit, request.partner_item_idx);
        if (row.ItemSalesPossible == 0) throw new Refusal(ResultCode.NotAllowed, "Nobody buys that.");
        visit.TakeOne(item);
        // The gains are dropped because the reply has room for the player only.
        visit.Give(row.SalesCostIndex, row.SalesCost, new());
        return new() { player = visit.Player };
    }

    // ---- costumes ----

    /// <summary>Adds a costume to the partner's wardrobe, without putting it on.</summary>
    public static RegisterCostumeService.ResponseContext GiveCostume(Visit visit, RegisterCostumeService.RequestContext request)
    {
        var partner = OnBoard(visit, request.partner_idx);
        var (item, row) = InBag(visit, request.item_idx);
        if (!PartnerRules.IsCostume(row.ItemType)) throw new Refusal(ResultCode.NotAllowed, "That is nothing to wear.");
        // A costume belongs to one partner, and its row names which.
        if (row.PartnerMatch != partner.partner_idx) throw new Refusal(ResultCode.ForAnotherPartner, "That does not fit.");
        if (visit.IsInWardrobe(row.Index))
            throw new Refusal(ResultCode.LimitReached, "That hangs in the wardrobe already.");
        // The costume leaves the bag after all checks have passed, so a refused request doesn't
        // lose it. It also brings the partner experience, like a gift.
        visit.TakeOne(item);
        visit.AddPartnerExp(partner, row.GetExp);
        return new() { cur_costum = Crew.AddCostume(visit, partner.partner_idx, row), partner_status = partner };
    }

    /// <summary>The reply has the costumes of all partners, since the client locks those that are missing there.</summary>
    public static ChangeCostumeService.ResponseContext Dress(Visit visit, ChangeCostumeService.RequestContext request)
    {
        var costumes = visit.Account.Costumes;
        var chosen = costumes.Find(costume => costume.partner_idx == request.partner_idx && costume.item_idx == request.item_idx)
            ?? throw new Refusal(ResultCode.NotOwned, "That is not in the wardrobe.");
        // Costumes are worn one per item_type. Putting one on takes off the partner's others of
        // that type, and leaves those of other types and other partners as they are.
        foreach (var costume in visit.AllOf(all => all.Costumes)
            .Where(costume => costume.partner_idx == chosen.partner_idx && costume.item_type == chosen.item_type))
            costume.equip = costume == chosen;
        return new() { cur_costum = costumes };
    }

    // ---- skills and cheers ----

    public static ReleasePassiveSkillService.ResponseContext RaisePassiveSkill(
        Visit visit, ReleasePassiveSkillService.RequestContext request)
    {
        // An unknown skill_idx gives a null step, which RaiseSkill refuses. The active and auto
        // skills below work the same way and differ in the table they read and the type they
        // store.
        var skill = RaiseSkill(visit, ePartnerSkillType.Passive, visit.Tables.GetPartnerSkillPassive(request.skill_idx)?.Step);
        return new() { user_skill = skill, player = visit.Player, items = [], partner_inven = visit.Account.PartnerItems };
    }

    public static ReleaseActiveSkillService.ResponseContext RaiseActiveSkill(Visit visit, ReleaseActiveSkillService.RequestContext request)
    {
        var skill = RaiseSkill(visit, ePartnerSkillType.ActiveSkill, visit.Tables.GetPartnerSkillActive(request.skill_idx)?.Step);
        return new() { user_skill = skill, player = visit.Player, items = [], partner_inven = visit.Account.PartnerItems };
    }

    public static ReleaseAutoSkillService.ResponseContext RaiseAutoSkill(Visit visit, ReleaseAutoSkillService.RequestContext request)
    {
        var skill = RaiseSkill(visit, ePartnerSkillType.AutoSkill, visit.Tables.GetPartnerSkillAuto(request.skill_idx)?.Step);
        return new() { user_skill = skill, player = visit.Player, items = [], partner_inven = visit.Account.PartnerItems };
    }

    public static ReleaseActiveSkillBuffService.ResponseContext UnlockActiveSkillBuff(
        Visit visit, ReleaseActiveSkillBuffService.RequestContext request)
    {
        // The row is found by the buff's own id. Its TargerSkillId is the skill that the buff
        // depends on, and CondSkillLv the level which that skill must have reached.
        var row = visit.Tables.PartnerSkillActiveBuff.GetItemBySkillId(request.skill_buff_id) ?? throw NoSuchStep();
        // Nothing is paid for a buff, so the reply doesn't carry the player or the bag.
        var buff = UnlockBuff(visit, ePartnerSkillType.ActiveSkill, row.PartnerIdx, row.TargerSkillId, row.CondSkillLv, row.SkillId);
        return new() { user_skill = buff };
    }

    public static ReleaseAutoSkillBuffService.ResponseContext UnlockAutoSkillBuff(
        Visit visit, ReleaseAutoSkillBuffService.RequestContext request)
    {
        var row = visit.Tables.PartnerSkillAutoBuff.GetItemBySkillId(request.skill_buff_id) ?? throw NoSuchStep();
        var buff = UnlockBuff(visit, ePartnerSkillType.AutoSkill, row.PartnerIdx, row.TargerSkillId, row.CondSkillLv, row.SkillId);
        return new() { user_skill = buff };
    }

    public static CheerUpService.ResponseContext RaiseCheer(Visit visit, CheerUpService.RequestContext request)
    {
        // An index without a row and a row without a step are both refused here.
        var step = visit.Tables.GetPartnerCheer(request.cheer_idx)?.Step ?? throw NoSuchStep();
        var cheers = visit.Account.Cheers;
        var cheer = cheers.Find(cheer => cheer.cheer_id == step.SkillId);
        // A cheer not learned yet counts as level 0, so its first step has to be the one to level
        // 1. The payment comes before the cheer is added, and a refusal leaves no cheer behind.
        PayForStep(visit, step, cheer?.cheer_lv ?? 0);
        if (cheer == null)
        {
            // This has to be found out before the new cheer is added, or the new one would count
            // as another and none would be chosen.
            bool isFirst = !cheers.Exists(other => other.partner_idx == step.PartnerIndex);         // a partner's first cheer is chosen at once
            cheers.Add(cheer = new() { index = visit.NextId(), partner_idx = step.PartnerIndex, cheer_id = step.SkillId, selected_cheer = isFirst });
        }
        cheer.cheer_lv = step.Level;
        visit.Did(MissionActionType.PartnerCheeringPartnerAnyNoneNone, which: step.PartnerIndex);
        return new() { user_cheer = cheer, player = visit.Player, items = [], partner_inven = visit.Account.PartnerItems };
    }

    public static CheerUseService.ResponseContext UseCheer(Visit visit, CheerUseService.RequestContext request)
    {
        // The search is limited to the partner's own cheers, so another partner's cheer_id is
        // refused and the choices of other partners stay untouched.
        var cheers = visit.Account.Cheers.FindAll(cheer => cheer.partner_idx == request.partner_idx);
        var chosen = cheers.Find(cheer => cheer.cheer_id == request.cheer_id)
            ?? throw new Refusal(ResultCode.NotOwned, "That cheer is still to be learned.");
        foreach (var cheer in cheers) cheer.selected_cheer = cheer == chosen;
        return new() { user_cheer = chosen };
    }

    static UserPartnerSkill RaiseSkill(Visit visit, ePartnerSkillType type, PartnerStep? step)
    {
        if (step == null) throw NoSuchStep();
        var skill = Skill(visit, step.PartnerIndex, step.SkillId);
        // Payment comes before AddSkill, so a skill that can't be paid for isn't added at level 0.
        PayForStep(visit, step, skill?.skill_reinforce_lv ?? 0);
        skill ??= Crew.AddSkill(visit, step.PartnerIndex, type, step.SkillId);
        skill.skill_reinforce_lv = step.Level;
        return skill;
    }

    static UserPartnerSkill UnlockBuff(Visit visit, ePartnerSkillType type, int partner, int skillId, int skillLevel, int buffId)
    {
        // A skill that isn't learned gives null, and comparing null with >= is false, so the
        // negation refuses it too. Turned round to a plain <, the test would let it through. With
        // a skillLevel of 5, no skill and level 4 are refused, and level 5 passes.
        if (!(Skill(visit, partner, skillId)?.skill_reinforce_lv >= skillLevel))
            throw new Refusal(ResultCode.NotAllowed, "The skill has to grow first.");
        // A buff that is unlocked already is returned as it is, so asking twice doesn't add a
        // second entry.
        return Skill(visit, partner, buffId) ?? Crew.AddSkill(visit, partner, type, buffId);
    }

    // Takes what the step to the next level of a skill or cheer costs. `level` is that of the skill or cheer now, and 0 before it is learned. Only
    // learning it asks for a level of the partner.
    static void PayForStep(Visit visit, PartnerStep step, int level)
    {
        // Levels can't be skipped or bought twice: at level 2 the step to 3 is the one that
        // passes, and those to 2 and 4 are refused.
        if (step.Level != level + 1) throw NoSuchStep();
        // OnBoard runs whatever the level is, so the partner has to be aboard for later steps too,
        // even though their own level no longer matters then.
        if (OnBoard(visit, step.PartnerIndex).level < step.PartnerLevel && level == 0)
            throw new Refusal(ResultCode.NotAllowed, "The partner has to grow first.");
        foreach (var material in step.Materials) visit.Pay(material.ItemIndex, material.Count);
        visit.Pay(step.CostType, step.CostCount);
    }

    static Refusal NoSuchStep() => new(ResultCode.NotAllowed, "That is not the next step.");

    static UserPartnerSkill? Skill(Visit visit, int partner, int skillId) =>
        visit.Account.Skills.Find(skill => skill.partner_idx == partner && skill.skill_id == skillId);

    // ---- fish bowls ----

    public static PartenrFishBowlChangeService.ResponseContext ChangeBowl(Visit visit, PartenrFishBowlChangeService.RequestContext request)
    {
        var chosen = Bowl(visit, request.partner_idx, request.fishbowl_id);
        // Other partners' bowls are filtered out, so each partner keeps a choice of their own.
        foreach (var bowl in visit.AllOf(all => all.Bowls).Where(bowl => bowl.partner_idx == request.partner_idx))
            bowl.selected = bowl == chosen;
        return new() { user_fishbowl = [.. visit.Account.Bowls.Where(bowl => bowl.partner_idx == request.partner_idx)] };
    }

    public static PartnerFishBowlRewardService.ResponseContext EmptyBowl(Visit visit, PartnerFishBowlRewardService.RequestContext request)
    {
        var bowl = Bowl(visit, request.partner_idx, request.fishbowl_id);
        // The row is looked up with the player's level as well as the bowl's id, so the points a
        // bowl needs are read anew with every request. A bowl without a row counts as not full.
        if (PartnerRules.FishBowl(visit.Tables, bowl.fish_bowl_id, visit.Player.level) is not { } row || bowl.cur_point < row.CondFishPoint)
            throw new Refusal(ResultCode.NotAllowed, "The bowl is not full.");
        // Points above the need stay in the bowl: with 130 points and a need of 100, 30 are left
        // for the next time.
        bowl.cur_point -= row.CondFishPoint;
        var gains = new Gains();
        visit.GiveFromGroup(row.DropTypeMatch, gains);
        visit.Did(MissionActionType.PartnerBowlRewardPartnerAnyNoneNone, which: bowl.partner_idx);
        return new()
        {
            player = visit.Player,
            drop_currencies = gains.Currencies, drop_items = gains.Items, drop_partner_invens = gains.PartnerItems, drop_gifts = [],
            user_fishbowl = bowl,
        };
    }

    // ---- what the player has ----

    internal static Partner OnBoard(Visit visit, int index) =>
        visit.Account.Partners.Find(partner => partner.partner_idx == index)
            ?? throw new Refusal(ResultCode.NotOwned, "That partner is not on board.");

    /// <summary>
    /// Both ids have to match, so a bowl of another partner is refused.
    /// </summary>
    internal static UserPartnerFishBowl Bowl(Visit visit, int partner, int id) =>
        visit.Account.Bowls.Find(bowl => bowl.partner_idx == partner && bowl.fish_bowl_id == id)
            ?? throw new Refusal(ResultCode.NotOwned, "The partner has no such bowl.");

    /// <summary>
    /// An entry whose item has no row in the tables is refused like one that isn't there, so
    /// callers get both parts or none.
    /// </summary>
    static (PartnerInven, tb_PartnerItemEx) InBag(Visit visit, int id) =>
        visit.Account.PartnerItems.Find(item => item.idx == id) is { } item && visit.Tables.GetPartnerItem(item.item_idx) is { } row
            ? (item, row)
            : throw new Refusal(ResultCode.NotOwned, "There is no such thing in the partners' bag.");
}
