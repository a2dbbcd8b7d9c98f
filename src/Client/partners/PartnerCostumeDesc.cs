using Brinecast.Contract;

namespace Brinecast.Client;

// A costume that a partner can have. ViewOnoff 1 lists it in the costume room.
public class PartnerCostumeDesc(tb_PartnerItemEx item)
{
    public readonly tb_PartnerItemEx Item = item;
    public bool Unlocked, IsEquip;

    public PartnerItemType ItemType => Item.ItemType;
    public int PartnerIndex => Item.PartnerMatch;
    public int ViewOnoff => Item.ViewOnOff;
}
