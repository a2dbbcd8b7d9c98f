/*
 * Starts the game against a real GameServer on this machine and follows it through title, login,
 * loading and name box to the lobby. Begin sets the server's address and starts the entry scene,
 * Host.RunUntil moves the game on until a condition holds, and Restart runs the way a second time.
 * Where something has to go wrong, a MoodyServer in front of the real server gives a set answer
 * for one path a limited number of times. PressNotice answers the message boxes that come up on
 * the way. The data file lies in the test's Profile, so accounts outlast a single server.
 */
using System.Text;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;

namespace Brinecast.Tests;

// The whole way from the start of the program to the lobby, and what the player finds there.
public class StartTests : StartTest
{
    /// <summary>
    /// Two servers started by this in one test open the same server.db, one after the other, and
    /// that is how the second start can find the account again. The fixed seed keeps runs alike.
    /// </summary>
    GameServer StartServer(GameClock clock) => GameServer.Start(new()
    {
        DataFile = Profile.PathOf("server.db"), Tables = ServerTables.Read(), Clock = clock, Seed = 1, SkipsTutorial = true
    });

    // The server inside the game, which gets another address at each start.
    sealed class ServerInside(GameServer server) : OwnServer
    {
        /// <summary>
        /// The test has started the server already, so installation and secret play no part and
        /// only its current address is handed back.
        /// </summary>
        public override Task<string> Start(string installation, string secret) => Task.FromResult(server.Address);
        protected override void SetDamagedAside() { }
    }

    [Fact]
    public void A_new_player_comes_to_the_lobby_and_the_second_start_finds_the_same_account_without_a_question()
    {
        string account;
        // The block ends this server before the second one opens the same data file.
        using (var server = StartServer(World.Clock))
        {
            World.Set<OwnServer>(new ServerInside(server));
            Begin(server.Address);
            Assert.True(Host.RunUntil(() => IsInLobby));
            Assert.Equal((true, 3000), (PlatformService.Instance.Game.IsGuestUser, GameIoc.PlayerViewModel.GetCoin()));
            Assert.NotEmpty(GameIoc.PartnerViewModel.GetPartners());
            account = PlatformService.Instance.UID;
            // Both settings are switched off here, so that the last check can tell stored values
            // from a fresh start.
            CV_Sound.Instance.SaveEffectOnOff(false);
            CV_Vibration.SaveOnOff(false);

            Restart();
        }

        // The second start gets a world of its own, with the clock an hour later and another
        // random seed. It shares the Profile with the first, and through it the server's data
        // file.
        using var next = new World(new GameClock(World.Clock.GetUtcNow().AddHours(1))) { Random = new(2) };
        next.Set(Profile);
        using (var server = StartServer(next.Clock))
        {
            next.Set<OwnServer>(new ServerInside(server));
            // No nickname is given, so if the account were not found the game would stop to ask
            // for one and the lobby would not come.
            Begin(server.Address, nickname: null);
            // Host belongs to the first world, so the new world needs a host that moves it on.
            Assert.True(new HeadlessHost(next).RunUntil(() => IsInLobby));
            Assert.Equal(account, PlatformService.Instance.UID);
            Assert.Equal((false, false), (CV_Sound.Instance.bEffect, CV_Vibration.isActiveVibration));
        }
    }

    [Fact]
    public void The_loading_bar_fills_at_a_restart_too()
    {
        using var server = StartServer(World.Clock);
        Begin(server.Address);
        Assert.True(Host.RunUntil(() => IsInLobby));
        CV_App.Instance.RestartApp();
        // The old lobby has to be gone first; otherwise the sampling below would end at once.
        Assert.True(Host.RunUntil(() => !IsInLobby));
        List<float> shown = [];
        Assert.True(Host.RunUntil(() =>
        {
            // The pattern takes a sample only while the title shows exactly one active bar, so the
            // checks before and after it add nothing.
            if (World.FindComponent<TitleViewController>()?.Object.GetComponentsInChildren<Bar>(includeInactive: false) is [var bar])
                shown.Add(bar.Value);
            return IsInLobby;
        }));
        // Distinct folds the many samples taken while the bar stands still into one. Values up to
        // 0.1 are left out, and the rest must come in this order up to a full bar.
        Assert.Equal([0.82f, 0.84f, 0.88f, 0.92f, 0.96f, 1], shown.Distinct().Where(value => value > 0.1f));
    }

    [Fact]
    public void After_a_restart_as_another_account_nothing_of_the_first_is_left()
    {
        using var server = StartServer(World.Clock);
        Begin(server.Address);
        Assert.True(Host.RunUntil(() => IsInLobby));
        var data = CV_DataManager.Instance;
        var player = data.playerData;
        // From here to the restart each piece of state gets a value that differs from its empty
        // one, such as 3 stars, 2 retries and a radar rate of 7. A value that survives the change
        // of account then shows up in the checks below.
        player.UpdateStageExtra(new()
        {
            stage_extras = [new()
            {
                stage_idx = 501, star_count = 3, clear_rewarded = 1, fish_wrps = [], retry_info = new() { count = 2 },
                predator_rate = new() { rate_0 = 7 },
            }]
        });
        player.SetPredatorRadar(new() { stageIndex = 501, active = true });
        player.SetStageData(TableData.Instance.GetStage(501)!);
        data.missionData.notifyCompleteMissionList.Add(new());
        data.fishData.remainFishHp = 40;
        player.greetedStageListIndex = 4;
        data.inGameType = CV_Enum.eInGameType.MasterCup;

        // This server has a data file of its own and does not know the first account, so the
        // restart leads to a new one.
        using var other = GameServer.Start(new()
        {
            DataFile = Profile.PathOf("other.db"), Tables = ServerTables.Read(), Clock = World.Clock, Seed = 1, SkipsTutorial = true
        });
        Array.Fill(NetworkService.Instance._serverUrl, other.Address);
        Restart();

        // The references are fetched again, because the restart may have put new objects in their
        // place and the old ones would prove nothing.
        data = CV_DataManager.Instance;
        player = data.playerData;
        Assert.Null(player.GetStageFishRecord(501));
        Assert.Equal((0, 0, false), (player.GetStageAchieveStartCount(501), player.GetRetryCount(501), player.IsStageRewardComplete(501)));
        Assert.Equal((0, false), (player.GetRadarRate(501, CV_Enum.eRadarType.Normal), player.GetPredatorRadar(501)!.active));
        Assert.Null(player.GetTbStage());
        Assert.Empty(data.missionData.notifyCompleteMissionList);
        Assert.Equal((0, 0, default), (data.fishData.remainFishHp, player.greetedStageListIndex, data.inGameType));
    }

    /// <summary>
    /// The paths follow the way from the first contact to the loading. The answers cover text that
    /// is no JSON, a refusal with code 2004, and a bare success code 1000 without the data that
    /// should come with it.
    /// </summary>
    [Theory]
    [InlineData("/status", "")]
    [InlineData("/ci", "Hronk.")]
    [InlineData("/gameRun", "{\"code\":2004}")]
    [InlineData("/user/at/reg", "")]
    [InlineData("/lobby", "Hronk.")]
    [InlineData("/lobby", "{\"code\":1000}")]
    [InlineData("/partner/partnerinfoAll", "{\"code\":2004}")]
    [InlineData("/partner/partnerinfoAll", "{\"code\":1000}")]
    public void Whatever_fails_on_the_way_is_told_and_can_be_tried_again(string path, string answer)
    {
        using var server = StartServer(World.Clock);
        using var moody = new MoodyServer(server.Address, path, answer, times: 3);
        Begin(moody.Address);
        int notices = 0;
        Assert.True(Host.RunUntil(() =>
        {
            // Each check does one thing a player could do: press an open notice or, when no box is
            // there and no scene is changing, tap the title's retry button if it is shown.
            if (PressNotice()) notices++;
            else if (!FlowNavigation.Instance.IsChangingScene && World.FindComponent<BasePopup>() == null)
                World.FindComponent<TitleViewController>()?.Buttons()["OnRetry"].FirstOrDefault()?.Tap();
            return IsInLobby;
        }));
        // At least one notice means that the failure was told. The upper limit catches a game that
        // floods the player with boxes.
        Assert.InRange(notices, 1, 4);
    }

    /// <summary>
    /// A needed restart ends the program once the notice is pressed, whereas a server failure lets
    /// the player go on to the lobby, since only one answer is spoiled.
    /// </summary>
    [Theory]
    [InlineData("/status", ResultCode.RestartNeeded, true)]
    [InlineData("/ci", ResultCode.RestartNeeded, true)]
    [InlineData("/ci", ResultCode.ServerFailure, false)]
    public void A_refusal_before_the_loading_is_told_by_the_title_itself(string path, int code, bool ends)
    {
        using var server = StartServer(World.Clock);
        using var moody = new MoodyServer(server.Address, path, $"{{\"code\":{code}}}", times: 1);
        Begin(moody.Address);
        Assert.True(Host.RunUntil(() => World.FindComponent<Popup_UpdateData>() != null));
        Assert.Equal(CV_Localization.GetProtocolResult(code), World.FindComponent<Popup_UpdateData>()!.Info);
        // PressNotice is repeated until it reports a press, because it leaves this notice alone
        // while a scene is still changing.
        Assert.True(Host.RunUntil(PressNotice));
        Assert.True(ends ? World.IsQuitting : Host.RunUntil(() => IsInLobby));
    }

    /// <summary>
    /// The host comes once bare and once with scheme and closing slash. With the port added, both
    /// must become exactly the server's address.
    /// </summary>
    [Theory]
    [InlineData("127.0.0.1")]
    [InlineData("http://127.0.0.1/")]
    public void The_first_server_leads_to_the_games_own_however_it_writes_its_host(string host)
    {
        using var server = StartServer(World.Clock);
        string answer = $$"""{"code":1000,"gs_host":"{{host}}","gs_port":{{new Uri(server.Address).Port}}}""";
        using var first = new MoodyServer(server.Address, "/status", answer, times: 1);
        Begin(first.Address);
        Assert.True(Host.RunUntil(() => IsInLobby));
        Assert.Equal(server.Address, CV_App.Instance.serverUrl);
    }

    [Theory]
    [InlineData("OnClickMyAccount", "Robin")]
    [InlineData("OnClickGuest", "Robin")]
    [InlineData("OnClickOtherAccount", "Odile")]
    public void The_hidden_buttons_of_the_login_lead_in_as_well(string button, string player)
    {
        using var server = StartServer(isDeveloper: true);
        // Odile's account must exist on the server before the game logs in as her.
        using (var other = new Angler(server.Address)) other.Succeed(new NewAccountService { Context = { id = other.Id, nickname = "Odile" } });
        // The one refused login keeps the game at the title, where the login buttons are. The
        // short wait further down shows that it does not go on by itself.
        using var moody = new MoodyServer(server.Address, "/gameRun", "{\"code\":2004}", times: 1);
        Begin(moody.Address);
        Assert.True(Host.RunUntil(PressNotice));
        Assert.False(Host.RunUntil(() => IsInLobby, 3));
        var title = World.FindComponent<TitleViewController>()!;
        Assert.False(title.Buttons().Contains(button));

        // Buttons() does not list the hidden button, so it is searched among all children by the
        // name of its handler and called directly.
        title.Object.GetComponentsInChildren<Button>().Find(hidden => hidden.Click?.Method.Name == button)!.Click!();
        Host.Run(1);
        // The name is typed in all three cases but changes only the last one. The first two must
        // still lead to Robin.
        World.Input.Type("Odile\n");
        Assert.True(Host.RunUntil(() => IsInLobby));
        Assert.Equal(player, CV_DataManager.Instance.playerData.nickName);
    }

    [Fact]
    public void From_the_second_start_on_the_other_games_come_before_the_harbour_whatever_their_luck()
    {
        byte[] list = [];
        // The site answers /more with the list and any other path with a tiny picture. The list is
        // filled afterwards, because it contains the site's own address, and the handler reads the
        // variable at each request.
        using var site = new Site(http => Site.Send(http, http.Request.Path == "/more" ? list : new Pixels(2, 2).Encode()));
        string address = site.Address;
        var games = Enumerable.Range(0, MoreManager.Shown).Select(i => $$"""{"AOS_PACKAGE":"game{{i}}","IMG_URL":"{{address}}{{i}}"}""");
        // With a rate of 0 chance alone would not bring the games up, which is the luck that the
        // test's name speaks of.
        list = Encoding.UTF8.GetBytes($$"""{"RATE":"0","PACKAGE":[{{string.Join(",", games)}}]}""");
        using var server = StartServer(World.Clock);
        CV_App.Instance.Build = new() { MoreGamesUrl = address + "more" };
        Begin(server.Address);
        // The first start comes to the lobby with no such screen in the way. Waiting for
        // IsComplete makes sure that the list and its pictures are there for the second.
        Assert.True(Host.RunUntil(() => IsInLobby && MoreManager.Instance.IsComplete));

        CV_App.Instance.RestartApp();
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPopup(ePopupUi.MoreSceneUI)));
        // The screen holds the player up until the back key closes it.
        Assert.False(Host.RunUntil(() => IsInLobby, 10));
        FlowNavigationHelper.BackKey();
        Assert.True(Host.RunUntil(() => IsInLobby));
    }

    [Fact]
    public void An_account_that_is_being_deleted_is_called_by_its_name_and_goes_no_further()
    {
        using var server = StartServer(World.Clock);
        using var moody = new MoodyServer(server.Address, "/gameRun", "{\"code\":1105,\"nickname\":\"Pim\"}", times: 1);
        Begin(moody.Address);
        // The name can only come from the refusal itself, as the game was started with Robin.
        Assert.True(Host.RunUntil(() => World.FindComponent<TitleViewController>()?.Object.GetComponentsInChildren<Label>(includeInactive: false)
            .Any(label => label.Text == "Your Account : Pim") ?? false));
        Assert.False(Host.RunUntil(() => IsInLobby, 10));
    }

    [Fact]
    public void A_new_player_is_asked_for_a_name_until_the_server_takes_one_and_never_again()
    {
        using var server = StartServer(World.Clock);
        using (var other = new Angler(server.Address)) other.Succeed(new NewAccountService { Context = { id = other.Id, nickname = "Pim" } });
        Begin(server.Address, nickname: null);
        // Each pair holds the refusal that opens the round and the name typed after it. The first
        // box says NameNotAllowed, Pim is typed and is taken already, so the second box says
        // NameTaken, and Robin is then accepted.
        foreach (var (refusal, name) in new[] { (ResultCode.NameNotAllowed, "Pim"), (ResultCode.NameTaken, "Robin") })
        {
            Assert.True(Host.RunUntil(() => World.FindComponent<BasePopup>() is { IsVisible: true }));
            Assert.Equal(CV_Localization.GetProtocolResult(refusal), World.FindComponent<BasePopup>()!.Info);
            PressNotice();
            Host.Run(1);
            // The name is typed without a line end, so it stays in the box while the test tries to
            // close it. The line end sent last hands the name in, which works only if the box is
            // still open.
            World.Input.Type(name);
            Host.Run(0.1f);
            FlowNavigationHelper.BackKey();                          // neither the back key nor a tap beside the box closes it
            World.FindComponent<Popup_InputNickName>()!.Buttons()["OnBlind"].Single().Tap();
            Host.Run(1);
            World.Input.Type("\n");
        }
        Assert.True(Host.RunUntil(() => IsInLobby));
        Assert.Equal("Robin", CV_DataManager.Instance.playerData.nickName);
        // The outcome is the last column of the tab-separated log: two tries and a single success.
        Assert.Equal(
            ["Try", "Try", "Success"],
            File.ReadLines(Profile.PathOf("events.log")).Where(line => line.Contains("NickName_Create")).Select(line => line.Split('\t')[^1]));

        Restart();
        Assert.False(Host.RunUntil(() => FlowNavigationHelper.HasPopup(ePopupUi.Popup_InputNickName), 5));
    }

    [Fact]
    public void Players_in_Korean_agree_to_both_documents_once()
    {
        using var server = StartServer(World.Clock);
        CV_App.Instance.SaveLanguage((int)CV_Enum.eLanguage.Korean);
        Begin(server.Address);
        Assert.True(Host.RunUntil(() => World.FindComponent<Popup_AgreeInfoObj>() != null));
        // The two confirm buttons are taken once and keep their order, so agree[0] is the same
        // consent at each tap.
        Button[] agree = [.. World.FindComponent<Popup_AgreeInfoObj>()!.Buttons()["OnClickConfirm"]];
        agree[0].Tap();
        agree[1].Tap();
        agree[0].Tap();                                              // the player takes the first consent back
        Host.Run(3);
        Assert.False(IsInLobby);
        agree[0].Tap();
        Host.Run(1);
        Assert.NotNull(World.FindComponent<Popup_AgreeCompleteInfo>());
        Assert.True(Host.RunUntil(() => IsInLobby));
        // Restart itself asserts that the lobby comes back. Nobody taps a consent this time, so a
        // second question would make it fail.
        Restart();
    }

    [Fact]
    public void Every_button_of_the_lobby_leads_somewhere()
    {
        using var server = StartServer(World.Clock);
        Begin(server.Address);
        foreach (var button in Enum.GetValues<eLobbyMenu>().Where(button => button != eLobbyMenu.Menu))
        {
            // A round may begin only when the lobby is back and no scene is changing; otherwise
            // the button would act on a page that is leaving.
            Assert.True(Host.RunUntil(() => IsInLobby && !FlowNavigation.Instance.IsChangingScene));
            FlowNavigationHelper.GetPageViewController<LobbyViewController>(ePageUi.Lobby_Ui)!.OnBtnMenuType(button);
            Assert.True(Host.RunUntil(() => FlowNavigation.Instance.History[^1].name != nameof(ePageUi.Lobby_Ui), 5), $"{button} does nothing");
            Host.Run(1);
            // A button may lead to another scene or put pages and boxes on top of the lobby. The
            // first needs a scene change to come back, the second is taken off one by one.
            if (World.Scenes.Active.Name != nameof(eScene.Lobby)) FlowNavigationHelper.ChangeScene(eScene.Lobby);
            else
                while (FlowNavigation.Instance.History[^1].name != nameof(ePageUi.Lobby_Ui)) FlowNavigation.Instance.Pop();
        }
    }

    [Fact]
    public void The_status_bar_brings_the_next_hook_and_shows_the_last_amount()
    {
        using var server = StartServer(World.Clock);
        Begin(server.Address);
        Assert.True(Host.RunUntil(() => IsInLobby));
        var player = GameIoc.PlayerViewModel;
        // Three below the maximum leaves room for a charged hook. With 1 left on the timer, the
        // next one falls due during the runs below.
        int hooks = player.MaxHook.CurrentValue - 3;
        player.hookChargeRemainTime = 1;
        player.SetConsumeItem(CV_Enum.eConsumeItem.Hook, hooks);
        player.SetConsumeItem(CV_Enum.eConsumeItem.Coin, 5000);
        Host.Run(0.5f);
        player.SetConsumeItem(CV_Enum.eConsumeItem.Coin, 4321);      // while the shown number still rolls to the last one
        Time.Scale = 0;                                              // game time stands still, as in a paused play
        // The two runs make 1.2 in all, but only 0.5 of it passes with game time moving. The hook
        // can therefore come only if charging does not follow Time.Scale.
        Host.Run(0.7f);
        Time.Scale = 1;
        Assert.Equal((hooks + 1, CV_Define.HOOK_CHARGE_TIME - 1), (player.GetHook(), player.hookChargeRemainTime));
        // Gives the rolling number time to reach 4321, the later of the two amounts.
        Host.Run(1);
        var purses = CV_UiManager.Instance.topInfo.StatusBar.Buttons();
        Assert.Equal(
            ["4321", $"{player.GetConsumeItemCount(CV_Enum.eConsumeItem.Pearl)}", $"{player.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral)}"],
            new[] { "coin", "pearl", "coral" }.Select(purse => purses[purse].Single().Object.GetComponentInChildren<Label>()!.Text));
    }

    /// <summary>
    /// Presses at most one box and tells whether it did, so it can serve as a condition for
    /// RunUntil. An ordinary popup goes first, and the title's own notice, which is another type,
    /// is pressed only when no scene is changing.
    /// </summary>
    bool PressNotice()
    {
        if (World.FindComponent<BasePopup>() is { IsVisible: true } box) box.BtnOk();
        else if (World.FindComponent<Popup_UpdateData>() is { } notice && !FlowNavigation.Instance.IsChangingScene) notice.OnBtnOk();
        else return false;
        return true;
    }
}
