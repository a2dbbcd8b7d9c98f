namespace Brinecast.Client;

public class FishTankInfo
{
    public int index;                                    // the Index of its table row
    public bool isOpen;                                  // the player has this tank
    public bool isRepresent;                             // the player's favourite: it is shown first, and new fishes go there first
    public int slotExtendCount;
}
