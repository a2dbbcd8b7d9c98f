using System.Globalization;
using System.Reflection;

namespace Brinecast.Contract;

/// <summary>
/// Reads tab-separated tables into records, driven by the fields of the record classes. A bad row is skipped and reported; the others still load.
/// Files may have the line ends of any system.
/// </summary>
public static class TableReader
{
    const int LongestRow = 10000;                                    // letters: tables may come from a server, and must not fill the memory

    // The game runs without any row in these tables. When none of their rows can be read, each row is reported, but not the table as a whole.
    static readonly string[] Dispensable =
    [
        nameof(TableSet.FishAddLength), nameof(TableSet.FishRarityRateSub), nameof(TableSet.Itemattribute), nameof(TableSet.MissionSuddenSecond),
        nameof(TableSet.PartnerFishBowlAdd), nameof(TableSet.SeparationCategory),
        nameof(TableSet.BasicAttendance), nameof(TableSet.EventAttendance), nameof(TableSet.EventDef), nameof(TableSet.MastercupTime),
    ];

    public static TableSet ReadFolder(string folder) => Read(folder + "/", path => File.Exists(path) ? File.ReadAllText(path) : null);

    /// <summary>textOf gives the text of a path, or null when there is none.</summary>
    public static TableSet Read(string basePath, Func<string, string?> textOf)
    {
        var set = new TableSet();
        foreach (var table in set.All)
        {
            string path = basePath + table.Name + ".txt";
            try
            {
                if (textOf(path) is { } text) ReadTable(table, path, text, set.Problems);
                else set.Problems.Add(new(path, 0, "The table is missing. Add it, with a first line that names its columns."));
            }
            // A spreadsheet that has the table open may keep others from reading it.
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                set.Problems.Add(new(path, 0, e.Message));
            }
        }
        return set;
    }

    static void ReadTable(TableIndex table, string path, string text, List<TableProblem> problems)
    {
        var columns = Columns(table.RecordType);
        string[] lines = text.Replace("\r\n", "\n").Split('\n');
        int end = lines[^1] == "" ? lines.Length - 1 : lines.Length;
        for (int row = 2; row <= end; row++)
        {
            string[] cells = lines[row - 1].Split('\t');
            try
            {
                if (lines[row - 1].Length > LongestRow) throw new FormatException("The line is too long.");
                if (cells is [""]) throw new FormatException("The line is empty. Remove it.");
                if (cells.Length != columns.Length)
                    throw new FormatException($"It has {cells.Length} cells, but the table has {columns.Length} columns.");
                var record = table.NewRecord();
                record.Line = row;
                for (int i = 0; i < cells.Length; i++) columns[i].Fill(record, cells[i]);
                record.PostProcess(cells);
                if (!table.TryAdd(record)) throw new FormatException($"Index {record.Index} is already taken by an earlier row.");
            }
            catch (Exception e) when (e is FormatException or OverflowException or ArgumentException or IndexOutOfRangeException)
            {
                problems.Add(new(path, row, e.Message));
            }
        }
        if (table.Count == 0 && lines.Skip(1).Any(line => line != "") && !Dispensable.Contains(table.Name))
            problems.Add(new(path, 0,
                $"None of its rows can be read. Its columns must be {string.Join(' ', columns.Select(column => column.Field.Name))}."));
    }

    /// <summary>The columns of a table in file order: the fields of its plain record class, without those that a derived record adds.</summary>
    public static FieldInfo[] ColumnFields(Type record)
    {
        while (record.BaseType is not { IsGenericType: true }) record = record.BaseType!;
        const BindingFlags declared = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;
        return [typeof(BaseTable).GetField(nameof(BaseTable.Index))!, .. record.GetFields(declared).OrderBy(field => field.MetadataToken)];
    }

    static Column[] Columns(Type record) => [.. ColumnFields(record).Select(field => new Column(field, Parser(field.FieldType)))];

    sealed record Column(FieldInfo Field, Func<string, object?> Parse)
    {
        public void Fill(BaseTable record, string cell)
        {
            try { Field.SetValue(record, Parse(cell)); }
            catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
            {
                throw new FormatException($"\"{cell}\" does not fit the column {Field.Name}.");
            }
        }
    }

    static Func<string, object?> Parser(Type type) =>
        type == typeof(string) ? cell => cell
        : type == typeof(int) ? cell => ToInt(cell)
        : type == typeof(float) ? cell => (float)ToDouble(cell)
        : type == typeof(double) ? cell => ToDouble(cell)
        : type == typeof(string[]) ? cell => cell.Split('|')
        : type == typeof(int[]) ? cell => Array.ConvertAll(cell.Split('|'), ToInt)
        : type == typeof(float[]) ? cell => Array.ConvertAll(cell.Split('|'), piece => (float)ToDouble(piece))
        : type == typeof(double[]) ? cell => Array.ConvertAll(cell.Split('|'), ToDouble)
        : type == typeof(DateTime?) ? cell => cell == "None" ? null : DateTime.Parse(cell, CultureInfo.InvariantCulture)
        : type.IsEnum ? cell => Enum.Parse(type, cell)
        : throw new NotSupportedException($"No table column can be a {type}.");

    static int ToInt(string cell) => int.Parse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture);
    static double ToDouble(string cell) => double.Parse(cell, NumberStyles.Float, CultureInfo.InvariantCulture);
}
