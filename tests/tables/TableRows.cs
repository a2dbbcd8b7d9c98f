/*
 * Turns short Name=value strings into tab-separated lines and has TableReader read them, so that
 * rows made up for a test pass the same checks as rows from a file. Columns that are not given
 * hold 0.
 */
using Brinecast.Contract;

namespace Brinecast.Tests;

// Makes tables of a few rows, for which a test writes down only the columns that matter: Rows<tb_Help>("Index=3 HelpDetailCount=2").
static class TableRows
{
    public static TableIndex<T> Rows<T>(params string[] rows) where T : BaseTable, new()
    {
        var columns = TableReader.ColumnFields(typeof(T));
        var lines = rows.Select((row, i) =>
        {
            var given = row.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(cell => cell.Split('='))
                .ToDictionary(cell => cell[0], cell => cell[1]);
            // A row without an Index gets its place, counted from 1; a given Index stays.
            given.TryAdd("Index", $"{i + 1}");
            // Remove takes out each cell that found its column, so whatever is left in the
            // dictionary is a misspelt name.
            string line = string.Join('\t', columns.Select(column => given.Remove(column.Name, out string? cell) ? cell : "0"));
            Assert.Empty(given);
            return line;
        });
        string name = new TableSet().Table<T>().Name;
        var set = TableReader.Read("", path => path == name + ".txt" ? "header\n" + string.Join('\n', lines) : "header");
        Assert.Empty(set.Problems);
        return set.Table<T>();
    }
}
