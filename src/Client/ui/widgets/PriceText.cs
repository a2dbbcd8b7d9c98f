using Brinecast.Engine;

namespace Brinecast.Client;

public static class PriceText
{
    /// <summary>Shows a price, in a reddish colour if the player can't pay it. Returns whether the player can.</summary>
    public static bool ShowPrice(this Label label, Picture? icon, int currency, long amount)
    {
        bool canPay = GameIoc.PlayerViewModel.GetConsumeItemCount(currency) >= amount;
        icon?.Source = ResourceHelper.ItemSpriteName(currency);
        label.Text = $"{amount}";
        label.Colour = canPay ? "white" : "rose";
        return canPay;
    }
}
