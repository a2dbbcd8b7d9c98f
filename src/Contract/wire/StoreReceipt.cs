#nullable disable // what the other side left out arrives as null
namespace Brinecast.Contract;

/// <summary>What the platform's store writes about a purchase. Payload is the store's own part of it; the test store names the product there.</summary>
public class StoreReceipt
{
    public const string TestStore = "TestStore";

    public string Store, TransactionID, Payload;
}
