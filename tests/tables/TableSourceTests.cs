/*
 * Checks how TableSource makes tab-separated tables from their shorter sources, how it reports
 * mistakes, and that the tables kept in the content folder are exactly what their sources produce.
 */
using Brinecast.Content;

namespace Brinecast.Tests;

public class TableSourceTests
{
    [Fact]
    public void Rows_grow_repeat_and_add_up()
    {
        // Count=1..3 makes three rows, and Index runs on from 5. Exp goes from 100 to 1300 along a
        // square: halfway it is 100 + 1200 * 0.25 = 400. sum(Count) adds up the rows before in the
        // same entry, hence 0 and then 7. An indented line continues the entry or row above it.
        const string source = """
            # a comment
            all Action=fish
            Index=5 Count=1..3 Exp=100->1300^2
              Description="Big, and blue"
            Count=7,8 Exp=sum(Count)
            columns Index Exp
                    20    5
                      Count=9
                    21    6
            """;
        Assert.Equal("""
            Index	Description	Action	Count	Exp
            5	Big, and blue	fish	1	100
            6	Big, and blue	fish	2	400
            7	Big, and blue	fish	3	1300
            8		fish	7	0
            9		fish	8	7
            20		fish	9	5
            21		fish	0	6
            """, TableSource.Generate("UserGradeExpList", source));
    }

    [Theory]
    [InlineData("Cuont=1", "no column Cuont")]
    [InlineData("Count=1 2", "\"2\" belongs to no column")]
    [InlineData("all Exp=1\ncolumns Index Exp Count\n1 5", "Count is missing")]
    [InlineData("Count=1,2 Exp=1,2,3", "Count has not as many values")]
    public void A_slip_is_named_with_its_line(string entry, string reason)
    {
        var error = Assert.Throws<FormatException>(() => TableSource.Generate("UserGradeExpList", "\n" + entry));
        Assert.Contains("UserGradeExpList.txt, line " + (1 + entry.Split('\n').Length), error.Message);
        Assert.Contains(reason, error.Message);
    }

    [Fact]
    public void All_tables_are_up_to_date_with_their_sources()
    {
        string content = Path.Combine(AppContext.BaseDirectory, "content");
        Faults.None(TableSource.GenerateAll(Path.Combine(content, "source"))
            .Where(made => made.Text != File.ReadAllText(Path.Combine(content, "tables", made.Table + ".txt")))
            .Select(made =>
                $"{made.Table}.txt is not what content/source/{made.Table}.txt makes of it. Make the change there, then run `dotnet run --project src/Content`; that writes the table anew."));
    }
}
