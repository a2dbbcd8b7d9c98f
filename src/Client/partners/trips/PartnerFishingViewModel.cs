using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Whether the partner is away fishing, or back with a fish.</summary>
public enum PartnerFishingFightingState { Fighting = 2, Result }

/// <summary>
/// Waters where partners can fish alone. A trip costs CostHook hooks. The player may pay up to HookMaxMultiple times as many, which
/// multiplies the experience and the coins.
/// </summary>
public sealed record PartnerFishingStageDesc(tb_Stage Stage, int HookMaxMultiple)
{
    public int CostHook => Stage.CostHook;
}

/// <summary>A trip that has begun.</summary>
public sealed record PartnerFishingFightingDesc(PartnerBitingInfo BitingInfo)
{
    readonly DateTime _end = BitingInfo.GetEndTime();

    public TimeSpan RemainTime => BitingInfo.timepassing ? TimeSpan.Zero : _end - CV_Util.GetNowDateTime();
    public PartnerFishingFightingState State =>
        RemainTime > TimeSpan.Zero ? PartnerFishingFightingState.Fighting : PartnerFishingFightingState.Result;
}

/// <summary>
/// The fishing trips of the partners. A trip occupies one of the player's partner rods, but not the partner, who can do other things
/// meanwhile. It ends when the player has chosen what to do with the fish.
/// </summary>
public class PartnerFishingViewModel
{
    readonly List<PartnerFishingFightingDesc> _fightingDescList = [];

    static PartnerViewModel Partners => GameIoc.PartnerViewModel;

    public PartnerFishingStageDesc[] GetFishingStages() =>
    [
        .. from index in tb_PartnerFishing.Objects.Select(row => row.StageIndex).Distinct()
           let stage = TableData.Instance.GetStage(index)
           where stage != null
           select new PartnerFishingStageDesc(stage, tb_PartnerFishing.Manager.GetHookMaxMultiple(index)),
    ];

    public PartnerFishingFightingDesc[] GetFightingList(int stageIndex) =>
        [.. _fightingDescList.Where(trip => trip.BitingInfo.stage_idx == stageIndex)];
    public bool IsAnyBack(int stageIndex) =>
        _fightingDescList.Exists(trip => trip.BitingInfo.stage_idx == stageIndex && trip.State == PartnerFishingFightingState.Result);
    /// <summary>A rod is in use until the player has chosen what to do with the fish.</summary>
    public int GetUsedRodAmount() => _fightingDescList.Count;

    // Plans a single reminder for when the last partner is back.
    void Remind()
    {
        var longest = _fightingDescList.Select(trip => trip.RemainTime).DefaultIfEmpty().Max();
        LiveOpsWrapper.Instance.RegisterLocalPush("Push/Push_PartnerFishing_End", (int)longest.TotalSeconds, ePushId.CompletePartnerFishing);
    }

    // ---- sending partners out ----

    public WaitForResponse RequestFishing() => PartnerReadBitingService.Spawn().Request().OnSuccess(reply =>
    {
        _fightingDescList.Clear();
        _fightingDescList.AddRange((reply.biting_info ?? []).Select(trip => new PartnerFishingFightingDesc(trip)));
        Remind();
    });

    public WaitForResponse RequestFishingCasting(int stageIndex, int partnerIndex, int hookMultiple)
    {
        var service = PartnerFishingCastingService.Spawn();
        service.Context.stage_idx = stageIndex;
        service.Context.partner_idx = partnerIndex;
        service.Context.hook_multiple = hookMultiple;
        return service.Request().OnSuccess(reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            reply.biting_info.stage_idx = stageIndex;    // the reply may leave it out, and the trip would be in no list
            _fightingDescList.Add(new(reply.biting_info));
            Remind();
            FacebookWrapper.Instance.LogEvent(eFacebookEventType.Partner, eFacebookEventParam.Partner_Fishing, 0);
        });
    }

    /// <summary>Ends a trip at once. That costs a ticket, or coral when the player has no ticket.</summary>
    public WaitForResponse RequestFishingImmediateComplete(PartnerFishingFightingDesc trip)
    {
        const int ticket = CV_Define.PARTNER_FISHING_INSTANT_COMPLETION_ITEM_INDEX;
        bool isTicket = Possessions.Count(ticket) > 0;
        var service = PartnerFishingEndService.Spawn();
        service.Context.idx = trip.BitingInfo.idx;
        service.Context.cost_check = isTicket ? 1 : 0;
        return service.Request().OnSuccess(reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            if (isTicket) GameIoc.InventoryViewModel.RemoveStackItemCount(ticket, 1);
            trip.BitingInfo.timepassing = true;
            Remind();
        });
    }

    /// <summary>Fetches what was caught. The caller shows it from the reply.</summary>
    public WaitForResponse<PartnerFishingResultService.ResponseContext> RequestFishingResult(PartnerFishingFightingDesc trip)
    {
        var service = PartnerFishingResultService.Spawn();
        service.Context.idx = trip.BitingInfo.idx;
        return service.Request();
    }

    // ---- what the player can do with the fish. The popup goes on after a refusal, too, which takes an OnError: see OnErrorContinueWith ----

    public WaitForResponse RequestFishingAddBowl(int idx, int partnerIndex, int fishbowlId)
    {
        var service = PartnerFishBowlAddService.Spawn();
        service.Context.idx = idx;
        service.Context.partner_idx = partnerIndex;
        service.Context.fishbowl_id = fishbowlId;
        return service.Request().OnSuccess(reply =>
        {
            Settle(idx, reply.player, reply.drop_items, reply.drop_partner_invens, reply.partner_status);
            Partners.ReplaceFishbowl(reply.user_fishbowl);
        }).OnError(refusal => NetworkService.DefaultErrorHandler(refusal));
    }

    public WaitForResponse RequestFishingPut(int idx)
    {
        var service = PartnerFishingPutService.Spawn();
        service.Context.idx = idx;
        return service.Request().OnSuccess(reply =>
        {
            Settle(idx, reply.player, reply.drop_items, reply.drop_partner_invens, reply.partner_status);
            GameIoc.FishTankViewModel.AddHaveFish(reply.fish);
        }).OnError(refusal => NetworkService.DefaultErrorHandler(refusal));
    }

    public WaitForResponse RequestFishingSell(int idx)
    {
        var service = PartnerSellCaughtFishService.Spawn();
        service.Context.idx = idx;
        return service.Request()
            .OnSuccess(reply => Settle(idx, reply.player, reply.drop_items, reply.drop_partner_invens, reply.partner_status))
            .OnError(refusal => NetworkService.DefaultErrorHandler(refusal));
    }

    // Ends a trip, and takes over what the server replied.
    void Settle(int idx, Player player, List<Item>? items, List<PartnerInven>? partnerItems, Partner partner)
    {
        _fightingDescList.RemoveAll(trip => trip.BitingInfo.idx == idx);
        Possessions.Receive(player, items, partnerItems);
        Partners.ReplacePartner(partner, isNew: false);
    }
}
