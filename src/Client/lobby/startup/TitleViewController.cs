using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Leads from the start of the game to the lobby: the server's greeting, all that has to be loaded, the login. Whatever goes wrong ends in a notice
// that tells how to go on, and behind it waits a button to try again.
public sealed class TitleViewController : View, ILoadingStepper
{
    const float LeastTime = 1, PictureTime = 0.5f, ListTime = 3, NoticeTime = 1;      // seconds

    readonly Label _versionLbl;
    readonly Bar loadingBar;
    readonly Button _retryButton, _settings;
    readonly Widget gdprPopObj;
    readonly Label gdprWithDrawIdText;
    readonly CertificationViewController _certificationVc;
    readonly Popup_UpdateData popupUpdateData;
    readonly Popup_UpdateDataLoadingBar popupUpdateDataLoadingBar;
    readonly Popup_AgreeInfoObj agreeInfoObj;
    readonly Popup_AgreeCompleteInfo completeAgreeInfo;
    Routine? _start;
    bool _isHurried;                                     // the player has seen enough of the picture

    public void Initialize()
    {
        GameIoc.InstallViewModel();
        CV_UiManager.Instance.PostChangeUI(ePageUi.Title_Ui);
        CV_App.Instance.displayVersion = Build.GetDisplayVersion();
        _versionLbl.Text = CV_App.Instance.isServiceVersionDisplay ? CV_App.Instance.displayVersion : Build.GetDisplayBuildVersion();
        Enter(CoStart());
    }

    static CV_ProjectInformation Build => CV_App.Instance.Build;

    // To the lobby, by steps that end with the player logged in.
    internal void Enter(IEnumerator steps)
    {
        GiveUp();
        _retryButton.Active = false;
        _start = StartRoutine(CoEnter(steps));
    }

    IEnumerator CoEnter(IEnumerator steps)
    {
        var (isInLobby, since) = (false, Time.RealNow);
        try
        {
            yield return null;                                       // so that _start is known to whatever fails
            yield return steps;
            CharacterManager.Instance.ClearCharacterDict();          // it may be another account
            CV_UiManager.Instance.topInfo.StatusBar.BindingReactive();
            yield return Wait.Until(() => (_isHurried || Time.RealNow > since + LeastTime) && !FlowNavigationHelper.HasPopup(ePopupUi.Popup_SettingUi));
            _settings.Touchable = false;
            yield return CoKeepPicture();
            FlowNavigationHelper.ChangeScene(eScene.Lobby);
            isInLobby = true;
        }
        finally
        {
            if (!isInLobby && !IsDestroyed) (_retryButton.Active, loadingBar.Active) = (true, false);
        }
    }

    IEnumerator CoStart()
    {
        yield return CoPrivacyAndTerms();
        yield return CoPrepare();
        yield return CheckNetwork();
        yield return CoMoreGames();
        if (NetworkService.Instance._eServerType == NetworkService.eServerType.Live) yield return CheckServiceStatusService();
        yield return CheckClientInitService();
        yield return CoUpdate();
        yield return CoTitle(TableData.LoadAsync());
        FacebookWrapper.Instance.LogEvent(eFacebookEventType.Title, eFacebookEventParam.Title_Enter, "Success");
        yield return _certificationVc.Open();
    }

    // The title stays to be seen until the harbour is there.
    static IEnumerator CoKeepPicture()
    {
        var (isTaken, latest) = (false, Time.RealNow + PictureTime);
        Screen.Current.TakePicture(picture => (FlowNavigation.Instance.LastPicture, isTaken) = (picture, true));
        yield return Wait.Until(() => isTaken || Time.RealNow > latest);
    }

    IEnumerator CoPrivacyAndTerms()
    {
        if (!CV_App.Instance.IsKorean() || CV_PlayerPrefs.GetBool(CV_Define.KEY_AGREE)) yield break;
        yield return agreeInfoObj.Open();
        CV_PlayerPrefs.SetBool(CV_Define.KEY_AGREE, true);
        completeAgreeInfo.Open(OptionViewModel.PushNotice(isOn: true));
        yield return Wait.RealSeconds(NoticeTime);
        completeAgreeInfo.Active = false;
    }

    // Nobody plays what can't be kept.
    static IEnumerator CoPrepare()
    {
        for (bool isDamaged = false; ;)
        {
            var ready = OwnServer.Prepare(isDamaged);
            yield return ready;
            if (ready.Exception?.InnerException is not { } failure) yield break;
            GameLog.Warning(GameLog.Category.Title, $"The game can't begin: {(failure is StorageException ? failure.Message : failure.ToString())}");
            var storage = failure as StorageException ?? new(Profile.Current.Folder, failure.Message);
            var answer = new WaitForTask<int>();
            CV_PopupManager.Open(ePopupType.ButtonType2,
                CV_Localization.Format(storage.IsDamaged ? "Title_ProgressDamaged" : "Title_ProgressNotKept", eTextCategory.Title, storage.Place, storage.Reason),
                didOk: () => answer.Finish(0), didCancel: CV_App.Instance.GameQuit, isLockBackKey: true);
            yield return answer;
            isDamaged = storage.IsDamaged;
        }
    }

    static IEnumerator CheckNetwork()
    {
        while (!CV_Util.CheckConnectNetwork())
        {
            var answer = new WaitForTask<int>();
            CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.GetProtocolResult(ResultCode.TransportFailure), answer.Finish, answer.Finish);
            yield return answer;
        }
    }

    // Not at the very first start, and only if the list comes soon.
    static IEnumerator CoMoreGames()
    {
        var (games, latest) = (MoreManager.Instance, Time.RealNow + ListTime);
        var list = games.connect_cdn();
        if (!MoreManager.IsSecondJoin) yield break;
        yield return Wait.Until(() => games.isMoreViewOk() || list.IsCompleted || Time.RealNow > latest);
        if (games.isMoreViewOk()) yield return FlowNavigationHelper.PushPopup<UIMoregames>(ePopupUi.MoreSceneUI).WaitForRun;
    }

    // Tells where the game's server is.
    IEnumerator CheckServiceStatusService()
    {
        var app = CV_App.Instance;
        app.serverUrl = "";
        NetworkService.Instance.DeleteToken();                       // it may be of a server that this one had named
        var service = ServiceStatusService.Spawn();
        (service.Context.lang, service.Context.device) = (CV_DeviceLocale.GetCountry(), PlatformService.GetDeviceTag());
        (service.Context.ver_name, service.Context.ver_code) = (Build.BundleVersion, Build.BundleCode);
        return Ask(service, FailEarly, reply =>
        {
            if (reply.status != 0) FailEarly(ResultCode.ServiceClosed);
            // Without a path, by which the game could be made to give orders to others in the player's network.
            else if (!string.IsNullOrEmpty(reply.gs_host)) app.serverUrl = new Uri($"{reply.gs_host}:{reply.gs_port}").GetLeftPart(UriPartial.Authority);
        });
    }

    IEnumerator CheckClientInitService()
    {
        var service = ClientInitService.Spawn();
        (service.Context.device, service.Context.ver_name, service.Context.ver_code) = (PlatformService.GetDeviceTag(), Build.BundleVersion, Build.BundleCode);
        return Ask(service, FailEarly, reply => CV_App.Instance.serverCdnUrl = reply.gd_cdn_url ?? "");
    }

    // Nobody plays with other tables than the server's: its fish would be unknown here.
    IEnumerator CoUpdate()
    {
        while (true)
        {
            var update = XUpdate.Init(CV_App.Instance.serverCdnUrl is { Length: > 0 } told ? told : Build.GetContentAddress(), popupUpdateDataLoadingBar);
            yield return update;
            popupUpdateDataLoadingBar.Active = false;
            if (update.Exception?.InnerException is not { } failure) yield break;
            GameLog.Warning(GameLog.Category.Title, $"The update failed: {failure.Message}");
            if (failure is XUpdate.NoListException)
            {
                popupUpdateData.OpenPopup($"{failure.Message} Update Data", CV_App.Instance.GameQuit);
                GiveUp();
                yield break;
            }
            var answer = new WaitForTask<bool>();
            CV_PopupManager.Open(ePopupType.ButtonType2, CV_Localization.GetText("Update_Failed", eTextCategory.Update),
                didOk: () => answer.Finish(true), didCancel: CV_App.Instance.GameQuit, isLockBackKey: true);
            yield return answer;
        }
    }

    IEnumerator CoTitle(Task tables)
    {
        StartLoading();
        yield return tables;
        if (tables.IsFaulted) FailEarly(ResultCode.ServerFailure);
        else yield return CV_App.Instance.LoadDataAsync(this);
    }

    // ---- requests of the start ----

    internal IEnumerator Ask<TRequest, TResponse>(ProtocolService<TRequest, TResponse> service, Action<TResponse> answered, params int[] expected)
        where TRequest : RequestContextBase, new() where TResponse : ResponseContextBase, new() => Ask(service, Fail, answered, expected);

    // Hands over a success, or a refusal that the caller expects. Any other answer ends the start.
    IEnumerator Ask<TRequest, TResponse>(ProtocolService<TRequest, TResponse> service, Action<int> fail, Action<TResponse> answered, params int[] expected)
        where TRequest : RequestContextBase, new() where TResponse : ResponseContextBase, new()
    {
        TResponse? reply = null;
        yield return service.Request().OnSuccess(success => reply = success).OnError(refusal => reply = refusal);
        if (reply is null or { IsTold: true }) GiveUp();             // the network has told the player already
        else if (reply.code != ResultCode.Success && !expected.Contains(reply.code)) fail(reply.code);
        else
            try { answered(reply); }
            catch (Exception e)
            {
                GameLog.Warning(GameLog.Category.Title, $"The server's answer to {service.Url} makes no sense: {e}");
                fail(ResultCode.ServerFailure);
            }
    }

    // Before the game is loaded, in the title's own notice.
    void FailEarly(int code)
    {
        var app = CV_App.Instance;
        if (code == ResultCode.UpdateNeeded) popupUpdateData.OpenPopup(CV_Localization.GetText("Update_Go_Market", eTextCategory.Update), app.GoUpdate);
        else popupUpdateData.OpenPopup(CV_Localization.GetProtocolResult(code), code == ResultCode.RestartNeeded ? app.GameQuit : app.RestartApp);
        GiveUp();
    }

    // At the login.
    internal void Fail(int code)
    {
        NetworkService.DefaultErrorHandler(code, code is ResultCode.WrongSecret or ResultCode.Blocked ? CV_App.Instance.GameQuit : null);
        GiveUp();
    }

    // For an account that is about to be deleted.
    internal void OpenGDPR(string nickname)
    {
        gdprWithDrawIdText.Text = CV_Localization.Format("Title_YourAccount", eTextCategory.Title, nickname);
        gdprPopObj.Active = true;
        GiveUp();
    }

    void OnLeave() => CV_App.Instance.GameQuit();

    internal void GiveUp() => _start?.Stop();
    void OnHurry() => _isHurried = true;

    // The title passes quickly, and most of that time the server is asked, which holds back all other touches. So the gear answers the finger itself.
    protected override void OnUpdate()
    {
        if (!Input.Current.Finger.Began || Stage.Current.Hit(Input.Current.Position) != _settings) return;
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_SettingUi);
    }

    void OnRetry() => CV_App.Instance.RestartApp();

    // ---- the loading bar ----

    public void StartLoading() => loadingBar.Active = true;
    public void SetLoadingStep(float progress) => loadingBar.Value = progress;
    public void FinishLoading() => loadingBar.Active = false;        // the login follows

    public override void ShowSample()
    {
        _versionLbl.Text = Build.GetDisplayBuildVersion();
        StartLoading();
        SetLoadingStep(0.6f);
    }
}
