using Brinecast.Contract;
using R3;

namespace Brinecast.Client;

public enum PartnerInventoryCategory { Clothes, Gift, Etc, Max }

// An entry of the partners' bag.
public class PartnerItemPair(PartnerInven item, tb_PartnerItemEx record, bool isNew)
{
    public readonly PartnerInven Item = item;
    public readonly tb_PartnerItemEx Record = record;
    public bool IsNew = isNew;
}

// An entry as a popup lists it.
public class PartnerItemSlotDesc
{
    public required tb_PartnerItemEx Item;
    public int HaveAmount, Exp, ItemUId;                 // Exp: what one of it gives as a gift
    public readonly ReactiveProperty<int> GiftAmount = new(); // how many the player is about to give
    public bool Unlocked, IsNew;                         // Unlocked: this costume hangs in a wardrobe already
}
