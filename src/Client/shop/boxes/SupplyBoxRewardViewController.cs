using Brinecast.Engine;

namespace Brinecast.Client;

// What was in a box, as cards. Some lie open, the player turns the others over.
public sealed class SupplyBoxRewardViewController : View
{
    readonly Label _titleText;
    readonly Picture _box;
    readonly ScrollList _content;
    readonly Button _allViewBtn, _nextBtn, _okBtn;

    SupplyBoxViewController? _sbVc;                      // while a box lies open

    static List<SupplyBoxRewardedItemDesc> Rewards => GameIoc.SupplyBoxViewModel.Rewards;

    internal void Open(SupplyBoxViewController owner, int kind)
    {
        (_sbVc, Active) = (owner, true);
        var look = ItemLook.Of(kind);
        (_titleText.Text, _box.Source) = (look.Name, look.Picture + "/rim");
        Tween.Shake(_box.Object, 14, 0.5f).Unscaled();
        _content.Show(Rewards);
        CheckItemAllView();
    }

    void CheckItemAllView()
    {
        var isAllOpen = Rewards.TrueForAll(reward => reward.IsConfirmation);
        (_allViewBtn.Active, _nextBtn.Active, _okBtn.Active) = (!isAllOpen, isAllOpen && _sbVc?.SelectedBox != null, isAllOpen);
    }

    void OnPick(SupplyBoxRewardedItemDesc reward)
    {
        reward.IsConfirmation = true;
        CheckItemAllView();
    }

    void ButtonAllView()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        foreach (SupplyBoxRewardUnitController card in _content.ShownCells) card.TurnOver();
        Rewards.ForEach(reward => reward.IsConfirmation = true);
        CheckItemAllView();
    }

    void ButtonReOpen() => _sbVc?.ButtonSupplyBoxOpen();

    // Not before everything was seen.
    internal void OnBtnOk()
    {
        if (_allViewBtn.Active)
        {
            ButtonAllView();
            return;
        }
        CV_Sound.Instance.PlayUiButtonSound();
        _sbVc?.SetSupplyBoxInfo();
    }
}
