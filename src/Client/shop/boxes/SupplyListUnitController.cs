/*
 * Draws one kind of supply box as a cell that can be picked. Show turns the shop item index of the
 * bound Kind into a name, picture, rarity and tier, and fills the widgets from them. A tap on the
 * cell goes to Pick, while the info button leaves the selection alone and opens a popup on the
 * contents of the box in Shown.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The boxes of one kind.</summary>
public sealed class SupplyListUnitController : Cell<SupplyListUnitController.Kind>
{
    public sealed record Kind(SupplyBoxDesc Box, bool IsSelected);

    readonly Panel _bg;
    readonly Picture _supplyImg;
    readonly Label _name, _cntText;
    readonly Widget _newIconObj, _selectObj;
    readonly ListUnitTierLocked _tierLocked;

    protected override void Show(Kind kind)
    {
        var look = ItemLook.Of(kind.Box.ShopItemIndex);
        // Frame names count from one step above the rarity, so rarity 2 takes the frame rarity-3.
        _bg.Frame = $"rarity-{look.Rarity + 1}";
        _supplyImg.Source = look.Picture;
        _name.Text = look.Name;
        _cntText.Text = $"{kind.Box.Count}";
        (_newIconObj.Active, _selectObj.Active) = (kind.Box.IsNew, kind.IsSelected);
        _tierLocked.Setup(look.Tier, ListUnitTierLocked.OwnerType.Supplybox);
    }

    void ButtonSelectSupplyBox() => Pick();

    void ButtonSupplyboxInfoPreview()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.PushPopup<Popup_SupplyBoxInfo>(ePopupUi.Popup_SupplyBoxInfo).Open(Shown.Box.ShopItemIndex);
    }

    public override void ShowSample() => Shown = new(new() { ShopItemIndex = 5801, Count = 3, IsNew = true }, true);
}
