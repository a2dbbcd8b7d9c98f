/*
 * Fills the shared partner view model with a fixed set of partners and their belongings.
 * Experience, costumes and bowls come from table rows, so the tables must be loaded before Fill is
 * called.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Made-up partners, which views show in ShowSample.</summary>
static class PartnerSample
{
    /// <summary>
    /// The level applies to all three partners, and tb_PartnerStatus must have a row for each of
    /// them at that level.
    /// </summary>
    public static void Fill(int level = 4)
    {
        const int selected = 70001;                                  // the partner aboard
        const int first = 100;                                       // the ids of her skills and cheers begin there
        var partners = GameIoc.PartnerViewModel;
        partners.UpdatePartnerList([.. new[] { 70001, 70002, 70003 }.Select(index => new Partner
        {
            partner_idx = index, level = level, exp = tb_PartnerStatus.Manager.GetItem(index, level)!.TotalExp + 100, selected = index == selected
        })]);
        (int Id, int Level)[] skills = [(1, 2), (11, 3), (12, 1), (21, 1)];
        // Gives the skill ids 101, 111, 112 and 121.
        partners.UpdateSkill([.. skills.Select(skill => new UserPartnerSkill
        {
            partner_idx = selected, skill_id = first + skill.Id, skill_reinforce_lv = skill.Level
        })]);
        // Takes the costumes whose index ends in 0, 1 or 2, and equips those that end in 01, 11 or
        // 21.
        partners.UpdateCostume([.. tb_PartnerItem.Objects.Where(row => PartnerRules.IsCostume(row.ItemType) && row.Index % 10 < 3)
            .Select(row => new Costume { item_idx = row.Index, equip = row.Index % 10 == 1 && row.Index % 100 < 30 })]);
        // The first three items come in counts of 5, 4 and 3, the others singly.
        partners.UpdateItems([.. new[] { 7001, 7002, 7003, 7013, 7102, 7131, 7112 }.Select((item, i) => new PartnerInven
        {
            idx = i + 1, item_idx = item, count = i < 3 ? 5 - i : 1
        })]);
        // Skipped when the model has bowls already, so that a repeated Fill doesn't add them
        // twice.
        if (partners.GetFishBowls().Length == 0)
            partners.AddFishbowles([.. tb_PartnerFishBowl.Objects.Where(row => row.LvMin == 1).Select(row => new UserPartnerFishBowl
            {
                partner_idx = row.MatchPartner, fish_bowl_id = row.FishBowlId, cur_point = 164, selected = row.FishBowlId % 10 == 1
            })]);
        partners.UpdateCheer([new() { cheer_id = first + 51, cheer_lv = 2, selected_cheer = true }, new() { cheer_id = first + 52, cheer_lv = 1 }]);
    }
}
