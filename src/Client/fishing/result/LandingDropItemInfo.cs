namespace Brinecast.Client;

// Something that came out of the water with the fish.
public sealed class LandingDropItemInfo(int index, int count)
{
    public readonly int dropItemIndex = index;           // a currency, an item, a partner's item, a box or a mission item
    public int dropItemCount = count;
}
