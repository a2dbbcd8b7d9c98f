/*
 * Shows two kinds of notice in one popup. Show writes an unlock message from its parameters, while
 * SetData passes gains to the view models and then lists them. SetData has to follow Show, which
 * would otherwise put the unlock icon back.
 */
using System.Text;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Hands over what the server gave for something done, and tells it. It also announces what has opened.
public sealed class Popup_MissionRewardReceiveNotify : PopupViewController
{
    readonly Widget _iconGift, _iconUnlock;
    readonly Label _messageText;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        string body = parameters.GetValueOrDefault("body", "")!, title = parameters.GetValueOrDefault("title", "")!;
        ShowIcon(isGift: false);
        // Any other type leaves the text alone; for gains, SetData writes it.
        switch (parameters.GetValueOrDefault("popup_type", ""))
        {
            // An empty title or body takes its line breaks with it, so no gap is left above the
            // closing text.
            case "UnlockTier": Tell($"{(title == "" ? "" : title + "\n\n")}{(body == "" ? "" : body + "\n")}", parameters.GetValueOrDefault("close", "")!); break;
            case "UnlockContents": _messageText.Text = body; break;
        }
        CV_Sound.Instance.PlayEffect(eSound.FX_Pop_Reward);
        this.PressUnattended(OnBtnOk, eGlobal.ADD_REWARD_POPUP_CLOSE_TIME);
    }

    void ShowIcon(bool isGift) => (_iconGift.Active, _iconUnlock.Active) = (isGift, !isGift);
    void Tell(string gains, string closing) => _messageText.Text = $"<color=orange>{gains}</color>\n{closing}";

    public void SetData(Player player, Currency? currencies, List<Item>? items, List<PartnerInven>? partnerInvens, int exp)
    {
        GameIoc.PlayerViewModel.UpdatePlayer(player);
        GameIoc.InventoryViewModel.UpdateItems(items, newMarkCount: 1);
        GameIoc.PartnerViewModel.AddItems(partnerInvens, isNew: true);
        List(currencies, items, partnerInvens, exp);
    }

    // Money and experience stand in the player's record already.
    void List(Currency? currencies, List<Item>? items, List<PartnerInven>? partnerInvens, int exp)
    {
        var lines = new StringBuilder();
        // A null list counts as empty. An index that the table lacks gives a blank name but keeps
        // the count, as in " x2".
        foreach (var item in items ?? []) lines.Append($"{TableData.Instance.GetItem(item.item_idx)?.GetName()} x{item.count}\n");
        foreach (var item in partnerInvens ?? []) lines.Append($"{TableData.Instance.GetPartnerItem(item.item_idx)?.GetName()} x{item.count}\n");
        Add(currencies?.coin, eConsumeItem.Coin);
        Add(currencies?.coral, eConsumeItem.Coral);
        Add(currencies?.pearl, eConsumeItem.Pearl);
        Add(currencies?.hook, eConsumeItem.Hook);
        Add(exp, eConsumeItem.Exp);
        // Replaces the unlock icon that Show has set.
        ShowIcon(isGift: true);
        Tell(lines.ToString(), CV_Localization.GetText("Popup_MailBox_ItemGet_Text", eTextCategory.Popup));

        void Add(int? amount, eConsumeItem kind)
        {
            // A comparison with null is false, so missing currencies are skipped just like an
            // amount of 0. 500 coins and 0 pearls give one line.
            if (amount > 0) lines.Append($"{amount} {ResourceHelper.ItemName(0, (int)kind)}\n");
        }
    }

    /// <summary>
    /// The back key is refused, so the popup ends through OnBtnOk, which PressUnattended is given
    /// as well.
    /// </summary>
    public override bool IsCloseableAsBackKey() => false;
    void OnBtnOk() => GoOn();

    public override void ShowSample() => List(new() { coin = 500, pearl = 5 }, [new() { item_idx = 5103, count = 2 }], null, 120);
}
