using Brinecast.Client;

namespace Brinecast.Tests;

// The game from its very start, with a server that the test chooses.
public abstract class StartTest : GameTest
{
    protected static bool IsInLobby => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui);

    protected static void Begin(string serverUrl)
    {
        Art.ArtBook.Register();
        Interface.Load();
        Array.Fill(NetworkService.Instance._serverUrl, serverUrl);
        EntrySceneController.Start();
    }

    protected void Restart()
    {
        CV_App.Instance.RestartApp();
        Assert.True(Host.RunUntil(() => !IsInLobby) && Host.RunUntil(() => IsInLobby));
    }
}
