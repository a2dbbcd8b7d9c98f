using Brinecast.Contract;

namespace Brinecast.Client;

// A cheer of a partner, owned or not. One of each partner's is in use.
public class PartnerCheerDesc(tb_PartnerCheerEx item)
{
    public readonly int PartnerIndex = item.PartnerIdx, CheerId = item.CheerId;
    public int CheerLv;
    public bool Selected, Unlocked;
    public tb_PartnerCheerEx Item = item;
    public tb_PartnerCheerEx? NextItem;                  // null at the top level
}
