using Brinecast.Engine;

namespace Brinecast.Client;

// Tells when the player has agreed. The title takes it away again.
public sealed class Popup_AgreeCompleteInfo : View
{
    readonly Label _explainLabel;

    public void Open(string explain) => (_explainLabel.Text, Active) = (explain, true);

    void OnClickConfirm() => Active = false;

    public override void ShowSample() => Open(OptionViewModel.PushNotice(isOn: true));
}
