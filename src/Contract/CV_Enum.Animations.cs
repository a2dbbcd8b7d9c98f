/*
 * Numbers the animations of characters and of the rod, with None at -1 because 0 is a real
 * animation in both lists.
 */
namespace Brinecast.Contract;

public static partial class CV_Enum
{
    /// <summary>
    /// Explicit numbers start each block, which leaves gaps, so a loop over the range meets numbers
    /// without a name. The stand, bend and sit blocks keep the same order ten apart: w_stand_look
    /// is 21, w_bend_look 31 and w_sit_look 41.
    /// </summary>
    public enum eNpcAniValue
    {
        None = -1, w_stand_standby, w_enter_hifive, w_brake, w_delight, w_delight_loop, w_touch_1, w_touch_2, w_gee, w_wow, w_joy, w_joy2,
        w_stand = 20, w_stand_look, w_stand_look_loop, w_stand_look_end, w_stand_idle, w_stand_move, w_bend_standby = 30, w_bend_look,
        w_bend_look_loop, w_bend_look_end, w_bend_idle, w_bend_move, w_sit_standby = 40, w_sit_look, w_sit_look_loop, w_sit_look_end, w_sit_idle,
        w_sit_move, stand_basic_loop = 100, lobby_basic_loop = 200, lobby_basic_idle, lobby_look_start, lobby_look_loop, lobby_look_end,
        stand_idle01 = 300, stand_idle02, look_start, look_loop, look_end, style_loop, hair_change, style_change, accessory_change, fishbowl_look,
        fishbowl_look_loop, fishbowl_look_end, cheer_fighting = 350, cheer_handheart, cheer_heartgun, cheer_dance, cheer_airkiss, joy01, joy02,
        stand_glass = 400, stand_glass_give, skill, result, result_loop, surprise, angry
    }

    /// <summary>
    /// An unset field holds 0, which is h_standby_loop and not None. Numbers 19 to 29 have no name.
    /// </summary>
    public enum eRodAniValue
    {
        None = -1, h_standby_loop, h_casting, h_casting_loop, h_bite, h_tug_loop, h_tug_shake, h_unwind, h_unwind_loop, h_drag, h_drag_loop,
        h_tug_fever_loop, h_landing, h_failed, h_failed_loop, h_failed_standby, h_enter_hifive, h_tug_brake_loop, h_tug, h_sunglasses,
        h_glass_loop = 30, h_glass_shake
    }
}
