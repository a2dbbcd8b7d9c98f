using Brinecast.Engine;

namespace Brinecast.Client;

// Lies over the play while the player looks at the partner.
public sealed class LW_InGame_PartnerViewController : ViewController
{
    readonly Button openButton, _returnButton;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        SetOpenButtonInteractable(true);
    }

    public void SetOpenButtonInteractable(bool isInteractable) => openButton.Interactable = _returnButton.Active = isInteractable;

    void OnClickOpenPartnerMenu()
    {
        CV_Sound.Instance.PlayEffect($"VC_Touch_{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}");
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerCheer);
    }

    void OnClickReturnToReadyView() => Object.GetComponentInParents<LW_InGame_Ui>()!.OnBtnReturnAndViewPartner();
}
