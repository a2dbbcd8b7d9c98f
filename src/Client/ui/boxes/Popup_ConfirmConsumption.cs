/*
 * Shows a question with a price, filled from named parameters whose keys must match those that
 * CV_PopupManager.AskToPay writes. Show passes them to Fill, where the price also decides whether
 * the confirm button works. Confirming goes on to the caller's next step, and cancelling only
 * closes the popup.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Asks before a currency is spent. The player can confirm only with enough of it. The caller sends the request after that.</summary>
public sealed class Popup_ConfirmConsumption : PopupViewController
{
    readonly Label _titleLabel, _currencyAmount, _explain, _okLabel, _cancelLabel;
    readonly Picture _currencyIcon;
    readonly Button _okButton;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Fill(parameters);
    }

    void Fill(Parameters parameters)
    {
        // AskToPay passes this key even when its title is null, so the usual title is chosen by a
        // null check and not by a default value.
        _titleLabel.Text = parameters.GetValueOrDefault<string>("title") ?? CV_Localization.GetTextCommon("Common_Notify");
        _explain.Text = parameters.GetValueOrDefault("desc", "");
        _okLabel.Text = parameters.GetValueOrDefault("ok", "");
        _cancelLabel.Text = parameters.GetValueOrDefault("cancel", "");
        _okButton.Interactable = _currencyAmount.ShowPrice(
            _currencyIcon, parameters.GetValue<int>("currency_index"), parameters.GetValue<int>("currency_amount"));
    }

    void OnClickOk() => GoOn();

    void OnClickCancel() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        // Gives the player 500 pearls, so that the sample price of 120 can be paid and the confirm
        // button is shown enabled.
        GameIoc.PlayerViewModel.SetConsumeItem(CV_Enum.eConsumeItem.Pearl, 500);
        Fill(new()
        {
            ["desc"] = CV_Localization.GetText("Popup_GradeShop_Reset", eTextCategory.Popup),
            ["ok"] = CV_Localization.GetTextCommon("Common_Ok"),
            ["cancel"] = CV_Localization.GetTextCommon("Common_Cancel"),
            ["currency_index"] = CV_Enum.eConsumeItem.Pearl,
            ["currency_amount"] = 120
        });
    }
}
