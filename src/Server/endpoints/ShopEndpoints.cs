using Brinecast.Contract;

namespace Brinecast.Server;

static class ShopEndpoints
{
    public static ReadBoxService.ResponseContext ReadBoxes(Visit visit, ReadBoxService.RequestContext _) => new() { supply_box = visit.Account.Boxes };
}
