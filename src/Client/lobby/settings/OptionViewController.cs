using Brinecast.Engine;

namespace Brinecast.Client;

// All settings, and the ways to the makers of the game. What this build has no service or address for is not offered.
public sealed class OptionViewController : SettingsPopup
{
    readonly Label textVersion, uDidText, _accountText;
    readonly Button _account, _fanPage;

    static IGameService Game => PlatformService.Instance.Game;
    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Option);

    protected override void Refresh()
    {
        base.Refresh();
        var build = CV_App.Instance.Build;
        textVersion.Text = CV_App.Instance.isServiceVersionDisplay ? CV_App.Instance.displayVersion : build.GetDisplayBuildVersion();
        uDidText.Text = Game.IsGuestUser ? CV_SystemInformation.ShownId : Game.PlayerName;
        _fanPage.Active = build.FanPageUrl != "";
        _accountText.Text = Text(Game.IsGuestUser ? "Option_Account" : "Option_AccountMine");
        _account.Interactable = !build.IsOBT;
    }

    void OnLanguage() => FlowNavigationHelper.PushPopup(ePopupUi.Popup_Language, new() { ["did_ok"] = (Action)Refresh });

    void OnPrivacy() => FlowNavigationHelper.ChangeScene(eScene.Gdpr, new() { ["from_option"] = true });

    void OnTerms() => FlowNavigationHelper.PushPopup<Popup_AgreeInfo>(ePopupUi.Popup_AgreeInfo).Open(CV_Localization.GetText("Title_Terms", eTextCategory.Title), Popup_AgreeInfo.Terms);

    void OnSupport() => FlowNavigationHelper.PushPopup(ePopupUi.Popup_Cs);

    // A server brings a newer one with its texts.
    void OnNotice() => CV_PopupManager.Open(ePopupType.ButtonType1, Text("Option_Notice_Text"), title: Text("Option_Notice"));

    void OnFanPage()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        Model.OnClickFacebookPage();
    }

    void OnAccount()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (Game.IsGuestUser) Model.LinkPlatform();
        else Game.ShowAchievementsUi();
    }
}
