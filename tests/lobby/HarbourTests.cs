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
    public void A_new_player_is_asked_for_a_name_once_and_forgets_what_has_opened_without_a_guide()
    {
        Assert.True(GameIoc.MyProfileViewModel.IsNameAsked);
        CV_DataManager.Instance.unlockContentsType = (int)CV_Enum.eContentsUnlockCode.ItemTrade;
        FlowNavigationHelper.ChangeScene(eScene.Lobby);
        Host.Run(3);
        Assert.Equal((false, 0), (FlowNavigationHelper.HasPopup(ePopupUi.Popup_InputNickName), CV_DataManager.Instance.unlockContentsType));
    }

    [Fact]
    public void Every_screen_that_a_button_opens_leads_back_to_the_harbour()
    {
        foreach (var type in Enum.GetValues<eLobbyMenu>().Except([eLobbyMenu.Menu])) Visit($"{type}", () => World.FindComponent<LobbyViewController>()!.OnBtnMenuType(type));
        var purses = CV_UiManager.Instance.topInfo.StatusBar.Object.GetComponentsInChildren<Button>(includeInactive: false);
        for (int i = 0; i < purses.Count; i++) Visit($"Button {i} of the status bar", purses[i].Tap);

        void Visit(string name, Action press)
        {
            press();
            if (!Host.RunUntil(() => !IsInHarbour(), 3)) return;     // locked, or still to be built
            Host.Run(1);
            for (int i = 0; i < 3 && !IsInHarbour(); i++)
            {
                FlowNavigationHelper.BackKey();
                Host.RunUntil(IsInHarbour, 3);
            }
            Assert.True(IsInHarbour(), $"{name} leads to {FlowNavigation.Instance.History[^1].name}, and not back.");
            Host.Run(1);
        }

        static bool IsInHarbour() => FlowNavigation.Instance.History[^1].name == nameof(ePageUi.Lobby_Ui);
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
