/*
 * Describes each partner's passive, active and auto skills by joining the table rows with what the
 * server says was learned. MakeSkills builds the descriptions, and the SetLevel methods move a
 * skill to a level with its current and next rows. CanPay tells whether the next level can be
 * afforded, which drives the marks on buttons. After a successful request for a level, Step takes
 * the materials, sets the level and updates bag and purse. CanPay and Step also serve the cheers.
 */
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

partial class PartnerViewModel
{
    readonly Dictionary<int, PartnerSkillDesc> _skillDescs = [];     // by partner

    public PartnerSkillDesc GetPartnerSkill() => SkillOf(_selectedPartner.PartnerIndex);

    /// <summary>
    /// A partner without an entry gets a fresh description at level 0. It is not stored, so changes
    /// made to it are lost.
    /// </summary>
    PartnerSkillDesc SkillOf(int partnerIndex) => _skillDescs.GetValueOrDefault(partnerIndex) ?? MakeSkills(partnerIndex, []);

    /// <summary>
    /// Replaces the skills of all partners who have any in the list. The others keep theirs; new partners have all skills at level 0.
    /// </summary>
    public void UpdateSkill(List<UserPartnerSkill>? skills)
    {
        // Goes by _partners, which must be filled first: skills of a partner who is not in it are
        // passed over.
        foreach (int partner in _partners.Select(partner => partner.PartnerIndex))
        {
            // The list must hold all skills of a partner if it holds any, because the description
            // is built anew and skills missing from it fall back to level 0.
            var known = (skills ?? []).FindAll(skill => skill.partner_idx == partner);
            if (known.Count > 0 || !_skillDescs.ContainsKey(partner))
                _skillDescs[partner] = MakeSkills(partner, known);
        }
    }

    static PartnerSkillDesc MakeSkills(int partnerIndex, List<UserPartnerSkill> known)
    {
        // The table has a row for each level of a skill, so the ids repeat and Distinct leaves one
        // of each.
        var passive = tb_PartnerSkillPassive.Objects.Where(row => row.PartnerIdx == partnerIndex).Select(row => row.SkillId).Distinct();
        // The row of level 1 stands for the skill and yields its id, or 0 if the partner has no
        // such skill.
        int active = tb_PartnerSkillActive.Objects.FirstOrDefault(row => row.PartnerIdx == partnerIndex && row.SkillLv == 1)?.SkillId ?? 0;
        int auto = tb_PartnerSkillAuto.Objects.FirstOrDefault(row => row.PartnerIdx == partnerIndex && row.SkillLv == 1)?.SkillId ?? 0;
        return new()
        {
            PartnerIndex = partnerIndex,
            Passive = [.. passive.Select(id =>
            {
                var skill = new PartnerPassiveSkillDesc { SkillId = id };
                SetLevel(skill, partnerIndex, LevelOf(id));
                return skill;
            })],
            Active = Common(active, isUnlocked: true,
                level => tb_PartnerSkillActive.Manager.GetItem(partnerIndex, active, level) is { } row ? new(row) : null,
                tb_PartnerSkillActiveBuff.Objects.Where(row => row.PartnerIdx == partnerIndex).Select(row => new PartnerSkillBuffDesc
                {
                    SkillId = row.SkillId, ConditionLevel = row.CondSkillLv, Abilities = row.Ability, Unlocked = IsLearned(row.SkillId),
                })),
            Auto = Common(auto, IsLearned(auto),
                level => tb_PartnerSkillAuto.Manager.GetItem(partnerIndex, auto, level) is { } row ? new(row) : null,
                tb_PartnerSkillAutoBuff.Objects.Where(row => row.PartnerIdx == partnerIndex).Select(row => new PartnerSkillBuffDesc
                {
                    SkillId = row.SkillId, ConditionLevel = row.CondSkillLv, Abilities = row.Ability, Unlocked = IsLearned(row.SkillId),
                })),
        };

        int LevelOf(int id) => known.Find(skill => skill.skill_id == id)?.skill_reinforce_lv ?? 0;
        // Being in the server's list is enough to count as learned, whatever the level. The auto
        // skill and the buffs go by this, while the active skill is unlocked from the start.
        bool IsLearned(int id) => known.Exists(skill => skill.skill_id == id);

        PartnerCommonSkillDesc Common(int id, bool isUnlocked, Func<int, PartnerSkillDetailDesc?> detail, IEnumerable<PartnerSkillBuffDesc> buffs)
        {
            // Detail has to be set before SetLevel, which asks it for the rows.
            var skill = new PartnerCommonSkillDesc { SkillId = id, Unlocked = isUnlocked, Detail = detail, Buffs = [.. buffs] };
            SetLevel(skill, LevelOf(id));
            return skill;
        }
    }

    /// <summary>
    /// At level 3, Item is row 3, NextItem is row 4 and SkillIndex is that of row 3. At level 0
    /// without a row, Item is a blank whose abilities are all 0, so it adds nothing to the sums,
    /// and SkillIndex is that of row 1.
    /// </summary>
    static void SetLevel(PartnerPassiveSkillDesc skill, int partnerIndex, int level)
    {
        tb_PartnerSkillPassiveEx? Row(int level) => tb_PartnerSkillPassive.Manager.GetItem(partnerIndex, skill.SkillId, level);

        skill.Level = level;
        skill.Unlocked = level > 0;
        skill.NextItem = Row(level + 1);
        skill.Item = Row(level) ?? new() { SkillId = skill.SkillId, Ability = new float[(int)eAbilityType.Max] };
        skill.SkillIndex = (Row(level) ?? Row(1))?.Index ?? 0;
    }

    /// <summary>
    /// Works like the passive one, but finds the rows through Detail. It leaves Unlocked alone, as
    /// for these skills that does not follow from the level.
    /// </summary>
    static void SetLevel(PartnerCommonSkillDesc skill, int level)
    {
        skill.Level = level;
        skill.NextItem = skill.Detail(level + 1);
        skill.Item = skill.Detail(level) ?? new();
        skill.SkillIndex = (skill.Detail(level) ?? skill.Detail(1))?.SkillIndex ?? 0;
    }

    // ---- what a new level costs ----

    // True when the player has all that a new level costs. A material with a count of 0 is a mistake in the table, and counts as missing.
    bool CanPay(PartnerStep? step) =>
        step != null && step.Materials.All(material => material.Count != 0 && Possessions.Count(material.ItemIndex) >= material.Count)
        && GameIoc.PlayerViewModel.CompareConsumeItemCount(step.CostType, step.CostCount);

    // Brings everything up to date after a new level was paid for. The server's reply has the partners' bag and the purse, but not the
    // player's own bag, so the materials are taken from that one here.
    void Step(PartnerStep? paid, Action setLevel, List<PartnerInven> partnerBag, Player player)
    {
        // The caller reads paid before the level changes, since setLevel moves NextItem on. With
        // null nothing is taken.
        foreach (var material in paid?.Materials ?? [])
            GameIoc.InventoryViewModel.RemoveStackItemCount(material.ItemIndex, material.Count);
        setLevel();
        UpdateItems(partnerBag);
        GameIoc.PlayerViewModel.UpdatePlayer(player);
    }

    // ---- what can be learned: these put "new" marks on buttons ----

    public bool IsPassiveSkillNotifications(int partnerLevel, PartnerPassiveSkillDesc skill) =>
        skill.NextItem != null && (skill.Level == 0 ? partnerLevel >= skill.Item.SkillCondLvl : CanPay(skill.NextItem.Step));

    public bool IsActiveSkillNotifications() => CanPay(GetPartnerSkill().Active.NextItem?.Step);

    /// <summary>
    /// At level 0 the partner's level decides, not the price: if the row asks for level 10, a
    /// partner at 9 gets no mark and one at 10 does. Without a Step the comparison with null is
    /// false. From level 1 on, the price of the next level decides.
    /// </summary>
    public bool IsAutoSkillNotifications()
    {
        var skill = GetPartnerSkill().Auto;
        return skill.NextItem != null
            && (skill.Level == 0 ? _selectedPartnerLevel.Value >= skill.Item.Step?.PartnerLevel : CanPay(skill.NextItem.Step));
    }

    /// <summary>
    /// One thing to learn is enough. Buffs are judged by the level of the skill they belong to, so
    /// those of the active and the auto skill are checked apart. Their price plays no part here.
    /// </summary>
    public bool IsItAllSkillUpUpgradeable()
    {
        var skill = GetPartnerSkill();
        return skill.Passive.Any(passive => IsPassiveSkillNotifications(_selectedPartnerLevel.Value, passive))
            || IsActiveSkillNotifications()
            || IsAutoSkillNotifications()
            || skill.Active.Buffs.Any(skill.Active.IsBuffNotifications)
            || skill.Auto.Buffs.Any(skill.Auto.IsBuffNotifications);
    }

    // ---- requests: skillIndex is the table row of the level that is to be reached ----

    public WaitForResponse RequestPassiveSkillEnhance(int skillIndex)
    {
        var service = ReleasePassiveSkillService.Spawn();
        // Kept for the reply, so that the level goes to the partner who asked even if another is
        // selected by then.
        int partner = _selectedPartner.PartnerIndex;
        service.Context.partner_idx = partner;
        service.Context.skill_idx = skillIndex;
        return service.Request().OnSuccess(reply =>
        {
            // Looks the skill up by the id in the reply. First throws if the partner has no such
            // passive skill.
            var skill = SkillOf(partner).Passive.First(skill => skill.SkillId == reply.user_skill.skill_id);
            Step(skill.NextItem?.Step, () => SetLevel(skill, partner, reply.user_skill.skill_reinforce_lv), reply.partner_inven, reply.player);
            // Step has already set the new level, so 1 means learned and from 2 on it is a
            // reinforcement.
            if (skill.Level > 1) LogEvent(eFacebookEventParam.Partner_Skill_Reinforce, skill.Item.EventName);
        });
    }

    public WaitForResponse RequestActiveSkillEnhance(int skillIndex)
    {
        var service = ReleaseActiveSkillService.Spawn();
        // The reply changes this same object, whichever partner is selected when it arrives.
        var skill = GetPartnerSkill().Active;
        service.Context.skill_idx = skillIndex;
        return service.Request().OnSuccess(reply =>
        {
            Step(skill.NextItem?.Step, () => SetLevel(skill, reply.user_skill.skill_reinforce_lv), reply.partner_inven, reply.player);
            // SkillIndex already points to the row of the new level. There is no test of the level
            // as for the other skills, so reaching level 1 is logged too.
            LogEvent(eFacebookEventParam.Partner_Skill_Reinforce, TableData.Instance.GetPartnerSkillActive(skill.SkillIndex)?.EventName ?? "");
        });
    }

    public WaitForResponse RequestAutoSkillEnhance(int skillIndex)
    {
        var service = ReleaseAutoSkillService.Spawn();
        var skill = GetPartnerSkill().Auto;
        service.Context.partner_idx = _selectedPartner.PartnerIndex;
        service.Context.skill_idx = skillIndex;
        return service.Request().OnSuccess(reply =>
        {
            Step(skill.NextItem?.Step, () => SetLevel(skill, reply.user_skill.skill_reinforce_lv), reply.partner_inven, reply.player);
            // SetLevel does not touch Unlocked for this kind of skill, so the first level has to
            // unlock it here.
            skill.Unlocked = true;
            if (skill.Level > 1)
                LogEvent(eFacebookEventParam.Partner_Skill_Reinforce, TableData.Instance.GetPartnerSkillAuto(skill.SkillIndex)?.EventName ?? "");
        });
    }

    public WaitForResponse RequestActiveSkillBuffEnhance(int skillId, int buffId)
    {
        var service = ReleaseActiveSkillBuffService.Spawn();
        int partner = _selectedPartner.PartnerIndex;
        service.Context.skill_id = skillId;
        service.Context.skill_buff_id = buffId;
        // Nothing from the reply is used: success alone unlocks the buff, and neither bag nor
        // purse is updated here. The skill is looked up when the reply comes, so it is the
        // partner's current description that changes.
        return service.Request().OnSuccess(_ => Unlock(SkillOf(partner).Active, buffId));
    }

    public WaitForResponse RequestAutoSkillBuffEnhance(int skillId, int buffId)
    {
        var service = ReleaseAutoSkillBuffService.Spawn();
        int partner = _selectedPartner.PartnerIndex;
        service.Context.skill_id = skillId;
        service.Context.skill_buff_id = buffId;
        return service.Request().OnSuccess(_ => Unlock(SkillOf(partner).Auto, buffId));
    }

    /// <summary>
    /// A buff id that the skill does not have is ignored.
    /// </summary>
    static void Unlock(PartnerCommonSkillDesc skill, int buffId)
    {
        if (Array.Find(skill.Buffs, buff => buff.SkillId == buffId) is { } buff) buff.Unlocked = true;
    }
}
