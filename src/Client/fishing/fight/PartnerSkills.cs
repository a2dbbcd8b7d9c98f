using System.Numerics;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// What the partner's skills do to the fish. The partner shoots at it: for the active skill when the player has aimed, and for the auto skill by
/// chance now and then.
/// </summary>
public sealed class PartnerSkills(LW_InGame_Ui page, SceneObject arrow)
{
    /// <summary>An improvement that a skill has learned: percentages, seconds, and the index of a further effect.</summary>
    public sealed record SkillBuff(int Power, int Damage, int Chance, float Time, int AddId);

    const float ArrowTime = 0.5f;
    static readonly Vector3 ArrowStart = new(1.121f, 0.361f, 1.546f);

    PartnerSkillDesc _skills = new();
    tb_PartnerSkillAutoEx? _auto;
    float _autoCoolTime, _autoFlowTime;                  // seconds between two shots of the auto skill, and since the last one

    public SceneObject Arrow => arrow;                   // the parent of the model that flies to the fish

    static FishStatusData Statuses => CV_DataManager.Instance.fishStatusData;

    /// <summary>Reads the skills anew for the fish that has just been struck.</summary>
    public void Init()
    {
        _skills = GameIoc.PartnerViewModel.GetPartnerSkill();
        _auto = _skills.Auto.Unlocked ? tb_PartnerSkillAuto.Manager.GetItemByIndex(_skills.Auto.SkillIndex) : null;
        PlanNextShot();
    }

    // ---- what the skills have learned ----

    public SkillBuff[] GetSkillBuffs(eFishStatusBuffType type) => type switch
    {
        eFishStatusBuffType.Partner_Skill_Active => [.. Learned(_skills.Active)
            .Select(id => tb_PartnerSkillActiveBuff.Manager.GetItemBySkillId(id))
            .OfType<tb_PartnerSkillActiveBuff>()
            .Select(row => new SkillBuff(
                row.DamageIncPer,
                row.StatuseffectDamageInc,
                row.StatuseffectDamageRatioInc,
                row.StatuseffectDamageTimeInc,
                row.StatuseffectAddId))],
        eFishStatusBuffType.Partner_Skill_Auto => [.. LearnedAuto
            .Select(row => new SkillBuff(
                row.DamageIncPer,
                row.StatuseffectDamageInc,
                row.StatuseffectDamageRatioInc,
                row.StatuseffectDamageTimeInc,
                row.StatuseffectAddId))],
        _ => []
    };

    IEnumerable<tb_PartnerSkillAutoBuff> LearnedAuto => Learned(_skills.Auto)
        .Select(id => tb_PartnerSkillAutoBuff.Manager.GetItemBySkillId(id))
        .OfType<tb_PartnerSkillAutoBuff>();

    static IEnumerable<int> Learned(PartnerCommonSkillDesc skill) => skill.Buffs.Where(buff => buff.Unlocked).Select(buff => buff.SkillId);

    // ---- the active skill ----

    /// <summary>Even a Miss does some damage, but it puts no effects on the fish.</summary>
    public void HitWithActiveSkill(eBrakeResult result)
    {
        if (tb_PartnerSkillActive.Manager.GetItemByIndex(_skills.Active.SkillIndex) is not { } row) return;
        float accuracy = CV_App.Instance.GetGlobal(result switch
        {
            eBrakeResult.Perfect => eGlobal.PARTNER_ACTIVE_SKILL_PERFECT_VALUE,
            eBrakeResult.Good => eGlobal.PARTNER_ACTIVE_SKILL_GOOD_VALUE,
            _ => eGlobal.PARTNER_ACTIVE_SKILL_MISS_VALUE
        });
        Hit(
            eFishStatusBuffType.Partner_Skill_Active,
            row.Damage * accuracy,
            result == eBrakeResult.Miss ? [] : [row.SkillStatuseffect, row.SkillStatuseffect2]);
    }

    void Hit(eFishStatusBuffType type, float power, params int[] statuses)
    {
        page.fish!.TakeHit(Fight.SkillDamage(power + power * GetSkillBuffs(type).Sum(buff => buff.Power) / 100), isCritical: true);
        foreach (int status in statuses)
            if (status > 0) Statuses.SetReserveFishStatus(status, type);
    }

    // ---- the auto skill ----

    void PlanNextShot()
    {
        _autoFlowTime = 0;
        if (_auto is not { } row) return;
        var buffs = LearnedAuto.ToList();
        _autoCoolTime = CV_Util.RandomRange(
            row.SkillTimeMin - buffs.Sum(buff => buff.MinTimeDe),
            row.SkillTimeMax - buffs.Sum(buff => buff.MaxTimeDe));
    }

    /// <summary>Runs in each step in which the player may reel.</summary>
    public void Step()
    {
        if (_auto is not { } row || page.tbStage.Index == CV_Define.TUTORIAL_STAGE_INDEX || page.fish!.IsDie()) return;
        _autoFlowTime += Time.Delta;
        if (_autoFlowTime < _autoCoolTime) return;
        PlanNextShot();
        Shoot(() =>
        {
            if (page.nowStatus == eInGameStatus.Fighting)
                Hit(eFishStatusBuffType.Partner_Skill_Auto, row.Damage, row.SkillStatusEffect, row.SkillStatusEffect2);
        });
        CV_Sound.Instance.PlayEffect(eSound.FX_Skill_Auto);
        page.partnerTalk.ShowAutoSkillNotice();
    }

    // ---- the arrow ----

    public void Shoot(Action arrived)
    {
        arrow.SetActive(true);
        arrow.Position = ArrowStart;
        arrow.LookAt(page.fishParent.Position);
        Tween.Move(arrow, page.fishParent.Position, ArrowTime).OnDone(() =>
        {
            page.sea.Spawn("Water_BrakeEffect", arrow.Position with { Y = 0 }, 3);
            CV_Sound.Instance.PlayEffect(eSound.FX_Water_Splash);
            PutAway();
            arrived();
        });
    }

    public void PutAway()
    {
        Tween.Kill(arrow);
        arrow.SetActive(false);
    }
}
