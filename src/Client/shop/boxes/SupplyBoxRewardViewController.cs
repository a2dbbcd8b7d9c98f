/*
 * Presents the rewards that the view model holds after a box was opened. Open fills the cards and
 * starts the animation, while CheckItemAllView chooses the buttons from the IsConfirmation marks,
 * which live in the shared Rewards entries. It has to run after each change of those marks. The
 * last two buttons hand control back to the owning SupplyBoxViewController, either to open another
 * box or to return to the list.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>What was in a box, as cards. Some lie open, the player turns the others over.</summary>
public sealed class SupplyBoxRewardViewController : View
{
    readonly Label _titleText;
    readonly Picture _box;
    readonly ScrollList _content;
    readonly Button _allViewBtn, _nextBtn, _okBtn;

    SupplyBoxViewController? _sbVc;
    int _boxIdx;                                         // the SupplyBoxDesc.Idx of the box that was opened

    static SupplyBoxViewModel Boxes => GameIoc.SupplyBoxViewModel;
    static List<SupplyBoxRewardedItemDesc> Rewards => Boxes.Rewards;

    internal void Open(SupplyBoxViewController owner, SupplyBoxDesc box)
    {
        _sbVc = owner;
        _boxIdx = box.Idx;
        Active = true;
        var look = ItemLook.Of(box.ShopItemIndex);
        _titleText.Text = look.Name;
        _box.Source = look.Picture + "/rim";
        _content.Show(Rewards);
        CheckItemAllView();
        Burst();
    }

    // The box rattles and jumps up, and the cards come out of it.
    void Burst()
    {
        // The box shakes for 0.4 seconds. Then its jump and the growth of the cards start
        // together, so the cards have their full size after 0.75 seconds.
        const float rattle = 0.4f;
        var (box, cards) = (_box.Object, _content.Object);
        Tween.Kill(box);
        Tween.Kill(cards);
        Tween.Shake(box, 14, rattle).Unscaled();
        Tween.Punch(box, new(-0.12f, 0.3f, 0), 0.5f).After(rattle).Unscaled();
        // Without this the cards would be visible while the box still rattles.
        cards.LocalScale = default;
        Tween.Scale(cards, 1, 0.35f, Ease.OutBack).After(rattle).Unscaled()
            .OnStart(static () => CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_Pop_Reward));
    }

    void CheckItemAllView()
    {
        bool isAllOpen = Rewards.TrueForAll(reward => reward.IsConfirmation);
        _allViewBtn.Active = !isAllOpen;
        _nextBtn.Active = isAllOpen;
        _okBtn.Active = isAllOpen;
        // Stays disabled until the server's list has been fetched again, since only then is it
        // known whether another box of this kind is left.
        _nextBtn.Interactable = false;
        if (isAllOpen) Boxes.RequestSupplyBoxInfo().OnSuccessContinueWith(() => _nextBtn.Interactable = Boxes.IshaveNextSupplyItem(_boxIdx));
    }

    void OnPick(SupplyBoxRewardedItemDesc reward)
    {
        reward.IsConfirmation = true;
        CheckItemAllView();
    }

    void ButtonAllView()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // The cards turn before their rewards are marked, as TurnOver skips those that are already
        // open.
        foreach (SupplyBoxRewardUnitController card in _content.ShownCells) card.TurnOver();
        Rewards.ForEach(reward => reward.IsConfirmation = true);
        CheckItemAllView();
    }

    void ButtonReOpen() => _sbVc?.ButtonSupplyBoxOpen();

    void ButtonOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        _sbVc?.SetSupplyBoxInfo();
    }
}
