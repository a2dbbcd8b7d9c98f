/*
 * Drives whole plays through the page's own buttons and statuses, and checks what the player sees,
 * hears, pays and keeps. Most tests call `Open`, bring the play to some status by `SetStatus` or
 * by casting, and let `Follow` or `WaitFor` run the game until the next one comes. `Follow` also
 * tells which statuses were passed and for how long. Game time and real time are kept apart,
 * because the game is slowed at a bite and stands still in a pause.
 */
using System.Numerics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Tests;

// Whole fishing plays in the real game, with the real server.
public sealed class PlayTests : FishingTest
{
    // Runs the game until the play has the status `last`, and returns each status before it with the game time for which it lasted.
    List<(eInGameStatus Status, double Seconds)> Follow(eInGameStatus last, float limit = 30)
    {
        var seen = new List<(eInGameStatus, double)>();
        // The limit is one budget of real time for the whole way, and each wait gets what is left
        // of it. It would be no use in game time, which stands still when the play is paused.
        double limitAt = World.RealTime + limit;
        while (_page.nowStatus != last)
        {
            // A status that comes and goes between two checks of the condition is not in the list.
            // If the play already has the status `last`, the list is empty.
            var (status, start) = (_page.nowStatus, World.GameTime);
            Assert.True(Host.RunUntil(() => _page.nowStatus != status, (float)(limitAt - World.RealTime)), $"The play stays at {status}.");
            seen.Add((status, World.GameTime - start));
        }
        return seen;
    }

    // Opens a play, casts, and waits until a fish is on the hook and the fight begins.
    void OpenFight()
    {
        Open();
        Host.Run(1);
        _page.OnBtnStartFishing();
        // Stops the pin wherever it is just then, so tests that use this method must not depend on
        // the grade of the cast.
        _page.castBar.StopMovePin();
        Follow(Fighting);
    }

    [Fact]
    public void The_intro_leads_to_the_ready_screen_in_its_time()
    {
        Open(isIntro: true);
        var seen = Follow(Cast_ready);
        (eInGameStatus, double)[] expected =
        [
            (Fishing_Prepare_Delay, 1), (Fishing_Sunglasses_Give, 1.2), (Fishing_Sunglasses, 1), (Fishing_Sunglasses_Info, 1.3),
            (Fishing_Hifive, 0.8), (Fishing_Hifive_1, 0.5), (Fishing_Hifive_2, 1.5), (Fishing_Hifive_3, 0.8), (Fishing_Hifive_end, 1.2),
        ];
        // The order is compared first, because `Zip` ends with the shorter list and would pass
        // over a missing or additional status.
        Assert.Equal(expected.Select(turn => turn.Item1), seen.Select(turn => turn.Status));
        foreach (var ((status, wanted), (_, lasted)) in expected.Zip(seen))
            Assert.True(Math.Abs(wanted - lasted) < 2.5 * Time.Step, $"{status} lasts {lasted} s instead of {wanted} s.");
    }

    // At these two moments the camera comes to one view, and goes on to the next.
    [Theory, InlineData(Fishing_Hifive_2), InlineData(Fishing_Hifive_end)]
    public void The_camera_rides_around_the_boat_without_a_halt(eInGameStatus next)
    {
        Open(isIntro: true);
        WaitFor("the next view", () => _page.nowStatus == next);
        var place = CV_Camera.Instance.Object.Position;
        Host.Run(0.1f);
        // In a tenth of a second the camera must go at least 0.25, or it has halted, and at most
        // 0.8, or it has jumped.
        Assert.InRange(Vector3.Distance(place, CV_Camera.Instance.Object.Position), 0.25f, 0.8f);
    }

    // When the player takes the sunglasses, the partner's pair is hidden and the player's appears: nobody may see a jump.
    [Fact]
    public void The_sunglasses_stay_in_their_place_as_they_change_hands()
    {
        Open(isIntro: true);
        SceneObject Glasses(Component holder) => holder.Object.Find("SunGlasses")!;
        var offered = Vector3.Zero;
        WaitFor("the player's hand", () =>
        {
            // This is written again at each check, so in the end it holds the place of the
            // partner's pair just before the status changed.
            if (_page.nowStatus == Fishing_Sunglasses_Give) offered = Glasses(_page.npc).Position;
            return _page.nowStatus == Fishing_Sunglasses;
        });
        // One step lets the player's pair appear. The two places may then differ by no more than
        // 0.08.
        Host.Run(Time.Step);
        Assert.InRange(Vector3.Distance(offered, Glasses(_page.rod).Position), 0, 0.08f);
    }

    [Fact]
    public void The_partner_is_never_elsewhere_from_one_moment_to_the_next()
    {
        Open(isIntro: true);
        // Both values are shared by the three watches below, so a jump between two of them is
        // found as well.
        var (place, farthest) = (_page.npc.Object.LocalPosition, 0f);
        Watch(() => _page.nowStatus == Cast_ready);
        _page._partnerViewController.OnBtnReturnAndViewPartner();
        Watch(() => _page._partnerViewController.partnerViewStatus == eInGamePartnerViewStatus.Partner_View);
        _page._partnerViewController.OnBtnReturnAndViewPartner();
        Watch(() => _page._partnerViewController.partnerViewStatus == eInGamePartnerViewStatus.Cast_Ready);
        // The lower bound proves that the partner moved at all, since a partner who stands still
        // would pass the upper one.
        Assert.InRange(farthest, 0.01f, 0.2f);

        void Watch(Func<bool> isOver) => WaitFor("the next place", () =>
        {
            // The distance is taken before the end is tested, so the step that brings the last
            // status counts too.
            farthest = MathF.Max(farthest, Vector3.Distance(place, _page.npc.Object.LocalPosition));
            place = _page.npc.Object.LocalPosition;
            return isOver();
        }, 15);
    }

    [Fact]
    public void After_the_partners_skill_the_boat_is_never_seen_without_the_player()
    {
        OpenFight();
        _page.SetFightingEvent(eFightingEvent.RunAway_brake_npcAni);
        var hands = _page.rod.Object.GetComponentsInChildren<MeshRenderer>().First();
        WaitFor("the boat", () => CV_Camera.Instance.MainCamera.Enabled, 2);
        // There is no further step after the camera comes on, because even one picture without the
        // hands would be seen.
        Assert.True(hands.Enabled);
    }

    [Fact]
    public void A_mission_that_was_done_in_the_bag_is_paid_on_the_way_back()
    {
        Open();
        FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui);
        Host.Run(1);
        // The reward falls due while the bag covers the play, so the page has to notice it when it
        // is on top again.
        CV_DataManager.Instance.missionData.SetMissionDataInfo(new() { mission_idx = 30501, state = (int)eMissionStatus.Reward });
        while (FlowNavigation.Instance.History[^1].uiEntity != _page) FlowNavigation.Instance.Pop();
        WaitFor("the story", () => FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageStory), 2);
    }

    // The game forgets a mission that the player gives up. When the list of missions is opened, the server tells that it can be accepted again, but
    // that must not offer it at once.
    [Fact]
    public void A_mission_that_was_given_up_is_not_offered_again_on_the_way_back_from_the_bag()
    {
        Open();
        WaitFor("the ready screen", () => _page.nowStatus == Cast_ready);
        Host.Run(2);
        Press(_page, "OnBtnStageMissionInfo");
        Press(FlowNavigationHelper.GetPopupViewController<Popup_MissionStageInfo>(ePopupUi.Popup_MissionStageInfo)!, "Give up");
        Press(_page, "OnBtnMission");
        // Closes the list of missions. The trip to the bag that follows makes the play return to
        // the top once more, and that is when an offer could appear.
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui);
        Host.Run(1);
        FlowNavigationHelper.BackKey();
        Host.Run(2);
        // The first value proves that the server's news has arrived, as it would be null for a
        // forgotten mission. The second proves that no popup lies over the play.
        Assert.Equal(
            (eMissionStatus.Wait, _page),
            (CV_DataManager.Instance.missionData.GetMissionDataInfo(501)?.missionStatus, FlowNavigation.Instance.History[^1].uiEntity));
    }

    [Fact]
    public void Every_page_over_a_play_brings_the_partners_tune_and_leaves_the_sea_behind()
    {
        const string Sea = "FX_Environ_Sea FX_Environ_Gull", Tune = "BGM_Theme_70001";
        Art.SoundBook.Register();
        Open(isIntro: true);
        // The tune of the intro is still heard when the player can cast. It must be gone after the
        // first return from a page, where only the sea is expected.
        Go("the way to the water", () => Follow(Cast_ready), $"BGM_Enter {Sea}");
        ePageUi[] pages = [ePageUi.Inventory_Ui, ePageUi.Shop_Ui, ePageUi.Collection_Ui, ePageUi.Partner_Ui];
        foreach (var page in pages)
            foreach (var above in pages)
            {
                Go($"{page}", () => FlowNavigationHelper.PushPage(page), Tune);
                // A page is not put over itself, so four of the sixteen rounds only open one page
                // and close it.
                if (above != page)
                {
                    Go($"{above} over {page}", () => FlowNavigationHelper.PushPage(above), Tune);
                    Go($"back to {page}", FlowNavigationHelper.BackKey, Tune);
                }
                Go($"back from {page}", FlowNavigationHelper.BackKey, Sea);
            }
        // The bag is reached by another way here: from a popup over the play, whose button opens
        // the page. A single step back must bring the sea again.
        var card = FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo);
        card.Open(_page, GameIoc.InventoryViewModel.GetEquipItemByType((int)CV_Enum.eItemType.Rod)!);
        Host.Run(1);
        Go("the bag from an item's card", () => Press(card, "Change"), Tune);
        Go("back from the bag", FlowNavigationHelper.BackKey, Sea);

        void Go(string way, Action go, string sounds)
        {
            go();
            Host.Run(1);
            // Of all sounds only those whose names begin with `BGM_` or `FX_E` are listed, in the
            // order of the enum. The expected texts have to keep that order.
            var heard = Enum.GetValues<CV_Enum.eSound>()
                .Where(sound => $"{sound}" is ['B', 'G', 'M', '_', ..] or ['F', 'X', '_', 'E', ..] && CV_Sound.Instance.IsPlaying(sound));
            // The way stands on both sides, so that a failure tells at which step the wrong sound
            // was heard.
            Assert.Equal((way, sounds), (way, string.Join(' ', heard)));
        }
    }

    // Each row: how many hooks the player has too few, the line's durability, the fishes in the only tank, and the message instead of a cast.
    [Theory]
    [InlineData(0, 1, 0, null)]
    [InlineData(1, 1, 0, "Common/Common_X_Lack_Question_Buy")]
    [InlineData(0, 0, 0, "InGame/InGame_Warning_CantUseItem")]
    [InlineData(0, 1, 4, "InGame/InGame_Warning_FullFishTank")]
    public void A_cast_needs_hooks_gear_and_room_for_the_fish(int missingHooks, int durability, int fishes, string? message)
    {
        Open();
        Host.Run(0.5f);
        // With 0 missing the player has exactly the price of one cast, which must be enough. With
        // 1 missing the cast is refused.
        GameIoc.PlayerViewModel.SetConsumeItem(CV_Enum.eConsumeItem.Hook, _page.tbStage.CostHook - missingHooks);
        GameIoc.InventoryViewModel.AddItem(
            new() { idx = 77, item_type = (int)CV_Enum.eItemType.Line, item_idx = 4002, is_equip = true, durability = durability },
            0);
        // Four fishes fill the tank, as the last row shows. Each needs an `idx` of its own.
        for (int i = 0; i < fishes; i++)
            GameIoc.FishTankViewModel.AddHaveFish(new()
            {
                idx = i + 1, aquarium_idx = TableData.Instance.FishTank.Objects[0].Index, fish_idx = 50101
            });
        _page.OnBtnAuto();
        // A refused cast must also leave auto play switched off, not only keep the play at the
        // ready screen.
        Assert.Equal((message == null ? Cast_pinMove : Cast_ready, message == null), (_page.nowStatus, CV_DataManager.Instance.CheckAutoPlay()));
        if (message == null) return;
        // The shown text has its placeholders filled in, so only the part before the first brace
        // can be compared.
        string start = CV_Localization.GetText(message, eTextCategory.Null).Split('{')[0];
        Assert.StartsWith(start, FlowNavigation.Instance.GetHistoryUiEntity<BasePopup>("Popup")!.Info);
    }

    [Theory]
    [InlineData(true, false, Cast_pinMove)]
    [InlineData(true, true, Cast_ready)]
    [InlineData(false, true, Cast_ready)]
    public void No_cast_begins_behind_a_menu_that_opened_while_its_button_was_held(bool withSpaceBar, bool opensMenu, eInGameStatus then)
    {
        Open();
        Host.Run(1);
        // Both keys are tried on the same button. The pointer is moved onto it in either case.
        var (start, key) = (World.FindObject("Button_Start")!.Widget!, withSpaceBar ? World.Input.Reel : World.Input.Finger);
        World.Input.MoveTo(start.Middle());
        key.Press();
        Host.Run(0.2f);
        Assert.True(((Button)start).IsHeld);
        // With nothing else open, the back key brings up the play's menu while the button is still
        // held down.
        if (opensMenu) FlowNavigationHelper.BackKey();
        Host.Run(0.5f);
        key.Release();
        Host.Run(0.2f);
        // The row without a menu shows that a release does start a cast. Without it, the other two
        // rows would also pass if the button did nothing. In all rows the button must have let go
        // of the key.
        Assert.Equal((then, opensMenu, false), (_page.nowStatus, FlowNavigationHelper.HasPopup(ePopupUi.InGame_PopupMenu), ((Button)start).IsHeld));
    }

    [Fact]
    public void Auto_play_casts_only_when_the_player_has_turned_back_from_the_partner()
    {
        Open();
        Host.Run(1);
        CV_DataManager.Instance.SetAutoPlay(true);
        // The restart with auto play on would lead to a cast. The player turns to the partner
        // before the game makes another step, so the cast has to wait, here for three seconds.
        _page.Restart(Cast_ready, fromFail: false);
        _page._partnerViewController.OnBtnReturnAndViewPartner();
        Host.Run(3);
        Assert.Equal(Cast_ready, _page.nowStatus);
        _page._partnerViewController.OnBtnReturnAndViewPartner();
        WaitFor("the cast", () => _page.nowStatus == Cast_pinMove, 2);
        Assert.False(_page.uiButtons_Ready.Active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_visits_the_aquarium_comes_back_to_the_menu_only_when_that_was_asked_for(bool isAsked)
    {
        Open();
        Host.Run(1);
        _page.OnBtnMenu();
        Host.Run(1);
        // Both ways start with the menu open, so what decides about its return is the flag that is
        // handed over, not what was on the screen.
        if (isAsked) CastNeeds.GoFishTank(isFromInGamePopupMenu: true);
        else Press(World.FindComponent<InGame_PopupMenu>()!, "Aquarium");
        Assert.True(Host.RunUntil(() => FlowNavigation.Instance.History is [.., { uiEntity: FishTank_Ui { IsVisible: true } }], 30));
        Host.Run(1);
        FlowNavigation.Instance.History[^1].uiEntity!.OnBackKey();
        // The page can be in the history before the scene has changed, so both are waited for
        // before the menu is looked up.
        Assert.True(Host.RunUntil(() => !FlowNavigation.Instance.IsChangingScene && FlowNavigationHelper.HasPage(ePageUi.InGame_Ui), 30));
        Assert.Equal(isAsked, FlowNavigationHelper.HasPopup(ePopupUi.InGame_PopupMenu));
    }

    // Played with the space bar alone: it is pressed while the tension is below the first number, and released above the second. Whoever never
    // releases it, or never presses it, loses the fish, and is warned by a sound before.
    [Theory]
    [InlineData(0.51f, 0.85f, Fish_catch, Landing, "")]
    [InlineData(2, 2, Fish_escape, Fail, "play FX_Rod_Draw")]
    [InlineData(-1, -1, Fish_escape, Fail, "play FX_UI_Count")]
    public void A_play_goes_from_the_cast_to_its_end(
        float holdsBelow, float letsGoAbove, eInGameStatus turn, eInGameStatus end, string warning)
    {
        Art.SoundBook.Register();
        var warnings = new HashSet<string>();
        // Listens before the play is opened, so that no warning is missed. The set keeps a sound
        // that is repeated only once.
        World.Get<Mixer>().Noted += what => { if (what is "play FX_Rod_Draw" or "play FX_UI_Count") warnings.Add(what); };
        Open();
        Host.Run(1);
        var reel = World.Input.Reel;
        _page.OnBtnStartFishing();
        Host.Run(1);
        // A short press of the space bar stops the pin here, in place of the direct call that
        // other tests use.
        reel.Press();
        Host.Run(0.1f);
        reel.Release();
        var seen = Follow(Fighting).Select(step => step.Status).ToList();
        // The list begins with `Casting`, which proves that the short press has already ended the
        // movement of the pin.
        Assert.Equal([Casting, Bite_ready, Bite_action, Biting], seen);
        Assert.Equal(1, Time.Scale);

        WaitFor("the end of the fight", () =>
        {
            // Between the two numbers the key stays as it is. With 0.51 and 0.85, a tension that
            // climbs through 0.6 is reeled on until it passes 0.85, and one that falls through 0.6
            // is left alone until it is below 0.51.
            if (_page.tensionBar.FillAmount > letsGoAbove) reel.Release();
            else if (_page.tensionBar.FillAmount < holdsBelow) reel.Press();
            return _page.nowStatus != Fighting;
        }, 180);
        reel.Release();
        // The warnings must match exactly: a fish that is caught brings neither sound, and a lost
        // one only the sound of its own cause.
        Assert.Equal((turn, warning), (_page.nowStatus, string.Join(", ", warnings)));
        Follow(end);
        Assert.Equal(1, Time.Scale);
    }

    // Each row is a failed answer of the server. With the empty text, no answer comes at all.
    [Theory]
    [InlineData("""{"code":2001}""")]
    [InlineData("""{"code":1006}""")]
    [InlineData("")]
    [InlineData("<html>Welcome to this hotel</html>")]
    public void A_bite_that_fails_leads_back_to_the_ready_screen(string reply)
    {
        Open();
        using var broken = new ScriptedServer();
        if (reply != "") broken.Say(ScriptedServer.Reply(reply));
        // The address is changed after the page has opened, so the play starts with the real
        // server and the bite meets the failing one.
        CV_App.Instance.serverUrl = broken.Address;
        _page.SetStatus(Bite_ready);
        // Each round closes one message, and after three rounds the play must be ready. A play
        // that keeps showing messages fails here instead of running on forever.
        for (int boxes = 0; _page.nowStatus != Cast_ready; boxes++)
        {
            Assert.True(boxes < 3 && Host.RunUntil(() => FlowNavigation.Instance.GetHistoryUiEntity<BasePopup>("Popup") is { IsVisible: true }
                || _page.nowStatus == Cast_ready, 20), "The play is stuck.");
            // There may be no message, as the wait also ends when the ready screen comes by
            // itself.
            FlowNavigation.Instance.GetHistoryUiEntity<BasePopup>("Popup")?.OnBackKey();
            Host.Run(0.5f);
        }
        Assert.True(_page.uiButtons_Ready.Active);
    }

    [Fact]
    public void A_window_that_comes_back_finds_the_fight_held_and_the_fish_can_be_let_go()
    {
        Art.SoundBook.Register();
        OpenFight();
        World.Input.Reel.Press();
        Host.Run(0.5f);
        Assert.True(CV_Sound.Instance.IsPlaying(CV_Enum.eSound.FX_Rod_Spool));
        // Taken before the window goes away, so the steps until the pause may not hurt the fish
        // either.
        float hp = _page.fish!.nowHp;
        // Leaving and coming back at once is enough: the pause is expected although the window is
        // there again.
        World.SetPaused(true);
        World.SetPaused(false);
        WaitFor("the pause", () => Time.Scale == 0);
        // Releasing the reel at this tension would be a perfect release.
        const float tension = 870;
        _page.tensionBar.nowTensionValue = tension;
        float distance = _page.fish.nowDistance;
        World.Input.Reel.Release();
        Host.Run(10);
        // Ten seconds and a released key must change nothing: neither the status, nor the fish's
        // strength and distance, nor the tension.
        Assert.Equal(
            (Fighting, hp, tension, distance),
            (_page.nowStatus, _page.fish.nowHp, _page.tensionBar.nowTensionValue, _page.fish.nowDistance));
        Assert.False(CV_Sound.Instance.IsPlaying(CV_Enum.eSound.FX_Rod_Spool) || CV_Sound.Instance.IsPlaying(CV_Enum.eSound.FX_Rod_Unwind));

        FlowNavigationHelper.BackKey();
        Host.Run(0.5f);
        Assert.Equal(1, Time.Scale);
        // The fish has to move again after the pause. Otherwise the equal distance above could
        // come from a fight that is stuck.
        Assert.NotEqual(distance, _page.fish.nowDistance);

        _page.OnBackKey();
        WaitFor("the pause", () => Time.Scale == 0);
        Host.Run(0.5f);
        Press(World.FindComponent<InGame_PopupPause>()!, "Let it go");
        WaitFor("the question", () => FlowNavigation.Instance.GetHistoryUiEntity<BasePopup>("Popup") is { IsVisible: true });
        CV_DataManager.Instance.playerData.SetRetryCount(501, 1);    // the player has paid to fight this fish again
        var question = FlowNavigation.Instance.GetHistoryUiEntity<BasePopup>("Popup")!;
        // Because a fish is on the hook, the question differs from the one that is asked during a
        // cast.
        Assert.Equal("Let this one go? You can't try for it again.", question.Info);
        question.BtnOk();
        // The page is looked up anew at each check and may be absent for a while as the play is
        // replaced.
        WaitFor("a new play", () => FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui)?.nowStatus == Cast_ready);
        // The paid retry belonged to the fish that was let go, so the new play counts from 0.
        Assert.Equal((1, 0), (Time.Scale, _page.retryCount));
        Assert.Equal(default, _page.tensionBar.At);                  // the fight that was given up had shaken it
    }

    // The game pauses once each time that the player leaves the window. Without a window manager the window may never be in front again, and must
    // still be playable.
    [Fact]
    public void Another_window_that_comes_to_the_front_pauses_a_fight_that_nobody_plays()
    {
        OpenFight();
        var screen = World.Get<Screen>();
        screen.IsInFront = false;
        WaitFor("the pause", () => Time.Scale == 0, 2);
        Host.Run(0.5f);
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        // The window is still not in front, but this absence has already had its pause and must
        // not cause a second one.
        Assert.Equal(1, Time.Scale);

        screen.IsInFront = true;
        Host.Run(0.1f);
        // A new absence begins, and auto play is switched on before the next step, so the game
        // never sees an unattended fight without it.
        screen.IsInFront = false;
        CV_DataManager.Instance.SetAutoPlay(true);
        Host.Run(1);
        Assert.Equal(1, Time.Scale);
        CV_DataManager.Instance.SetAutoPlay(false);
        // The absence from above has not caused a pause yet, so it does as soon as auto play is
        // off.
        WaitFor("the pause", () => Time.Scale == 0, 2);
    }

    [Fact]
    public void A_play_that_was_given_up_takes_no_further_step()
    {
        Open();
        _page.OnBtnStartFishing();
        _page.castBar.StopMovePin();
        Follow(Casting);
        // Stops the cast shortly after its beginning, while the swelling of the rings is under
        // way.
        Host.Run(0.05f);
        _page.OnBtnPause();
        WaitFor("the pause", () => Time.Scale == 0);
        double held = Time.Now;
        Host.Run(0.5f);
        Press(World.FindComponent<InGame_PopupPause>()!, "Let it go");
        var question = FlowNavigation.Instance.GetHistoryUiEntity<BasePopup>("Popup")!;
        Assert.Equal("Stop here?", question.Info);                   // there is no fish yet
        question.BtnOk();
        WaitFor("the end of the play", () => !FlowNavigationHelper.HasPage(ePageUi.InGame_Ui));
        // The game's clock must not have moved since the pause. If giving up let it run even
        // briefly, the cast would go on for that time.
        Assert.Equal(held, Time.Now);
        Assert.Equal(1, _page.castBar.Scale.X, 1e-4f);               // the rings were swelling, and the next play shows them again
    }

    [Fact]
    public void What_a_play_has_planned_does_not_happen_in_the_next_one()
    {
        Open();
        // Two kinds of plans are laid: a status that is due in half a second, and a callback
        // handed to the partner's skill. The one second after the restart is long enough for the
        // first to show itself.
        _page.Then(0.5f, Casting);
        _page.partnerSkills.Shoot(() => _page.SetStatus(Casting));
        _page.Restart(Cast_ready, fromFail: false);
        Host.Run(1);
        Assert.Equal(Cast_ready, _page.nowStatus);
    }

    // All that a play has borrowed has to be given back, as the same page shows the next play.
    [Theory]
    [InlineData(Bite_ready)]
    [InlineData(Fighting)]
    public void Nothing_that_a_play_has_borrowed_stays_behind(eInGameStatus left)
    {
        Open();
        _page.OnBtnStartFishing();
        _page.castBar.StopMovePin();
        Follow(left);
        if (left == Fighting)
        {
            // The next lines put as much as possible on the screen at once: a rising number, a
            // judgement of the pin, and a fish that runs away with its brake.
            LW_InGame_EffectRise.ShowRecovery(_page, 120);
            _page.tensionBar.nowTensionValue = 870;
            _page.tensionBar.CheckFinalPin();
            Assert.True(IsJudged());
            _page.SetFightingEvent(eFightingEvent.RunAway_start);            // a white haze, and a sea that rushes past
            WaitFor("the pin", () => _page.nowFightingEvent == eFightingEvent.RunAway_pinMove);
        }
        string[] effects = ["Water_Plop", "Water_Move", "Water_Drips"];
        bool IsOut(string name) => World.FindObject(name) is { IsActive: true };
        bool IsJudged() => _page.tensionBar.Object.GetComponentsInChildren<Label>().Exists(label => label is { Active: true, Text: "PERFECT" });
        // Proves that an effect is really out before the play ends. Otherwise its absence
        // afterwards would say nothing.
        Assert.True(IsOut(left == Fighting ? "Water_Move" : "Water_Plop"));
        // Auto play is on when the play is stopped, and must be off in the next one.
        CV_DataManager.Instance.SetAutoPlay(true);
        _page.StopGame(false);
        WaitFor("a new play", () =>
            FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui) is { } page
            && page.nowStatus == Cast_ready
            && page.uiButtons_Ready.Active);
        Assert.False(CV_DataManager.Instance.CheckAutoPlay());
        Assert.DoesNotContain(effects, IsOut);
        Assert.DoesNotContain(_page.Object.GetComponentsInChildren<LW_InGameBrake>(), brake => brake.Active);
        Assert.Empty(_page.Object.GetComponentsInChildren<LW_InGame_EffectRise>());
        Assert.False(IsJudged());
        Assert.Equal(0, World.FindObject("Sea")!.GetComponent<SeaFlow>()!.speed);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void A_radar_that_can_no_longer_be_paid_is_switched_off()
    {
        Open();
        var radar = CV_DataManager.Instance.playerData.GetPredatorRadar(501)!;
        radar.active = true;
        _page.uiButtons_Ready.Refresh();
        // The radar can be paid at first, so it is the new price that switches it off below, not
        // the refresh as such.
        Assert.True(radar.active);
        TableData.Instance.GetPredationInfo(501, (int)radar.radarType)!.CostCount = int.MaxValue;
        _page.uiButtons_Ready.Refresh();
        Assert.False(radar.active);
        GameIoc.InventoryViewModel.AddStackItemCount(1, 5301, 1, 0);
        (radar.active, radar.selectRadarCostType) = (true, CV_Enum.eRadarCostType.Ticket);
        _page.uiButtons_Ready.Refresh();
        Assert.True(radar.active);                                   // a ticket can pay for it instead
    }

    [Fact]
    public void With_each_bite_the_chosen_radar_costs_what_the_player_has_chosen()
    {
        const int Ticket = 5301, Normal = 0, Strong = 1;
        Open();
        var gift = CheatItemInsertService.Spawn();
        (gift.Context.item_idx, gift.Context.item_count) = (Ticket, 3);
        // The tickets come from the server, which also takes the price of a bite, so both sides
        // know of them.
        gift.Request().OnSuccess(reply => GameIoc.InventoryViewModel.AddItems([reply.item], newMarkCount: 0));
        Host.Run(1);
        // The three tickets go with one strong bite. The same radar then costs a pearl, while the
        // normal one costs 20 coins, and nothing is taken once it is switched off.
        Assert.Equal((3, 0, 0), CostOfBite(Strong, "OnBtnCheckTicket", "OnBtnUse"));
        Assert.Equal((0, 0, 1), CostOfBite(Strong, "OnBtnUse"));     // there are no other tickets
        Assert.Equal((0, 20, 0), CostOfBite(Normal, "OnBtnUse"));
        Assert.Equal((0, 0, 0), CostOfBite(Normal, "BtnUnuse"));

        (int Tickets, int Coins, int Pearls) CostOfBite(int radar, params string[] choices)
        {
            Press(_page, "OnBtnRadarSetting");
            var popup = FlowNavigation.Instance.History[^1].uiEntity!;
            foreach (string choice in choices) Press(popup.Object.GetComponentsInChildren<InGame_RadarInfo>()[radar], choice);
            FlowNavigationHelper.BackKey();
            Host.Run(1);
            // The purse is read after the choice and before the bite, so the difference is the
            // price of the bite alone. A positive number is what was spent.
            var (tickets, coins, pearls) = Purse();
            _page.SetStatus(Bite_ready);
            Follow(Biting);
            // Leaves the bite for the ready screen, where the next call can open the settings
            // again.
            _page.StartCastReady();
            Host.Run(1);
            return (tickets - Purse().Tickets, coins - Purse().Coins, pearls - Purse().Pearls);
        }

        (int Tickets, int Coins, int Pearls) Purse() => (
            Possessions.Count(Ticket), Possessions.Count((int)CV_Enum.eConsumeItem.Coin), Possessions.Count((int)CV_Enum.eConsumeItem.Pearl));
    }

    [Fact]
    public void A_rod_that_is_mended_between_two_casts_looks_mended()
    {
        const int Rod = 1002;
        Open();
        var gift = CheatItemInsertService.Spawn();
        (gift.Context.item_idx, gift.Context.item_count) = (Rod, 1);
        gift.Request().OnSuccess(reply =>
        {
            GameIoc.InventoryViewModel.AddItem(reply.item, newMarkCount: 0);
            // The rod is equipped only after it has been added, because its entry in the bag is
            // what is handed over.
            GearRequests.Equip(GameIoc.InventoryViewModel.GetHaveItemList(Rod)[0], () => { });
        });
        Host.Run(1);
        _page.SetStatus(Bite_ready);
        Follow(Biting);                                              // wears the rod down
        _page.StartCastReady();
        Host.Run(1);
        int whole = TableData.Instance.GetItem(Rod)!.Durability;
        // Shows that the bite has worn the rod, without which the check after the mending would
        // prove nothing.
        Assert.False(LooksMended());
        // The topmost page or popup is looked up for each press, since one press can open the
        // place of the next button.
        foreach (string button in new[] { "Item_1002", "Mend", "OnBtnOk" }) Press(FlowNavigation.Instance.History[^1].uiEntity!, button);
        Assert.True(LooksMended());

        bool LooksMended() => _page.uiButtons_Ready.Object.GetComponentsInChildren<Label>()
            .Exists(label => label.Text == $"<color=white>{whole}</color>/{whole}");
    }

    // The wait for a bite begins when the line has settled on the water.
    [Fact]
    public void A_cast_ends_in_the_wait_for_a_bite()
    {
        Open();
        _page.SetStatus(Cast_pinMove);
        _page.castBar.SetActive(true);
        _page.castBar.StopMovePin();
        // The status changes within the call that stops the pin, without a step of the game.
        Assert.Equal(Casting, _page.nowStatus);
        // `Casting` must be the only status on the way, and lasts about six seconds of game time.
        var (_, seconds) = Assert.Single(Follow(Bite_ready));
        Assert.InRange(seconds, 5.5, 6.3);
        Assert.InRange(_page.rod.lure.GetPosition().Z, 20, 24);
        Follow(Bite_action);
    }

    [Fact]
    public void The_partner_watches_the_lure_instead_of_the_player()
    {
        Open();
        Host.Run(1);
        float before = Ahead();
        _page.OnBtnStartFishing();
        _page.castBar.StopMovePin();
        Follow(Bite_ready);
        // The whole range is from -1 to 1, so a difference of 0.3 is a clear turn out to sea.
        Assert.InRange(Ahead() - before, 0.3f, 1.5f);

        // How far out to sea the partner looks: 1 is straight ahead of the boat, and -1 back to the player.
        float Ahead() => _page.npc.Object.Find("Head")!.Forward.Z;
    }

    [Fact]
    public void The_boat_leans_to_a_fish_that_pulls_from_the_side_and_comes_up_again()
    {
        Open();
        Pull(8, 100);
        // A pull from 8 degrees leans the boat by 4 * 8 / 35, about 0.91 degrees, to the negative
        // side, which reads as 359.09. At 7.9 degrees it comes back to 0, so the limit lies
        // between the two.
        Assert.Equal(360 - 4 * 8 / 35f, _page.boat.Object.LocalAngles.Z, 0.01f);
        Pull(7.9f, 100);
        Assert.Equal(0, _page.boat.Object.LocalAngles.Z, 0.01f);

        void Pull(float angle, int steps)
        {
            while (steps-- > 0) _page.boat.SetBoatRotation(angle, isReeling: true);
        }
    }

    [Fact]
    public void A_fizz_still_helps_with_the_fish_of_its_last_cast()
    {
        const int MuscleFizz = 5007;
        Open();
        var bag = GameIoc.InventoryViewModel;
        bag.AddItem(new() { idx = 77, item_type = (int)CV_Enum.eItemType.DamageCapsule, item_idx = MuscleFizz, is_equip = true, durability = 1 }, 0);
        _page.SetStatus(Bite_ready);
        Follow(Fighting);
        // With a durability of 1 the capsule is used up by this cast and has left the bag, yet its
        // help must last through the fight.
        Assert.Empty(bag.GetHaveItemList(MuscleFizz));
        // Other gear may add damage too, so the sum is only required to reach the capsule's share.
        Assert.True(_page.partnerInfo.GetTotalPlayerAbility(CV_Enum.eAbilityType.AddDamage)
            >= bag.GetItemAbility(MuscleFizz, 0, CV_Enum.eAbilityType.AddDamage));
    }

    // The card closes by itself after some real time, although the game is slowed meanwhile. A pause doesn't count.
    [Fact]
    public void The_strike_card_leads_into_the_fight_and_waits_while_the_game_is_paused()
    {
        Open();
        _page.SetStatus(Bite_ready);
        Follow(Biting);
        Host.RunUntil(() => _page.noticeStrike.Active, 2);
        double shown = World.RealTime;
        // The slowed pace is kept and put back after the pause, as the card is shown while the
        // game is slow.
        float slow = Time.Scale;
        Time.Scale = 0;
        Host.Run(5);
        Assert.Equal(Biting, _page.nowStatus);
        Time.Scale = slow;
        Follow(Fighting);
        // The five seconds of the pause come on top of the card's own time. A card that ran on
        // during the pause would have closed at that point, and the sum would be too small.
        Assert.Equal(5 + _page.noticeStrike.Seconds, World.RealTime - shown, 0.1);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void The_line_runs_to_the_tip_of_a_newly_equipped_rod()
    {
        Open();
        GameIoc.InventoryViewModel.AddItem(
            new() { idx = 99, item_idx = 1003, item_type = (int)CV_Enum.eItemType.Rod, count = 1, durability = 50 },
            0);
        // The 99 is the number of this one rod in the bag, while 1003 is its kind.
        GameIoc.InventoryViewModel.SetEquipItem((int)CV_Enum.eItemType.Rod, 99);
        _page.rod.RefreshAll();
        Host.Run(0.5f);
        var rod = _page.rod.Object.Find("Rod_3")!;
        // The two points must be equal without any tolerance: the line has to end at the last
        // point of the new rod, not at that of the rod before.
        Assert.Equal(rod.Find("Rod_Line_Dummy_7")!.Position, _page.rod.rodLine.Tip);
    }

    [Fact]
    public void A_new_lure_that_nobody_has_modelled_looks_like_the_first_one()
    {
        Open();
        _page.rod.lure.SetModel(3099);
        // The unknown number must neither fail nor leave the line without a lure.
        Assert.NotNull(_page.rod.lure.Object.Find("Lure_3001"));
    }
}
