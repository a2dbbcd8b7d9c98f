using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class PlayTests : GameTest
{
    [Fact]
    public void The_page_opens_over_its_scene()
    {
        Interface.Load();
        DirectPlay.Start(501);
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui)?.GetStatus() == eInGameStatus.Cast_ready, 10));
    }
}
