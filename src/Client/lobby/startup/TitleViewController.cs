using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Leads from the start of the game to the harbour: finds the server, loads all that the game needs, and logs the player in. Each failure ends in
/// a notice that tells how to go on, and behind the notice waits a button to try again.
/// </summary>
public sealed class TitleViewController : View, ILoadingStepper
{
    // All in seconds.
    const float LeastTime = 1;                           // how long the title is shown at least
    const float TrialTime = 0.3f;                        // how long the title's scene needs to find out how finely it can be drawn
    const float PictureTime = 0.5f;                      // how long to wait at most for a picture of the title
    const float ListTime = 3;                            // how long to wait at most for the list of other games
    const float NoticeTime = 1;                          // how long the notice about the agreement is shown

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
    bool _isHurried;                                     // the player has touched the title, which then ends as soon as all is ready

    public void Initialize()
    {
        GameIoc.InstallViewModel();
        CV_UiManager.Instance.PostChangeUI(ePageUi.Title_Ui);
        CV_App.Instance.displayVersion = Build.GetDisplayVersion();
        _versionLbl.Text = CV_App.Instance.isServiceVersionDisplay ? CV_App.Instance.displayVersion : Build.GetDisplayBuildVersion();
        Enter(CoStart());
    }

    static CV_ProjectInformation Build => CV_App.Instance.Build;

    /// <summary>Runs steps that log the player in, and then goes to the harbour.</summary>
    internal void Enter(IEnumerator steps)
    {
        GiveUp();
        _retryButton.Active = false;
        _start = StartRoutine(CoEnter(steps));
    }

    IEnumerator CoEnter(IEnumerator steps)
    {
        bool isInLobby = false;
        double since = Time.RealNow;
        try
        {
            yield return null;                                       // so that _start is set before a step can fail and call GiveUp
            yield return steps;
            CharacterManager.Instance.ClearCharacterDict();          // these may be the partners of another account
            CV_UiManager.Instance.topInfo.StatusBar.BindingReactive();
            yield return Wait.Until(() =>
                (_isHurried || Time.RealNow > since + LeastTime)
                && !FlowNavigationHelper.HasPopup(ePopupUi.Popup_SettingUi));
            _settings.Touchable = false;
            yield return CoKeepPicture();
            FlowNavigationHelper.ChangeScene(eScene.Lobby);
            isInLobby = true;
        }
        finally
        {
            if (!isInLobby && !IsDestroyed)
            {
                _retryButton.Active = true;
                loadingBar.Active = false;
            }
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

    // Takes a picture of the title, which covers the screen until the harbour is loaded.
    static IEnumerator CoKeepPicture()
    {
        bool isTaken = false;
        double latest = Time.RealNow + PictureTime;
        Screen.Current.CopyPicture(picture =>
        {
            FlowNavigation.Instance.LastPicture = picture;
            isTaken = true;
        });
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

    // Starts the server inside the game. While the player's progress can't be read or saved there, the game doesn't go on: the player can try again
    // or quit. Trying again after damage puts the damaged file aside, and goes on with its last good copy or from the beginning.
    static IEnumerator CoPrepare()
    {
        bool isDamaged = false;
        while (true)
        {
            var ready = OwnServer.Prepare(isDamaged);
            yield return ready;
            if (ready.Exception?.InnerException is not { } failure) yield break;
            GameLog.Warning(GameLog.Category.Title, $"The game can't begin: {(failure is StorageException ? failure.Message : failure.ToString())}");
            var storage = failure as StorageException ?? new(Profile.Current.Folder, failure.Message);
            var answer = new WaitForTask<int>();
            string key = storage.IsDamaged ? "Title_ProgressDamaged" : "Title_ProgressNotKept";
            CV_PopupManager.Open(
                ePopupType.ButtonType2,
                CV_Localization.Format(key, eTextCategory.Title, storage.Place, storage.Reason),
                didOk: () => answer.Finish(0),
                didCancel: CV_App.Instance.GameQuit,
                isLockBackKey: true);
            yield return answer;
            isDamaged = storage.IsDamaged;
        }
    }

    static IEnumerator CheckNetwork()
    {
        while (!CV_Util.CheckConnectNetwork())
        {
            var answer = new WaitForTask<int>();
            string notice = CV_Localization.GetProtocolResult(ResultCode.TransportFailure);
            CV_PopupManager.Open(ePopupType.ButtonType1, notice, didOk: answer.Finish, didCancel: answer.Finish);
            yield return answer;
        }
    }

    // Shows the makers' other games, but not at the very first start, and only if their list comes soon.
    static IEnumerator CoMoreGames()
    {
        var games = MoreManager.Instance;
        double latest = Time.RealNow + ListTime;
        var list = games.connect_cdn();
        if (!MoreManager.IsSecondJoin) yield break;
        yield return Wait.Until(() => games.isMoreViewOk() || list.IsCompleted || Time.RealNow > latest);
        if (games.isMoreViewOk()) yield return FlowNavigationHelper.PushPopup<UIMoregames>(ePopupUi.MoreSceneUI).WaitForRun;
    }

    // Asks a first server whether the game is open, and where its game server is.
    IEnumerator CheckServiceStatusService()
    {
        var app = CV_App.Instance;
        app.serverUrl = "";
        NetworkService.Instance.DeleteToken();                       // it may belong to the game server of the last login
        var service = ServiceStatusService.Spawn();
        service.Context.lang = CV_DeviceLocale.GetCountry();
        service.Context.device = PlatformService.GetDeviceTag();
        service.Context.ver_name = Build.BundleVersion;
        service.Context.ver_code = Build.BundleCode;
        return Ask(service, FailEarly, reply =>
        {
            if (reply.status != 0) FailEarly(ResultCode.ServiceClosed);

            // Only the host and the port count. With a path of its choice the reply could make the game send commands to devices in the player's
            // network.
            else if (!string.IsNullOrEmpty(reply.gs_host))
                app.serverUrl = new UriBuilder(reply.gs_host) { Port = reply.gs_port }.Uri.GetLeftPart(UriPartial.Authority);
        });
    }

    IEnumerator CheckClientInitService()
    {
        var service = ClientInitService.Spawn();
        service.Context.device = PlatformService.GetDeviceTag();
        service.Context.ver_name = Build.BundleVersion;
        service.Context.ver_code = Build.BundleCode;
        return Ask(service, FailEarly, reply => CV_App.Instance.serverCdnUrl = reply.gd_cdn_url ?? "");
    }

    // Fetches the server's tables, texts and pictures. The game doesn't go on without them, as the server could tell of fish that are unknown here.
    IEnumerator CoUpdate()
    {
        while (true)
        {
            string address = CV_App.Instance.serverCdnUrl is { Length: > 0 } told ? told : Build.GetContentAddress();
            var update = XUpdate.Init(address, popupUpdateDataLoadingBar);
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
            CV_PopupManager.Open(
                ePopupType.ButtonType2,
                CV_Localization.GetText("Update_Failed", eTextCategory.Update),
                didOk: () => answer.Finish(true),
                didCancel: CV_App.Instance.GameQuit,
                isLockBackKey: true);
            yield return answer;
        }
    }

    IEnumerator CoTitle(Task tables)
    {
        StartLoading();
        yield return tables;
        if (tables.IsFaulted) FailEarly(ResultCode.ServerFailure);
        else
        {
            StartRoutine(CoExpectHarbour());
            yield return CV_App.Instance.LoadDataAsync(this);
        }
    }

    // Has the pictures of the harbour's page painted while the title is shown, as the player would have to wait for them there.
    static IEnumerator CoExpectHarbour()
    {
        yield return Wait.Until(static () => !FlowNavigation.Instance.IsChangingScene);      // the title's own pictures go first
        yield return Wait.RealSeconds(TrialTime);                    // the scene is not timed while pictures are painted
        Stage.Current.Expect(CV_UiManager.Instance.topInfo);
        var page = CV_PoolManager.Instance.SpawnUi(nameof(ePageUi.Lobby_Ui));
        Stage.Current.Expect(page.GetComponent<View>()!);
        CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Ui, page);
    }

    // ---- requests of the start ----

    internal IEnumerator Ask<TRequest, TResponse>(ProtocolService<TRequest, TResponse> service, Action<TResponse> answered, params int[] expected)
        where TRequest : RequestContextBase, new()
        where TResponse : ResponseContextBase, new() =>
        Ask(service, Fail, answered, expected);

    // Sends a request. The caller gets a success, or a refusal with a code that it expects. Any other answer ends the start.
    IEnumerator Ask<TRequest, TResponse>(
        ProtocolService<TRequest, TResponse> service,
        Action<int> fail,
        Action<TResponse> answered,
        params int[] expected)
        where TRequest : RequestContextBase, new()
        where TResponse : ResponseContextBase, new()
    {
        TResponse? reply = null;
        yield return service.Request().OnSuccess(success => reply = success).OnError(refusal => reply = refusal);
        if (reply is null or { IsTold: true }) GiveUp();             // NetworkService has told the player already
        else if (reply.code != ResultCode.Success && !expected.Contains(reply.code)) fail(reply.code);
        else
        {
            try { answered(reply); }
            catch (Exception e)
            {
                GameLog.Warning(GameLog.Category.Title, $"The server's answer to {service.Url} makes no sense: {e}");
                fail(ResultCode.ServerFailure);
            }
        }
    }

    // Ends the start before the game is loaded, with the title's own notice.
    void FailEarly(int code)
    {
        var app = CV_App.Instance;
        if (code == ResultCode.UpdateNeeded)
            popupUpdateData.OpenPopup(CV_Localization.GetText("Update_Go_Market", eTextCategory.Update), app.GoUpdate);
        else popupUpdateData.OpenPopup(CV_Localization.GetProtocolResult(code), code == ResultCode.RestartNeeded ? app.GameQuit : app.RestartApp);
        GiveUp();
    }

    /// <summary>Ends the start at the login, with a message box.</summary>
    internal void Fail(int code)
    {
        NetworkService.DefaultErrorHandler(code, code is ResultCode.WrongSecret or ResultCode.Blocked ? CV_App.Instance.GameQuit : null);
        GiveUp();
    }

    /// <summary>Ends the start with a notice that the account is about to be deleted.</summary>
    internal void OpenGDPR(string nickname)
    {
        gdprWithDrawIdText.Text = CV_Localization.Format("Title_YourAccount", eTextCategory.Title, nickname);
        gdprPopObj.Active = true;
        GiveUp();
    }

    void OnLeave() => CV_App.Instance.GameQuit();

    internal void GiveUp() => _start?.Stop();
    void OnHurry() => _isHurried = true;

    // Opens the settings at a touch on the gear. The button can't do that itself: the title mostly waits for the server, and that blocks all buttons.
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
    public void FinishLoading() => loadingBar.Active = false;

    public override void ShowSample()
    {
        _versionLbl.Text = Build.GetDisplayBuildVersion();
        StartLoading();
        SetLoadingStep(0.6f);
    }
}
