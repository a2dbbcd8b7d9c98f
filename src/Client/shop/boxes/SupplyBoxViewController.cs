/*
 * Switches between two states: the list of boxes, and the reward view for a box just opened.
 * SetSupplyBoxInfo leads to the first and selects the first box; ButtonSupplyBoxOpen leads to the
 * second once the server has answered. The reward view calls both methods to open again or to come
 * back. _selected is the box that the open button acts on, and is null when there are none.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Lists the boxes that wait to be opened, and shows what was in the one that the player opens.</summary>
public sealed class SupplyBoxViewController : PopupViewController
{
    readonly ScrollList _scrollRect;
    readonly Button _openBtn;
    readonly Widget _emptyText, _boxes;
    readonly SupplyBoxRewardViewController _sbRewardVc;

    SupplyBoxDesc? _selected;

    static SupplyBoxViewModel Boxes => GameIoc.SupplyBoxViewModel;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        // Draws what is already known, so that the popup isn't blank while the request below runs;
        // its answer draws the list again.
        SetSupplyBoxInfo();
        _emptyText.Active = false;                       // whether there is a box is only known when the server has answered
        TutorialManager.Instance.CheckContentsTutorial(eContentsTutorialType.SupplyBox);
        Boxes.RequestSupplyBoxInfo().OnSuccessContinueWith(SetSupplyBoxInfo);
    }

    public override void Hide()
    {
        Boxes.SetSeen();
        base.Hide();
    }

    internal void SetSupplyBoxInfo()
    {
        Select(Boxes.GetHaveSupplyBoxAll().FirstOrDefault());
        (_sbRewardVc.Active, _boxes.Active) = (false, true);
        _emptyText.Active = _selected == null;
        _openBtn.Interactable = _selected != null;
    }

    void Select(SupplyBoxDesc? box)
    {
        // The mark of the selected box is part of the list's data, so a new selection rebuilds the
        // entries. Boxes are compared by reference, and null marks none.
        _selected = box;
        _scrollRect.Update([.. Boxes.GetHaveSupplyBoxAll().Select(kind => new SupplyListUnitController.Kind(kind, kind == box))]);
    }

    void OnPick(SupplyListUnitController.Kind kind)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Select(kind.Box);
    }

    internal void ButtonSupplyBoxOpen()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // The box is captured here, so the reward view shows the one that was requested even if
        // the player selects another before the answer arrives.
        if (_selected is { } box) Boxes.RequestSupplyBoxOpen(box.Idx).OnSuccessContinueWith(() =>
        {
            _boxes.Active = false;
            _sbRewardVc.Open(this, box);
        });
    }

    void ButtonClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        Boxes.UpdateHaveSupplybox([new() { item_idx = 5801, count = 3 }, new() { item_idx = 5802, count = 1 }, new() { item_idx = 5803, count = 1 }]);
        SetSupplyBoxInfo();
    }
}
