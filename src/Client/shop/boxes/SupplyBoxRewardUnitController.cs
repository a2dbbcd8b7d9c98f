/*
 * Shows one reward either as its item or as a question button, depending on IsConfirmation.
 * TurnOver animates the change but leaves IsConfirmation as it is; the view that owns the list
 * sets it, after a pick or when all cards are opened together.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The card of one thing from a box. It lies open, or face down until the player turns it over.</summary>
public sealed class SupplyBoxRewardUnitController : Cell<SupplyBoxRewardedItemDesc>
{
    const float HalfTurn = 0.12f;

    readonly Widget _card;
    readonly Button _questionObj;
    readonly ItemSlot _slot;
    readonly Label _name;

    protected override void Show(SupplyBoxRewardedItemDesc reward)
    {
        // A turn that is cut short would leave the card narrowed, so its scale goes back to 1.
        Tween.Kill(_card.Object);
        _card.Object.LocalScale = new(1);
        SetConfirmaitonImg(reward.IsConfirmation);
    }

    void SetConfirmaitonImg(bool isOpen)
    {
        _questionObj.Active = !isOpen;
        _slot.Active = isOpen;
        _name.Active = isOpen;
        _slot.Show(Shown.ItemIndex, Shown.Count);
        _name.Text = ItemLook.Of(Shown.ItemIndex).Name;
    }

    internal void TurnOver()
    {
        if (Shown.IsConfirmation) return;
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_Pop_Reward);
        // The faces are swapped when the width has reached 0 and neither can be seen; the whole
        // turn takes 0.24 seconds.
        Tween.Scale(_card.Object, new System.Numerics.Vector3(0, 1.08f, 1), HalfTurn, Ease.InQuad).Unscaled().OnDone(() =>
        {
            SetConfirmaitonImg(true);
            Tween.Scale(_card.Object, 1, HalfTurn, Ease.OutBack).Unscaled();
        });
    }

    void ButtonShowImg()
    {
        // Turns first, because the owner's OnPick marks the reward as open, and TurnOver ignores
        // open ones.
        TurnOver();
        Pick();
    }

    public override void ShowSample() => Shown = new() { ItemIndex = 5104, Count = 3, IsConfirmation = true };
}
