using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// All settings, and the ways to the makers of the game. Buttons for which this build has no service or address are hidden or can't be pressed.
/// </summary>
public sealed class OptionViewController : SettingsPopup
{
    readonly Label textVersion, uDidText, _language, _accountText;
    readonly Button _account, _fanPage;
    readonly Toggle _push;
    readonly Widget _EU_GdprObj;

    static IGameService Game => PlatformService.Instance.Game;
    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Option);

    protected override void Refresh()
    {
        base.Refresh();
        _push.On = CV_Platform.Instance.LoadPushOnOff();
        _language.Text = CV_Localization.GetText("Setting_Language_Type", eTextCategory.Setting);
        var build = CV_App.Instance.Build;
        textVersion.Text = CV_App.Instance.isServiceVersionDisplay ? CV_App.Instance.displayVersion : build.GetDisplayBuildVersion();
        uDidText.Text = Game.IsGuestUser ? NetworkService.Instance.IdForServer : Game.PlayerName;
        _fanPage.Active = build.FanPageUrl != "";
        _accountText.Text = Text(Game.IsGuestUser ? "Option_Disconnection" : "Option_Connection");
        _account.Interactable = Game.IsGuestUser && !build.IsOBT;
        _EU_GdprObj.Active = GDPRManager.LocalCheckEU(CV_DeviceLocale.GetCountry());
    }

    void OnBtnPush()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Model.SetPushEnable(_push.On);
    }

    void OnLanguage() => FlowNavigationHelper.PushPopup(ePopupUi.Popup_Language, new() { ["did_ok"] = (Action)Refresh });

    void OnPrivacy() => FlowNavigationHelper.ChangeScene(eScene.Gdpr, new() { ["from_option"] = true });

    void OnSupport() => FlowNavigationHelper.PushPopup(ePopupUi.Popup_Cs);

    // The notice is one of the texts, so a server can send a newer one.
    void OnNotice() => CV_PopupManager.Open(ePopupType.ButtonType1, Text("Option_Notice_Text"), title: Text("Option_Notice"));

    void OnFanPage()
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_UI_Pop_Open);
        Model.OnClickFacebookPage();
    }

    void OnAccount()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Model.LinkPlatform();
    }
}
