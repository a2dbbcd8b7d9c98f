/*
 * Offers the next extension of the bag and carries it out. Fill runs each time the popup is shown
 * and leaves the price in costItemIndex and cost. OnBtnOk charges that price itself only when
 * there is no server; otherwise the player's new data comes from the reply.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Sells more pockets for the bag. It stays open until the server has agreed.</summary>
public sealed class Popup_InventorySlotBuy : PopupViewController
{
    readonly Label textInfo, textCost;
    readonly Picture iconCost;
    readonly Button buttonOk;

    int costItemIndex, cost;

    static PlayerData Player => CV_DataManager.Instance.playerData;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Fill();
    }

    void Fill()
    {
        var bag = TableData.Instance.GetInventorySlot(1)!;
        // The count of earlier extensions picks both the price and the slots on offer: 2 leads to
        // the third entry of AddSlotCount. Past its end ElementAtOrDefault gives the default
        // instead of throwing.
        int times = Player.GetInventorySlotAddTimes();
        (costItemIndex, cost) = ItemRules.ExtensionPrice(bag, times);
        textInfo.Text = CV_Localization.Format("Common_Question_Buy_Slot", eTextCategory.Common, bag.AddSlotCount.ElementAtOrDefault(times));
        buttonOk.Interactable = textCost.ShowPrice(iconCost, costItemIndex, cost);
    }

    void OnBtnOk()
    {
        if (CV_App.Instance.IsConnectServer())
            ExtendBagService.Spawn().Request().OnSuccess(reply =>
            {
                GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
                GoOn();
            });
        else
        {
            GameIoc.PlayerViewModel.AddConsumeItem(costItemIndex, -cost);
            Player.AddInventorySlotCount();
            GoOn();
        }
    }

    void OnBtnCancel() => FlowNavigationHelper.Pop(this);

    public override void ShowSample() => Fill();
}
