#nullable disable // what the stored document lacks may be null
using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>All that one player has. It is stored as a JSON document; a field that the document lacks starts with its default.</summary>
sealed class Account : Belongings
{
    public Belongings Aside = new();                     // things for which the tables have no row, until they have one again
    public int LastId;                                   // the last number given to an owned thing
    public Player player = new();
    public DateTime? NextHook;                           // null while the hooks are full
    public string Country = "", Picture = "";            // what others see beside the name

    public DateTime MissionDay;                          // the day on which the daily missions last began
    public Dictionary<string, Attendance> Attendances = [];        // by the id of the permanent board, or that of the event
    public int TutorialStep;                             // the next lesson to be done; 0 is the letter before the first one
    public List<int> SeenTutorials = [];                 // numbers of eContentsTutorialType
    public ShopBook Shop = new();

    public Dictionary<int, int> BestLengths = [];        // by fish; fish that were never caught are missing
    public Dictionary<int, CompleteSet> Sets = [];       // the complete sets of the fish book, by their index in the table

    public DateTime LastAdvert;                          // when the player last got a gift for a video
    public int AdvertsOfDay;                             // how many gifts there were on the day of LastAdvert

    public Dictionary<int, CupEntry> Cups = [];          // by CupDate.Index; CupEndpoints.SendPrizes forgets old ones
    public List<int> RewardedSeasons = [];

    public Dictionary<int, StageState> Stages = [];      // by the stage's index
    public Bite Bite;                                    // the fish at the hook, or the last one that got away
    public Landed Landed;                                // the fish that waits to be sold, kept or given away

    public StageState StageOf(int stage) => Stages.TryGetValue(stage, out var state) ? state : Stages[stage] = new();
}

/// <summary>Things that need a row of the tables to be shown and used.</summary>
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
    public int Count;                                    // days that were paid since the board last began
    public DateTime Day;                                 // the date of the last one
}

/// <summary>A set of the fish book: when its last fish was caught, and when its reward was sent (null: not yet).</summary>
sealed class CompleteSet { public string Completed, Rewarded; }

sealed class StageState
{
    public int Retries;                                  // how often the player has paid to fight the lost fish again
    public Bite Lost;                                    // the last lost fish, as long as it can be fought again
    public bool IsRetryPaid;                             // the next bite is the lost fish again
    public PredatorRateInfo PredatorRate;                // null until the radar was used here
    public bool IsRewarded;                              // for all stars of the stage

    public void ForgetLost()
    {
        Lost = null;
        IsRetryPaid = false;
        Retries = 0;
    }
}

/// <summary>A partner's fishing trip without the player. It is on the list until the player has chosen what becomes of the fish.</summary>
sealed class Trip
{
    public PartnerBitingInfo Info;
    public BiteFishInfo Fish;                            // a single fish, while the coins and experience of Info are those of all hooks
    public RewardItem Find;                              // what the partner found beside the fish, or null

    public bool IsOver(DateTime now) => Info.timepassing || WireTime.Read(Info.end_time) <= now;
}

/// <summary>A cup that the player has entered.</summary>
sealed class CupEntry
{
    public DateTime Result;                              // when the result is final
    public bool HasPlayed, IsPaid;
    public int Prize;                                    // the row of tb_MastercupReward that was sent, or 0
}

/// <summary>A fish that fights, or that was lost and can be fought again.</summary>
sealed class Bite
{
    public int Stage;
    public int Cup;                                      // the CupDate.Index of the cup in which the fish bit, or 0
    public DateTime Time;                                // when the fish bit; only kept in a cup
    public BiteFish Fish;
    public int RemainHp, PredatorSeen;                   // how the fight ended, if the fish was lost
}

sealed class Landed
{
    public int Stage;
    public BiteFishInfo Fish;
    public FishingSuccService.ResponseContext Reply;     // for a client that missed it; it also tells what the fish is worth
}
