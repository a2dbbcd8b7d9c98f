using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Asks before a currency is spent, and lets only those confirm who have enough of it. Whoever asked sends the request.
public sealed class Popup_ConfirmConsumption : PopupViewController
{
    readonly Label _titleLabel, _currencyAmount, _explain, _okLabel, _cancelLabel;
    readonly Picture _currencyIcon;
    readonly Button _okButton;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        int currency = parameters.GetValue<int>("currency_index"), amount = parameters.GetValue<int>("currency_amount");
        Fill(parameters, currency, amount, GameIoc.PlayerViewModel.GetConsumeItemCount(currency));
    }

    void Fill(Parameters parameters, int currency, int amount, int owned)
    {
        _titleLabel.Text = parameters.GetValueOrDefault<string>("title") ?? CV_Localization.GetTextCommon("Common_Notify");
        _explain.Text = parameters.GetValueOrDefault("desc", "");
        _okLabel.Text = parameters.GetValueOrDefault("ok", "");
        _cancelLabel.Text = parameters.GetValueOrDefault("cancel", "");
        _currencyIcon.Source = ResourceHelper.ItemSpriteName(currency);
        _currencyAmount.Text = $"{amount}";
        _okButton.Interactable = owned >= amount;
        _currencyAmount.Colour = owned >= amount ? "white" : "red";
    }

    void OnClickOk() => GoOn();

    void OnClickCancel() => FlowNavigationHelper.Pop(this);

    public override void ShowSample() => Fill(new()
    {
        ["desc"] = CV_Localization.Format("Common_Question_Buy_Slot", eTextCategory.Common, 5),
        ["ok"] = CV_Localization.GetTextCommon("Common_Ok"),
        ["cancel"] = CV_Localization.GetTextCommon("Common_Cancel")
    }, (int)CV_Enum.eConsumeItem.Pearl, 120, owned: 500);
}
