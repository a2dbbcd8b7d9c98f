using Brinecast.Contract;
using R3;

namespace Brinecast.Client;

public enum PartnerInventoryCategory { Clothes, Gift, Etc, Max }

/// <summary>An entry of the partners' bag.</summary>
public class PartnerItemPair(PartnerInven item, tb_PartnerItemEx record, bool isNew)
{
    public readonly PartnerInven Item = item;
    public readonly tb_PartnerItemEx Record = record;
    public bool IsNew = isNew;
}

/// <summary>An entry of the bag as a popup lists it.</summary>
public class PartnerItemSlotDesc
{
    public required tb_PartnerItemEx Item;
    public int HaveAmount, Exp, ItemUId;                 // Exp: experience for one piece as a gift
    public readonly ReactiveProperty<int> GiftAmount = new(); // how many the player is about to give
    public bool Unlocked, IsNew;                         // Unlocked: the partner owns this costume already
}
