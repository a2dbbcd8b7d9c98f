namespace Brinecast.Contract;

public static partial class CV_Enum
{
    public enum eNetworkMode { Off_Line, Only_Server, Only_Platform, All_Connect }
    public enum eLanguage { None = -1, Korean, English, Chinese_Traditional, Japanese, French, German, Indonesian, Chinese_Simplified, MAX }
    public enum eUnitType { cm, ft, yd, m, Max }
    public enum eIconType { FishTankList, ItemRarity_Bg, ItemRarity_Frame, ItemRarity_Grade, Lobby_Btn_Partner, MissionStageInfo, MailSender }
    public enum eAnchor { TopLeft, TopCenter, TopRight, Left, Center, Right, BottomLeft, BottomCenter, BottomRight }
    public enum eCommonBarMoveType { Down = -1, Up = 1 }
    public enum eGameScene { Null = -1, Lobby, Max }
    public enum eGameUi { Null = -1, MAX }
    public enum eGameBaseUi { Null = -1 }
    public enum ePushId { MastercupStart = 1, MaxFish, FullHook, CompletePartnerFishing }
    public enum eExternalUrl { Review = 1, Download }
    public enum eAdsShowType { Band, Middle, Full, Video }
    public enum eCrossPromotionType { None, Kestrune }
    public enum eConsumeRule { None, One, All }
}
