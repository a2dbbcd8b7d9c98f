namespace Brinecast.Client;

/// <summary>
/// What became of a landed fish, for the popup that tells it. Price is the number of coins that the player got.
/// The other numbers belong to a gift: what it was worth to the partner, and how things were before it.
/// </summary>
public sealed record LandingFishHandleResult(eLandingFishHandleType Type, string Info)
{
    public int Price, PartnerExp, OldPartnerLevel, OldBowlRewards, OldBowlPoint;
}
