/*
 * Steps takes the player from the platform's sign-in through the game's login, or the making of an
 * account, to the lobby's data and the partners. Requests go through title.Ask, except those for
 * payments and partners. A failure calls GiveUp on the title, which stops its start routine. Steps
 * therefore has to run inside the routine that Enter started, as later steps check nothing and
 * count on the earlier ones.
 */
using System.Collections;
using Brinecast.Contract;

namespace Brinecast.Client;

// Brings the player in: signs in, asks for a name and makes the account at the first start, and takes over all that the player has.
sealed class Login(TitleViewController title)
{
    static PlatformService Platform => PlatformService.Instance;
    static FacebookWrapper Events => FacebookWrapper.Instance;

    public IEnumerator Steps()
    {
        Events.LogEvent(eFacebookEventType.Title, eFacebookEventParam.Title_Enter, "Success");
        yield return SignIn();

        var isKnown = false;
        // The two listed codes reach the callback, while any other refusal ends the start in Ask.
        // UnknownAccount leaves isKnown false and so leads to a new account. InWithdrawal does
        // too, but OpenGDPR stops the start before that.
        yield return title.Ask(LogIn(), reply =>
        {
            isKnown = reply.code == ResultCode.Success;
            if (reply.code == ResultCode.InWithdrawal) title.OpenGDPR(reply.nickname);
        }, ResultCode.UnknownAccount, ResultCode.InWithdrawal);
        if (isKnown) Events.LogAppEventActive();
        else yield return CoNewAccount(CV_App.Instance.firstNickname);

        yield return GameIoc.ShopViewModel.DeliverOpenPayments();
        yield return title.Ask(LobbyService.Spawn(), LobbySnapshot.Apply);
        // This request doesn't go through title.Ask, so its refusal has to end the start here.
        var partners = GameIoc.PartnerViewModel.RequestPartnerRoom().OnError(refusal => title.Fail(refusal.code));
        yield return partners;
        if (partners.IsError) title.GiveUp();
        else if (GameIoc.PartnerViewModel.GetPartners().Length == 0) title.Fail(ResultCode.ServerFailure);      // nobody could go fishing
    }

    // An installation whose platform doesn't know it any more goes on as a guest.
    static IEnumerator SignIn()
    {
        // Only a player with a UID who isn't a guest signs in again. The check for an empty UID
        // comes last, so that a deleted one leads to the guest login in the same run.
        if (Platform is { UID: not "", Game.IsGuestUser: false })
        {
            var signIn = new WaitForTask<bool>();
            Platform.Game.Login(signIn.Finish);
            yield return signIn;
            if (!signIn.ReturnValue) Platform.DeleteUID();
        }
        if (Platform.UID == "") Platform.Game.LoginGuest(CV_SystemInformation.USER_ID);
    }

    // Asks for another name as long as the server doesn't want this one.
    IEnumerator CoNewAccount(string nickname)
    {
        for (;;)
        {
            int code = 0;
            // Only success and the two refusals of a name come back here. After a refusal the loop
            // goes round with the name from the popup.
            yield return title.Ask(Register(nickname), reply => code = reply.code, ResultCode.NameTaken, ResultCode.NameNotAllowed);
            if (code == ResultCode.Success)
            {
                Events.LogEvent(eFacebookEventType.Player, eFacebookEventParam.Player_NickName_Create, "Success");
                yield break;
            }
            var name = new WaitForTask<string>();
            CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.GetProtocolResult(code), isLockBackKey: true, didOk: () => PopupEditName(name.Finish));
            yield return name;
            nickname = name.ReturnValue!;
        }
    }

    static void PopupEditName(Action<string> chosen)
    {
        Events.LogEvent(eFacebookEventType.Player, eFacebookEventParam.Player_NickName_Create, "Try");
        FlowNavigationHelper.PushPopup<Popup_InputNickName>(ePopupUi.Popup_InputNickName).Open(false, chosen);
    }

    GameRunService LogIn()
    {
        var service = GameRunService.Spawn();
        var context = service.Context;
        (context.id, context.device_id) = (CV_SystemInformation.USER_ID, CV_SystemInformation.USER_ID);
        (context.device, context.device_name, context.lang) = (PlatformService.GetDeviceTag(), CV_SystemInformation.DeviceModel, CV_DeviceLocale.GetCountry());
        (context.platform, context.platform_id, context.pf_img) = (Platform.Game.PlatformTag, Platform.Game.PlayerId, Platform.Game.PlayerImageUrl);
        (context.ver_name, context.ver_code) = (title.Build.BundleVersion, title.Build.BundleCode);
        return service;
    }

    /// <summary>
    /// Spawns a service for each try, because NetworkService returns it to the pool once its
    /// request has ended.
    /// </summary>
    static NewAccountService Register(string nickname)
    {
        var service = NewAccountService.Spawn();
        var context = service.Context;
        (context.id, context.device_id, context.nickname) = (CV_SystemInformation.USER_ID, CV_SystemInformation.USER_ID, nickname);
        (context.device, context.device_name, context.lang) = (PlatformService.GetDeviceTag(), CV_SystemInformation.DeviceModel, CV_DeviceLocale.GetCountry());
        (context.platform, context.platform_id, context.pf_img) = (Platform.Game.PlatformTag, Platform.Game.PlayerId, Platform.Game.PlayerImageUrl);
        return service;
    }
}
