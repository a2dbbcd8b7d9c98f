using System.Globalization;

namespace Brinecast.Contract;

/// <summary>One level of a partner's skill or cheer, and what the step up to it takes. PartnerLevel is the partner's level that it needs.</summary>
public sealed record PartnerStep(
    int PartnerIndex, int SkillId, int Level, int PartnerLevel, int CostType, int CostCount, IReadOnlyList<StepMaterial> Materials)
{
    const int Slots = 5;

    /// <summary>Reads the slots for materials, each of which has three cells.</summary>
    public static (int[] Types, int[] Ids, int[] Counts) ReadMaterials(string[] cells, int firstCell)
    {
        return (Column(0), Column(1), Column(2));
        int[] Column(int offset) =>
            [.. Enumerable.Range(0, Slots).Select(slot => int.Parse(cells[firstCell + 3 * slot + offset], CultureInfo.InvariantCulture))];
    }

    /// <summary>The materials of the slots that are in use. Slots are filled from the first on, so as many are in use as have a type.</summary>
    public static IReadOnlyList<StepMaterial> Used(int[] types, int[] ids, int[] counts) =>
        [.. Enumerable.Range(0, types.Count(type => type > 0)).Select(slot => new StepMaterial(types[slot], ids[slot], counts[slot]))];
}

public readonly record struct StepMaterial(int ItemType, int ItemIndex, int Count);

/// <summary>A row that teaches a partner one level of a skill.</summary>
public interface IPartnerLesson
{
    PartnerStep Step { get; }
}

public static class PartnerLessonTables
{
    public static T? GetItem<T>(this TableIndex<T> table, int partnerIndex, int skillId, int level) where T : BaseTable, IPartnerLesson, new() =>
        table.FirstOrDefault(row => row.Step.PartnerIndex == partnerIndex && row.Step.SkillId == skillId && row.Step.Level == level);
}
