/*
 * Feeds short texts to TableReader.Read in place of files and checks which lines load, how cells
 * are converted and what is reported. The helper Read answers for each path with the given text or
 * a bare header, so a test writes only the lines it is about; TableRuleTests builds its sets with
 * it as well. Reported rows count from 1 with the header as row 1, so the first line of data is
 * row 2.
 */
using Brinecast.Contract;

namespace Brinecast.Tests;

public class TableReaderTests
{
    // Reads the given tables. All others are there, but empty.
    public static TableSet Read(params (string Table, string Text)[] tables) =>
        TableReader.Read("tables/", path => tables.FirstOrDefault(t => path == $"tables/{t.Table}.txt").Text ?? "header");

    [Fact]
    public void A_bad_row_is_skipped_and_reported_and_the_others_load_in_file_order()
    {
        // Row 3 has a decimal comma, row 4 a cell too many, row 5 an empty number, row 7 repeats
        // Index 5 and row 8 has a letter for a number. The refused rows do not use up their Index:
        // 2 still loads from row 6, and 9 from row 9.
        var tables = Read(("Global",
            "Index\tDefaultValue\tIsPercent\n5\t0.5\t1\n2\t1,5\t0\n2\t7\t0\t\n2\t\t0\n2\t-1e1\t0\r\n5\t9\t9\n9\t3\tx\n9\t3\t0\n"));

        Assert.Equal([(5, 0.5f), (2, -10f), (9, 3f)], tables.Global.Select(row => (row.Index, row.DefaultValue)));
        Assert.Equal([3, 4, 5, 7, 8], tables.Problems.Select(problem => problem.Row));
        Assert.StartsWith("[Path: tables/Global.txt, Row: 3] 잘못된 데이타로 읽을 수 없습니다.", tables.Problems[0].ToString());
        Assert.Same(tables.GetGlobal(5), tables.Table<tb_Global>().Objects[0]);
        Assert.Null(tables.GetGlobal(7));
    }

    [Fact]
    public void A_cell_is_read_by_the_type_of_its_column()
    {
        // Twelve written cells, twelve zeros and an empty last one make up the 25 columns of Shop.
        // {0} becomes ShopType and {1} StartDate; the None behind it is the EndDate, which reads
        // as null.
        string row = "7\t1\t Name \t0\t6101\t1\t{0}\t1\t0\t0\t{1}\tNone" + string.Concat(Enumerable.Repeat("\t0", 12)) + "\t";
        var tables = Read(
            ("Shop", "header\n" + string.Format(row, "Item", "2026-03-04 05:06:07") + "\n" + string.Format(row, "item", "None")),
            ("ShopCategory", "header\n1\t0\t0\t\ta|b|\t3"),
            ("Stage", "header\n500\t\t\t0\t0\t0\t0\tkr\t11|12\t0\t-1.5|2\t0\t1\t0\t0\t0\t\t0"));

        var shop = Assert.Single(tables.Shop);
        Assert.Equal(
            (" Name ", ShopType.Item, new DateTime(2026, 3, 4, 5, 6, 7), null, ""),
            (shop.ProductName, shop.ShopType, shop.StartDate, shop.EndDate, shop.InappId));
        Assert.Contains("\"item\" does not fit the column ShopType", Assert.Single(tables.Problems).Reason);
        // An empty list cell gives one empty text, not an empty list, and the bar at the end of
        // "a|b|" adds a third entry.
        Assert.Equal([""], tables.GetShopCategory(1)!.EventMatch);
        Assert.Equal(["a", "b", ""], tables.GetShopCategory(1)!.BannerMatchUrl);
        Assert.Equal([11, 12], tables.GetStage(500)!.FishIndex);
        Assert.Equal([-1.5, 2], tables.GetStage(500)!.MapPointPosition);
    }

    [Fact]
    public void Lines_may_end_as_any_editor_ends_them()
    {
        // The last column is a text, so a carriage return left on the line would end up in it as
        // "e1\r".
        var tables = Read(("EventDef", "header\r\n1\tfair\t2026-05-01 00:00:00\t2026-05-03 00:00:00\te1\r\n"));
        Assert.Equal("e1", Assert.Single(tables.EventDef).EventAttendanceId);
        Assert.Empty(tables.Problems);
    }

    [Theory]
    [InlineData("Global", "1\t370\n2\t420", true)]                   // too few columns, as after a change of the format
    [InlineData("Help", "1\t2\n2\tGear\t1", false)]
    [InlineData("Retry", "\n", false)]
    [InlineData("Itemattribute", "1\t2", false)]
    [InlineData("EventDef", "1\tfair", false)]
    public void Bad_lines_stop_the_game_only_when_they_leave_nothing_of_a_table_that_it_needs(string table, string lines, bool isStopped)
    {
        var problems = Read((table, "header\n" + lines)).Problems;
        Assert.Equal((2, isStopped), (problems[0].Row, problems.Exists(problem => problem.IsWholeTable)));
    }

    [Fact]
    public void A_table_that_is_missing_or_held_by_another_program_is_reported()
    {
        var tables = TableReader.Read("", path => path switch
        {
            "Fish.txt" => null,
            "Stage.txt" => throw new IOException("Another program uses it."),
            _ => "header",
        });
        Assert.Equal(["Fish.txt", "Stage.txt"], tables.Problems.Where(problem => problem.IsWholeTable).Select(problem => problem.Path));
    }
}
