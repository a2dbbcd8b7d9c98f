namespace Brinecast.Client;

// What became of a landed fish, for the popup that tells it. Only a sale has a price, only a gift the rest: how things were before it.
public sealed record LandingFishHandleResult(eLandingFishHandleType Type, string Info)
{
    public int Price, PartnerExp, OldPartnerLevel, OldBowlRewards, OldBowlPoint;
}
