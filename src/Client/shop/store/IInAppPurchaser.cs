namespace Brinecast.Client;

public readonly record struct ProductDesc(string Id, string LocalizedTitle, string LocalizedPrice);

/// <summary>
/// The store of the platform, where real money is paid. A purchase stays open there, with its receipt, until the player has the goods.
/// </summary>
public interface IInAppPurchaser
{
    IReadOnlyList<ProductDesc> Products { get; }                     // none before the store is connected
    IReadOnlyList<string> OpenReceipts { get; }                      // of purchases that are paid and not finished

    void ConnectBilling(IEnumerable<string> productIds, Action<bool> callback);
    // Calls back once: whether it was paid, and the receipt. While one purchase is under way, another fails at once.
    void BuyProductId(string productId, Action<bool, string> callback);
    // Makes the store forget a purchase, since the player has the goods.
    void Finish(string receipt);
}
