using Brinecast.Client;
using Brinecast.Engine;
using Brinecast.Server;

namespace Brinecast.Tests;

// The whole way from the start of the program to the lobby.
public class StartTests : GameTest
{
    GameServer StartServer(GameClock clock) => GameServer.Start(new() { DataFile = Profile.PathOf("server.db"), Tables = ServerTables.Read(), Clock = clock, Seed = 1 });

    static void Begin(string serverUrl)
    {
        Art.ArtBook.Register();
        Interface.Load();
        Array.Fill(NetworkService.Instance._serverUrl, serverUrl);
        EntrySceneController.Start();
    }

    static bool IsInLobby => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui);

    [Fact]
    public void A_new_player_comes_to_the_lobby_without_a_question_and_the_second_start_finds_the_same_account()
    {
        string account;
        using (var server = StartServer(World.Clock))
        {
            Begin(server.Address);
            Assert.True(Host.RunUntil(() => IsInLobby));
            Assert.Equal((true, 3000), (PlatformService.Instance.Game.IsGuestUser, GameIoc.PlayerViewModel.GetCoin()));
            Assert.NotEmpty(GameIoc.PartnerViewModel.GetPartners());
            account = PlatformService.Instance.UID;
        }

        using var next = new World(new GameClock(World.Clock.GetUtcNow().AddHours(1))) { Random = new(2) };
        next.Set(Profile);
        using (var server = StartServer(next.Clock))
        {
            Begin(server.Address);
            Assert.True(new HeadlessHost(next).RunUntil(() => IsInLobby));
            Assert.Equal(account, PlatformService.Instance.UID);
        }
    }

    [Theory]
    [InlineData("/status", "")]
    [InlineData("/ci", "Hronk.")]
    [InlineData("/gameRun", "{\"code\":2004}")]
    [InlineData("/user/at/reg", "")]
    [InlineData("/lobby", "Hronk.")]
    [InlineData("/partner/partnerinfoAll", "{\"code\":2004}")]
    public void Whatever_fails_on_the_way_is_told_and_can_be_tried_again(string path, string answer)
    {
        using var server = StartServer(World.Clock);
        using var moody = new MoodyServer(server.Address, path, answer, times: 3);
        Begin(moody.Address);
        int notices = 0;
        Assert.True(Host.RunUntil(() =>
        {
            if (PressNotice()) notices++;
            return IsInLobby;
        }));
        Assert.InRange(notices, 1, 4);
    }

    [Fact]
    public void Who_is_called_as_somebody_else_chooses_a_name()
    {
        using var server = StartServer(World.Clock);
        using var moody = new MoodyServer(server.Address, "/user/at/reg", "{\"code\":1131}", times: 1);
        Begin(moody.Address);
        Assert.True(Host.RunUntil(() =>
        {
            PressNotice();
            return World.FindComponent<Popup_InputNickName>() != null;
        }));
        Host.Run(0.5f);
        World.FindComponent<InputField>()!.Text = "Pim";
        World.FindComponent<Popup_InputNickName>()!.Object.GetComponentsInChildren<Button>(includeInactive: false).Last().Tap();
        Assert.True(Host.RunUntil(() => IsInLobby));
        Assert.Equal("Pim", CV_DataManager.Instance.playerData.nickName);
    }

    static bool PressNotice()
    {
        if (World.Current.FindComponent<Popup_UpdateData>() is { } notice) notice.OnBtnOk();
        else if (World.Current.FindComponent<BasePopup>() is { IsVisible: true } box) box.BtnOk();
        else return false;
        return true;
    }
}
