namespace Brinecast.Client;

// The bag, with the gear that is worn.
public sealed class Inventory_Ui : IBaseUi
{
    // Something in the bag has changed.
    public readonly record struct RefreshAllMessage;
}
