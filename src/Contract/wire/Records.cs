#nullable disable // what the other side left out arrives as null
namespace Brinecast.Contract;

// The records that many replies share. Names of fields are the keys on the wire, odd spellings included, and times are texts of WireTime.

/// <summary>What each choice for a landed fish would bring.</summary>
public class AfterLandingInfo { public int coin, max_growth_coin, present_partner_exp, partner_fishbowl_point; }
public class Aquarium { public int aquarium_idx, slot_count, cur_count, extend; public bool selected; }
/// <summary>One slot of an attendance board. The board "e1" has 7 days, "e2" has 14.</summary>
public class Atdnc { public int index; public string id; public int count, reward_type, reward_index, reward_count; }
public class BasicAtdncInfo { public string id; public int count; public bool check; public List<Atdnc> data; }
/// <summary>The bait fish is hooked first; with is_predator 1 the bite fish, a predator, may take it during the fight.</summary>
public class BiteFish { public int is_predator, bait_fish_idx; public BiteFishInfo bite_fish; public int stage_idx; }
public class BiteFishInfo { public int fish_idx, fish_rarity, fish_length, exp, coin; }
public class CaughtFish { public int fish_idx, stage_idx, fish_rarity, fish_length; public FishRecord record; public int caught_count; }
public class CollectionFishInfo { public int fish_idx; public bool caught; public int size; }
public class ContentsTutorialType { public int contents_type; public bool contents_state; }
public class Costume { public int index, user_idx, partner_idx, item_idx, item_count, item_type; public bool equip; }
public class Currency { public int coin, coral, pearl, hook; }
public class DSProductInfo { public int daily_supply_idx; public string supply_begin_date, supply_end_date; public int remain_day; }
public class Event { public string event_id, event_start_date, event_end_date; }
public class EventAtdncInfo { public string id, start_date, end_date; public int count; public bool check; public List<Atdnc> data; }
/// <summary>A fish kept in a tank. Lengths of fish are in hundredths of a centimetre, here and everywhere.</summary>
public class Fish
{
    public int idx, aquarium_idx, fish_idx, fish_rarity, fish_length, stage_idx, coin, max_growth_coin; public bool is_lock;
    public string start_time, max_time, created;
}
public class FishCollection
{
    public int index; public string name; public int type; public List<CollectionFishInfo> fishes; public bool complete; public string complete_time;
    public bool rewarded; public string reward_time;
}
public class FishRecord { public int fish_idx; public string lang, nickname; public int fish_length; }
public class FishRecordFull
{
    public int fish_idx, fish_rarity; public string lang; public int level, grade; public string nickname, pf_img; public int fish_length;
}
/// <summary>World record and own best; 0 while the player has never caught the fish.</summary>
public class FishWRPInfo { public int fish_idx; public FishRecord world_record; public int player_max_length; }
/// <summary>A mail. With gb_type 0 it comes from the villager whose number is sender_idx, else from the player called sender_name.</summary>
public class Gift
{
    public int idx, gb_type, sender_idx; public string sender_name, sender_img; public int title_code, item_type, item_idx, item_count;
    public string recv_time, exp_time;
}
/// <summary>idx is the number of the owned thing, which requests send back; item_idx its row in the item table.</summary>
public class Item { public int idx, item_type, item_idx; public bool is_equip; public int reinforce, durability, count, tier; }
public class MasterCup
{
    public int index, mastercup_id; public string name; public int mastercup_type, min_level, max_level, fish_index, stage; public bool player_joined;
    public Ranking player_rank; public bool player_reward_received; public int player_reward_index;
}
/// <summary>status: 0 preparing, 1 in progress, 2 waiting for the result, 3 in settlement, 4 over.</summary>
public class MasterCupSchedule
{
    public int mts_idx; public string mts_date; public int mts_seq, status; public string begin_date, end_date; public int mastercup_id;
    public MasterCup master_cup;
}
/// <summary>state: 0 waiting, 1 in progress, 2 reward waiting, 3 reward taken.</summary>
public class Mission { public int type, group_idx, mission_idx, state, count; }
public class Partner
{
    public int idx, user_idx, partner_idx; public string name; public bool name_check; public int level, exp; public bool selected;
}
/// <summary>A trip of a partner who fishes alone. cost_data is the price in corals of finishing it at once.</summary>
public class PartnerBitingInfo
{
    public int idx, user_idx, stage_idx, fish_index, fish_rarity, fish_length, exp, plus_exp, partner_idx, partner_exp, coin, plus_coin, cost_data;
    public string end_time; public bool timepassing;
}
public class PartnerInven { public int idx, user_idx, item_idx, item_type, count; public bool deleted; }
/// <summary>The player's numbers. exp and grade_exp are all that was ever earned; hook_charge_remain is the seconds until the next hook.</summary>
public class Player
{
    public int level, exp, grade, grade_exp, bag_size, bag_count, friend_count, coin, pearl, coral, hook, tier; public string hook_charged_time;
    public int hook_charge_remain; public string nickname; public bool name_check;
}
/// <summary>The chance that the normal (rate_0) and the premium radar (rate_1) bring a predator, in percent.</summary>
public class PredatorRateInfo { public int rate_0, rate_1; }
public class RankRewardRecord { public int index, rank_type, min_rank, max_rank; public List<int> reward_type, reward_index, reward_count; }
/// <summary>
/// One row of a list of results. The score is points in a season; in a cup it is damage, a length or milliseconds, by the type of the cup.
/// </summary>
public class Ranking { public int rank; public string lang; public int level, grade; public string nickname, pf_img; public int score; }
public class RankingSeason { public int idx, year, month, seq; public string title; public int status; public string end_date; }
/// <summary>A lost fish that can be fought again, with the hit points it had left.</summary>
public class RetryInfo { public int count, predator_seen, remain_hp; }
public class RewardBoxItem { public int type, index, count; public bool reward_type; }
public class RewardItem { public int type, index, count; }
public class SupplyBox { public int idx, item_idx, count; }
public class Tutorial { public int idx, current_step; }
public class UserGradeItem { public int gs_purchase_key, grade_shop_idx, allow_min_grade; public bool is_soldout; }
public class UserPartnerCheer { public int index, user_idx, partner_idx, cheer_id, cheer_lv; public bool selected_cheer; }
public class UserPartnerFishBowl { public int idx, user_idx, fish_bowl_id, partner_idx, cur_point; public bool selected; }
public class UserPartnerSkill { public int index, user_idx, partner_idx, skill_type, skill_id, skill_reinforce_lv; }
public class UserShopProductEx { public int index, buy_count; }
