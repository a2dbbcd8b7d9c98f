using Brinecast.Contract;

namespace Brinecast.Client;

// Payments that were begun and whose goods have not come yet. They are written down before the store is asked, so that nothing that happens between the
// store's yes and the delivery costs the player anything.
public sealed class OpenPayments
{
    public sealed class Payment
    {
        public string Uid = "";                                      // of the account that gets the goods
        public int Id, Product;                                      // the server's number of the payment, 0 when it is lost
        public string Receipt = "";                                  // "" until the store has said yes
    }

    const string Key = "OPEN_PAYMENTS";

    readonly List<Payment> _payments = CV_Save.LoadStringLocalData<List<Payment>>(Key) ?? [];

    public Payment Begin(int id, int product)
    {
        var payment = new Payment { Uid = PlatformService.Instance.UID, Id = id, Product = product };
        _payments.Add(payment);
        Save();
        return payment;
    }

    public void Pay(Payment payment, string receipt)
    {
        payment.Receipt = receipt;
        Save();
    }

    // The store forgets the purchase first: a payment without it is only asked for once more, but nobody would ask for a purchase without a payment.
    public void Close(Payment payment)
    {
        if (payment.Receipt != "") PlatformService.Instance.Iap.Finish(payment.Receipt);
        _payments.Remove(payment);
        Save();
    }

    // Another order for the same goods, for which the receipt will pay.
    public void Renew(Payment payment, int id)
    {
        payment.Id = id;
        Save();
    }

    // Those of this account that the store was paid for. A receipt that the game had no time to write down belongs to the payment that waited for it, or else
    // to one whose record is lost.
    public List<Payment> Paid()
    {
        foreach (string receipt in PlatformService.Instance.Iap.OpenReceipts.Where(receipt => !_payments.Exists(payment => payment.Receipt == receipt)).ToList())
            if (TableData.Instance.ProductList.FirstOrDefault(product => ShopRules.IsForCash(product) && product.InappId == Wire.Read<StoreReceipt>(receipt)?.Payload) is { } product)
                Pay(_payments.Find(payment => payment.Receipt == "" && TableData.Instance.GetProductList(payment.Product)?.InappId == product.InappId) ?? Begin(0, product.Index), receipt);
        if (_payments.RemoveAll(payment => payment.Receipt == "") > 0) Save();
        return [.. _payments.Where(payment => payment.Uid == PlatformService.Instance.UID)];
    }

    void Save() => CV_Save.SaveStringLocalData(Key, _payments);
}
