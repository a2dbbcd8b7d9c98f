/*
 * Checks what the tables work out from their raw cells: fields converted to working units while
 * reading, and lookups that pick a row by a range, a rate or a key. The sets come from
 * TableReaderTests.Read. Row fills a line with zeros and sets cells by their position, counted
 * from 0, and Rows joins such lines under a header. The length given to Row has to be the column
 * count of the table, or the reader refuses the line.
 */
namespace Brinecast.Tests;

public class TableRuleTests
{
    /// <summary>
    /// Spaces become tabs, so a cell written here can't hold a space itself.
    /// </summary>
    static string Rows(params string[] rows) => "header\n" + string.Join('\n', rows.Select(row => row.Replace(' ', '\t')));

    // A row of `length` cells. All hold 0 but for the given ones.
    static string Row(int length, params (int Cell, string Value)[] cells)
    {
        string[] row = Enumerable.Repeat("0", length).ToArray();
        foreach (var (cell, value) in cells) row[cell] = value;
        return string.Join(' ', row);
    }

    [Fact]
    public void Derived_fields_are_in_working_units()
    {
        var tables = TableReaderTests.Read(
            ("CharacterInfo", Rows(Row(38, (0, "1"), (6, "120"), (8, "50")))),
            ("Fish", Rows(Row(73, (0, "1"), (31, "30"), (32, "150"), (54, "7")))),
            ("ItemReinforce", Rows(Row(44, (0, "1"), (12, "100"), (22, "50")))),
            ("ItemSetOption", Rows(Row(15, (0, "1"), (4, "2"), (5, "3"), (6, "50"), (7, "1"), (8, "50"), (9, "4")), Row(15, (0, "2"), (4, "6")))),
            ("FishEventList",
                Rows(Row(15, (0, "1"), (4, "2"), (5, "13"), (6, "0.5"), (7, "27"), (8, "0.2"), (9, "5")), Row(15, (0, "2"), (4, "-1")))),
            ("ItemTrade", Rows(Row(34, (0, "1"), (8, "8"), (9, "4"), (30, "9"), (31, "5001"), (32, "3")), Row(34, (0, "2"), (8, "9")))),
            ("FinalPinInfo", Rows("1 0 3 80 100 2 50 1.5")),
            ("Item", Rows(Row(55, (0, "1001"), (17, "5"), (18, "10|20"), (19, "0.5"), (21, "7"), (23, "7")))));

        // Cell 6 lands in Ability[1] and cell 8 in Ability[3]. Entry 3 is kept in thousandths, so
        // 50 becomes 0.05, while entry 1 stays 120.
        float[] level = tables.GetCharacterInfo(1)!.Ability;
        Assert.Equal((33, 0f, 120f, 0.05f), (level.Length, level[0], level[1], level[3]));
        float[] fish = tables.GetFish(1)!.Ability;
        Assert.Equal((30, 30f, 0.15f, 7f), (fish.Length, fish[1], fish[2], fish[24]));
        float[] growth = tables.GetItemReinforce(1)!.ReinforceAbility;
        Assert.Equal((0.1f, 0.05f), (growth[1], growth[11]));
        // Cell 4 says that two pairs follow, so the 4 in cell 9 is left out. The value 50 is
        // divided by 1000 for type 3 but not for type 1. Five pairs fit into cells 5 to 14, which
        // is why the second row with its 6 is refused.
        Assert.Equal([3, 1], tables.GetItemSetOption(1)!.OptionAbilityType_Normalized);
        Assert.Equal([0.05f, 50], tables.GetItemSetOption(1)!.OptionAbilityValue_Normalized);
        Assert.Equal([0.5f, 0.2f], tables.GetFishEventList(1)!.AbilityValue_Normalized);
        // Groups of three start at cell 9, so the eighth takes cells 30 to 32. A ninth would need
        // cell 35, but the row ends at 33.
        var trade = tables.GetItemTrade(1)!;
        Assert.Equal(
            (4, 9, 5001, 3),
            (trade.NeedItemType_Normalized[0], trade.NeedItemType_Normalized[7],
                trade.NeedItemIndex_Normalized[7], trade.NeedItemCount_Normalized[7]));
        var pin = tables.GetFinalPinInfo(1)!;
        Assert.Equal((0.8f, 1f, 2f, 0.5f, 1.5f), (pin.MinRange, pin.MaxRange, pin.PinDamageMultiple, pin.TensionDecRate, pin.CoolTime));
        var item = tables.GetItem(1001)!;
        // The options are percentages, so 10 becomes 0.1 and 0.5 becomes 0.005; the 7 in cell 23
        // is in thousandths and becomes 0.007.
        Assert.Equal([0.1f, 0.2f], item.MainOption2_Percent);
        Assert.Equal((0.05f, 0.005f, 7f, 0.007f), (item.MainOption1_Percent, item.SubOption1_Percent[0], item.Ability[1], item.Ability[3]));

        // Each of these tables has a row with an impossible number of pairs.
        Assert.Equal(
            ["FishEventList", "ItemSetOption", "ItemTrade"],
            tables.Problems.Select(problem => Path.GetFileNameWithoutExtension(problem.Path)));
    }

    [Fact]
    public void Lookups_take_the_first_row_that_fits()
    {
        var tables = TableReaderTests.Read(
            ("FishScale", Rows("1 100 1.5 2 1", "2 300 2.5 3 2", "3 200 9 9 9")),
            ("FinalPinInfo", Rows("1 4 0 0 50 1 0 1", "2 4 2 50 80 1 0 1", "3 4 3 80 90 1 0 1", "4 5 3 0 100 1 0 1")),
            ("StackBoostInfo", Rows("2 4 6 25", "1 0 3 10")),
            ("Global", Rows("1 25 1", "2 25 2")),
            ("TensionDamage", Rows("1 0 0 30 0 0 0", "2 0 0 60 0 0 0", "3 2 0 50 0 0 0")));

        // The second cell is the greatest length that a row covers. 200 takes row 2 with its limit
        // of 300, because that stands before the closer row 3; 301 fits none and gets a scale of
        // 1.
        Assert.Equal([1.5f, 2.5f, 2.5f, 1f], new[] { 100, 101, 200, 301f }.Select(length => tables.GetFishScale(length, true)));
        Assert.Equal((3f, 2, 0), (tables.GetFishScale(150, false), tables.GetFishWaterParticleIndex(150), tables.GetFishWaterParticleIndex(301)));
        // A range includes its lower end but not its upper: 0.5 belongs to row 2, not to row 1.
        // Rates of 0.9 and 2 fit no range, and fall back to the first row with a 4 in its second
        // cell.
        Assert.Equal([1, 2, 3, 1, 1], new[] { 0.2f, 0.5f, 0.8f, 0.9f, 2f }.Select(rate => tables.GetTbFinalPinInfo(4, rate)!.Index));
        // Here both ends count: 3 is still in the range 0 to 3, and 4 already in 4 to 6.
        Assert.Equal([0.1f, 0.1f, 0.25f, 0f], new[] { 0, 3, 4, 7 }.Select(tables.GetTbStackBoostInfoDamageIncRate));
        Assert.Equal([0.25f, 25f, 0f], new[] { 1, 2, 3 }.Select(tables.GetTbGlobal));
        Assert.Equal(
            (2, 1, 0),
            (tables.GetTbTensionDamageLineCount(), tables.GetTbTensionDamageList(2).Count, tables.GetTbTensionDamageList(3).Count));
        Assert.Null(tables.GetPredationInfo(501, 0));
        Assert.Null(tables.GetTbFinalPinInfo(6, 0.5f));
    }
}
