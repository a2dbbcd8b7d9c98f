/*
 * Checks that CharacterManager keeps one model for a partner, dresses it in what PartnerViewModel
 * says is equipped, and makes a new one once the old is destroyed. Two further tests change the
 * tables while they are read, to see what stands in for a missing partner's body or rod model. The
 * equipped costumes and the published tables are shared state, which the constructor sets before
 * each test.
 */
using Brinecast.Art;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public sealed class CharacterTests : GameTest
{
    const int Wren = 70001;

    static CharacterManager Characters => CharacterManager.Instance;

    /// <summary>
    /// xUnit makes a new instance for each test, so tables that one test has changed are replaced
    /// by the full ones before the next.
    /// </summary>
    public CharacterTests()
    {
        ArtBook.Register();
        TableSet.Published = TableReader.ReadFolder(ContentFolder.Tables);
        GameIoc.PartnerViewModel.UpdateCostume(
            [new() { item_idx = 7101, equip = true }, new() { item_idx = 7111, equip = true }, new() { item_idx = 7121, equip = true }]);
    }

    [Fact]
    public void A_partner_is_one_model_that_always_wears_what_is_equipped()
    {
        var wren = Characters.GetCharacter(Wren);
        // Both objects are kept to show that releasing and fetching the partner builds neither of
        // them anew.
        var (body, hat) = (wren.BodyObject, wren.BaseObject.Find("NPC_Item_7121"));
        Characters.ReleaseCharacter(wren, wren.Object.Parent!);
        Assert.Same(wren, Characters.GetCharacter(Wren));
        Assert.Equal((body, hat), (wren.BodyObject, wren.BaseObject.Find("NPC_Item_7121")));

        // The list is the whole of what is worn, so leaving out 7121 takes the hat off.
        GameIoc.PartnerViewModel.UpdateCostume([new() { item_idx = 7102, equip = true }, new() { item_idx = 7111, equip = true }]);
        Characters.GetCharacter(Wren);
        Host.Run(0.1f);
        Assert.True(body!.IsDestroyed);
        Assert.Equal("NPC_Clothes_7102", wren.BodyObject!.Name);
        Assert.Null(wren.BaseObject.Find("NPC_Item_7121"));          // the hat was taken off, and nothing replaces it
        Assert.NotNull(wren.BaseObject.Find("NPC_Item_7111"));
    }

    // Without a partner's object the lobby could not be shown.
    [Fact]
    public void A_partner_whose_body_the_tables_lack_is_there_all_the_same()
    {
        // The line break before the number ties the match to the start of a row. The row then no
        // longer has the key 70002, and the partner gets the body of 70001.
        TableSet.Published = TableReader.Read(ContentFolder.Tables + "/", path => File.ReadAllText(path).Replace("\n70002\tNPC", "\nx\tNPC"));
        Assert.Equal("NPC_70001", Characters.GetCharacter(70002).BaseObject.Name);
    }

    // Otherwise nobody who has equipped it could fish.
    [Fact]
    public void A_new_rod_that_nobody_has_modelled_looks_like_the_first_one()
    {
        // The tabs on both sides make only a whole cell match, so a name such as Rod_20 would stay
        // as it is.
        TableSet.Published = TableReader.Read(ContentFolder.Tables + "/", path => File.ReadAllText(path).Replace("\tRod_2\t", "\tRod_99\t"));
        GameIoc.InventoryViewModel.AddItems([new() { idx = 1, item_idx = 1002, item_type = (int)CV_Enum.eItemType.Rod, is_equip = true }], 0);
        var player = new SceneObject("Player").AddComponent<PlayerCharacterSystem>();
        player.Load(CV_Define.PLAYER_BASE_PARTS_INDEX);
        player.RefreshRodAndReel();
        Assert.NotNull(player.BaseObject.Find("Rod_1"));
    }

    [Fact]
    public void A_model_that_ended_with_its_scene_is_made_again()
    {
        var lost = Characters.GetCharacter(Wren);
        lost.Object.DestroyNow();
        // Releasing a model that is already destroyed must neither throw nor make it available
        // again.
        Characters.ReleaseCharacter(lost, lost.Object);
        Assert.NotSame(lost, Characters.GetCharacter(Wren));
    }
}
