namespace Brinecast.Client;

/// <summary>The tabs of the bag. Each of the first four shows the item type whose number is higher by one.</summary>
public enum eInventoryListType { Rod, Reel, Lure, Line, Capsule, Etc, Max }
