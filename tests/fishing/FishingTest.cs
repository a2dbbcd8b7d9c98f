/*
 * Starts a server, points the client at it and opens the play, so that derived tests find the
 * running page in `_page`. `Open` has to come before `WaitFor`, which reads `_page` for its
 * message even when the wait succeeds.
 */
using Brinecast.Client;
using Brinecast.Server;

namespace Brinecast.Tests;

// For tests of a fishing play in the real game, with the real server.
public abstract class FishingTest : GameTest
{
    readonly GameServer _server;
    protected LW_InGame_Ui _page = null!;

    protected FishingTest()
    {
        Art.ArtBook.Register();
        Interface.Load();
        _server = StartServer(isDeveloper: true);
        ReachServer();
    }

    /// <summary>
    /// Sets the app's address and each entry of the network service's list to the same server.
    /// </summary>
    protected void ReachServer() => Array.Fill(NetworkService.Instance._serverUrl, CV_App.Instance.serverUrl = _server.Address);

    protected void Open(bool isIntro = false)
    {
        DirectPlay.Start(501, isIntro);
        Assert.True(
            Host.RunUntil(() => FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui) != null, 30),
            "The page does not open.");
        _page = FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui)!;
    }

    protected void WaitFor(string what, Func<bool> condition, float limit = 20) =>
        Assert.True(Host.RunUntil(condition, limit), $"The play is stuck at {_page.nowStatus}: {what} does not come.");
}
