/*
 * Feeds player records, reminders and server times into the game's singletons and checks what they
 * hold once time has passed. Time moves in two ways: Host.Run and Host.Step let the game take
 * steps, while Clock.Advance between SetPaused(true) and SetPaused(false) is time in which it
 * takes none. Singletons are found through the current World, so a second World with the same
 * Profile acts as a restart that knows only what is on the disk. Some tests touch an Instance
 * early, because it has to exist before the pause or message it should notice.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using R3;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

public class PlayerTests : GameTest
{
    /// <summary>
    /// Looked up at each use rather than kept, since InstallViewModel replaces the view model.
    /// </summary>
    static PlayerViewModel Player => GameIoc.PlayerViewModel;
    static PlayerData Data => CV_DataManager.Instance.playerData;

    /// <summary>
    /// xUnit creates the class anew for each test, so the tables are in place before any of them
    /// sends a record.
    /// </summary>
    public PlayerTests() => TableSet.Published = ServerTables.Read();

    [Fact]
    public void A_player_record_reaches_all_that_screens_show()
    {
        Player.UpdatePlayer(new()
        {
            level = 3, exp = 250, tier = 2, coin = 70, hook = 17, hook_charge_remain = 100, nickname = "Wren", bag_size = 35, bag_count = 1
        });
        // The record counts experience over all levels, the screens only within the current one:
        // level 3 begins at 200, so 250 is shown as 50 of 100.
        Assert.Equal((3, 50, 100), (Data.PlayerLevel.CurrentValue, Data.PlayerExp.CurrentValue, Data.PlayerMaxExp.CurrentValue));
        Assert.Equal(
            (70, 17, 20, 2, "Wren"),
            (Player.GetCoin(), Player.GetHook(), Player.MaxHook.CurrentValue, Data.GetPlayerTier(), Data.nickName));
        Assert.Equal((35, 1), (Data.GetInventorySlotCount(), Data.GetInventorySlotAddTimes()));

        // 3 hooks are missing: the next one comes in 100 seconds, the other two 600 seconds later each.
        var reminder = LiveOpsWrapper.Instance.GetLocalPushData(ePushId.FullHook)!;
        Assert.Equal(1300, (reminder.PushTime - CV_Time.GetNowUtc()).TotalSeconds);
        // With 20 hooks none is missing, so this update also has to take the reminder back.
        Player.UpdatePlayer(new() { level = 99, exp = 4950, hook = 20 });
        Assert.Null(LiveOpsWrapper.Instance.GetLocalPushData(ePushId.FullHook));
        // The table ends at level 50, so any higher level counts as that.
        Assert.Equal((50, 50, 100), (Data.PlayerLevel.CurrentValue, Data.PlayerExp.CurrentValue, Data.PlayerMaxExp.CurrentValue));
    }

    /// <summary>
    /// The next hook is 10 seconds away and later ones 600 each. After 610 seconds two have come
    /// and a full 600 remain. In the fourth case the timer keeps its rhythm at the limit: 1890
    /// seconds after the first hook are three rounds and 90 seconds, which leaves 510. Above the
    /// limit it stands still at 10.
    /// </summary>
    [Theory]
    [InlineData(5, 11, 6, 599)]
    [InlineData(5, 610, 7, 600)]
    [InlineData(5, 9, 5, 1)]
    [InlineData(19, 1900, 20, 510)]                      // no more come back than the player can have
    [InlineData(25, 1900, 25, 10)]                       // more were bought, and those stay
    public void Hooks_come_back_while_the_window_is_away(int hooks, int secondsAway, int hooksAfter, int remainAfter)
    {
        // The app has to exist and have taken a step before the window goes away, or nobody would
        // be there to count the time.
        _ = CV_App.Instance;
        Host.Step();
        CV_App.Instance.Parsing_server_time("2026-07-01 08:00:00");
        Player.UpdatePlayer(new() { level = 1, hook = hooks, hook_charge_remain = 10 });
        World.SetPaused(true);
        World.Clock.Advance(TimeSpan.FromSeconds(secondsAway));
        World.SetPaused(false);
        Assert.Equal((hooksAfter, remainAfter), (Player.GetHook(), Player.hookChargeRemainTime));
        // The server's time must have moved on by the time away too, not only the hooks.
        Assert.Equal(new DateTime(2026, 7, 1, 8, 0, 0).AddSeconds(secondsAway), CV_Util.GetNowDateTime());
    }

    [Fact]
    public void Hooks_come_back_while_the_computer_sleeps()
    {
        _ = CV_App.Instance;
        Host.Step();
        Player.UpdatePlayer(new() { level = 1, hook = 5, hook_charge_remain = 10 });
        var pace = new Pace(World);
        int steps = World.Frame;
        pace.Follow(TimeSpan.FromSeconds(4));                        // a few seconds are a slow moment, not a sleep
        // The next hook needs 10 seconds, and only 4 have passed.
        Assert.Equal(5, Player.GetHook());
        Assert.InRange(World.Frame - steps, 1, 10);                  // the game doesn't rush to catch up with all of them
        pace.Follow(TimeSpan.FromHours(8));
        // The 15 missing hooks take 10 + 14 * 600 = 8410 seconds, far less than 8 hours, so the
        // limit of 20 is reached.
        Assert.Equal(20, Player.GetHook());
    }

    [Fact]
    public void A_reminder_comes_at_its_hour_also_when_the_window_was_away()
    {
        LiveOpsWrapper.Instance.RegisterLocalPush("Hronk.", 100, ePushId.FullHook);
        World.SetPaused(true);
        World.Clock.Advance(TimeSpan.FromSeconds(90));
        World.SetPaused(false);
        // 90 seconds away and 9 of play make 99, one short of the hour; the 2 seconds below pass
        // it.
        Host.Run(9);
        Assert.NotNull(LiveOpsWrapper.Instance.GetLocalPushData(ePushId.FullHook));
        Host.Run(2);
        Assert.Null(LiveOpsWrapper.Instance.GetLocalPushData(ePushId.FullHook));
    }

    [Fact]
    public void A_reminder_outlasts_the_game_unless_it_fell_due_meanwhile()
    {
        LiveOpsWrapper.Instance.RegisterLocalPush("Tea!", 100, ePushId.MastercupStart);
        LiveOpsWrapper.Instance.RegisterLocalPush("Hronk.", 300, ePushId.CompletePartnerFishing);
        // The new World starts 200 seconds later: the reminder for 100 is overdue and dropped, the
        // one for 300 is still to come and goes after another 101.
        using var next = new World(new GameClock(World.Clock.GetUtcNow().AddSeconds(200)));
        next.Set(Profile);
        Assert.Equal([ePushId.CompletePartnerFishing], LiveOpsWrapper.Instance.LocalPushes.Select(push => push.Item1));
        new HeadlessHost(next).Run(101);
        Assert.Empty(LiveOpsWrapper.Instance.LocalPushes);
    }

    // Reminders have to be on the disk at any time, as the game may crash.
    [Fact]
    public void Reminders_are_written_down_as_they_change()
    {
        // A new wrapper knows only what it reads from the disk, whereas Instance would answer from
        // memory.
        IEnumerable<ePushId> Written() => new LiveOpsWrapper().LocalPushes.Select(push => push.Item1);
        LiveOpsWrapper.Instance.RegisterLocalPush("Tea!", 100, ePushId.MastercupStart);
        LiveOpsWrapper.Instance.RegisterLocalPush("Hronk.", 300, ePushId.CompletePartnerFishing);
        Assert.Equal([ePushId.MastercupStart, ePushId.CompletePartnerFishing], Written());
        LiveOpsWrapper.Instance.UnregisterLocalPush(ePushId.MastercupStart);
        Assert.Equal([ePushId.CompletePartnerFishing], Written());
    }

    /// <summary>
    /// Takes the place of the desktop's notices and writes down, in order, what is shown and what
    /// is taken back.
    /// </summary>
    sealed class Desk : DesktopNotices
    {
        /// <summary>
        /// Notices can arrive while the game takes no steps and the test's own thread is waiting,
        /// so the queue has to bear several threads.
        /// </summary>
        public readonly System.Collections.Concurrent.ConcurrentQueue<string> Told = [];

        public override Task<bool> Show(ePushId id, string title, string text)
        {
            Told.Enqueue(text);
            return Task.FromResult(true);
        }

        public override void TakeBack(ePushId id) => Told.Enqueue($"not {id}");
    }

    [Fact]
    public void Who_is_busy_elsewhere_is_told_by_the_desktop_and_only_once()
    {
        Interface.Load();
        var desk = new Desk();
        // Set before the service is first asked for, so that it has this desk from its first step
        // on.
        World.Set<DesktopNotices>(desk);
        _ = PushNotificationService.Instance;
        Host.Step();
        CV_Platform.Instance.SavePushOnOff(false);                   // so nothing is told, neither by the desktop nor in the window
        LiveOpsWrapper.Instance.RegisterLocalPush("Tea!", 1, ePushId.FullHook);
        World.Clock.Advance(TimeSpan.FromSeconds(1));
        World.SetPaused(true);
        // Nothing is expected here, so the wait runs its full 100 milliseconds to give a wrong
        // notice the time to show up.
        SpinWait.SpinUntil(() => !desk.Told.IsEmpty, 100);
        World.SetPaused(false);
        Host.Run(1);
        Assert.Equal((true, false), (desk.Told.IsEmpty, CV_UiManager.Instance.notifyMessage.Active));

        CV_Platform.Instance.SavePushOnOff(true);
        LiveOpsWrapper.Instance.RegisterLocalPush("Hronk.", 1, ePushId.FullHook);
        LiveOpsWrapper.Instance.RegisterLocalPush("Push/Push_MasterCup_Start", 100, ePushId.MastercupStart, "MasterCup/MasterCup_Title_1");
        World.SetPaused(true);                                       // a minimised game takes no steps
        // Here the test neither steps the game nor moves its clock, so the notice must come by
        // itself in real time. The 30 seconds are only a limit for slow machines.
        Assert.True(SpinWait.SpinUntil(() => !desk.Told.IsEmpty, 30_000));
        World.SetPaused(false);
        World.Get<Screen>().IsInFront = false;                       // another window is in front of the game
        Host.Run(102);
        // The first notice is told once and taken back after the return. The second was registered
        // by the key of its text and is told translated, by the desktop, because the window runs
        // but isn't in front.
        Assert.Equal(["Hronk.", $"not {ePushId.FullHook}", "The Long Pull has begun!"], desk.Told);
        Assert.False(CV_UiManager.Instance.notifyMessage.Active);
        World.Get<Screen>().IsInFront = true;
        LiveOpsWrapper.Instance.RegisterLocalPush("Hronk.", 1, ePushId.FullHook);
        Host.Run(2);
        Assert.True(CV_UiManager.Instance.notifyMessage.Active);
    }

    [Fact]
    public void Whoever_comes_back_to_the_lobby_after_long_is_asked_once_to_start_anew()
    {
        Interface.Load();
        // An empty scene is enough, as only its name has to be the current one.
        World.Scenes.Register(nameof(eScene.Lobby), () => { });
        World.Scenes.Load(nameof(eScene.Lobby));
        _ = CV_App.Instance;
        Host.Run(1);
        void Leave(int minutes)
        {
            World.SetPaused(true);
            World.Clock.Advance(TimeSpan.FromMinutes(minutes));
            World.SetPaused(false);
        }

        Leave(29);
        Assert.Empty(FlowNavigation.Instance.History);
        Leave(31);
        Leave(31);
        // 29 minutes are too short to be asked and 31 are long enough. The second absence of 31
        // minutes must not put another question on top of the first.
        Assert.Single(FlowNavigation.Instance.History);
        Assert.True(CV_App.Instance.isAppRestart);
    }

    [Fact]
    public void The_servers_clock_runs_with_the_game_and_a_broken_one_is_replaced_by_ours()
    {
        var app = CV_App.Instance;
        app.Parsing_server_time("2026-07-01 08:00:00");
        Host.Run(90);
        Assert.Equal(new DateTime(2026, 7, 1, 8, 1, 30), CV_Util.GetNowDateTime());
        // This can't be read as a time, so the lead gained from the server is given up and the
        // computer's own clock counts.
        app.Parsing_server_time("soon");
        Assert.Equal(CV_Time.GetNowDateTime(), CV_Util.GetNowDateTime());
    }

    [Fact]
    public void A_new_visit_of_the_title_starts_with_fresh_view_models()
    {
        var (old, profile) = (GameIoc.PlayerViewModel, GameIoc.MyProfileViewModel);
        GameIoc.InstallViewModel();
        Assert.NotSame(old, GameIoc.PlayerViewModel);
        // Without this, view models made anew at each reading would pass the other two checks as
        // well.
        Assert.Same(GameIoc.PlayerViewModel, GameIoc.PlayerViewModel);
        Assert.NotSame(profile, GameIoc.MyProfileViewModel);
    }

    [Fact]
    public void Messages_reach_those_who_listen_for_their_type_until_they_stop()
    {
        var (heard, screen) = (new List<int>(), new object());
        GameMessenger.Instance.Register<int>(screen, heard.Add);
        // Fails on purpose: its exception must neither come out of Send nor keep the other
        // listener from hearing, and is reported as the error expected at the end.
        GameMessenger.Instance.Register<int>(screen, _ => throw new InvalidOperationException("a screen failed"));
        GameMessenger.Instance.Send(1);
        // A long isn't an int, so neither listener is called, although the number would fit.
        GameMessenger.Instance.Send(2L);
        GameMessenger.Instance.Unregister(screen);
        GameMessenger.Instance.Send(3);
        Assert.Equal([1], heard);
        ExpectError("An observer failed");
    }
}
