namespace Brinecast.Contract;

public static partial class CV_Define
{
    /// <summary>The languages in English and, below, as their speakers call them. Both lists have the order of eLanguage.</summary>
    public static readonly string[] aLanguage =
        ["Korean", "English", "Chinese (Traditional)", "Japanese", "French (France)", "German", "Indonesian", "Chinese (Simplified)"];
    public static readonly string[] aLanguageName = ["한국어", "English", "繁體字", "日本語", "français", "Deutsch", "Bahasa Indonesia", "简体字"];

    // Settings for this computer. CV_PlayerPrefs.DeletePlayer has to name each of them, or it is lost when the player's data is deleted.
    public const string KEY_SETTING_SOUND = nameof(KEY_SETTING_SOUND);
    public const string KEY_SETTING_SOUND_BGM = nameof(KEY_SETTING_SOUND_BGM);
    public const string KEY_SETTING_SOUND_EFFECT = nameof(KEY_SETTING_SOUND_EFFECT);
    public const string KEY_SETTING_VIBRATION = nameof(KEY_SETTING_VIBRATION);
    public const string KEY_SETTING_PUSH = nameof(KEY_SETTING_PUSH);
    public const string KEY_SETTING_LANGUAGE = nameof(KEY_SETTING_LANGUAGE);
    public const string KEY_SETTING_UNIT_TYPE = nameof(KEY_SETTING_UNIT_TYPE);

    public const string KEY_AGREE = nameof(KEY_AGREE);
    public const string KEY_LAST_PLAY_STAGE_LIST_INDEX = nameof(KEY_LAST_PLAY_STAGE_LIST_INDEX);
    public const string KEY_PLAYER_SELECT_WATCH_INDEX = nameof(KEY_PLAYER_SELECT_WATCH_INDEX);
    public const string KEY_MISSION_MIDDLE_STORY_INFO = nameof(KEY_MISSION_MIDDLE_STORY_INFO);

    public const int PLAYER_NAME_MIN_CHAR = 2, PLAYER_NAME_MAX_CHAR = 12;
    public const int PARTNER_NAME_MIN_CHAR = 2, PARTNER_NAME_MAX_CHAR = 12;

    public const int TUTORIAL_STAGE_INDEX = 500, FIRST_MAP_INDEX = 501;
    public const int DEFAULT_ROD_ITEM_INDEX = 1001, DEFAULT_REEL_ITEM_INDEX = 2001, DEFAULT_LURE_ITEM_INDEX = 3001, DEFAULT_LINE_ITEM_INDEX = 4001;
    public const int PARTNER_ROD_ITEM_INDEX = 5311, PARTNER_FISHING_INSTANT_COMPLETION_ITEM_INDEX = 5310;
    public const int FIRST_PARTNER_ITEM_INDEX = 7001, MIN_PARTNER_ITEM_TYPE = (int)CV_Enum.eItemType.Partner_Body;
    public const int PLAYER_BASE_PARTS_INDEX = 10000;    // the row of the table Parts with the player's own body

    public const int OPEN_SLOT_COUNT_FOR_FISH_TANK = 2;  // how many fish more fit into a tank after each extension
    public const int SHOW_RANKING_LIST_COUNT = 100;
    public const int GRADE_SHOP_REFRESH_MAX = 5;         // how often a day the player can pay for other offers
    public const int REVIEW_LEVEL = 6;                   // the level at which the player is asked to rate the game
    public const int NEED_PAYMENT_FLAG = 1;              // the server's mark on an order that has to be paid with real money

    /// <summary>Most abilities stand in the tables in thousandths, drop rates in parts of 100000.</summary>
    public const float ABILITY_DIVISION_VALUE = 1000;
    public const float DEFALUT_CALCULRATE_RATE = 100000, DEFALUT_CALCULRATE_RATE_PER = 0.00001f;

    public const float DEFAULT_RESOLUTION_WIDTH = 720, DEFAULT_RESOLUTION_HEIGHT = 1280;

    /// <summary>Parameters of the animators; they take values of eNpcAniValue and eRodAniValue.</summary>
    public const string NPC_ACTION = "NPC_Action", ROD_ACTION = "Rod_Action";

    /// <summary>The name of an event in an animation with a present: the small (S) or large (L) box appears (START) or disappears (FINISH).</summary>
    public static string PartnerGiftEvent(int partnerIndex, string size, string what) => $"PARTNER_{partnerIndex}_GIFT_{size}_OBJ_{what}_ANY_TIME";
}
