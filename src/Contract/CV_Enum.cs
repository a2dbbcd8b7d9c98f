namespace Brinecast.Contract;

public static partial class CV_Enum
{
    public enum eNetworkMode { Off_Line, Only_Server, Only_Platform, All_Connect }
    /// <summary>A new language also needs its place in CV_Define.aLanguage and aLanguageName, TextFiles.Folders and CV_DeviceLocale.</summary>
    public enum eLanguage { None = -1, Korean, English, Chinese_Traditional, Japanese, French, German, Indonesian, Chinese_Simplified, MAX }
    public enum eUnitType { cm, ft, yd, m, Max }
    public enum ePushId { MastercupStart = 1, MaxFish, FullHook, CompletePartnerFishing }
}
