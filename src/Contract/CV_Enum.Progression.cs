/*
 * Numbers what progress unlocks and collects; where a list starts at 1, an unset 0 matches no
 * name.
 */
namespace Brinecast.Contract;

public static partial class CV_Enum
{
    public enum eContentsUnlockCode { PartnerFishing = 1, ItemTrade, GradeShop, MasterCup }
    public enum eContentsUnlockCondType { PlayerLevel = 1 }
    public enum eConnetContentsType { None, Stage, Shop }
    public enum CollectionType { Rarity = 1, Region, Reward }
}
