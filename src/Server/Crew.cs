using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>Brings partners on board, with their costumes, skills and bowls.</summary>
static class Crew
{
    const int First = 70001;                             // the partner whom every player has from the start

    /// <summary>
    /// Sees to it that the player has a partner, that one is selected, and that all have their bowls. When a designer has removed all partners who
    /// are aboard from the tables, the first one who is still there comes along.
    /// </summary>
    public static void FindCompany(Visit visit)
    {
        if (!visit.IsAboard(First) && visit.Tables.GetPartner(First) is { } first) AddPartner(visit, first);
        if (visit.Account.Partners.Count == 0 && visit.Tables.Partner.Objects is [var other, ..]) AddPartner(visit, other);
        if (!visit.Account.Partners.Exists(partner => partner.selected) && visit.Account.Partners is [var company, ..])
            company.selected = true;
        foreach (var partner in visit.Account.Partners) AddBowls(visit, partner.partner_idx);
    }

    /// <summary>A partner comes in their own clothes, able to use their active skill, with the first bowl in use.</summary>
    public static Partner AddPartner(Visit visit, tb_Partner row)
    {
        var account = visit.Account;
        var tables = visit.Tables;
        var partner = new Partner { idx = visit.NextId(), partner_idx = row.Index, name = "", level = 1 };
        account.Partners.Add(partner);
        foreach (int index in (int[])[row.BasicClothId, row.BasicHairId, row.BasicFaceId, row.BasicHatId, row.BasicUpperId, row.BasicArmId])
            // A new partner may be drawn in the clothes of another one, but doesn't get them, or the other one couldn't change them any more.
            if (tables.GetPartnerItem(index) is { } costume && costume.PartnerMatch == row.Index)
                AddCostume(visit, row.Index, costume).equip = true;
        foreach (int skill in row.ActiveSkill.Where(skill => skill > 0))
            AddSkill(visit, row.Index, CV_Enum.ePartnerSkillType.ActiveSkill, skill, level: 0);
        AddBowls(visit, row.Index);
        return partner;
    }

    // Gives a partner all bowls that they don't have yet. Some may be new in the tables.
    static void AddBowls(Visit visit, int partner)
    {
        var owned = visit.AllOf(all => all.Bowls).Where(bowl => bowl.partner_idx == partner).Select(bowl => bowl.fish_bowl_id).ToHashSet();
        foreach (var row in visit.Tables.PartnerFishBowl.Where(row => row.MatchPartner == partner))
            if (owned.Add(row.FishBowlId))
                visit.Account.Bowls.Add(new()
                {
                    idx = visit.NextId(), partner_idx = partner, fish_bowl_id = row.FishBowlId, selected = owned.Count == 1,
                });
    }

    public static Costume AddCostume(Visit visit, int partner, tb_PartnerItem row)
    {
        var costume = new Costume
        {
            index = visit.NextId(), partner_idx = partner, item_idx = row.Index, item_count = 1, item_type = (int)row.ItemType,
        };
        visit.Account.Costumes.Add(costume);
        return costume;
    }

    public static UserPartnerSkill AddSkill(Visit visit, int partner, CV_Enum.ePartnerSkillType type, int skillId, int level = 1)
    {
        var skill = new UserPartnerSkill
        {
            index = visit.NextId(), partner_idx = partner, skill_type = (int)type, skill_id = skillId, skill_reinforce_lv = level,
        };
        visit.Account.Skills.Add(skill);
        return skill;
    }
}
