using System.Runtime.CompilerServices;

namespace Brinecast.Contract;

/// <summary>
/// Checks that the tables have all that the game relies on. Each other file of this class has the rules of one area; this one has the methods with
/// which they are written.
/// </summary>
public sealed partial class TableCheck
{
    readonly TableSet t;
    readonly List<(string Table, BaseTable? Row, string Text)> _problems = [];

    TableCheck(TableSet tables) => t = tables;

    /// <summary>
    /// Returns what is wrong, in words that tell a designer where the fault is and what to do. They name the folder too, as the source of a table has
    /// the same file name.
    /// </summary>
    public static List<string> Run(TableSet tables)
    {
        var check = new TableCheck(tables);
        check.Fish();
        check.Fight();
        check.Stages();
        check.Items();
        check.Reinforcement();
        check.Sets();
        check.Abilities();
        check.Trades();
        check.Bag();
        check.ShortCuts();
        check.Shop();
        check.Prices();
        check.Partners();
        check.PartnerSkills();
        check.Missions();
        check.Grades();
        check.DefinedValues();
        check.Unlocks();
        check.Contests();
        check.CupsInTurn();
        check.Events();
        check.FishBook();
        check.FishTanks();
        check.Lessons();

        // Several rows with the same fault make one report.
        var reports = new List<string>();
        foreach (var same in check._problems.GroupBy(problem => (problem.Table, problem.Text)))
        {
            string file = $"tables/{same.Key.Table}.txt";
            string others = same.Count() > 1 ? $" and {same.Count() - 1} more" : "";
            reports.Add(same.First().Row is { } row
                ? $"{file}, line {row.Line} (Index {row.Index}){others}: {same.Key.Text}"
                : $"{file}: {same.Key.Text}");
        }
        return reports;
    }

    void Report(BaseTable row, string problem) => _problems.Add((t.All.First(table => table.RecordType == row.GetType()).Name, row, problem));
    void Report(TableIndex table, string problem) => _problems.Add((table.Name, null, problem));

    // Finds the names of columns in the text of a lambda: that of "row => row.RetryType" is RetryType. NeedItemType_Normalized gives NeedItemType, the
    // beginning of the names of the columns from which it was made.
    static string Column(string expression) => string.Join(", ", expression.Split("row.").Skip(1)
        .Select(part => string.Concat(part.TakeWhile(char.IsLetterOrDigit))));

    void Each<T>(IEnumerable<T> rows, Func<T, bool> holds, string otherwise) where T : BaseTable
    {
        foreach (var row in rows)
            if (!holds(row)) Report(row, otherwise);
    }

    void Needs(TableIndex table, int index, string what)
    {
        if (table.Find(index) == null) Report(table, $"Row {index} is missing, {what}. Add it.");
    }

    // The column must have the index of a row of the other table.
    void Refers<T>(
        IEnumerable<T> rows, Func<T, int> column, TableIndex target, bool orNone = false,
        [CallerArgumentExpression(nameof(column))] string name = "")
        where T : BaseTable => Refers(rows, row => [column(row)], target, orNone, name);

    void Refers<T>(
        IEnumerable<T> rows, Func<T, int[]> column, TableIndex target, bool orNone = false,
        [CallerArgumentExpression(nameof(column))] string name = "")
        where T : BaseTable
    {
        foreach (var row in rows)
            foreach (int index in column(row))
                if (!(orNone && index <= 0) && target.Find(index) == null)
                    Report(row, $"{Column(name)} {index} is no row of {target.Name}.txt. Add that row, or name one that is there.");
    }

    // The column must have the index of something that a player can get: a currency, an item, a partner item or a mission item.
    void RefersToGoods<T>(IEnumerable<T> rows, Func<T, int> column, bool orNone = false, [CallerArgumentExpression(nameof(column))] string name = "")
        where T : BaseTable => RefersToGoods(rows, row => [column(row)], orNone, name);

    void RefersToGoods<T>(
        IEnumerable<T> rows, Func<T, int[]> column, bool orNone = false, [CallerArgumentExpression(nameof(column))] string name = "")
        where T : BaseTable
    {
        foreach (var row in rows)
            foreach (int index in column(row))
                if (!(orNone && index <= 0) && !IsGoods(index))
                    Report(row,
                        $"{Column(name)} {index} is no row of Item.txt, PartnerItem.txt or MissionItem.txt. Add that row, or name one that is there.");
    }

    // The first column must have the types of the items whose indexes are in the second one.
    void IsTypeOf<T>(
        IEnumerable<T> rows, Func<T, int[]> types, Func<T, int[]> indexes, [CallerArgumentExpression(nameof(types))] string name = "")
        where T : BaseTable
    {
        foreach (var row in rows)
            foreach (var (type, index) in types(row).Zip(indexes(row)))
                if ((t.GetItem(index)?.ItemType ?? (int?)t.GetPartnerItem(index)?.ItemType) is { } right && right != type)
                    Report(row, $"{Column(name)} is {type}, but {index} has the type {right}. Correct one of them.");
    }

    bool IsGoods(int index) => t.GetItem(index) != null || t.GetPartnerItem(index) != null || t.GetMissionItem(index) != null;

    void IsCurrency<T>(IEnumerable<T> rows, Func<T, int> column, bool orNone = false, [CallerArgumentExpression(nameof(column))] string name = "")
        where T : BaseTable => IsCurrency(rows, row => [column(row)], orNone, name);

    void IsCurrency<T>(IEnumerable<T> rows, Func<T, int[]> column, bool orNone = false, [CallerArgumentExpression(nameof(column))] string name = "")
        where T : BaseTable
    {
        foreach (var row in rows)
            foreach (int index in column(row))
                if (index == 0 ? !orNone : !Enum.IsDefined((CV_Enum.eConsumeItem)index))
                    Report(row,
                        $"{Column(name)} {index} is no currency. Use 6001 hook, 6101 coin, 6201 coral, 6301 pearl, 6401 friendship, 6501 cash or 6601 experience.");
    }

    // The column, cast to the enum for which its numbers stand, must have one of that enum's values. Max only tells how many there are.
    void IsOneOf<T, TEnum>(IEnumerable<T> rows, Func<T, TEnum> column, [CallerArgumentExpression(nameof(column))] string name = "")
        where T : BaseTable where TEnum : struct, Enum
    {
        var values = Enum.GetValues<TEnum>().Where(value => value.ToString() != "Max").ToList();
        string list = string.Join(", ", values.Select(value => $"{value:D} {value}"));
        foreach (var row in rows)
            if (!values.Contains(column(row))) Report(row, $"{Column(name)} {column(row):D} means nothing. Use one of {list}.");
    }

    void SameLength<T>(IEnumerable<T> rows, Func<T, Array[]> lists, [CallerArgumentExpression(nameof(lists))] string names = "")
        where T : BaseTable =>
        Each(rows, row => lists(row).DistinctBy(list => list.Length).Count() == 1,
            $"{Column(names)} must have equally many entries, separated by \"|\".");

    // The column must count first, first + 1, first + 2 and so on down the rows.
    void Counts<T>(IEnumerable<T> rows, Func<T, int> column, int first, [CallerArgumentExpression(nameof(column))] string name = "")
        where T : BaseTable
    {
        foreach (var row in rows)
        {
            if (column(row) != first)
            {
                Report(row, $"{Column(name)} is {column(row)} where {first} should follow. Add what is missing, or put the rows in order.");
                return;
            }
            first++;
        }
    }

    void Rises<T>(IEnumerable<T> rows, Func<T, int> column, [CallerArgumentExpression(nameof(column))] string name = "") where T : BaseTable
    {
        foreach (var (above, row) in rows.Zip(rows.Skip(1)))
            if (column(row) <= column(above)) Report(row, $"{Column(name)} {column(row)} must be more than the {column(above)} of the row above.");
    }

    void Unique<T, TKey>(IEnumerable<T> rows, Func<T, TKey> column, [CallerArgumentExpression(nameof(column))] string name = "") where T : BaseTable
    {
        foreach (var twins in rows.GroupBy(column).Where(group => group.Count() > 1))
            Report(twins.Last(), $"{Column(name)} {twins.Key} is also that of line {twins.First().Line}. Change or remove one of them.");
    }

    // Each level must begin where the experience of the one before ends.
    void AddsUp<T>(IEnumerable<T> levels, Func<T, int> exp, Func<T, int> totalExp) where T : BaseTable
    {
        foreach (var (below, level) in levels.Zip(levels.Skip(1)))
            if (totalExp(level) != totalExp(below) + exp(below))
                Report(level, $"TotalExp must be {totalExp(below) + exp(below)}, which is TotalExp and Exp of the level before.");
    }

    // The rows' ranges of levels must follow each other from 1 on, so that every level is in exactly one.
    void Covers<T>(IEnumerable<T> rows, Func<T, (int Min, int Max)> range) where T : BaseTable
    {
        int next = 1;
        foreach (var row in rows.OrderBy(row => range(row).Min))
        {
            if (range(row).Min != next)
                Report(row, $"The levels from {range(row).Min} on should begin at {next}, so that every level has exactly one row.");
            next = range(row).Max + 1;
        }
    }
}
