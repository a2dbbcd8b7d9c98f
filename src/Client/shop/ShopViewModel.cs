using Brinecast.Contract;

namespace Brinecast.Client;

// What the shop offers the player.
public class ShopViewModel
{
    // The packages that bring something each day, as long as they run.
    public List<DSProductInfo> DailyPackageList { get; set; } = [];

    public WaitForResponse RequestShopInfo() => ShopInfomaitionService.Spawn().Request();
}
