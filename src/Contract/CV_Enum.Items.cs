namespace Brinecast.Contract;

public static partial class CV_Enum
{
    /// <summary>
    /// The values are item indexes: FishTankRules.GrownPrice returns Coin, 6101, as the currency.
    /// </summary>
    public enum eConsumeItem { None, Hook = 6001, Coin = 6101, Coral = 6201, Pearl = 6301, FriendShip = 6401, Cash = 6501, Exp = 6601 }

    /// <summary>
    /// ItemRules tests ranges of these numbers: Rod to Line, 1 to 4, is gear, and CoinCapsule to
    /// DamageCapsule, 5 to 8, are capsules. A type put inside a range joins it.
    /// </summary>
    public enum eItemType
    {
        None = -1, ConsumeItem, Rod, Reel, Lure, Line, CoinCapsule, ExpCapsule, BigFishCapsule, DamageCapsule, Material, Ticket, Partner_Rod,
        SupplyBox = 21, Partner_Body = 31, Partner_Head, Partner_Face, Partner_Top, Partner_Arm, Partner_Unlock, Partner_DateItem, Partner_Gift,
        Partner_BuffUnlock, Partner_SkillUnlock, Partner_Hair
    }

    public enum eItemRarity { None = -1, Normal, Quality, Special, Premium }
    public enum eItemAbilityMainSubType { Main, Sub }
    public enum eItemMeshType { None, Normal, Special, View_Distance_Type = 206 }
    public enum eSupplyBoxRateType { None, Confirmation, Random }
}
