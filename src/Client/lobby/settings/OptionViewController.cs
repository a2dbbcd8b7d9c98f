using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Sound, reminders, unit and language. Each change holds at once. What this build has no service for is not offered.
public sealed class OptionViewController : SettingsPopup
{
    readonly Toggle _push;
    readonly Toggle cmToggle, ftToggle;
    readonly Label _language, textVersion, uDidText;
    readonly Button _support, _account;
    readonly Widget _services;

    static OptionViewModel Model => GameIoc.OptionViewModel;
    static IGameService Game => PlatformService.Instance.Game;

    protected override void Refresh()
    {
        base.Refresh();
        _push.On = CV_Platform.Instance.LoadPushOnOff();
        (CV_DataManager.Instance.distanceUnitType == eUnitType.ft ? ftToggle : cmToggle).On = true;
        _language.Text = CV_Localization.GetText("Setting_Language_Type", eTextCategory.Setting);

        var build = CV_App.Instance.Build;
        textVersion.Text = CV_App.Instance.isServiceVersionDisplay ? CV_App.Instance.displayVersion : build.GetDisplayBuildVersion();
        uDidText.Text = Game.IsGuestUser ? CV_SystemInformation.ShownId : Game.PlayerId;
        _support.Active = Model.SupportUrl != "";
        _account.Active = Game.IsAvailable;
        _services.Active = _support.Active || _account.Active;
        _account.Interactable = Game.IsGuestUser && !build.IsOBT;
    }

    void OnPush()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Model.SetPushEnable(_push.On);
    }

    void OnUnit(eUnitType unit)
    {
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Tab);
        Model.SetDistanceUnit(unit);
    }

    void OnLanguage() => FlowNavigationHelper.PushPopup(ePopupUi.Popup_Language, new() { ["did_ok"] = (Action)Refresh });

    void OnPrivacy() => FlowNavigationHelper.ChangeScene(eScene.Gdpr, new() { ["from_option"] = true });

    void OnSupport() => Model.KestruneCsUrl();

    void OnAccount()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Model.LinkPlatform();
    }

    protected override void OnBtnClose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        base.OnBtnClose();
    }
}
