/*
 * Tests how the client sends a request, repeats it, reports its failure and gives the service
 * object back. A ScriptedServer gives the replies a test has lined up and keeps the raw text of
 * the requests. Ask sends a lobby request whose callbacks write to _seen, and Follow runs the game
 * until the request ends, answers message boxes on the way and returns the whole record as one
 * string. The order of words in that string is what most of the tests compare. The last test uses
 * a real GameServer in place of the script.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;
using static Brinecast.Tests.ScriptedServer;

namespace Brinecast.Tests;

public sealed class RequestTests : GameTest, ILoadingStepper
{
    /// <summary>
    /// This body is 13 bytes long. The row that announces a length of 99 relies on it when it
    /// replaces "Length: 13", so a change here has to be made there too.
    /// </summary>
    const string Good = """{"code":1000}""";

    readonly ScriptedServer _server = new();
    /// <summary>
    /// Callbacks and boxes are noted here in the order in which they happen. Follow adds to the
    /// list without emptying it, so a test with several requests sees them all unless it clears the
    /// list.
    /// </summary>
    readonly List<string> _seen = [];

    /// <summary>
    /// The three methods do nothing. The class implements the interface only so that it can pass
    /// itself to CV_PoolManager.Init below.
    /// </summary>
    void ILoadingStepper.StartLoading() { }
    void ILoadingStepper.SetLoadingStep(float progress) { }
    void ILoadingStepper.FinishLoading() { }

    public RequestTests()
    {
        Interface.Load();
        CV_App.Instance.serverUrl = _server.Address;
    }

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// A box that is still in the history but no longer visible counts as none, so one that is
    /// closing is not answered twice.
    /// </summary>
    static BasePopup? Box => FlowNavigation.Instance.GetHistoryUiEntity<BasePopup>("Popup") is { IsVisible: true } box ? box : null;

    // Follows a request to its end, answers each message box as told (o: its button, b: the back key), and writes down what happened.
    string Follow(WaitForResponse task, string answers = "")
    {
        int next = 0;
        while (true)
        {
            // Stops at whichever comes first, the end of the request or a box. The limit turns a
            // request that hangs into a failure with a clear message.
            Assert.True(Host.RunUntil(() => !task.KeepWaiting || Box != null, 30), "The request does not end.");
            if (Box is not { } box) break;
            _seen.Add("box");
            // With no answers left the box stays open and its name is the last word of the result.
            // The request must have ended all the same, as the assertion after the loop demands.
            if (next == answers.Length) break;
            if (answers[next++] == 'o') box.BtnOk();
            else box.OnBackKey();
            // Lets the pressed box disappear before the next look, which would otherwise count it
            // again.
            Host.Run(0.5f);
        }
        Assert.False(task.KeepWaiting);
        return string.Join(", ", _seen);
    }

    /// <summary>
    /// No OnError handler is set here, since whether the caller handles errors changes what the
    /// game itself shows. Tests that need one add it to the returned task.
    /// </summary>
    WaitForResponse<LobbyService.ResponseContext> Ask() => LobbyService.Spawn().Request()
        .OnSuccess(reply => _seen.Add($"success {reply.code}"))
        .OnSuccessContinueWith(() => _seen.Add("then"))
        .OnErrorContinueWith(() => _seen.Add("after error"));

    // Each row: the server's answers one after the other, what the player presses in message boxes, whether the caller handles errors, what has to
    // happen, and how often the request is sent.
    public static TheoryData<string[], string, bool, string, int> Exchanges => new()
    {
        { [Reply(Good)], "", true, "success 1000, then", 1 },
        { ["", Reply(Good)], "", true, "success 1000, then", 2 },
        { ["", ""], "", true, "error 0, after error", 2 },
        // When no reply comes at all, no message box opens: telling the player is left to the caller.
        { ["", ""], "", false, "after error", 2 },
        { [Reply(Good, 500), Reply(Good)], "o", true, "box, success 1000, then", 2 },
        { [Reply("<html>Bad gateway</html>", 502)], "b", true, "box, error 0, after error", 1 },
        { [Reply("<html>Welcome to this hotel</html>")], "b", true, "box, error 0, after error", 1 },
        { [Reply("")], "b", true, "box, error 0, after error", 1 },
        { [Reply("""{"code":1000,"player":{"le""")], "b", true, "box, error 0, after error", 1 },
        { [Reply(Good).Replace("Length: 13", "Length: 99"), Reply(Good)], "", true, "success 1000, then", 2 },
        // A lost reply is followed by one silent try only, so the second lost one ends the request.
        { ["", Reply("", 503), ""], "o", true, "box, error 0, after error", 3 },
        { [Reply("""{"code":1390}""")], "", true, "error 1390, after error", 1 },
        { [Reply("""{"code":1390}""")], "", false, "box", 1 },
        { [Reply("""{"code":401}""")], "", true, "error 401, after error", 1 },                     // the login has ended while the game still loads
    };

    /// <summary>
    /// Runs each row above from the first send to the end and then looks at what is left behind: no
    /// blocked input, no loading sign, and a service that is back in the pool.
    /// </summary>
    [Theory]
    [MemberData(nameof(Exchanges))]
    public void Every_exchange_ends_and_gives_its_service_back(string[] replies, string answers, bool handlesErrors, string expected, int sends)
    {
        _server.Say(replies);
        var task = Ask();
        Assert.True(Stage.Current.IsBlocked);                        // a double tap must not ask for the same thing twice
        // The handler can still be added after the request has been made, because nothing is
        // answered until Follow moves the game on.
        if (handlesErrors) task.OnError(reply => _seen.Add($"error {reply.code}"));
        Assert.Equal(expected, Follow(task, answers));
        Assert.Equal(sends, _server.Requests.Count);
        // All sends of one request carry the same id, so a repeated one can be recognised as the
        // same request.
        Assert.Single(_server.Requests.Select(IdOf).Distinct());
        Assert.False(Stage.Current.IsBlocked || CV_UiManager.Instance.innerLoading.Active);
        AssertIsBack<LobbyService>();
    }

    [Fact]
    public void A_touch_that_nothing_hears_shows_that_the_game_waits()
    {
        var screen = CV_UiManager.Instance;
        using (CV_UiManager.BlockInput())
        {
            World.Input.Finger.Press();
            Host.Step();
            // The sign must stay as long as someone still blocks the input, even when another
            // party switches it off. After the block has ended, the same call takes it away.
            screen.SetLoading(false);                                // as the reply to another request does
            Assert.True(screen.innerLoading.Active);
        }
        screen.SetLoading(false);
        Assert.False(screen.innerLoading.Active);
    }

    /// <summary>
    /// Both ways show one box, but at different moments. An empty 503 reply opens it within the
    /// request, so the default handler adds none. With two lost replies the request ends first, and
    /// the handler then opens the box.
    /// </summary>
    [Theory, InlineData(true, "box, after error"), InlineData(false, "after error, box")]
    public void A_lost_connection_is_told_once(bool hasReply, string expected)
    {
        _server.Say(hasReply ? [Reply("", 503)] : ["", ""]);
        Assert.Equal(expected, Follow(Ask().OnError(reply => NetworkService.DefaultErrorHandler(reply)), "b"));
    }

    /// <summary>
    /// Single makes the test fail if a request has no id line or more than one.
    /// </summary>
    static string IdOf(string request) => request.Split("\r\n").Single(line => line.StartsWith(WireHeader.RequestId));

    /// <summary>
    /// If a service were given back twice, the pool could hand the same object to two callers. Two
    /// spawns in a row must therefore differ.
    /// </summary>
    static void AssertIsBack<T>() where T : class, ProtocolServiceBase, new()
    {
        var idle = ProtocolServicePool.Spawn<T>();
        Assert.NotSame(idle, ProtocolServicePool.Spawn<T>());
        ProtocolServicePool.Despawn(idle);
    }

    [Theory]
    [InlineData(401, true)]
    [InlineData(9999, true)]
    [InlineData(1083, false)]
    [InlineData(1091, false)]
    public void Special_codes_are_the_games_own_business_once_it_has_loaded(int code, bool restarts)
    {
        // After this call the game counts as loaded. Without it a code such as 401 goes to the
        // caller, as in the rows of Exchanges.
        CV_PoolManager.Instance.Init(this, 0, 1);
        _server.Say(Reply($$"""{"code":{{code}}}"""));
        var task = Ask().OnError(_ => _seen.Add("error"));
        // The box is the only thing noted: neither the error handler nor the continuation runs,
        // and the task keeps code 0, so the caller learns nothing of the special code.
        Assert.Equal("box", Follow(task));
        Assert.Equal(0, task.code);
        Assert.Equal(restarts, CV_App.Instance.isAppRestart);
        Box!.OnBackKey();
        Assert.False(CV_App.Instance.isAppRestart);                                                // so that the game can ask for a restart again
        // The back key closes the box for the other codes, but for 1091 it stays.
        Assert.Equal(code == 1091, Box != null);
        if (code != 1083) return;
        // For 1083 the back key has only closed the box. A second round shows that its button
        // quits the program.
        _server.Say(Reply("""{"code":1083}"""));
        Follow(Ask());
        Box!.BtnOk();
        Assert.True(World.IsQuitting);
    }

    [Fact]
    public void The_token_goes_along_except_with_the_login_and_badges_come_back()
    {
        // Each reply may bring a new token in its fft header, in either case of letters and even
        // along with an error code. The second request therefore sends "one" and the third "two",
        // while both logins send none.
        _server.Say(
            Reply(Good, headers: "fft: one\r\n"),
            Reply("""{"code":1390}""", headers: "FFT: two\r\nntf-gb: 9\r\n"),
            Reply(Good, headers: "ntf-gb: 3\r\nntf-ms: many\r\n"),
            Reply(Good));
        Follow(GameRunService.Spawn().Request());
        Follow(Ask().OnError(_ => { }));
        // The count of 9 came with a failed reply and is not taken over. The 3 of the next success
        // is.
        Assert.Equal(0, GameIoc.PlayerViewModel.MailCount.Value);
        Follow(Ask());
        Follow(GameRunService.Spawn().Request());
        Assert.Equal(
            [null, "one", "two", null],
            _server.Requests.Select(request => request.Split("\r\n").FirstOrDefault(line => line.StartsWith("fft: "))?[5..]));
        // The installation's secret goes the other way round: with the two logins and not with the
        // lobby requests.
        Assert.Equal([true, false, false, true], _server.Requests.Select(request => request.Contains(WireHeader.InstallSecret)));
        Assert.All(_server.Requests, request => Assert.Contains("Content-Type: application/json\r\n", request));
        // "many" is no number, so the mission count stays at 0 and the mail count beside it is
        // still read.
        Assert.Equal((3, 0), (GameIoc.PlayerViewModel.MailCount.Value, GameIoc.PlayerViewModel.MissionRewardCount.Value));
    }

    [Fact]
    public void Neither_secret_nor_token_follow_a_redirect()
    {
        using var stranger = new ScriptedServer();
        // Status 307 asks a client to repeat the same request, body included, at another address.
        // The game must treat it as a failure, and the stranger must not receive anything.
        _server.Say(Reply("", 307, $"Location: {stranger.Address}/gameRun\r\n"));
        Assert.Equal("box, error 0", Follow(GameRunService.Spawn().Request().OnError(reply => _seen.Add($"error {reply.code}")), "b"));
        Assert.Empty(stranger.Requests);
    }

    // The client's tables may lack a fish that the server sends. It could never be shown, so that answer counts as a failure.
    [Fact]
    public void A_success_without_its_parts_or_with_unknown_ones_is_a_failure()
    {
        // Whether a fish or an item is known is judged by these tables, so they have to be there
        // before the first reply.
        TableSet.Published = ServerTables.Read();
        const string bite = """{"code":1000,"player":{},"biteFish":{"bait_fish_idx":1,"bite_fish":{"fish_idx":NN}}}""";
        _server.Say(Reply(Good), Reply(bite.Replace("NN", "99")), Reply(bite.Replace("NN", "2")));
        // The first reply lacks its parts and the second names fish 99, so each opens a box and is
        // tried again. Fish 2 is known and ends the request with success.
        Assert.Equal("box, box, success", Follow(BitingFishService.Spawn().Request().OnSuccess(_ => _seen.Add("success")), "oo"));

        const string landing = """{"code":1000,"player":{},"partner_status":{},"after_landing":{},"drop_items":[null,{"item_idx":NN}]}""";
        _seen.Clear();
        // Item 99 is unknown and spoils the whole reply, whereas the null in the list is merely
        // dropped. The good reply therefore leaves one item of two.
        _server.Say(Reply(landing.Replace("NN", "99")), Reply(landing.Replace("NN", "5101")));
        Assert.Equal(
            "box, 1 item",
            Follow(FishingSuccService.Spawn().Request().OnSuccess(reply => _seen.Add($"{reply.drop_items.Count} item")), "o"));
    }

    [Fact]
    public void A_reply_announces_the_missions_it_finished()
    {
        _ = CV_DataManager.Instance;
        _server.Say(Reply("""{"code":1000,"perform_missions":[{"mission_idx":1,"state":1},null,{"mission_idx":2,"state":2}]}"""));
        Follow(Ask());
        // Only the mission with state 2 is announced. The one with state 1 and the null entry are
        // passed over.
        Assert.Equal([2], CV_DataManager.Instance.missionData.notifyCompleteMissionList.Select(mission => mission.mission_idx));
    }

    [Fact]
    public void A_callback_that_throws_is_told_and_ends_only_itself()
    {
        _server.Say(Reply(Good));
        Follow(LobbyService.Spawn().Request().OnSuccess(_ => throw new InvalidOperationException("a slip of the pen")), "o");
        ExpectError("a slip of the pen");
        // "then" is missing because the handler that Ask would have added is not set here. The box
        // tells of the exception, and the service still returns to the pool.
        Assert.Equal(["box"], _seen);
        AssertIsBack<LobbyService>();
    }

    [Fact]
    public void Without_a_network_the_player_is_asked_until_there_is_one()
    {
        bool isThere = false;
        // Names under .invalid never resolve, so a request that is really sent fails without any
        // reply.
        CV_App.Instance.serverUrl = "http://server.invalid";
        NetworkService.Instance.IsNetworkAvailable = () => isThere;
        var task = Ask().OnError(reply => _seen.Add($"error {reply.code}"));
        // While there is no network, each press of the button leads to another question. These two
        // boxes are answered here and so do not appear in _seen.
        for (int i = 0; i < 2; i++)
        {
            Assert.True(Host.RunUntil(() => Box != null, 1));
            Box!.BtnOk();
            Host.Run(0.5f);
        }
        isThere = true;
        // The third box is answered once the network is there. The request then goes out and fails
        // at the unknown name, which ends it with error 0 and no further box.
        Assert.Equal("box, error 0, after error", Follow(task, "o"));
    }

    [Fact]
    public void Bodies_are_enciphered_and_a_wrong_key_is_a_failure()
    {
        var (app, iv) = (CV_App.Instance, Convert.ToBase64String(new byte[16]));
        app.Build = new() { CryptoKey = Convert.ToBase64String(new byte[32]), CryptoIV = iv };
        _server.Say(Reply(AES.Encode(Good, iv, app.Build.CryptoKey)));
        Follow(Ask());
        // The body begins after the first empty line of the request. Deciphered, it is the empty
        // object, as a lobby request has no fields to send.
        Assert.Equal("{}", AES.Decode(_server.Requests[0].Split("\r\n\r\n")[1], iv, app.Build.CryptoKey));
        app.Build = new() { CryptoKey = "no key", CryptoIV = iv };
        // The first half of this text is left from the good request. With the unusable key the
        // second one ends in an error before anything is sent, so the server still has a single
        // request.
        Assert.Equal("success 1000, then, error 0, after error", Follow(Ask().OnError(reply => _seen.Add($"error {reply.code}"))));
        Assert.Single(_server.Requests);
    }

    [Fact]
    public void A_new_installation_logs_in_to_the_local_server_and_fishes()
    {
        TableSet.Published = ServerTables.Read();
        using var server = GameServer.Start(new()
        {
            DataFile = Path.Combine(Profile.Folder, "server.db"), Tables = TableSet.Published, Clock = World.Clock
        });
        CV_App.Instance.serverUrl = server.Address;
        // Sends a request that has to succeed: an error fails the test with the server's code and
        // message, otherwise the reply's content is returned.
        T Answer<T>(WaitForResponse<T> task) where T : ResponseContextBase, new()
        {
            Follow(task.OnError(reply => Assert.Fail($"{reply.code}: {reply.message}")));
            return task.GetResponseContext()!;
        }

        // The same login is sent twice. Before the account exists it is refused with
        // UnknownAccount, and after the registration it returns the made-up name.
        var login = GameRunService.Spawn();
        login.Context.id = CV_SystemInformation.USER_ID;
        var refused = login.Request().OnError(_ => { });
        Follow(refused);
        Assert.Equal(ResultCode.UnknownAccount, refused.code);
        var account = NewAccountService.Spawn();
        (account.Context.id, account.Context.nickname) = (CV_SystemInformation.USER_ID, NameRules.MakeUp());
        Answer(account.Request());
        Assert.Equal(WireTime.Write(World.Clock.GetUtcNow().DateTime), Answer(LobbyService.Spawn().Request()).server_time);
        var bite = BitingFishService.Spawn();
        (bite.Context.ig_type, bite.Context.stage_idx) = (1, 501);
        Assert.NotNull(Answer(bite.Request()).biteFish);
        Assert.StartsWith("Angler", Answer(login.Request()).nickname);
    }
}
