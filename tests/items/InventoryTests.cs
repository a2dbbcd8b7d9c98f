/*
 * Checks the client's bag and its ability rules directly, without popups or requests, mostly on
 * small tables written out here. The constructor publishes those tables first, because items are
 * looked up in them, and then puts on the four default items that each test starts with. The tests
 * change the bag through its view model and read the results from there or from the item rules,
 * which see the same worn gear. One test swaps in the game's own tables instead.
 */
using Brinecast.Client;
using Brinecast.Content;
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

public class InventoryTests : GameTest
{
    const int Rod = (int)eItemType.Rod, Reel = (int)eItemType.Reel, Line = (int)eItemType.Line, CoinCapsule = (int)eItemType.CoinCapsule;

    /// <summary>
    /// Fields that a row leaves out aren't set by it, and the line beginning with "all" holds what
    /// the rows of its table share. The set values 1, 20, 300 and 4000 each fill a different
    /// decimal place, so a sum tells which rows went into it: 321 is rows one to three.
    /// </summary>
    static readonly Dictionary<string, string> Sources = new()
    {
        ["Item"] = """
            Index=1001 ItemType=1 Atk=10
            Index=2001 ItemType=2
            Index=3001 ItemType=3
            Index=4001 ItemType=4
            Index=1002 ItemType=1 Durability=10 ItemSetType=7 ReinforceType=2 Atk=100
            Index=2002 ItemType=2 Durability=10 ItemSetType=7
            Index=3002 ItemType=3 Durability=10 ItemSetType=7
            Index=5001 ItemType=5 Durability=2
            Index=5101 ItemType=9 ItemStack=10
            Index=5102 ItemType=9
            Index=6101
            """,
        ["ItemReinforce"] = "ReinforceType=2 Index=1 Atk=100\nReinforceType=2 Index=2 Atk=100\nReinforceType=2 Index=3 Atk=200",
        ["ItemSetOption"] = """
            all SetType=7 OptionAbilityCount=1 OptionAbilityType1=1
            Index=1 OptionAbilityValue1=1
            Index=2 OptionAbilityValue1=20
            Index=3 OptionAbilityValue1=300
            Index=4 OptionAbilityValue1=4000
            """,
        ["InventorySlot"] = "Index=1 MaxSlotCount=40",
    };

    readonly InventoryViewModel _bag;
    readonly ItemData _rules;

    public InventoryTests()
    {
        // Tables that aren't in Sources get only a header and so have no rows. The check of
        // Problems below makes a slip in Sources fail here and not as a puzzling result in some
        // test.
        TableSet.Published = TableReader.Read("", path =>
            Path.GetFileNameWithoutExtension(path) is var table && Sources.TryGetValue(table, out string? source)
                ? TableSource.Generate(table, source)
                : "header");
        Assert.Empty(TableSet.Published.Problems);
        (_bag, _rules) = (GameIoc.InventoryViewModel, CV_DataManager.Instance.itemData);
        _bag.AddItems([.. new[] { 1001, 2001, 3001, 4001 }.Select(index => Owned(index, equipped: true))], 0);
    }

    // An item of the player, which has the same number as its row in the table.
    static Item Owned(int index, int durability = 0, bool equipped = false, int count = 1, int reinforce = 0) =>
        new()
        {
            idx = index,
            item_type = tb_Item.Manager.GetItemByIndex(index)!.ItemType,
            item_idx = index,
            durability = durability,
            is_equip = equipped,
            count = count,
            reinforce = reinforce,
        };

    /// <summary>
    /// Gives 0 when nothing of the type is worn.
    /// </summary>
    int Worn(int type) => _bag.GetEquipItemByType(type)?.itemIndex ?? 0;

    [Fact]
    public void Gear_is_changed_and_gives_way_to_the_default_item()
    {
        _bag.AddItem(Owned(2002, 10), 0);
        _bag.SetEquipItem(Reel, 2002);
        Assert.Equal(2002, Worn(Reel));
        _bag.UpdateItem(Owned(2002, 4), 0);              // as the server tells of an item that has worn out a little
        // A list with exactly one reel shows that the update reached the worn item itself and that
        // the default reel isn't counted as worn beside it.
        Assert.Equal([4], _bag.GetEquipItemList().Where(item => item.itemType == Reel).Select(item => item.durability));
        _bag.SetUnEquipItem(Reel, 2002);
        Assert.Equal(2001, Worn(Reel));

        _bag.AddItem(Owned(5001, 2), 0);
        _bag.SetEquipItem(CoinCapsule, 5001);
        // The bag holds no default capsule to fall back on, so this place stays empty, unlike the
        // reel's.
        _bag.SetUnEquipItem(CoinCapsule, 5001);
        Assert.Equal(0, Worn(CoinCapsule));
    }

    [Fact]
    public void Worn_out_gear_stays_unusable_until_it_is_repaired_and_spent_capsules_are_gone()
    {
        _bag.AddItems([Owned(1002, 1, true), Owned(5001, 2, true)], 0);
        // The answer is -1 when the gear is fit for fishing, and otherwise the type that stands in
        // the way.
        Assert.Equal(-1, _rules.CheckEquipItemForFishing());
        _bag.UseEquipedItem();
        Assert.Equal(5001, Worn(CoinCapsule));
        // The first use took the rod from 1 to 0 and the capsule from 2 to 1. Now the rod stays at
        // 0 instead of going below it, while the capsule is used up and leaves the bag.
        _bag.UseEquipedItem();
        Assert.Equal((0, 0), (_bag.GetEquipItemByType(Rod)!.durability, Worn(CoinCapsule)));
        Assert.Empty(_bag.GetHaveItemList(5001));
        Assert.Equal(Rod, _rules.CheckEquipItemForFishing());
        _bag.SetRepairItem(_bag.GetEquipItemByType(Rod)!);
        Assert.Equal((10, -1), (_bag.GetEquipItemByType(Rod)!.durability, _rules.CheckEquipItemForFishing()));
        // A missing line is reported in the same way as a worn-out rod.
        _bag.RemoveHaveItem(Line, 4001, 1);
        Assert.Equal(Line, _rules.CheckEquipItemForFishing());
    }

    [Fact]
    public void Counted_goods_fill_as_many_cells_as_they_need()
    {
        CV_DataManager.Instance.playerData.SetInventorySlotCount(11);
        _bag.AddItem(Owned(1002, count: 0), 0);          // gear is one thing each, whatever count the server gives it
        _bag.AddItem(Owned(6101, count: 500), 1);        // money doesn't go into the bag
        Assert.False(_bag.IsExistNewHaveItem());
        _bag.AddItem(Owned(5101, count: 20), 0);
        _bag.AddItem(Owned(5101, count: 5), 1);
        _bag.AddItem(Owned(5102, count: 1), 0);          // the table doesn't tell how many of these fit into a slot
        // The 9 cells are four default items, the rod, three for 25 pieces at 10 to a cell, and
        // one for 5102. That leaves 11 - 9 = 2 empty ones in the list below, before the cell for
        // adding slots.
        Assert.Equal((25, 9), (_bag.GetStackItemCount(5101), _bag.GetTotalItemCount()));

        _bag.ListUp(eInventoryListType.Etc);
        var cells = Enumerable.Range(0, _bag.GetItemCount()).Select(_bag.GetItemByIndex).ToList();
        Assert.Equal([10, 10, 5, 1, 0, 0, 0], cells.Select(cell => cell.haveCount));
        Assert.Equal(
            [eInventorySlotType.Empty, eInventorySlotType.Empty, eInventorySlotType.AddSlot],
            cells[^3..].Select(cell => cell.inventorySlotType));

        _bag.UpdateItem(Owned(5101, count: 4), 0);       // UpdateItem gets the new total, AddItem only what is added
        Assert.Equal(4, _bag.GetStackItemCount(5101));
        _bag.RemoveStackItemCount(5101, 4);
        Assert.Empty(_bag.GetHaveItemList(5101));
    }

    [Fact]
    public void Steps_of_reinforcement_compound_and_each_piece_of_a_set_adds_a_row()
    {
        _bag.AddItems([Owned(1002, 10, true, reinforce: 3), Owned(2002, 10, true), Owned(3002, 10, true)], 0);
        // The table counts in thousandths and each step builds on the last: 100 * 1.1 * 1.1 * 1.2
        // = 145.2, where plain adding would give 140.
        Assert.Equal(145.2f, _bag.GetEquipItemAbility(eAbilityType.Atk), 3);
        Assert.True(_bag.IsMaxReinforce(_bag.GetEquipItemByType(Rod)!));
        Assert.Equal(321, _rules.GetItemSetAbility(eAbilityType.Atk));
        _bag.SetUnEquipItem(Reel, 2002);
        _bag.SetUnEquipItem(Rod, 1002);
        // One piece of the set is still worn, but a single piece earns nothing, not even the 1 of
        // the first row.
        Assert.Equal(0, _rules.GetItemSetAbility(eAbilityType.Atk));
    }

    [Fact]
    public void Each_step_of_reinforcement_changes_a_number_that_the_player_reads()
    {
        TableSet.Published = TableReader.ReadFolder(ContentFolder.Tables);
        Assert.All(TableData.Instance.Item.Where(item => item.ReinforceType > 0), item =>
        {
            int steps = TableData.Instance.ItemReinforce.GetItemReinforceList(item.ReinforceType).Length;
            // Compares the texts and not the numbers, from no step done to all of them. A step
            // from 12 to 12.9 in added damage would fail, since both read "12".
            Assert.Distinct(Enumerable.Range(0, steps + 1).Select(done => string.Join(' ',
                Enum.GetValues<eAbilityType>().SkipLast(1).Select(type =>
                    _rules.GetDisplayAbility(type, _bag.GetItemAbility(item.Index, done, type))))));
        });
    }

    [Fact]
    public void Better_gear_is_proposed_once()
    {
        _bag.AddItem(Owned(1002, 10), 1);
        Assert.Equal(1002, _bag.GetItemInfoForQuickEquipment(Rod)?.itemIndex);
        // Asking uses the proposal up, even though the rod was never put on, so a caller must keep
        // the first answer.
        Assert.Null(_bag.GetItemInfoForQuickEquipment(Rod));
    }

    /// <summary>
    /// Fractions are cut off, not rounded, so 12.9 reads "12". The difference is taken before
    /// cutting: 1219.4 - 1154.9 = 64.5 gives +64, not the 65 between the two whole numbers. Equal
    /// values get no bracket, and a length loses its unit when one is added.
    /// </summary>
    [Theory]
    [InlineData(eAbilityType.AddDamage, 12.9f, 12.9f, eUnitType.cm, "12", "12")]
    [InlineData(eAbilityType.CriRate, 0.125f, 0.125f, eUnitType.cm, "12.5%", "12.5%")]
    [InlineData(eAbilityType.LineLength, 150, 150, eUnitType.cm, "150m", "150m")]
    [InlineData(eAbilityType.LineLength, 150, 150, eUnitType.ft, "164.0yd", "164.0yd")]
    [InlineData(eAbilityType.LineLength, 150, 120, eUnitType.cm, "150m", "150 <color=#47DB90FF>(+30)</color>")]
    [InlineData(eAbilityType.CriRate, 0.15f, 0.1f, eUnitType.cm, "15%", "15% <color=#47DB90FF>(+5%)</color>")]
    [InlineData(eAbilityType.Atk, 80, 95, eUnitType.cm, "80", "80 <color=red>(-15)</color>")]
    [InlineData(eAbilityType.Atk, 1219.4f, 1154.9f, eUnitType.cm, "1219", "1219 <color=#47DB90FF>(+64)</color>")]
    public void Abilities_are_written_in_their_units(eAbilityType type, float value, float worn, eUnitType unit, string shown, string compared)
    {
        CV_DataManager.Instance.distanceUnitType = unit;
        Assert.Equal((shown, compared), (_rules.GetDisplayAbility(type, value), _rules.GetEquipItemAbilityCompareString(type, value, worn)));
    }
}
