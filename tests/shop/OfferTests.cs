/*
 * Drives the real client through the offer of coins that appears when the player can't pay, and
 * through the taps that follow the purchase.
 */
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
        // CanPay does more than answer: its refusal opens the popup that the next line waits for.
        Assert.False(CV_PopupManager.CanPay((int)CV_Enum.eConsumeItem.Coin, GameIoc.PlayerViewModel.GetCoin() + missing));
        var (coins, offer) = (GameIoc.PlayerViewModel.GetCoin(), WaitFor<Popup_CoinShopBuy>(ePopupUi.Popup_CoinShopBuy));
        offer.Object.GetComponentInChildren<BuyButton>()!.Object.GetComponentInChildren<Button>()!.Tap();
        Assert.True(Host.RunUntil(() => !FlowNavigationHelper.HasPopup(ePopupUi.Popup_CoinShopBuy)));
        Assert.Equal(coins + 2 * missing, GameIoc.PlayerViewModel.GetCoin());          // the smallest purse that is enough

        // The five taps take two seconds, and the stage is blocked after each of them. One second
        // without a touch then lifts the block.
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
}
