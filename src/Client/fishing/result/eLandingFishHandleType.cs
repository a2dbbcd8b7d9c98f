namespace Brinecast.Client;

/// <summary>What may become of a landed fish: it is sold, kept in the aquarium or given to the partner.</summary>
public enum eLandingFishHandleType { Sell, Contain, Gift }
