using Brinecast.Client;
using Brinecast.Server;

namespace Brinecast.Tests;

// For tests with a new player in the lobby, with the real server.
public abstract class LobbyTest : GameTest
{
    readonly GameServer _server;

    protected LobbyTest()
    {
        _server = StartServer(isDeveloper: true);
        Art.ArtBook.Register();
        Interface.Load();
        Array.Fill(NetworkService.Instance._serverUrl, _server.Address);
        EntrySceneController.Start("Robin");
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui)));
        Host.Run(1);
        FlowNavigationHelper.Pop(FlowNavigation.UiLayer.Popup);      // closes the calendar, which opens on the first visit of a day
        Host.Run(1);
    }

    protected T WaitFor<T>(ePopupUi popup) where T : ViewController
    {
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPopup(popup)), $"{popup} does not open.");
        Host.Run(1);
        return FlowNavigationHelper.GetPopupViewController<T>(popup)!;
    }

    protected void Press(ePopupUi popup, string name) => Press(WaitFor<ViewController>(popup), name);
}
