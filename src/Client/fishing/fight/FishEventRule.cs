using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// What a fish event changes in the rules of a fight. An event that isn't named here only changes the fish's abilities, as any event may: that is
/// told by its row in content/tables/FishEventList.txt. How an event looks is in FishEventLook.
/// </summary>
public sealed record FishEventRule
{
    static readonly FishEventRule None = new();
    static readonly Dictionary<eFishEventType, FishEventRule> Rules = new()
    {
        [eFishEventType.Jumping] = new()
        {
            BeginsWithLeap = true,
            Rise = speed => speed * (1 + Global(eGlobal.TENSION_UP_FOR_FISH_EVENT_JUMPING)),
            KeepsTension = true,
        },
        [eFishEventType.Runaway] = new()
        {
            Rise = speed => speed * (1 - Global(eGlobal.TENSION_RATE_FOR_FISH_EVENT_RUNAWAY)),
            KeepsTension = true,
            HpPerTick = _ => Global(eGlobal.FISH_HAVE_HP_DEC_RATE_FOR_FISH_EVENT_RUN_AWAY) * Fight.Hp,
            EndsInFever = true,
        },
        [eFishEventType.Hold] = new()
        {
            IsStubborn = true,
            Rise = _ => Global(eGlobal.HOLD_EVENT_TENSION_UP_SPEED),
            Sink = speed => speed * (1 + Global(eGlobal.HOLD_EVENT_TENSION_DOWN_SPEED)),
        },
        [eFishEventType.Reverse] = new()
        {
            IsReversed = true,
            Rise = speed => -speed,
            Sink = speed => -speed,
        },
        [eFishEventType.HpRecovery] = new()
        {
            Heals = true,
            HpPerTick = ticks => CV_DataManager.Instance.fishData.GetTotalFishAbility(eFishAbilityType.HpRecovery)
                * (1 - Fight.Player(eAbilityType.HpRecoveryDec)) / ticks,
        },
        [eFishEventType.Resurrection] = new() { Revives = true },
        [eFishEventType.Angry] = new() { LeavesAnger = true, EndsInFever = true },
        [eFishEventType.ResetCombo] = new() { BeginsWithLeap = true, BreaksCombo = true },
    };

    // How fast the tension changes while the reel is held, and while it is let go. Both get the speed that it would have without the event.
    public Func<float, float> Rise { get; init; } = speed => speed;
    public Func<float, float> Sink { get; init; } = speed => speed;
    public bool KeepsTension { get; init; }              // the tension doesn't sink at all
    public bool IsReversed { get; init; }                // the tension sinks while the reel is held, and rises while it is let go
    public bool IsStubborn { get; init; }                // the reel can't pull the fish in, and the tension trembles hard

    /// <summary>The hit points that the fish regularly loses, or wins when the event heals it. Gets how many times that will happen.</summary>
    public Func<float, float>? HpPerTick { get; init; }
    public bool Heals { get; init; }

    public bool BeginsWithLeap { get; init; }
    public bool BreaksCombo { get; init; }               // as a Miss does
    public bool Revives { get; init; }                   // only for exhausted fish: it gets hit points back and fights on
    public bool LeavesAnger { get; init; }               // each time it is over, what it changed counts once more in all later events
    public bool EndsInFever { get; init; }               // it is over when a fever begins

    static Fight Fight => CV_DataManager.Instance.fight;
    static float Global(eGlobal key) => CV_App.Instance.GetGlobal(key);

    public static FishEventRule Of(eFishEventType type) => Rules.GetValueOrDefault(type, None);
}
