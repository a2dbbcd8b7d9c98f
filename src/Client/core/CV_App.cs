using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The root of the game: it is there from the first scene to the end, and knows the language, the servers and the time.</summary>
public partial class CV_App : CV_Singleton_SceneUnit<CV_App>
{
    public CV_ProjectInformation Build { get; set; } = CV_ProjectInformation.Load();
    public eNetworkMode NetworkMode => Build.NetworkMode;
    public string serverUrl = "";
    public string serverCdnUrl = "";

    public int language = (int)eLanguage.None;
    public string displayVersion = "";
    public bool isServiceVersionDisplay = true;          // shows the short version number, without the details of the build
    public bool isNewFishCatchCamera => Build.IsNewFishCatchCamera;
    public string firstNickname = NameRules.FirstNickname;           // the name that a new account asks for first
    public bool isAppRestart;                            // the player is being asked to restart, so nothing else has to ask
    public bool isLockBackKey;                           // switches the back key off on the fishing page; nothing in the game sets it

    /// <summary>Switches for developers. They hold as the build sets them until the first login has brought the player's real progress.</summary>
    public bool isTutorialTest, CheatUseLocalMissionData;

    DateTime _serverTimeAt, _suspendTime;

    public CV_App()
    {
        isTutorialTest = Build.IsTutorialTest;
        CheatUseLocalMissionData = Build.CheatUseLocalMissionData;
    }

    protected override void OnStart()
    {
        GameLog.Verbose($"{CV_SystemInformation.OSName}, {CV_SystemInformation.ProcessorType}, {CV_SystemInformation.SystemMemorySize} MB");
        SetLanguage();
        bInit = true;
    }

    public bool bInit { get; private set; }

    public bool IsConnectServer() => NetworkMode is eNetworkMode.Only_Server or eNetworkMode.All_Connect;

    /// <summary>A value of the table that tunes the fishing.</summary>
    public float GetGlobal(eGlobal key) => TableData.Instance.GetTbGlobal((int)key);

    public void AnalyseFacebook(tb_ProductList product) => FacebookWrapper.Instance.LogPurchase(new(product.InappId, product.ItemCount, ""));

    public void GameQuit() => World.Current.Quit();

    public void RestartApp()
    {
        isAppRestart = false;
        Time.Scale = 1;
        FlowNavigationHelper.ChangeScene(eScene.Title);
    }

    /// <summary>
    /// Tells the player why the game has to start again; the button then restarts it. After the back key the game goes on, and the next reason to
    /// restart asks again.
    /// </summary>
    public WaitForTask<int> AskForRestart(int code = ResultCode.LoginExpired, bool isLockBackKey = false)
    {
        isAppRestart = true;
        return CV_PopupManager.Open(
            ePopupType.ButtonType1, CV_Localization.GetProtocolResult(code),
            didOk: RestartApp, didCancel: () => isAppRestart = false, isLockBackKey: isLockBackKey).WaitForRun;
    }

    /// <summary>Warns a guest that everything is lost with the device, and asks whether to go on: 0 at the login, 1 before a purchase.</summary>
    public void PopupGuestLoginInfo(int popupType, Action did) => CV_PopupManager.Open(
        ePopupType.ButtonType2, CV_Localization.GetText(popupType == 0 ? "Popup_Guest_Login" : "Popup_Guest_Buy", eTextCategory.Popup), didOk: did);

    public void PopupAppUpdateNoti() => CV_PopupManager.Open(
        ePopupType.ButtonType1, CV_Localization.GetText("Update_Go_Market", eTextCategory.Update), didOk: GoUpdate, isLockBackKey: true);

    /// <summary>
    /// Opens the page with the new version. A build without such a page quits, and the player gets the new version where this one came from.
    /// </summary>
    public void GoUpdate()
    {
        if (Build.MarketUrl == "") GameQuit();
        else Web.OpenUrl(Build.MarketUrl);
    }

    // ---- language and unit ----

    public int LoadLanguage() => CV_PlayerPrefs.GetInt(CV_Define.KEY_SETTING_LANGUAGE, (int)eLanguage.None);
    public void SaveLanguage(int _language) => CV_PlayerPrefs.SetInt(CV_Define.KEY_SETTING_LANGUAGE, _language);
    public bool IsKorean() => LoadLanguage() == (int)eLanguage.Korean;
    public void SaveDistanceUnitType() => CV_PlayerPrefs.SetInt(CV_Define.KEY_SETTING_UNIT_TYPE, (int)CV_DataManager.Instance.distanceUnitType);

    /// <summary>Uses the language that the player chose, or at the first start the one of the system.</summary>
    public void SetLanguage()
    {
        language = LoadLanguage();
        if (language is < 0 or >= (int)eLanguage.MAX)
        {
            language = (int)CV_DeviceLocale.ChooseLanguage();
            SaveLanguage(language);
        }
        CV_Localization.SetCurrentLanguage(CV_Define.aLanguage[language]);
    }

    // ---- the server's clock: the time that it has told last, and the real seconds since then, even if the game was paused or slowed ----

    public string ServerTime { get; private set; } = "";
    public long FlowCompareServerTime => ServerTime == "" ? 0 : (long)Math.Round((CV_Time.GetNowUtc() - _serverTimeAt).TotalSeconds);

    public void Parsing_server_time(string serverTime)
    {
        ServerTime = serverTime ?? "";
        _serverTimeAt = CV_Time.GetNowUtc();
    }

    // ---- while the window is away ----

    protected override void OnPause(bool paused)
    {
        if (!bInit) return;
        if (paused)
        {
            _suspendTime = CV_Time.GetNowUtc();
            return;
        }
        int seconds = (int)Math.Clamp((CV_Time.GetNowUtc() - _suspendTime).TotalSeconds, 0, int.MaxValue);
        GameIoc.PlayerViewModel.ChargeHooks(seconds);

        // After a long time what these scenes show is out of date.
        if (World.Current.Scenes.Active.Name is nameof(eScene.Lobby) or nameof(eScene.FishTank)
            && seconds > GetGlobal(eGlobal.APP_RESTART_TIME_FOR_BACKGROUND) * 60
            && !isAppRestart)
            AskForRestart(isLockBackKey: true);
    }
}
