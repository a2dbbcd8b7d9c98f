#nullable disable // what the other side left out arrives as null
namespace Brinecast.Contract;

/// <summary>
/// What the platform's store writes about a purchase. Each store fills Payload in its own way; the test store writes the product's InappId there.
/// </summary>
public class StoreReceipt
{
    public const string TestStore = "TestStore";

    public string Store, TransactionID, Payload;
}
