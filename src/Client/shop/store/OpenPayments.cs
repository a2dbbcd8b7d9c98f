using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>
/// Payments that were begun and whose goods have not come yet. They are written down before the store is asked, so that the player loses
/// nothing if the game ends between the payment and the delivery.
/// </summary>
public sealed class OpenPayments
{
    public sealed class Payment
    {
        public string Uid = "";                                      // of the account that gets the goods
        public int Id, Product;                                      // the server's number of the payment, 0 when it is lost
        public string Receipt = "";                                  // "" until the store has said yes
    }

    internal const string Key = "OPEN_PAYMENTS";

    readonly List<Payment> _payments = CV_Save.LoadStringLocalData<List<Payment>>(Key) ?? [];

    public Payment Begin(int id, int product)
    {
        var payment = new Payment { Uid = NetworkService.Instance.IdForServer, Id = id, Product = product };
        _payments.Add(payment);
        Save();
        return payment;
    }

    public void Pay(Payment payment, string receipt)
    {
        payment.Receipt = receipt;
        Save();
    }

    /// <summary>The store forgets the purchase first. If the game ends in between, the payment that is left is only asked for once more.</summary>
    public void Close(Payment payment)
    {
        if (payment.Receipt != "") PlatformService.Instance.Iap.Finish(payment.Receipt);
        _payments.Remove(payment);
        Save();
    }

    /// <summary>Takes another order for the same goods in place of the one that the server has lost. The same receipt pays for it.</summary>
    public void Renew(Payment payment, int id)
    {
        payment.Id = id;
        Save();
    }

    /// <summary>
    /// The payments of this account that the store has confirmed. The game may have ended before it could write down a receipt: that belongs
    /// to the payment that waited for it, or to a new one if there is none.
    /// </summary>
    public List<Payment> Paid()
    {
        var unknown = PlatformService.Instance.Iap.OpenReceipts.Where(receipt => !_payments.Exists(payment => payment.Receipt == receipt));
        foreach (string receipt in unknown.ToList())
            if (ProductOf(receipt) is { } product) Pay(WaitingFor(product) ?? Begin(0, product.Index), receipt);
        if (_payments.RemoveAll(payment => payment.Receipt == "") > 0) Save();
        return [.. _payments.Where(payment => payment.Uid == NetworkService.Instance.IdForServer)];
    }

    static tb_ProductList? ProductOf(string receipt) => TableData.Instance.ProductList
        .FirstOrDefault(product => ShopRules.IsForCash(product) && product.InappId == Wire.Read<StoreReceipt>(receipt)?.Payload);

    // A payment for this product that has no receipt yet.
    Payment? WaitingFor(tb_ProductList product) => _payments
        .Find(payment => payment.Receipt == "" && TableData.Instance.GetProductList(payment.Product)?.InappId == product.InappId);

    void Save() => CV_Save.SaveStringLocalData(Key, _payments);
}
