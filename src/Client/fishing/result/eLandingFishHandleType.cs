namespace Brinecast.Client;

// What may become of a landed fish: it is sold, kept in the aquarium or given to the partner.
public enum eLandingFishHandleType { Sell, Contain, Gift }
