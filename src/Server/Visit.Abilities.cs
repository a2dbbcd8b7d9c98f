using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

// The player's abilities: what level, gear and partners add up to. The client's screens show the same sums.
sealed partial class Visit
{
    /// <summary>Capsules only help the player's own casts, which use them up. A partner who fishes alone goes without.</summary>
    public float Ability(eAbilityType kind, bool withCapsules = true) =>
        (Tables.GetCharacterInfo(Player.level)?.Ability[(int)kind] ?? 0) + OfGear(kind, withCapsules) + OfPartners(kind);

    float OfGear(eAbilityType kind, bool withCapsules)
    {
        var worn = Account.Items.Where(item => item.is_equip && (withCapsules || !ItemRules.IsCapsule(item.item_type)))
            .Select(item => (Row: Tables.GetItem(item.item_idx), item.reinforce))
            .Where(item => item.Row != null)
            .ToList();
        float ofItems = worn.Sum(item => ItemRules.Ability(Tables, item.Row!, item.reinforce, kind));
        float ofSets = ItemRules.SetOptions(Tables, worn.Select(item => item.Row!.ItemSetType))
            .Sum(row => row.OptionAbilityType_Normalized.Zip(row.OptionAbilityValue_Normalized)
                .Where(option => option.First == (int)kind)
                .Sum(option => option.Second));
        return ofItems + ofSets;
    }

    // All partners help by their level and their wardrobe, the selected one also by passive skills and a cheer.
    float OfPartners(eAbilityType kind)
    {
        int selected = SelectedPartner.partner_idx;
        IEnumerable<float[]?> abilities =
        [
            .. Account.Partners.Select(partner => Tables.PartnerStatus.GetItem(partner.partner_idx, partner.level)?.Ability),
            .. Account.Costumes.Select(costume => Tables.GetPartnerItem(costume.item_idx)?.Ability),
            .. Account.Skills.Where(skill => skill.partner_idx == selected && skill.skill_type == (int)ePartnerSkillType.Passive)
                .Select(skill => Tables.PartnerSkillPassive.GetItem(selected, skill.skill_id, skill.skill_reinforce_lv)?.Ability),
            .. Account.Cheers.Where(cheer => cheer.partner_idx == selected && cheer.selected_cheer)
                .Select(cheer => Tables.PartnerCheer.GetItem(cheer.cheer_id, cheer.cheer_lv)?.Ability),
        ];
        return abilities.Sum(ability => ability?[(int)kind] ?? 0);
    }
}
