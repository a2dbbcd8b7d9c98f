using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The boxes that wait to be opened, and what is in the one that is.
public sealed class SupplyBoxViewController : PopupViewController
{
    readonly ScrollList _scrollRect;
    readonly Button _openBtn;
    readonly Widget _emptyText, _boxes;
    readonly SupplyBoxRewardViewController _sbRewardVc;

    int _kind;                                           // by item: its place in the list changes

    static SupplyBoxViewModel Boxes => GameIoc.SupplyBoxViewModel;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        SetSupplyBoxInfo();
        TutorialManager.Instance.CheckContentsTutorial(eContentsTutorialType.SupplyBox);
    }

    public override void Hide()
    {
        Boxes.SetSeen();
        base.Hide();
    }

    // A tier may have been opened for one of the boxes.
    public override void OnForeground(string closedName)
    {
        base.OnForeground(closedName);
        if (!_sbRewardVc.Active) SetSupplyBoxInfo();
    }

    internal void SetSupplyBoxInfo()
    {
        var kinds = Boxes.GetHaveSupplyBoxAll();
        if (!kinds.Exists(kind => kind.ShopItemIndex == _kind)) _kind = kinds.FirstOrDefault()?.ShopItemIndex ?? 0;
        (_sbRewardVc.Active, _boxes.Active, _emptyText.Active) = (false, true, kinds.Count == 0);
        _openBtn.Interactable = SelectedBox is { } box && SupplyBoxViewModel.MayOpen(box);
        _scrollRect.Update([.. kinds.Select(kind => new SupplyListUnitController.Kind(kind, kind.ShopItemIndex == _kind))]);
    }

    internal SupplyBoxDesc? SelectedBox => Boxes.GetHaveSupplyBoxAll().Find(kind => kind.ShopItemIndex == _kind);

    void OnPick(SupplyListUnitController.Kind kind)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        _kind = kind.Box.ShopItemIndex;
        SetSupplyBoxInfo();
    }

    internal void ButtonSupplyBoxOpen()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (SelectedBox is { } box) Boxes.RequestSupplyBoxOpen(box.Idx).OnSuccessContinueWith(() =>
        {
            _boxes.Active = false;
            _sbRewardVc.Open(this, box.ShopItemIndex);
        });
    }

    // What lies face down is turned over before the player leaves.
    public override void OnBackKey()
    {
        if (_sbRewardVc.Active) _sbRewardVc.OnBtnOk();
        else ButtonClose();
    }

    void ButtonClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        Boxes.UpdateHaveSupplybox([new() { item_idx = 5801, count = 3 }, new() { item_idx = 5802, count = 1 }, new() { item_idx = 5803, count = 1 }]);
        SetSupplyBoxInfo();
    }
}
