/*
 * Answers the list of stages, with the player's progress in each, and pays the reward of a stage
 * that has at least three stars. Both count the stars through the same helper, from the fish for
 * which the account has a best length, while the account's state of the stage remembers that the
 * reward was taken.
 */
using Brinecast.Contract;

namespace Brinecast.Server;

static class StageEndpoints
{
    public static StageSelectService.ResponseContext List(Visit visit, StageSelectService.RequestContext _) => new()
    {
        stage_idxes = [.. visit.Tables.Stage.Select(stage => stage.Index)],
        stage_extras = [.. visit.Tables.Stage.Select(stage => Describe(visit, stage))],
    };

    public static StageClearRewardService.ResponseContext TakeReward(Visit visit, StageClearRewardService.RequestContext request)
    {
        // An index that the tables lack and a stage with too few stars end in the same refusal.
        if (visit.Tables.GetStage(request.stage_idx) is not { } stage || Stars(visit, stage) < 3)
            throw new Refusal(ResultCode.NotAllowed, "The stage does not have all its stars.");
        var state = visit.Account.StageOf(stage.Index);
        if (state.IsRewarded) throw new Refusal(ResultCode.LimitReached, "The reward was taken.");
        // This mark makes a second request end in the refusal above; without it, every request
        // would pay again.
        state.IsRewarded = true;
        var gains = new Gains();
        visit.Give(stage.RewardIndex, stage.RewardCount, gains);
        return new()
        {
            player = visit.Player, reward_currencies = gains.Currencies, reward_exp = gains.Exp,
            reward_items = gains.Items, reward_partner_invens = gains.PartnerItems, reward_gifts = [],
        };
    }

    /// <summary>
    /// Fish that the tables lack are dropped by OfType, so fish_wrps can be shorter than the
    /// stage's FishIndex.
    /// </summary>
    static StageSelectService.StageExtraInfo Describe(Visit visit, tb_Stage stage)
    {
        var state = visit.Account.StageOf(stage.Index);
        return new()
        {
            // By the count the client knows that the lost fish is back. Only one that was paid for comes back.
            stage_idx = stage.Index, retry_info = state.IsRetryPaid ? FishingEndpoints.RetryInfo(state) : new(),
            predator_rate = Bites.PredatorRate(visit, stage.Index),
            star_count = Stars(visit, stage), clear_rewarded = state.IsRewarded ? 1 : 0,
            fish_wrps = [.. stage.FishIndex.Select(fish => visit.Tables.GetFish(fish)).OfType<tb_Fish>()
                .Select(fish => CollectionEndpoints.RecordsOf(visit, fish))],
        };
    }

    static int Stars(Visit visit, tb_Stage stage) => FishingRules.Stars(visit.Tables, stage, visit.Account.BestLengths.ContainsKey);
}
