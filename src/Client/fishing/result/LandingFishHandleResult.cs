namespace Brinecast.Client;

// What became of a landed fish, for the popup that tells it. Price is what was sold, also beside a fish that was kept or given. Only a gift has the rest: how things were before it.
public sealed record LandingFishHandleResult(eLandingFishHandleType Type, string Info)
{
    public int Price, PartnerExp, OldPartnerLevel, OldBowlRewards, OldBowlPoint;
}
