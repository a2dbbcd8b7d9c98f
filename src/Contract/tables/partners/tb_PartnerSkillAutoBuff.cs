/*
 * Holds the buffs that strengthen a partner's automatic skills, with the time between strikes
 * among their effects. PostProcess gathers the effects into an array.
 */
namespace Brinecast.Contract;

public class tb_PartnerSkillAutoBuff : BaseTable<tb_PartnerSkillAutoBuffEx>
{
    public int SkillId, TargerSkillId, CondSkillLv, PartnerIdx, Icon;
    public float MinTimeDe, MaxTimeDe; // seconds less between two strikes
    public int DamageIncPer, StatuseffectDamageInc, StatuseffectDamageRatioInc;
    public float StatuseffectDamageTimeInc; // seconds
    public int StatuseffectAddId, ActivebuffskillEffectInc;
    public string EventName;
}

public class tb_PartnerSkillAutoBuffEx : tb_PartnerSkillAutoBuff
{
    public float[] Ability; // by eAutoBuffAbilityType, without activebuffskill_effect_inc

    /// <summary>
    /// Cell 6 is MinTimeDe. The bound is 8, two more than for active buffs, because the two time
    /// columns come first.
    /// </summary>
    public override void PostProcess(string[] cells) => Ability = ReadAbility(cells, 6, 8, 100, CheckIntegerValueForAutoBuffAbility);
}

public static class tb_PartnerSkillAutoBuffManager
{
    /// <summary>
    /// The first row with the buff's own id, or null; CondSkillLv is left to the caller.
    /// </summary>
    public static tb_PartnerSkillAutoBuffEx? GetItemBySkillId(this TableIndex<tb_PartnerSkillAutoBuffEx> table, int skillId) =>
        table.FirstOrDefault(row => row.SkillId == skillId);
}
