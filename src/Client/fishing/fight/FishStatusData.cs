using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The effects that the partner's skills have put on the hooked fish, at most one of each kind.</summary>
public class FishStatusData
{
    // The abilities by which the fish resists an effect of this kind, and those by which the player breaks that resistance.
    sealed record Kind(eFishAbilityType Chance, eAbilityType ChanceResist, eFishAbilityType Time, eAbilityType TimeResist);

    sealed class Slot
    {
        public int StatusIndex, Damage;
        public float TickTime, FlowTime, MaxTime;        // seconds
    }

    static readonly Dictionary<eFishStatusType, Kind> Kinds = new()
    {
        [eFishStatusType.Bleeding] = new(
            eFishAbilityType.BleedingRateDec, eAbilityType.BleedingRateDecResit,
            eFishAbilityType.BleedingTimeDec, eAbilityType.BleedingTimeDecResit),
        [eFishStatusType.Stun] = new(
            eFishAbilityType.StunRateDec, eAbilityType.StunRateDecResit,
            eFishAbilityType.StunTimeDec, eAbilityType.StunTimeDecResit),
        [eFishStatusType.Slow] = new(
            eFishAbilityType.SlowRateDec, eAbilityType.SlowRateDecResit,
            eFishAbilityType.SlowTimeDec, eAbilityType.SlowTimeDecResit),
        [eFishStatusType.Weak] = new(
            eFishAbilityType.WeakRateDec, eAbilityType.WeakRateDecResit,
            eFishAbilityType.WeakTimeDec, eAbilityType.WeakTimeDecResit),
    };

    readonly Dictionary<eFishStatusType, Slot> _slots = Kinds.Keys.ToDictionary(type => type, _ => new Slot());
    LW_InGame_Ui _inGame = null!;

    public void Init(LW_InGame_Ui page) => _inGame = page;

    public void InitFishStatus()
    {
        foreach (var type in Kinds.Keys) InitFishStatus(type);
    }

    void InitFishStatus(eFishStatusType type)
    {
        _slots[type] = new();
        if (_inGame.IsAlive()) _inGame.fishInfo.SetStatusInfo(type, false);
    }

    public bool IsPlayFishStatusType(eFishStatusType type) => _slots.TryGetValue(type, out var slot) && slot.StatusIndex > 0;

    public void UpdateFishStatus()
    {
        foreach (var type in Kinds.Keys)
        {
            if (_slots[type] is not { StatusIndex: > 0 } slot) continue;
            if (type == eFishStatusType.Bleeding) Bleed(slot);
            slot.FlowTime += Time.Delta;
            // A hit that exhausts the fish has ended all effects already, and replaced the slot.
            if (slot.FlowTime >= slot.MaxTime && slot == _slots[type]) InitFishStatus(type);
        }
    }

    void Bleed(Slot slot)
    {
        slot.TickTime += Time.Delta;
        if (slot.TickTime < CV_App.Instance.GetGlobal(eGlobal.FISH_STATUS_BLEEDING_OR_HPRECOVERY_CHECK_DURING_TIME)) return;
        slot.TickTime = 0;
        Hit(slot);
    }

    /// <summary>
    /// Tries to put an effect on the fish. It replaces one of the same kind, but its time then counts from the beginning of that one. A try that
    /// fails changes nothing.
    /// </summary>
    public void SetReserveFishStatus(int index, eFishStatusBuffType buffType)
    {
        if (_inGame.fish!.IsDie()
            || TableData.Instance.GetStatusEffectDef(index) is not { } row
            || !Kinds.TryGetValue((eFishStatusType)row.StatusEffectType, out var kind))
        {
            return;
        }
        var type = (eFishStatusType)row.StatusEffectType;
        var buffs = _inGame.partnerSkills.GetSkillBuffs(buffType);
        float chance = (row.Ratio + row.Ratio * buffs.Sum(buff => buff.Chance) / 100f) * Weakened(kind.Chance, kind.ChanceResist);
        if (chance <= CV_Util.RandomRange(0f, 100f)) return;

        var slot = _slots[type];
        slot.StatusIndex = index;
        slot.Damage = row.Damage + buffs.Sum(buff => buff.Damage) * row.Damage / 100;
        slot.MaxTime = (row.Time + buffs.Sum(buff => buff.Time)) * Weakened(kind.Time, kind.TimeResist);
        _inGame.fishInfo.SetStatusInfo(type, true);
        if (type != eFishStatusType.Bleeding) Hit(slot);
        foreach (var buff in buffs)
            if (buff.AddId > 0) SetReserveFishStatus(buff.AddId, eFishStatusBuffType.None);
    }

    // The share of an effect that the fish's resistance leaves.
    float Weakened(eFishAbilityType resists, eAbilityType breaks) =>
        1 - (CV_DataManager.Instance.fishData.GetTotalFishAbility(resists) - CV_DataManager.Instance.fight.Player(breaks));

    void Hit(Slot slot)
    {
        if (_inGame.fish!.IsDie()) return;
        LW_InGame_EffectRise.ShowStatusDamage(_inGame, slot.Damage);
        _inGame.fish.TakeDamage(slot.Damage);
    }
}
