namespace Brinecast.Client;

// Lies over the play while the player looks at the partner.
public sealed class LW_InGame_PartnerViewController : ViewController;
