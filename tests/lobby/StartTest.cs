using Brinecast.Client;

namespace Brinecast.Tests;

// For tests that begin with the start of the game, with a server that the test chooses.
public abstract class StartTest : GameTest
{
    protected static bool IsInLobby => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui);

    // Without a nickname a new player is asked for one.
    protected static void Begin(string serverUrl, string? nickname = "Robin")
    {
        Art.ArtBook.Register();
        Interface.Load();
        Array.Fill(NetworkService.Instance._serverUrl, serverUrl);
        EntrySceneController.Start(nickname);
    }

    protected void Restart()
    {
        CV_App.Instance.RestartApp();
        Assert.True(Host.RunUntil(() => !IsInLobby) && Host.RunUntil(() => IsInLobby));
    }
}
