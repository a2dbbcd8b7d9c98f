/*
 * Turns the view model's cheers, passive skills, active and auto skills and their extras into
 * PartnerLesson objects, so that one popup and the same cells can show them. A lesson is a
 * snapshot: levels, texts, prices and conditions are read when it is made, and the lists have to
 * be made again after a change. Learn is the part that acts later, by sending the request through
 * the view model. Skill puts the skill itself first and adds what Extras returns.
 */
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Makes the lists of what partners can learn, with the texts and prices that the popups show.</summary>
public static class PartnerLessons
{
    public const string OfSkill = "S. ";                 // stands before the level of a skill, to tell it from the partner's level

    static PartnerViewModel Partners => GameIoc.PartnerViewModel;

    public static PartnerLesson[] Cheers() => [.. Partners.GetPartnerCheerData().Select(Cheer)];

    /// <summary>
    /// A cheer gets no Condition, so PartnerLesson.Needs asks for the price even while it is
    /// locked, and IsConditionMet keeps its default, true. At the highest level NextItem is null,
    /// which leaves Next without abilities and Learn null.
    /// </summary>
    static PartnerLesson Cheer(PartnerCheerDesc cheer) => new(ResourceHelper.GetPartnerBuffName(cheer.CheerId), "PartnerCheer", cheer.CheerId)
    {
        Level = cheer.CheerLv,
        NextLevel = cheer.NextItem?.CheerLv,
        IsLocked = !cheer.Unlocked,
        IsNew = Partners.CheckCheerNotifications(cheer),
        Now = PartnerSkillText.OfAbilities(cheer.Item.Ability),
        Next = PartnerSkillText.OfAbilities(cheer.NextItem?.Ability ?? []),
        Step = cheer.NextItem?.Step,
        Learn = cheer.NextItem == null ? null : () => Partners.RequestCheerEnhance(cheer),
    };

    /// <summary>
    /// Uses the selected partner's skills and level. In the overload below, a locked skill can be
    /// learned once the level reaches SkillCondLvl of the next row: if that is 5, level 4 isn't
    /// enough and level 5 is. Without a next row the comparison is with null, which gives false.
    /// </summary>
    public static PartnerLesson[] Passive() => Passive(Partners.GetPartnerSkill(), Partners.GetPartnerLevel());

    /// <summary>The passive skills of any partner. "level" is that partner's level.</summary>
    public static PartnerLesson[] Passive(PartnerSkillDesc skills, int level) =>
    [
        .. skills.Passive.Select(skill => new PartnerLesson(ResourceHelper.GetPartnerPassiveSkillName(skill.SkillId), "PartnerSkill", skill.SkillId)
        {
            Level = skill.Level,
            NextLevel = skill.NextItem?.SkillLv,
            IsLocked = !skill.Unlocked,
            IsNew = Partners.IsPassiveSkillNotifications(level, skill),
            Now = PartnerSkillText.OfAbilities(skill.Item.Ability),
            Next = PartnerSkillText.OfAbilities(skill.NextItem?.Ability ?? []),
            Condition = (PartnerName, skill.NextItem?.SkillCondLvl ?? 0),
            IsConditionMet = skill.Unlocked || level >= skill.NextItem?.SkillCondLvl,
            HasGuide = true,
            ListedFrom = skill.Item.SkillCondLvl,
            Step = skill.NextItem?.Step,
            Learn = skill.NextItem is { Index: var row } ? () => Partners.RequestPassiveSkillEnhance(row) : null,
        }),
    ];

    /// <summary>The selected partner's active or auto skill, followed by its extras.</summary>
    public static PartnerLesson[] Skill(ePartnerSkillType type, string conditionMark = OfSkill)
    {
        bool isActive = type == ePartnerSkillType.ActiveSkill;
        var skill = isActive ? Partners.GetPartnerSkill().Active : Partners.GetPartnerSkill().Auto;
        string picture = isActive
            ? ResourceHelper.GetPartnerActiveSkillName(skill.SkillId)
            : ResourceHelper.GetPartnerAutoSkillName(skill.SkillId);
        // While the skill is locked, Now stays empty and Next tells what unlocking brings. The
        // next row's Step holds the new level, the price and the partner level required, whereas
        // ListedFrom comes from the present row. Learn keeps the index of the next row as it was
        // when the lesson was made, so the request is for the level that the player saw.
        var lesson = new PartnerLesson(picture, "PartnerSkill", skill.SkillId)
        {
            Level = skill.Level,
            NextLevel = skill.NextItem?.Step?.Level,
            IsLocked = !skill.Unlocked,
            IsNew = isActive ? Partners.IsActiveSkillNotifications() : Partners.IsAutoSkillNotifications(),
            Now = skill.Unlocked ? PartnerSkillText.OfSkill(skill.Item, type) : "",
            Next = skill.NextItem is { } next ? PartnerSkillText.OfSkill(next, type) : "",
            Condition = (PartnerName, skill.NextItem?.Step?.PartnerLevel ?? 0),
            IsConditionMet = skill.Unlocked || Partners.GetPartnerLevel() >= skill.NextItem?.Step?.PartnerLevel,
            ListedFrom = skill.Item.Step?.PartnerLevel,
            Step = skill.NextItem?.Step,
            Learn = skill.NextItem is not { SkillIndex: var row } ? null
                : isActive ? () => Partners.RequestActiveSkillEnhance(row)
                : () => Partners.RequestAutoSkillEnhance(row),
        };
        // The skill has index 0 in this list, and its extras follow from 1 in the order of Buffs.
        return [lesson, .. Extras(type, skill, conditionMark)];
    }

    /// <summary>The extras of a skill. Each is unlocked by a level of the skill, not of the partner.</summary>
    public static PartnerLesson[] Extras(ePartnerSkillType type, PartnerCommonSkillDesc skill, string conditionMark = OfSkill)
    {
        bool isActive = type == ePartnerSkillType.ActiveSkill;
        // The extras depend on this skill's level, so their condition names the skill, where the
        // skill's own condition names the partner.
        string name = CV_Localization.GetText($"PartnerSkillName_{skill.SkillId}", eTextCategory.Partner);
        return [.. skill.Buffs.Select(Extra)];

        PartnerLesson Extra(PartnerSkillBuffDesc buff)
        {
            string text = PartnerSkillText.OfBuff(buff, type);
            // Serves as both mark and condition, so an extra is marked as new by the same test
            // that enables its button.
            bool canLearn = skill.IsBuffNotifications(buff);
            string picture = isActive
                ? ResourceHelper.GetPartnerActiveSkillBuffName(buff.SkillId)
                : ResourceHelper.GetPartnerAutoSkillBuffName(buff.SkillId);
            // Level stays null, because an extra is either locked or complete. For example, with
            // ConditionLevel 3 a locked extra is listed with the mark and level 3, and its text
            // stands in Next. Once it is unlocked, the text moves to Now and Learn is null. No
            // Step is set, so Needs is empty and unlocking costs nothing.
            return new(picture, "PartnerSkill", buff.SkillId)
            {
                IsLocked = !buff.Unlocked,
                IsNew = canLearn,
                Now = buff.Unlocked ? text : "",
                Next = buff.Unlocked ? "" : text,
                Condition = (name, buff.ConditionLevel),
                ListedFrom = buff.ConditionLevel,
                ConditionMark = conditionMark,
                IsConditionMet = canLearn,
                HasGuide = true,
                Learn = buff.Unlocked ? null
                    : isActive ? () => Partners.RequestActiveSkillBuffEnhance(skill.SkillId, buff.SkillId)
                    : () => Partners.RequestAutoSkillBuffEnhance(skill.SkillId, buff.SkillId),
            };
        }
    }

    /// <summary>
    /// Looked up at each use, so lessons made after a change of partner carry the new name.
    /// </summary>
    static string PartnerName => Partners.GetSelectedPartner().Item.GetName();
}
