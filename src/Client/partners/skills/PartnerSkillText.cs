using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Writes what a skill, an extra or a cheer does, with the same numbers as the fight uses.</summary>
public static class PartnerSkillText
{
    /// <summary>Lists the abilities that are raised, one a line.</summary>
    public static string OfAbilities(float[] abilities) => string.Join('\n', Positive(abilities).Select(ability =>
        $"{CV_Localization.GetAbilityName((eAbilityType)ability.Index)}"
        + $" +{CV_DataManager.Instance.itemData.GetDisplayAbility((eAbilityType)ability.Index, ability.Value)}"));

    /// <summary>An active or auto skill either raises the player's abilities or damages the fish.</summary>
    public static string OfSkill(PartnerSkillDetailDesc skill, ePartnerSkillType type)
    {
        if (skill.damage == 0) return OfAbilities(skill.Abilities);
        if (skill is { Statuseffect1: 0, Statuseffect2: not 0 }) return "";      // there are no texts for a second effect without a first
        int[] effects = [.. new[] { skill.Statuseffect1, skill.Statuseffect2 }.Where(effect => effect != 0)];
        string count = effects.Length switch { 0 => "None", 1 => "Single", _ => "Double" };
        object[] times = type == ePartnerSkillType.AutoSkill ? [skill.skillTimeMin, skill.skillTimeMax] : [];
        return Text($"Partner_{type}_{count}StatusEffect_{skill.SkillIndex}", [.. times, skill.damage, .. effects.SelectMany(OfEffect)]);
    }

    public static string OfBuff(PartnerSkillBuffDesc buff, ePartnerSkillType type) =>
        string.Join('\n', Positive(buff.Abilities).Select(ability => type == ePartnerSkillType.AutoSkill
            ? OfBuff("Partner_AutoSkill_AutoBuff", (eAutoBuffAbilityType)ability.Index, ability.Value,
                () => tb_PartnerSkillAutoBuff.Manager.GetItemBySkillId(buff.SkillId)?.StatuseffectAddId)
            : OfBuff("Partner_Skill_ActiveBuff", (eActiveBuffAbilityType)ability.Index, ability.Value,
                () => tb_PartnerSkillActiveBuff.Manager.GetItemBySkillId(buff.SkillId)?.StatuseffectAddId)));

    // The extras of active and auto skills have different enums, but members with the same meaning have the same name. So one switch over the names
    // is enough.
    static string OfBuff(string key, Enum ability, float value, Func<int?> addedEffect) => Text($"{key}_{ability}", $"{ability}" switch
    {
        nameof(eActiveBuffAbilityType.statuseffect_add_id) => OfEffect(addedEffect() ?? 0),
        nameof(eActiveBuffAbilityType.damage_inc_per)
            or nameof(eActiveBuffAbilityType.statuseffect_damage_ratio_inc)
            or nameof(eActiveBuffAbilityType.activebuffskill_effect_inc) => [value * 100],
        _ => [value],
    });

    // The name of a status effect, and the text about what it does to the fish: its chance in percent, how many seconds it lasts, and the damage.
    static object[] OfEffect(int effect)
    {
        var row = TableData.Instance.GetStatusEffectDef(effect);
        return
        [
            CV_Localization.GetText($"StatusEffect_{effect}", eTextCategory.StatusEffect),
            CV_Localization.Format($"StatusEffectDesc_{effect}", eTextCategory.StatusEffect, row?.Ratio ?? 0, row?.Time ?? 0, row?.Damage ?? 0),
        ];
    }

    static IEnumerable<(int Index, float Value)> Positive(float[] abilities) =>
        abilities.Index().Where(ability => ability is { Index: > 0, Item: > 0 });
    static string Text(string key, object[] values) => CV_Localization.Format(key, eTextCategory.Partner, values);
}
