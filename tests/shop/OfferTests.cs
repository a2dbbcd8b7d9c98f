using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// What the game sells outside the shop.
public class OfferTests : LobbyTest
{
    [Fact]
    public void Missing_coins_are_sold_on_the_spot_and_impatient_taps_buy_nothing_more()
    {
        const int missing = 500;
        Assert.False(CV_PopupManager.CanPay((int)CV_Enum.eConsumeItem.Coin, GameIoc.PlayerViewModel.GetCoin() + missing));
        var (coins, offer) = (GameIoc.PlayerViewModel.GetCoin(), WaitFor<Popup_CoinShopBuy>(ePopupUi.Popup_CoinShopBuy));
        offer.Object.GetComponentInChildren<BuyButton>()!.Object.GetComponentInChildren<Button>()!.Tap();
        Assert.True(Host.RunUntil(() => !FlowNavigationHelper.HasPopup(ePopupUi.Popup_CoinShopBuy)));
        Assert.Equal(coins + 2 * missing, GameIoc.PlayerViewModel.GetCoin());          // the smallest purse that is enough

        for (int tap = 0; tap < 5; tap++)
        {
            World.Input.Finger.Press();
            Host.Run(0.1f);
            World.Input.Finger.Release();
            Host.Run(0.3f);
            Assert.True(Stage.Current.IsBlocked);
        }
        Host.Run(1);
        Assert.False(Stage.Current.IsBlocked);
    }

    [Fact]
    public void A_partner_who_is_invited_in_the_shop_comes_at_once()
    {
        const int Tamsin = 70002, Pillow = 7012;
        var cheat = CheatItemInsertService.Spawn();
        (cheat.Context.item_idx, cheat.Context.item_count) = ((int)CV_Enum.eConsumeItem.Coral, 100);
        WaitForResponse request = cheat.Request();
        Assert.True(Host.RunUntil(() => !request.KeepWaiting));
        request = LobbyService.Spawn().Request().OnSuccess(LobbySnapshot.Apply);
        Assert.True(Host.RunUntil(() => !request.KeepWaiting));

        FlowNavigationHelper.PushPage(ePageUi.Shop_Ui);
        Host.Run(1);
        GameIoc.ShopViewModel.OfferPartnerItem(TableData.Instance.GetPartnerItem(Pillow)!, static () => { });
        WaitFor<Popup_PartnerItemShopInfo>(ePopupUi.Popup_PartnerItemShopInfo).Object.GetComponentInChildren<BuyButton>()!.Object.GetComponentInChildren<Button>()!.Tap();
        WaitFor<Popup_NewFriend>(ePopupUi.Popup_NewFriend);
        Assert.Equal(Tamsin, GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex);

        FlowNavigationHelper.Pop(FlowNavigation.UiLayer.Popup);
        Host.Run(1);
        FlowNavigationHelper.Pop(FlowNavigationHelper.GetPageViewController<ShopViewController>(ePageUi.Shop_Ui)!);
        Host.Run(1);
        Assert.Contains(World.FindComponent<LW_NPCLobby>()!.Object.Parent!.GetComponentsInChildren<LW_NPCLobby>(), partner => partner.partnerInfo?.PartnerIndex == Tamsin);
    }
}
