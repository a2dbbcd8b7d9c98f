using Brinecast.Contract;

namespace Brinecast.Server;

static class MailEndpoints
{
    public static GiftListService.ResponseContext List(Visit visit, GiftListService.RequestContext _) => new() { gifts = visit.Account.Gifts };
}
