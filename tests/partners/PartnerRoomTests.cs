using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public sealed class PartnerRoomTests : LobbyTest
{
    const int Wren = 70001, Robe = 7103, Glasses = 7131, CaptainsHat = 7122, StrawHat = 7121;

    static CharacterSystem Model => CharacterManager.Instance.GetCharaterAncherTrans(Wren)!;
    static bool Wears(int item) => Model.BaseObject.Find($"NPC_Item_{item}") != null;

    void Enter()
    {
        FlowNavigationHelper.PushCustomPage(ePageUi.Partner_Ui);
        Assert.True(Host.RunUntil(() => World.FindComponent<PartnerRoom>() != null));
        Host.Run(1);
        Assert.True(Model.Object.IsWithin(World.FindComponent<PartnerRoom>()!.Object));
    }

    T Open<T>(ePopupUi popup) where T : ViewController
    {
        FlowNavigationHelper.PushPopup(popup);
        return WaitFor<T>(popup);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_partner_goes_back_on_board_however_the_room_is_left(bool byAnotherScene)
    {
        Enter();
        Open<Partner_PopupGift>(ePopupUi.Popup_PartnerGift);
        if (byAnotherScene) FlowNavigationHelper.ChangeScene(eScene.Lobby);
        else
        {
            FlowNavigationHelper.BackKey();
            Host.Run(1);
            FlowNavigationHelper.BackKey();
        }
        Host.Run(3);
        Assert.Null(World.FindComponent<PartnerRoom>());
        Assert.True(Model.Object.IsWithin(World.FindComponent<LobbySceneController>()!.npc[0].Object));
        Assert.True(CV_UiManager.Instance.topInfo.Active);
    }

    [Fact]
    public void What_was_only_tried_on_comes_off_again()
    {
        Enter();
        var wardrobe = Open<Partner_PopupCloth>(ePopupUi.Popup_PartnerCloth);
        foreach (int item in new[] { Glasses, CaptainsHat })
        {
            var costumes = GameIoc.PartnerViewModel.GetCostumes([TableData.Instance.GetPartnerItem(item)!.ItemType], includeLock: true);
            wardrobe.SelectPreviewCostume(costumes.Single(costume => costume.Item.Index == item));
        }
        Assert.Equal((true, true, false), (Wears(Glasses), Wears(CaptainsHat), Wears(StrawHat)));
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        Assert.Equal((false, false, true), (Wears(Glasses), Wears(CaptainsHat), Wears(StrawHat)));
    }

    [Fact]
    public void A_costume_of_the_bag_is_given_with_a_box_in_the_hand_and_worn_from_then_on()
    {
        Own(Robe);
        Enter();
        var bag = Open<Partner_PopupInventory>(ePopupUi.Popup_PartnerInventory);
        bag.Ask(GameIoc.PartnerViewModel.GetPartnerItems(PartnerInventoryCategory.Clothes).Single(), PartnerRoomPopupType.gift);
        Press<PartnerRoomPopupViewController>(ePopupUi.Popup_PartnerRoomItem);
        Assert.True(Host.RunUntil(() => Model.BaseObject.Find("PresentBox_L") != null, 5));
        Press<PartnerResultPopupViewController>(ePopupUi.Popup_PartnerResultView);
        Assert.Empty(GameIoc.PartnerViewModel.GetPartnerItems(PartnerInventoryCategory.Clothes));
        Assert.True(Host.RunUntil(() => Model.BaseObject.Find("PresentBox_L") == null, 5));

        var wardrobe = Open<Partner_PopupCloth>(ePopupUi.Popup_PartnerCloth);
        wardrobe.ChangeCoustume(GameIoc.PartnerViewModel.GetCostumes([PartnerItemType.Clothes], includeLock: false).Single(costume => costume.Item.Index == Robe));
        Assert.True(Host.RunUntil(() => GameIoc.PartnerViewModel.GetEquipCostumeIndex(PartnerItemType.Clothes) == Robe));
        Assert.Equal($"NPC_Clothes_{Robe}", Model.BodyObject!.Name);
    }

    [Fact]
    public void A_new_friend_is_celebrated_speaks_and_stands_in_the_room()
    {
        const int Tamsin = 70002, Pillow = 7012;
        Own(Pillow);
        Enter();
        Open<Partner_PopupInventory>(ePopupUi.Popup_PartnerInventory).Ask(GameIoc.PartnerViewModel.GetPartnerItems(PartnerInventoryCategory.Etc).Single(), PartnerRoomPopupType.use);
        Press<PartnerRoomPopupViewController>(ePopupUi.Popup_PartnerRoomItem);
        WaitFor<Popup_NewFriend>(ePopupUi.Popup_NewFriend);
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        Assert.Equal(Tamsin, GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex);
        Assert.True(CharacterManager.Instance.GetCharaterAncherTrans(Tamsin)!.Object.IsWithin(World.FindComponent<PartnerRoom>()!.Object));
    }

    [Fact]
    public void What_the_crew_page_marks_as_ready_to_learn_is_learned_by_a_tap_on_it()
    {
        Enter();
        var crew = Open<Partner_PopupChange>(ePopupUi.Popup_PartnerChange);
        Assert.Single(Marked()).Object.GetComponentInChildren<Button>()!.Tap();
        Press<PartnerPassiveInfoViewController>(ePopupUi.Popup_PartnerPassiveInfo);
        Assert.Single(PartnerLessons.Passive(), lesson => !lesson.IsLocked);
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        Assert.Empty(Marked());

        PartnerLessonCell[] Marked() => [.. crew.Object.GetComponentsInChildren<PartnerLessonCell>()
            .Where(cell => cell.Object.IsActive && cell.Object.GetComponentsInChildren<Label>().Any(label => label is { Text: "!", Object.IsActive: true }))];
    }

    void Own(int item)
    {
        var cheat = CheatItemInsertService.Spawn();
        (cheat.Context.item_idx, cheat.Context.item_count) = (item, 1);
        WaitForResponse request = cheat.Request();
        Assert.True(Host.RunUntil(() => !request.KeepWaiting));
        request = GameIoc.PartnerViewModel.RequestPartnerRoom();
        Assert.True(Host.RunUntil(() => !request.KeepWaiting));
    }

    // The last button is the one that agrees.
    void Press<T>(ePopupUi popup) where T : ViewController
    {
        WaitFor<T>(popup).Object.GetComponentsInChildren<Button>()[^1].Tap();
        Host.Run(0.5f);
    }

    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(0.33f, 0.33f, 0, 3)]
    [InlineData(0.34f, 0.34f, 0, 4)]
    [InlineData(1, 1, 0, 6)]
    [InlineData(2, 1, 1, 6)]
    [InlineData(2.5f, 0.5f, 2, 6)]
    public void The_fuller_the_bowl_the_more_fishes_and_a_full_one_looks_full(float points, float fill, int full, int fishes)
    {
        Assert.Equal((fill, full), PartnerFishBowlDesc.Gauge(points));
        Assert.Equal(fishes, Partner_FishBowl.CountAt(points));
    }
}
