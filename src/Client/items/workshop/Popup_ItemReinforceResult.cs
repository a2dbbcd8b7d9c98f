/*
 * Plays the hammering for an attempt that is already decided, then tells the outcome. Show draws
 * the item in its former state, queues the blows and schedules Reveal, which draws the new state
 * and brings up the OK button. Until then the back key does nothing. OK sets Next to the following
 * attempt or the item's card, and Hide stops the tweens.
 */
using System.Numerics;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Shows some hammering on the item, and then whether the reinforcement has worked.</summary>
public sealed class Popup_ItemReinforceResult : PopupViewController
{
    const int Blows = 3;
    const float BlowTime = 0.27f;

    readonly ItemSlot _slot;
    readonly Picture _rays;
    readonly Label _level, textResultInfo;
    readonly Button _ok;

    ItemInfo itemInfo = null!;
    bool isSuccessReinforce;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        itemInfo = parameters.GetValue<ItemInfo>("item_info")!;
        isSuccessReinforce = parameters.GetValue<bool>("success");
        // After a success the item is one step better already, but the player is to see that only after the hammering.
        _slot.Show(itemInfo.itemIndex, reinforce: itemInfo.reinforceCount - (isSuccessReinforce ? 1 : 0));
        (_level.Text, textResultInfo.Text) = ("", "");
        _rays.Alpha = 0;
        _ok.Active = false;
        var hammering = Tween.Sequence(_slot.Object);
        for (int i = 0; i < Blows; i++)
        {
            hammering.Wait(BlowTime)
                .Append(static () => CV_Sound.Instance.PlayEffect(eSound.FX_BT_Tok))
                .Append(Tween.Punch(_slot.Object, new(0.12f, -0.16f, 0), BlowTime, 2));
        }
        // Each blow is a wait and a punch of BlowTime each, so the delay is 2 * 3 * 0.27 = 1.62,
        // the length of the sequence. A change to the loop has to be made here too.
        Invoke(Reveal, 2 * Blows * BlowTime);
    }

    void Reveal()
    {
        // Sent here and not in Show, because a redraw of the inventory during the hammering could
        // already show the new step.
        GameMessenger.Instance.Send(new Inventory_Ui.RefreshAllMessage());
        _slot.Show(itemInfo);
        _level.Text = $"+{itemInfo.reinforceCount}";
        textResultInfo.Text = CV_Localization.GetText(isSuccessReinforce ? "Reinforce_Success" : "Reinforce_Fail", eTextCategory.Reinforce);
        _ok.Active = true;
        CV_Sound.Instance.PlayEffect(isSuccessReinforce ? eSound.FX_Perfect : eSound.FX_UI_Pin_Miss);
        // After a failure the slot shrinks to 0.8 and the rays stay at alpha 0.
        if (!isSuccessReinforce)
        {
            Tween.Scale(_slot.Object, 0.8f, 0.5f, Ease.OutBounce);
            return;
        }
        Tween.Fade(_rays, 1, 0.2f);
        Tween.Spin(_rays.Object, new(0, 0, -360), 20).Loop();
        // Gives the tween below its start, so the slot springs from 1.5 back to 1.
        _slot.Scale = new(1.5f);
        Tween.Scale(_slot.Object, 1, 0.8f, Ease.OutElastic);
    }

    // Leads on to the next step, or back to the item's card after the last one.
    void OnBtnOk()
    {
        var item = itemInfo;
        // The check keeps Popup_ItemReinforce from being opened for an item that has no step left
        // to look up.
        Next = GameIoc.InventoryViewModel.IsMaxReinforce(item)
            ? () => GameMessenger.Instance.Send(new Inventory_Ui.SelectItemMessage())
            : () => FlowNavigationHelper.PushPopup(ePopupUi.Popup_ItemReinforce, new() { ["item_info"] = item });
        GoOn();
    }

    public override void OnBackKey()
    {
        if (_ok.Active) OnBtnOk();
    }

    public override void Hide()
    {
        base.Hide();
        // The fade runs on the picture and the spin on its object, so both are killed besides the
        // slot's tweens. The scale is reset afterwards, as a tween cut short, or a failure, leaves
        // it at something other than 1.
        foreach (object moving in new object[] { _slot.Object, _rays, _rays.Object }) Tween.Kill(moving);
        _slot.Scale = Vector2.One;
    }

    public override void ShowSample()
    {
        itemInfo = new() { itemIndex = 1006, reinforceCount = 3, reinforceType = 2 };
        isSuccessReinforce = true;
        Reveal();
    }
}
