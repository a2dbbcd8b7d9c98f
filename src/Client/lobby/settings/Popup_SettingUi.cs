/*
 * Adds the push switch and the language list to the shared settings; both Show and OnLanguage lead
 * to Refresh, which reads the stored values back into the widgets.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The most important settings, for the title. The list of languages opens below its button.</summary>
public sealed class Popup_SettingUi : SettingsPopup
{
    readonly Toggle _push;
    readonly Label _language;
    readonly CustomDropDownList PopupLanguage;
    readonly ScrollList _languages;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        // base.Show has already run Refresh, which fills the list, so the popup opens with the
        // list folded.
        PopupLanguage.CloseList();
    }

    protected override void Refresh()
    {
        base.Refresh();
        _push.On = CV_Platform.Instance.LoadPushOnOff();
        _language.Text = CV_Localization.GetText("Setting_Language_Type", eTextCategory.Setting);
        _languages.Show(Popup_LanguageScrollItemViewController.All);
    }

    void OnBtnPush() => CV_Platform.Instance.SavePushOnOff(_push.On);
    void OnLanguage(object _) => Refresh();

    public override void OnBackKey()
    {
        // The first press folds an open list; only the next one reaches the base class.
        if (PopupLanguage.IsOpen) PopupLanguage.CloseList();
        else base.OnBackKey();
    }

    public override void ShowSample()
    {
        base.ShowSample();
        PopupLanguage.OpenList();
    }
}
