namespace Brinecast.Client;

// The trips on which partners fish alone.
public class PartnerFishingViewModel;
