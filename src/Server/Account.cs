#nullable disable // records of the wire
using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>All that one player has. It is stored as a JSON document, in which a field that is new starts with its default.</summary>
sealed class Account : Belongings
{
    public Belongings Aside = new();                     // what the tables have no row for, until they have one again
    public int LastId;                                   // the last number given to an owned thing
    public Player player = new();
    public DateTime? NextHook;                           // null while the hooks are full
    public string Country = "", Picture = "";            // what others see beside the name

    public DateTime MissionDay;                          // on which the daily ones began
    public Dictionary<string, Attendance> Attendances = [];        // by the board's id
    public int TutorialStep;
    public List<int> SeenTutorials = [];                 // by eContentsTutorialType
    public ShopBook Shop = new();

    public Dictionary<int, int> BestLengths = [];        // by fish; what was never caught is missing
    public Dictionary<int, CompleteSet> Sets = [];       // of the fish book, by their rows

    public DateTime LastAdvert;
    public int AdvertsOfDay;                             // the day of the last one

    public Dictionary<int, CupEntry> Cups = [];          // by CupDate.Index, for a day
    public List<int> RewardedSeasons = [];

    public Dictionary<int, StageState> Stages = [];
    public Bite Bite;                                    // the fish at the hook
    public Landed Landed;                                // the fish that waits to be sold, kept or given away

    public StageState StageOf(int stage) => Stages.TryGetValue(stage, out var state) ? state : Stages[stage] = new();
}

/// <summary>What only rows of the tables tell more of.</summary>
class Belongings
{
    public List<Item> Items = [];
    public List<SupplyBox> Boxes = [];
    public List<Gift> Gifts = [];
    public List<Mission> Missions = [];

    public List<Partner> Partners = [];
    public List<PartnerInven> PartnerItems = [];
    public List<Costume> Costumes = [];
    public List<UserPartnerSkill> Skills = [];
    public List<UserPartnerCheer> Cheers = [];
    public List<UserPartnerFishBowl> Bowls = [];
    public List<Trip> Trips = [];

    public List<Aquarium> Aquariums = [];
    public List<Fish> Fishes = [];
}

sealed class Attendance
{
    public int Count;                                    // days of this board
    public DateTime Day;                                 // the last one
}

/// <summary>When the last of its fishes was caught, and when its reward was sent, or null.</summary>
sealed class CompleteSet { public string Completed, Rewarded; }

sealed class StageState
{
    public int Retries;
    public Bite Lost;                                    // the last lost fish, as long as it can be fought again
    public bool IsRetryPaid;
    public PredatorRateInfo PredatorRate;
    public bool IsRewarded;
}

/// <summary>A partner fishes alone. The trip is on the list until the player has chosen what becomes of the fish.</summary>
sealed class Trip
{
    public PartnerBitingInfo Info;
    public BiteFishInfo Fish;                            // as it bit: Info counts it once for each hook
    public RewardItem Find;                              // what came up with it, or null

    public bool IsOver(DateTime now) => Info.timepassing || WireTime.Read(Info.end_time) <= now;
}

sealed class CupEntry
{
    public DateTime Result;                              // when it has been counted
    public bool HasPlayed, IsPaid;
    public int Prize;                                    // the row of tb_MastercupReward, or 0
}

sealed class Bite
{
    public int Stage;
    public int Cup;                                      // in which the fish bit, by CupDate.Index, or 0
    public DateTime Time;                                // of the bite, in a cup
    public BiteFish Fish;
    public int RemainHp, PredatorSeen;                   // once it was lost
}

sealed class Landed
{
    public int Stage;
    public BiteFishInfo Fish;
    public FishingSuccService.ResponseContext Reply;     // kept for a client that missed it, and for what the fish is worth
}
