using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// What partners add to the player's abilities. All partners help by their levels and by the costumes they own, worn or not; the selected one also
// helps by passive skills and a cheer.
partial class PartnerViewModel
{
    /// <summary>
    /// The value counts partners and costumes together. The extra value is a part of it: for all partners, what the selected partner adds;
    /// for the selected partner alone, what the costumes add.
    /// </summary>
    public PartnerStatusInfo[] GetStatus(PartnerStatusFilter filter, bool all)
    {
        PartnerDesc[] selected = [.. _partners.Where(partner => partner == _selectedPartner)];
        var partners = filter == PartnerStatusFilter.AllPartner ? [.. _partners] : selected;
        var (value, extra) = (GetPartnerStatus(partners), GetPartnerDressesStatus(selected));
        SumAbilities(value, GetPartnerDressesStatus(partners));
        if (filter == PartnerStatusFilter.AllPartner) SumAbilities(extra, GetPartnerStatus(selected));
        return [.. (all ? tb_PartnerStatusEx.AllStatus : tb_PartnerStatusEx.DefaultStatus)
            .Select(type => new PartnerStatusInfo(type, CV_Localization.GetAbilityName(type), value[(int)type], extra[(int)type]))];
    }

    public float[] GetPartnerStatus(PartnerDesc[] partners) =>
        Sum(partners.Select(partner => StatusOf(partner.PartnerIndex, partner.Level)?.Ability));

    public float[] GetPartnerDressesStatus(PartnerDesc[] partners) =>
        Sum(_costumes
            .Where(costume => costume.Unlocked && partners.Any(partner => partner.PartnerIndex == costume.PartnerIndex))
            .Select(costume => costume.Item.Ability));

    /// <summary>What the selected partner's passive skills and the cheer in use add. Only one cheer counts, even if a server names several.</summary>
    public float[] GetBuffAbilities() =>
        Sum(
        [
            .. GetPartnerSkill().Passive.Select(skill => skill.Item.Ability),
            .. GetPartnerCheerData().Where(cheer => cheer.Selected).Take(1).Select(cheer => cheer.Item.Ability),
        ]);

    static float[] Sum(IEnumerable<float[]?> vectors)
    {
        float[] result = new float[(int)eAbilityType.Max];
        foreach (float[]? vector in vectors) SumAbilities(result, vector ?? []);
        return result;
    }

    public static void SumAbilities(float[] result, float[] add)
    {
        for (int i = 0; i < add.Length; i++) result[i] += add[i];
    }
}
