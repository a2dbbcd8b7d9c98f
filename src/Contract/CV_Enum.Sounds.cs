/*
 * Gives each sound a number by its place in one list, as no entry sets its own. An entry added or
 * removed in the middle therefore shifts the numbers of all that follow, while the names stay
 * valid. The start of a name tells its group, such as BGM, Jingle, FX or VC, and a number at its
 * end ties it to one partner.
 */
namespace Brinecast.Contract;

public static partial class CV_Enum
{
    /// <summary>All sounds, by the names that the tables use.</summary>
    public enum eSound
    {
        None,
        BGM_Theme_70001, BGM_Theme_70002, BGM_Fishtank, BGM_Enter, BGM_Fighting, BGM_Fighting_Boss,
        Jingle_Bite, Jingle_Bite_Predator, Jingle_Bite_Boss, Jingle_Landing, Jingle_Levelup_Player, Jingle_Levelup_Partner,
        FX_Environ_Sea, FX_Environ_Gull, FX_Mission_Shutter, FX_Mission_Crowd, FX_Mission_Phone_Bell, FX_Mission_Phone_Disconnect,
        FX_Mission_Phone_Mail, FX_Mission_Wakie, FX_Mission_Loudspeaker, FX_Water_Splash, FX_Mission_Hug, FX_Mission_Knock, FX_Mission_Clap,
        FX_UI_Pin_Cast, FX_UI_Pin_Stop, FX_Perfect, FX_Good, FX_Rod_Throw, FX_Water_Plop, FX_UI_Bite_Count, FX_Rod_Spool, FX_Rod_Unwind,
        FX_Rod_Draw, FX_UI_Pin_On, FX_UI_Pin_Perfect, FX_UI_Pin_Cool, FX_UI_Pin_Miss, FX_Water_Jump, FX_Water_Jump_Large, FX_Water_Splash_Large,
        FX_Fish_Whale, FX_BT_Skill, FX_Water_Divide, FX_UI_Skill_Target, FX_UI_Skill_Target_On, FX_Skill_Shot, FX_Skill_Auto, FX_UI_Count,
        FX_Fish_Struggle, FX_Fish_Struggle_Big, FX_Fish_Shark_Struggle, FX_Fish_Whale_Struggle, FX_UI_Mark, FX_Pop_Reward, FX_Rod_Cut,
        FX_Aqua_Bubble, FX_BT_Start, FX_BT_Main, FX_BT_Sub, FX_BT_Tab, FX_BT_Tok, FX_BT_Ok, FX_BT_Cancel, FX_BT_Slide_Open, FX_BT_Slide_Close,
        FX_UI_Pop_Open, FX_UI_Pop_Close,
        VC_Give_70001, VC_Cool_70001, VC_Nice_70001, VC_Oops_70001, VC_Skill_70001, VC_Touch_70001, VC_Hair_70001, VC_Cloth_70001,
        VC_Accessory_70001, VC_Airkiss_70001, VC_Gift_1_70001, VC_Gift_2_70001, VC_Dance_70001, VC_Fighting_70001, VC_Handheart_70001,
        VC_Heartgun_70001, VC_Stand_Idle_1_70001, VC_Stand_Idle_2_70001, VC_Fishbowl_70001, VC_Result_70001, VC_Angry_70001, VC_Surprise_70001,
        /// <summary>
        /// The second partner has the same 22 voices in the same order as the first, so each stands
        /// 22 higher: VC_Give_70001 is 70 and VC_Give_70002 is 92.
        /// </summary>
        VC_Give_70002, VC_Cool_70002, VC_Nice_70002, VC_Oops_70002, VC_Skill_70002, VC_Touch_70002, VC_Hair_70002, VC_Cloth_70002,
        VC_Accessory_70002, VC_Airkiss_70002, VC_Gift_1_70002, VC_Gift_2_70002, VC_Dance_70002, VC_Fighting_70002, VC_Handheart_70002,
        VC_Heartgun_70002, VC_Stand_Idle_1_70002, VC_Stand_Idle_2_70002, VC_Fishbowl_70002, VC_Result_70002, VC_Angry_70002, VC_Surprise_70002,
        FX_BT_Common,
        BusBgm, BusEffect,
        /// <summary>
        /// MAX is 117, the count of the entries before it, None included. A loop that ends here
        /// leaves out the entries 118 to 140.
        /// </summary>
        MAX,
        // The third partner's sounds stand behind MAX, so that no number before it changes.
        BGM_Theme_70003,
        /// <summary>
        /// VC_Give_70003 is 119, which is 27 above the second partner's and not 22, so a voice
        /// can't be reached by adding a fixed step per partner.
        /// </summary>
        VC_Give_70003, VC_Cool_70003, VC_Nice_70003, VC_Oops_70003, VC_Skill_70003, VC_Touch_70003, VC_Hair_70003, VC_Cloth_70003,
        VC_Accessory_70003, VC_Airkiss_70003, VC_Gift_1_70003, VC_Gift_2_70003, VC_Dance_70003, VC_Fighting_70003, VC_Handheart_70003,
        VC_Heartgun_70003, VC_Stand_Idle_1_70003, VC_Stand_Idle_2_70003, VC_Fishbowl_70003, VC_Result_70003, VC_Angry_70003, VC_Surprise_70003
    }
}
