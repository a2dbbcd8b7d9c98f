/*
 * Checks the skills, buffs and cheers of partners: their levels, prices, materials, ids and
 * effects. PartnerSkills applies the rules to each table, and three helpers hold those that
 * several tables share. Levels demands an unbroken row of levels from 0 on, and SameToLearn relies
 * on that order when it compares the first two rows of a skill. Materials tests the slots for what
 * a level costs. The helpers take columns as functions, because the tables have different row
 * types and column names.
 */
using System.Runtime.CompilerServices;

namespace Brinecast.Contract;

partial class TableCheck
{
    void PartnerSkills()
    {
        // A skill is known by partner and SkillId together, so two partners may use the same id
        // without their levels being mixed up.
        Levels(t.PartnerSkillActive, row => (row.PartnerIdx, row.SkillId), row => row.SkillLv);
        Levels(t.PartnerSkillAuto, row => (row.PartnerIdx, row.SkillId), row => row.SkillLv);
        Levels(t.PartnerSkillPassive, row => (row.PartnerIdx, row.SkillId), row => row.SkillLv);
        // A cheer is told apart by its CheerId alone. The constant 0 only fills the place of the
        // partner in the key.
        Levels(t.PartnerCheer, row => (0, row.CheerId), row => row.CheerLv);

        Materials(t.PartnerSkillActive, row => row.MaterialTypes, row => row.MaterialIds, row => row.MaterialCounts);
        Materials(t.PartnerSkillAuto, row => row.MaterialTypes, row => row.MaterialIds, row => row.MaterialCounts);
        Materials(t.PartnerSkillPassive, row => row.MaterialTypes, row => row.MaterialIds, row => row.MaterialCounts);
        Materials(t.PartnerCheer, row => row.MaterialTypes, row => row.MaterialIds, row => row.MaterialCounts);

        IsCurrency(t.PartnerSkillActive, row => row.SkillCostType, orNone: true);
        IsCurrency(t.PartnerSkillAuto, row => row.SkillCostType, orNone: true);
        IsCurrency(t.PartnerSkillPassive, row => row.SkillCostType, orNone: true);
        IsCurrency(t.PartnerCheer, row => row.CheerCostType, orNone: true);

        // The player is not shown a price for these, so there must be none.
        Each(t.PartnerSkillAuto.Where(row => row.SkillLv == 1), row => row.SkillCostCount == 0 && row.MaterialTypes[0] == 0,
            "Level 1 must cost nothing and need no material.");
        Each(t.PartnerSkillPassive.Where(row => row.SkillLv == 1), row => row.SkillCostCount == 0 && row.MaterialTypes[0] == 0,
            "Level 1 must cost nothing and need no material.");

        (int PartnerIdx, int SkillId, BaseTable Row)[] skills =
        [
            .. t.PartnerSkillActive.Where(row => row.SkillLv == 1).Select(row => (row.PartnerIdx, row.SkillId, row)),
            .. t.PartnerSkillAuto.Where(row => row.SkillLv == 1).Select(row => (row.PartnerIdx, row.SkillId, row)),
            .. t.PartnerSkillPassive.Where(row => row.SkillLv == 1).Select(row => (row.PartnerIdx, row.SkillId, row)),
            .. t.PartnerSkillActiveBuff.Select(row => (row.PartnerIdx, row.SkillId, row)),
            .. t.PartnerSkillAutoBuff.Select(row => (row.PartnerIdx, row.SkillId, row)),
        ];
        // The list above has one entry for each skill, its level 1, and one for each buff. With
        // all levels in it, a skill would look like its own twin. If an active skill and an
        // automatic buff of one partner both have SkillId 7, the buff is reported, as it comes
        // later in the list.
        foreach (var partner in t.Partner)
        {
            // Counting only level 1 counts each skill once, however many levels it has. None and
            // two are both reported.
            if (t.PartnerSkillActive.Count(row => row.PartnerIdx == partner.Index && row.SkillLv == 1) != 1)
                Report(t.PartnerSkillActive, $"Partner {partner.Index} needs exactly one skill.");
            if (t.PartnerSkillAuto.Count(row => row.PartnerIdx == partner.Index && row.SkillLv == 1) != 1)
                Report(t.PartnerSkillAuto, $"Partner {partner.Index} needs exactly one skill.");

            // The server remembers what a partner has learnt by the skill id alone.
            foreach (var twins in skills.Where(skill => skill.PartnerIdx == partner.Index)
                .GroupBy(skill => skill.SkillId)
                .Where(group => group.Count() > 1))
                Report(twins.Last().Row,
                    $"SkillId {twins.Key} also belongs to another skill or buff of partner {partner.Index}. Each needs its own.");
        }
        // This is stricter than the check above: within a buff table, no SkillId may come twice,
        // not even for two different partners.
        Unique(t.PartnerSkillActiveBuff, row => row.SkillId);
        Unique(t.PartnerSkillAutoBuff, row => row.SkillId);
        const string NoTarget = "TargerSkillId must be a skill of the partner that reaches the level CondSkillLv.";
        // The three values must match a single row. If the skill ends at level 10, a buff with
        // CondSkillLv 12 finds none and is reported, and so is one that names a skill of another
        // partner. A buff can only build on a skill of its own kind, active or automatic.
        Each(t.PartnerSkillActiveBuff, buff => t.PartnerSkillActive.GetItem(buff.PartnerIdx, buff.TargerSkillId, buff.CondSkillLv) != null, NoTarget);
        Each(t.PartnerSkillAutoBuff, buff => t.PartnerSkillAuto.GetItem(buff.PartnerIdx, buff.TargerSkillId, buff.CondSkillLv) != null, NoTarget);

        // Active skills are left out, as their level 0 can already be used and nothing has to be
        // unlocked.
        SameToLearn(t.PartnerSkillAuto.GroupBy(row => (row.PartnerIdx, row.SkillId)), row => row.SkillPartnerLv);
        SameToLearn(t.PartnerSkillPassive.GroupBy(row => (row.PartnerIdx, row.SkillId)), row => row.SkillCondLvl);
        // An unlocked buff shortens the pause between two strikes; some of it must be left.
        foreach (var partner in t.PartnerSkillAuto.GroupBy(row => row.PartnerIdx))
        {
            var buffs = t.PartnerSkillAutoBuff.Where(buff => buff.PartnerIdx == partner.Key).ToList();
            // The worst case counts, with all buffs of the partner unlocked. A SkillTimeMin of 5
            // and two buffs with MinTimeDe 2 leave 1, which passes; a third buff with 1 would
            // leave 0. Level 0 is skipped because the skill is still locked there.
            Each(partner.Where(row => row.SkillLv > 0),
                row => row.SkillTimeMin - buffs.Sum(buff => buff.MinTimeDe) >= 1
                    && row.SkillTimeMax - buffs.Sum(buff => buff.MaxTimeDe) >= 1
                    && row.SkillTimeMin <= row.SkillTimeMax,
                "SkillTimeMin must be at most SkillTimeMax. Without the MinTimeDe and MaxTimeDe of all buffs, each must still be 1 second or more.");
        }

        Refers(t.PartnerSkillActive, row => row.SkillStatuseffect, t.StatusEffectDef, orNone: true);
        Refers(t.PartnerSkillActive, row => row.SkillStatuseffect2, t.StatusEffectDef, orNone: true);
        Refers(t.PartnerSkillAuto, row => row.SkillStatusEffect, t.StatusEffectDef, orNone: true);
        Refers(t.PartnerSkillAuto, row => row.SkillStatusEffect2, t.StatusEffectDef, orNone: true);
        Refers(t.PartnerSkillActiveBuff, row => row.StatuseffectAddId, t.StatusEffectDef, orNone: true);
        Refers(t.PartnerSkillAutoBuff, row => row.StatuseffectAddId, t.StatusEffectDef, orNone: true);
        Refers(t.PartnerCheer, row => row.PartnerIdx, t.Partner);
        Each(t.PartnerCheer, row => Enum.IsDefined(typeof(CV_Enum.eNpcAniValue), row.CheerAnimation),
            "CheerAnimation is no animation. Use one like cheer_fighting or cheer_dance.");
    }

    // The levels of each skill must be numbered from 0. An active skill can be used from level 0 on. At that level, any other skill is still locked.
    void Levels<T>(
        IEnumerable<T> rows, Func<T, (int, int)> skill, Func<T, int> level, [CallerArgumentExpression(nameof(level))] string name = "")
        where T : BaseTable
    {
        foreach (var levels in rows.GroupBy(skill))
        {
            // The name is handed on so that a report shows the column of the caller, such as
            // SkillLv, and not the word "level".
            Counts(levels, level, 0, name);
            if (levels.Count() == 1) Report(levels.First(), "This skill has only one level. It needs 0 (locked) and 1 at least.");
        }
    }

    // The partner level that a skill needs must be the same in its first two rows: the client shows that of level 0, the locked skill, and the server
    // goes by that of level 1.
    void SameToLearn<T>(
        IEnumerable<IEnumerable<T>> skills, Func<T, int> partnerLevel, [CallerArgumentExpression(nameof(partnerLevel))] string name = "")
        where T : BaseTable
    {
        // The first two rows are levels 0 and 1 only if the rows are in order, which Levels
        // checks. A skill with a single row is compared with itself and passes here, since Levels
        // reports it already. GroupBy makes no empty groups, so levels[0] exists.
        foreach (var levels in skills.Select(skill => skill.Take(2).ToList()))
            if (partnerLevel(levels[0]) != partnerLevel(levels[^1])) Report(levels[0], $"{Column(name)} must be that of level 1.");
    }

    void Materials<T>(IEnumerable<T> rows, Func<T, int[]> types, Func<T, int[]> ids, Func<T, int[]> counts) where T : BaseTable
    {
        foreach (var row in rows)
        {
            // The number of filled slots must also be the place of the last one. Types 2|3|0 give
            // 2, and the first two slots are filled. Types 2|0|3 give 2 as well, but the second
            // slot is empty, so the row is reported.
            int used = types(row).Count(type => type > 0);
            if (types(row).Take(used).Any(type => type <= 0)) Report(row, "Its materials must fill the slots from the first on.");
            // Only as many slots as are filled are read, so ids and counts may hold anything
            // beyond them. The lists must have at least that many entries.
            for (int i = 0; i < used; i++)
                if (!IsGoods(ids(row)[i]) || counts(row)[i] <= 0)
                    Report(row, $"Material {i + 1} needs the index of an item that is there and a count above 0.");
        }
    }
}
