/*
 * Plays through signing in to the platform account as a player would, by pressing buttons in the
 * running lobby, and checks what the game, the server and the account file then hold. SignIn fills
 * in the dialog and returns at once. When the sign-in succeeds the game restarts, so a test calls
 * WaitForRestart before it looks at the new state; a refused sign-in or one with a question leaves
 * a popup instead. The account lives in account.json in the profile's account folder, and tests
 * move, block or write that file in advance to bring about the case they need.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// The account that a player has on this computer, with achievements and scores.
public sealed class AccountTests : LobbyTest
{
    static IGameService Game => PlatformService.Instance.Game;

    /// <summary>
    /// Doesn't check that the sign-in worked, so a caller must wait for the restart or the popup
    /// that it expects. The picture with index 3 comes back later as "sign:3".
    /// </summary>
    void SignIn(string name)
    {
        GameIoc.OptionViewModel.LinkPlatform();
        Press(ePopupUi.Popup, "OK");
        var popup = WaitFor<Popup_GameSignIn>(ePopupUi.Popup_GameSignIn);
        popup.Object.GetComponentInChildren<InputField>()!.Text = name;
        Press(popup, PlayerSign.Pictures[3]);
        Press(popup, "That's me");
    }

    /// <summary>
    /// Confirms a popup if one is open, then waits for the lobby to go before it waits for the
    /// lobby to come. Without the first wait, the lobby from before the restart would end the
    /// second at once.
    /// </summary>
    void WaitForRestart()
    {
        Host.Run(1);
        if (FlowNavigationHelper.HasPopup(ePopupUi.Popup)) FlowNavigation.Instance.History[^1].uiEntity!.OnEnterKey();
        Assert.True(Host.RunUntil(() => !FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui))
            && Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui)));
        Host.Run(1);
    }

    static void Earn(int mission) =>
        CV_DataManager.Instance.missionData.UpdateMissions([new() { mission_idx = mission, state = (int)eMissionStatus.Complete }]);

    [Fact]
    public void Who_signs_in_keeps_achievements_and_scores_and_finds_them_again_and_his_settings_stay_as_they_are()
    {
        Earn(30503);                                                 // a guest's achievements aren't kept
        Assert.Null(GameAccount.Read());
        CV_Sound.Instance.SaveBGMOnOff(false);
        SignIn("Moss");
        WaitForRestart();
        Assert.Equal((true, false, "Moss", "sign:3"), (Game.IsLoggedIn, Game.IsGuestUser, Game.PlayerName, Game.PlayerImageUrl));

        // The same mission as above, now signed in, gives "achievement_01". The name of 1,048,576
        // characters must leave no entry beside it.
        Earn(30503);
        Game.UnlockAchievement(new('<', 1 << 20));                   // a server may send a name that is much too long
        Game.SetDefaultLeaderboard(Leaderboard.Season);
        // For points the highest counts, so 900 stays although 700 comes later. For times the
        // lowest counts: 7000 is posted between 9000 and 8000, so keeping just the first or the
        // last would fail.
        foreach (int score in new[] { 900, 700 }) Game.PostScore(score);
        foreach (int time in new[] { 9000, 7000, 8000 }) Game.PostScore(time, null, Leaderboard.Of(CV_Enum.eMasterCupType.TIME_ATTACK));
        var account = GameAccount.Read()!;
        Assert.Equal(["achievement_01"], account.Achievements.Keys);
        Assert.Equal([900, 7000], account.Scores.Values.Select(score => score.Best));

        Game.ShowLeaderboardUi();
        Assert.Contains(WaitFor<Popup_GameAccount>(ePopupUi.Popup_GameAccount).Object.GetComponentsInChildren<Label>(), label => label.Text == "900");
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        Game.ShowAchievementsUi();
        WaitFor<Popup_GameAccount>(ePopupUi.Popup_GameAccount);
        File.Move(Path.Combine(Profile.AccountFolder, "account.json"), Profile.PathOf("away"));
        CV_App.Instance.RestartApp();                                // the account's file is gone, so the player goes on as a guest
        WaitForRestart();
        // The file has to be back before the second sign-in, or there would be no account to find
        // and the comparison with account.Id would fail.
        File.Move(Profile.PathOf("away"), Path.Combine(Profile.AccountFolder, "account.json"));
        Assert.Equal((false, true, ""), (Game.IsLoggedIn, Game.IsGuestUser, Game.PlatformTag));
        // The music was off during the first sign-in and is turned on as a guest. It must still be
        // on after the second, which shows that signing in doesn't bring back older settings.
        CV_Sound.Instance.SaveBGMOnOff(true);
        SignIn("Moss");
        WaitForRestart();
        Assert.Equal((account.Id, true), (Game.PlayerId, CV_Sound.Instance.LoadBGMOnOff()));
    }

    [Fact]
    public void Who_signs_in_while_the_disk_is_full_is_told_so()
    {
        Directory.CreateDirectory(Path.Combine(Profile.AccountFolder, "account.json"));  // no file can be written in its place
        SignIn("Moss");
        Assert.Equal(CV_Localization.GetProtocolResult(ResultCode.NotKept), WaitFor<BasePopup>(ePopupUi.Popup).Info);
        Assert.True(Game.IsGuestUser);
    }

    [Theory]
    [InlineData(true, "Odile")]
    [InlineData(false, "Robin")]
    public void Who_names_the_account_of_another_player_goes_on_as_that_one_or_stays_a_guest(bool agrees, string player)
    {
        var account = new GameAccount();
        account.Write();
        using var other = new Angler(NetworkService.Instance.BaseUrl);
        other.Succeed(new NewAccountService { Context = { id = other.Id, nickname = "Odile" } });
        // Links Odile on the server to the secret that this game derives from account.Id for this
        // server. The account file is already on the disk, so Moss signs in with an account that
        // belongs to her.
        other.Succeed(new LinkPlatformService { Context = { platform = "n", platform_id = NetworkService.Instance.SecretForServer(account.Id) } });
        SignIn("Moss");
        var question = WaitFor<BasePopup>(ePopupUi.Popup);
        Assert.Contains("Odile", question.Info);
        if (agrees)
        {
            question.BtnOk();
            WaitForRestart();
        }
        else question.BtnCancel();
        Host.Run(1);
        // Agreeing gives Odile, who is no guest; cancelling leaves Robin, who still is one. In
        // both cases no popup may remain.
        Assert.Equal(
            (player, !agrees, false),
            (CV_DataManager.Instance.playerData.nickName, Game.IsGuestUser, FlowNavigationHelper.HasPopup(ePopupUi.Popup)));
    }

    // Whoever runs a server gets what its players send to sign in. That must not open their accounts on other servers.
    [Fact]
    public void What_one_server_is_told_opens_nothing_on_another()
    {
        SignIn("Moss");
        WaitForRestart();
        string home = NetworkService.Instance.BaseUrl;
        using var stranger = new ScriptedServer();
        // Answers the first two requests with success, so that the game goes on to the third,
        // /gameRun, which carries the login.
        stranger.Say([.. Enumerable.Repeat(ScriptedServer.Reply("{\"code\":1000}"), 2)]);
        // Fills every entry, so that it doesn't matter which of the addresses the game picks.
        Array.Fill(NetworkService.Instance._serverUrl, stranger.Address);
        CV_App.Instance.RestartApp();
        Assert.True(Host.RunUntil(() => stranger.Requests.Exists(request => request.StartsWith("POST /gameRun"))));
        string[] login = stranger.Requests[2].Split("\r\n");
        // Replays to the home server what the stranger was sent: the secret from the header and
        // the body, which is the last piece after the split at line ends. Single fails unless
        // exactly one line has that header.
        using var thief = new Angler(home) { Secret = login.Single(line => line.StartsWith(WireHeader.InstallSecret)).Split(": ")[1] };
        Assert.Equal(ResultCode.UnknownAccount, Wire.Read<ResponseContextBase>(thief.Send("/gameRun", login[^1]).Body)!.code);
        Assert.DoesNotContain(stranger.Requests, request => request.Contains($"\r\n{WireHeader.FFT}: ", StringComparison.OrdinalIgnoreCase));

        Array.Fill(NetworkService.Instance._serverUrl, home);
        CV_App.Instance.RestartApp();
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui)));
        Assert.Equal(("Robin", "Moss"), (CV_DataManager.Instance.playerData.nickName, Game.PlayerName));
    }

    [Fact]
    public void The_slot_keeps_what_it_is_given_until_it_is_deleted_and_not_for_a_guest()
    {
        List<string> answers = [];
        Game.SavedGameData([7], isKept => answers.Add($"{isKept}"));
        SignIn("Moss");
        WaitForRestart();
        Game.SavedGameData([7], isKept => answers.Add($"{isKept}"));
        Load();
        Game.DeleteGameData(_ => Load());
        // In order: refused as a guest, kept once signed in, read back as 7, and read again after
        // the deletion. That last read succeeds too, but its data is null, which leaves nothing
        // after the blank.
        Assert.Equal(["False", "True", "True 7", "True "], answers);

        void Load() => Game.LoadGameData((isRead, data) => answers.Add($"{isRead} {data?[0]}"));
    }

    [Fact]
    public void Whoever_tries_things_never_touches_the_account_of_the_player()
    {
        // The default profile keeps its account outside its own folder, while a profile in another
        // folder, even one inside the default folder, keeps it with its other files.
        string own = new Profile(Profile.DefaultFolder).AccountFolder;
        Assert.All([Profile, new Profile(Path.Combine(Profile.DefaultFolder, "trial"))], tried => Assert.Equal(tried.Folder, tried.AccountFolder));
        Assert.DoesNotContain(own, new[] { Profile.AccountFolder, Profile.DefaultFolder });
    }

    [Fact]
    public void Who_turns_back_at_the_question_stays_a_guest()
    {
        SignIn("");                                                  // an empty name is too short
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        Assert.Equal((false, true, null), (FlowNavigationHelper.HasPopup(ePopupUi.Popup_GameSignIn), Game.IsGuestUser, GameAccount.Read()));
    }
}
