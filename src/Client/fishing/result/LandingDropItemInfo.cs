namespace Brinecast.Client;

/// <summary>Something that came out of the water with the fish.</summary>
public sealed class LandingDropItemInfo(int index, int count)
{
    public readonly int dropItemIndex = index;           // the table's index of a currency, item, partner's item, box or mission item
    public int dropItemCount = count;
}
