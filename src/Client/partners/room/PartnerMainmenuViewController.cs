/*
 * Shows the room's menu and keeps its two "new" marks in step with the partner view model while
 * the menu is visible. Show subscribes to the model and then has it check the bag and the
 * partners; Hide ends the subscriptions.
 */
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

/// <summary>The buttons of the partner's room that lead to the other partners, the abilities and the bag, with their "new" marks.</summary>
public sealed class PartnerMainmenuViewController : View
{
    readonly Widget _changeNewMark, _invenNewMark;

    public void Show()
    {
        // The screen may call Show again while the menu is open, so the earlier subscriptions go
        // first.
        Hide();
        Active = true;
        var partners = GameIoc.PartnerViewModel;
        DisposableManager.Add(this, partners.InventoryNewIcon.Subscribe(isNew => _invenNewMark.Active = isNew));
        DisposableManager.Add(this, partners.PartnerChangeNewIcon.Subscribe(isNew => _changeNewMark.Active = isNew));
        // Checked after subscribing, so that a mark changed by the check reaches its widget.
        partners.CheckNewItemInBag();
        partners.CheckNewPartner();
    }

    public void Hide()
    {
        Active = false;
        DisposableManager.Dispose(this);
    }

    void ButtonShowPartnerChange() => Partner3DObjectViewController.Open(ePopupUi.Popup_PartnerChange, ActivePartnerMainInteraction.Nothing);
    void ButtonShowStatus() => Partner3DObjectViewController.Open(ePopupUi.Popup_PartnerStatus, ActivePartnerMainInteraction.Nothing);
    void ButtonShowInventory() => Partner3DObjectViewController.Open(ePopupUi.Popup_PartnerInventory, ActivePartnerMainInteraction.Info);
}
