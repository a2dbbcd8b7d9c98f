namespace Brinecast.Client;

// The fish book: which fish the player has caught, and the rewards for complete sets.
public class CollectionViewModel;
