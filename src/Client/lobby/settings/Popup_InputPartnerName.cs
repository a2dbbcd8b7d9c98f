/*
 * Sets up the partner's limits, guide and price, while NamePopup checks the input, closes the
 * popup and passes the tidied name to the caller. Open has to be called to set that receiver.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Asks for a new name for the selected partner. The first change is free.</summary>
public sealed class Popup_InputPartnerName : NamePopup
{
    readonly Button BtnOk;

    protected override (int, int) Limits => (CV_Define.PARTNER_NAME_MIN_CHAR, CV_Define.PARTNER_NAME_MAX_CHAR);

    public void Open(Action<string> did)
    {
        didOk = did;
        guideText.Text = Text("Popup_InputPartnerName_Guide", CV_Define.PARTNER_NAME_MIN_CHAR, CV_Define.PARTNER_NAME_MAX_CHAR);
        // The button works only if the player can pay the price.
        BtnOk.Interactable = ShowCost(NameRules.PartnerPrice(TableData.Instance, GameIoc.PartnerViewModel.GetSelectedPartner().NameCheck));
        input.Text = "";
    }

    public override void ShowSample() => Open(_ => { });
}
