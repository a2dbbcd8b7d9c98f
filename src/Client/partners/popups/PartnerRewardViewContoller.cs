/*
 * Picks a single reward out of the parameters and shows its picture, name and count with turning
 * rays behind it. Show does the choosing through First and closes the popup at once if there is
 * nothing to show. The rays turn without end, so Hide has to stop them.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows one reward: the first that there is in the parameters "PartnerItems", "Items", "Gifts" and "Currencies".</summary>
public sealed class PartnerRewardViewContoller : PopupViewController
{
    readonly Picture iconItem;
    readonly Widget _rays;
    readonly Label textRewradInfo, textName;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        if (First(parameters) is not { } reward)
        {
            // Returns before the sound and the rays start, and the fields keep what they had.
            FlowNavigationHelper.Pop(this);
            return;
        }
        iconItem.Source = reward.Picture;
        textName.Text = reward.Name;
        textRewradInfo.Text = $"x{reward.Count}";
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_Pop_Reward);
        Tween.Spin(_rays.Object, new(0, 0, -360), 24).Loop();
    }

    public override void Hide()
    {
        base.Hide();
        // The tween loops and would never end by itself.
        Tween.Kill(_rays.Object);
    }

    /// <summary>
    /// Lists go before currencies, and only the first entry of a list counts. A missing list and an
    /// empty one both fail the list pattern, so the search moves on. With no lists, 0 coins, 5
    /// pearls and 2 corals, the result is 5 pearls.
    /// </summary>
    static (string Picture, string Name, int Count)? First(Parameters parameters)
    {
        var partnerItems = parameters.GetValueOrDefault<List<PartnerInven>>("PartnerItems");
        var items = parameters.GetValueOrDefault<List<Item>>("Items");
        var gifts = parameters.GetValueOrDefault<List<Gift>>("Gifts");
        var purse = parameters.GetValueOrDefault<Currency>("Currencies") ?? new();
        if (partnerItems is [var partnerItem, ..]) return Thing(partnerItem.item_idx, partnerItem.count);
        if (items is [var item, ..]) return Thing(item.item_idx, item.count);
        if (gifts is [var gift, ..]) return Thing(gift.item_idx, gift.item_count);
        (CV_Enum.eConsumeItem, int)[] amounts =
        [
            (CV_Enum.eConsumeItem.Coin, purse.coin),
            (CV_Enum.eConsumeItem.Pearl, purse.pearl),
            (CV_Enum.eConsumeItem.Coral, purse.coral),
            (CV_Enum.eConsumeItem.Hook, purse.hook),
        ];
        foreach (var (currency, amount) in amounts)
            if (amount > 0)
                return (ResourceHelper.ItemSpriteName((int)currency), ResourceHelper.ItemName(0, (int)currency), amount);
        // Null tells Show that there is no reward.
        return null;

        static (string, string, int) Thing(int index, int count) => (ItemLook.Of(index).Picture, ItemLook.Of(index).Name, count);
    }

    void OnBtnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GoOn();
    }

    public override void ShowSample() => Show(new() { ["Currencies"] = new Currency { pearl = 5 } });
}
