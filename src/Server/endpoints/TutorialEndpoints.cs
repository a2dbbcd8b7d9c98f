using Brinecast.Contract;

namespace Brinecast.Server;

static class TutorialEndpoints
{
    /// <summary>
    /// Counts a finished lesson and pays for it. Step 0, the letter before the first lesson, pays nothing. A client that tells of an earlier lesson
    /// again only learns how far the player is.
    /// </summary>
    public static UserTutorialStepUpService.ResponseContext StepUp(Visit visit, UserTutorialStepUpService.RequestContext request)
    {
        var account = visit.Account;
        var gains = new Gains();
        if (request.step_idx > account.TutorialStep || request.step_idx > visit.Tables.GetTutorialRewardCount())
            throw new Refusal(ResultCode.NotAllowed, "Another lesson comes first.");
        if (request.step_idx == account.TutorialStep)
        {
            account.TutorialStep++;
            if (visit.Tables.TutorialReward.GetItemByIndex(request.step_idx) is { } row)
                foreach (var (index, count) in row.RewardIndex.Zip(row.RewardCount)) visit.Give(index, count, gains);
        }
        return new()
        {
            player = visit.Player, tutorial = new() { current_step = account.TutorialStep },
            reward_currencies = gains.Currencies, reward_exp = gains.Exp,
            reward_items = gains.Items, reward_partner_invens = gains.PartnerItems, reward_gifts = [],
        };
    }

    public static UserConstentsTutoralService.ResponseContext Seen(Visit visit, UserConstentsTutoralService.RequestContext request)
    {
        if (!Enum.IsDefined((eContentsTutorialType)request.contents_type))
            throw new Refusal(ResultCode.NotAllowed, "There is nothing of that kind to explain.");
        if (!visit.Account.SeenTutorials.Contains(request.contents_type)) visit.Account.SeenTutorials.Add(request.contents_type);
        return new() { contentstutorial = new() { contents_type = request.contents_type, contents_state = true } };
    }
}
