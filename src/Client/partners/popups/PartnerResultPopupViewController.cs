/*
 * Fills the popup with the thing's picture and a sentence that fits what was done with it. Open
 * keeps the caller's callback in Next, and both ways out lead through GoOn.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Tells the result after a thing of the partners' bag was used, sold or given.</summary>
public sealed class PartnerResultPopupViewController : PopupViewController
{
    readonly Label _InfoText;
    readonly Picture _picture;

    public void Open(PartnerItemSlotDesc itemInfo, PartnerRoomPopupType type, Action? callback = null)
    {
        Next = callback;
        var item = itemInfo.Item;
        string name = itemInfo.Item.GetName();
        _picture.Source = ResourceHelper.PartnerItemSpriteName(item.Index);
        // Only a gift mentions the experience gained, so itemInfo.Exp matters for that type alone.
        // The last case serves "use" and names the partner for whom the thing is meant.
        _InfoText.Text = type switch
        {
            PartnerRoomPopupType.sell => CV_Localization.GetTextCommon("Common_Success_Sell"),
            PartnerRoomPopupType.gift => CV_Localization.Format("PartnerPopupMsg_Gift", eTextCategory.Partner, name, itemInfo.Exp),
            _ => CV_Localization.Format("PartnerPopupMsg_Use", eTextCategory.Partner, name, PartnerViewModel.GetPartnerName(item.PartnerMatch)),
        };
    }

    void OnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GoOn();
    }

    /// <summary>
    /// Going back counts as OK, so the callback isn't passed over.
    /// </summary>
    public override void OnBackKey() => OnOk();

    public override void ShowSample() => Open(new() { Item = TableData.Instance.GetPartnerItem(7103)!, Exp = 500 }, PartnerRoomPopupType.gift);
}
