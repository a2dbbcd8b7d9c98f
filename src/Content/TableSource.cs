using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Brinecast.Contract;

namespace Brinecast.Content;

/// <summary>Makes a wide table from a short source. How a source is written: content/source/README.md.</summary>
public static partial class TableSource
{
    /// <summary>Makes all tables that have a source, and the Shop table from the products.</summary>
    public static IEnumerable<(string Table, string Text)> GenerateAll(string sourceFolder)
    {
        foreach (string source in Directory.GetFiles(sourceFolder, "*.txt").Order())
        {
            string table = Path.GetFileNameWithoutExtension(source);
            string text = File.ReadAllText(source);
            yield return (table, Generate(table, text));
            if (table == "ProductList") yield return ("Shop", ShopOf(Generate(table, text)));
        }
    }

    // The Shop table has the same products as ProductList in the same order, each with a kind of goods instead of a shelf. Gear, which the shop
    // sells as supplies, counts as items there.
    static string ShopOf(string products)
    {
        var rows = products.Split('\n').Select(line => line.Split('\t')).ToList();
        var columns = TableReader.ColumnFields(typeof(tb_Shop));
        string Cell(FieldInfo column, Func<string, string> of) => column.Name switch
        {
            nameof(tb_Shop.ShopType) => KindOf(of("ShopIndex")),
            nameof(tb_Shop.PartnerIndex) => of("PartnerLimit"),
            nameof(tb_Shop.CostIndex1) => of("CostIndex"),
            nameof(tb_Shop.CostCount1) => of("CostCount"),
            _ when rows[0].Contains(column.Name) => of(column.Name),
            _ => Empty(column),
        };
        string Row(string[] product) => string.Join('\t', columns.Select(column => Cell(column, name => product[Array.IndexOf(rows[0], name)])));
        string heading = string.Join('\t', columns.Select(column => column.Name));
        return string.Join('\n', rows.Skip(1).Select(Row).Prepend(heading));

        // What is no number stays as it is. The check of the tables then tells where it stands.
        static string KindOf(string shopIndex) =>
            Enum.TryParse<ShopType>(shopIndex, out var type) ? $"{(type == ShopType.Supply ? ShopType.Item : type)}" : shopIndex;
    }

    public static string Generate(string table, string source)
    {
        var found = new TableSet().All.FirstOrDefault(known => known.Name == table) ?? throw new FormatException($"There is no table {table}.");
        var columns = TableReader.ColumnFields(found.RecordType);
        var lines = new List<string> { string.Join('\t', columns.Select(column => column.Name)) };
        var shared = new Dictionary<string, string>();
        string[] heading = [];
        int index = 0;
        foreach (var (line, entry) in Entries(source))
        {
            try
            {
                if (entry.StartsWith("columns "))
                {
                    heading = entry.Split(' ', StringSplitOptions.RemoveEmptyEntries)[1..];
                    continue;
                }
                bool isShared = entry.StartsWith("all ");
                var given = new Dictionary<string, string>();
                int unnamed = 0;
                foreach (Match cell in Cell().Matches(isShared ? entry[4..] : entry))
                    if (cell.Groups[1].Success)
                        given.Add(cell.Groups[1].Value, cell.Groups[2].Value);
                    else if (!isShared && unnamed < heading.Length)
                        given.Add(heading[unnamed++], cell.Groups[2].Value);
                    else
                        throw new FormatException($"\"{cell.Value}\" belongs to no column.");
                if (unnamed > 0 && unnamed < heading.Length)
                    throw new FormatException($"{heading[unnamed]} is missing.");
                if (given.Keys.FirstOrDefault(name => columns.All(column => column.Name != name)) is { } unknown)
                    throw new FormatException($"There is no column {unknown}.");

                if (isShared) shared = given;
                else lines.AddRange(Run(columns, shared.Where(cell => !given.ContainsKey(cell.Key)).Concat(given).ToDictionary(), ref index));
            }
            catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
            {
                throw new FormatException($"content/source/{table}.txt, line {line}: {e.Message}");
            }
        }
        return string.Join('\n', lines);
    }

    // Splits a source into its entries, with the line in which each begins. A line that is indented deeper than the entry above it belongs to
    // that entry. Only the rows below "columns" are entries of their own, although they are indented.
    static IEnumerable<(int Line, string Entry)> Entries(string source)
    {
        int start = 0;
        int indent = 0;
        string entry = "";
        foreach (var (i, line) in source.Split('\n').Index())
        {
            if (line.TrimStart() is "" or ['#', ..]) continue;
            int depth = line.Length - line.TrimStart().Length;
            if (depth <= indent || entry == "" || entry.StartsWith("columns "))
            {
                if (entry != "") yield return (start, entry);
                start = i + 1;
                indent = depth;
                entry = "";
            }
            entry += line.Trim() + " ";
        }
        if (entry != "") yield return (start, entry);
    }

    // Makes the rows of one entry. There are as many as its longest list has values.
    static IEnumerable<string> Run(FieldInfo[] columns, Dictionary<string, string> given, ref int lastIndex)
    {
        var series = given.ToDictionary(cell => cell.Key, cell => Series(cell.Value));
        int count = series.Values.Max(values => values.Length);
        if (series.FirstOrDefault(s => s.Value.Length > 1 && s.Value.Length != count) is { Key: { } odd })
            throw new FormatException($"{odd} has not as many values as the others.");

        int first = given.TryGetValue("Index", out string? index) && series["Index"].Length == 1
            ? int.Parse(index, CultureInfo.InvariantCulture)
            : lastIndex + 1;
        if (series.GetValueOrDefault("Index") is not { Length: > 1 })
            series["Index"] = [.. Enumerable.Range(first, count).Select(i => $"{i}")];
        lastIndex = int.Parse(series["Index"][^1], CultureInfo.InvariantCulture);

        string[][] rows = new string[count][];
        for (int row = 0; row < count; row++)
            rows[row] =
            [
                .. columns.Select(column => series.TryGetValue(column.Name, out string[]? values)
                    ? Value(values[values.Length == 1 ? 0 : row], row, count)
                    : Empty(column)),
            ];

        foreach (var (c, column) in columns.Index())
            if (given.TryGetValue(column.Name, out string? cell) && Sum().Match(cell) is { Success: true } sum)
            {
                int added = Array.FindIndex(columns, other => other.Name == sum.Groups[1].Value);
                if (added < 0) throw new FormatException($"There is no column {sum.Groups[1].Value}.");
                int total = 0;
                foreach (string[] row in rows)
                {
                    row[c] = $"{total}";
                    total += int.Parse(row[added], CultureInfo.InvariantCulture);
                }
            }
        return rows.Select(row => string.Join('\t', row));
    }

    // The values of a cell: a text, a range such as 1..20, or a list with commas.
    static string[] Series(string value)
    {
        if (value.StartsWith('"')) return [value.Trim('"')];
        if (Count().Match(value) is { Success: true } count)
        {
            var (from, to) = (int.Parse(count.Groups[1].Value), int.Parse(count.Groups[2].Value));
            return [.. Enumerable.Range(from, to - from + 1).Select(i => $"{i}")];
        }
        return value.Split(',');
    }

    // A value in one of the rows. "10->200" grows evenly from the first row to the last, and "10->200^2" slowly at first. The results are
    // whole numbers, and above 1000 they are rounded to three digits.
    static string Value(string value, int row, int count)
    {
        if (Growth().Match(value) is not { Success: true } growth) return value;
        double Part(int group, double otherwise) =>
            growth.Groups[group].Success ? double.Parse(growth.Groups[group].Value, CultureInfo.InvariantCulture) : otherwise;
        var (from, to) = (Part(1, 0), Part(2, 0));
        double grown = from + (to - from) * Math.Pow(count == 1 ? 1 : row / (count - 1.0), Part(3, 1));
        double step = Math.Pow(10, Math.Max(0, Math.Floor(Math.Log10(Math.Max(1, Math.Abs(grown)))) - 2));
        return (Math.Round(grown / step) * step).ToString(CultureInfo.InvariantCulture);
    }

    // What stands in a cell for which the source gives nothing.
    static string Empty(FieldInfo column) =>
        column.FieldType == typeof(string) || column.FieldType == typeof(string[]) ? ""
            : column.FieldType.IsEnum ? Enum.GetNames(column.FieldType)[0]
            : column.FieldType == typeof(DateTime?) ? "None"
            : "0";

    [GeneratedRegex("""(?:(\w+)=)?("[^"]*"|\S+)""")] private static partial Regex Cell();
    [GeneratedRegex(@"^(-?\d+)\.\.(-?\d+)$")] private static partial Regex Count();
    [GeneratedRegex(@"^(-?[\d.]+)->(-?[\d.]+)(?:\^([\d.]+))?$")] private static partial Regex Growth();
    [GeneratedRegex(@"^sum\((\w+)\)$")] private static partial Regex Sum();
}
