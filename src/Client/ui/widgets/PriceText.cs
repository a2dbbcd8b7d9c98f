using Brinecast.Engine;

namespace Brinecast.Client;

public static class PriceText
{
    /// <summary>Reddish when the player has too little: then it returns false.</summary>
    public static bool ShowPrice(this Label label, Picture? icon, int currency, long amount)
    {
        bool canPay = GameIoc.PlayerViewModel.GetConsumeItemCount(currency) >= amount;
        icon?.Source = ResourceHelper.ItemSpriteName(currency);
        (label.Text, label.Colour) = ($"{amount}", canPay ? "white" : "rose");
        return canPay;
    }
}
