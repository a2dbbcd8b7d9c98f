/*
 * Shows the thing, the question that fits the action and, for a sale, the price. Open keeps the
 * action and the caller's callback; OK passes the action to that callback by way of Next and GoOn,
 * while cancelling only pops the popup.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>What can be done with a thing of the partners' bag.</summary>
public enum PartnerRoomPopupType { use, sell, gift }

/// <summary>Asks the player to confirm before a thing of the partners' bag is used, sold or given.</summary>
public sealed class PartnerRoomPopupViewController : PopupViewController
{
    readonly Label _itemNameText, _InfoText, _priceText;
    readonly ItemSlot _slot;
    readonly Widget _priceObj;
    readonly Picture _priceIcon;

    PartnerRoomPopupType _type;
    /// <summary>
    /// Gets the action back, so one callback can serve all three types.
    /// </summary>
    Action<PartnerRoomPopupType>? _didOk;

    public void Open(PartnerItemSlotDesc itemInfo, PartnerRoomPopupType type, Action<PartnerRoomPopupType> callback)
    {
        _type = type;
        _didOk = callback;
        _itemNameText.Text = itemInfo.Item.GetName();
        _slot.Show(itemInfo.Item.Index);
        _InfoText.Text = type switch
        {
            PartnerRoomPopupType.sell => CV_Localization.GetTextCommon("Common_Question_Sell"),
            PartnerRoomPopupType.gift => CV_Localization.Format(
                "PartnerPopupMsg_Question_Gift", eTextCategory.Partner, PartnerViewModel.GetPartnerName(itemInfo.Item.PartnerMatch)),
            _ => CV_Localization.GetText("PartnerPopupMsg_Question_Use", eTextCategory.Partner),
        };
        // The price is filled in for every type but seen only when selling.
        _priceObj.Active = type == PartnerRoomPopupType.sell;
        _priceIcon.Source = ResourceHelper.ItemSpriteName(itemInfo.Item.SalesCostIndex);
        _priceText.Text = $"{itemInfo.Item.SalesCost}";
    }

    void OnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Set here and not in Open, so only OK leads to the callback. The fields are read when
        // Next runs, not when the button is pressed.
        Next = () => _didOk?.Invoke(_type);
        GoOn();
    }

    void OnCancel() => FlowNavigationHelper.Pop(this);

    public override void ShowSample() => Open(new() { Item = TableData.Instance.GetPartnerItem(7103)! }, PartnerRoomPopupType.sell, _ => { });
}
