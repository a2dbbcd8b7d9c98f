using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>One cheer of one partner, learned or not. At most one cheer of each partner is in use.</summary>
public class PartnerCheerDesc(tb_PartnerCheerEx item)
{
    public readonly int PartnerIndex = item.PartnerIdx, CheerId = item.CheerId;
    public int CheerLv;
    public bool Selected, Unlocked;
    public tb_PartnerCheerEx Item = item;
    public tb_PartnerCheerEx? NextItem;                  // null at the top level
}
