/*
 * Holds the buffs that strengthen a partner's active skills. PostProcess gathers their effects
 * into an array, and GetItemBySkillId finds a buff by its own id.
 */
namespace Brinecast.Contract;

public class tb_PartnerSkillActiveBuff : BaseTable<tb_PartnerSkillActiveBuffEx>
{
    public int SkillId, TargerSkillId, CondSkillLv, PartnerIdx, Icon;
    public int DamageIncPer, StatuseffectDamageInc, StatuseffectDamageRatioInc;
    public float StatuseffectDamageTimeInc; // seconds
    public int StatuseffectAddId, ActivebuffskillEffectInc;
    public string EventName;
}

public class tb_PartnerSkillActiveBuffEx : tb_PartnerSkillActiveBuff
{
    public float[] Ability; // by eActiveBuffAbilityType, without activebuffskill_effect_inc

    /// <summary>
    /// The first 6 is the cell of DamageIncPer; the second is the bound of the ability types, as
    /// eAbilityType.Max is for tb_ItemReinforce.
    /// </summary>
    public override void PostProcess(string[] cells) => Ability = ReadAbility(cells, 6, 6, 100, CheckIntegerValueForActiveBuffAbility);
}

public static class tb_PartnerSkillActiveBuffManager
{
    /// <summary>
    /// Looks at SkillId, not TargerSkillId; null when no row has it.
    /// </summary>
    public static tb_PartnerSkillActiveBuffEx? GetItemBySkillId(this TableIndex<tb_PartnerSkillActiveBuffEx> table, int skillId) =>
        table.FirstOrDefault(row => row.SkillId == skillId);
}
