using System.Collections;
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>
/// Stands in for the platform's store and takes no money: the player chooses whether the purchase goes through, and this class writes the
/// receipt. Like a real store it remembers what was paid and not yet delivered, whatever happens to the game.
/// </summary>
public sealed class TestStore : IInAppPurchaser
{
    internal const string BookKey = "TEST_STORE_RECEIPTS";

    readonly List<string> _openReceipts = CV_Save.LoadStringLocalData<List<string>>(BookKey) ?? [];
    List<tb_ProductList> _goods = [];
    bool _isBuying;

    /// <summary>Written anew each time, as the player may have chosen another language.</summary>
    public IReadOnlyList<ProductDesc> Products =>
        [.. _goods.Select(product => new ProductDesc(product.InappId, product.GetName(), Numbers.Write($"{product.CostCount / 100m:C}")))];
    public IReadOnlyList<string> OpenReceipts => _openReceipts;

    public void ConnectBilling(IEnumerable<string> productIds, Action<bool> callback)
    {
        _goods = [.. TableData.Instance.ProductList.Where(product => productIds.Contains(product.InappId))];
        callback(true);
    }

    public void BuyProductId(string productId, Action<bool, string> callback)
    {
        if (_isBuying || Products.FirstOrDefault(product => product.Id == productId) is not { Id: not null } product) callback(false, "");
        else CV_App.Instance.StartRoutine(Sell(product, callback));
    }

    IEnumerator Sell(ProductDesc product, Action<bool, string> callback)
    {
        _isBuying = true;
        var counter = FlowNavigationHelper.PushSystem<Popup_TestStore>(nameof(Popup_TestStore)).Open(product);
        yield return counter;
        _isBuying = false;
        string receipt = "";
        if (counter.ReturnValue)
        {
            receipt = Wire.Write(new StoreReceipt
            {
                Store = StoreReceipt.TestStore, TransactionID = Guid.NewGuid().ToString("N"), Payload = product.Id,
            });
            _openReceipts.Add(receipt);
            Save();
        }
        callback(counter.ReturnValue, receipt);
    }

    public void Finish(string receipt)
    {
        if (_openReceipts.Remove(receipt)) Save();
    }

    void Save() => CV_Save.SaveStringLocalData(BookKey, _openReceipts);
}
