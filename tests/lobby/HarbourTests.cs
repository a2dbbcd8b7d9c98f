using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// The partners in the harbour.
public class HarbourTests : LobbyTest
{
    const int Tamsin = 70002;

    void Wait(WaitForResponse request)
    {
        Assert.True(Host.RunUntil(() => !request.KeepWaiting));
        Assert.True(request.IsSuccess);
    }

    [Fact]
    public void A_partner_who_is_touched_can_be_asked_along_and_then_gets_no_menu()
    {
        var ticket = TableData.Instance.PartnerItem.First(item => item.ItemType == PartnerItemType.PartnerUnlock && item.PartnerMatch == Tamsin);
        var gift = CheatItemInsertService.Spawn();
        (gift.Context.item_idx, gift.Context.item_count) = (ticket.Index, 1);
        Wait(gift.Request());
        Wait(GameIoc.PartnerViewModel.RequestUnlockPartner(0, ticket.Index, Tamsin));
        FlowNavigationHelper.ChangeScene(eScene.Lobby);
        Host.Run(1);
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui)));
        Host.Run(1);

        var menu = World.FindComponent<LobbyViewController>()!.Object.GetComponentInChildren<Lobby_PartnerMenu>()!;
        Touch(0);                                                    // Wren, who comes along
        Assert.False(menu.Active);
        Touch(1);
        Assert.True(menu.Active);
        menu.Object.GetComponentInChildren<Button>()!.Tap();
        Assert.True(Host.RunUntil(() => !menu.Active, 5));
        Assert.Equal((Tamsin, CV_Enum.eSound.BGM_Theme_70002), (GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex, CV_Sound.Instance.nowBgm));

        void Touch(int partner)
        {
            World.FindComponent<LobbySceneController>()!.npc[partner].OnTouchNpc();
            Host.Run(0.5f);
        }
    }
}
