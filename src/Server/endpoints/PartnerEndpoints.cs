using Brinecast.Contract;

namespace Brinecast.Server;

static class PartnerEndpoints
{
    public static ReadPartnerInfoAllService.ResponseContext ReadAll(Visit visit, ReadPartnerInfoAllService.RequestContext _) => new()
    {
        partner_status = visit.Account.Partners, partenr_bag_filled = visit.Account.PartnerItems.Count, partner_inven = visit.Account.PartnerItems,
        user_cheer = visit.Account.Cheers, user_skill = visit.Account.Skills, user_costume = visit.Account.Costumes, user_fishbowl = visit.Account.Bowls,
    };

    public static ChangePartnerService.ResponseContext Change(Visit visit, ChangePartnerService.RequestContext request)
    {
        if (!visit.Account.Partners.Exists(partner => partner.partner_idx == request.partner_idx)) visit.Refuse(ResultCode.NotOwned, "That partner is not on board.");
        foreach (var partner in visit.Account.Partners) partner.selected = partner.partner_idx == request.partner_idx;
        return new() { parner_info = visit.Account.Partners };
    }
}
