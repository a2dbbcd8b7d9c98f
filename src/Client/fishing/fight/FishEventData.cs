using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// The events of the hooked fish: it grows angry, leaps, holds on, recovers and so on. Every few seconds an event may begin: by one of the fish's
/// own conditions, which has one chance each time its value comes into range, or else by chance from the fish's group.
/// </summary>
public class FishEventData
{
    const float CheatTime = 2;                           // seconds

    readonly Dictionary<eFishAbilityType, float> _abilities = [], _angryAbilities = [];      // changes in percent, by the running event and by anger
    readonly HashSet<tb_FishEventConditionEx> _fired = [];                                   // conditions in range that have had their chance
    List<tb_FishEventConditionEx> _conditions = [];
    List<tb_FishEventGroupCondition> _groupConditions = [];
    int[] _weights = [];
    LW_InGame_Ui _inGame = null!;
    float _checkTime, _flowTime, _tickTime;              // seconds since the last look for an event, since the event's beginning, since its last tick
    float _tickValue;                                    // the hit points that each tick gives to the fish or takes from it
    int _resurrectionCount;
    bool _isConditionEvent;                              // a condition has started the event: no other event may replace it
    bool _mayJump;                                       // the event begins with a leap that is still to come

    public eFishEventType fishEventType;
    public float maxEventTime;                           // seconds
    public int angryStackCount;                          // fits of anger that are over, up to the fish's own limit

    public FishEventRule Rule => FishEventRule.Of(fishEventType);
    public FishEventLook Look => FishEventLook.Of(fishEventType);

    static FishData Fish => CV_DataManager.Instance.fishData;
    static Fight Fight => CV_DataManager.Instance.fight;
    static float Global(eGlobal key) => CV_App.Instance.GetGlobal(key);
    static float TickPeriod => Global(eGlobal.FISH_STATUS_BLEEDING_OR_HPRECOVERY_CHECK_DURING_TIME);

    public void Init(LW_InGame_Ui page) => _inGame = page;

    /// <summary>Makes everything ready for a new fish.</summary>
    public void InitFishEvent(tb_Fish _tbFish)
    {
        InitFishEvent();
        _fired.Clear();
        _conditions = [.. _tbFish.ConditionEventGroup.Distinct()
            .Select(index => tb_FishEventCondition.Manager.GetItemByIndex(index))
            .OfType<tb_FishEventConditionEx>()];
        _groupConditions = [.. _tbFish.EventRateChange
            .Select(index => tb_FishEventGroupCondition.Manager.GetItemByIndex(index))
            .OfType<tb_FishEventGroupCondition>()];
        _angryAbilities.Clear();
        angryStackCount = 0;
        _resurrectionCount = 0;
    }

    /// <summary>Ends the event that is running.</summary>
    public void InitFishEvent()
    {
        fishEventType = eFishEventType.None;
        _abilities.Clear();
        Array.Clear(_weights);
        _checkTime = 0;
        _flowTime = 0;
        _tickValue = 0;
        maxEventTime = 0;
        _isConditionEvent = false;
        _mayJump = false;
        if (_inGame.IsAlive()) _inGame.fishInfo.SetFishEvent(fishEventType);
    }

    // ---- for trying an event out, as the tests do ----

    public void Cheat_SetFishEvent(int index)
    {
        if (fishEventType == eFishEventType.None && tb_FishEventList.Manager.GetItemByIndex(index) is { } row)
            SetFishEvent(row, CheatTime, isCondition: true);
    }

    public void CancelFishEvent(eFishEventType type)
    {
        if (fishEventType == type) InitFishEvent();
    }

    // ---- what events do to the fish ----

    /// <summary>
    /// The changes to the fish's ability by the running event, and by each fit of anger that is over: 0.2 makes it a fifth higher.
    /// Past anger only counts while an event runs.
    /// </summary>
    public float GetFishEventAbility(eFishAbilityType type) => _abilities.GetValueOrDefault(type) / 100;

    public float GetFishEventAngryAbility(eFishAbilityType type) =>
        fishEventType == eFishEventType.None ? 0 : _angryAbilities.GetValueOrDefault(type) / 100;

    /// <summary>True when the fish is to leap now, as some events begin with a leap. It is true only once for each event.</summary>
    public bool TakeJump()
    {
        bool may = _mayJump;
        _mayJump = false;
        return may;
    }

    // ---- each step of the fight ----

    public void UpdateFishEvent()
    {
        if (!_isConditionEvent) CheckUpdateFishEventCondition();
        if (fishEventType == eFishEventType.None) return;
        _flowTime += Time.Delta;
        if (_tickValue > 0)
        {
            _tickTime += Time.Delta;
            if (_tickTime > TickPeriod) Tick();
        }
        if (fishEventType == eFishEventType.None) return;            // the tick has exhausted the fish, which ends its event
        _inGame.fishInfo.fishEventTimeBar.Value = _flowTime / maxEventTime;
        if (_flowTime <= maxEventTime) return;
        if (Rule.LeavesAnger && angryStackCount < Fish.tbFish.AngryCount) angryStackCount++;
        InitFishEvent();
    }

    // During some events, the fish regularly wins or loses hit points.
    void Tick()
    {
        _tickTime = 0;
        if (Rule.Heals)
        {
            LW_InGame_EffectRise.ShowRecovery(_inGame, (int)_tickValue);
            _inGame.fish!.AddHp(_tickValue);
        }
        else
        {
            LW_InGame_EffectRise.ShowEventDamage(_inGame, (int)_tickValue);
            _inGame.fish!.TakeDamage(_tickValue);
        }
        PlanTick();
    }

    void PlanTick() => _tickValue = Rule.HpPerTick?.Invoke(maxEventTime / TickPeriod) ?? 0;

    void CheckUpdateFishEventCondition()
    {
        if (_inGame.nowFightingEvent != eFightingEvent.None || Fight.IsStunned) return;
        _checkTime += Time.Delta;
        if (_checkTime <= Global(eGlobal.FISH_EVENT_CHECK_TIME)) return;
        _checkTime = 0;
        LookForEvent();
    }

    // ---- how events begin ----

    static float ValueOf(int conditionType, bool hpInPercent) => (eFishEventConditionType)conditionType switch
    {
        eFishEventConditionType.FishHp => hpInPercent ? Fight.Hp / Fight.MaxHp * 100 : Fight.Hp,
        eFishEventConditionType.Distance => Fight.Distance,
        _ => Fight.Tension
    };

    // Asks the fish's own conditions for an event first, and then its group.
    void LookForEvent()
    {
        foreach (var condition in _conditions)
        {
            float value = ValueOf(condition.CondType, hpInPercent: true);
            if (value < condition.MinValue || value > condition.MaxValue)
            {
                _fired.Remove(condition);
                continue;
            }
            // A condition that has had its chance holds back those after it, and the group's events, while its value stays in range.
            bool isNew = _fired.Add(condition);
            if (!isNew) return;
            if (tb_FishEventList.Manager.GetItemByIndex(condition.FishEventIndex) is not { } row) continue;
            bool revives = FishEventRule.Of((eFishEventType)row.EventType).Revives;
            if (revives && CV_DataManager.Instance.IsDamageRace) continue;               // there the fish can't win hit points back
            float chance = condition.FishEventRate;
            if (revives)
            {
                chance += Fish.GetTotalFishAbility(eFishAbilityType.ResurrectionRate) - Fight.Player(eAbilityType.ResurrectionRateDec);
            }
            if (CV_Util.RandomRange(0f, 1f) >= chance || condition.MaxTime <= 0) continue;
            if (revives)
            {
                if (_resurrectionCount >= Fish.tbFish.ResurrectionCount) return;
                _resurrectionCount++;
            }
            InitFishEvent();
            SetFishEvent(row, CV_Util.RandomRange(condition.MinTime, condition.MaxTime), isCondition: true);
            break;
        }

        // An exhausted fish has no event but its resurrection.
        bool isRunning = fishEventType != eFishEventType.None;
        if (Fight.IsExhausted && isRunning && !Rule.Revives) InitFishEvent();
        else if (!Fight.IsExhausted && !isRunning) CheckGroup();
    }

    // Chooses an event of the fish's group by chance, or none. A condition that is in range makes some events likelier.
    void CheckGroup()
    {
        if (tb_FishEventGroup.Manager.GetItemByIndex(Fish.tbFish.GroupEventType) is not { } group) return;
        int count = new[] { group.FishEventIndex.Length, group.FishEventRate.Length, group.MinTime.Length, group.MaxTime.Length }.Min();
        if (_weights.Length != count) _weights = new int[count];
        if (_groupConditions.Find(IsInRange) is { } raised)
        {
            for (int i = 0; i < count; i++) _weights[i] = raised.AddRate.ElementAtOrDefault(i);
        }
        // The weights add up until an event begins. So a condition that has left its range still counts, but less each time.
        for (int i = 0; i < count; i++) _weights[i] = Math.Max(0, _weights[i] + group.FishEventRate[i]);

        int drawn = CV_Util.RandomRange(0, _weights.Sum());
        for (int i = 0, total = 0; i < count; i++)
        {
            total += _weights[i];
            if (drawn >= total || group.MaxTime[i] <= 0 || tb_FishEventList.Manager.GetItemByIndex(group.FishEventIndex[i]) is not { } row) continue;
            SetFishEvent(row, CV_Util.RandomRange(group.MinTime[i], group.MaxTime[i]), isCondition: false);
            return;
        }
    }

    static bool IsInRange(tb_FishEventGroupCondition condition)
    {
        float value = ValueOf(condition.CondType, hpInPercent: false);
        return value >= condition.MinValue && value <= condition.MaxValue;
    }

    void SetFishEvent(tb_FishEventListEx row, float seconds, bool isCondition)
    {
        maxEventTime = seconds;
        _isConditionEvent = isCondition;
        _flowTime = 0;
        _tickTime = 0;
        fishEventType = (eFishEventType)row.EventType;
        var rule = Rule;
        AddAbilities(_abilities);
        if (rule.LeavesAnger && _angryAbilities.Count == 0) AddAbilities(_angryAbilities);
        PlanTick();
        _mayJump = rule.BeginsWithLeap;
        if (rule.BreaksCombo) _inGame.tensionBar.SetComboCount(0);
        if (rule.Revives) _inGame.fish!.SetResurrection(Fight.MaxHp * GetFishEventAbility(eFishAbilityType.HpRecovery));

        _inGame.fish!.BeginEvent();
        _inGame.fishInfo.SetFishEvent(fishEventType);

        void AddAbilities(Dictionary<eFishAbilityType, float> to)
        {
            foreach (var (type, value) in row.AbilityType_Normalized.Zip(row.AbilityValue_Normalized))
                if (type != eFishAbilityType.None) to.TryAdd(type, value);
        }
    }
}
