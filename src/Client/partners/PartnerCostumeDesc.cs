using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>A costume that a partner can have. Only those with a ViewOnoff of 1 are listed in the wardrobe.</summary>
public class PartnerCostumeDesc(tb_PartnerItemEx item)
{
    public readonly tb_PartnerItemEx Item = item;
    public bool Unlocked, IsEquip;

    public PartnerItemType ItemType => Item.ItemType;
    public int PartnerIndex => Item.PartnerMatch;
    public int ViewOnoff => Item.ViewOnOff;
}
