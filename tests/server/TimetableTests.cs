/*
 * Checks which spellings of dates and times the server understands, and that TableCheck names the
 * lines it can't use. Edited replaces two tables by handwritten text and takes the others from the
 * real content folder.
 */
using Brinecast.Contract;

namespace Brinecast.Tests;

// Dates and times in the tables, as a spreadsheet saves them, and some that can't be read. In these tests it is noon on 1 May 2026.
public sealed class TimetableTests : ServerTest
{
    static readonly TableSet Edited = TableReader.Read("", path => path switch
    {
        "EventDef.txt" =>
            "header\n1\tfair\t2026-04-30\t2026-05-01\t\n2\tregatta\t2026/5/1 9:00\t2026/5/1 13:00\t\n3\tsale\t1.5.2026\t2099-01-01 00:00:00\t",
        "MastercupTime.txt" => "header\n1\t9:00|12:30:00\t1\tnoon|13:00\t2\t\t0\t\t0",
        _ => File.ReadAllText(Path.Combine(ContentFolder.Tables, path)),
    });

    protected override TableSet Tables => Edited;

    [Fact]
    public void What_can_be_read_takes_place_and_the_designer_is_told_of_the_rest()
    {
        // Unreadable dates don't count as problems of reading; TableCheck alone reports them,
        // further down.
        Assert.Empty(Edited.Problems);
        // An end without a time lasts until the last second of its day, so "fair" is still on at
        // noon. "sale" is missing because of its start, 1.5.2026.
        Assert.Equal([("fair", "2026-05-01 23:59:59"), ("regatta", "2026-05-01 13:00:00")],
            _angler.Succeed(new ShopInfomaitionService()).events.Select(happening => (happening.event_id, happening.event_end_date)));
        Assert.Equal(In(30), _angler.Succeed(new MastercupInfoService()).mastercup_schedules.Single(cup => cup.status == 1).end_date);
        Assert.Equal(["tables/EventDef.txt, line 4", "tables/MastercupTime.txt, line 2"],
            TableCheck.Run(Edited)
                .Where(complaint => complaint.EndsWith("doesn't take place."))
                .Select(complaint => complaint.Split(" (")[0])
                .Order());
    }
}
