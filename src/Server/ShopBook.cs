#nullable disable // records of the wire
using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>What the shop remembers of one player.</summary>
sealed class ShopBook
{
    public List<Purchase> Purchases = [];                // of products with a limit, the last of each
    public List<Payment> Payments = [];                  // all there ever were: a receipt may come late
    public List<DailyPackage> DailyPackages = [];
    public GradeOffers GradeOffers;                      // null until the player looks at them
}

sealed class Purchase
{
    public int Product, Count;
    public DateTime Time;
}

/// <summary>Real money for a product. It is paid once a receipt belongs to it, and delivered once it has a reply.</summary>
sealed class Payment
{
    public int Id, Product;
    public bool IsPaid;
    public PaymentPaidService.ResponseContext Reply;     // what was delivered, for a client that missed it
}

sealed class DailyPackage
{
    public int Product, Days, DaysSent;
    public List<int> Owed = [];                          // of the days sent, those that the tables lacked
    public DateTime Start;
}

sealed class GradeOffers
{
    public DateTime End;
    public int Refreshes;
    public List<UserGradeItem> Items = [];
}
