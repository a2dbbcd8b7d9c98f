namespace Brinecast.Client;

// The tabs of the bag. The first four show the item type that is one higher.
public enum eInventoryListType { Rod, Reel, Lure, Line, Capsule, Etc, Max }
