using Brinecast.Engine;

namespace Brinecast.Client;

// The options in short. The languages unfold below their button.
public sealed class Popup_SettingUi : SettingsPopup
{
    readonly Toggle _push;
    readonly Label _language;
    readonly LanguageList PopupLanguage;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        PopupLanguage.Active = false;
    }

    protected override void Refresh()
    {
        base.Refresh();
        _push.On = CV_Platform.Instance.LoadPushOnOff();
        _unit!.Text = CV_DataManager.Instance.distanceUnitType.ToString();
        _language.Text = CV_Localization.GetText("Setting_Language_Type", eTextCategory.Setting);
        PopupLanguage.Refresh();
    }

    protected override void OnBtnClose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        base.OnBtnClose();
    }

    void OnBtnPush() => CV_Platform.Instance.SavePushOnOff(_push.On);
    void OnBtnSetPopupLanguage() => PopupLanguage.Active = !PopupLanguage.Active;

    void OnLanguage()
    {
        Refresh();
        PopupLanguage.Active = false;
    }

    public override void OnBackKey()
    {
        if (PopupLanguage.Active) PopupLanguage.Active = false;
        else base.OnBackKey();
    }
}
