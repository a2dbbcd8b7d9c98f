/*
 * Lists a player's mails and hands out what is in them. The three ways to take mail share one
 * private Take, which picks mails by a predicate, gives their contents through the visit, removes
 * them from the account and returns the gains for the reply. Asking for a single mail that is gone
 * is refused, while taking in bulk with nothing to take answers with empty gains.
 */
using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>Who writes a mail, by the villagers' numbers in the stories.</summary>
static class MailSender
{
    public const int TheVillage = 1, HesperKnot = 3, DrPeach = 4, Pim = 7;
}

static class MailEndpoints
{
    public static GiftListService.ResponseContext List(Visit visit, GiftListService.RequestContext _) => new() { gifts = visit.Account.Gifts };

    public static GiftReceiveService.ResponseContext Take(Visit visit, GiftReceiveService.RequestContext request)
    {
        // Null from the shared Take means that no mail has this idx, for example because it was
        // taken before.
        var gains = Take(visit, gift => gift.idx == request.gift_idx) ?? throw new Refusal(ResultCode.NotOwned, "That mail is gone.");
        return new()
        {
            player = visit.Player, recv_currencies = gains.Currencies, recv_exp = gains.Exp,
            recv_items = gains.Items, recv_partner_invens = gains.PartnerItems, recv_supply_box = gains.Boxes, gifts = visit.Account.Gifts,
        };
    }

    public static GiftReceiveAllItemsService.ResponseContext TakeItems(Visit visit, GiftReceiveAllItemsService.RequestContext _)
    {
        // Hooks stay in the mailbox here, since TakeHooks collects them.
        var gains = Take(visit, gift => !IsHook(gift)) ?? new();
        return new()
        {
            player = visit.Player, recv_currencies = gains.Currencies, recv_exp = gains.Exp,
            recv_items = gains.Items, recv_partner_invens = gains.PartnerItems, recv_supply_box = gains.Boxes, gifts = visit.Account.Gifts,
        };
    }

    public static GiftReceiveAllHooksService.ResponseContext TakeHooks(Visit visit, GiftReceiveAllHooksService.RequestContext _)
    {
        var gains = Take(visit, IsHook) ?? new();
        return new()
        {
            player = visit.Player, recv_currencies = gains.Currencies, recv_exp = gains.Exp,
            recv_items = gains.Items, recv_partner_invens = gains.PartnerItems, gifts = visit.Account.Gifts,
        };
    }

    static bool IsHook(Gift gift) => gift.item_idx == (int)CV_Enum.eConsumeItem.Hook;

    // Gives the player what is in the mails, and removes them. Null when there are none.
    static Gains? Take(Visit visit, Predicate<Gift> which)
    {
        // FindAll builds a list of its own, so the loop doesn't walk the mailbox itself while
        // things are given. RemoveAll asks the predicate again, so it has to judge a mail the same
        // way both times.
        var gifts = visit.Account.Gifts.FindAll(which);
        var gains = new Gains();
        foreach (var gift in gifts) visit.Give(gift.item_idx, gift.item_count, gains, isEarned: false);
        visit.Account.Gifts.RemoveAll(which);
        return gifts.Count == 0 ? null : gains;
    }
}
