namespace Brinecast.Client;

// The player's partners and all that is theirs.
public class PartnerViewModel;
