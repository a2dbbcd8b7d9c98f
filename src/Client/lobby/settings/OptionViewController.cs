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
    readonly Label _accountText;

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
        uDidText.Text = Game.IsGuestUser ? CV_SystemInformation.ShownId : Game.PlayerName;
        _support.Active = Model.SupportUrl != "";
        _accountText.Text = CV_Localization.GetText(Game.IsGuestUser ? "Option_Account" : "Option_AccountMine", eTextCategory.Option);
        _account.Interactable = !build.IsOBT;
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
        if (Game.IsGuestUser) Model.LinkPlatform();
        else Game.ShowAchievementsUi();
    }

    public override void Hide()
    {
        base.Hide();
        SavedOptions.Save();
    }

    protected override void OnBtnClose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        base.OnBtnClose();
    }
}
