namespace Brinecast.Client;

// The player's unopened supply boxes.
public class SupplyBoxViewModel;
