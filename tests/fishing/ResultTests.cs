/*
 * Forces a fishing play to its end and checks what the player then sees, may tap and has saved. A
 * test usually calls Hook to reach the bite, sets the page's status to a landed or lost fish, taps
 * a button of the result with Choose, and lets GoOn close what follows until the next cast is
 * ready. Ask reads the saved state through requests, so it needs a server that answers. Tests of
 * failing requests therefore point serverUrl at a broken server after the play has been set up,
 * and back again before they ask.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Client.eInGameStatus;

namespace Brinecast.Tests;

// The end of a play, from the landed or lost fish to the next cast.
public sealed class ResultTests : FishingTest
{
    const string FullDisk = """{"code":2005}""", NoAnswer = "";
    /// <summary>
    /// These are keys into Choices, so they must equal the keys that Buttons() gives for the
    /// result's buttons.
    /// </summary>
    const string Sell = "Sell", Keep = "Keep", Give = "Give", GiveUp = "Let it go", Retry = "Try again";

    // FishWorth is what the kept fishes will be worth when they are grown.
    sealed record Saved(int Coins, int FishWorth, int PartnerExp, int BowlPoints);

    /// <summary>
    /// Sends three requests at once and runs the host until none is waiting. Records compare by
    /// value, so a test can write the expected state as "before with" one change, and the
    /// comparison then also shows that the other numbers stayed as they were.
    /// </summary>
    Saved Ask()
    {
        var (lobby, fishes, partners) = (new LobbyService().Request(), new FishListService().Request(), new ReadPartnerInfoAllService().Request());
        Assert.True(Host.RunUntil(() => !lobby.KeepWaiting && !fishes.KeepWaiting && !partners.KeepWaiting, 10));
        return new(
            lobby.GetResponseContext()!.player.coin,
            fishes.GetResponseContext()!.fishes.Sum(fish => fish.max_growth_coin),
            partners.GetResponseContext()!.partner_status[0].exp,
            partners.GetResponseContext()!.user_fishbowl.Sum(bowl => bowl.cur_point));
    }

    /// <summary>
    /// Skips the cast by setting Bite_ready on the opened page. Which fish bites is left to the
    /// game; a test that depends on the kind of fish uses the overload.
    /// </summary>
    void Hook()
    {
        Open();
        _page.SetStatus(Bite_ready);
        WaitFor("the bite", () => _page.nowStatus == Biting);
    }

    /// <summary>
    /// Has the server put a given fish on the hook, then hands its reply to the client as a
    /// message, so that both sides know of the same fish.
    /// </summary>
    void Hook(int fish)
    {
        Open();
        var cheat = CheatBitingFishService.Spawn();
        (cheat.Context.fish_index, cheat.Context.fish_size, cheat.Context.stage_idx) = (fish, 12000, 501);
        cheat.Request().OnSuccess(bite => GameMessenger.Instance.Send(new Popup_DeviceBiteCheat.BiteCheatMessage(bite)));
        // The index must have arrived before Bite_ready is set, or the bite could begin without
        // the chosen fish.
        WaitFor("the fish", () => CV_DataManager.Instance.fishData.serverBitingFishIndex == fish);
        _page.SetStatus(Bite_ready);
        WaitFor("the bite", () => _page.nowStatus == Biting);
    }

    /// <summary>
    /// Looked up anew at each use, as buttons come and go. A missing key gives an empty group and
    /// no exception, so tests wait with Contains before they take Single.
    /// </summary>
    ILookup<string, Button> Choices => _page.fishingResult.Buttons();
    /// <summary>
    /// Takes the last label in the button for the amount. It must be plain digits, as int.Parse by
    /// default refuses a thousands separator.
    /// </summary>
    int ValueOf(string choice) => int.Parse(Choices[choice].Single().Object.GetComponentsInChildren<Label>()[^1].Text);

    void Choose(string choice)
    {
        WaitFor("the choice", () => Choices.Contains(choice));
        Host.Run(1);                                                 // the choice takes no taps at first, as a player may still tap from the fight
        Press(_page.fishingResult, choice);
    }

    // Closes all popups and stories over the play until the next cast can begin.
    void GoOn()
    {
        // Remembers what was closed, so that the end can check that none of it is still active.
        var closed = new List<ViewController>();
        // Both conditions are needed: the status may be Cast_ready while a popup still covers the
        // page, and the page may be on top before the status has changed.
        for (int taps = 0; _page.nowStatus != Cast_ready || Top() != _page; taps++)
        {
            WaitFor("a way on", () =>
                _page.nowStatus == Cast_ready || FlowNavigation.Instance.History is [.., { uiEntity: { IsVisible: true } top }] && top != _page);
            // A popup that came back after each closing would keep the loop running for good, so
            // the fifteenth round fails the test.
            Assert.True(taps < 15, "Popups without end");
            if (Top() != _page)
            {
                closed.Add(Top());
                // Where a popup offers Cancel, that is taken, so GoOn agrees to no question on the
                // player's behalf. A test that wants to agree has to press OK before it calls
                // GoOn.
                if (Top() is BasePopup question && question.Buttons().Contains("Cancel")) question.BtnCancel();
                else Top().OnBackKey();
            }
            Host.Run(0.5f);
        }
        // The status alone doesn't show that the player can cast: the ready buttons must be there
        // too, with nothing on top of the page.
        WaitFor("the ready screen", () => _page.uiButtons_Ready.Active && Top() == _page, 2);
        WaitFor("an open view", () => closed.TrueForAll(popup => !popup.Object.IsActive), 1);
    }

    /// <summary>
    /// The count starts at 3 in both rows: a landed fish sets it back to 0, and a lost one makes it
    /// 3 + 1 = 4.
    /// </summary>
    [Theory]
    [InlineData(Landing, Sell, 0)]
    [InlineData(Fail, Retry, 4)]
    public void The_radar_counts_the_fish_that_were_lost_in_a_row(eInGameStatus end, string choice, int lost)
    {
        Hook();
        var radar = CV_DataManager.Instance.playerData.GetPredatorRadar(501)!;
        (radar.active, radar.failCount[0]) = (true, 3);
        _page.SetStatus(end);
        WaitFor("the choice", () => Choices.Contains(choice));
        Assert.Equal(lost, radar.failCount[0]);
    }

    [Fact]
    public void The_marks_of_a_catch_do_not_stay_for_the_next_play()
    {
        Hook();
        _page.SetStatus(Landing);
        // Without this wait the last assertion could pass simply because no mark had come up yet.
        WaitFor("a mark", IsMarked);
        // Ends the play with no choice made, so the marks can't have been cleared by a button of
        // the result.
        _page.StopGame(false);
        WaitFor("a new play", () => FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui) is { nowStatus: Cast_ready });
        Assert.False(IsMarked());

        bool IsMarked() => _page.Object.GetComponentsInChildren<InGame_Result_Mark>().Any();
    }

    [Fact]
    public void A_finished_mission_is_announced_once_the_fish_has_been_looked_at()
    {
        Hook();
        _page.SetStatus(Landing);
        var banner = CV_UiManager.Instance.notifyCompleteMissionObj;
        CV_DataManager.Instance.missionData.SetNotifyCompleteMissionList([new() { type = 1, mission_idx = 30001, state = 2 }]);
        // Leaves the banner time to come up too early, so that its absence means something.
        Host.Run(2);
        Assert.False(banner.Active);
        Choose(Sell);
        GoOn();
        WaitFor("the announcement", () => banner.Active, 1);
    }

    // The shop, which is open to the player meanwhile, shows cards of things that come from other waters.
    [Fact]
    public void A_card_leads_to_other_waters_only_once_the_landed_fish_is_gone()
    {
        Hook();
        _page.SetStatus(Landing);
        WaitFor("the choice", () => Choices.Contains(Sell));
        Assert.False(HasWay());
        Choose(Sell);
        GoOn();
        // Also proves that this card has such a button at all, without which the check before the
        // choice would say nothing.
        Assert.True(HasWay());

        // Pops the card again after looking, so that the result is back on top for Choose and
        // GoOn.
        bool HasWay()
        {
            var card = FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo);
            card.Open(5101);
            bool hasWay = card.Buttons().Contains("Take me there");
            FlowNavigationHelper.Pop(card);
            return hasWay;
        }
    }

    [Fact]
    public void The_waters_mission_counts_on_behind_a_sudden_one()
    {
        Hook();
        var missions = CV_DataManager.Instance.missionData;
        missions.SetMissionDataInfo(new() { type = (int)eMissionType.Sudden, mission_idx = 31501, state = (int)eMissionStatus.Progress }, 501);
        _page.SetStatus(Landing);
        Choose(Sell);
        // The pattern fails on null as well, so the wait goes on for as long as no mission with a
        // count of 1 is given for these waters.
        WaitFor("the count", () => missions.GetMissionDataInfoForNowStage(501) is { nowCount: 1 }, 5);
    }

    [Fact]
    public void Whoever_taps_on_when_the_fish_is_landed_has_not_chosen_yet()
    {
        Hook();
        _page.SetStatus(Landing);
        WaitFor("the choice", () => Choices.Contains(Keep));
        Assert.False(IsInReach());
        Host.Run(0.5f);
        Assert.False(IsInReach());
        // That makes 1.1 since the choice came up, against 0.5 at the check before, so the buttons
        // must open up somewhere between the two.
        Host.Run(0.6f);
        Assert.True(IsInReach());

        // Asks what a tap on the middle of the button would hit. Anything lying over the button
        // makes this false, even though the button is already shown. The layout is brought up to
        // date first, as the hit depends on positions.
        bool IsInReach()
        {
            Stage.Current.Layout();
            var keep = Choices[Keep].Single();
            return Stage.Current.Hit(keep.Middle()) == keep;
        }
    }

    [Theory]
    [InlineData(Sell)]
    [InlineData(Keep)]
    [InlineData(Give)]
    public void A_choice_changes_what_is_saved_once_and_leads_to_the_next_cast(string choice)
    {
        Hook(50101);
        _page.SetStatus(Landing);
        WaitFor("the choice", () => Choices.Contains(choice));
        // Both are read before the tap: the state to compare with, and the amount while its button
        // is still there.
        var (before, worth) = (Ask(), ValueOf(choice));
        Assert.True(worth > 0);
        var button = Choices[choice].Single();
        button.Tap();
        // The host doesn't run between the two taps, so the second one comes before any answer to
        // the first. If it counted, the amount would be booked twice.
        button.Tap();
        GoOn();

        // With 500 coins and a Sell button that says 120, 620 coins are expected and the other
        // three numbers unchanged. Keep is measured by the grown worth of the fish, and Give adds
        // the button's amount to the partner's experience and the table's points to the bowl.
        var expected = choice switch
        {
            Sell => before with { Coins = before.Coins + worth },
            Keep => before with { FishWorth = before.FishWorth + worth },
            _ => before with
            {
                PartnerExp = before.PartnerExp + worth,
                BowlPoints = before.BowlPoints + CV_DataManager.Instance.fishData.tbFish.PartnerFishbowlPoint,
            },
        };
        Assert.Equal(expected, Ask());
        // Compares the same four numbers as the client holds them, since the view models could
        // differ from what the server has saved.
        Assert.Equal(
            expected,
            new(
                GameIoc.PlayerViewModel.GetCoin(),
                GameIoc.FishTankViewModel.GetHaveFishList().Sum(fish => fish.maxGrowthCoin),
                GameIoc.PartnerViewModel.GetSelectedPartner().Exp,
                GameIoc.PartnerViewModel.GetFishBowlByPartnerIndex()!.Point));
    }

    [Theory]
    [InlineData(Landing, "", """{"code":2004}""")]
    [InlineData(Landing, "", "")]                                                                  // the server doesn't answer at all
    [InlineData(Fail, "", """{"code":1006}""")]
    [InlineData(Fail, GiveUp, """{"code":2004}""")]
    // Keeping the fish fails, and then the list of fishes, too.
    [InlineData(Landing, Keep, """{"code":1390}""", """{"code":2004}""")]
    // Selling it works, but then the state of the mission can't be read.
    [InlineData(Landing, Sell, """{"code":1000,"player":{"level":1}}""", """{"code":2004}""")]
    public void A_failed_request_leads_to_the_next_cast(eInGameStatus end, string choice, params string[] replies)
    {
        Hook();
        CV_DataManager.Instance.missionData.SetMissionDataInfo(new()
        {
            type = (int)eMissionType.Stage,
            mission_idx = TableData.Instance.MissionStage.First(row => row.StageIndex == 501).Index, state = 1
        });
        using var broken = new ScriptedServer();
        broken.Say([.. replies.Select(reply => reply == "" ? "" : ScriptedServer.Reply(reply))]);
        // Without a choice the server breaks before the play ends, so the report of the end itself
        // fails. With one, it breaks only when the buttons are up, so that the report gets through
        // and the choice fails.
        if (choice == "") Break();
        _page.SetStatus(end);
        if (choice != "")
        {
            WaitFor("the choice", () => Choices.Contains(choice));
            Break();
            Choose(choice);
        }
        GoOn();
        // There are more requests when a sudden mission came up, too.
        Assert.True(broken.Requests.Count >= (replies[0] == "" ? 2 : replies.Length));

        void Break() => CV_App.Instance.serverUrl = broken.Address;
    }

    [Fact]
    public void A_choice_that_failed_can_be_made_again()
    {
        Hook();
        _page.SetStatus(Landing);
        WaitFor("the choice", () => Choices.Contains(Sell));
        using var broken = new ScriptedServer();
        broken.Say(ScriptedServer.Reply("""{"code":2004}"""));
        CV_App.Instance.serverUrl = broken.Address;
        Choose(Sell);
        WaitFor("the message", () => Top() is BasePopup { IsVisible: true });
        Top().OnBackKey();
        // Ask needs the working server again. The coins are read after the failed try, so that the
        // rise checked at the end comes from the second choice alone.
        ReachServer();
        int coins = Ask().Coins;
        Choose(Sell);
        GoOn();
        Assert.True(Ask().Coins > coins);
    }

    // Each report to the server fails twice. A request that got no answer is sent a second time before the player is told.
    [Theory]
    [InlineData(Landing, "/fishing/succ", Sell, FullDisk, 2)]
    [InlineData(Fail, "/fishing/fail", Retry, FullDisk, 2)]
    [InlineData(Landing, "/fishing/succ", Sell, NoAnswer, 4)]
    [InlineData(Fail, "/fishing/fail", Retry, NoAnswer, 4)]
    public void A_full_disk_or_a_lost_connection_costs_neither_a_fish_nor_a_second_try(
        eInGameStatus end, string path, string choice, string answer, int times)
    {
        Hook();
        using var moody = new MoodyServer(CV_App.Instance.serverUrl, path, answer, times);
        CV_App.Instance.serverUrl = moody.Address;
        _page.SetStatus(end);
        // Two messages are expected, and each OK sends the report again. With one request per try
        // that uses up 2 failures, and with the silent repeat 2 * 2 = 4, so the third report gets
        // through and brings the choice.
        for (int tries = 0; tries < 2; tries++)
        {
            WaitFor("the message", () => Top() is BasePopup { IsVisible: true });
            ((BasePopup)Top()).BtnOk();
        }
        Choose(choice);
    }

    // Each row: how the fight ends, and where a button then comes up that lets the fish go. In the second row it does so because no reply came.
    [Theory]
    [InlineData(Fish_escape, Fail, 270, 1225, "")]
    [InlineData(Fish_catch, Landing, 231, 734, "/fishing/succ")]
    public void Who_taps_on_and_on_from_the_fight_doesnt_let_the_fish_go(
        eInGameStatus turn, eInGameStatus end, float x, float y, string silentPath)
    {
        Open();
        Host.Run(1);
        // Casts for real instead of using Hook, as the taps have to begin in the fight.
        _page.OnBtnStartFishing();
        _page.castBar.StopMovePin();
        WaitFor("the fight", () => _page.nowStatus == Fighting);
        using var silent = new MoodyServer(CV_App.Instance.serverUrl, silentPath, NoAnswer, times: 2);
        CV_App.Instance.serverUrl = silent.Address;
        World.Input.MoveTo(new(x, y));
        for (int taps = 0; taps < 20; taps++)
        {
            // Five taps fall into the fight, and the other fifteen run on over its end without a
            // break, across the place where the button comes up.
            if (taps == 5) _page.SetStatus(turn);
            Click(0.1f, 0.2f);
        }
        Assert.Equal(end, _page.nowStatus);
        // After a short rest, one tap at the same place does let the fish go. This shows that the
        // point is right and that the earlier taps were held off for coming too fast.
        Host.Run(0.5f);
        Click(0.1f, 0);
        WaitFor("the next cast", () => _page.nowStatus == Cast_ready);
    }

    // Pearls come up with the first boss, and something for the bag with the other one.
    [Theory, InlineData(50106), InlineData(51006)]
    public void A_boss_gets_its_marks_and_choices_at_once_and_is_sold_at_a_tap(int boss)
    {
        Hook(boss);
        var row = TableData.Instance.GetFish(boss)!;
        var (found, count) = (row.LandingRewardType, row.LandingRewardCount);
        Grant(new() { Context = { level = 40 } });                   // the waters pay less to a player who has outgrown them
        // Counted before the landing, as the reward is added with it: the drop must then show the
        // new total, had + count.
        int had = Possessions.Count(found);
        _page.SetStatus(Landing);
        WaitFor("the result", () => _page.fishingResult.Active);
        // Asserted without a wait, as the choices have to be there as soon as the result is.
        Assert.True(Choices.Contains(Sell));
        Host.Run(2);
        Assert.Equal(
            ["new", "new r.", "boss"],
            _page.Object.GetComponentsInChildren<InGame_Result_Mark>().Select(mark => mark.Object.GetComponentInChildren<Label>()!.Text));
        var drop = Assert.Single(_page.fishingResult.landingDropItemList);
        Assert.Equal((found, count, had + count), (drop.dropItemIndex, drop.dropItemCount, Possessions.Count(found)));
        // GoOn can't be used here: it runs until the next cast, which doesn't come before a choice
        // is made.
        for (int popups = 0; Top() != _page && popups < 5; popups++, Host.Run(1)) Top().OnBackKey();
        int coins = Ask().Coins;
        Choose(Sell);
        WaitFor("the coins", () => FlowNavigationHelper.HasPopup(ePopupUi.Popup_LandingFishHandleResult));
        Host.Run(1);
        // The price is taken from what the server really paid, and the popup must show that same
        // number.
        int price = Ask().Coins - coins;
        Assert.True(price > 0);
        Assert.Contains(CV_Util.GetThousandCommaText(price), Top().Object.GetComponentsInChildren<Label>().Select(label => label.Text));
    }

    [Fact]
    public void The_landed_fish_is_seen_before_the_chest_that_came_up_with_it()
    {
        Hook(51006);
        Grant(new() { Context = { level = 50 } });                   // or the player's new level would come first
        _page.SetStatus(Landing);
        WaitFor("the result", () => Top() is Popup_LandingReward_Effect);
        World.Input.MoveTo(new(360, 640));
        Click(0.1f, 1);                                              // the player still taps, and must not open what isn't seen yet
        Assert.Empty(Top().Buttons());
        WaitFor("the chest", () => Top().Buttons().Contains("Open"), 2);
        Host.Run(1);
        Press(Top(), "Open");
        Assert.IsType<Popup_LandingReward>(Top());
    }

    // It brings a new player many levels, and something came up with it.
    [Fact]
    public void Auto_play_casts_again_after_all_that_a_great_catch_brings()
    {
        Hook(51006);
        CV_DataManager.Instance.SetAutoPlay(true);
        _page.SetStatus(Landing);
        WaitFor("the next cast", () => _page.nowStatus == Casting, 60);
        // Shows that levels were gained, so the play did have their news to get past before it
        // cast again.
        Assert.True(CV_DataManager.Instance.playerData.PlayerLevel.CurrentValue > 1);
    }

    // Taps on the popup's button, on the popup itself and beside it. None of them may begin a cast by accident.
    [Theory]
    [InlineData(360, 1140)]
    [InlineData(360, 560)]
    [InlineData(360, 150)]
    public void A_tap_anywhere_goes_on_where_nothing_is_to_be_chosen(float x, float y)
    {
        Hook();
        _page.SetStatus(Landing);
        Choose(Sell);
        WaitFor("the coins", () => Top() is Popup_LandingFishHandleResult { IsVisible: true });
        Host.Run(1);
        World.Input.MoveTo(new(x, y));
        Click(Time.Step * 2, 2);
        // A tap that went through the popup to the play would have begun a cast, and the status
        // would no longer be Cast_ready.
        Assert.Equal(Cast_ready, _page.nowStatus);
    }

    [Fact]
    public void A_lost_fish_can_be_paid_for_again_and_again_and_bites_as_weak_as_it_was()
    {
        Hook();
        int fish = CV_DataManager.Instance.fishData.serverBitingFishIndex;
        for (int tries = 1; tries <= 2; tries++)
        {
            // Weakens the fish and keeps the result. The second round starts from the hp it came
            // back with, so 3000 would become 2300 and then 1600.
            float hp = _page.fish!.nowHp -= 700;
            _page.SetStatus(Fish_escape);
            WaitFor("the price", () => Choices.Contains(Retry));
            var (before, price) = (Ask(), ValueOf(Retry));
            PayForRetry();
            Assert.Equal(before with { Coins = before.Coins - price }, Ask());
            Assert.Equal((tries, before.Coins - price), (_page.retryCount, GameIoc.PlayerViewModel.GetCoin()));

            CV_DataManager.Instance.fishData.remainFishHp = 0;           // the game may have been left meanwhile, but the server remembers
            _page.SetStatus(Bite_ready);
            WaitFor("the bite", () => _page.nowStatus == Biting);
            // The same fish must be back with the hp it had when it got away, although the
            // client's own record of it was cleared above.
            Assert.Equal((fish, hp), (CV_DataManager.Instance.fishData.serverBitingFishIndex, _page.fish!.nowHp));
        }
        _page.SetStatus(Fish_escape);
        Choose(GiveUp);
        GoOn();
        Assert.Equal(0, _page.retryCount);
    }

    /// <summary>
    /// The tap on Retry only brings up a question, and the price is paid with its OK. GoOn comes
    /// after that, as it would cancel a question that is still open.
    /// </summary>
    void PayForRetry()
    {
        Choose(Retry);
        WaitFor("the question", () => Top() is BasePopup { IsVisible: true });
        ((BasePopup)Top()).BtnOk();
        GoOn();
    }

    [Fact]
    public void A_predator_that_got_away_bites_at_once_when_it_is_paid_for()
    {
        Open();
        var (radar, fish) = (CV_DataManager.Instance.playerData.GetPredatorRadar(501)!, CV_DataManager.Instance.fishData);
        (radar.active, radar.radarType) = (true, CV_Enum.eRadarType.Premium);
        do Bite(); while (!fish.IsReservePredator);                  // the radar finds one with the fifth bite at the latest
        // While a predator is reserved, this index is already the predator's, although its prey is
        // the fish that bites first.
        int predator = fish.serverBitingFishIndex;
        _page.SetStatus(Fish_escape);                                // the prey gets away before the predator comes, and both come back
        PayForRetry();
        Bite();
        Assert.True(fish.IsReservePredator);
        WaitFor("the fight", () => _page.nowStatus == Fighting);
        Host.Run(1);
        // Takes off twice the full hp, which beats the prey whatever it has left and makes way for
        // the predator.
        _page.fish!.AddHp(-2 * _page.fish.maxHp);
        WaitFor("the predator", () => _page.nowStatus == Fighting && _page.fish!.tbFish.Index == predator);
        _page.SetStatus(Fish_escape);
        PayForRetry();
        Bite();
        // Now the predator itself is on the hook and no longer reserved: what was paid for is the
        // fish that got away last, not the prey before it.
        Assert.Equal((predator, false), (_page.fish!.tbFish.Index, fish.IsReservePredator));

        // Unlike Hook, this can be called again and again on the same page, even during a bite,
        // because StartCastReady begins the play anew.
        void Bite()
        {
            _page.StartCastReady();
            _page.SetStatus(Bite_ready);
            WaitFor("the bite", () => _page.nowStatus == Biting);
        }
    }

    [Fact]
    public void Auto_play_lets_a_lost_fish_go_and_casts_again()
    {
        Hook();
        CV_DataManager.Instance.SetAutoPlay(true);
        _page.SetStatus(Fish_escape);
        // Waits for Casting and not for Cast_ready, since the cast has to begin with no tap from
        // the player.
        WaitFor("the next cast", () => _page.nowStatus == Casting);
    }

    [Fact]
    public void All_that_new_levels_open_is_told_before_the_play_goes_on()
    {
        Open();
        Host.Run(1);
        CV_DataManager.Instance.playerData.SetPlayerLevel(10);
        bool isDone = false;
        // The callback must come after the last piece of news, so isDone is checked before each
        // one and again at the end.
        CV_PopupManager.PopupPlayerLevelUp(5, 0, () => isDone = true);           // this level has told its own news
        Assert.True(GameIoc.PlayerViewModel.stageTierLock.Value);    // the map is marked, as there are new waters
        AssertTold("Breakfast Bay and Mitten Shoals are open.");
        Host.Run(0.5f);
        Press(Top(), "OnTapAnywhere");                               // too early, so it does nothing
        Assert.IsType<Popup_LevelUp>(Top());
        Press(Top(), "OnTapAnywhere");
        foreach (string news in new[] { "You can trade now!", "The grade shop is open for you now!" })
        {
            Assert.False(isDone);
            AssertTold(news);
            Press(Top(), "OK");
        }
        Assert.True(isDone);
        Assert.Equal(3, CV_DataManager.Instance.unlockContentsType);

        // Leaves out inactive labels, so that a text which is prepared but not yet shown doesn't
        // count as told.
        void AssertTold(string news) =>
            Assert.Contains(Top().Object.GetComponentsInChildren<Label>(includeInactive: false), label => label.Text == news);
    }

    [Fact]
    public void The_level_that_a_partner_gained_with_the_fish_is_told_after_a_gift_too()
    {
        Hook();
        _page.SetStatus(Landing);
        WaitFor("the choice", () => Choices.Contains(Give));
        // Raises the partner's level on the server and hands the result to the client before the
        // gift is made, so the notice has to survive the choice that follows.
        var raise = new CheatPartnerLevelService { Context = { change_lv = 2 } }.Request();
        WaitFor("the new level", () => !raise.KeepWaiting);
        GameIoc.PartnerViewModel.UpdatePartnerInfo(raise.GetResponseContext()!.partner);
        Choose(Give);
        WaitFor("the notice", () => FlowNavigationHelper.HasPopup(ePopupUi.Popup_PartnerLevelUp));
    }

    [Fact]
    public void What_the_player_does_by_hand_is_not_done_again_by_auto_play()
    {
        Hook();
        CV_DataManager.Instance.SetAutoPlay(true);
        _page.SetStatus(Landing);
        Host.Run(1);
        Choose(Sell);
        CV_DataManager.Instance.SetAutoPlay(false);
        GoOn();
        // Gives a step that auto play may have planned before it was switched off the time to go
        // wrong.
        Host.Run(10);
        Assert.Equal(Cast_ready, _page.nowStatus);
        // Auto play keeps a landed fish, so any worth here would mean that it had acted on the
        // fish already sold by hand.
        Assert.Equal(0, Ask().FishWorth);
    }

    // While the shop is open, the play sleeps. An answer of the server that comes then must not be lost.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Auto_play_loses_no_fish_when_its_time_comes_as_the_shop_opens_or_closes(bool opens)
    {
        Hook();
        CV_DataManager.Instance.SetAutoPlay(true);
        _page.SetStatus(Landing);
        WaitFor("the choice", () => Choices.Contains(Keep));
        // The moment at which auto play makes its choice, reckoned from when the buttons came up.
        double due = Time.Now + CV_App.Instance.GetGlobal(CV_Enum.eGlobal.AUTO_LANDING_CLOSE_TIME);
        while (Top() != _page) FlowNavigation.Instance.Pop();
        // To close the shop at the due moment it must be open beforehand; in the other row it
        // opens just then.
        if (!opens) ShopViewController.GoTo(ShopType.Currency);
        // Stops within one step of the due time. The small allowance keeps a rounding error from
        // making the wait run a step too far.
        WaitFor("the last moment", () => Time.Now + Time.Step >= due - 0.001);
        if (opens) ShopViewController.GoTo(ShopType.Currency);
        WaitFor("the shop", () => Top() is ShopViewController { IsVisible: true });
        FlowNavigation.Instance.Pop();
        // Exactly one fish: none would mean that the choice or its answer was lost, and two that
        // it was made twice.
        WaitFor("the kept fish", () => GameIoc.FishTankViewModel.GetHaveFishList().Count == 1);
    }

    /// <summary>
    /// Read anew at each call, so two calls can give different views once the host has run or
    /// something was closed. It throws if the history is empty.
    /// </summary>
    static ViewController Top() => FlowNavigation.Instance.History[^1].uiEntity!;
}
