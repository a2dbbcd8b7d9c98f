using Brinecast.Client;
using Brinecast.Contract;

namespace Brinecast.Content;

/// <summary>Finds mistakes in the content before the game runs: in tables, texts, and the list of screens.</summary>
public static class ContentCheck
{
    public static List<string> Run(string contentFolder, string sourceFolder)
    {
        var tables = TableReader.ReadFolder(Path.Combine(contentFolder, "tables"));
        List<string> unread =
        [
            .. tables.Problems.Select(problem => problem.IsWholeTable
                ? $"tables/{Path.GetFileName(problem.Path)}: {problem.Reason}"
                : $"tables/{Path.GetFileName(problem.Path)}, line {problem.Row}: {problem.Reason}"),
        ];
        // Other rows refer to a row that can't be read, so all other checks would only complain about the same mistake.
        if (tables.Problems.Any(problem => !problem.IsWholeTable)) return unread;
        return
        [
            .. unread,
            .. Headings(contentFolder, tables),
            .. TableCheck.Run(tables),
            .. Screens(tables),
            .. TextCheck.Run(tables, Path.Combine(contentFolder, "texts"), sourceFolder),
        ];
    }

    // Screens that the table Pool lacks.
    static IEnumerable<string> Screens(TableSet tables) => ScreenNames.All.Except(tables.Pool.Select(row => row.PrefabName))
        .Select(view => $"source/Pool.txt: {view} is missing. Add it to the category Ui, and run `dotnet run --project src/Content`.");

    // Tables whose first line doesn't name the columns.
    static IEnumerable<string> Headings(string contentFolder, TableSet tables)
    {
        foreach (var table in tables.All)
        {
            string file = Path.Combine(contentFolder, "tables", table.Name + ".txt");
            string heading = string.Join('\t', TableReader.ColumnFields(table.RecordType).Select(column => column.Name));
            if (File.Exists(file) && File.ReadLines(file).FirstOrDefault() != heading)
                yield return $"tables/{table.Name}.txt, line 1: The columns must be {heading.Replace('\t', ' ')}, with a tab between two.";
        }
    }
}
