/*
 * Tries out the harbour as a place to set out from and come back to: its buttons and their marks,
 * the guide to new contents, the partners on the quay and the camera. Each test starts with the
 * new player whom the base class has brought into the lobby. Gifts and levels come from cheat
 * requests, which Wait runs one at a time because the later ones build on the earlier. Where the
 * scene has to take up a changed state, a test enters the lobby again and lets it settle before it
 * looks.
 */
using System.Numerics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// The harbour's buttons and camera, and the partners there.
public class HarbourTests : LobbyTest
{
    /// <summary>
    /// The partner who has to be unlocked with an item first. Wren, 70001, is the one selected from
    /// the start.
    /// </summary>
    const int Tamsin = 70002;

    void Wait(WaitForResponse request)
    {
        // A request stops waiting on failure as well as on success. This line catches a reply that
        // doesn't come, the next one a refusal.
        Assert.True(Host.RunUntil(() => !request.KeepWaiting));
        Assert.True(request.IsSuccess);
    }

    // After a few words, the guide lights the buttons that the player has to press, one after the other.
    [Theory]
    [InlineData(CV_Enum.eContentsUnlockCode.ItemTrade, ePopupUi.Popup_ItemTrade, 3)]
    [InlineData(CV_Enum.eContentsUnlockCode.GradeShop, ePopupUi.Popup_GradeShop, 2)]
    public void What_a_new_level_has_opened_is_shown_once_button_by_button(CV_Enum.eContentsUnlockCode opened, ePopupUi leadsTo, int taps)
    {
        // Changes the player in the client only. The server isn't told of this level.
        GameIoc.PlayerViewModel.UpdatePlayer(new() { nickname = "Pim", level = 20, tier = 9, name_check = true });
        // This field tells the lobby what to present on the next entry. The guide has to set it
        // back to 0, which is why it shows a thing once.
        CV_DataManager.Instance.unlockContentsType = (int)opened;
        FlowNavigationHelper.ChangeScene(eScene.Lobby);
        var guide = WaitFor<Popup_LobbyContentsOpen>(ePopupUi.Popup_LobbyContentsOpen);
        Host.Run(0.5f);
        FlowNavigationHelper.BackKey();                              // the back key doesn't close the guide
        for (int i = 0; i < taps; i++)
        {
            // The guide has to stay until the last tap. In the first round this also shows that it
            // has withstood the back key.
            Assert.True(guide.IsVisible);
            var light = guide.Object.GetComponentInChildren<Spotlight>()!;
            // While nothing is lit, the middle of the whole area takes the words on. With a light
            // from (100, 200) to (300, 260), the middle is (200, 230), the touch beside the button
            // goes to (104, 230) and the one on its edge to (200, 212).
            var middle = (light.IsLit ? light.Light.Min + light.Light.Max : light.Extent) / 2;
            if (light.IsLit) Touch(new(light.Light.Min.X + 4, middle.Y));        // beside the button, where its neighbour may lie
            Touch(light.IsLit ? new(middle.X, light.Light.Min.Y + 12) : middle); // on the upper edge of the button, which sinks
        }
        Assert.True(FlowNavigationHelper.HasPopup(leadsTo));
        Assert.Equal((false, 0), (guide.IsVisible, CV_DataManager.Instance.unlockContentsType));

        void Touch(Vector2 place)
        {
            // Lights and extents are measured in units of the stage, while the pointer moves in
            // those of the screen, hence the scale.
            World.Input.MoveTo(place * Stage.Current.Scale);
            Click(0.1f, 0.5f);
        }
    }

    [Fact]
    public void Only_one_sky_is_seen_when_the_game_starts_again()
    {
        CV_App.Instance.RestartApp();
        Assert.True(Host.RunUntil(() => World.FindComponent<TitleViewController>() != null));
        // Searches all loaded scenes, as the title may appear while another scene is still loaded.
        // Only active objects count.
        Assert.Single(World.Scenes.Loaded.SelectMany(scene => scene.Roots).SelectMany(root => root.GetComponentsInChildren<Daylight>(false)));
    }

    [Fact]
    public void Every_screen_that_a_button_opens_leads_back_to_the_harbour()
    {
        foreach (var type in Enum.GetValues<eLobbyMenu>().Except([eLobbyMenu.Menu]))
            Visit($"{type}", () => World.FindComponent<LobbyViewController>()!.OnBtnMenuType(type));
        var purses = CV_UiManager.Instance.topInfo.StatusBar.Object.GetComponentsInChildren<Button>(includeInactive: false);
        for (int i = 0; i < purses.Count; i++) Visit($"Button {i} of the status bar", purses[i].Tap);

        void Visit(string name, Action press)
        {
            press();
            // Without this check, a button that does nothing would pass as one that leads back at
            // once.
            Assert.True(Host.RunUntil(() => !IsInHarbour(), 3), $"{name} opens nothing.");
            Host.Run(1);
            // A screen may need more than one step back, so up to three are tried. The result of
            // each wait is left to the check after the loop.
            for (int i = 0; i < 3 && !IsInHarbour(); i++)
            {
                FlowNavigationHelper.BackKey();
                Host.RunUntil(IsInHarbour, 3);
            }
            Assert.True(IsInHarbour(), $"{name} leads to {FlowNavigation.Instance.History[^1].name}, and not back.");
            Host.Run(1);
            var scene = World.FindComponent<LobbySceneController>()!;
            // Being back on the page isn't enough: the rod has to play its idle loop and the
            // camera has to be on again. The name is part of the comparison so that a failure
            // tells which button it was.
            Assert.Equal(
                (name, nameof(CV_Enum.eRodAniValue.h_glass_loop), true),
                (name, scene.rod.Object.GetComponentInChildren<Animator>()!.State, scene.view.Enabled));
        }

        // Looks at the last entry of the history only, so the harbour doesn't count while
        // something lies over it.
        static bool IsInHarbour() => FlowNavigation.Instance.History[^1].name == nameof(ePageUi.Lobby_Ui);
    }

    [Fact]
    public void A_trip_takes_a_rod_and_never_the_partner()
    {
        const int Wren = 70001, Pillow = 7012, Rod = CV_Define.PARTNER_ROD_ITEM_INDEX;
        var level = CheatService.Spawn();
        // Trips are refused to a new player because of the level, so this has to come before the
        // castings.
        level.Context.level = 10;
        Wait(level.Request());
        foreach (var (item, count) in new[] { (Pillow, 1), (Rod, 2) })
        {
            var gift = CheatItemInsertService.Spawn();
            (gift.Context.item_idx, gift.Context.item_count) = (item, count);
            Wait(gift.Request());
        }
        var partners = GameIoc.PartnerViewModel;
        // The pillow is spent on unlocking Tamsin, who can't be sent out before that.
        Wait(partners.RequestUnlockPartner(0, Pillow, Tamsin));
        // Wren is sent out twice in a row. Wait insists on success, so the second trip shows that
        // the first hasn't tied her up.
        foreach (int partner in new[] { Wren, Wren, Tamsin }) Wait(GameIoc.PartnerFishingViewModel.RequestFishingCasting(501, partner, 1));
        FlowNavigationHelper.ChangeScene(eScene.Lobby);
        Host.Run(1);
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui)));
        Host.Run(1);
        Assert.Equal(Wren, partners.GetSelectedPartner().PartnerIndex);
        // Both partners still stand in the harbour, though each of them is out on a trip.
        Assert.Equal([true, true], World.FindComponent<LobbySceneController>()!.npc.Take(2).Select(partner => partner.npcHeadDummy.IsActive));

        FlowNavigationHelper.PushCustomPage(ePageUi.Partner_Ui);
        Host.Run(2);
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerChange);
        // The popup opens at Wren, who is aboard already, so she can't be asked. "ButtonNext"
        // moves on to Tamsin.
        Assert.False(WaitFor<ViewController>(ePopupUi.Popup_PartnerChange).Buttons()["Come along!"].Single().Interactable);
        Press(ePopupUi.Popup_PartnerChange, "ButtonNext");
        Press(ePopupUi.Popup_PartnerChange, "Come along!");
        Assert.True(Host.RunUntil(() => partners.GetSelectedPartner().PartnerIndex == Tamsin, 5));
    }

    [Fact]
    public void News_are_marked_on_the_button_that_leads_to_them()
    {
        var (player, harbour) = (GameIoc.PlayerViewModel, World.FindComponent<LobbyViewController>()!);
        foreach (var (news, button) in new[]
        {
            (player.MailCount, "Post"), (player.MissionRewardCount, "Missions"),
            (player.PartnerFishingResultCount, "Partner Fishing"), (player.FishCollectionRewardCount, "Menu"),
        })
        {
            news.Value = 0;
            // Earlier rounds leave their news at 1, so those marks are noted first and taken out
            // of the comparison. In the second round "Post" is already marked, and only "Missions"
            // may be added.
            string[] others = Marked();
            news.Value = 1;
            Assert.Equal([button], Marked().Except(others));
        }

        // A marked button is found under "!" as well as under its own text, and its first label
        // tells which one it is.
        string[] Marked() => [.. harbour.Buttons()["!"].Select(button => button.Object.GetComponentInChildren<Label>()!.Text)];
    }

    // The harbour has no button for it yet.
    [Fact]
    public void A_recommended_game_is_shown_once_there_is_a_picture_of_it()
    {
        // Serves a list with one game at /list and a small picture at any other path. The
        // picture's address is built from the host of the request, so the client comes back to
        // this same site for it.
        using var site = new Site(http => Site.Send(http, http.Request.Path == "/list"
            ? System.Text.Encoding.UTF8.GetBytes($$"""{"notilistcnt":1,"notilist":[{"id":"tea","url":"http://{{http.Request.Host}}/tea"}]}""")
            : new Pixels(2, 2).Encode()));
        var harbour = World.FindComponent<LobbyViewController>()!;
        harbour.TryCrossPromotion();
        // Nothing has been loaded yet, so the call has to pass without a popup.
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.CrossPromotion_Ui));

        // The address has to be in place before Init, which fetches the list from it.
        CV_App.Instance.Build = new() { PromotionUrl = site.Address + "list" };
        var list = CV_CrossPromotion.Instance.Init();
        Assert.True(Host.RunUntil(() => list.IsCompleted));
        harbour.TryCrossPromotion();
        Assert.NotNull(WaitFor<CrossPromotion_Ui>(ePopupUi.CrossPromotion_Ui).Object.GetComponentInChildren<PixelPicture>()!.Pixels);
    }

    [Fact]
    public void The_back_key_asks_whether_to_leave_the_game()
    {
        // "Cancel" goes first, because after "OK" the game is already quitting and the other
        // answer could show nothing.
        foreach (string answer in new[] { "Cancel", "OK" })
        {
            FlowNavigationHelper.BackKey();
            Press(ePopupUi.Popup, answer);
            Assert.Equal(answer == "OK", World.IsQuitting);
        }
    }

    [Fact]
    public void The_help_opens_at_the_page_that_a_screen_asks_for()
    {
        // The two numbers are those at the end of the text's key, Help_Info_1_2.
        Popup_HelpDetail.Open(1, 2);
        Assert.Contains(
            CV_Localization.GetText("Help_Info_1_2", eTextCategory.Help),
            WaitFor<ViewController>(ePopupUi.Popup_HelpDetail).Object.GetComponentsInChildren<Label>().Select(label => label.Text));
    }

    [Fact]
    public void The_partners_button_tells_the_level_that_a_trip_has_brought()
    {
        // Another popup covers the harbour while the partner changes, so the button has to show
        // the new level on the return.
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Help);
        Host.Run(1);
        GameIoc.PartnerViewModel.ReplacePartner(new() { partner_idx = 70001, level = 33, selected = true }, isNew: false);
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        Assert.Contains("33", World.FindComponent<LobbyViewController>()!.Object.GetComponentsInChildren<Label>().Select(label => label.Text));
    }

    [Fact]
    public void A_partner_who_is_touched_can_be_asked_along_and_then_gets_no_menu()
    {
        // Finds the unlocking item by the partner it belongs to, so the test doesn't hang on its
        // index.
        var ticket = TableData.Instance.PartnerItem.First(item => item.ItemType == PartnerItemType.PartnerUnlock && item.PartnerMatch == Tamsin);
        var gift = CheatItemInsertService.Spawn();
        (gift.Context.item_idx, gift.Context.item_count) = (ticket.Index, 1);
        Wait(gift.Request());
        Wait(GameIoc.PartnerViewModel.RequestUnlockPartner(0, ticket.Index, Tamsin));
        // Tamsin has been unlocked since the harbour was built, so it is entered again to have her
        // stand there.
        FlowNavigationHelper.ChangeScene(eScene.Lobby);
        Host.Run(1);
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui)));
        Host.Run(1);

        var menu = World.FindComponent<LobbyViewController>()!.Object.GetComponentInChildren<Lobby_PartnerMenu>()!;
        Touch(0);                                                    // Wren comes along on the boat, so she has no menu
        Assert.False(menu.Active);
        Touch(1, 0.4f);                                              // Tamsin's cheek, close to Wren's hat
        Assert.True(menu.Active);
        Press(menu, "Come along!");
        Assert.True(Host.RunUntil(() => !menu.Active, 5));
        // The music changes along with the partner: each choice is expected to bring her own
        // theme.
        Assert.Equal(
            (Tamsin, CV_Enum.eSound.BGM_Theme_70002),
            (GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex, CV_Sound.Instance.nowBgm));

        // The partners' button is marked while the one aboard has something to learn. Soon Tamsin has nothing more, but Wren has.
        Wait(GameIoc.PartnerViewModel.RequestPassiveSkillEnhance(2011));
        // Tamsin is aboard at this point, so Wren can be asked first, and then Tamsin again. The
        // mark has to show with Wren, partner 0, and be gone with Tamsin, partner 1.
        foreach (int partner in new[] { 0, 1 })
        {
            Touch(partner);
            Press(menu, "Come along!");
            Assert.True(Host.RunUntil(() => !menu.Active, 5));
            var harbour = World.FindComponent<LobbyViewController>()!.Buttons();
            // The button counts as marked if the same object is found under both "!" and
            // "Partners".
            Assert.Equal(partner == 0, harbour["!"].Intersect(harbour["Partners"]).Any());
        }

        // Clicks on the partner's hat, or so far from there to Wren's face.
        void Touch(int partner, float towardsWren = 0)
        {
            var harbour = World.FindComponent<LobbySceneController>()!;
            var (hat, wren) = (harbour.npc[partner].Top, harbour.npc[0].npcHeadDummy.Position);
            // Goes the given share of the way from the hat to Wren's face. From (300, 200) towards
            // (100, 200), 0.4 gives (220, 200), and the offset makes it (220, 220).
            World.Input.MoveTo(Vector2.Lerp(harbour.view.ToScreen(hat), harbour.view.ToScreen(wren), towardsWren) + new Vector2(0, 20));
            Click(0.1f, 0.5f);
        }
    }

    [Fact]
    public void The_camera_widens_only_so_far_and_comes_back_from_that_and_from_a_shake()
    {
        var (rig, view) = (CV_CameraLobby.Instance, World.FindComponent<LobbySceneController>()!.view);
        // The wider view has to be switched on before the direction below is set.
        rig.SetIsActiveFightingFov(true);
        foreach (var (isUp, degrees) in new[] { (true, 50), (false, 44) })
        {
            rig.SetIsUpFightingFov(isUp);
            // The angle changes gradually, so it gets four seconds to reach its limit: 50 degrees
            // upwards, then 44 on the way back.
            Host.Run(4);
            Assert.Equal(degrees, view.FieldOfView, 0.1);
        }
        // Taken after the angle has settled, as the place that the camera has to find again after
        // the shake.
        var rest = view.Object.Position;
        rig.SetTargetShake(2, 1, 1, 1);
        Assert.True(Host.RunUntil(() => (view.Object.Position - rest).Length() > 0.5f, 1));
        Host.Run(2);
        // The camera needn't return to the exact point. Anything within 0.3 counts as back.
        Assert.InRange((view.Object.Position - rest).Length(), 0, 0.3f);
    }

    [Fact]
    public void A_supply_box_that_a_new_level_of_a_partner_brings_is_marked()
    {
        var gift = CheatItemInsertService.Spawn();
        (gift.Context.item_idx, gift.Context.item_count) = (7003, 2);
        // The gift items have to belong to the player before the next request can give them away.
        Wait(gift.Request());
        var present = PartnerLevelUpService.Spawn();
        (present.Context.partner_idx, present.Context.gift_items) = (70001, [new() { item_idx = 7003, count = 2 }]);
        Wait(present.Request());

        CV_PopupManager.PopupPartnerLevelUp();
        // The mark is expected after the popup for the new level has been called up, and has five
        // seconds to appear.
        Assert.True(Host.RunUntil(() => GameIoc.SupplyBoxViewModel.IsNewSupplyBox.Value, 5));
    }
}
