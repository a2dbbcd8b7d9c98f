namespace Brinecast.Client;

public class FishTankInfo
{
    public int index;                                    // of its row
    public bool isOpen;                                  // owned
    public bool isRepresent;                             // shown first, and filled first
    public int slotExtendCount;
}
