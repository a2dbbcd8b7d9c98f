namespace Brinecast.Client;

// Which effects hold the hooked fish.
public class FishStatusData;
