namespace Brinecast.Client;

// What the hooked fish is up to in the fight.
public class FishEventData;
