/*
 * Adds up the abilities for the fight and applies the partner's two skills. InitTotalPlayerAbility
 * and InitPartnerAutoSkill fill the state that the rest reads, so they have to run first. The
 * active skill hits through SetBrakeResult, the auto skill through a timer in
 * UpdatePartnerAutoSkill; both end in HitWithSkill, which adds the learned extras and reserves the
 * effects on the fish.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// What the player's and the partner's abilities add up to, and what the partner's skills do to the fish.
partial class LW_InGame_Ui
{
    /// <summary>
    /// Seconds; keeps learned reductions from bringing the wait down to nothing.
    /// </summary>
    const float LeastAutoSkillTime = 1;

    // An extra that a skill of the partner has learned; all but the last two in percent.
    public sealed record SkillBuff(int Power, int Damage, int Chance, float Time, int AddId);

    readonly float[] totalPlayerAbility = new float[(int)eAbilityType.Max];
    PartnerSkillDesc partnerSkillDesc = new();
    tb_PartnerSkillAutoEx? tbPartnerSkillAutoEx;
    float partnerAutoSkillCoolTime, partnerAutoSkillFlowTime;

    // ---- abilities ----

    // The player's own stay as they are at the bite; the partner's count as they are now.
    public void InitTotalPlayerAbility()
    {
        for (var type = eAbilityType.None; type < eAbilityType.Max; type++) totalPlayerAbility[(int)type] = Data.playerData.GetTotalAbility(type);
        // The fish's resistance is a share: 0.2 leaves 80 percent of the added damage. The loop
        // above has just refilled the value, so calling this again doesn't reduce it twice.
        totalPlayerAbility[(int)eAbilityType.AddDamage] *= 1 - Data.fishData.tbFish.Ability[(int)eFishAbilityType.AddDamageDec];
    }

    public float GetTotalPlayerAbility(eAbilityType type) => totalPlayerAbility[(int)type] + partnerInfo.GetBaseAbility(type) + partnerInfo.GetBuffAbility(type);

    // ---- skills ----

    void InitPartnerAutoSkill()
    {
        partnerSkillDesc = GameIoc.PartnerViewModel.GetPartnerSkill();
        // Null while the skill is locked, which also keeps UpdatePartnerAutoSkill from counting.
        tbPartnerSkillAutoEx = partnerSkillDesc.Auto.Unlocked ? tb_PartnerSkillAuto.Manager.GetItemByIndex(partnerSkillDesc.Auto.SkillIndex) : null;
        InitPartnerAutoSkillTime();
    }

    /// <summary>
    /// Looks up the rows of the unlocked buffs; OfType drops ids that have no row. Types other than
    /// the two skills get an empty array, so sums over it are 0.
    /// </summary>
    public SkillBuff[] GetSkillBuffs(eFishStatusBuffType type) => type switch
    {
        eFishStatusBuffType.Partner_Skill_Active => [.. Learned(partnerSkillDesc.Active).Select(id => tb_PartnerSkillActiveBuff.Manager.GetItemBySkillId(id)).OfType<tb_PartnerSkillActiveBuff>()
            .Select(row => new SkillBuff(row.DamageIncPer, row.StatuseffectDamageInc, row.StatuseffectDamageRatioInc, row.StatuseffectDamageTimeInc, row.StatuseffectAddId))],
        eFishStatusBuffType.Partner_Skill_Auto => [.. Learned(partnerSkillDesc.Auto).Select(id => tb_PartnerSkillAutoBuff.Manager.GetItemBySkillId(id)).OfType<tb_PartnerSkillAutoBuff>()
            .Select(row => new SkillBuff(row.DamageIncPer, row.StatuseffectDamageInc, row.StatuseffectDamageRatioInc, row.StatuseffectDamageTimeInc, row.StatuseffectAddId))],
        _ => []
    };

    static IEnumerable<int> Learned(PartnerCommonSkillDesc skill) => skill.Buffs.Where(buff => buff.Unlocked).Select(buff => buff.SkillId);

    void HitWithSkill(eFishStatusBuffType type, float power, params int[] statuses)
    {
        // The percentages are added together before they are applied: a power of 200 with extras
        // of 10 and 15 gives 250.
        fish!.TakeSkillDamage(power + power * GetSkillBuffs(type).Sum(buff => buff.Power) / 100);
        foreach (var status in statuses)
            if (status > 0) Data.fishStatusData.SetReserveFishStatus(status, type);
    }

    // The active skill's hit. A miss hits, too, but puts nothing on the fish.
    void SetBrakeResult(eBrakeResult result)
    {
        noticeBrakeResult.SetActive(true, result);
        // The notice above is shown even if the skill has no row; only the hit is left out.
        if (tb_PartnerSkillActive.Manager.GetItemByIndex(partnerSkillDesc.Active.SkillIndex) is not { } row) return;
        var accuracy = CV_App.Instance.GetGlobal(result switch
        {
            eBrakeResult.Perfect => eGlobal.PARTNER_ACTIVE_SKILL_PERFECT_VALUE, eBrakeResult.Good => eGlobal.PARTNER_ACTIVE_SKILL_GOOD_VALUE, _ => eGlobal.PARTNER_ACTIVE_SKILL_MISS_VALUE
        });
        HitWithSkill(eFishStatusBuffType.Partner_Skill_Active, row.Damage * accuracy, result == eBrakeResult.Miss ? [] : [row.SkillStatuseffect, row.SkillStatuseffect2]);
    }

    // ---- the skill that the partner uses on her own ----

    public void InitPartnerAutoSkillTime()
    {
        partnerAutoSkillFlowTime = 0;
        if (tbPartnerSkillAutoEx is not { } row) return;
        var buffs = Learned(partnerSkillDesc.Auto).Select(id => tb_PartnerSkillAutoBuff.Manager.GetItemBySkillId(id)).OfType<tb_PartnerSkillAutoBuff>().ToList();
        // Each end of the range is shortened by its own sum: 10 to 15 seconds with reductions of 2
        // and 3 become 8 to 12. The floor applies to the drawn time.
        partnerAutoSkillCoolTime = MathF.Max(LeastAutoSkillTime, CV_Util.RandomRange(row.SkillTimeMin - buffs.Sum(buff => buff.MinTimeDe), row.SkillTimeMax - buffs.Sum(buff => buff.MaxTimeDe)));
    }

    void UpdatePartnerAutoSkill()
    {
        // A dead fish stops the count without resetting it, so it goes on from there if the fish
        // revives.
        if (tbPartnerSkillAutoEx is not { } row || tbStage.Index == CV_Define.TUTORIAL_STAGE_INDEX || fish!.IsDie()) return;
        if ((partnerAutoSkillFlowTime += Time.Delta) < partnerAutoSkillCoolTime) return;
        // Plans the next wait before shooting, or the elapsed time would trigger another arrow in
        // the next step.
        InitPartnerAutoSkillTime();
        ShootArrow(() =>
        {
            // The status is tested when the action runs, as the fight may have ended since the
            // shot.
            if (nowStatus == eInGameStatus.Fighting) HitWithSkill(eFishStatusBuffType.Partner_Skill_Auto, row.Damage, row.SkillStatusEffect, row.SkillStatusEffect2);
        });
        CV_Sound.Instance.PlayEffect(eSound.FX_Skill_Auto);
        ShowAutoSkillNotice();
    }

    // ---- a fish that comes to life again ----

    public void SetFishResurrection(float _fishHp)
    {
        // Comes first because SetFishStatus asks the fish whether it is dead when it picks the
        // icon.
        fish!.SetResurrection(_fishHp);
        SetFishDieNoti(false);
        fishInfo.InitFishInfoObjScale();
        fishInfo.SetFishStatus();
        // If the rings filled up while the fish was dead, OnFixedUpdate has nothing left to move
        // and wouldn't open the button. Passing true is harmless with a ring that isn't full, as
        // the button checks that itself.
        partnerInfo.activeSkillInfo.SetInteractableActiveSkillButton(true);
        SetFightingCamera(0.2f);
    }
}
