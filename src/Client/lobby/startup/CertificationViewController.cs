/*
 * Runs the login as a chain of nested coroutines. Open picks the first step from the stored UID
 * and the guest flag, and both the guest and the platform way lead to LoginGameServer. That logs
 * in or makes an account, delivers open payments and ends in RequestLobby, which loads the
 * player's data and partners. LoginAs skips all this and goes straight from its own request to
 * RequestLobby. Requests made through Title.Ask name the result codes that their callbacks deal
 * with here.
 */
using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Logs the player in: signs in with the platform, makes the account at the first start, and takes over all that the player has. It chooses the way
/// to sign in by itself, so its buttons stay hidden.
/// </summary>
public sealed class CertificationViewController : View
{
    readonly Widget _buttons;

    static PlatformService Platform => PlatformService.Instance;
    static NetworkService Network => NetworkService.Instance;
    static FacebookWrapper Events => FacebookWrapper.Instance;
    TitleViewController Title => Object.GetComponentInParents<TitleViewController>()!;

    /// <summary>
    /// Without a UID a guest login starts. With one, a guest goes straight to the game server, and
    /// any other player signs in with the platform first.
    /// </summary>
    public IEnumerator Open() =>
        Platform.UID == "" ? GoGuestLogin()
        : Platform.Game.IsGuestUser ? LoginGameServer()
        : SignIn();

    void OnClickGuest() => CV_App.Instance.PopupGuestLoginInfo(0, () => Title.Enter(GoGuestLogin()));
    void OnClickPlatform() => Title.Enter(SignIn());
    void OnClickMyAccount() => Title.Enter(LoginGameServer());
    void OnClickOtherAccount() => AskForName(nickname => Title.Enter(LoginAs(nickname)));

    IEnumerator GoGuestLogin()
    {
        Platform.Game.LoginGuest(CV_SystemInformation.USER_ID);
        yield return LoginGameServer();
    }

    // Signs in with the platform. When that doesn't know the player any more, the player goes on as a guest.
    IEnumerator SignIn()
    {
        // Turns the callback of Login into something the coroutine can wait for; Finish hands over
        // the result and ends the wait.
        var signIn = new WaitForTask<bool>();
        Platform.Game.Login(signIn.Finish);
        yield return signIn;
        if (signIn.ReturnValue)
        {
            Platform.Game.SetGuestUser(false);
            Platform.SetNewUID(CV_SystemInformation.USER_ID);
        }
        else Platform.DeleteUID();
        // DeleteUID has to come before this call of Open, which takes the guest branch on an empty
        // UID. With the UID still there, a player who isn't a guest would come back to SignIn
        // again and again.
        yield return signIn.ReturnValue ? LoginGameServer() : Open();
    }

    IEnumerator LoginGameServer()
    {
        bool isKnown = false;
        // UnknownAccount is an expected answer here: it leaves isKnown false, and an account is
        // made below.
        yield return Title.Ask(LogIn(), reply =>
        {
            isKnown = reply.code == ResultCode.Success;
            if (reply.code == ResultCode.InWithdrawal) Title.OpenGDPR(reply.nickname);
        }, ResultCode.UnknownAccount, ResultCode.InWithdrawal);
        if (isKnown) Events.LogAppEventActive();
        else yield return CoNewAccount(CV_App.Instance.firstNickname);

        // Payments come before the lobby request, so the snapshot is asked for only after their
        // delivery.
        yield return GameIoc.ShopViewModel.DeliverOpenPayments();
        yield return RequestLobby();
    }

    // Logs in as any player. Only a developer's server allows it.
    IEnumerator LoginAs(string nickname)
    {
        var service = CheatGameRunService.Spawn();
        service.Context.nickname = nickname;
        service.Context.device = PlatformService.GetDeviceTag();
        service.Context.lang = CV_DeviceLocale.GetCountry();
        yield return Title.Ask(service, static _ => { });
        yield return RequestLobby();
    }

    IEnumerator RequestLobby()
    {
        yield return Title.Ask(LobbyService.Spawn(), LobbySnapshot.Apply);
        // A refusal that the player has already been told about isn't reported a second time;
        // GiveUp below still follows for any error.
        var partners = GameIoc.PartnerViewModel.RequestPartnerRoom().OnError(refusal =>
        {
            if (!refusal.IsTold) Title.Fail(refusal.code);
        });
        yield return partners;
        if (partners.IsError) Title.GiveUp();
        else if (GameIoc.PartnerViewModel.GetPartners().Length == 0) Title.Fail(ResultCode.ServerFailure);  // no play can start without a partner
    }

    // Makes an account. As long as the server refuses the name, the player is asked for another one.
    IEnumerator CoNewAccount(string nickname)
    {
        // Each round sends one name. The first is the app's firstNickname, and later ones come
        // from the player.
        while (true)
        {
            int code = 0;
            yield return Title.Ask(Register(nickname), reply => code = reply.code, ResultCode.NameTaken, ResultCode.NameNotAllowed);
            if (code == ResultCode.Success)
            {
                Events.LogEvent(eFacebookEventType.Player, eFacebookEventParam.Player_NickName_Create, "Success");
                yield break;
            }
            // One wait spans two popups: the first explains the refusal, and its OK button opens
            // the input that finishes the wait. The back key is locked on the first, since closing
            // it that way would leave the coroutine waiting for a name.
            var name = new WaitForTask<string>();
            CV_PopupManager.Open(
                ePopupType.ButtonType1, CV_Localization.GetProtocolResult(code), isLockBackKey: true, didOk: () => PopupEditName(name.Finish));
            yield return name;
            nickname = name.ReturnValue!;
        }
    }

    static void PopupEditName(Action<string> chosen)
    {
        Events.LogEvent(eFacebookEventType.Player, eFacebookEventParam.Player_NickName_Create, "Try");
        AskForName(chosen);
    }

    static void AskForName(Action<string> chosen) =>
        FlowNavigationHelper.PushPopup<Popup_InputNickName>(ePopupUi.Popup_InputNickName).Open(false, chosen);

    /// <summary>
    /// id and device_id carry the same value, and the platform's player id goes out only in the
    /// form that SecretForServer gives it.
    /// </summary>
    static GameRunService LogIn()
    {
        var service = GameRunService.Spawn();
        var context = service.Context;
        context.id = Network.IdForServer;
        context.device_id = Network.IdForServer;
        context.device = PlatformService.GetDeviceTag();
        context.device_name = CV_SystemInformation.DeviceModel;
        context.lang = CV_DeviceLocale.GetCountry();
        context.platform = Platform.Game.PlatformTag;
        context.platform_id = Network.SecretForServer(Platform.Game.PlayerId);
        context.pf_img = Platform.Game.PlayerImageUrl;
        context.ver_name = CV_App.Instance.Build.BundleVersion;
        context.ver_code = CV_App.Instance.Build.BundleCode;
        return service;
    }

    /// <summary>
    /// Fills in the identity as LogIn does, with the nickname added and the version fields left
    /// out. A change to how id or platform_id is made has to go into both methods, or the account
    /// is registered under other values than the next login sends.
    /// </summary>
    static NewAccountService Register(string nickname)
    {
        var service = NewAccountService.Spawn();
        var context = service.Context;
        context.id = Network.IdForServer;
        context.device_id = Network.IdForServer;
        context.nickname = nickname;
        context.device = PlatformService.GetDeviceTag();
        context.device_name = CV_SystemInformation.DeviceModel;
        context.lang = CV_DeviceLocale.GetCountry();
        context.platform = Platform.Game.PlatformTag;
        context.platform_id = Network.SecretForServer(Platform.Game.PlayerId);
        context.pf_img = Platform.Game.PlayerImageUrl;
        return service;
    }

    public override void ShowSample() => _buttons.Active = true;
}
