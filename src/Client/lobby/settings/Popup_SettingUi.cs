using Brinecast.Engine;

namespace Brinecast.Client;

// The settings in short, for the title and for a play that waits. The languages unfold below their button.
public sealed class Popup_SettingUi : SettingsPopup
{
    readonly CustomDropDownList PopupLanguage;
    readonly ScrollList _languages;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        PopupLanguage.CloseList();
    }

    protected override void Refresh()
    {
        base.Refresh();
        _languages.Show(Popup_LanguageScrollItemViewController.All);
    }

    void OnLanguage(object _) => Refresh();

    public override void OnBackKey()
    {
        if (PopupLanguage.IsOpen) PopupLanguage.CloseList();
        else base.OnBackKey();
    }

    public override void ShowSample()
    {
        base.ShowSample();
        PopupLanguage.OpenList();
    }
}
