#nullable disable // what the stored document lacks may be null
using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>What the shop remembers of one player.</summary>
sealed class ShopBook
{
    public List<Purchase> Purchases = [];                // the last purchase of each product that has a limit
    public List<Payment> Payments = [];                  // all that the player ever began, as a receipt may come late
    public List<DailyPackage> DailyPackages = [];
    public GradeOffers GradeOffers;                      // null until the player looks at them
}

sealed class Purchase
{
    public int Product, Count;                           // Count: how many were bought, as far as the limit counts them
    public DateTime Time;
}

/// <summary>An order that is paid with real money. It is paid once a receipt was accepted for it, and delivered once it has a reply.</summary>
sealed class Payment
{
    public int Id, Product;
    public bool IsPaid;
    public PaymentPaidService.ResponseContext Reply;     // what was delivered, for a client that missed it
}

/// <summary>A package that brings something on each of several days.</summary>
sealed class DailyPackage
{
    public int Product, Days, DaysSent;
    public List<int> Owed = [];                          // days for which the tables lacked what to send
    public DateTime Start;                               // the day of the purchase
}

/// <summary>The offers of the grade shop that were drawn for this player, until End.</summary>
sealed class GradeOffers
{
    public DateTime End;
    public int Refreshes;
    public List<UserGradeItem> Items = [];
}
