/*
 * Plays the master cups, the ranking seasons and the cup notices through the real pages, with
 * Host.Run moving time on and Press standing for the player's finger. Most tests first set up a
 * state, by a schedule, a grant or a jump of the clock, then open a page and wait until it is
 * there before touching it. The notice tests depend on exact seconds, so the runs inside one test
 * add up. The last two tests need no time at all and check how scores, places and remaining times
 * are put into words.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

public sealed class CupTests : LobbyTest
{
    static MasterCupViewModel Cups => GameIoc.MasterCupViewModel;

    // Each row: the states of the listed cups (0 to come, 1 running, 2 and 3 being counted, 4 over), and the index of the chosen one, -1 for none.
    [Theory]
    [InlineData("4 1 4 0", 1)]
    [InlineData("4 2 3 0", 2)]
    [InlineData("4 4 0", 1)]
    [InlineData("0 0 0 0", 1)]
    [InlineData("0", -1)]
    public void The_page_begins_with_the_cup_that_matters(string states, int chosen)
    {
        // One schedule is made per state, in the order of the string, so "4 2 3 0" gives four cups
        // and the expected 2 is the one with state 3. A finished cup wins over one to come: "4 4
        // 0" gives 1, the later of the two that are over.
        Cups.UpdateMasterCupSchedule([.. states.Split(' ').Select(state => new MasterCupSchedule { status = int.Parse(state), master_cup = new() })]);
        Assert.Equal(chosen, MasterCupViewController.FirstChoice(Cups.GetMasterCupListDesc()));
    }

    [Fact]
    public void A_held_ranking_serves_only_its_own_kind_of_cup()
    {
        var held = CV_DataManager.Instance.masterCupData;
        // Asking twice gives true twice: while no ranking is held, the question alone doesn't make
        // the answer change.
        Assert.True(held.NeedsRanking(0) && held.NeedsRanking(0));
        held.Rankings.Add(new(new()));
        // The order of these calls matters, as the question itself changes what is held. Kind 0 is
        // served from the list, the first question for kind 1 finds the wrong kind, and the second
        // one already counts kind 1 as the kind in hand.
        Assert.Equal((false, true, false), (held.NeedsRanking(0), held.NeedsRanking(1), held.NeedsRanking(1)));
    }

    [Fact]
    public void A_cup_is_entered_from_its_page_and_its_end_leads_back_there()
    {
        Grant(new() { Context = { level = 12, hook = 100 } });
        FlowNavigationHelper.PushPage(ePageUi.MasterCup_Ui);
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.MasterCup_Ui)));
        Host.Run(1);
        // Kept before another cup is picked, so that the later checks compare with the running cup
        // and not with the one last looked at.
        var cup = Cups.GetNowMasterCupDesc()!;
        var cupPage = FlowNavigationHelper.GetPageViewController<MasterCupViewController>(ePageUi.MasterCup_Ui)!;
        Press(cupPage.Object.GetComponentInChildren<ScrollList>()!.ShownCells.First(cell => cell.Middle().X > 0), "Pick");       // an earlier cup
        Press(cupPage, "Result");
        // This relies on the order of MasterCupStatus, in which the states after the running one
        // have greater values.
        Assert.True(Cups.SelectedRanking.Status > MasterCupStatus.IN_PROGRESS);
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        // The button is found by its text, which comes from the same method the page uses for a
        // running cup. It leads back from the earlier cup, so that Enter means the running one.
        Press(cupPage, MasterCupViewController.StatusText(MasterCupStatus.IN_PROGRESS));
        Press(cupPage, "Enter");
        // Until the page exists the left side is null, which equals no status, so the wait simply
        // goes on.
        Assert.True(Host.RunUntil(() =>
            FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui)?.nowStatus == eInGameStatus.Cast_ready));
        var data = CV_DataManager.Instance;
        // The kind and the stage must be those of the running cup, although an earlier cup was
        // chosen on the page in between.
        Assert.Equal(
            (eInGameType.MasterCup, cup.MasterCupType, cup.MasterCups.StageIndex),
            (data.inGameType, data.masterCupType, data.playerData.GetTbStage()!.Index));

        var page = FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui)!;
        Press(page, "OnBtnMasterCupRanking");
        // The ranking button must not put another page on top of the one at sea.
        Assert.Same(page, FlowNavigation.Instance.History[^1].uiEntity);

        FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui);         // the cup's clock must go on after the player has looked at another page
        Host.Run(2);
        FlowNavigationHelper.BackKey();
        // Runs for just the time that is left and 2 s more: with 90 s to go, that is 92 s. The end
        // is thus passed wherever the clock stood before.
        Host.Run((float)(cup.EndDate - CV_Util.GetNowDateTime()).TotalSeconds + 2);
        data.SetAutoPlay(true);
        page.autoPlayer.Follow();
        Host.Run(5);
        Assert.Equal(eInGameStatus.Cast_ready, page.nowStatus);        // auto play doesn't cast behind the message that the cup is over
        data.SetAutoPlay(false);
        // The newest entry of the history is now the message, and confirming it is what leads back
        // to the cup page.
        FlowNavigation.Instance.History[^1].uiEntity!.OnEnterKey();
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.MasterCup_Ui)));
        Host.Run(2);
        Assert.NotEqual(cup.Idx, Cups.GetNowMasterCupDesc()!.Idx);
    }

    [Fact]
    public void The_harbour_tells_of_the_running_season_also_after_a_look_at_an_old_one()
    {
        // Looks up the lobby and its visible labels at each call, so the second call reads what is
        // shown then and not what was found before.
        string[] Told() =>
            [.. World.FindComponent<LobbyViewController>()!.Object.GetComponentsInChildren<Label>(includeInactive: false)
                .Select(label => label.Text)
                .Where(text => text.Contains("season"))];
        string[] running = Told();
        Assert.Single(running);
        FlowNavigationHelper.PushPage(ePageUi.Ranking_Ui);
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Ranking_Ui)));
        Host.Run(1);
        // Must be read before the button is pressed, as the wait below ends when the selected
        // season differs from it.
        int season = GameIoc.RankingViewModel.SelectedSeason!.SeasonIndex;
        Press(World.FindComponent<RankingViewController>()!, "ButtonPrevSeasonPage");
        Assert.True(Host.RunUntil(() => GameIoc.RankingViewModel.SelectedSeason.SeasonIndex != season));
        // Goes back page by page, however many lie above the lobby, and gives each one a second to
        // close.
        while (FlowNavigation.Instance.History[^1].name != nameof(ePageUi.Lobby_Ui))
        {
            FlowNavigationHelper.BackKey();
            Host.Run(1);
        }
        Assert.Equal(running, Told());
    }

    [Fact]
    public void The_prize_of_the_last_season_is_claimed_on_its_own_page()
    {
        CatchFish();
        // The catch is made before the jump, so it counts for a season that is over when the
        // ranking page opens.
        World.Clock.Advance(TimeSpan.FromDays(31));
        FlowNavigationHelper.PushPage(ePageUi.Ranking_Ui);
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Ranking_Ui)));
        Host.Run(1);
        int mails = GameIoc.PlayerViewModel.MailCount.Value;
        var page = World.FindComponent<RankingViewController>()!;
        Press(page, "ButtonPrevSeasonPage");
        Press(page, "ButtonGetRewarded");
        Assert.True(GameIoc.PlayerViewModel.MailCount.Value > mails);
        FlowNavigationHelper.BackKey();                              // closes the notice
        Host.Run(1);
        // Turning to the next season and back makes the page show the old one afresh, so a claimed
        // prize must stay claimed and not just have its button dimmed for the moment.
        foreach (string button in new[] { "ButtonNextSeasonPage", "ButtonPrevSeasonPage" }) Press(page, button);
        Assert.False(page.Buttons()["ButtonGetRewarded"].Single().IsInteractable);
    }

    [Fact]
    public void Notices_are_planned_anew_for_the_cup_that_runs_or_comes_next()
    {
        var banner = CV_UiManager.Instance.notifyMessage;
        Plan(0, begin: 20, end: 50);
        Plan(0, begin: 5, end: 35);                                  // this replaces the earlier plan
        // The cup begins after 300 s. At 295 s nothing may show, and 7 s later, at 302 s, the
        // notice must be there; the replaced plan would have waited until 1200 s.
        Assert.False(IsShown(295));
        Assert.True(IsShown(7));
        Plan(1, begin: -10, end: 20);
        // A running cup is announced 10 minutes before its end. With 20 minutes left that is after
        // 600 s, which lies between 595 and 602.
        Assert.False(IsShown(595));
        Assert.True(IsShown(7));

        // The times are minutes from now, negative for the past. The schedule has to be in place
        // before CheckMasterCupNotify, which plans from it.
        void Plan(int status, int begin, int end)
        {
            var now = CV_Util.GetNowDateTime();
            Cups.UpdateMasterCupSchedule([new()
            {
                status = status,
                begin_date = WireTime.Write(now.AddMinutes(begin)),
                end_date = WireTime.Write(now.AddMinutes(end)),
                master_cup = new(),
            }]);
            banner.CheckMasterCupNotify();
        }

        // Moves the time on before it looks, so the seconds count from the previous call.
        bool IsShown(float after)
        {
            Host.Run(after);
            return banner.Active;
        }
    }

    [Fact]
    public void Both_what_ends_and_what_begins_is_told_in_time_although_the_game_is_held()
    {
        // Read once for all four times, so that one cup ends at the very moment the other begins.
        var now = CV_Util.GetNowDateTime();
        string Minutes(int minutes) => WireTime.Write(now.AddMinutes(minutes));
        Cups.UpdateMasterCupSchedule(
        [
            new() { status = 1, begin_date = Minutes(-25), end_date = Minutes(5), master_cup = new() { mastercup_type = 2 } },
            new() { status = 0, begin_date = Minutes(5), end_date = Minutes(35), master_cup = new() { mastercup_type = 3 } },
        ]);
        var banner = CV_UiManager.Instance.notifyMessage;
        banner.CheckMasterCupNotify();
        Time.Scale = 0;
        Host.Run(298);
        Assert.False(banner.Active);
        var told = new HashSet<string>();
        // The first 4 of these seconds are still held, which carries the time from 298 to 302 s
        // and past the change at 300 s. Then the game runs again, and a look each second catches
        // both messages, while the set drops repeats.
        for (int i = 0; i < 20; i++)
        {
            Time.Scale = i < 4 ? 0 : 1;
            Host.Run(1);
            if (banner.Active) told.Add(banner.Object.GetComponentInChildren<Label>()!.Text);
        }
        // Sorted by text, so the test doesn't fix which message comes first.
        Assert.Equal(["Tape Measure Cup is over.", "The Quick Lunch has begun!"], told.Order());
    }

    [Theory]
    [InlineData(eMasterCupType.TIME_ATTACK, 83456, "1 min 23.46 s", "01:23:456", "1:23:456")]
    [InlineData(eMasterCupType.TIME_ATTACK, 12022, "0 min 12.02 s", "00:12:022", "0:12:022")]
    [InlineData(eMasterCupType.TIME_ATTACK, 59996, "1 min 0.00 s", "00:59:996", "0:59:996")]
    [InlineData(eMasterCupType.BIG_FISH, 12340, "123.4 CM", "123.40cm", "123.40")]
    [InlineData(eMasterCupType.QKX, 1200000, "1,200,000", "1200000", "1200000")]
    public void Each_cup_has_its_own_kind_of_result(eMasterCupType kind, int score, string inLists, string atSea, string withTheFish)
    {
        // A time is in milliseconds: 83456 is 1 min 23.456 s, rounded to 23.46 in lists and kept
        // whole at sea. 59996 shows the carry, as 59.996 s rounds to 60.00 and must read 1 min
        // 0.00 s. A length is in hundredths of a centimetre, so 12340 is 123.40 cm.
        Assert.Equal((inLists, atSea), (CupScore.Text(kind, score), CupScore.ShortText(kind, score)));
        (CV_DataManager.Instance.inGameType, CV_DataManager.Instance.masterCupType) = (eInGameType.MasterCup, kind);
        var record = Templates.Current.Open<LW_InGame_FishingResult_Record>(CV_UiManager.Instance.Object);
        // Only the score is handed over; the kind of cup comes from CV_DataManager, which is why
        // it is set first.
        record.SetDataMasterCup(new() { score = score });
        Assert.Contains(record.Object.GetComponentsInChildren<Label>(), label => label.Text == withTheFish);
    }

    [Fact]
    public void A_short_ranking_still_has_a_hundred_places()
    {
        // Two rows are filled up to 100 places, and place 3 has a number but no row. Without any
        // row the list stays empty and isn't filled up.
        var places = RankingPlace.ListOf(RankingInfoDesc.ListOf([new() { rank = 1 }, new() { rank = 2 }]), eMasterCupType.QKX);
        Assert.Equal((100, 3, null), (places.Count, places[2].Place, places[2].Row));
        Assert.Empty(RankingPlace.ListOf([], eMasterCupType.QKX));
        Assert.Equal("2 h 5 min left", CupScore.TimeLeft(new(1, 2, 5, 30)));
        Assert.Equal(("Ends in 1 day 2 h", "Ends in 2 h 5 min"), (CV_Util.GetEndText(new(1, 2, 5, 30)), CV_Util.GetEndText(new(0, 2, 5, 30))));
    }
}
