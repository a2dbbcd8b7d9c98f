using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>What the options screen does: reminders, support, and the way from a guest to an account of the platform.</summary>
public class OptionViewModel
{
    static IGameService Game => PlatformService.Instance.Game;
    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Option);

    public void SetPushEnable(bool isOn)
    {
        if (CV_Platform.Instance.LoadPushOnOff() == isOn) return;
        if (CV_App.Instance.IsKorean()) CV_PopupManager.Open(ePopupType.ButtonType1, PushNotice(isOn));
        CV_Platform.Instance.SavePushOnOff(isOn);
    }

    /// <summary>Says when the player has agreed to reminders, or refused them. Korean law requires this notice, with the time.</summary>
    public static string PushNotice(bool isOn) => CV_Localization.Format(
        isOn ? "Option_Popup_PushSelect_On" : "Option_Popup_PushSelect_Off",
        eTextCategory.Option,
        $"{CV_Util.GetShortDate(CV_Time.GetNowDateTime())} {CV_Time.GetNowDateTime():HH:mm}",
        CV_Localization.GetText("Title_AppName", eTextCategory.Title));

    public void SetDistanceUnit(eUnitType type)
    {
        CV_DataManager.Instance.distanceUnitType = type;
        CV_App.Instance.SaveDistanceUnitType();
    }

    public string SupportUrl => CV_App.Instance.IsKorean() ? CV_App.Instance.Build.SupportUrlKorean : CV_App.Instance.Build.SupportUrl;
    public void KestruneCsUrl() => Web.OpenUrl(SupportUrl);          // the makers' support page
    public void OnClickFacebookPage() => Web.OpenUrl(CV_App.Instance.Build.FanPageUrl);

    // ---- from a guest to an account of the platform ----

    public void LinkPlatform() => CV_PopupManager.Open(ePopupType.ButtonType2, Text("Option_Login_Warning"), GoLogin);

    void GoLogin()
    {
        CV_UiManager.Instance.SetLoading(true);
        Game.Login(isSignedIn =>
        {
            CV_UiManager.Instance.SetLoading(false);
            if (isSignedIn) OnCompletePlatformLogin();
        });
    }

    // The player stays a guest until the server has connected the account: otherwise a failure here would cut the player off from all progress.
    void OnCompletePlatformLogin()
    {
        var service = LinkPlatformService.Spawn();
        service.Context.platform = Game.PlatformTag;
        service.Context.platform_id = NetworkService.Instance.SecretForServer(Game.PlayerId);
        service.Context.pf_img = Game.PlayerImageUrl;
        service.Request().OnSuccess(_ => OnCompleteLinkPlatform()).OnError(reply =>
        {
            if (reply.code == ResultCode.PlatformInUse)
            {
                CV_PopupManager.Open(ePopupType.ButtonType2,
                    CV_Localization.Format("Option_Login_Warning_Error", eTextCategory.Option, reply.level, reply.nickname),
                    OnCompleteLinkPlatform, CancelLinkPlatform);
                return;
            }
            CancelLinkPlatform();
            NetworkService.DefaultErrorHandler(reply);
        });
    }

    static void OnCompleteLinkPlatform()
    {
        Game.SetGuestUser(false);
        CV_App.Instance.isAppRestart = true;
        CV_PopupManager.Open(ePopupType.ButtonType0, Text("Option_Login_GooglePlay"), didOk: CV_App.Instance.RestartApp);
    }

    static void CancelLinkPlatform() => Game.LoginGuest(CV_SystemInformation.USER_ID);
}
