/*
 * Plays through the partners' room as a player would: it enters from the lobby, opens the popups,
 * presses their buttons and looks at the models, the view models and the page history. Enter and
 * Open bring a test to the right place, Own and Do change the state through requests and wait for
 * the replies, and BackTo returns to a given page. Nothing moves on by itself: the game advances
 * only while Host runs it, so the runs between the steps are part of each test.
 */
using System.Numerics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public sealed class PartnerRoomTests : LobbyTest
{
    /// <summary>
    /// The tests rely on the roles of these items: Wren wears StrawHat at the start, CaptainsHat
    /// takes its place, Pillow is the ticket that brings Tamsin, and MusicBox is a present.
    /// </summary>
    const int Wren = 70001, Tamsin = 70002, MusicBox = 7003, Pillow = 7012, Robe = 7103, Glasses = 7131, CaptainsHat = 7122, StrawHat = 7121;

    static PartnerViewModel Partners => GameIoc.PartnerViewModel;
    /// <summary>
    /// Looked up anew at each use, so that a check after a change of scene doesn't look at a model
    /// kept from before.
    /// </summary>
    static CharacterSystem Model => CharacterManager.Instance.GetCharaterAncherTrans(Wren)!;
    /// <summary>
    /// Finds only items that hang on the model as objects of their own. Clothes are the body
    /// itself, so the robe is checked by the name of BodyObject.
    /// </summary>
    static bool Wears(int item) => Model.BaseObject.Find($"NPC_Item_{item}") != null;

    void Enter()
    {
        FlowNavigationHelper.PushCustomPage(ePageUi.Partner_Ui);
        Assert.True(Host.RunUntil(() => World.FindComponent<PartnerRoom>() != null));
        Host.Run(1);
        // Wren's model is shared with the lobby, so entering must have moved it into the room.
        Assert.True(Model.Object.IsWithin(World.FindComponent<PartnerRoom>()!.Object));
    }

    // Opens it as the room's own buttons do, so that the partner has no ideas of their own meanwhile.
    T Open<T>(ePopupUi popup) where T : ViewController
    {
        Partner3DObjectViewController.Open(popup, ActivePartnerMainInteraction.Info);
        return WaitFor<T>(popup);
    }

    [Fact]
    public void The_first_picture_of_the_room_is_as_the_next_ones()
    {
        // Enter isn't used here, because it lets the room run for a while before the test could
        // look at the first picture.
        FlowNavigationHelper.PushCustomPage(ePageUi.Partner_Ui);
        Assert.True(Host.RunUntil(() => World.FindComponent<PartnerRoom>() != null));
        var bowl = World.FindComponent<Partner3DObjectViewController>()!.Object.GetComponentsInChildren<Button>()
            .Single(button => button.Click?.Method.Name == "OnClickFishBowl");
        var first = Place();
        Host.Run(1);
        Assert.Equal(first, Place());

        // Lays the stage out first, so that the position belongs to the present state and not to
        // an earlier step.
        Vector2 Place()
        {
            Stage.Current.Layout();
            return bowl.Middle();
        }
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
            // The first press closes the popup and the second leaves the room. The other case
            // changes the scene while the popup is still open.
            FlowNavigationHelper.BackKey();
            Host.Run(1);
            FlowNavigationHelper.BackKey();
        }
        Host.Run(3);
        Assert.Null(World.FindComponent<PartnerRoom>());
        // Wren's place on board is npc[0]; a second friend stands at npc[1].
        Assert.True(Model.Object.IsWithin(World.FindComponent<LobbySceneController>()!.npc[0].Object));
        Assert.True(CV_UiManager.Instance.topInfo.Active);
    }

    [Fact]
    public void What_was_only_tried_on_comes_off_again()
    {
        Enter();
        var wardrobe = Open<Partner_PopupCloth>(ePopupUi.Popup_PartnerCloth);
        // Neither item is owned, hence includeLock. The glasses are added to what Wren wears,
        // while the captain's hat pushes out the straw hat.
        foreach (int item in new[] { Glasses, CaptainsHat })
        {
            var costumes = Partners.GetCostumes([TableData.Instance.GetPartnerItem(item)!.ItemType], includeLock: true);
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
        // The order matters: the robe becomes the first entry of the bag and the glasses the
        // second, which is the one sold below.
        Own(Robe);
        Own(Glasses);
        Enter();
        var bag = Open<Partner_PopupInventory>(ePopupUi.Popup_PartnerInventory);
        int coins = GameIoc.PlayerViewModel.GetCoin();
        Press(Entries()[1], "Sell");
        Press(ePopupUi.Popup_PartnerRoomItem, "OK");
        Press(ePopupUi.Popup_PartnerResultView, "OK");
        Assert.Equal(coins + TableData.Instance.GetPartnerItem(Glasses)!.SalesCost, GameIoc.PlayerViewModel.GetCoin());
        // Single also checks that the sale has removed the glasses' entry. Only the robe is left
        // to give.
        Press(Entries().Single(), "OnGiftOrUse");
        Press(ePopupUi.Popup_PartnerRoomItem, "OK");
        Assert.True(Host.RunUntil(() => Model.BaseObject.Find("PresentBox_L") != null, 5));
        Press(ePopupUi.Popup_PartnerResultView, "OK");
        Assert.Empty(Partners.GetPartnerItems(PartnerInventoryCategory.Clothes));
        Assert.True(Host.RunUntil(() => Model.BaseObject.Find("PresentBox_L") == null, 5));

        var wardrobe = Open<Partner_PopupCloth>(ePopupUi.Popup_PartnerCloth);
        // With includeLock false the robe is listed only because it was given before; an item
        // still in the bag would not do.
        wardrobe.ChangeCoustume(Partners.GetCostumes([PartnerItemType.Clothes], includeLock: false).Single(costume => costume.Item.Index == Robe));
        Assert.True(Host.RunUntil(() => Partners.GetEquipCostumeIndex(PartnerItemType.Clothes) == Robe));
        Assert.Equal($"NPC_Clothes_{Robe}", Model.BodyObject!.Name);

        // Reads the bag again at each call, since selling and giving change its entries. Hidden
        // ones don't count.
        List<PartnerInvenViewController> Entries() => bag.Object.GetComponentsInChildren<PartnerInvenViewController>(includeInactive: false);
    }

    [Fact]
    public void The_bowl_that_is_chosen_pays_once_it_is_full()
    {
        const int Legend = 51206;                                    // the fish that fills a bowl fastest
        Enter();
        // Index 1 must mean the same bowl here and in GetFishBowls below. The second one is used
        // to show that the choice counts, not the first place.
        var cell = Open<Partner_PopupFishBowl>(ePopupUi.Popup_PartnerFishBowl).Object
            .GetComponentsInChildren<PartnerFishBowlListUnit>(includeInactive: false)[1];
        Press(cell, "OnSelect");
        var bowl = Partners.GetFishBowls()[1];
        // Each round lets the fish bite, lands it and puts it into the bowl, in that order.
        // ReplaceFishbowl has to update the very object that `bowl` holds, or the loop would not
        // end.
        while (bowl.PointNormalize.Value < 1)
        {
            Do(new CheatBitingFishService { Context = { stage_idx = 501, fish_index = Legend, fish_size = 1000 } }.Request());
            Do(new FishingSuccService().Request());
            Do(new PresentPartnerFishService { Context = { partner_idx = Wren, fishbowl_id = bowl.FishBowlId } }.Request()
                .OnSuccess(reply => Partners.ReplaceFishbowl(reply.user_fishbowl)));
        }
        // The last fish may overfill the bowl. The reward takes one full measure and leaves the
        // rest: with a measure of 100, 130 points would become 30.
        int points = bowl.Point;
        Press(cell, "OnReward");
        WaitFor<ViewController>(ePopupUi.Popup_PartnerlReward);
        Assert.Equal(points - bowl.MaxPoint, bowl.Point);
    }

    [Fact]
    public void A_ticket_that_is_bought_above_the_room_changes_nobody_in_it()
    {
        Own((int)CV_Enum.eConsumeItem.Coral, 100);
        Enter();
        ShopViewController.GoTo(ShopType.PartnerItem);
        Host.Run(2);
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo)
            .Open(TableData.Instance.ProductList.Single(product => product.ItemIndex == Pillow));
        Press(ePopupUi.Popup_CommonItemInfo, "OnTap");
        BackTo(ePageUi.Partner_Ui);

        // Buying only puts the ticket into the bag, marked as new. Wren stays selected and stays
        // in the room.
        Assert.Equal(Wren, Partners.GetSelectedPartner().PartnerIndex);
        Assert.True(Model.Object.IsWithin(World.FindComponent<PartnerRoom>()!.Object));
        Assert.True(Partners.GetPartnerItems(Pillow).Single().IsNew);
    }

    [Fact]
    public void A_ticket_of_a_reward_waits_in_the_bag_and_brings_a_friend_who_is_greeted_and_marked_but_not_taken_along()
    {
        var insert = CheatItemInsertService.Spawn();
        (insert.Context.item_idx, insert.Context.item_count) = (Pillow, 1);
        // The lobby is requested only once the item is inserted, and the hand-over needs both
        // replies. Nothing waits for the requests themselves; the wait for the popup below covers
        // them.
        insert.Request().OnSuccess(given =>
            LobbyService.Spawn().Request()
                .OnSuccess(lobby => MissionReward.HandOver(lobby.player, new() { hook = 3 }, null, [given.partner_inven], 0)));
        var reward = WaitFor<Popup_MissionRewardReceiveNotify>(ePopupUi.Popup_MissionRewardReceiveNotify);
        Assert.Contains(reward.Object.GetComponentsInChildren<Label>(), label => label.Text.Contains("partners' bag"));
        Assert.Contains(reward.Object.GetComponentsInChildren<Label>(), label => label.Text.Contains("3 Hooks"));
        Press(ePopupUi.Popup_MissionRewardReceiveNotify, "OK");
        // Receiving the ticket doesn't bring the friend yet; using it further down does.
        Assert.False(Partners.IshavePartnerCheck(Tamsin));

        Enter();
        var bag = Open<Partner_PopupInventory>(ePopupUi.Popup_PartnerInventory);
        // The bag opens on the page with clothes, so this page still has its mark.
        Assert.True(Partners.IsNewItemInBag(PartnerInventoryCategory.Etc));
        Press(bag, "Other");
        var ticket = bag.Object.GetComponentsInChildren<PartnerInvenViewController>(includeInactive: false).Single();
        Assert.False(ticket.Buttons()["Sell"].Single().IsInteractable);          // the friend would be gone for a few coins
        Press(ticket, "Use");
        Press(ePopupUi.Popup_PartnerRoomItem, "OK");
        Press(ePopupUi.Popup_PartnerResultView, "OK");
        WaitFor<Popup_NewFriend>(ePopupUi.Popup_NewFriend);
        BackTo(ePageUi.Partner_Ui);
        // Tamsin has joined and the mark for a new partner is on, but the selection hasn't moved
        // to her.
        Assert.Equal((Wren, true), (Partners.GetSelectedPartner().PartnerIndex, Partners.PartnerChangeNewIcon.CurrentValue));
        Assert.True(Model.Object.IsWithin(World.FindComponent<PartnerRoom>()!.Object));

        BackTo(ePageUi.Lobby_Ui);
        Assert.True(CharacterManager.Instance.GetCharaterAncherTrans(Tamsin)!.Object
            .IsWithin(World.FindComponent<LobbySceneController>()!.npc[1].Object));
    }

    [Fact]
    public void A_new_level_is_celebrated_before_the_next_present_can_be_given()
    {
        // Two are owned and one is given, so another present could follow and the celebration has
        // to come before it.
        Own(MusicBox, 2);
        Enter();
        var gifts = Open<Partner_PopupGift>(ePopupUi.Popup_PartnerGift);
        Press(gifts.Object.GetComponentsInChildren<PartnerGiftViewController>(includeInactive: false)[^1], "plus");
        Press(gifts, "Give");
        Assert.True(Host.RunUntil(() => Partners.GetPartnerLevel() > 1));
        Host.Run(0.1f);
        Assert.True(FlowNavigationHelper.HasPopup(ePopupUi.Popup_PartnerLevelUp));
        // Runs on to make sure that the popup isn't opened a second time.
        Host.Run(5);
        Assert.Single(FlowNavigation.Instance.History, entry => entry.name == nameof(ePopupUi.Popup_PartnerLevelUp));
    }

    [Fact]
    public void The_best_of_friends_takes_no_more_presents()
    {
        Own(MusicBox, 1);
        // The reply's partner has to be put into the view model, because the gift popup takes the
        // level from there.
        var top = new CheatPartnerLevelService { Context = { change_lv = 20 } }.Request().OnSuccess(reply => Partners.UpdatePartnerInfo(reply.partner));
        Assert.True(Host.RunUntil(() => top.IsSuccess));
        Enter();
        var gifts = Open<Partner_PopupGift>(ePopupUi.Popup_PartnerGift);
        Press(gifts.Object.GetComponentsInChildren<PartnerGiftViewController>(includeInactive: false)[^1], "plus");
        Assert.Equal(100, Partners.SelectedPartnerExp.CurrentValue);
        // A present is chosen and owned, so the level is all that can keep the button off.
        Assert.False(gifts.Buttons()["Give"].Single().IsInteractable);
        Assert.Contains(gifts.Object.GetComponentsInChildren<Label>(includeInactive: false), label => label.Text == "MAX");
    }

    [Fact]
    public void A_friend_who_has_come_far_enough_gets_another_name()
    {
        Enter();
        var info = World.FindComponent<PartnerInfoViewController>()!;
        // At Wren's first level this brings only a message, not the question for a name.
        Press(info, "ButtonPopupReName");
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup_InputPartnerName));
        FlowNavigationHelper.BackKey();                              // closes the message that tells the level
        // Raises the level in the view model alone, without a request. From level 10 on the same
        // button asks for the name.
        Partners.ReplacePartner(new() { partner_idx = Wren, level = 10, selected = true }, isNew: false);
        Host.Run(1);
        Press(info, "ButtonPopupReName");
        var question = WaitFor<ViewController>(ePopupUi.Popup_InputPartnerName);
        question.Object.GetComponentInChildren<InputField>()!.Text = "Birdie";
        Press(question, "OnBtnOk");
        Assert.Contains(info.Object.GetComponentsInChildren<Label>(), label => label.Text == "Birdie");
    }

    /// <summary>
    /// Goes back until the page is the last entry of the history, and does nothing if it already
    /// is. The limit of 6 presses makes a screen that won't close fail at the check below instead
    /// of looping for ever.
    /// </summary>
    void BackTo(ePageUi page)
    {
        for (int i = 0; i < 6 && FlowNavigation.Instance.History[^1].name != $"{page}"; i++)
        {
            Host.Run(2);
            FlowNavigationHelper.BackKey();
        }
        Host.Run(1);
        Assert.Equal($"{page}", FlowNavigation.Instance.History[^1].name);
    }

    /// <summary>
    /// The cheat adds the item on the server, and the two requests after it bring the lobby's and
    /// the partners' data here up to date. They must come last, or they would fetch the state
    /// without the item.
    /// </summary>
    void Own(int item, int count = 1)
    {
        var cheat = CheatItemInsertService.Spawn();
        (cheat.Context.item_idx, cheat.Context.item_count) = (item, count);
        Do(cheat.Request());
        Do(LobbyService.Spawn().Request().OnSuccess(LobbySnapshot.Apply));
        Do(Partners.RequestPartnerRoom());
    }

    /// <summary>
    /// Fails both when no reply comes in time and when the reply is a failure.
    /// </summary>
    void Do(WaitForResponse request) => Assert.True(Host.RunUntil(() => !request.KeepWaiting) && request.IsSuccess);

    /// <summary>
    /// The columns are the points in measures of one bowl, the fill shown, the full bowls counted
    /// besides it, and the fishes. 2.5 gives half a bowl and 2 full ones, but exactly 2 gives a
    /// full bowl and 1, so that a bowl just filled doesn't look empty. The fishes depend on all the
    /// points and stay at 6 from 1 on, even where the fill shown is only 0.5.
    /// </summary>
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
