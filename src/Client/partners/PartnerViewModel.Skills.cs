using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

partial class PartnerViewModel
{
    readonly Dictionary<int, PartnerSkillDesc> _skillDescs = [];         // by partner

    public PartnerSkillDesc GetPartnerSkill() => SkillOf(_selectedPartner.PartnerIndex);

    // A partner of whom the server told no skill has them all at level 0.
    PartnerSkillDesc SkillOf(int partnerIndex) => _skillDescs.TryGetValue(partnerIndex, out var skill) ? skill : _skillDescs[partnerIndex] = MakeSkill(partnerIndex, []);

    // Partners without a skill in the list keep what they have.
    public void UpdateSkill(List<UserPartnerSkill>? skills)
    {
        foreach (var ofPartner in (skills ?? []).GroupBy(skill => skill.partner_idx))
            if (IshavePartnerCheck(ofPartner.Key)) _skillDescs[ofPartner.Key] = MakeSkill(ofPartner.Key, [.. ofPartner]);
    }

    static PartnerSkillDesc MakeSkill(int partnerIndex, List<UserPartnerSkill> skills) => new()
    {
        PartnerIndex = partnerIndex, Passive = MakePassiveSkills(partnerIndex, skills), Active = MakeActiveSkill(partnerIndex, skills), Auto = MakeAutoSkill(partnerIndex, skills),
    };

    static int LevelOf(int skillId, List<UserPartnerSkill> skills) => skills.Find(skill => skill.skill_id == skillId)?.skill_reinforce_lv ?? 0;

    static PartnerPassiveSkillDesc[] MakePassiveSkills(int partnerIndex, List<UserPartnerSkill> skills) =>
    [
        .. tb_PartnerSkillPassive.Objects.Where(row => row.PartnerIdx == partnerIndex).Select(row => row.SkillId).Distinct().Select(id =>
        {
            var skill = new PartnerPassiveSkillDesc { SkillId = id };
            SetLevel(skill, partnerIndex, LevelOf(id, skills));
            return skill;
        }),
    ];

    static PartnerCommonSkillDesc MakeActiveSkill(int partnerIndex, List<UserPartnerSkill> skills)
    {
        var skill = new PartnerCommonSkillDesc
        {
            SkillId = tb_PartnerSkillActive.Objects.FirstOrDefault(row => row.PartnerIdx == partnerIndex && row.SkillLv == 1)?.SkillId ?? 0, Unlocked = true,
            Buffs = [.. tb_PartnerSkillActiveBuff.Objects.Where(row => row.PartnerIdx == partnerIndex).Select(row => new PartnerSkillBuffDesc
            {
                SkillId = row.SkillId, ConditionLevel = row.CondSkillLv, Abilities = row.Ability, Unlocked = skills.Exists(skill => skill.skill_id == row.SkillId),
            })],
        };
        SetLevel(skill, level => ActiveDetail(partnerIndex, skill.SkillId, level), LevelOf(skill.SkillId, skills));
        return skill;
    }

    static PartnerCommonSkillDesc MakeAutoSkill(int partnerIndex, List<UserPartnerSkill> skills)
    {
        var id = tb_PartnerSkillAuto.Objects.FirstOrDefault(row => row.PartnerIdx == partnerIndex && row.SkillLv == 1)?.SkillId ?? 0;
        var skill = new PartnerCommonSkillDesc
        {
            SkillId = id, Unlocked = skills.Exists(skill => skill.skill_id == id),
            Buffs = [.. tb_PartnerSkillAutoBuff.Objects.Where(row => row.PartnerIdx == partnerIndex).Select(row => new PartnerSkillBuffDesc
            {
                SkillId = row.SkillId, ConditionLevel = row.CondSkillLv, Abilities = row.Ability, Unlocked = skills.Exists(skill => skill.skill_id == row.SkillId),
                TimeMin = row.MinTimeDe, TimeMax = row.MaxTimeDe,
            })],
        };
        SetLevel(skill, level => AutoDetail(partnerIndex, id, level), LevelOf(id, skills));
        return skill;
    }

    static PartnerSkillDetailDesc? ActiveDetail(int partnerIndex, int skillId, int level) => tb_PartnerSkillActive.Manager.GetItem(partnerIndex, skillId, level) is { } row ? new(row) : null;
    static PartnerSkillDetailDesc? AutoDetail(int partnerIndex, int skillId, int level) => tb_PartnerSkillAuto.Manager.GetItem(partnerIndex, skillId, level) is { } row ? new(row) : null;

    static void SetLevel(PartnerPassiveSkillDesc skill, int partnerIndex, int level)
    {
        tb_PartnerSkillPassiveEx? Row(int level) => tb_PartnerSkillPassive.Manager.GetItem(partnerIndex, skill.SkillId, level);

        (skill.Level, skill.Unlocked, skill.NextItem) = (level, level > 0, Row(level + 1));
        skill.Item = Row(level) ?? new() { SkillId = skill.SkillId, Ability = new float[(int)eAbilityType.Max] };
        skill.SkillIndex = (Row(level) ?? Row(1))?.Index ?? 0;
        skill.Materials = GetMaterials(skill.NextItem?.Step);
    }

    static void SetLevel(PartnerCommonSkillDesc skill, Func<int, PartnerSkillDetailDesc?> detail, int level)
    {
        (skill.Level, skill.NextItem) = (level, detail(level + 1));
        skill.Item = detail(level) ?? new() { SkillId = skill.SkillId };
        skill.SkillIndex = (detail(level) ?? detail(1))?.SkillIndex ?? 0;
        skill.Materials = GetMaterials(skill.NextItem?.Step);
    }

    // ---- what steps take ----

    static PartnerMaterialDesc[] GetMaterials(PartnerStep? step) =>
    [
        .. (step?.Materials ?? []).Select(material => new PartnerMaterialDesc
        {
            ItemType = material.ItemType, ItemIndex = material.ItemIndex, NeedAmount = material.Count,
            PartnerItem = ResourceHelper.IsPartnerItemFromType(material.ItemType) ? TableData.Instance.GetPartnerItem(material.ItemIndex) : null,
            Item = ResourceHelper.IsPartnerItemFromType(material.ItemType) ? null : TableData.Instance.GetItem(material.ItemIndex),
        }),
    ];

    public int GetCurrentNumnberOfMaterials(int index, int type) =>
        ResourceHelper.IsPartnerItemFromType(type) ? GetPartnerItems(index).Sum(entry => entry.Item.count) : GameIoc.InventoryViewModel.GetItemCount(index, type);

    // A material of which none is needed is a slip in the table, and must not make a badge shine.
    bool CanPay(PartnerStep? step) =>
        step != null && step.Materials.All(material => material.Count != 0 && GetCurrentNumnberOfMaterials(material.ItemIndex, material.ItemType) >= material.Count)
        && GameIoc.PlayerViewModel.CompareConsumeItemCount(step.CostType, step.CostCount);

    // The server told the partners' bag and the purse, but not the player's bag.
    static void TakeMaterials(PartnerMaterialDesc[] materials)
    {
        foreach (var material in materials.Where(material => material.Item != null)) GameIoc.InventoryViewModel.RemoveStackItemCount(material.ItemIndex, material.NeedAmount);
    }

    // ---- what could be learned now ----

    public bool IsPassiveSkillNotifications(int partnerLevel, PartnerPassiveSkillDesc skill) =>
        skill.NextItem != null && (skill.Level == 0 ? partnerLevel >= skill.Item.SkillCondLvl : CanPay(skill.NextItem.Step));

    public bool IsActiveSkillNotifications() => CanPay(GetPartnerSkill().Active.NextItem?.Step);

    public bool IsAutoSkillNotifications()
    {
        var skill = GetPartnerSkill().Auto;
        return skill.NextItem != null && (skill.Level == 0 ? _selectedPartnerLevel.Value >= skill.Item.PartnerLevel : CanPay(skill.NextItem.Step));
    }

    public bool IsActiveSkillBuffNotifications(int partnerIndex, PartnerSkillBuffDesc buff) => !buff.Unlocked && SkillOf(partnerIndex).Active.Level >= buff.ConditionLevel;
    public bool IsAutoSkillBuffNotifications(int partnerIndex, PartnerSkillBuffDesc buff) => !buff.Unlocked && SkillOf(partnerIndex).Auto.Level >= buff.ConditionLevel;

    public bool IsItAllSkillUpUpgradeable()
    {
        var skill = GetPartnerSkill();
        return skill.Passive.Any(passive => IsPassiveSkillNotifications(_selectedPartnerLevel.Value, passive)) || IsActiveSkillNotifications() || IsAutoSkillNotifications()
            || skill.Active.Buffs.Any(buff => IsActiveSkillBuffNotifications(skill.PartnerIndex, buff)) || skill.Auto.Buffs.Any(buff => IsAutoSkillBuffNotifications(skill.PartnerIndex, buff));
    }

    // ---- requests: skillIndex is the row of the level to reach ----

    public WaitForResponse RequestPassiveSkillEnhance(int skillIndex)
    {
        var (service, partner) = (ReleasePassiveSkillService.Spawn(), _selectedPartner.PartnerIndex);
        (service.Context.partner_idx, service.Context.skill_idx) = (partner, skillIndex);
        return service.Request().OnSuccess(reply =>
        {
            if (Array.Find(SkillOf(partner).Passive, skill => skill.SkillId == reply.user_skill.skill_id) is { } skill)
            {
                TakeMaterials(skill.Materials);
                SetLevel(skill, partner, reply.user_skill.skill_reinforce_lv);
                if (skill.Level > 1) LogEvent(eFacebookEventParam.Partner_Skill_Reinforce, skill.Item.EventName);
            }
            UpdateItems(reply.partner_inven);
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
        });
    }

    public WaitForResponse RequestActiveSkillEnhance(int skillIndex)
    {
        var (service, partner) = (ReleaseActiveSkillService.Spawn(), _selectedPartner.PartnerIndex);
        service.Context.skill_idx = skillIndex;
        return service.Request().OnSuccess(reply =>
        {
            var skill = SkillOf(partner).Active;
            TakeMaterials(skill.Materials);
            SetLevel(skill, level => ActiveDetail(partner, reply.user_skill.skill_id, level), reply.user_skill.skill_reinforce_lv);
            UpdateItems(reply.partner_inven);
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            LogEvent(eFacebookEventParam.Partner_Skill_Reinforce, TableData.Instance.GetPartnerSkillActive(skill.SkillIndex)?.EventName ?? "");
        });
    }

    public WaitForResponse RequestAutoSkillEnhance(int skillIndex)
    {
        var (service, partner) = (ReleaseAutoSkillService.Spawn(), _selectedPartner.PartnerIndex);
        (service.Context.partner_idx, service.Context.skill_idx) = (partner, skillIndex);
        return service.Request().OnSuccess(reply =>
        {
            var skill = SkillOf(partner).Auto;
            TakeMaterials(skill.Materials);
            SetLevel(skill, level => AutoDetail(partner, reply.user_skill.skill_id, level), reply.user_skill.skill_reinforce_lv);
            skill.Unlocked = true;
            UpdateItems(reply.partner_inven);
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            if (skill.Level > 1) LogEvent(eFacebookEventParam.Partner_Skill_Reinforce, TableData.Instance.GetPartnerSkillAuto(skill.SkillIndex)?.EventName ?? "");
        });
    }

    public WaitForResponse RequestActiveSkillBuffEnhance(int skillId, int buffId)
    {
        var (service, partner) = (ReleaseActiveSkillBuffService.Spawn(), _selectedPartner.PartnerIndex);
        (service.Context.skill_id, service.Context.skill_buff_id) = (skillId, buffId);
        return service.Request().OnSuccess(_ => Unlock(SkillOf(partner).Active, buffId));
    }

    public WaitForResponse RequestAutoSkillBuffEnhance(int skillId, int buffId)
    {
        var (service, partner) = (ReleaseAutoSkillBuffService.Spawn(), _selectedPartner.PartnerIndex);
        (service.Context.skill_id, service.Context.skill_buff_id) = (skillId, buffId);
        return service.Request().OnSuccess(_ => Unlock(SkillOf(partner).Auto, buffId));
    }

    static void Unlock(PartnerCommonSkillDesc skill, int buffId)
    {
        if (Array.Find(skill.Buffs, buff => buff.SkillId == buffId) is { } buff) buff.Unlocked = true;
    }
}
