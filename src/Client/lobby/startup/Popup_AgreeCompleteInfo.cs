using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Tells the player when the agreement was given. The title closes it after a moment.</summary>
public sealed class Popup_AgreeCompleteInfo : View
{
    readonly Label _explainLabel;

    public void Open(string explain)
    {
        _explainLabel.Text = explain;
        Active = true;
    }

    void OnClickConfirm() => Active = false;

    public override void ShowSample() => Open(OptionViewModel.PushNotice(isOn: true));
}
